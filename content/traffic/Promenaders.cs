using System.Numerics;

namespace Quarv.Content;

/// <summary>Whoever has time walks along the water, round benches and flower beds.</summary>
static class Promenaders
{
    const float Apart = 12, Step = 7, Shoulders = 0.45f;
    const int Steps = 7;

    /// <summary>Metres from the edge, behind its palms.</summary>
    static readonly float[] lanes = [.. Enumerable.Range(0, 9).Select(i => 6.2f + 1.3f * i)];

    public static IEnumerable<Stroll> Along(WorldLayout layout, Obstacles obstacles, Random dice)
    {
        foreach (var land in layout.Plan.Land)
            for (int i = 0; i < land.Length; i++)
            {
                Vector2 from = land[i], to = land[(i + 1) % land.Length], along = Vector2.Normalize(to - from), inwards = new(-along.Y, along.X);
                if (!layout.Plan.IsLand((from + to) / 2 + inwards)) inwards = -inwards;
                for (float s = Apart / 2; s + Steps * Step < Vector2.Distance(from, to); s += Apart)
                    if (Way(from + s * along, along, inwards) is { Count: > 2 } way) yield return new([.. way, .. way[..^1].AsEnumerable().Reverse()], 1 + dice.Next(3));
            }

        List<Vector3> Way(Vector2 edge, Vector2 along, Vector2 inwards)
        {
            List<Vector3> way = [];
            float lane = lanes[dice.Next(lanes.Length)];
            for (int i = 0; i <= Steps; i++, edge += Step * along)
                if (lanes.OrderBy(other => MathF.Abs(other - lane)).Where(IsOpen).Select(other => (float?)other).FirstOrDefault() is { } next) way.Add(At(lane = next));
                else break;
            return way;

            Vector3 At(float lane) => layout.OnGround(edge + lane * inwards) + RoadSizes.KerbHeight * Vector3.UnitY;

            bool IsOpen(float lane) => layout.Plan.QuarterAt(edge + lane * inwards) is BuiltQuarter { Bank: Bank.Promenade or Bank.River }
                && obstacles.IsFree(Before(lane), At(lane), Shoulders) && !layout.HasRoadBetween(At(lane), Before(lane));

            Vector3 Before(float lane) => way.Count > 0 ? way[^1] : At(lane) - Vector3.UnitX;
        }
    }
}
