using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Scrub that spreads in groups over ground that nobody mows, thickest in their middle.</summary>
sealed class Thickets(Site site)
{
    const float Apart = 3.1f, Beside = 3, Sloping = 0.45f, Sheer = 0.75f;

    /// <param name="bare">How much stays open: half of the ground at 0, nearly all at 1.</param>
    public void Grow(PathsD area, float bare)
    {
        var dice = site.Dice;
        var b = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Grow(-Beside).Select(path => path.ToVectors())];
        for (float z = b.Top(); z < b.Bottom(); z += Apart)
            for (float x = b.Left(); x < b.Right(); x += Apart)
            {
                Vector2 p = new(x + Apart * dice.NextSingle(), z + Apart * dice.NextSingle());
                float thick = Worn.At(p, 41, 21) + 0.5f * Worn.At(p, 12, 22) - bare;
                bool isAlone = dice.NextSingle() < 0.04f * (1 - bare);
                if (thick < -Sloping && !isAlone || site.Mesh.Slope(p).Y is var level && level < Sheer) continue;
                // Nobody ploughs a slope.
                if (thick + Sloping * Math.Clamp(13 * (1 - level), 0, 1) < 0 && !isAlone) continue;
                if (!Lines.Encloses(outlines, p) || site.Network.Layout.IsDrive(p) || site.Mesh.Ground(p) < WorldPlan.WaterLevel + 1.5f) continue;
                float high = 0.7f + 1.3f * Math.Clamp(2.5f * thick + 0.5f, 0, 1) * (0.4f + 0.6f * dice.NextSingle()) + 0.3f * dice.NextSingle();
                site.Props.Plant(TreeKind.Scrub, site.Mesh.On(p, -2 * (1 - level)), high, dice);
            }
    }
}
