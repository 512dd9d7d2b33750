using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Boats that have come to look on, with people who cheer.</summary>
static class Onlookers
{
    const int Boats = 8;
    const float Away = 98, Half = 7, Deck = 0.85f;

    static readonly string[] people = ["man_1", "woman_3", "man_6", "woman_1", "woman_5", "woman_2", "man_7"];

    static readonly int[] paints = [0xE8503A, 0x2F6B9A, 0xF2F0E8, 0x2F7A5A, 0xE9A92B];

    static readonly Lazy<Shape>[] hulls = [.. paints.Select((paint, i) => new Lazy<Shape>(() => Prop.ShapeOf(pen => Draw(pen, paint, i))))];

    public static void AddTo(Scene scene, OnlineBattleRoyaleSystem match)
    {
        for (int i = 0; i < Boats; i++)
        {
            // Between the stands.
            float turn = i / 2 * MathF.PI / 2 + (i % 2 == 0 ? 0.68f : 1.4f), far = Away + i % 3 * 7;
            var boat = scene.Add("Boat");
            boat.WorldPose = Pose.Identity with { Position = new(MathF.Sin(turn) * far, CarRecovery.Sea, MathF.Cos(turn) * far),
                Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn + MathF.PI / 2 * (i % 2 == 0 ? 1 : -1)) };
            boat.Add(new Visible { Shape = hulls[i % hulls.Length].Value, Shadow = hulls[i % hulls.Length].Value });
            boat.Add(new Afloat(i));
            Person(boat, i, turn, match);
        }
    }

    /// <summary>Nobody has come alone. Masts are as thick as they have to be to be seen whole from the deck.</summary>
    static void Draw(PropPen pen, int paint, int number)
    {
        PortThings.Boat(pen, Half, Facing.Plain(paint, 0.3f), false, number % 2 == 0);
        Facing white = Facing.Plain(0xF2F0E8, 0.3f), wood = Facing.Plain(0x8A6238, 0.3f);
        const float wide = Half * 0.34f;
        pen.Bar(new(0, -0.4f, Half * 0.99f), new(0, 1.1f, Half * 1.06f), 0.22f, Facing.Plain(paint, 0.3f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * wide * 0.9f, 1.45f, -Half * 0.9f), new(side * wide * 0.92f, 1.45f, Half * 0.4f), 0.1f, white);
            for (int i = 0; i < 6; i++) pen.Box(side * wide * 0.91f, 0.72f, -Half * 0.9f + i * 1.8f, 0.09f, 0.75f, 0.09f, white);
            pen.Bar(new(side * wide * 0.97f, 0.62f, -Half * 0.9f), new(side * wide, 0.62f, Half * 0.3f), 0.16f, wood);
        }
        if (number % 2 == 1)
        {
            pen.Bar(new(0, 0.7f, Half * 0.2f), new(0, Half * 2.3f, Half * 0.2f), 0.3f, white);
            pen.Bar(new(0, 2.2f, Half * 0.2f), new(0, 2.2f, -Half * 0.8f), 0.34f, Facing.Plain(0x2F4B6E));
        }
        var dice = new Random(number);
        for (int i = 0; i < 9; i++) SeaStands.Person(pen.Moved(new((i % 2 == 0 ? -1 : 1) * wide * (0.55f + 0.2f * dice.NextSingle()), 0.72f, -Half * 0.85f + i * 0.95f)).Turned(dice.NextSingle() - 0.5f), dice);
    }

    static void Person(SceneObject boat, int number, float turn, OnlineBattleRoyaleSystem match) =>
        Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known(people[number % people.Length]))?.Create(boat, person =>
        {
            person.LocalPosition = new(0.6f, Deck, 2.6f);
            // All look at the deck.
            person.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn + MathF.PI);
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
