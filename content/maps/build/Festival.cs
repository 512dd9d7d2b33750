using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>A stage with room before it, stalls along both sides, streets of tents behind them, and strings of bulbs over all.</summary>
public sealed class Festival(Site site)
{
    const float Wide = 84, Deep = 96, Poles = 14, Streets = 56, Between = 17, RoundWheel = 62;

    static readonly int[] cloths = [0xC4B08A, 0xB08C74, 0xA8A48C, 0x9C8C94], canvases = [0xC0392B, 0x2E6E8E, 0xD08A2E, 0x3F7F4F], rugs = [0x94382E, 0x3E6272, 0x8E7440, 0x64507A, 0x4E6E4E];
    static readonly Vector3[] shine = [new(1, 0.22f, 0.55f), new(0.25f, 0.5f, 1), new(1, 0.55f, 0.2f), new(0.5f, 0.3f, 1)];
    static readonly Vector3[] bulbs = [new(1, 0.72f, 0.4f), new(1, 0.4f, 0.3f), new(0.4f, 0.75f, 1), new(0.6f, 1, 0.5f)];

    readonly Random dice = site.Dice;
    readonly List<Vector2> settled = [];

    public void Build(PathsD area)
    {
        var b = Clipper.GetBounds(area);
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Stage" && area.Contains(place.Position)) is not { Position: var stage }) return;
        Stage(site.Pen(Ground(stage)));
        for (float z = 0; z < Deep; z += Poles)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                var at = stage + new Vector2(side * Wide / 2, 26 + z);
                site.Props.Add(FestivalThings.Pole, Ground(at));
                // Nothing hangs between those on the lawn and the stage.
                if (side < 0 && z > Deep / 2) Bulbs(at, at + new Vector2(Wide, 0), (int)(z / Poles));
                Bulbs(at, at + new Vector2(0, Poles), (int)(z / Poles) + 2);
                site.Props.Add(MarketThings.Stall, Ground(at + new Vector2(side * 4.5f, Poles / 2)), -side * MathF.PI / 2, 1, canvases[dice.Next(canvases.Length)]);
                site.Lamps.Add(new(Ground(at), bulbs[dice.Next(bulbs.Length)] * 1.9f, 11, Halo: false));
            }
        Lawn(stage);
        // What the stage throws over their heads.
        for (int i = 0; i < 12; i++) site.Lamps.Add(new(Ground(stage + new Vector2((i % 3 - 1) * 20 + 5 * (i / 3 % 2), 38 + i / 3 * 17)), shine[(i + i / 3) % shine.Length] * 0.6f, 13, Halo: false));
        Grass(stage);
        Vector2[][] outlines = [.. area.Grow(-9).Select(path => path.ToVectors())];
        for (int street = (int)((b.Left() - stage.X) / Streets); street * Streets < b.Right() - stage.X; street++)
            for (int row = 0; row * Between < b.Bottom() - b.Top(); row++)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    Vector2 door = new(stage.X + street * Streets + side * (6.5f + dice.NextSingle()), b.Bottom() - 16 - row * Between + 1.5f * dice.NextSingle());
                    if (MathF.Abs(door.X - stage.X) < Wide / 2 + 22 && door.Y < stage.Y + Deep + 46 || !Lines.Encloses(outlines, door + side * 12 * Vector2.UnitX) || dice.Next(9) == 0
                        || site.Plan.Anchors.Any(place => Vector2.Distance(place.Position, door) < (place.Kind == "Wheel" ? RoundWheel : 40))) continue;
                    Pitch(door, side, (row + street * 2 + side) % 4 == 0, cloths[(row / 3 + street + 12) % cloths.Length]);
                }
        // One street is lit all along, and leads from the road to the stage.
        for (float z = stage.Y + 26 + Deep; z < b.Bottom() - 14; z += Poles)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector2 at = new(stage.X + side * 5, z);
                site.Props.Add(FestivalThings.Beacon, Ground(at), side > 0 ? 0 : MathF.PI);
                site.Lamps.Add(new(Ground(at), new(1.05f, 0.52f, 0.32f), 10, Halo: false));
                if (z + Poles < b.Bottom() - 14) Bulbs(at, at + new Vector2(0, Poles), 0);
            }
    }

    /// <summary>Sets up a tent whose door looks on its street; light falls out there, and behind it is dark.</summary>
    void Pitch(Vector2 door, int side, bool isLong, int cloth)
    {
        float size = 0.94f + 0.12f * dice.NextSingle();
        var middle = door + side * size * (isLong ? FestivalThings.LongDeep : FestivalThings.RoundDeep) * Vector2.UnitX;
        site.Props.Add(FestivalThings.Tents[isLong ? 1 : 0], Ground(middle), side * MathF.PI / 2, size, cloth);
        site.Lamps.Add(new(Ground(door - side * 1.5f * Vector2.UnitX), new(0.75f, 0.38f, 0.22f), 6.5f, Halo: false));
        // The walls shine on the grass round them.
        site.Lamps.Add(new(Ground(middle), new(1, 0.52f, 0.3f), isLong ? 9 : 8, Halo: false));
    }

    /// <summary>Before the stage people have settled in loose rows; the way in stays free.</summary>
    void Lawn(Vector2 stage)
    {
        const float row = 5.2f, aisle = 2.4f;
        for (float z = FestivalCrowd.Deep + 5; z < Deep + 34; z += row)
            for (float x = aisle; x < Wide / 2 - 8; x += 4.4f)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    // Friends have settled side by side, with gaps between them.
                    var at = stage + new Vector2(side * (x + 2.2f * dice.NextSingle()), z + 3 * dice.NextSingle());
                    if (Worn.At(at, 13, 5) < -0.3f || dice.Next(6) == 0) continue;
                    settled.Add(at);
                    site.Props.Add(FestivalThings.Blankets[dice.Next(FestivalThings.Blankets.Length)], Ground(at), 1.1f * (dice.NextSingle() - 0.5f), 0.9f + 0.25f * dice.NextSingle(), rugs[dice.Next(rugs.Length)]);
                }
    }

    /// <summary>What was not trodden down stands in patches, with short blades between them.</summary>
    void Grass(Vector2 stage)
    {
        const float apart = 1.6f;
        int[] greens = [0x8C9C52, 0x7E9048, 0x98A45C, 0x748A44];
        Random own = new(5);
        for (float z = FestivalCrowd.Deep + 2; z < Deep + 40; z += apart)
            for (float x = -Wide / 2; x < Wide / 2; x += apart)
            {
                var at = stage + new Vector2(x + apart * dice.NextSingle(), z + apart * dice.NextSingle());
                if (settled.Exists(rug => Vector2.Distance(rug, at) < 1.9f)) continue;
                float thick = Worn.At(at, 7, 9) + 0.5f * Worn.At(at, 2.5f, 10);
                if (thick < 0.12f)
                {
                    if (thick > -0.5f) site.Props.Add(CountryThings.Tuft, Ground(at), 6 * own.NextSingle(), new Vector3(0.8f, 0.22f + 0.2f * own.NextSingle(), 0.8f), greens[own.Next(greens.Length)]);
                    continue;
                }
                site.Props.Add(CountryThings.Tuft, Ground(at), 6 * dice.NextSingle(), new Vector3(0.7f + 0.4f * dice.NextSingle(), 0.55f + 0.35f * dice.NextSingle(), 0.7f), greens[dice.Next(greens.Length)]);
            }
    }

    Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);

    /// <summary>A line of lights between two poles.</summary>
    void Bulbs(Vector2 from, Vector2 to, int first)
    {
        var up = FestivalThings.PoleHeight * Vector3.UnitY;
        site.Props.Hang(Ground(from) + up, Ground(to) + up, 0.06f * MathF.Min(Vector2.Distance(from, to), 12), i => FestivalThings.Bulbs[(first + i) % 4]);
    }

    /// <summary>How high the roof of the stage is so far from its middle, with the lamps along its edge.</summary>
    public static float RoofOver(float x) => 12.2f + 3.4f * MathF.Sqrt(1 - x * x / (15.4f * 15.4f));

    /// <summary>It looks north: a floor under an arched roof, a wall of light, and towers of speakers.</summary>
    void Stage(PropPen pen)
    {
        Facing black = Facing.Plain(0x1C1E22, 0.2f), steel = Facing.Plain(0x8C949A, 0.3f), floor = Facing.Plain(0x1A191C, 0.2f);
        pen.Box(0, 0, -6, 30, 1.5f, 16, black);
        pen.Soft.Box(0, 1.5f, -6, 29.4f, 0.06f, 15.6f, floor);
        // Plates of it, each a little lighter or darker.
        const int plates = 12, rows = 6;
        for (int i = 0; i < plates * rows; i++)
        {
            float wide = 29.2f / plates, deep = 15.4f / rows, x = (i % plates - (plates - 1) / 2f) * wide, z = -6 + (i / plates - (rows - 1) / 2f) * deep;
            int tone = 0x38 + i * 7 % 5 * 3;
            pen.Soft.Box(x, 1.5f, z, wide - 0.04f, 0.066f, deep - 0.04f, Facing.Plain(tone << 16 | tone - 3 << 8 | tone + 2, 0.35f));
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (float z in (ReadOnlySpan<float>)[-13, 1.5f]) pen.Soft.Box(side * 14.6f, 1.5f, z, 0.7f, 10.5f, 0.7f, steel);
            Speakers(pen.Moved(new(side * 18.8f, 0, 1.4f)));
        }
        // The roof is a barrel, its front a row of lamps.
        const int fine = 30;
        for (int i = 0; i < fine; i++)
        {
            float a = MathF.PI * i / fine, c = MathF.PI * (i + 1) / fine;
            Vector3 P(float turn, float z) => new(-15.4f * MathF.Cos(turn), 12 + 3.4f * MathF.Sin(turn), z);
            pen.Quad(P(a, -14), P(c, -14), P(c, 3), P(a, 3), Facing.Plain(0x33283C, 0.2f));
            pen.Quad(P(a, 3), P(c, 3), P(c, -14), P(a, -14), black);
            pen.Soft.Bar(P(a, 3.1f), P(c, 3.1f), 0.35f, Facing.Plain(((int[])[0xFF6A8A, 0x7AD0FF, 0xFFD27A])[i / 3 % 3], 0, 1.6f));
        }
        int[] colours = [0xFF4A7A, 0xFF8A3A, 0xFFD24A, 0x6AE08A, 0x4AB8FF, 0x9A6AFF];
        for (int x = 0; x < 12; x++)
            for (int y = 0; y < 5; y++)
                pen.Soft.Box(-10.67f + x * 1.94f, 2.3f + y * 1.64f, -13, 1.84f, 1.54f, 0.2f, Facing.Plain(colours[(x + y * 2) % 6], 0, 0.55f), bottom: true);
        pen.Box(0, 1.5f, -13.4f, 26, 9.6f, 0.5f, black);
        // One tube of light runs round it.
        const float half = 11.8f, low = 2.15f, high = 10.55f, tube = 0.3f;
        Facing light = Facing.Plain(0xFFB850, 0, 1.15f);
        foreach (float y in (ReadOnlySpan<float>)[low - tube, high]) pen.Soft.Box(0, y, -12.88f, 2 * (half + tube), tube, 0.3f, light, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Soft.Box(side * (half + tube / 2), low, -12.88f, tube, high - low, 0.3f, light);
        // Who stands before it is dark against it.
        for (int x = -2; x <= 2; x++) site.Lamps.Add(new(pen.At(x * 7, 0, 3), shine[(x + 4) % 4] * 0.5f, 8, Halo: false));
    }

    /// <summary>A tower of steel, from which a column of boxes hangs in a curve: the lowest look down at the first rows. The deepest tones come from the ground.</summary>
    static void Speakers(PropPen pen)
    {
        const float tall = 12.4f, half = 1.75f, step = 0.92f;
        const int boxes = 8;
        Facing steel = Facing.Plain(0x8C949A, 0.3f, 0.12f), box = Facing.Plain(0x2A2D34, 0.2f, 0.1f), front = Facing.Plain(0x454A54, 0.2f, 0.16f), cone = Facing.Plain(0x15171B, 0.3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * half, 0, -1.2f, 0.26f, tall, 0.26f, steel);
            pen.Soft.Box(side * 0.8f, tall - 0.3f, -0.2f, 0.16f, 0.22f, 2.2f, steel, bottom: true);
            pen.Soft.Bar(new(side * 0.8f, tall - 0.3f, 0.3f), new(side * 0.8f, tall - 1, 0.3f), 0.06f, steel);
            for (int i = 0; i < 4; i++) pen.Soft.Bar(new(-side * half, 0.3f + 3 * i, -1.2f), new(side * half, 3.3f + 3 * i, -1.2f), 0.09f, steel);
        }
        pen.Soft.Box(0, tall - 0.3f, -1.2f, 2 * half + 0.26f, 0.3f, 0.3f, steel, bottom: true);
        for (int i = 0; i < boxes; i++)
        {
            float low = tall - 1 - step * (i + 1), back = Curve(i + 1), ahead = Curve(i);
            pen.Soft.Box(0, low, back, 2.5f, step - 0.07f, 1.1f, box, shiftZ: ahead - back, bottom: true);
            pen.Soft.Box(0, low + 0.08f, back + 0.56f, 2.3f, step - 0.24f, 0.04f, front, shiftZ: ahead - back, bottom: true);
        }
        for (int i = 0; i < 4; i++)
        {
            float x = (i % 2 - 0.5f) * 1.7f, y = i / 2 * 1.35f;
            pen.Box(x, y, 0.2f, 1.64f, 1.3f, 1.5f, box);
            pen.Soft.Lathe(new(x, y + 0.65f, 0.95f), Vector3.UnitZ, 14, front, (0.56f, 0), (0.54f, 0.04f), (0.46f, 0.04f));
            pen.Soft.Lathe(new(x, y + 0.65f, 0.95f), Vector3.UnitZ, 14, cone, (0.46f, 0.04f), (0.15f, 0.01f), (0, 0.03f));
        }

        static float Curve(int i) => 0.3f - 0.011f * i * i;
    }
}
