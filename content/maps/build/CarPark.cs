using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rows of parking bays and what makes each kind hard: walls, ramps, doors, a deck.</summary>
public sealed class CarPark(Site site)
{
    /// <summary>Metres of a ramp that are level, and how far it falls with each metre before and behind them.</summary>
    const float RampTop = 4, RampSlope = 0.5f / 6;

    readonly CityMesh mesh = site.Mesh;
    readonly ParkingEdges edges = new(site);

    // Lit as the lines of a street are: by night others would be darker than the asphalt between lamps.
    static readonly Facing Line = Facing.Plain(0xE8E6DF) with { P3 = 0.5f }, Stained = new(Matter.Asphalt, Raylib_cs.Color.White, 1), Concrete = Facing.Plain(0xB8B4AA),
        Brick = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xA87A62)), Coping = Facing.Plain(0xDCD4C4), Yellow = Facing.Plain(0xE3B43A);

    public void Build()
    {
        int number = 0;
        foreach (var row in site.Plan.Bays)
        {
            var size = row.Size;
            var pen = site.Pen(mesh.On(row.First, RoadSizes.KerbHeight), row.Heading * MathF.PI / 180);
            float wide = size.X * row.Count, up = row.Raised;
            Around(pen, row.Kind, wide, size.Y);
            for (int i = 0; row.IsMarked && i <= row.Count; i++) Stripe(pen.Moved(new(i * size.X, up, 0)), size.Y, row.Kind == "ramp" ? RampTop : size.Y);
            if (!row.IsMarked || size.X > size.Y) continue;
            // Where a wall or another row lies behind, one comes from the front.
            var back = pen.At(0, 0, -size.Y - 0.8f);
            float turn = row.Kind is "yard" or "garage" || site.Plan.Bays.Any(other => Vector2.Distance(other.First, new(back.X, back.Z)) < 2) ? MathF.PI : 0;
            for (int i = 0; i < row.Count; i++)
            {
                var bay = pen.Moved(new((i + 0.5f) * size.X, up, 0)).Turned(turn);
                Bay(bay, row.Kind == "ramp" ? size with { Y = RampTop } : size, up == 0 && row.Kind != "mall", ++number);
                if (row.Kind is "lot" or "deck" or "mall" or "upper") edges.WheelStop(bay, size.Y);
            }
            if (row.Kind == "lot") edges.Islands(pen, wide, size.Y);
        }
        foreach (var bay in site.Network.Layout.ParkingBays)
            if (bay.Taken) site.Park(bay.Pose, longest: MathF.Max(bay.Size.X, bay.Size.Y));
    }

    /// <summary>A line between two bays. Where the ground falls away before its ends, they lie on the slopes.</summary>
    void Stripe(PropPen pen, float length, float level)
    {
        const float wide = 0.12f, thick = 0.03f;
        pen.Soft.Box(0, 0, 0, wide, thick, level, Line);
        float rest = (length - level) / 2;
        if (rest <= 0) return;
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            new PropPen(mesh, pen.At(0, -RampSlope * rest / 2, end * (level + rest) / 2), pen.Heading, riseForward: -end * RampSlope).Box(0, 0, 0, wide, thick, rest, Line);
    }

    /// <summary>Its number at the near end, and what dripped on asphalt.</summary>
    static void Bay(PropPen pen, Vector2 size, bool stained, int number)
    {
        void Flat(float x, float z, float width, float length, float up, Facing s, float texture = 0) =>
            pen.Quad(new(x - width / 2, up, z - length / 2), new(x + width / 2, up, z - length / 2), new(x + width / 2, up, z + length / 2),
                new(x - width / 2, up, z + length / 2), s, new(-texture), new(texture));
        if (stained) Flat(0, 0.7f, size.X * 0.8f, 2.2f, 0.012f, Stained, 1);
        string digits = $"{number}";
        for (int i = 0; i < digits.Length; i++)
            foreach (var (x, y, width, height) in Digits.Strokes(digits[i]))
                Flat((i - (digits.Length - 1) / 2f) * 0.42f + x * 0.28f, 0.75f - size.Y / 2 + y * 0.56f, width * 0.28f, height * 0.56f, 0.03f, Line);
    }

    /// <summary>The way up to the deck.</summary>
    void Slope(PropPen pen, float from, float to, float high, float half)
    {
        Vector3 a = pen.At(from, high, -half), b = pen.At(from, high, half), c = pen.At(to, 0, half), d = pen.At(to, 0, -half);
        mesh.Quad(a, d, c, b, Paving.Dock.Look, default, new Vector2(MathF.Abs(to - from), 2 * MathF.Abs(half)) / Paving.Dock.Tile);
        mesh.Drive(a, b, c, d, GroundKind.Concrete);
        mesh.Quad(pen.At(from, 0, -half), d, d, a, Concrete);
        mesh.Quad(c, pen.At(from, 0, half), b, c, Concrete);
        Fill(pen.Turned(MathF.PI / 2), 2 * MathF.Abs(half), (from, high), (to, 0));
    }

    /// <summary>Makes the inside of a bank hard: whoever comes from the side meets its wall.</summary>
    void Fill(PropPen pen, float wide, (float Z, float Y) from, (float Z, float Y) to)
    {
        int steps = (int)MathF.Ceiling(MathF.Abs(to.Z - from.Z) / 2);
        for (int i = 0; i < steps; i++)
        {
            float top = MathF.Min(float.Lerp(from.Y, to.Y, i / (float)steps), float.Lerp(from.Y, to.Y, (i + 1f) / steps)) - 0.05f;
            var middle = pen.At(0, 0, float.Lerp(from.Z, to.Z, (i + 0.5f) / steps));
            if (top > 0.2f) site.Block(new(middle.X, middle.Z), pen.Heading, wide, MathF.Abs(to.Z - from.Z) / steps, middle.Y - 1, middle.Y + top);
        }
    }

    static void Wall(PropPen pen, float x, float z, float wide, float tall, float deep)
    {
        pen.Box(x, 0, z, wide, tall, deep, Brick);
        pen.Soft.Box(x, tall, z, wide + 0.12f, 0.1f, deep + 0.12f, Coping);
    }

    /// <summary>What wheels find between two sides, from back to front.</summary>
    void Drive(PropPen pen, float left, float right, params (float Z, float Y)[] profile)
    {
        for (int i = 1; i < profile.Length; i++)
        {
            var ((z0, y0), (z1, y1)) = (profile[i - 1], profile[i]);
            mesh.Drive(pen.At(left, y0, z0), pen.At(right, y0, z0), pen.At(right, y1, z1), pen.At(left, y1, z1), GroundKind.Concrete);
        }
    }

    void Around(PropPen pen, string kind, float wide, float deep)
    {
        float middle = wide / 2;
        switch (kind)
        {
            case "dock":
                pen.Box(middle, 0, deep / 2 + 2, wide + 2, 1.2f, 4, Concrete);
                pen.Box(middle, 0, deep / 2 + 7.8f, wide + 2, 6, 8,
                    Facing.Cells(CellRow.Warehouse, Facing.Rgb(0xB98468), 0.31f, 0.4f), cell: new(4.2f, 6));
                pen.Soft.Box(middle, 6, deep / 2 + 7.8f, wide + 2.5f, 0.5f, 8.5f, Coping);
                for (float x = 2; x < wide; x += 4)
                {
                    pen.Soft.Box(x, 1.2f, deep / 2 + 3.75f, 3.3f, 3.5f, 0.2f, Coping);
                    for (int i = 0; i < 8; i++)
                        pen.Soft.Box(x, 1.2f + i * 0.4f, deep / 2 + 3.62f, 3, 0.38f, 0.1f, Facing.Plain(i % 2 == 0 ? 0x6F7C84 : 0x7C8991));
                    pen.Soft.Box(x, 0.4f, deep / 2 - 0.1f, 2.4f, 0.7f, 0.2f, Yellow);
                }
                pen.Soft.Box(middle, 4.9f, deep / 2 + 2.6f, wide + 1, 0.18f, 2.4f, Facing.Plain(0x4E6A7A), bottom: true);
                break;
            case "ramp":
                pen.Soft.Box(middle, 0, 0, wide + 0.12f, 0.5f, 16, Concrete, 1, RampTop / 16);
                Drive(pen, 0, wide, (-8, 0), (-2, 0.5f), (2, 0.5f), (8, 0));
                foreach (int end in (ReadOnlySpan<int>)[-8, 8]) Fill(pen.Moved(new(middle, 0, 0)), wide, (0, 2 / 3f), (end, 0));
                break;
            case "deck":
                pen.Soft.Box(middle, 2.8f, 0, wide + 6, 0.4f, deep + 12, Concrete, bottom: true);
                Drive(pen, -3, wide + 3, (-deep / 2 - 6, 3.2f), (deep / 2 + 6, 3.2f));
                edges.Asphalt(pen, -3, wide + 3, deep / 2 + 6, 3.2f);
                for (float x = -2; x <= wide + 2; x += 6)
                    foreach (int z in (ReadOnlySpan<int>)[-1, 1])
                    {
                        pen.Box(x, 0, z * (deep / 2 + 5), 0.5f, 2.8f, 0.5f, Concrete);
                        pen.Soft.Box(x, 0.3f, z * (deep / 2 + 5), 0.54f, 0.9f, 0.54f, Yellow);
                    }
                foreach (int z in (ReadOnlySpan<int>)[-1, 1])
                {
                    pen.Box(middle, 3.2f, z * (deep / 2 + 5.8f), wide + 6, 0.85f, 0.2f, Concrete);
                    pen.Soft.Box(middle, 4.05f, z * (deep / 2 + 5.8f), wide + 6, 0.12f, 0.3f, Yellow);
                }
                // The way up begins where no road runs.
                var foot = pen.At(wide + 27, 0, 0);
                bool isLeft = site.Network.IsRoad(new Vector2(foot.X, foot.Z));
                float top = isLeft ? -3 : wide + 3, low = isLeft ? -27 : wide + 27, far = isLeft ? wide + 2.9f : -2.9f;
                Slope(pen, top, low, 3.2f, isLeft ? -6 : 6);
                edges.Rails(pen, top, low, 3.2f, 6);
                pen.Box(far, 3.2f, 0, 0.2f, 0.85f, deep + 11.4f, Concrete);
                pen.Soft.Box(far, 4.05f, 0, 0.3f, 0.12f, deep + 11.3f, Yellow);
                break;
            case "alley":
                foreach (int z in (ReadOnlySpan<int>)[-1, 1]) Wall(pen, middle, z * (deep / 2 + 1.8f + z), wide, 2.6f, 0.4f);
                break;
            case "yard":
                Wall(pen, middle, -deep / 2 - 0.5f, wide + 1, 2.2f, 0.4f);
                foreach (float x in (ReadOnlySpan<float>)[-0.5f, wide + 0.5f]) Wall(pen, x, 2, 0.4f, 2.2f, deep + 5);
                break;
            case "garage":
                // High enough for lorries.
                const float tall = 3.7f;
                pen.Box(middle, tall, 0, wide + 0.6f, 0.6f, deep, Coping, bottom: true);
                pen.Box(middle, 0, -deep / 2, wide + 0.6f, tall, 0.3f, Brick);
                for (float x = 0; x <= wide + 0.1f; x += 3.2f) pen.Box(x, 0, 0, 0.25f, tall, deep, Brick);
                // Their doors are rolled up.
                for (float x = 1.6f; x < wide; x += 3.2f)
                    pen.Soft.Box(x, tall - 0.35f, deep / 2 - 0.3f, 2.9f, 0.35f, 0.35f, Facing.Plain(0x3E6A86), bottom: true);
                break;
        }
    }
}
