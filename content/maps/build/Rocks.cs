using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Boulders in groups, the larger ones half in the ground.</summary>
public sealed class Rocks(Site site)
{
    const float Room = 520;

    /// <summary>Where the ground falls more than this the rock lies bare.</summary>
    const float Sheer = 0.3f;

    /// <summary>The same for a hill of grass, where only some of it does, and where scrub begins.</summary>
    const float Slope = 0.34f, Gentle = 0.13f;

    static readonly int[] greys = [0xFFFFFF, 0xEDE6D8, 0xD8D4CA, 0xC8C2B4], darker = [0xC8C2B4, 0xB4AE9E, 0xA09C90, 0xBCAE98];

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

    /// <summary>Rock that comes through wherever a hillside is steep, bushes at its foot, and dry grass between.</summary>
    public void Outcrops(PathsD area)
    {
        const float apart = 11, beside = 8;
        var dice = site.Dice;
        var bounds = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Grow(-beside).Select(path => path.ToVectors())];
        for (float z = bounds.Top(); z < bounds.Bottom(); z += apart)
            for (float x = bounds.Left(); x < bounds.Right(); x += apart)
            {
                Vector2 middle = new(x + apart * dice.NextSingle(), z + apart * dice.NextSingle());
                if (!Lines.Encloses(outlines, middle) || Steepness(middle) is var fall && fall.Length() < Gentle || site.Mesh.Ground(middle) < WorldPlan.WaterLevel + 2.5f) continue;
                Vector2 down = -Vector2.Normalize(fall), along = new(-down.Y, down.X);
                if (fall.Length() > Slope && Worn.At(middle, 30, 9) + 0.5f * fall.Length() > 0.18f)
                {
                    int blocks = 2 + dice.Next(4);
                    for (int i = 0; i < blocks; i++)
                    {
                        float size = 2.2f + 3.2f * dice.NextSingle();
                        // Ledges lie one behind the other along the slope.
                        Put(CountryThings.Rock, middle + along * (i - blocks / 2f) * 3.4f + down * 2 * dice.NextSingle(), -0.34f * size,
                            new(0.75f * size, size * (0.6f + 0.4f * dice.NextSingle()), size * (1.2f + 0.6f * dice.NextSingle())), darker[dice.Next(darker.Length)], MathF.Atan2(along.X, along.Y));
                    }
                    for (int i = 0; i < 3; i++) Put(CountryThings.Boulder, middle + down * (3 + 3 * dice.NextSingle()) + along * 6 * (dice.NextSingle() - 0.5f), 0, new(0.6f + dice.NextSingle()), 0xD8D4CA, 6 * dice.NextSingle());
                }
                for (int i = (int)(5 * Worn.At(middle, 24, 5) + 3 * dice.NextSingle()); i > 0; i--)
                    if (middle + new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f) * apart is var p && Lines.Encloses(outlines, p))
                        site.Props.Plant(TreeKind.Bush, site.Mesh.On(p, RoadSizes.KerbHeight), 0.9f + 1.3f * dice.NextSingle(), dice);
            }

        void Put(PropKind kind, Vector2 p, float up, Vector3 size, int tint, float heading = 0)
        {
            if (Lines.Encloses(outlines, p)) site.Props.Add(kind, site.Mesh.On(p, up), heading + 0.7f * (dice.NextSingle() - 0.5f), size, tint);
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
