using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Boulders in groups, the larger ones half in the ground.</summary>
public sealed class Rocks(Site site)
{
    const float Room = 520;

    /// <summary>Where the ground falls more than this the rock lies bare.</summary>
    const float Sheer = 0.3f;
    static readonly int[] greys = [0xFFFFFF, 0xEDE6D8, 0xD8D4CA, 0xC8C2B4];

    public void Scatter(PathsD area)
    {
        var dice = site.Dice;
        var bounds = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Grow(-4).Select(path => path.ToVectors())];
        for (int tries = (int)(bounds.Width * bounds.Height / Room); tries > 0; tries--)
        {
            Vector2 middle = new(bounds.Left() + dice.NextSingle() * (float)bounds.Width, bounds.Top() + dice.NextSingle() * (float)bounds.Height);
            if (Steepness(middle) is { } fall && fall.Length() > Sheer)
            {
                Cliff(middle, Vector2.Normalize(new(fall.Y, -fall.X)), outlines);
                continue;
            }
            float size = 1.2f + 4.5f * MathF.Pow(dice.NextSingle(), 4);
            for (int i = 0; i < 3; i++, size *= 0.55f)
            {
                var p = middle + i * size * 2 * new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f);
                if (Lines.Encloses(outlines, p) && !site.Network.Layout.IsDrive(p))
                    site.Props.Add(CountryThings.Rock, site.Mesh.On(p, -0.18f * size), 6 * dice.NextSingle(),
                        new Vector3(size, size * (0.6f + 0.5f * dice.NextSingle()), size * (0.7f + 0.4f * dice.NextSingle())), greys[dice.Next(greys.Length)]);
            }
        }
    }

    /// <summary>How the ground rises, eastwards and northwards.</summary>
    Vector2 Steepness(Vector2 at)
    {
        const float step = 6;
        float Across(Vector2 way) => (site.Mesh.Ground(at + way) - site.Mesh.Ground(at - way)) / (2 * step);
        return new(Across(new(step, 0)), Across(new(0, step)));
    }

    /// <summary>A face of broken blocks that runs along the slope.</summary>
    void Cliff(Vector2 middle, Vector2 along, Vector2[][] outlines)
    {
        var dice = site.Dice;
        int blocks = 3 + dice.Next(4);
        for (int i = 0; i < blocks; i++)
        {
            float size = 5 + 4 * dice.NextSingle();
            var p = middle + along * (i - blocks / 2f) * 4.2f;
            if (Lines.Encloses(outlines, p) && !site.Network.Layout.IsDrive(p))
                site.Props.Add(CountryThings.Rock, site.Mesh.On(p, -0.35f * size), 6 * dice.NextSingle(), new Vector3(size, size * (1 + 0.5f * dice.NextSingle()), size * 0.8f),
                    greys[dice.Next(greys.Length)]);
        }
    }
}
