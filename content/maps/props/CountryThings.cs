using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands beside roads out of town.</summary>
static class CountryThings
{
    static readonly Facing White = Facing.Plain(0xECEAE2), Bark = Facing.Plain(0x6E543C), Cut = Facing.Plain(0xDCBC8A), Sawn = Facing.Plain(0x805C3C), Ring = Facing.Plain(0x5E422A), Log = Facing.Rough(0x6E543C), Stake = Facing.Plain(0xD8521C);

    /// <summary>Leads through bends by night: amber on the right, white on the left.</summary>
    public static readonly PropKind Reflector = new("reflector post", Prop.Parts(new Form(150, pen =>
    {
        pen.Box(0, -0.2f, 0, 0.12f, 1.15f, 0.1f, White.InSummer, 0.8f);
        pen.Box(0, 0.68f, 0, 0.13f, 0.2f, 0.11f, Facing.Plain(0x26282A).InSummer);
        pen.Box(0, 0.72f, 0, 0.07f, 0.13f, 0.125f, Facing.Plain(0xFFFFFF, 0.3f, 0.9f).Tinted.InSummer);
        // White would be lost in snow: taller ones, in a colour that one sees from afar, tell the plough where the road ends.
        // Its pieces stand on each other, all as thick: an edge that juts out by a finger looks like a crack from afar.
        const float thick = 0.11f;
        pen.Box(0, -0.2f, 0, thick, 1.58f, thick, Stake.InSnow);
        pen.Box(0, 1.38f, 0, thick, 0.18f, thick, Facing.Plain(0x26282A).InSnow);
        pen.Box(0, 1.56f, 0, thick, 0.19f, thick, Facing.Plain(0xD8521C, 0.3f, 0.9f).InSnow);
    }))) { Size = new(0.12f, 0.95f, 0.1f), Mass = 3 };

    /// <summary>Shows where a track lies under deep snow.</summary>
    public static readonly PropKind SnowPole = new("snow pole", Prop.Parts(new Form(320, pen =>
    {
        for (int i = 0; i < 5; i++) pen.Box(0, 0.5f * i - 0.1f, 0, 0.09f, 0.52f, 0.09f, Facing.Plain(i % 2 == 0 ? 0xD8352B : 0xF0B428, 0, 0.2f));
    }))) { Size = new(0.1f, 2.4f, 0.1f), Mass = 4 };

    /// <summary>Straw, rolled up.</summary>
    public static readonly PropKind Bale = new("bale", Prop.Parts(new Form(120, pen => Roll(pen, 14)), new Form(500, pen => Roll(pen, 6))))
        { Size = new(1.3f, 1.3f, 1.5f), Mass = 240 };

    static void Roll(PropPen pen, int sides)
    {
        Facing straw = Facing.Plain(0xD2B266), end = Facing.Plain(0xB8965A);
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = Round(i), b = Round(i + 1), deep = new(0, 0, 1.2f);
            pen.Quad(a, a + deep, b + deep, b, straw);
            pen.Triangle(new(0, 0.65f, -0.6f), a, b, end);
            pen.Triangle(new(0, 0.65f, 0.6f), b + deep, a + deep, end);
        }
        Vector3 Round(int i) => new(0.65f * MathF.Cos(i * MathF.Tau / sides), 0.65f + 0.65f * MathF.Sin(i * MathF.Tau / sides), -0.6f);
    }

    /// <summary>Of uncut grass.</summary>
    public static readonly int[] Greens = [0x7E8A54, 0x727E4C, 0x868A58, 0x78844F, 0x908E5E];

    /// <summary>The same where the ground round it is mown and watered.</summary>
    public static readonly int[] LawnGreens = [0x8AA23C, 0x829A38, 0x94AA42];

    /// <summary>Uncut grass; its light is that of the ground, and at the root its colour, too. Its blades fan out from a narrow foot.</summary>
    public static readonly PropKind Tuft = new("tuft", Prop.Parts(new Form(42, pen =>
    {
        for (int i = 0; i < 4; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            float high = 0.46f - 0.07f * i;
            Vector3 away = new(c, 0, s), side = new Vector3(s, 0, -c) * (0.40f - 0.03f * i), top = away * (0.24f + 0.05f * i) + new Vector3(0, high, 0), foot = away * 0.07f * i - new Vector3(0, 0.1f, 0);
            pen.Cut(top - side, top + side, foot + side * 0.4f, foot - side * 0.4f, Cutout.Reeds, new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF), -1).Tinted.InSummer, _ => Vector3.UnitY, p => p.Y > 0 ? 1.06f : 0.74f);
        }
    })));

    /// <summary>Fronds that leave one root flat, arch, and hang with their tips; young ones stand up in its dark heart.</summary>
    public static readonly PropKind Fern = new("fern", Prop.Parts(new Form(42, pen =>
    {
        const int old = 9, young = 3, pieces = 4;
        var green = new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF), -1).Tinted.InSummer;
        for (int i = 0; i < old + young; i++)
        {
            bool isOld = i < old;
            var (s, c) = MathF.SinCos(isOld ? i * MathF.Tau / old + 0.25f * MathF.Sin(i * 5) : i * 2.4f);
            float reach = isOld ? 0.60f + 0.10f * MathF.Sin(i * 7) : 0.34f, rise = isOld ? 0.19f + 0.05f * MathF.Sin(i * 3) : 0.27f, half = isOld ? 0.125f : 0.075f;
            Vector3 way = new(c, 0, s), side = new(s, 0, -c);
            for (int k = 0; k < pieces; k++)
            {
                float first = k / (float)pieces, last = (k + 1f) / pieces;
                Vector3 a = Rib(first), b = Rib(last), wide = Half(first) * side, narrow = Half(last) * side;
                pen.Cut(a - wide, a + wide, b + narrow, b - narrow, Cutout.Plume, green, _ => Vector3.UnitY, p => 0.5f + 0.6f * MathF.Min(new Vector2(p.X, p.Z).Length() / 0.4f, 1), first, last);
            }

            Vector3 Rib(float part) => reach * part * way + (0.01f + rise * MathF.Sin(2.8f * MathF.Pow(part, 0.85f))) * Vector3.UnitY;
            float Half(float part) => half * (1.1f - 0.75f * part);
        }
    })));

    /// <summary>What lies under old trees: twigs, cones, a root that comes out of the ground, a mossy stone.</summary>
    public static readonly PropKind Litter = new("forest litter", Prop.Parts(new Form(42, pen =>
    {
        // Wet ones would mirror the sky, as thin pale lines.
        Facing twig = Facing.Plain(0x4C3A2A).Sheltered.InSummer, cone = Facing.Plain(0x5A4230).Sheltered.InSummer, root = Facing.Rough(0x504032).Sheltered.InSummer, moss = Facing.Rough(0x6A7048).Sheltered.InSummer;
        pen.Bar(new(-0.5f, 0.02f, -0.3f), new(0.3f, 0.05f, 0.1f), 0.03f, twig);
        pen.Bar(new(0, 0.03f, -0.05f), new(0.1f, 0.07f, 0.4f), 0.02f, twig);
        pen.Bar(new(0.5f, 0.01f, -0.6f), new(0.7f, 0.03f, 0.2f), 0.025f, twig);
        pen.Bar(new(-0.7f, -0.04f, 0.5f), new(-0.2f, 0.04f, 0.62f), 0.12f, root);
        pen.Bar(new(-0.2f, 0.04f, 0.62f), new(0.35f, -0.06f, 0.55f), 0.1f, root);
        for (int i = 0; i < 5; i++) pen.Lathe(new Vector3(0.6f * MathF.Cos(i * 2.4f), 0.03f, 0.5f * MathF.Sin(i * 2.4f)), Vector3.Normalize(new(MathF.Sin(i), 0.1f, MathF.Cos(i))), 5, cone, (0, 0), (0.035f, 0.03f), (0.025f, 0.09f), (0, 0.11f));
        // A stone's flanks slant into the ground, and a smaller one leans on it: upright ones would look cut off.
        pen.Lathe(-0.45f, -0.35f, 7, moss, (0.27f, -0.08f), (0.2f, 0.05f), (0.1f, 0.13f), (0, 0.14f));
        pen.Lathe(-0.27f, -0.24f, 6, moss, (0.18f, -0.08f), (0.11f, 0.04f), (0, 0.08f));
    })));

    public static readonly PropKind Logs = new("pile of logs", Prop.Parts(new Form(220, pen =>
    {
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 4 - row; i++)
            {
                float x = (i - (3 - row) / 2f) * 0.52f, y = 0.25f + row * 0.44f;
                for (int side = 0; side < 8; side++)
                {
                    Vector3 a = Rim(x, y, side), b = Rim(x, y, side + 1);
                    pen.Quad(a with { Z = -2 }, a with { Z = 2 }, b with { Z = 2 }, b with { Z = -2 }, Log.Sheltered);
                    // Bark, wood, and the ring round its heart. Freshly sawn it would be a row of white discs by night.
                    Vector3 heart = new(x, y, 0);
                    foreach (var (size, out_, wood) in (ReadOnlySpan<(float, float, Facing)>)[(1, 2, Log), (0.86f, 2.006f, Sawn), (0.5f, 2.012f, Ring), (0.42f, 2.018f, Sawn)])
                    {
                        Vector3 p = Vector3.Lerp(heart, a with { Z = 0 }, size), q = Vector3.Lerp(heart, b with { Z = 0 }, size);
                        pen.Triangle(heart with { Z = -out_ }, p with { Z = -out_ }, q with { Z = -out_ }, wood);
                        pen.Triangle(heart with { Z = out_ }, q with { Z = out_ }, p with { Z = out_ }, wood);
                    }
                }
            }
        // One thick cap: white on every log, it would look like a rack with nothing in it.
        pen.Box(0, 1.22f, 0, 1.24f, 0.36f, 4.26f, SnowCaps.Snow, 0.62f, 0.95f, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float z in (ReadOnlySpan<float>)[-1.3f, 1.3f]) pen.Bar(new(side * 1.08f, -0.2f, z), new(side * 1.16f, 1.25f, z), 0.09f, Bark);
        pen.Settle(1.1f, 2, 0.2f, 1.9f, 3);
    }))) { Size = new(2.4f, 1.3f, 4.2f), Yields = 4, Feet = [(0, 0, 1.5f, 2.5f)] };

    static Vector3 Rim(float x, float y, int side) =>
        new(x + 0.25f * MathF.Cos(side * MathF.Tau / 8), y + 0.25f * MathF.Sin(side * MathF.Tau / 8), 0);

    /// <summary>Two rails between rough posts; a metre of it.</summary>
    public static readonly PropKind Paddock = new("paddock fence", Prop.Parts(new Form(170, pen =>
    {
        pen.Box(0, -0.2f, -0.5f, 0.14f, 1.35f, 0.05f, Bark);
        foreach (float y in (ReadOnlySpan<float>)[0.45f, 0.9f]) pen.Box(0, y, 0, 0.06f, 0.12f, 1, Cut, bottom: true);
    }))) { Size = new(0.12f, 1.1f, 1), Mass = 25, Yields = 1, RowEnd = Fences.Post("paddock post", pen => pen.Box(0, -0.2f, 0, 0.14f, 1.35f, 0.14f, Bark), 170), RowGate = Fences.Gate };
}
