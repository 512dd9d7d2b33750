using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Where goods trains were loaded: rails between weeds, wagons that nobody fetches.</summary>
    public static readonly BuiltQuarter Sidings = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Dock);
        new Sidings(blocks.Site).Lay(area);
    }) { IsOpen = true, IsPaved = true, Tree = null, Bank = Bank.Bare, OnMap = MapInk.Works };
}

/// <summary>Tracks from west to east with what stands on them.</summary>
sealed class Sidings(Site site)
{
    const float Apart = 9, Long = 13.4f;

    static readonly Facing rail = Facing.Plain(0x7A6A5E, 0.4f), timber = Facing.Plain(0x5A4C40), iron = Facing.Plain(0x2C2E30), wheel = Facing.Plain(0x7C746C, 0.3f), bed = Facing.Plain(0x6A6056), paint = Facing.Plain(0xFFFFFF).Tinted, shade = Facing.Plain(0xC8C0B8).Tinted;
    static readonly int[] colours = [0x8A3E2C, 0x7A4630, 0x5E6E4A, 0xB08A3A, 0x4E6272, 0x8C8478];

    static readonly PropKind Boxcar = new("goods wagon", Prop.Parts(new Form(80, pen =>
    {
        foreach (int end in (ReadOnlySpan<int>)[-1, 1]) pen.Bogie(end * 4.4f, 1.8f, iron, wheel, 12);
        pen.Box(0, 0.9f, 0, 2.7f, 0.25f, 12.6f, iron, bottom: true);
        pen.Box(0, 1.15f, 0, 2.9f, 2.9f, 12.4f, paint);
        pen.Box(0, 4.05f, 0, 3, 0.4f, 12.6f, iron, 0.5f, 0.99f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 1.48f, 1.2f, 0, 0.08f, 2.6f, 2.6f, shade);
            for (float z = -5.6f; z < 6; z += 1.4f) if (MathF.Abs(z) > 1.4f) pen.Box(side * 1.47f, 1.15f, z, 0.08f, 2.9f, 0.1f, shade);
        }
    }), new Form(700, pen =>
    {
        foreach (int end in (ReadOnlySpan<int>)[-1, 1]) pen.Bogie(end * 4.4f, 1.8f, iron, wheel, 6);
        pen.Box(0, 0.9f, 0, 2.7f, 0.25f, 12.4f, iron, bottom: true);
        pen.Box(0, 1.15f, 0, 2.9f, 3.1f, 12.4f, paint);
    }))) { Size = new(2.9f, 4.2f, 12.5f) };

    public void Lay(PathsD area)
    {
        var around = Clipper.GetBounds(area);
        Vector2[][] room = [.. area.Grow(-4).Select(path => path.ToVectors())];
        for (float z = around.Top() + 6; z < around.Bottom() - 4; z += Apart)
            for (float x = around.Left() + 4; x < around.Right() - 10; x += Long)
            {
                if (!Lines.Encloses(room, new(x, z)) || !Lines.Encloses(room, new(x + Long, z))) continue;
                Track(x, z);
                Vector2 middle = new(x + Long / 2, z);
                // Trains stand in groups, and somewhere one drives through between them.
                if ((int)(x / 95 + 40) % 3 == 0 || site.Dice.NextSingle() < 0.12f || site.Plan.Anchors.Any(place => Vector2.Distance(place.Position, middle) < 26)) continue;
                site.Props.Add(Boxcar, site.Mesh.On(middle, RoadSizes.KerbHeight + 0.13f), MathF.PI / 2, 1, colours[site.Dice.Next(colours.Length)]);
            }
    }

    void Track(float x, float z)
    {
        // It leans as the ground does, or half of it would lie below.
        Vector3 from = site.Mesh.On(new(x, z), RoadSizes.KerbHeight), to = site.Mesh.On(new(x + Long, z), RoadSizes.KerbHeight);
        var pen = new PropPen(site.Detail, from, riseRight: (to.Y - from.Y) / Long);
        pen.Quad(new(0, 0.035f, -1.5f), new(Long, 0.035f, -1.5f), new(Long, 0.035f, 1.5f), new(0, 0.035f, 1.5f), bed);
        foreach (float side in (ReadOnlySpan<float>)[-0.75f, 0.75f]) pen.Thread(0.12f, rail, [new(0, 0.09f, side), new(Long, 0.09f, side)]);
        for (float at = 0.4f; at < Long; at += 0.9f) pen.Quad(new(at, 0.06f, -1.2f), new(at + 0.24f, 0.06f, -1.2f), new(at + 0.24f, 0.06f, 1.2f), new(at, 0.06f, 1.2f), timber);
    }
}
