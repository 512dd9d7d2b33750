using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

static class FlowerThings
{
    static readonly Facing Green = Facing.Plain(0x3E5A2A), Leaf = new(Matter.Leaves, Facing.Rgb(0x7C9A50)),
        Petals = new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF)).Tinted;

    /// <summary>A round bush, covered with blossoms of the copy's colour.</summary>
    public static readonly PropKind Bush = new("flower bush", Prop.Parts(
        new Form(38, pen =>
        {
            pen.Lathe(0, 0, 6, Green.InSummer, (0.5f, -0.1f), (0.62f, 0.2f), (0.46f, 0.42f), (0, 0.52f));
            for (int i = 0; i < 8; i++) Spray(pen, i * 0.79f, 0.5f, 0.26f, 0.35f, 0.4f, Cutout.Twigs, Leaf.InSummer);
            for (int i = 0; i < 7; i++) Spray(pen, i * 0.9f + 0.4f, 0.58f, 0.36f, 0.6f, 0.3f, Cutout.Blossoms, Petals.InSummer);
            for (int i = 0; i < 4; i++) Spray(pen, i * 1.57f, 0.28f, 0.56f, 1.15f, 0.33f, Cutout.Blossoms, Petals.InSummer);
            Trees.Shoots(pen, 0.5f, 0.6f, 0, 0.4f);
        }),
        new Form(120, pen =>
        {
            pen.Lathe(0, 0, 5, Green.InSummer, (0.5f, -0.1f), (0.72f, 0.22f), (0.52f, 0.48f), (0, 0.6f));
            for (int i = 0; i < 4; i++) Spray(pen, i * 1.57f + 0.4f, 0.46f, 0.42f, 0.8f, 0.42f, Cutout.Blossoms, Petals.InSummer);
            Trees.Shoots(pen, 0.5f, 0.6f, 1, 0.4f);
        }),
        new Form(300, pen =>
        {
            pen.Lathe(0, 0, 4, Green.InSummer, (0.6f, -0.1f), (0.8f, 0.3f));
            pen.Lathe(0, 0, 4, Facing.Plain(0xE4E4E4).Tinted.InSummer, (0.8f, 0.3f), (0, 0.66f));
        }))) { Size = new(0.9f, 0.6f, 0.9f), Mass = 12, IsSoft = true, Yields = 8 };

    /// <summary>Of those that nobody planted.</summary>
    public static readonly int[] WildColours = [0xF2C83E, 0xF4F0EA, 0xE0503C, 0xA88AE0];

    /// <summary>A handful of small flowers on stems that nobody planted, in high grass.</summary>
    public static readonly PropKind Wild = new("wild flowers", Prop.Parts(new Form(48, pen =>
    {
        Facing grass = new Facing(Matter.Leaves, Facing.Rgb(0x76824E), -1).InSummer, stem = new Facing(Matter.Leaves, Facing.Rgb(0x6E8A44), -1).InSummer, petals = (Petals with { P1 = -1 }).InSummer;
        for (int i = 0; i < 3; i++)
        {
            Vector3 away = new(MathF.Cos(i * MathF.Tau / 3), 0, MathF.Sin(i * MathF.Tau / 3)), side = new Vector3(away.Z, 0, -away.X) * 0.42f,
                top = away * 0.2f + new Vector3(0, 0.42f, 0), foot = away * 0.05f - new Vector3(0, 0.05f, 0);
            pen.Cut(top - side, top + side, foot + side * 0.8f, foot - side * 0.8f, Cutout.Reeds, grass, _ => Vector3.UnitY);
        }
        for (int i = 0; i < 6; i++)
        {
            float turn = i * 2.4f, away = 0.09f + 0.045f * i, high = 0.33f + 0.05f * (i * 3 % 4), half = 0.036f + 0.006f * (i % 3);
            Vector3 out_ = new(MathF.Cos(turn), 0, MathF.Sin(turn)), across = new(-out_.Z, 0, out_.X), head = out_ * away + new Vector3(0, high, 0), foot = out_ * away * 0.5f, thin = across * 0.007f;
            pen.Cut(head - thin, head + thin, foot + thin, foot - thin, Cutout.Clipped, stem, _ => Vector3.UnitY, 0.6f, 0.8f, 0.6f, 0.5f);
            // A cup of petals that leans outwards; cut from the middle of the picture, where these are closed.
            Vector3 lean = out_ * 0.8f - Vector3.UnitY * 0.5f, rim = Vector3.UnitY * 0.5f * half;
            pen.Cut(head - lean * half, head + across * half + rim, head + lean * half, head - across * half + rim, Cutout.Blossoms, petals, _ => Vector3.UnitY, 0.44f, 0.56f, 0.56f, 0.44f);
        }
    })));

    /// <summary>Clipped box round a bed; a metre of it.</summary>
    public static readonly PropKind Edging = new("box edging", Prop.Parts(new Form(130, pen =>
        pen.Box(0, -0.1f, 0, 0.44f, 0.45f, 1.02f, new Facing(Matter.Grass, Facing.Rgb(0x4A5C34)), 0.8f)))) { Size = new(0.4f, 0.35f, 1), Mass = 30, IsSoft = true };

    /// <summary>What grows in a tub whose earth lies so high. In winter snow fills it up to its rim, which may be narrower than the leaves.</summary>
    public static void Posy(PropPen pen, float foot, float rim = 0.43f, float above = 0)
    {
        Facing leaf = Leaf.InSummer, petals = Petals.InSummer, blade = (Leaf with { Colour = Facing.Rgb(0x94B464) }).InSummer;
        pen.Dome(rim, foot + above - 0.02f, 0.46f * rim);
        pen.Lathe(0, 0, 6, Green.InSummer, (0.4f, foot), (0.3f, foot + 0.14f), (0, foot + 0.26f));
        // Leaves hang over the rim and stand up in the middle, with flowers at several heights between them: one round heap would look baked.
        for (int i = 0; i < 6; i++) Spray(pen, i * 1.05f, 0.34f, foot + 0.13f, 0.7f, 0.24f, Cutout.Twigs, leaf);
        for (int i = 0; i < 3; i++) Spray(pen, i * 1.05f + 0.2f, 0.03f, foot + 0.38f, 0.08f, 0.34f, Cutout.Reeds, blade);
        for (int i = 0; i < 5; i++) Spray(pen, i * 1.26f + 0.5f, 0.31f, foot + 0.21f + 0.05f * (i % 2), 0.7f, 0.18f, Cutout.Blossoms, petals);
        for (int i = 0; i < 3; i++) Spray(pen, i * 2.1f, 0.16f, foot + 0.36f + 0.1f * i, 0.9f, 0.16f, Cutout.Blossoms, petals);
    }

    /// <summary>A row that fills a box on a balcony and hangs over its edge. Copies are stretched, so its cards are narrow.</summary>
    public static void Border(PropPen pen, Vector3 foot, float wide)
    {
        Facing leaf = Leaf.InSummer, petals = Petals.InSummer;
        pen.Box(foot.X, foot.Y, foot.Z, wide, 0.1f, 0.2f, Green.InSummer, 0.9f, 0.6f);
        const int leaves = 14, blossoms = 11;
        for (int i = 0; i < leaves; i++) Card(i, leaves, 0.1f, 0.05f + 0.03f * (i * 5 % 3), i % 2 == 0 ? -0.13f : 0.02f, 0.16f, Cutout.Twigs, leaf);
        for (int i = 0; i < blossoms; i++) Card(i, blossoms, 0.06f, 0.12f + 0.05f * (i * 7 % 4), i % 2 == 0 ? -0.16f : -0.02f, 0.1f, Cutout.Blossoms, petals);

        void Card(int i, int count, float half, float high, float out_, float tall, Cutout picture, Facing s)
        {
            Vector3 heart = foot + new Vector3(wide * ((i + 0.5f) / count - 0.5f), high, out_), across = new(half, 0, 0), rise = new(0, tall, tall * 0.5f);
            pen.Cut(heart - across + rise, heart + across + rise, heart + across - rise, heart - across - rise, picture, s, _ => new(0, 0.8f, -0.6f));
        }
    }

    /// <summary>A card that leans back against the bush: upright at 0, flat at a quarter turn.</summary>
    static void Spray(PropPen pen, float turn, float away, float high, float lean, float half, Cutout picture, Facing s)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var (back, up) = MathF.SinCos(lean);
        Vector3 out_ = new(cos, 0, sin), across = new Vector3(-sin, 0, cos) * half, rise = (Vector3.UnitY * up - out_ * back) * half,
            heart = out_ * away + Vector3.UnitY * high;
        pen.Cut(heart - across + rise, heart + across + rise, heart + across - rise, heart - across - rise, picture, s, p => p with { Y = p.Y + 0.1f });
    }
}
