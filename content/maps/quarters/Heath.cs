/*
 * Grows a heath in three layers: grass floor, thickets, then tufts and wild flowers from
 * HighGrass. Its Grow walks a grid, shifts each point at random within its cell, and lets slow
 * noise decide whether something stands there and what.
 */
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>High grass in tufts, wild flowers and low bushes: nothing hides the view.</summary>
    public static readonly BuiltQuarter Heath = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Grass);
        new Thickets(blocks.Site).Grow(area, 0.6f);
        new HighGrass(blocks.Site).Grow(area);
    }) { IsOpen = true, IsGreen = true, IsPasture = true, OnMap = MapInk.Green };
}

sealed class HighGrass(Site site)
{
    const float Apart = 1.3f;

    public void Grow(PathsD area)
    {
        var dice = site.Dice;
        // Converted once, since the outlines are tested for many points.
        Vector2[][] outlines = [.. area.Grow(-0.4).Select(path => path.ToVectors())];
        var b = Clipper.GetBounds(area);
        for (float z = b.Top(); z < b.Bottom(); z += Apart)
            for (float x = b.Left(); x < b.Right(); x += Apart)
            {
                Vector2 p = new(x + Apart * dice.NextSingle(), z + Apart * dice.NextSingle());
                // In company, with short grass between.
                float thick = Worn.At(p, 13, 6) + 0.6f * Worn.At(p, 4, 7);
                // The noise is asked first, which spares the outline test where nothing would
                // grow.
                if (thick < -0.15f || !Lines.Encloses(outlines, p)) continue;
                var foot = site.Mesh.On(p, RoadSizes.KerbHeight);
                // Nothing grows lower than 1.5 above the water level.
                if (foot.Y < WorldPlan.WaterLevel + 1.5f) continue;
                // patch is above 0.25 here, so the colour index can't be negative, and near points
                // with like noise share a colour: 0.3 gives 9 before the remainder. For tufts,
                // thick is at least -0.15, so their height factor stays at 0.55 or more.
                if (thick > 0.35f && Worn.At(p, 9, 8) is > 0.25f and var patch)
                    site.Props.Add(FlowerThings.Wild, foot, 6 * dice.NextSingle(), 0.8f + 0.5f * dice.NextSingle(), FlowerThings.WildColours[(int)(patch * 31) % FlowerThings.WildColours.Length]);
                else
                    site.Props.Add(CountryThings.Tuft, foot, 6 * dice.NextSingle(), new Vector3(1 + 0.6f * dice.NextSingle(), 0.7f + thick, 1), CountryThings.Greens[dice.Next(CountryThings.Greens.Length)]);
            }
    }
}
