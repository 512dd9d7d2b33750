using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Boats that have come to look on, with people who cheer.</summary>
static class Onlookers
{
    const int Boats = 9;
    const float Away = 88, Half = 7, Deck = 0.85f;

    static readonly string[] people = ["man_1", "woman_3", "man_6", "woman_1", "woman_5", "woman_2", "man_7"];

    static readonly int[] paints = [0xE8503A, 0x2F6B9A, 0xF2F0E8, 0x2F7A5A, 0xE9A92B];

    static readonly Lazy<Shape>[] hulls = [.. paints.Select((paint, i) => new Lazy<Shape>(() => Prop.ShapeOf(pen => PortThings.Boat(pen, Half, Facing.Plain(paint, 0.3f), true, i % 2 == 0))))];

    public static void AddTo(Scene scene, OnlineBattleRoyaleSystem match)
    {
        for (int i = 0; i < Boats; i++)
        {
            float turn = (i + 0.3f * (i % 3)) * MathF.Tau / Boats, far = Away + i % 3 * 9;
            var boat = scene.Add("Boat");
            boat.WorldPose = Pose.Identity with { Position = new(MathF.Sin(turn) * far, CarRecovery.Sea, MathF.Cos(turn) * far),
                Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn + MathF.PI / 2 * (i % 2 == 0 ? 1 : -1)) };
            boat.Add(new Visible { Shape = hulls[i % hulls.Length].Value, Shadow = hulls[i % hulls.Length].Value });
            boat.Add(new Afloat(i));
            Person(boat, i, turn, match);
        }
    }

    static void Person(SceneObject boat, int number, float turn, OnlineBattleRoyaleSystem match) =>
        Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known(people[number % people.Length]))?.Create(boat, person =>
        {
            person.LocalPosition = new(0.6f, Deck, 2.6f);
            // All look at the deck.
            person.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn + MathF.PI);
            person.Get<Animator>()!.Controller = PersonMotion.Crowd;
            person.Add(new Fan(match, number));
        });

    /// <summary>Cheers when somebody goes overboard, and with the last seconds of a ring.</summary>
    sealed class Fan(OnlineBattleRoyaleSystem match, int number) : Component
    {
        double until;
        bool cheers;

        protected override void OnCreated() => match.PlayerInfoEvent += _ => until = Clock.Time + 5;

        protected override void OnFrame()
        {
            bool wants = Clock.Time < until || match.Phase == ArenaPhase.Over || match.Phase == ArenaPhase.Rounds && match.timer < 6 + number % 4;
            if (wants == cheers) return;
            cheers = wants;
            Object.Get<Animator>()?.SetTrigger(!cheers ? "Idle" : number % 2 == 0 ? "victory" : "waving");
        }
    }

    /// <summary>Rocks on the swell.</summary>
    sealed class Afloat(int number) : Component
    {
        Quaternion lies;

        protected override void OnCreated() => lies = Object.Rotation;

        protected override void OnFrame()
        {
            float time = (float)(Clock.Time % 1000) + number * 1.7f;
            Object.Rotation = lies * Quaternion.CreateFromYawPitchRoll(0, 0.012f * MathF.Sin(time * 0.9f), 0.035f * MathF.Sin(time * 0.7f));
            Object.Position = Object.Position with { Y = CarRecovery.Sea + 0.12f * MathF.Sin(time * 0.8f) };
        }
    }
}
