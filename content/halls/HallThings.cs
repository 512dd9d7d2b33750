using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands along the walls of the halls. Each thing looks towards the car.</summary>
static class HallThings
{
    static readonly Finish rubber = new(new(0.012f, 0.012f, 0.014f)), steel = new(new(0.30f, 0.31f, 0.33f), Metal: 0.6f, Blur: 0.4f),
        dark = new(new(0.02f, 0.022f, 0.027f), Metal: 0.1f), wood = new(new(0.20f, 0.10f, 0.045f)),
            red = new(new(0.42f, 0.012f, 0.025f), Coat: 0.4f);

    static readonly Lazy<Pixels> tools = new(() => PaintTools(3.4f, 1.5f)), slats = new(() => PaintSlats(5.4f, 3.2f));

    public static Finish Glowing(float r, float g, float b) => new(default, Glow: new(r, g, b));

    /// <summary>Lying on each other.</summary>
    public static void AddTyres(this Hall hall, float heading, float away, float across, int count)
    {
        Patch tyres = new(), rims = new();
        var upright = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        for (int i = 0; i < count; i++)
        {
            Vector3 at = new(0.03f * (i % 2), i * 0.235f, 0.02f * (i % 3));
            var tyre = Solids.Lathe(28, true, (0.21f, 0.20f), (0.29f, 0.225f), (0.33f, 0.19f), (0.335f, 0.115f), (0.33f, 0.04f), (0.29f, 0.005f),
                (0.21f, 0.03f), (0.21f, 0.20f));
            tyres.Add(tyre.Turned(upright).Moved(at));
            rims.Add(Solids.Lathe(20, false, (0, 0.12f), (0.07f, 0.15f), (0.21f, 0.13f)).Turned(upright).Moved(at));
        }
        hall.PutThing(heading, away, across, (tyres, rubber), (rims, steel));
    }

    /// <summary>Drawers on wheels, with a bench top.</summary>
    public static void AddChest(this Hall hall, float heading, float away, float across, float wide = 1.5f)
    {
        Patch drawers = new(), handles = new();
        for (int column = 0; column < 2; column++)
            for (int row = 0; row < 5; row++)
            {
                float x = (column - 0.5f) * wide / 2, y = 0.24f + row * 0.15f;
                drawers.Add(Solids.Box(new(x, y, -0.29f), new(wide / 2 - 0.03f, 0.135f, 0.04f), 0.012f));
                handles.Add(Solids.Box(new(x, y + 0.045f, -0.32f), new(wide / 2 - 0.12f, 0.018f, 0.025f), 0.006f));
            }
        hall.PutThing(heading, away, across, (Solids.Box(new(0, 0.53f, 0), new(wide, 0.82f, 0.56f), 0.02f), dark), (drawers, red), (handles, steel),
            (Solids.Box(new(0, 0.97f, 0), new(wide + 0.06f, 0.05f, 0.62f), 0.01f), wood));
    }

    /// <summary>Boards with cans and boxes on them.</summary>
    public static void AddShelf(this Hall hall, float heading, float away, float across, float wide = 2.2f)
    {
        Patch frame = new(), red = new(), blue = new(), pale = new();
        foreach (float x in (float[])[-wide / 2, wide / 2]) frame.Add(Solids.Box(new(x, 1.05f, 0), new(0.05f, 2.1f, 0.45f), 0.01f));
        Random dice = new(7);
        for (int board = 0; board < 4; board++)
        {
            float y = 0.2f + board * 0.6f;
            frame.Add(Solids.Box(new(0, y, 0), new(wide, 0.035f, 0.45f), 0.008f));
            for (float x = -wide / 2 + 0.18f; x < wide / 2 - 0.15f; x += 0.27f + dice.NextSingle() * 0.14f)
            {
                float high = 0.14f + dice.NextSingle() * 0.24f, across1 = 0.14f + dice.NextSingle() * 0.1f;
                (dice.Next(3) switch { 0 => red, 1 => blue, _ => pale }).Add(
                    Solids.Box(new(x, y + 0.02f + high / 2, -0.04f), new(across1, high, 0.25f), dice.Next(2) == 0 ? 0.07f : 0.012f));
            }
        }
        hall.PutThing(heading, away, across, (frame, dark), (red, HallThings.red), (blue, new(new(0.03f, 0.09f, 0.24f), Coat: 0.3f)),
            (pale, new(new(0.42f, 0.38f, 0.30f))));
    }

    /// <summary>A board with everything in its place.</summary>
    public static void AddToolWall(this Hall hall, float heading, float away, float across)
    {
        const float wide = 3.4f, high = 1.5f;
        hall.Put(Surfaces.Sheet(wide, 1.15f, 1.15f + high, away - 0.03f, across), new(Vector3.One * 0.9f), () => tools.Value, new(0, heading, 0));
    }

    static Pixels PaintTools(float wide, float high) => Plaster.Paint(wide, high, 150, canvas =>
    {
        canvas.Fill(0x2B3138);
        for (float x = 0.06f; x < wide; x += 0.08f)
            for (float y = 0.06f; y < high; y += 0.08f) canvas.Dot(x, y, 0.008f, 0x000000, 0.6f);
        for (int i = 0; i < 9; i++)
        {
            float x = 0.2f + i * 0.15f, length = 0.22f + i * 0.035f;
            canvas.Line(x, 0.2f, x, 0.2f + length, 0xC9CED6, 0.026f);
            foreach (float end in (float[])[0.2f, 0.2f + length]) canvas.Dot(x, end, 0.034f, 0xC9CED6);
            foreach (float end in (float[])[0.19f, 0.21f + length]) canvas.Dot(x, end, 0.015f, 0x2B3138);
        }
        for (int i = 0; i < 7; i++)
        {
            float x = 1.75f + i * 0.13f;
            canvas.Line(x, 0.2f, x, 0.36f, i % 2 == 0 ? 0xC8202F : 0xE0A020, 0.05f);
            canvas.Line(x, 0.36f, x, 0.62f, 0xB9BEC6, 0.014f);
        }
        for (int i = 0; i < 3; i++)
        {
            float x = 2.75f + i * 0.22f;
            canvas.Line(x, 0.25f, x, 0.68f, 0x8A5A30, 0.035f);
            canvas.Line(x - 0.07f, 0.24f, x + 0.07f, 0.24f, 0xAEB4BC, 0.06f);
        }
        for (int i = 0; i < 6; i++) canvas.Fill(i % 3 == 0 ? 0x1F4E8C : i % 3 == 1 ? 0xB02030 : 0xC8A030, 0.25f + i * 0.5f, 1.1f, 0.36f, 0.22f);
    });

    /// <summary>Slats that roll up, with a row of windows to the evening outside.</summary>
    public static void AddRollDoor(this Hall hall, float heading, float away, float across, int evening = 0x28406E)
    {
        const float wide = 5.4f, high = 3.2f;
        hall.PutThing(heading, away, across,
            (Solids.Box(new(-wide / 2 - 0.07f, high / 2, 0), new(0.14f, high, 0.14f), 0.02f).Add(Solids.Box(new(wide / 2 + 0.07f, high / 2, 0),
                new(0.14f, high, 0.14f), 0.02f)).Add(Solids.Box(new(0, high + 0.16f, 0), new(wide + 0.4f, 0.34f, 0.3f), 0.05f)), dark));
        hall.Put(Surfaces.Sheet(wide, 0, high, away - 0.02f, across), new(Vector3.One * 0.8f), () => slats.Value, new(0, heading, 0));
        var glow = Ink.Rgb(evening);
        Patch panes = new();
        for (int i = 0; i < 5; i++) panes.Add(Solids.Box(new((i - 2) * 1.0f, 2.2f, -0.03f), new(0.74f, 0.34f, 0.02f), 0.005f));
        hall.PutThing(heading, away, across, (panes, Glowing(glow.Red / 255f, glow.Green / 255f, glow.Blue / 255f)));
    }

    static Pixels PaintSlats(float wide, float high) => Plaster.Paint(wide, high, 90, canvas =>
    {
        canvas.Fill(0x3B3E45);
        for (float y = 0; y < high; y += 0.2f)
        {
            canvas.Line(0, y, wide, y, 0x000000, 0.02f, 0.6f);
            canvas.Line(0, y + 0.03f, wide, y + 0.03f, 0xFFFFFF, 0.012f, 0.22f);
        }
        canvas.Mottle(0.9f, 0.1f);
    });

    /// <summary>Lines of light on the wall.</summary>
    /// <param name="lines">Each from corner to corner, in metres.</param>
    public static void AddNeon(this Hall hall, float heading, float away, float across, Finish colour, params ReadOnlySpan<Vector2[]> lines)
    {
        Patch tubes = new();
        foreach (var line in lines)
            for (int i = 0; i + 1 < line.Length; i++)
            {
                var (from, step) = (line[i], line[i + 1] - line[i]);
                var middle = new Vector3(from + step / 2, -0.06f);
                tubes.Add(Solids.Box(middle, new(step.Length() + 0.03f, 0.035f, 0.035f), 0.015f,
                    Matrix4x4.CreateRotationZ(MathF.Atan2(step.Y, step.X))));
            }
        hall.PutThing(heading, away, across, (tubes, colour));
    }

    /// <summary>A car from the side, in a few strokes.</summary>
    public static Vector2[][] CarOutline(float size, float height)
    {
        Vector2[] At(params (float X, float Y)[] points) => [.. points.Select(point => new Vector2(point.X * size, height + point.Y * size))];
        Vector2[] Wheel(float x) => At([.. Enumerable.Range(0, 13).Select(i =>
            (x + 0.105f * MathF.Cos(i * MathF.Tau / 12), 0.105f * MathF.Sin(i * MathF.Tau / 12)))]);
        return [At((-0.47f, 0), (-0.53f, 0.04f), (-0.52f, 0.16f), (-0.36f, 0.21f), (-0.20f, 0.33f), (0.08f, 0.34f), (0.27f, 0.22f),
            (0.48f, 0.17f), (0.53f, 0.08f), (0.51f, 0), (0.46f, 0)),
            At((-0.20f, 0), (0.19f, 0)), Wheel(-0.33f), Wheel(0.33f)];
    }
}
