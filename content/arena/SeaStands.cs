using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Round the deck: barges with rows full of people, and towers whose lamps light the match.</summary>
static class SeaStands
{
    const int Each = 4, Rows = 9;
    const float Barge = 100, Tower = 82, Wide = 34, Deep = 0.95f, Step = 0.75f, First = 6.4f;

    static readonly int[] shirts = [0xE8503A, 0xF2F0E8, 0x2F6B9A, 0xE9A92B, 0x2A2F38, 0x3E9A6A, 0xD9D4C8, 0x8C3A6E], skins = [0xE2B08C, 0xC89068, 0xA06A46, 0x6E4630],
        caps = [0x2A1C14, 0x1A1614, 0x8A5A2C, 0xE8503A, 0xF2F0E8];

    static readonly Facing steel = Facing.Plain(0x59636C, 0.4f), dark = Facing.Plain(0x1C2127, 0.3f), white = Facing.Plain(0xE9ECEE, 0.3f), yellow = Facing.Plain(0xE8A21C, 0.3f),
        red = Facing.Plain(0xC43A2C, 0.3f), flood = Facing.Plain(0xFFF2D8, 0.2f, 7);

    static readonly Lazy<Shape> barge = new(() => Prop.ShapeOf(DrawBarge)), tower = new(() => Prop.ShapeOf(DrawTower));

    /// <summary>Two halves of each crowd, so that not all jump at once.</summary>
    static readonly Lazy<Shape>[] crowds = [.. Enumerable.Range(0, 2).Select(half => new Lazy<Shape>(() => Prop.ShapeOf(pen => DrawCrowd(pen, half))))];

    /// <summary>Where the sea breaks on the piles.</summary>
    static readonly Lazy<Shape> pileSurf = new(() => Surf(3.4f, 1.5f, 24));

    public static void AddTo(Scene scene, OnlineBattleRoyaleSystem match)
    {
        for (int i = 0; i < Each; i++)
        {
            var stand = Put(scene, "Stand", i * MathF.Tau / Each + 0.26f, Barge);
            stand.Add(new Visible { Shape = barge.Value, Shadow = barge.Value });
            foreach (var (half, crowd) in crowds.Index())
            {
                var people = stand.AddChild("Crowd");
                people.Add(new Visible { Shape = crowd.Value });
                people.Add(new Jumping(match, i * 2 + half));
            }
            var mast = Put(scene, "Tower", i * MathF.Tau / Each + 1.02f, Tower);
            mast.Add(new Visible { Shape = tower.Value, Shadow = tower.Value });
            mast.AddChild("Surf").Add(new Visible { Shape = pileSurf.Value, IsWater = true });
            foreach (int side in (int[])[-1, 1])
                mast.AddChild("Glare", new(side * 1.9f, 25, 1)).Add(new Glow { Colour = Colours.Hex(0xFFE9C4), Size = 4.5f, Power = 0.5f });
        }
    }

    /// <summary>Turned to the middle.</summary>
    static SceneObject Put(Scene scene, string name, float turn, float far)
    {
        var place = scene.Add(name);
        place.WorldPose = new(new(MathF.Sin(turn) * far, CarRecovery.Sea, MathF.Cos(turn) * far), Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn + MathF.PI), Vector3.One);
        return place;
    }

    /// <summary>Thick at the wall, and gone where the wave has run out.</summary>
    static Shape Surf(float radius, float wide, int sides)
    {
        ModelFaces faces = new();
        Facing foam = new(Matter.Water, Facing.Rgb(0x1E5266));
        Vector3 At(int corner, bool isOut)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / sides);
            float far = isOut ? radius + wide * (1 + 0.35f * MathF.Sin(corner * MathF.Tau / sides * 7) + 0.25f * MathF.Sin(corner * MathF.Tau / sides * 17)) : radius - 1;
            return new(sin * far, 0.05f, cos * far);
        }
        for (int i = 0; i < sides; i++) faces.Quad(At(i, false), At(i + 1, false), At(i + 1, true), At(i, true), Vector3.UnitY, Vector3.UnitY, default, default, foam);
        return faces.Parts(0, 0).Single().Shape;
    }

    static void DrawBarge(PropPen pen)
    {
        pen.Box(0, -1, -5, Wide + 6, 3.2f, 17, dark, 1.03f, 1.06f);
        pen.Box(0, 2.2f, -5, Wide + 6.2f, 0.35f, 17.6f, yellow);
        // What carries the rows is hung with cloth.
        for (int i = 0; i < 10; i++) pen.Box(-Wide / 2 + Wide / 20 + i * Wide / 10, 2.5f, 0.6f, Wide / 10, First - 2.6f, 0.3f, i % 2 == 0 ? red : white);
        for (int row = 0; row < Rows; row++) pen.Box(0, 2.5f, -row * Deep, Wide, First - 2.5f + row * Step, Deep, row % 2 == 0 ? steel : white);
        pen.Box(0, First + 0.9f, 0.55f, Wide, 0.14f, 0.14f, white, bottom: true);
        float back = -Rows * Deep, top = First + Rows * Step + 3.4f;
        for (int i = 0; i <= 4; i++) pen.Box(-Wide / 2 + i * Wide / 4, 2.5f, back, 0.45f, top - 2.5f, 0.45f, steel);
        pen.Quad(new(-Wide / 2 - 1, top, back - 0.6f), new(Wide / 2 + 1, top, back - 0.6f), new(Wide / 2 + 1, top + 1, 0.5f), new(-Wide / 2 - 1, top + 1, 0.5f), white);
        pen.Quad(new(-Wide / 2 - 1, top + 1, 0.5f), new(Wide / 2 + 1, top + 1, 0.5f), new(Wide / 2 + 1, top, back - 0.6f), new(-Wide / 2 - 1, top, back - 0.6f), steel);
        pen.Box(0, top + 0.65f, 0.55f, Wide + 2, 0.7f, 0.25f, red, bottom: true);
        for (int i = 0; i < 12; i++) pen.Box(-Wide / 2 + 1.4f + i * (Wide - 2.8f) / 11, top + 0.5f, 0.2f, 0.8f, 0.16f, 0.5f, flood, bottom: true);
    }

    static void DrawCrowd(PropPen pen, int half)
    {
        var dice = new Random(5 + half);
        for (int row = 0; row < Rows; row++)
            for (float x = -Wide / 2 + 0.5f + 0.37f * (row % 2); x < Wide / 2 - 0.4f; x += 0.74f)
            {
                if (dice.Next(2) != half && dice.Next(8) > 0 || MathF.Abs(x) < 0.7f) continue;
                Person(pen.Moved(new(x + 0.2f * dice.NextSingle(), First + row * Step, -row * Deep + 0.1f)), dice);
            }
    }

    /// <summary>From as far as one can come a shirt, a face and two arms.</summary>
    public static void Person(PropPen pen, Random dice)
    {
        Facing Of(int[] colours) => Facing.Plain(colours[dice.Next(colours.Length)]);
        Facing shirt = Of(shirts), skin = Of(skins), cap = Of(caps);
        float tall = 0.92f + 0.16f * dice.NextSingle();
        pen.Box(0, 0, 0, 0.34f, 0.85f * tall, 0.24f, dark, 1.1f);
        pen.Box(0, 0.82f * tall, 0, 0.4f, 0.6f * tall, 0.26f, shirt, 1.15f, 0.9f);
        pen.Lathe(0, 0, 6, skin, (0.07f, 1.4f * tall), (0.12f, 1.52f * tall), (0.12f, 1.64f * tall));
        pen.Lathe(0, 0, 6, cap, (0.135f, 1.6f * tall), (0.12f, 1.72f * tall), (0.01f, 1.77f * tall));
        bool cheers = dice.Next(3) == 0;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Bar(new(side * 0.24f, 1.34f * tall, 0), cheers ? new(side * 0.42f, 1.95f * tall, 0.1f) : new(side * 0.3f, 0.85f * tall, 0.12f), 0.11f, cheers ? skin : shirt);
    }

    /// <summary>On a pile of its own, with tyres stacked round its foot.</summary>
    static void DrawTower(PropPen pen)
    {
        pen.Lathe(0, 0, 20, Facing.Plain(0x6E7478, 0.1f), (3.4f, -3), (3.4f, 2.6f));
        pen.Lathe(0, 0, 20, yellow, (3.7f, 2.6f), (3.7f, 3.3f), (0.01f, 3.3f));
        for (int i = 0; i < 9; i++)
            for (int high = 0; high < 3 + i % 2; high++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
                pen.Lathe(2.9f * sin, 2.9f * cos, 12, (i + high) % 4 == 0 ? white : dark, (0.45f, 3.3f + high * 0.42f), (0.72f, 3.34f + high * 0.42f), (0.72f, 3.66f + high * 0.42f), (0.45f, 3.7f + high * 0.42f), (0.3f, 3.6f + high * 0.42f));
            }
        const float top = 23;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 1.5f, 3.3f, 0), new(side * 0.8f, top, 0), 0.42f, steel);
            for (int i = 0; i < 6; i++)
                pen.Bar(new(side * (1.5f - i * 0.117f), 3.3f + i * 3.28f, 0), new(-side * (1.5f - (i + 1) * 0.117f), 3.3f + (i + 1) * 3.28f, 0), 0.26f, steel);
        }
        pen.Box(0, top, 0, 8, 4.4f, 0.5f, dark, bottom: true);
        for (int i = 0; i < 15; i++)
            pen.Lathe(new(-3.1f + i % 5 * 1.55f, top + 0.85f + i / 5 * 1.35f, 0.25f), Vector3.UnitZ, 12, flood, (0.55f, 0), (0.58f, 0.18f), (0.01f, 0.2f));
    }

    /// <summary>They jump when somebody goes overboard, and with the last seconds of a ring.</summary>
    sealed class Jumping(OnlineBattleRoyaleSystem match, int number) : Component
    {
        double until;

        protected override void OnCreated() => match.PlayerInfoEvent += _ => until = Clock.Time + 5;

        protected override void OnFrame()
        {
            bool jumps = Clock.Time < until || match.Phase == ArenaPhase.Over || match.Phase == ArenaPhase.Rounds && match.timer < 8;
            float time = (float)(Clock.Time % 1000) * (jumps ? 7.5f : 1.3f) + number * 1.9f;
            Object.LocalPosition = new(0, jumps ? 0.26f * MathF.Abs(MathF.Sin(time)) : 0, 0);
        }
    }
}
