/*
 * Covers a lawn with flower bushes in wavy bands of colour and sets an edging round it. Plant
 * first runs Edge along each outline, then walks a grid over the bounds, moves each point a little
 * by the site's dice and keeps those inside.
 */
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Beds full of blossoms, in bands of one colour each.</summary>
    public static readonly BuiltQuarter FlowerHill = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Lawn);
        new FlowerBeds(blocks.Site).Plant(area);
    }) { IsOpen = true, IsGreen = true, Tree = null, OnMap = MapInk.Green };
}

sealed class FlowerBeds(Site site)
{
    const float Apart = 1.5f, Band = 5, FromEdge = 0.75f;
    static readonly int[] colours = [0xE8588A, 0xF4EFE6, 0x8A6FD0, 0xE0443E, 0xF2B84A, 0x6FA0E0];

    public void Plant(PathsD area)
    {
        var dice = site.Dice;
        var room = area.Grow(-FromEdge);
        // The first point is repeated at the end so that the edging closes.
        foreach (var outline in area.Grow(-0.3)) Edge([.. outline.ToVectors(), outline[0].ToVector()]);
        var b = Clipper.GetBounds(area);
        for (float z = b.Top(); z < b.Bottom(); z += Apart)
            for (float x = b.Left(); x < b.Right(); x += Apart)
            {
                Vector2 p = new(x + 0.5f * (dice.NextSingle() - 0.5f), z + 0.5f * (dice.NextSingle() - 0.5f));
                if (!room.Contains(p)) continue;
                // The sine bends each border by up to 2 m. At x = 0, z = 7 gives 7 / 5, so band 1.
                int band = (int)MathF.Floor((z + 2 * MathF.Sin(x / 6)) / Band);
                site.Props.Add(FlowerThings.Bush, site.Mesh.On(p, 0.14f), 6 * dice.NextSingle(), 0.85f + 0.35f * dice.NextSingle(),
                    Colour(dice.Next(9) == 0 ? band + 1 : band));
            }
    }

    /// <summary>
    /// A remainder keeps its sign in C#, so bands below zero need the second step: -1 becomes 5.
    /// </summary>
    static int Colour(int band) => colours[(band % colours.Length + colours.Length) % colours.Length];

    void Edge(Vector2[] line)
    {
        const float piece = 1.3f;
        // Pieces shrink a little to fit a whole number: 10 m takes 8 of 1.25.
        float length = Lines.Length(line), step = length / MathF.Ceiling(length / piece);
        // The added 0.1 keeps rounding in the sum from dropping the last piece; Min then holds its
        // end on the line.
        for (float s = step; s < length + 0.1f; s += step)
            site.Props.Row(FlowerThings.Edging, site.Mesh.On(Lines.At(line, s - step).Position, RoadSizes.KerbHeight),
                site.Mesh.On(Lines.At(line, MathF.Min(s, length)).Position, RoadSizes.KerbHeight), piece);
    }
}
