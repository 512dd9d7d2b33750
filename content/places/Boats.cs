using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Sails, fishing boats and a ferry, each on its round wherever water is wide enough.</summary>
sealed class Boats : CityPlace
{
    /// <summary>Where the wind blows to.</summary>
    static readonly Vector2 wind = new(0.91f, -0.42f);

    static readonly Facing white = Facing.Plain(0xF7F6F2, 0.2f), metal = Facing.Plain(0xDADCDC, 0.3f), wire = Facing.Plain(0x9AA0A4), lamp = Facing.Plain(0xFFE8C0, 0, 6),
        navy = Facing.Plain(0x1F3B5C, 0.3f), red = Facing.Plain(0xB93A2B, 0.2f), deck = Facing.Plain(0xC9A877),
        pane = Facing.Plain(0x3A332B, 0.7f, 11), foam = new(Matter.Water, Facing.Rgb(0x1E5266));

    static readonly int[] hulls = [0xF5F4F0, 0x20344E, 0xF5F4F0, 0x8C2F28],
        cloths = [0xD6CBB8, 0xD6CBB8, 0xC9B48A, 0xD6CBB8, 0xB8452E, 0xD6CBB8, 0x33698B];

    /// <summary>Metres from which on nobody makes out a small sail or a wake.</summary>
    const float Small = 800;

    /// <summary>Half the length of each.</summary>
    const float Yacht = 6.2f, Trawler = 7, Ferry = 20;

    static readonly Lazy<Shape>[] yachts = [.. hulls.Select(hull => Drawn(pen =>
        {
            PortThings.Boat(pen, Yacht, Facing.Plain(hull, 0.3f), true, false, sails: true);
            pen.Box(0, 2.6f * Yacht, 0.2f * Yacht, 0.35f, 0.35f, 0.35f, lamp, bottom: true);
            pen.Box(0, 1.1f, -0.9f * Yacht, 0.35f, 0.45f, 0.35f, lamp);
        }))],
        mains = [.. cloths.Select(cloth => Drawn(pen =>
        {
            Sail(pen, new(0, 1.95f, 0), new(0, 1.85f, Boom), new(0, 2.42f * Yacht, 0), Facing.Plain(cloth), roach: 0.10f);
            pen.Bar(new(0, 1.75f, 0.1f), new(0, 1.65f, Boom - 0.25f), 0.2f, metal);
        }))],
        // It stands on the stay that leads from the bow to the mast.
        jibs = [.. cloths.Select(cloth => Drawn(pen => Sail(pen, Vector3.Lerp(bow, hounds, 0.04f), new(0.35f, 1.5f, 0.3f * Yacht), Vector3.Lerp(bow, hounds, 0.93f), Facing.Plain(cloth), roach: -0.05f)))];

    /// <summary>Where the stays of a yacht are made fast.</summary>
    static readonly Vector3 bow = new(0, 0.95f, 1.02f * Yacht), hounds = new(0, 2.05f * Yacht, 0.2f * Yacht);

    const float Boom = -0.88f * Yacht;

    /// <summary>As thick as that they don't break into dashes where one still sees them.</summary>
    static readonly Lazy<Shape> stays = Drawn(pen =>
    {
        pen.Bar(bow, hounds, 0.11f, wire);
        pen.Bar(new(0, 0.95f, -0.97f * Yacht), new(0, 2.58f * Yacht, 0.2f * Yacht), 0.11f, wire);
    }), shrouds = Drawn(pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 spreader = new(side * 0.95f, 1.35f * Yacht, 0.17f * Yacht);
            pen.Bar(new(0, spreader.Y, 0.2f * Yacht), spreader, 0.08f, metal);
            pen.Bar(new(side * 1.9f, 0.8f, 0.15f * Yacht), spreader, 0.05f, wire);
            pen.Bar(spreader, hounds, 0.05f, wire);
        }
    });

    static readonly Lazy<Shape> trawler = Drawn(pen =>
        {
            PortThings.Boat(pen, Trawler, Facing.Plain(0x2F6B5A, 0.2f), false, true);
            BowWave(pen, Trawler, 0.34f * Trawler, 0.4f);
        }),
        ferry = Drawn(pen =>
        {
            DrawFerry(pen);
            BowWave(pen, Ferry, 5, 1.2f);
        }),
        smallWake = new(() => Wake(Yacht, 2.2f, 22)), largeWake = new(() => Wake(Ferry, 8, 90));

    static Lazy<Shape> Drawn(Action<PropPen> draw) => new(() => Prop.ShapeOf(draw));

    IReadOnlyList<OpenWater> waters = [];

    public override ModeType[] Modes => Always;

    public override void Prepare(WorldLayout world) => waters = OpenWater.In(world);

    public override void Build(SceneObject root, WorldMap map)
    {
        var fleet = root.AddChild("Boats");
        bool ferries = !map.Plan.IsRural;
        int number = 0;
        foreach (var water in waters)
        {
            if (water.Radius > 130 && ferries) AddFerry(fleet, new(water, water.Radius, 6.5f, number++));
            else AddYacht(fleet, new(water, water.Radius * 0.95f, 3.4f, number++));
            ferries = false;
            if (water.Radius > 60) AddYacht(fleet, new(water, water.Radius * 0.66f, -3, number++));
            if (water.Radius > 100) AddTrawler(fleet, new(water, water.Radius * 0.33f, 2.2f, number++));
        }
    }

    static SceneObject Add(SceneObject fleet, Round round, Shape hull, Shape wake, float leans)
    {
        var course = fleet.AddChild("Boat");
        var boat = course.AddChild("Hull");
        boat.Add(new Visible { Shape = hull, FromAfar = true });
        course.AddChild("Wake").Add(new Visible { Shape = wake, FromAfar = true, IsWater = true, To = Small });
        course.Add(new Sails(round, boat, leans));
        return boat;
    }

    static void AddFerry(SceneObject fleet, Round round) => Add(fleet, round, ferry.Value, largeWake.Value, 0);

    static void AddTrawler(SceneObject fleet, Round round) => Add(fleet, round, trawler.Value, smallWake.Value, 0);

    static void AddYacht(SceneObject fleet, Round round)
    {
        var boat = Add(fleet, round, yachts[round.Number % yachts.Length].Value, smallWake.Value, 13);
        int cloth = round.Number % cloths.Length;
        boat.AddChild("Main", new(0, 0, 0.2f * Yacht)).Add(new Visible { Shape = mains[cloth].Value, FromAfar = true });
        boat.AddChild("Jib").Add(new Visible { Shape = jibs[cloth].Value, FromAfar = true, To = Small });
        boat.AddChild("Stays").Add(new Visible { Shape = stays.Value, To = 110 });
        boat.AddChild("Shrouds").Add(new Visible { Shape = shrouds.Value, To = 45 });
    }

    /// <param name="Speed">In metres a second; below 0 the other way round.</param>
    readonly record struct Round(OpenWater Water, float Radius, float Speed, int Number)
    {
        public (Vector2 Position, Vector2 Forward) At(float time)
        {
            var (s, c) = MathF.SinCos(1.3f + Number * 2.4f + time * Speed / Radius);
            return (Water.Middle + Radius * new Vector2(s, c), MathF.Sign(Speed) * new Vector2(c, -s));
        }
    }

    /// <param name="leans">Degrees, with the wind from the side.</param>
    sealed class Sails(Round round, SceneObject boat, float leans) : Component
    {
        protected override void OnFrame()
        {
            // Whoever rides along sees them at the same places.
            float t = (float)(Timetable.Time() % 100000);
            var (at, forward) = round.At(t);
            Object.Position = new(at.X, WorldPlan.WaterLevel, at.Y);
            Object.Rotation = Euler.ToRotation(new(0, MathF.Atan2(forward.X, forward.Y) * 180 / MathF.PI, 0));
            float aside = Vector2.Dot(new(forward.Y, -forward.X), wind), before = Vector2.Dot(forward, wind), swell = t + round.Number;
            boat.LocalPosition = new(0, 0.1f * MathF.Sin(swell * 1.1f), 0);
            boat.LocalRotation = Euler.ToRotation(new(1.2f * MathF.Sin(swell * 0.9f), 0, -leans * aside + 1.3f * MathF.Sin(swell * 0.7f)));
            if (leans == 0) return;
            // The wind fills both sails and swings the boom aside, the farther the more it comes from behind.
            float filled = Math.Clamp(4 * aside, -1, 1);
            boat.Children[0].LocalRotation = Euler.ToRotation(new(0, -filled * (17 + 13 * before), 0));
            for (int i = 0; i < 2; i++) boat.Children[i].LocalScale = new(filled == 0 ? 0.01f : filled, 1, 1);
        }
    }

    /// <summary>Cloth between three corners, with a belly to the right; seen from both sides.</summary>
    /// <param name="roach">How far its free edge stands out, as a part of its height. What stands out is held by battens.</param>
    static void Sail(PropPen pen, Vector3 tack, Vector3 clew, Vector3 head, Facing cloth, float roach)
    {
        const int panels = 6, columns = 7;
        const float seam = 0.008f, camber = 0.17f;
        float foot = Vector3.Distance(tack, clew), high = Vector3.Distance(tack, head);
        Vector3 At(float back, float up)
        {
            (back, up) = (Math.Clamp(back, 0, 1), Math.Clamp(up, 0, 1));
            float draft = camber * foot * (1 - 0.85f * up) * MathF.Min(1, 0.45f + 3 * up);
            // Deepest before its middle, where the wind meets it; the upper part gives way to leeward.
            float belly = draft * MathF.Sin(MathF.PI * MathF.Pow(back, 0.75f)) + 0.13f * foot * back * up * (1.6f - up);
            return Vector3.Lerp(Vector3.Lerp(tack, clew, back), head + 0.05f * foot * back * Vector3.Normalize(clew - tack), up)
                + belly * Vector3.UnitX + back * roach * high * MathF.Sin(MathF.PI * MathF.Pow(up, 0.9f)) * Vector3.Normalize((clew - tack) with { Y = 0 });
        }
        Vector3 Out(float back, float up)
        {
            const float step = 0.02f;
            var n = Vector3.Normalize(Vector3.Cross(At(back + step, up) - At(back - step, up), At(back, up + step) - At(back, up - step)));
            return n.X < 0 ? -n : n;
        }
        List<(float Up, float Light)> rows = [(0, 1)];
        for (int i = 1; i < panels; i++) rows.AddRange([(i / (float)panels - seam, 1), (i / (float)panels, 0.84f), (i / (float)panels + seam, 1)]);
        rows.Add((1, 1));
        for (int row = 1; row < rows.Count; row++)
            for (int column = 0; column < columns; column++)
                foreach (int side in (ReadOnlySpan<int>)[1, -1])
                {
                    var (a, b, c, d) = (Corner(row - 1, column), Corner(row - 1, column + 1), Corner(row, column + 1), Corner(row, column));
                    pen.Quad(side > 0 ? [a, b, c, d] : [d, c, b, a], cloth);

                    // The sun shines through it, most where it is thin: not at its edges and corners, where it is sewn of several layers.
                    (Vector3, Vector3, float) Corner(int row, int column)
                    {
                        float back = column / (float)columns, up = rows[row].Up, batten = roach > 0 && rows[row].Light < 1 && back > 0.55f ? 0.82f : 1;
                        float thin = MathF.Min(1, 5 * MathF.Min(MathF.Min(back, 1 - back) + 0.08f, MathF.Min(up + 0.1f, 1.12f - up)));
                        var way = Out(back, up);
                        return (At(back, up), Vector3.Normalize(0.3f * side * way + Vector3.UnitY), rows[row].Light * batten * (0.80f + 0.34f * thin) * (1.06f - 0.24f * back));
                    }
                }
    }

    static void DrawFerry(PropPen pen)
    {
        (float Z, float Wide, float High)[] ribs =
            [(-1, 0.72f, 2.6f), (-0.7f, 0.95f, 2.4f), (0, 1, 2.4f), (0.55f, 0.9f, 2.6f), (0.85f, 0.5f, 3.2f), (1.02f, 0.03f, 3.8f)];
        const float wide = 5;
        pen.Skin([.. ribs.Select(r => new Vector3[]
        {
            new(0, -0.8f, r.Z * Ferry * 0.96f), new(r.Wide * wide * 0.85f, -0.3f, r.Z * Ferry * 0.98f),
            new(r.Wide * wide, r.High - 0.5f, r.Z * Ferry), new(r.Wide * wide, r.High, r.Z * Ferry),
            new(r.Wide * wide * 0.94f, r.High - 0.4f, r.Z * Ferry), new(0, r.High - 0.4f, r.Z * Ferry),
        })], (_, k) => k switch { < 2 => navy, < 4 => white, _ => deck });
        pen.Box(0, -0.5f, -Ferry * 0.99f, wide * 1.44f, 3, 0.1f, navy);
        Storey(2.1f, 2.7f, 8.8f, 27, -2);
        Storey(4.9f, 2.5f, 7.8f, 21, -2.5f);
        Storey(7.5f, 2.2f, 6, 5, 5);
        foreach (var (low, high, s) in (ReadOnlySpan<(float, float, Facing)>)[(7.5f, 8.6f, white), (8.6f, 10, red), (10, 10.5f, white), (10.5f, 11.3f, navy)])
            pen.Lathe(new Vector3(0, low, -6 - 0.12f * (low - 7.5f)), Vector3.Normalize(new(0, 1, -0.12f)), 14, s, (1.55f - 0.05f * (low - 7.5f), 0), (1.55f - 0.05f * (high - 7.5f), high - low), (0, high - low));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 3; i++) Lifeboat(side * 4.55f, 5.6f, -10.5f + 5.4f * i);
            Rail(new(side * 4.2f, 7.55f, -13), new(side * 4.2f, 7.55f, 2.4f));
            Rail(new(side * 4.65f, 2.2f, -18.5f), new(side * 4.75f, 2.1f, -15.6f));
        }
        Rail(new(-4.2f, 7.55f, -13), new(4.2f, 7.55f, -13));
        for (int i = 0; i < 5; i++) pen.Box((i % 2 - 0.5f) * 3.6f, 7.6f, -11.6f + 0.9f * i, 1.8f, 0.45f, 0.4f, deck);
        pen.Bar(new(0, 2.4f, -19.4f), new(0, 5.6f, -20.2f), 0.1f, metal);
        pen.Quad(new(0, 4.3f, -19.9f), new(0.3f, 4.2f, -21.7f), new(0.3f, 5.2f, -21.9f), new(0, 5.4f, -20.1f), red);
        pen.Quad(new(0.3f, 4.2f, -21.7f), new(0, 4.3f, -19.9f), new(0, 5.4f, -20.1f), new(0.3f, 5.2f, -21.9f), red);
        pen.Box(0, 11.6f, 3.8f, 2.6f, 0.16f, 0.3f, metal, bottom: true);
        pen.Bar(new(0, 9.6f, 4), new(0, 14, 3.6f), 0.18f, metal);
        pen.Box(0, 14, 3.6f, 0.4f, 0.4f, 0.4f, lamp);

        void Storey(float low, float high, float across, float along, float z)
        {
            pen.Box(0, low, z, across, high, along, white);
            pen.Box(0, low + 0.9f, z, across + 0.08f, 1.1f, along - 1, pane);
            pen.Box(0, low + 0.9f, z + along / 2, across * 0.8f, 1.1f, 0.1f, pane);
            for (float x = -along / 2 + 2.4f; x < along / 2 - 1; x += 2.4f) pen.Box(0, low + 0.9f, z + x, across + 0.16f, 1.1f, 0.35f, white);
            pen.Box(0, low + high, z, across + 0.9f, 0.16f, along + 1.4f, white, bottom: true);
            Front(across / 2, low, low + high, z + along / 2 - 0.05f, 2.4f, white);
            Front(across / 2 + 0.05f, low + 0.9f, low + 2, z + along / 2 - 0.05f, 2.45f, pane);
            Front(across / 2 + 0.45f, low + high, low + high + 0.16f, z + along / 2 + 0.6f, 2.5f, white);
        }

        // Each storey ends in a curve towards the bow.
        void Front(float half, float low, float high, float z, float deep, Facing s)
        {
            const int pieces = 9;
            for (int i = 0; i < pieces; i++)
            {
                pen.Quad(At(i, low), At(i + 1, low), At(i + 1, high), At(i, high), s);
                pen.Triangle(new(0, high, z), At(i, high), At(i + 1, high), s);
                pen.Triangle(new(0, low, z), At(i + 1, low), At(i, low), s);
            }

            Vector3 At(int i, float y) => new(half * MathF.Cos(i * MathF.PI / pieces), y, z + deep * MathF.Sin(i * MathF.PI / pieces));
        }

        void Lifeboat(float x, float y, float z)
        {
            pen.Lathe(new Vector3(x, y + 0.1f, z), Vector3.UnitZ, 9, Facing.Plain(0xE8762E, 0.2f), (0, 0), (0.5f, 0.35f), (0.68f, 1.2f), (0.68f, 2.6f), (0.5f, 3.4f), (0, 3.8f));
            foreach (float end in (ReadOnlySpan<float>)[0.8f, 3]) pen.Bar(new(x * 0.86f, 5, z + end), new(x, y + 1.3f, z + end), 0.1f, white);
        }

        void Rail(Vector3 from, Vector3 to)
        {
            for (int i = 1; i < 4; i++) pen.Bar(from + 0.34f * i * Vector3.UnitY, to + 0.34f * i * Vector3.UnitY, 0.045f, white);
            int posts = (int)(Vector3.Distance(from, to) / 1.4f);
            for (int i = 0; i <= posts; i++) pen.Bar(Vector3.Lerp(from, to, i / (float)posts), Vector3.Lerp(from, to, i / (float)posts) + 1.02f * Vector3.UnitY, 0.05f, white);
        }
    }

    /// <summary>Water that the bow throws up, and that falls back along the hull.</summary>
    static void BowWave(PropPen pen, float half, float beam, float high)
    {
        const int parts = 9;
        var white = Facing.Plain(0xF2F6F5);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < parts; i++)
            {
                var (a, b) = (At(i), At(i + 1));
                Vector3 Out(Vector3 _) => new(side, 1.4f, 0);
                pen.Quad(a.Crest, b.Crest, b.Foot, a.Foot, Out, white, default);
                pen.Quad(a.Foot, b.Foot, b.Crest, a.Crest, Out, white, default);

                (Vector3 Crest, Vector3 Foot) At(int k)
                {
                    float t = k / (float)parts, along = 1.02f - 1.25f * t, hull = 0.86f * beam * (1 - MathF.Pow(MathF.Max(along, 0), 2.6f));
                    float up = high * MathF.Pow(1 - t, 1.4f) * (0.85f + 0.25f * MathF.Sin(7 * t + side));
                    return (new(side * hull, up, along * half), new(side * (hull + high * (0.35f + 1.3f * t)), -0.15f, along * half));
                }
            }
    }

    /// <summary>Churned water behind the stern, and a wave that runs off to each side of the bow.</summary>
    static Shape Wake(float half, float wide, float length)
    {
        const float over = 0.04f, spread = 0.3f;
        ModelFaces faces = new();
        Strip(-half * 0.9f, -half - length, 0, 0, wide, wide * 1.5f, 1);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Strip(half * 0.8f, -half - length * 0.7f, side * wide * 0.3f, side * (wide + spread * (2 * half + length * 0.7f)),
                wide * 0.3f, wide * 0.8f, 0.85f);
        return faces.Parts(0, 0).Single().Shape;

        void Strip(float from, float to, float x, float xEnd, float w, float wEnd, float thick)
        {
            const int pieces = 4;
            for (int i = 0; i < pieces; i++)
            {
                float a = i / (float)pieces, b = (i + 1f) / pieces;
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    Vector3 P(float t, float aside) =>
                        new(float.Lerp(x, xEnd, t) + aside * float.Lerp(w, wEnd, t) / 2, over, float.Lerp(from, to, t));
                    Vector3 near = new(0, thick * (1 - a), 0), far = new(0, thick * (1 - b), 0);
                    if (side > 0) faces.Quad(P(b, 0), P(b, 1), P(a, 1), P(a, 0), far, default, default, near, foam);
                    else faces.Quad(P(b, -1), P(b, 0), P(a, 0), P(a, -1), default, far, near, default, foam);
                }
            }
        }
    }
}
