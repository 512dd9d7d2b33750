using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Watches one half of the car park, and shakes his head at whoever bumps into something.</summary>
sealed class Attendant(Pose post, ParkinRaceGameDatas race) : Component
{
    const float Aside = 4.6f, Ahead = 5, Shakes = 3;

    public static void AddTo(Scene scene, ParkingRace half, ParkinRaceGameDatas race)
    {
        var post = half.Start with { Position = half.Start.Position + Vector3.Transform(new(Aside, 0, Ahead), half.Start.Rotation) };
        Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known("man_6"))?.Create(scene.Add("Attendant"), person =>
        {
            person.WorldPose = post;
            person.Add(new Attendant(post, race));
        });
    }

    protected override void OnCreated() => race.Bumped += isOwn =>
    {
        bool isHere = Vector3.Distance((isOwn ? ParkRaceStartPointScript.activeScript?.bus : ParkRaceStartPointScript.activeScript?.otherBus)?.Position ?? default, post.Position) < 75;
        if (!isHere) return;
        Object.Get<Animator>()?.SetTrigger("Refusing");
        Cancel(Rest);
        After(Shakes, Rest);
    };

    void Rest() => Object.Get<Animator>()?.SetTrigger("Idle");

    /// <summary>He keeps the nearer car in view.</summary>
    protected override void OnFrame()
    {
        if (ParkRaceStartPointScript.activeScript is not { } start) return;
        var car = new[] { start.bus, start.otherBus }.OfType<SceneObject>().MinBy(one => Vector3.Distance(one.Position, Object.Position));
        if (car is null || Vector3.Distance(car.Position, Object.Position) is < 1 or > 75) return;
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Euler.Along((car.Position - Object.Position) with { Y = 0 }), 1 - MathF.Exp(-2 * Clock.Delta));
    }
}
