using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public enum TreeKind { Plane, Pine, Cypress, Palm, Orange, Bush, Spruce, Scrub, Hedge }

/// <summary>Trees of some metres' height, a few shapes of each kind; copies differ in size, turn and green.</summary>
static partial class Trees
{
    const float Close = 26, Near = 62, Middle = 210, Far = 900;

    /// <summary>Farther away a wood is one surface.</summary>
    const float FarInWoods = 450;

    static readonly Facing Bark = Facing.Rough(0x665A4C).Floodlit(0.16f), PineBark = Facing.Rough(0x755A47).Floodlit(0.14f), SpruceBark = Facing.Rough(0x50453A), PalmBark = Facing.Rough(0xA08A6C).Floodlit(0.07f), PalmScar = Facing.Rough(0x8F7B60).Floodlit(0.07f);

    static readonly Dictionary<TreeKind, PropKind[]> kinds = new()
    {
        // Round ones, a broad one, a slender one, and one that has grown up among others.
        [TreeKind.Plane] = [.. Planes(1, 2, 2.25f, 0.36f, 1), .. Planes(3, 1, 2.7f, 0.4f, 0.76f), .. Planes(4, 1, 1.5f, 0.28f, 1.62f), .. Planes(5, 1, 1.9f, 0.33f, 1.22f)],
        [TreeKind.Pine] = Shapes("umbrella pine", 4, 9, 0.3f, Pine, fine: true),
        [TreeKind.Cypress] = Shapes("cypress", 2, 9, 0.22f, Cypress, veil: 0.8f, fine: true),
        [TreeKind.Spruce] = Shapes("spruce", 3, 12, 0.3f, Spruce, fine: true),
        [TreeKind.Palm] = Shapes("palm", 4, 8, 0.26f, Palm, fine: true),
        [TreeKind.Orange] = Shapes("orange tree", 3, 3.6f, 0.14f, Orange, fine: true),
        [TreeKind.Bush] = Shapes("bush", 3, 1.2f, 0, Bush, fine: true),
        [TreeKind.Scrub] = Shapes("scrub", 4, 1.9f, 0, Scrub, reach: 0.35f, fine: true),
        [TreeKind.Hedge] = Shapes("field hedge", 3, 2, 0, Hedgerow, fine: true),
    };

    static readonly Dictionary<TreeKind, PropKind[]> wild = kinds.ToDictionary(pair => pair.Key, pair => pair.Value.Select(kind =>
        new PropKind("wild " + kind.Name, [.. kind.Parts.Select(part => part.To > FarInWoods ? part with { To = FarInWoods } : part)])
            { Size = kind.Size, Mass = kind.Mass, IsSoft = kind.IsSoft, Yields = kind.Yields, HasCrown = kind.HasCrown }).ToArray());

    static readonly Dictionary<TreeKind, int[]> greens = new()
    {
        [TreeKind.Plane] = [0x8DA45E, 0x7F9A56, 0x9AA862, 0x748F52, 0x668250, 0xA4A45C], [TreeKind.Pine] = [0x6E8A58, 0x648050, 0x77905A],
        [TreeKind.Cypress] = [0x5C7A50, 0x52704A], [TreeKind.Spruce] = [0x5C7E50, 0x52744A, 0x668858],
        [TreeKind.Palm] = [0x93AA60, 0x879F58], [TreeKind.Orange] = [0x6E9148, 0x7A9A50], [TreeKind.Bush] = [0x7C9650, 0x6D8848, 0x90A25C],
        [TreeKind.Scrub] = [0x526A3C, 0x5A6C3F, 0x48613A, 0x646E42], [TreeKind.Hedge] = [0x526A3C, 0x5A6C3F, 0x4E663C],
    };

    public static IEnumerable<PropKind> All => kinds.Values.SelectMany(kind => kind);

    /// <summary>Sets a tree of this height down.</summary>
    public static void Plant(this PropList props, TreeKind kind, Vector3 foot, float height, Random dice, bool inWood = false)
    {
        var (shapes, colours) = ((inWood ? wild : kinds)[kind], greens[kind]);
        props.Add(shapes[dice.Next(shapes.Length)], foot, dice.NextSingle() * MathF.Tau, height / Heights[kind], colours[dice.Next(colours.Length)]);
    }

    /// <summary>A piece of a field hedge from one place to another, some metres apart.</summary>
    public static void Hedge(this PropList props, Vector3 a, Vector3 b, Random dice)
    {
        var along = b - a;
        float level = new Vector2(along.X, along.Z).Length(), high = 0.75f + 0.45f * dice.NextSingle();
        var lean = Matrix4x4.Identity with { M32 = along.Y / level };
        props.Add(kinds[TreeKind.Hedge][dice.Next(3)], Matrix4x4.CreateScale(high, high, level / HedgeLength) * Matrix4x4.CreateRotationY(dice.Next(2) * MathF.PI) * lean * Matrix4x4.CreateRotationY(MathF.Atan2(along.X, along.Z))
            * Matrix4x4.CreateTranslation((a + b) / 2), greens[TreeKind.Hedge][dice.Next(3)]);
    }

    /// <summary>Metres from the middle to the outermost leaves, for each metre of height.</summary>
    public static float Spread(TreeKind kind) => spreads[kind];

    /// <summary>Metres from its trunk to the outermost leaves.</summary>
    public static float Reach(Copy tree) => reaches.GetOrAdd((PropKind)tree.Model, kind => kind.Parts.Max(part => MathF.Max(part.Shape.High.X, part.Shape.High.Z))) * tree.Pose.M22;

    /// <summary>A broad one cut to this reach, as far as it keeps its form.</summary>
    public static Copy Trim(Copy tree, float reach)
    {
        const float least = 0.7f;
        float part = Math.Clamp(reach / Reach(tree), least, 1);
        return kinds[TreeKind.Plane].Contains(tree.Model) ? new(tree.Model, Matrix4x4.CreateScale(part, 1, part) * tree.Pose, tree.Stands.Tint, tree.Variant) : tree;
    }

    static readonly System.Collections.Concurrent.ConcurrentDictionary<PropKind, float> reaches = [];

    static readonly Dictionary<TreeKind, float> Heights = new()
        { [TreeKind.Plane] = 7, [TreeKind.Pine] = 9, [TreeKind.Cypress] = 9, [TreeKind.Spruce] = 12, [TreeKind.Palm] = 8, [TreeKind.Orange] = 3.6f, [TreeKind.Bush] = 1.2f, [TreeKind.Scrub] = 1.9f, [TreeKind.Hedge] = 2 };

    static readonly Dictionary<TreeKind, float> spreads = kinds.ToDictionary(pair => pair.Key, pair => pair.Value.SelectMany(kind => kind.Parts)
        .Max(part => MathF.Max(MathF.Max(part.Shape.High.X, -part.Shape.Low.X), MathF.Max(part.Shape.High.Z, -part.Shape.Low.Z))) / Heights[pair.Key]);

    static PropKind[] Planes(int first, int count, float crown, float fork, float tall) =>
        Shapes("plane tree", count, 7, 0.24f, (pen, dice, detail) => Leafy(pen, dice, detail, 7, crown, fork, Bark, tall), fine: true, first: first);

    /// <param name="veil">Half as wide as leaves that reach down to a driver.</param>
    /// <param name="reach">How far one makes it out, as part of what holds for trees.</param>
    /// <param name="fine">Has a form of small leaves, -1, for whoever stands before it.</param>
    static PropKind[] Shapes(string name, int count, float height, float trunk, Action<PropPen, Random, int> draw, float veil = 0, float reach = 1, bool fine = false, int first = 1) =>
        [.. Enumerable.Range(first - 1, count).Select(i => new PropKind($"{name} {i + 1}", Prop.Parts(
            [.. fine ? [new Form(Close * MathF.Sqrt(reach), pen => draw(pen, new(i * 31 + name.Length), -1))] : Array.Empty<Form>(),
                new Form(reach * Near, pen => draw(pen, new(i * 31 + name.Length), 0)), new Form(reach * Middle, pen => draw(pen, new(i * 31 + name.Length), 1)),
                new Form(reach * Far, pen => draw(pen, new(i * 31 + name.Length), 2))]))
            { Size = trunk > 0 ? new(trunk * 1.6f, height * 0.65f, trunk * 1.6f) : new(0.8f, 0.8f, 0.8f),
                Mass = trunk > 0 ? null : 25, IsSoft = trunk == 0, Yields = trunk == 0 ? 8 : 1, HasCrown = trunk > 0, Veil = veil > 0 ? (new(-veil, 0, -veil), new(veil, height, veil)) : null })];

    /// <summary>A trunk that forks into boughs; each carries a cloud of leaves, and sky shows between the clouds.</summary>
    /// <param name="tall">The crown's height as part of its width.</param>
    static void Leafy(PropPen pen, Random dice, int detail, float height, float crown, float fork, Facing bark, float tall = 1)
    {
        float thick = height / 7;
        Vector3 middle = new(0, height - crown * tall * 1.02f, 0),
            forks = new((dice.NextSingle() - 0.5f) * 0.3f, height * fork, (dice.NextSingle() - 0.5f) * 0.3f);
        // The higher a crown, the more of them it takes to be one.
        int clouds = tall > 1.1f ? 9 : 7;
        var hearts = new (Vector3 Heart, float Size)[clouds];
        for (int i = 0; i < clouds; i++)
        {
            float turn = i * MathF.Tau / (clouds - 1) + 0.7f * dice.NextSingle(),
                rise = i == clouds - 1 ? 0.62f : (i % 2 == 0 ? 0.18f : -0.3f) + 0.2f * dice.NextSingle();
            float away = i == clouds - 1 ? 0.12f : 0.58f + 0.14f * dice.NextSingle();
            hearts[i] = (middle + crown * new Vector3(away * MathF.Cos(turn), rise * tall, away * MathF.Sin(turn)),
                crown * (0.47f + 0.12f * dice.NextSingle()) * MathF.Sqrt(MathF.Max(tall, 1)));
        }
        // It ends within the leaves, in their shade; from afar a bare one goes on in the picture of its crown.
        if (detail <= 0)
        {
            Vector3 top = new(0.5f * forks.X, middle.Y + 0.2f * crown, 0.5f * forks.Z);
            foreach (var (season, shade) in (ReadOnlySpan<(Facing, float)>)[(bark.InSummer, 0.3f), (bark.InSnow, 0.9f)])
                Trunk(pen, season, (0.3f * thick * Vector3.UnitY, 0.18f * thick, 1), (forks, 0.13f * thick, 0.35f + 0.65f * shade), (top, 0.03f * thick, shade));
        }
        else
        {
            pen.Stem(4, bark.InSummer, (0, 0, 0.19f * thick), (0, middle.Y, 0.15f * thick));
            // In the shadow of a wide land only a thread keeps its width: without it the shade of a crown would lie apart from its tree.
            pen.Thread(0.08f, bark, [Vector3.Zero, middle]);
            pen.Stem(4, bark.InSnow, (0, 0, 0.19f * thick), (0, middle.Y - 0.9f * crown * tall, 0.17f * thick));
            Crossed(pen, middle, crown * 1.22f, crown * tall * 1.08f, Cutout.BareCrown, FarTwigs, 0.4f);
        }
        if (detail == 2)
        {
            Crossed(pen, middle - 0.1f * crown * Vector3.UnitY, crown * 1.34f, crown * tall * 1.2f, Cutout.Crown, Facing.Plain(0xF0F0E8).Tinted.InSummer, 0.4f);
            return;
        }
        Foot(pen, 0.18f * thick, 0.3f * thick, detail, bark);
        foreach (var (heart, size) in hearts)
        {
            if (detail <= 0)
            {
                // Lower clouds are borne by lower boughs.
                Vector3 from = Vector3.Lerp(forks, new(0.5f * forks.X, middle.Y, 0), Math.Clamp(0.25f + (heart.Y - middle.Y) / crown, 0, 0.8f)) - new Vector3(0, 0.2f * thick, 0),
                    to = Shoot(heart, size, middle).Foot, knee = Vector3.Lerp(from, to, 0.55f) - 0.06f * Vector3.Distance(from, to) * Vector3.UnitY;
                Limb(pen, from, heart, 0.08f * thick, bark.InSummer, detail < 0);
                // Without leaves one sees that it ends in twigs.
                Limb(pen, from, knee, 0.085f * thick, bark.InSnow, false, 0.95f, 0.7f);
                Limb(pen, knee, to, 0.06f * thick, bark.InSnow, false, 0.9f, 0.6f);
            }
            float low = Math.Clamp(0.74f + 0.3f * (heart.Y - middle.Y) / crown, 0.6f, 1);
            if (detail == 1) Crossed(pen, heart, size * 1.42f, size * 1.3f, Cutout.Crown, Leaf(low).InSummer, dice.NextSingle() * 3);
            else Cloud(pen, dice, heart, size, middle, crown, detail < 0 ? 24 : 10, low, others: hearts);
        }
        // Leaves hang before the fork, too: the trunk must not seem to end in front of its crown.
        if (detail <= 0) Cloud(pen, dice, new(0.7f * forks.X, middle.Y - 0.3f * crown * tall, 0.7f * forks.Z), 0.46f * crown, middle, crown, detail < 0 ? 18 : 8, 0.78f, low: true, others: hearts);
    }

    /// <summary>A trunk through points above one another, each with a thickness and a light of its own.</summary>
    static void Trunk(PropPen pen, Facing bark, params ReadOnlySpan<(Vector3 At, float Thick, float Light)> rings)
    {
        const int sides = 7;
        for (int i = 1; i < rings.Length; i++)
            for (int k = 0; k < sides; k++) pen.Quad([Corner(rings[i - 1], k), Corner(rings[i - 1], k + 1), Corner(rings[i], k + 1), Corner(rings[i], k)], bark);

        static (Vector3, Vector3, float) Corner((Vector3 At, float Thick, float Light) ring, int k)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
            Vector3 way = new(cos, 0, sin);
            return (ring.At + ring.Thick * way, way, ring.Light);
        }
    }

    /// <summary>A trunk widens a little into the ground; snow buries that.</summary>
    /// <param name="trunk">Its radius at this height.</param>
    static void Foot(PropPen pen, float trunk, float high, int detail, Facing bark)
    {
        int sides = detail <= 0 ? 7 : 4;
        if (detail < 0) pen.Stem(sides, bark.InSummer, (0, -0.1f, 1.66f * trunk), (0, 0.08f * high, 1.46f * trunk), (0, 0.3f * high, 1.22f * trunk), (0, 0.6f * high, 1.07f * trunk), (0, high, trunk));
        else pen.Stem(sides, bark.InSummer, (0, -0.1f, 1.62f * trunk), (0, 0.25f * high, 1.26f * trunk), (0, high, trunk));
        // What spreads lies under the snow: two points of it would look out beside the trunk.
        pen.Stem(sides, bark.InSnow, (0, -0.3f, 1.16f * trunk), (0, 0.22f * high, 1.12f * trunk), (0, high, trunk));
        if (detail <= 0) pen.Drift(1.1f * trunk, 1.1f * trunk, 0.05f, 0.17f);
    }

    /// <summary>What stands bare while snow lies, and only then.</summary>
    public static Facing Twigs(float light) => Leaf(light).Falling.InSnow;

    /// <summary>The same so fine that the sky shines through.</summary>
    public static Facing FarTwigs => new Facing(Matter.Lattice, Facing.Rgb(0xFFFFFF)).Falling.InSnow;

    /// <summary>What snow does to leaves: it does not reach them, dusts them, leaves the flanks of a hedge bare, lies on all that faces up, or as pillows on the boughs of a flat crown.</summary>
    const float Dry = 0.0001f;
    public const float Dusted = 0.0003f, Flanked = 0.0012f, Capped = 0.0006f, Crested = 0.001f;

    /// <summary>Thinner towards its end, and ever darker as it comes into the shade of leaves.</summary>
    /// <param name="thick">Half its width at its foot.</param>
    /// <param name="fine">Bends up, and forks.</param>
    /// <param name="dark">The light at its end.</param>
    /// <param name="tip">How thick that still is.</param>
    static void Limb(PropPen pen, Vector3 from, Vector3 to, float thick, Facing bark, bool fine, float dark = 0.35f, float tip = 0.2f)
    {
        bark = bark.Sheltered;
        if (!fine) { Piece(from, to, thick, tip * thick, tip > 0.2f ? 5 : 3, 1, dark); return; }
        float length = Vector3.Distance(from, to);
        Vector3 knee = Vector3.Lerp(from, to, 0.5f) - 0.07f * length * Vector3.UnitY, aside = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitY) + 0.01f * Vector3.UnitX);
        Piece(from, knee, thick, 0.62f * thick, 5, 0.8f, 0.55f);
        Piece(knee, to, 0.62f * thick, 0.12f * thick, 4, 0.55f, dark);
        Piece(Vector3.Lerp(from, knee, 0.8f), to + 0.3f * length * aside, 0.42f * thick, 0.08f * thick, 3, 0.62f, dark);

        void Piece(Vector3 a, Vector3 b, float low, float high, int sides, float lit, float last)
        {
            Vector3 along = Vector3.Normalize(b - a), side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY)), up = Vector3.Cross(side, along);
            for (int i = 0; i < sides; i++)
            {
                Vector3 p = Way(i), q = Way(i + 1);
                pen.Quad([(a + p * low, p, lit), (a + q * low, q, lit), (b + q * high, q, last), (b + p * high, p, last)], bark);
            }

            Vector3 Way(int i) => side * MathF.Cos(i * MathF.Tau / sides) + up * MathF.Sin(i * MathF.Tau / sides);
        }
    }

    static Facing Leaf(float light, bool thin = true)
    {
        byte tone = (byte)(255 * light);
        return new Facing(Matter.Leaves, new(tone, tone, tone, (byte)255), thin ? 1 : 0).Tinted;
    }

    /// <summary>Leaves round a dark heart: the deeper they grow in a crown, the less light reaches them.</summary>
    /// <param name="reach">Of the whole crown round its middle.</param>
    /// <param name="low">Its twigs grow from the ground.</param>
    static void Cloud(PropPen pen, Random dice, Vector3 heart, float size, Vector3 middle, float reach, int cards, float light, bool hasCore = true, bool low = false, (Vector3 Heart, float Size)[]? others = null)
    {
        bool fine = cards > (low ? 8 : 12);
        if (hasCore) Core(pen, heart, size * (fine ? 0.66f : 0.5f), light);
        if (!low) Boughs(pen, heart, size, middle, fine ? 3 : 2);
        float half = size * (!fine ? 0.74f : cards > 12 ? 0.5f : 0.66f);
        for (int i = 0; i < cards; i++)
        {
            // Spread evenly over the ball.
            float y = 1 - 2 * (i + 0.5f) / cards, turn = i * 2.4f + dice.NextSingle(), ring = MathF.Sqrt(1 - y * y), own = 0.88f + 0.24f * dice.NextSingle(), grown = 0.84f + 0.32f * dice.NextSingle(), roll = 1.6f * (dice.NextSingle() - 0.5f);
            Vector3 way = new(ring * MathF.Cos(turn), y, ring * MathF.Sin(turn)), at = heart + way * size * ((fine ? 0.74f : 0.55f) + 0.12f * dice.NextSingle());
            // What grows within another cloud is never seen, and between two of them it is dark.
            float open = 1;
            foreach (var (other, wide) in others ?? [])
                if (other != heart) open = MathF.Min(open, (Vector3.Distance(at, other) / wide - 0.62f) / 0.5f);
            if (open < 0) continue;
            float deep = Math.Clamp((Vector3.Distance(at, middle) / reach - 0.3f) / 0.6f, 0, 1), lit = own * light * (0.62f + 0.38f * deep) * (0.5f + 0.5f * open) * (0.84f + 0.2f * way.Y);
            // The whole crown is one round body, and its clouds are dents in it.
            pen.Tuft(at, half * grown, roll, fine ? Cutout.Leaves : Cutout.Twigs, Leaf(MathF.Min(lit, 1)).InSummer, 0.9f * way + Vector3.Normalize(at - middle + Vector3.UnitY * 0.3f), i % 2 == 0);
        }
    }

    /// <summary>Where the twigs of a bough begin, and which way they grow: outwards and up.</summary>
    static (Vector3 Foot, Vector3 Up) Shoot(Vector3 heart, float size, Vector3 middle)
    {
        var up = Vector3.Normalize(0.75f * Vector3.Normalize(heart - middle + 0.01f * Vector3.UnitX) + Vector3.UnitY);
        return (heart - 0.8f * size * up, up);
    }

    /// <summary>In winter a bough ends in fans of twigs.</summary>
    static void Boughs(PropPen pen, Vector3 heart, float size, Vector3 middle, int fans)
    {
        var (foot, up) = Shoot(heart, size, middle);
        Vector3 side = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Y) > 0.97f ? Vector3.UnitX : Vector3.UnitY)), top = foot + 2.2f * size * up;
        for (int i = 0; i < fans; i++)
        {
            var across = 1.3f * size * Vector3.Transform(side, Quaternion.CreateFromAxisAngle(up, i * MathF.PI / fans + heart.X));
            pen.Cut(top - across, top + across, foot + across, foot - across, Cutout.Bare, FarTwigs with { P1 = 1 }, p => p - middle + size * Vector3.UnitY);
        }
    }

    /// <summary>A bush without its leaves: shoots that rise from one root and lean outwards.</summary>
    public static void Shoots(PropPen pen, float wide, float high, int detail, float turn)
    {
        int fans = detail < 0 ? 7 : detail == 0 ? 5 : 2;
        for (int i = 0; i < fans; i++)
        {
            // They come out of the ground all over its middle: from a single point the rest would seem to hang in the air.
            var (sin, cos) = MathF.SinCos(turn + (detail < 1 ? i * 2.4f : i * MathF.PI / fans));
            float away = detail < 1 && i > 0 ? wide * (0.3f + 0.08f * (i % 3)) : 0, half = wide * (away > 0 ? 0.62f : 0.9f);
            Vector3 across = new Vector3(cos, 0, sin) * half, lean = new Vector3(-sin, 0, cos) * away,
                top = 1.5f * lean + new Vector3(0, high * (1.1f - 0.14f * (i % 3)), 0), foot = 0.8f * lean - new Vector3(0, 0.35f * high, 0);
            pen.Cut(top - across, top + across, foot + across, foot - across, Cutout.Bare, FarTwigs, p => p + 0.8f * high * Vector3.UnitY);
        }
        if (detail < 2) pen.Heap(1.85f * wide, 0.3f * high, 0.6f);
        // It lies in their forks, too: bare they would stand there like brushes.
        for (int i = 0; i < (detail < 1 ? 4 : 2); i++)
        {
            var (sin, cos) = MathF.SinCos(turn + 1.9f * i);
            float away = i == 0 ? 0.1f * wide : 0.52f * wide;
            pen.Moved(new(away * cos, high * (i == 0 ? 0.68f : 0.34f + 0.08f * i), away * sin)).Pillow(wide * (i == 0 ? 0.56f : 0.4f - 0.05f * i), 0.13f * high, new(cos, sin), 1.7f * i + turn, detail < 0 ? 12 : detail == 0 ? 9 : 4);
        }
    }

    /// <summary>What one sees between the leaves in place of the sky: shade.</summary>
    static void Core(PropPen pen, Vector3 heart, float size, float light, bool sheds = true)
    {
        var shade = Leaf(light * 0.62f, false) with { P2 = Dry };
        const int sides = 5;
        Vector3 Rim(int i) => heart + size * new Vector3(MathF.Cos(i * MathF.Tau / sides), 0, MathF.Sin(i * MathF.Tau / sides));
        var tip = 0.75f * size * Vector3.UnitY;
        for (int i = 0; i < sides; i++)
            pen.Cut(heart + tip, Rim(i + 1), heart - tip, Rim(i), Cutout.Clipped, sheds ? shade.InSummer : shade, p => p - heart, _ => 1, 0.4f);
    }

    static void Card(PropPen pen, Vector3 at, Vector3 across, Vector3 up, Cutout picture, Facing s, Func<Vector3, Vector3> normal) =>
        pen.Cut(at - across + up, at + across + up, at + across - up, at - across - up, picture, s, normal);

    /// <summary>Two upright cards at right angles. One seen from its edge is left out: it would run down the other like paint.</summary>
    static void Crossed(PropPen pen, Vector3 heart, float wide, float high, Cutout picture, Facing s, float turn)
    {
        for (int i = 0; i < 2; i++, turn += MathF.PI / 2)
            Card(pen, heart, new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * wide, Vector3.UnitY * high, picture, s with { P1 = 1 },
                // Both are lit nearly alike, or a low sun would part the crown in two halves.
                p => (p - heart) * new Vector3(0.45f, 1, 0.45f) + Vector3.UnitY * high * 0.6f);
    }

    const int Peel = 0xF29A2E;

    static void Orange(PropPen pen, Random dice, int detail)
    {
        Leafy(pen, dice, detail, 3.6f, 1.15f, 0.42f, Bark);
        if (detail > 0) return;
        (float Wide, float Up)[] fruit = [(0, -0.055f), (0.048f, -0.028f), (0.048f, 0.028f), (0, 0.055f)];
        // Among the outer leaves, two or three together: a single one would be a speck.
        for (int i = 0; i < 12; i++)
        {
            // All round the crown.
            float up = 0.7f - 1.5f * (i + 0.5f) / 12, turn = i * 2.4f + 0.5f * dice.NextSingle(), flat = MathF.Sqrt(1 - up * up);
            Vector3 way = new(flat * MathF.Cos(turn), up, flat * MathF.Sin(turn));
            for (int k = 0; k < 2 + i % 2; k++)
            {
                var at = new Vector3(0, 2.42f, 0) + Vector3.Normalize(way + 0.11f * OnBall(dice)) * new Vector3(1.16f, 0.98f, 1.16f);
                if (detail < 0) Fruit(pen, at, fruit);
                else pen.Lathe(at.X, at.Z, 6, Facing.Plain(Peel, 0.2f).InSummer, [.. fruit.Select(ring => (ring.Wide, at.Y + ring.Up))]);
            }
        }
    }

    /// <summary>Made of what leaves are made of: it goes with them where a crown opens before the eye.</summary>
    static void Fruit(PropPen pen, Vector3 heart, (float Wide, float Up)[] rings)
    {
        const int sides = 6;
        var peel = new Facing(Matter.Leaves, Facing.Rgb(Peel)).InSummer;
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++)
                pen.Cut(At(ring, i), At(ring, i + 1), At(ring - 1, i + 1), At(ring - 1, i), Cutout.Clipped, peel, p => p - heart, 0.5f, 0.6f, 0.6f, 0.5f);

        Vector3 At(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            return heart + new Vector3(rings[ring].Wide * cos, rings[ring].Up, rings[ring].Wide * sin);
        }
    }

    static void Bush(PropPen pen, Random dice, int detail)
    {
        // Snow lies on its foot, and bare shoots stand out of it.
        Shoots(pen, 0.72f, 1.05f, detail, 0.7f);
        if (detail > 0)
        {
            Crossed(pen, new(0, 0.45f, 0), 0.85f, 0.62f, Cutout.Crown, Leaf(0.95f).InSummer, 0.5f);
            return;
        }
        // Shoots of several heights, as wide at the ground as above.
        const int clouds = 4;
        float first = 6 * dice.NextSingle();
        for (int i = 0; i < clouds; i++)
        {
            float turn = first + i * 2.1f + 0.3f * dice.NextSingle(), away = i == 0 ? 0.08f : 0.32f + 0.1f * dice.NextSingle(), size = (i == 0 ? 0.46f : 0.4f) + 0.12f * dice.NextSingle();
            Vector3 heart = new(away * MathF.Cos(turn), i == 0 ? 0.62f : 0.2f + 0.22f * dice.NextSingle(), away * MathF.Sin(turn));
            Cloud(pen, dice, heart, size, new(0, -0.3f, 0), 1.2f, detail < 0 ? 11 : 4, 0.95f, i == 0, low: true);
        }
    }

    /// <summary>Several bushes grown into one another, wider than high.</summary>
    static void Scrub(PropPen pen, Random dice, int detail)
    {
        Shoots(pen, 1.7f, 1.75f, detail, 3 * dice.NextSingle());
        if (detail == 2)
        {
            Crossed(pen, new(0, 0.7f, 0), 1.75f, 1, Cutout.Crown, Leaf(0.85f).InSummer, 3 * dice.NextSingle());
            return;
        }
        int clouds = detail <= 0 ? 7 : 2;
        for (int i = 0; i < clouds; i++)
        {
            // Over a dome, the largest on its top.
            float up = 1 - (i + 0.5f) / clouds, turn = i * 2.4f + 0.8f * dice.NextSingle(), away = 1.35f * MathF.Sqrt(1 - up * up),
                size = (detail <= 0 ? 0.66f : 1.05f) + 0.14f * dice.NextSingle();
            Vector3 heart = new(away * MathF.Cos(turn), 0.02f + 1.22f * up, away * MathF.Sin(turn));
            if (detail <= 0) Cloud(pen, dice, heart, size, new(0, -0.6f, 0), 2.2f, detail < 0 ? 13 : 5, 0.72f + 0.28f * up, low: true);
            else Crossed(pen, heart, size * 1.15f, size * 0.9f, Cutout.Crown, Leaf(0.72f + 0.28f * up).InSummer, turn);
        }
    }

    const float HedgeLength = 5;

    /// <summary>Shrubs in a line, grown into one another.</summary>
    static void Hedgerow(PropPen pen, Random dice, int detail)
    {
        const int shrubs = 5;
        for (int i = 0; i < shrubs; i += 2) Shoots(pen.Moved(new(0, 0, i - 2)), 1, 1.7f, detail, 3 * dice.NextSingle());
        if (detail == 2)
        {
            const float half = 0.9f, end = 0.52f * HedgeLength;
            var leaves = Leaf(0.85f).InSummer;
            pen.Cut(new(0, 1.9f, -end), new(0, 1.9f, end), new(0, -0.1f, end), new(0, -0.1f, -end), Cutout.Clipped, leaves with { P1 = 0 }, _ => new(0, 1, 0));
            pen.Cut(new(-half, 1.2f, -end), new(-half, 1.2f, end), new(half, 1.2f, end), new(half, 1.2f, -end), Cutout.Clipped, leaves with { P1 = 0 }, _ => new(0, 1, 0));
            return;
        }
        for (int i = 0; i < shrubs; i++)
        {
            Vector3 heart = new(0.5f * (dice.NextSingle() - 0.5f), 0.75f + 0.45f * dice.NextSingle(), i - 2);
            if (detail == 1) { if (i % 2 == 0) Crossed(pen, heart, 1.35f, 1, Cutout.Crown, Leaf(0.88f).InSummer, 0.7f * i); continue; }
            Cloud(pen, dice, heart, 0.74f + 0.14f * dice.NextSingle(), new(0, -0.6f, heart.Z), 2.2f, detail < 0 ? 13 : 5, 0.95f, low: true);
            Cloud(pen, dice, heart with { X = 0.4f - 0.8f * (i % 2), Y = 0.35f }, 0.62f, new(0, -0.6f, heart.Z), 2.2f, detail < 0 ? 9 : 4, 0.72f, i % 2 == 0, low: true);
        }
    }

    public static Vector3 OnBall(Random dice)
    {
        float y = dice.NextSingle() * 2 - 1, turn = dice.NextSingle() * MathF.Tau, r = MathF.Sqrt(1 - y * y);
        return new(r * MathF.Cos(turn), y, r * MathF.Sin(turn));
    }
}
