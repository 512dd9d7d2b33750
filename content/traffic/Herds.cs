/*
 * Walks along each strip and tries to set herds beside it, in a world that is not barren. For each
 * herd, Find throws side, kind and size, then tries spots until enough animals stand or 16 tries
 * are spent; IsFree judges the ground, and Find itself keeps the animals apart.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>Cattle on the meadows along the roads out of town.</summary>
static class Herds
{
    /// <summary>Metres along a road between two herds, from its kerb to the nearest animal, and over which they spread.</summary>
    const float Apart = 210, Behind = 9, Deep = 15, Wide = 11;

    /// <summary>Round each animal, also for its few steps.</summary>
    const float Room = 2.6f, Between = 4.2f;

    static readonly string[][] kinds = [["cow_1", "cow_1", "cow_2"], ["sheep_1"], ["horse_1"], ["cow_2"], ["sheep_1", "sheep_1", "goat_1"], ["cow_1"]];

    public static List<Herd> Find(WorldLayout layout, Obstacles obstacles)
    {
        List<Herd> herds = [];
        if (layout.Plan.IsBarren) return herds;
        // The dice start from the world's seed, so the same world gets the same herds.
        Random dice = new(layout.Plan.Seed + 5);
        // Herds follow each other after 147 to 273 metres. They start at least 40 metres in and
        // stop 30 before the end, so a strip of 70 metres or less has none.
        foreach (var strip in layout.Strips)
            for (float along = 40 + 60 * dice.NextSingle(); along < strip.Length - 30; along += Apart * (0.7f + 0.6f * dice.NextSingle()))
            {
                int side = dice.Next(2) * 2 - 1;
                var names = kinds[dice.Next(kinds.Length)];
                int wanted = names[0] == "horse_1" ? 3 : 4 + dice.Next(3);
                List<(string, Vector3, float)> animals = [];
                for (int tries = 0; tries < 16 && animals.Count < wanted; tries++)
                {
                    float out_ = strip.HalfWidth + Behind + Deep * dice.NextSingle();
                    var at = strip.At(Math.Clamp(along + Wide * (2 * dice.NextSingle() - 1), 0, strip.Length), side * out_).Position;
                    float heading = 360 * dice.NextSingle();
                    if (!IsFree(layout, obstacles, at) || animals.Exists(other => Vector2.Distance(new(other.Item2.X, other.Item2.Z), at) < Between)) continue;
                    // Names go round in turn: the fourth animal of a kind with three names gets
                    // the first again.
                    animals.Add((names[animals.Count % names.Length], layout.OnGround(at) + RoadSizes.KerbHeight * Vector3.UnitY, heading));
                }
                // One or two animals make no herd and are dropped.
                if (animals.Count >= 3) herds.Add(new(animals[0].Item2, animals));
            }
        return herds;
    }

    /// <summary>Level, dry grass far from every road.</summary>
    static bool IsFree(WorldLayout layout, Obstacles obstacles, Vector2 at)
    {
        const float level = 0.9f;
        // Land outside the quarters counts as meadow.
        if (layout.IsWater(at) || (layout.Plan.QuarterAt(at) ?? Quarters.Meadow) is not { IsPasture: true } quarter || quarter == Quarters.Crags || Landmarks.IsFestive(layout.Plan, at, 60)) return false;
        float ground = layout.Ground(at);
        if (ground < WorldPlan.WaterLevel + 2 || !obstacles.IsFree(at, Room) || layout.IsDrive(at)) return false;
        foreach (var step in (ReadOnlySpan<Vector2>)[new(Room, 0), new(-Room, 0), new(0, Room), new(0, -Room)])
            if (MathF.Abs(layout.Ground(at + step) - ground) > level) return false;
        // The limit of 7.2 metres is less than Behind, or a slight bend would already rule out
        // animals set beside their own road.
        return layout.Strips.All(strip => Lines.Nearest(strip.Path, at).Away > strip.HalfWidth + Behind * 0.8f);
    }
}
