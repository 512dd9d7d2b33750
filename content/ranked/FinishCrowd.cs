using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Those who wait on both sides of the finish, and cheer whoever comes.</summary>
sealed class FinishCrowd(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow) : Component
{
    const int Each = 8;

    /// <summary>Metres from the middle of the road to the first row, and at which they hear a car.</summary>
    const float Aside = 7.4f, Hear = 170;

    /// <summary>Metres from which on nobody sees them.</summary>
    const float Far = 450;

    static readonly string[] kinds = ["woman_1", "man_6", "woman_3", "man_1", "woman_5", "man_7", "woman_2"];

    readonly List<Animator> fans = [];
    SceneObject people = null!;
    readonly SoundSource voices = new() { Clip = Assets.Load<Clip>("Sounds/place/crowd"), Bus = Sound.Mixer.Ambience, Loops = true, PlaysAtStart = true, Near = 12, Far = 130 };
    bool cheers;

    protected override void OnCreated()
    {
        var finish = race.Race.Finish.Pose;
        Object.Position = finish.Position;
        Object.Add(voices);
        people = Object.AddChild("People");
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < Each; i++)
            {
                var to = Vector3.Transform(new(side * (Aside + 1.3f * (i % 3 == 2 ? 1 : 0) + 0.4f * (i % 2)), 0, i * 1.25f - 2), finish.Rotation);
                var place = WorldMap.Instance!.OnGround(new(finish.Position.X + to.X, finish.Position.Z + to.Z));
                Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known(kinds[(i + (side > 0 ? 3 : 0)) % kinds.Length]))?.Create(people, person =>
                {
                    // They look at the road, from which the cars come.
                    person.WorldPose = new(place, Euler.Along(Vector3.Transform(new(-side, 0, -0.7f), finish.Rotation) with { Y = 0 }), Vector3.One);
                    person.Add(new Footing());
                    fans.Add(person.Get<Animator>()!);
                });
            }
    }

    protected override void OnFrame()
    {
        bool isSeen = flow.Phase == RankedPhase.Film || IsWithin(race.Car, Far);
        if (people.Active != isSeen) people.Active = isSeen;
        bool comes = flow.Phase == RankedPhase.Over || race.IsDriving && (IsWithin(race.Car, Hear) || IsWithin(race.Rival.Car, Hear));
        voices.Volume = float.Lerp(voices.Volume, (comes ? 1 : 0.3f) * Volumes.Street, 1 - MathF.Exp(-2 * Clock.Delta));
        if (comes == cheers) return;
        cheers = comes;
        foreach (var (i, fan) in fans.Index()) fan.SetTrigger(!cheers ? "Idle" : i % 3 == 0 ? "waving" : "victory");
    }

    bool IsWithin(VHC_CarControllerV3? car, float metres) => car is not null && Vector3.Distance(car.Object.Position, Object.Position) < metres;
}
