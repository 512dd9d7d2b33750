using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>A beach as nature left it: sand that runs out into grass, and whoever lies there.</summary>
    public static readonly BuiltQuarter Shore = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Shore);
        new Strand(blocks.Site).Litter(area);
        var free = area.Minus(Polygons.Area([.. blocks.Site.Plan.Anchors.Where(place => place.Kind == "Jetty").Select(Landmarks.YardOf)]));
        new Rocks(blocks.Site).Outcrops(free);
        new Thickets(blocks.Site).Grow(free, 0.6f);
    }) { Land = Paving.Shore, Bank = Bank.Bare, OnMap = MapInk.Pale };
}

sealed class Strand(Site site)
{
    const float Apart = 5, Yard = 20;

    /// <summary>Metres over the water between which sunshades stand.</summary>
    const float Dry = 0.9f, Upper = 1.5f;

    /// <summary>The same for boulders that keep the sea from the end of a wall, and how far they reach.</summary>
    const float Deep = -1.6f, Heaped = 3, Reach = 11;

    static readonly int[] cloths = [0xD8483A, 0xF0B840, 0x3A8FB0, 0xF4F1E8], hulls = [0xF5F4F0, 0x3A8FB0, 0xD8483A, 0xE6DCC4];

    readonly (Vector2 A, Vector2 B, Vector2 Outwards)[] walls = [.. site.Network.Quays()];

    bool IsAtWall(Vector2 p) => walls.Any(wall => Lines.Nearest([wall.A, wall.B], p).Away < Reach);

    void Heap(Vector2 middle)
    {
        for (int i = 0; i < 3; i++)
        {
            float size = 1.1f + 1.5f * site.Dice.NextSingle();
            var p = middle + 1.3f * new Vector2(MathF.Cos(2.1f * i), MathF.Sin(2.1f * i));
            site.Props.Add(StoneThings.Rocks[i], site.Mesh.On(p, -0.3f * size), 6 * site.Dice.NextSingle(), new Vector3(size, 0.8f * size, size));
        }
    }

    public void Litter(PathsD area)
    {
        var dice = site.Dice;
        var b = Clipper.GetBounds(area);
        for (float z = (float)b.Top(); z < b.Bottom(); z += Apart)
            for (float x = (float)b.Left(); x < b.Right(); x += Apart)
            {
                Vector2 p = new(x + Apart * dice.NextSingle(), z + Apart * dice.NextSingle());
                float above = site.Mesh.Ground(p) - WorldPlan.WaterLevel;
                if (above is > Deep and < Heaped && IsAtWall(p) && area.Contains(p)) Heap(p);
                if (above is < Dry or > Upper || site.Mesh.Slope(p).Y < 0.97f || !area.Contains(p)
                    || site.Plan.Anchors.Any(a => a.Kind == "Jetty" && Vector2.Distance(a.Position, p) < Yard)) continue;
                var foot = site.Mesh.On(p, RoadSizes.KerbHeight);
                float chance = dice.NextSingle(), turn = 6 * dice.NextSingle();
                // People lie together, and leave long stretches to the gulls.
                bool isLively = MathF.Sin(p.X / 31) + MathF.Sin(p.Y / 23 + p.X / 57) > 0.3f;
                if (isLively && chance < 0.3f) site.Props.Add(PortThings.Sunshade, foot, turn, 1, cloths[dice.Next(cloths.Length)]);
                else if (chance > 0.985f) Landmarks.DrawUp(site, p, turn, 0.14f, hulls[dice.Next(hulls.Length)]);
                else if (chance > 0.95f) site.Props.Add(StoneThings.Boulder, foot, turn, 0.4f + 0.5f * dice.NextSingle());
            }
    }
}
