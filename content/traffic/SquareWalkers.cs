using System.Numerics;

namespace Quarv.Content;

/// <summary>They cross squares from one side to the other, past whatever stands there.</summary>
static class SquareWalkers
{
    const float GroundForEach = 650, Least = 16, Shoulders = 0.5f, FromEdge = 3;
    const int Most = 16, Stops = 4;

    public static IEnumerable<Stroll> Across(WorldLayout layout, Obstacles obstacles, Random dice)
    {
        foreach (var district in layout.Plan.Districts)
        {
            if (district.Quarter is not BuiltQuarter { IsMeetingPlace: true, IsOpen: true, IsPaved: true, Bank: Bank.Railing }) continue;
            var (low, high) = (Bounds.Of(district.Area).Low, Bounds.Of(district.Area).High);
            int walks = Math.Min(Most, (int)((high.X - low.X) * (high.Y - low.Y) / GroundForEach));
            for (int i = 0; i < walks; i++)
            {
                List<Vector3> way = [];
                for (int tries = 0; tries < 40 && way.Count < Stops; tries++)
                    if (Somewhere() is { } next && (way.Count == 0 ? obstacles.IsFree(new(next.X, next.Z), Shoulders)
                        : Vector3.Distance(way[^1], next) > Least && obstacles.IsFree(way[^1], next, Shoulders) && !layout.HasRoadBetween(way[^1], next))) way.Add(next);
                if (way.Count > 1) yield return new([.. way, .. way[..^1].AsEnumerable().Reverse()], 1 + dice.Next(2));
            }

            Vector3? Somewhere()
            {
                var at = low + (high - low) * new Vector2(dice.NextSingle(), dice.NextSingle());
                foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-FromEdge, 0), (FromEdge, 0), (0, -FromEdge), (0, FromEdge)])
                    if (!Lines.Encloses(district.Area, at + new Vector2(x, z))) return null;
                return layout.OnGround(at) + RoadSizes.KerbHeight * Vector3.UnitY;
            }
        }
    }
}
