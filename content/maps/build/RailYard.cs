using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Tracks from west to east with trains that wait on them, and the shed in which they sleep.</summary>
public sealed class RailYard(Site site)
{
    const float Between = 9.3f, First = 17, Piece = 40, Coach = 24.2f, Gauge = 1.45f, Shed = 42;

    static readonly Facing Bed = Facing.Plain(0x6E655A), Sleepers = Facing.Plain(0x4C443C), Rail = Facing.Plain(0x8E8C88, 0.6f), Wall = Facing.Plain(0x8A5E4C),
        Brim = Facing.Plain(0xD8D2C4), Inside = Facing.Plain(0x14161A), Buffer = Facing.Plain(0xC8402F);
    static readonly int[] liveries = [0xC23A2E, 0x2C6AA0, 0xE0A030, 0x3C7C5A];

    public void Lay(PathsD area)
    {
        var bounds = Clipper.GetBounds(area);
        float west = bounds.Left() + Shed, east = bounds.Right() - 8;
        if (bounds.Width < 300 || bounds.Height < 60) return;
        int number = 0;
        for (float z = bounds.Top() + First; z < bounds.Bottom() - 6; z += Between, number++) Track(west, east, z, number);
        float middle = (bounds.Top() + bounds.Bottom()) / 2, deep = (float)bounds.Height - 4;
        var pen = site.Pen(site.Mesh.On(new(west - Shed / 2, middle), RoadSizes.KerbHeight));
        pen.Box(0, 0, 0, Shed - 4, 9, deep, Wall);
        pen.Soft.Box(0, 9, 0, Shed - 2, 1, deep + 2, Brim, bottom: true);
        for (float z = bounds.Top() + First; z < bounds.Bottom() - 6; z += Between)
            pen.Soft.Box(Shed / 2 - 1.9f, 0, z - middle, 0.3f, 6.2f, 5, Inside);
    }

    void Track(float west, float east, float z, int number)
    {
        var dice = site.Dice;
        Vector3 At(float x, float up = 0) => site.Mesh.On(new(x, z), RoadSizes.KerbHeight + up);
        for (float x = west; x < east; x += Piece)
        {
            float length = MathF.Min(Piece, east - x);
            var pen = new PropPen(site.Detail, At(x + length / 2), riseRight: (At(x + length).Y - At(x).Y) / length);
            pen.Box(0, 0, 0, length, 0.16f, 3.6f, Bed, 1, 0.85f);
            // All that one sees of it from a hill: without it trains would stand on bare ground.
            new PropPen(site.Mesh, pen.At(0, 0.08f, 0), riseRight: (At(x + length).Y - At(x).Y) / length).Quad(new(-length / 2, 0, -1.7f), new(length / 2, 0, -1.7f), new(length / 2, 0, 1.7f), new(-length / 2, 0, 1.7f), Bed);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Thread(0.14f, Rail, [new(-length / 2, 0.23f, side * Gauge / 2), new(length / 2, 0.23f, side * Gauge / 2)]);
            for (float s = -length / 2 + 0.5f; s < length / 2; s += 1.25f) pen.Quad(new(s - 0.15f, 0.2f, -1.25f), new(s + 0.15f, 0.2f, -1.25f), new(s + 0.15f, 0.2f, 1.25f), new(s - 0.15f, 0.2f, 1.25f), Sleepers);
            if (number % 2 == 0) site.Props.Add(RailThings.Mast, At(x) + new Vector3(0, 0, Between / 2), 0);
        }
        site.Pen(At(east)).Box(0, 0, 0, 0.9f, 1.3f, 2.6f, Buffer);

        // Trains of one colour, with gaps between them.
        for (float x = west + 30 + 160 * dice.NextSingle(); x < east - 60;)
        {
            int coaches = dice.Next(3, 9), livery = liveries[dice.Next(liveries.Length)];
            for (int i = 0; i < coaches && x < east - 16; i++, x += Coach) site.Props.Add(RailThings.Coach, At(x, 0.28f), 0, 1, livery);
            x += 70 + 260 * dice.NextSingle();
        }
    }
}
