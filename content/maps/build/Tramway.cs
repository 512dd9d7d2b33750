using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rails with a slot for the cable between them, up and down the hills, and cars that wait on their turntables.</summary>
public static class Tramway
{
    const float Gauge = 0.54f, BesideMiddle = 1.6f, Above = 0.012f, Step = 5, Disc = 5.4f;

    static readonly Facing Rail = Facing.Plain(0x4C5054, 0.6f), Slot = Facing.Plain(0x2B2D30), Plate = Facing.Plain(0x6A6E70, 0.35f),
        Maroon = Facing.Plain(0x7A2226, 0.3f), Cream = Facing.Plain(0xEFE3C2, 0.25f), Wood = Facing.Plain(0x9A6A3C, 0.15f), Pane = Facing.Plain(0x33424A, 0.7f),
        Lamp = Facing.Plain(0xFFE2A8, 0, 3), Iron = Facing.Plain(0x25282B, 0.2f);

    public static void Build(Site site)
    {
        foreach (var line in site.Plan.Rails)
        {
            foreach (int track in (ReadOnlySpan<int>)[-1, 1])
                foreach (var (off, wide, facing) in (ReadOnlySpan<(float, float, Facing)>)[(-Gauge, 0.07f, Rail), (0, 0.04f, Slot), (Gauge, 0.07f, Rail)])
                    Lay(site, Lines.Beside(line, track * BesideMiddle + off), wide, facing);
            foreach (var (end, before) in (ReadOnlySpan<(Vector2, Vector2)>)[(line[0], line[1]), (line[^1], line[^2])]) Turntable(site, end, Vector2.Normalize(before - end));
        }
    }

    static void Lay(Site site, Vector2[] path, float wide, Facing facing)
    {
        float length = Lines.Length(path);
        for (float at = 0; at < length - 0.1f; at += Step)
        {
            var (a, ahead) = Lines.At(path, at);
            var b = Lines.At(path, MathF.Min(at + Step, length)).Position;
            Vector2 side = new Vector2(ahead.Y, -ahead.X) * (wide / 2);
            site.Detail.Quad(site.Mesh.On(a - side, Above), site.Mesh.On(b - side, Above), site.Mesh.On(b + side, Above), site.Mesh.On(a + side, Above), facing);
        }
    }

    /// <summary>Where the car is turned by hand, it waits for its next ride.</summary>
    static void Turntable(Site site, Vector2 middle, Vector2 towards)
    {
        var foot = site.Mesh.On(middle, RoadSizes.KerbHeight);
        float heading = MathF.Atan2(towards.X, towards.Y);
        // Only the car stands in the way.
        var pen = new PropPen(site.Mesh, foot, heading);
        pen.Lathe(0, 0, 24, Plate, (Disc, 0), (Disc, 0.03f), (0, 0.04f));
        Car(pen);
        site.Block(middle, heading, 2.4f, 8.6f, foot.Y, foot.Y + 3);
        site.Lamps.Add(new(site.Mesh.On(middle, 2.4f), new(0.9f, 0.7f, 0.42f), 6, Halo: false));
    }

    /// <summary>Open benches at one end, a cabin at the other, a clerestory on its roof.</summary>
    static void Car(PropPen pen)
    {
        const float half = 4.2f, wide = 2.3f;
        pen.Box(0, 0.35f, 0, wide - 0.3f, 0.25f, 2 * half - 1, Iron, bottom: true);
        pen.Box(0, 0.6f, 0, wide, 0.12f, 2 * half, Wood, bottom: true);
        pen.Box(0, 0.72f, 1.9f, wide, 0.95f, 4.2f, Maroon);
        pen.Box(0, 1.67f, 1.9f, wide - 0.08f, 0.85f, 4.1f, Pane);
        foreach (float z in (ReadOnlySpan<float>)[-0.2f, 0.85f, 1.9f, 2.95f, 4])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * (wide / 2 - 0.04f), 1.6f, z, 0.1f, 1, 0.12f, Cream);
        foreach (float z in (ReadOnlySpan<float>)[-4.1f, -2.2f])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * (wide / 2 - 0.08f), 0.7f, z), new(side * (wide / 2 - 0.08f), 2.6f, z), 0.07f, Iron);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.35f, 0.72f, -2.2f, 0.45f, 0.42f, 3.4f, Wood);
            pen.Box(side * 0.1f, 1.1f, -2.2f, 0.08f, 0.5f, 3.4f, Maroon);
            pen.Box(side * (wide / 2 + 0.2f), 0.42f, 0, 0.32f, 0.07f, 2 * half - 0.6f, Wood, bottom: true);
        }
        pen.Box(0, 0.72f, -half + 0.05f, wide - 0.2f, 0.8f, 0.1f, Cream);
        pen.Box(0, 1.05f, -half - 0.02f, 0.3f, 0.3f, 0.08f, Lamp, bottom: true);
        pen.Box(0, 2.55f, 0, wide + 0.35f, 0.14f, 2 * half + 0.5f, Cream, bottom: true);
        pen.Box(0, 2.69f, 0, wide - 0.8f, 0.35f, 2 * half - 0.8f, Maroon, 0.9f, 0.96f);
    }
}
