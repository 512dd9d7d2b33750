using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Rock that comes out of steep ground, what has broken off it, and boulders in groups.</summary>
public sealed class Rocks(Site site)
{
    const float Room = 520;

    /// <summary>Metres from one outcrop to the next, from the border of an area, and over the water.</summary>
    const float Apart = 52, Beside = 7, Dry = 2.5f;

    /// <summary>How far ground falls where rock comes through, and where it is a face of rock itself.</summary>
    const float Steep = 0.3f, Sheer = 0.85f;

    static readonly int[] greys = [0xFFFFFF, 0xEDE6D8, 0xD8D4CA, 0xC8C2B4], darker = [0xE8E0D0, 0xD0C8B8, 0xDCD4C8, 0xD8C8B0];

    readonly Random dice = site.Dice;

    public void Scatter(PathsD area)
    {
        Outcrops(area);
        var bounds = Clipper.GetBounds(area);
        var outlines = Outlines(area);
        for (int tries = (int)(bounds.Width * bounds.Height / Room); tries > 0; tries--)
        {
            var middle = In(bounds);
            if (Steepness(middle).Length() > Steep) continue;
            float size = 1.2f + 4.5f * MathF.Pow(dice.NextSingle(), 4);
            for (int i = 0; i < 3; i++, size *= 0.55f)
                Stone(outlines, middle + i * size * 2 * new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f), size, greys);
        }
    }

    /// <summary>A few, each where the ground around is steepest.</summary>
    public void Outcrops(PathsD area)
    {
        var bounds = Clipper.GetBounds(area);
        var outlines = Outlines(area);
        for (float z = bounds.Top(); z < bounds.Bottom(); z += Apart)
            for (float x = bounds.Left(); x < bounds.Right(); x += Apart)
            {
                RectD square = new(x, z, Math.Min(x + Apart, bounds.right), Math.Min(z + Apart, bounds.bottom));
                var (place, rises) = Enumerable.Range(0, 8).Select(_ => In(square)).Where(p => IsFree(outlines, p)).Select(p => (Place: p, Rises: Steepness(p)))
                    .Where(one => one.Rises.Length() < Sheer).DefaultIfEmpty().MaxBy(one => one.Rises.Length());
                if (rises.Length() > Steep) Outcrop(outlines, place, rises);
            }
    }

    void Outcrop(Vector2[][] outlines, Vector2 middle, Vector2 rises)
    {
        float steep = rises.Length(), size = 0.75f + 0.6f * dice.NextSingle();
        Vector2 down = -rises / steep, along = new(-down.Y, down.X);
        for (int tier = dice.Next(2) + (steep > 0.5f ? 1 : 0); tier >= 0; tier--)
        {
            int ledges = 1 + dice.Next(3);
            var at = middle - down * tier * 3.6f * size + along * 5 * (dice.NextSingle() - 0.5f);
            for (int i = 0; i < ledges; i++)
            {
                // Beds of rock keep their height.
                var p = at + along * (i - (ledges - 1) / 2f) * 4.6f * size;
                p += down * Math.Clamp((site.Mesh.Ground(p) - site.Mesh.Ground(at)) / steep, -3, 3);
                if (IsFree(outlines, p) && site.Mesh.Ground(p) - site.Mesh.Ground(p + 2 * size * down) < 2 * size)
                    site.Props.Add(StoneThings.Ledges[dice.Next(StoneThings.Ledges.Length)], site.Mesh.On(p, 0),
                        MathF.Atan2(down.X, down.Y) + 0.3f * (dice.NextSingle() - 0.5f), size * new Vector3(1, 0.8f + 0.5f * dice.NextSingle(), 1), darker[dice.Next(darker.Length)]);
            }
        }
        for (int i = 0; i < 16; i++)
        {
            // The farther down, the wider it lies and the smaller it is.
            float away = dice.NextSingle();
            var p = middle + down * (2.5f + 15 * away) + along * (5 + 9 * away) * (dice.NextSingle() - 0.5f);
            if (i > 3) Stone(outlines, p, (0.35f + 1.5f * MathF.Pow(dice.NextSingle(), 3)) * (1.2f - 0.6f * away), darker);
            else if (IsFree(outlines, p)) site.Props.Add(StoneThings.Scree, On(p), darker[dice.Next(darker.Length)]);
        }
    }

    void Stone(Vector2[][] outlines, Vector2 p, float size, int[] tints)
    {
        if (IsFree(outlines, p))
            site.Props.Add(StoneThings.Rocks[dice.Next(StoneThings.Rocks.Length)], site.Mesh.On(p, -0.14f * size), 6 * dice.NextSingle(),
                size * new Vector3(1, 0.6f + 0.5f * dice.NextSingle(), 0.7f + 0.4f * dice.NextSingle()), tints[dice.Next(tints.Length)]);
    }

    /// <summary>Lies flat on a slope.</summary>
    Matrix4x4 On(Vector2 p)
    {
        Vector3 up = site.Mesh.Slope(p), right = Vector3.Normalize(Vector3.Cross(up, Vector3.UnitZ)), ahead = Vector3.Cross(right, up),
            foot = site.Mesh.On(p, RoadSizes.KerbHeight);
        return new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, foot.X, foot.Y, foot.Z, 1);
    }

    Vector2 In(RectD bounds) =>
        new(bounds.Left() + dice.NextSingle() * (float)bounds.Width, bounds.Top() + dice.NextSingle() * (float)bounds.Height);

    static Vector2[][] Outlines(PathsD area) => [.. area.Grow(-Beside).Select(path => path.ToVectors())];

    bool IsFree(Vector2[][] outlines, Vector2 p) => Lines.Encloses(outlines, p) && !site.Network.Layout.IsDrive(p) && site.Mesh.Ground(p) > WorldPlan.WaterLevel + Dry;

    /// <summary>How the ground rises, eastwards and northwards.</summary>
    Vector2 Steepness(Vector2 at)
    {
        const float step = 6;
        float Across(Vector2 way) => (site.Mesh.Ground(at + way) - site.Mesh.Ground(at - way)) / (2 * step);
        return new(Across(new(step, 0)), Across(new(0, step)));
    }
}
