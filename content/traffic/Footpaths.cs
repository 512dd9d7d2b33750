using System.Numerics;

namespace Quarv.Content;

/// <summary>Leads the footpaths of a world round whatever stands on its pavements.</summary>
sealed class Footpaths(WorldLayout layout, Obstacles obstacles)
{
    const float AtTheDoor = 0.97f, Walked = 0.68f, Apart = 0.12f, Bend = 0.06f, ZebraMiddle = 2.2f;

    readonly HashSet<Strip> withLights = [.. layout.LightGroups.SelectMany(group => group.Phases).SelectMany(arms => arms).Select(arm => arm.Strip)];

    /// <summary>Whether people cross there without a light.</summary>
    public static bool HasOnlyZebra(Approach arm) => arm.IsCrossed && arm.Node.Control == Control.Stop;

    /// <summary>Out of a door, along the houses, and in at another one.</summary>
    public Vector3[] FromDoorToDoor(Footpath path, bool back)
    {
        var strip = path.Strip;
        float door = (strip.HalfWidth + RoadSizes.PavementOf(strip.Edge.Kind) * AtTheDoor) * path.Side;
        Vector3[] line = [On(strip, 3, door), .. Along(path, 5, Walked), On(strip, strip.Length - 3, door)];
        if (back) Array.Reverse(line);
        return line;
    }

    /// <summary>Along a pavement and back.</summary>
    public Stroll UpAndDown(Footpath path, int walkers)
    {
        var back = Along(path, 4, Walked + Apart);
        back.Reverse();
        return new([.. Along(path, 4, Walked - Apart), .. back], walkers);
    }

    /// <summary>How many walk up and down there. Where there are lights, more wait at the zebras.</summary>
    public int Crowd(Footpath path, Random dice) =>
        path.Strip.Edge.Kind >= RoadKind.Alley || path.Strip.Length < 60 ? 1 : (withLights.Contains(path.Strip) ? 1 : 2) + dice.Next(2);

    /// <summary>From the corner to the kerb, over the zebra, a few steps on, and back the same way.</summary>
    public Stroll OverTheRoad(Approach arm, int? light = null)
    {
        var strip = arm.Strip;
        float end = arm.Before(ZebraMiddle), kerb = strip.HalfWidth + 0.7f;
        Vector3 Road(float right) => On(strip, end, right) - Vector3.UnitY * RoadSizes.KerbHeight;
        var (away, corner) = BesideZebra(arm, 1);
        var (awayThere, cornerThere) = BesideZebra(arm, -1);
        // Back by the same corner: straight to the kerb he would walk through what stands there.
        Vector3[] over = [away, corner, On(strip, end, kerb), Road(strip.HalfWidth - 0.3f), Road(0.3f - strip.HalfWidth), On(strip, end, -kerb), cornerThere];
        Vector3[] back = [awayThere, cornerThere, On(strip, end, -kerb), Road(0.3f - strip.HalfWidth), Road(strip.HalfWidth - 0.3f), On(strip, end, kerb), corner];
        return new([.. over, .. back], light is null ? 1 : 2, CrossesAfter: 2, Width: 2 * kerb, Light: light);
    }

    /// <summary>A straight way along the pavement to the corner at a zebra, as long as nothing stands in it.</summary>
    (Vector3 Away, Vector3 Corner) BesideZebra(Approach arm, int side)
    {
        const float shoulders = 0.25f;
        (Vector3 Away, Vector3 Corner) Way(float metres, float share)
        {
            float right = side * (arm.Strip.HalfWidth + RoadSizes.PavementOf(arm.Strip.Edge.Kind) * share);
            return (On(arm.Strip, arm.Before(ZebraMiddle + metres), right), On(arm.Strip, arm.Before(ZebraMiddle), right));
        }
        foreach (float metres in (ReadOnlySpan<float>)[14, 10, 7, 4, 2])
            foreach (float share in (ReadOnlySpan<float>)[Walked, 0.76f, 0.6f, 0.84f, 0.52f, 0.9f, 0.44f, 0.36f])
                if (Way(metres, share) is var way && obstacles.IsFree(way.Away, way.Corner, shoulders)) return way;
        return Way(1, Walked);
    }

    Vector3 On(Strip strip, float along, float right) =>
        layout.On(strip, Math.Clamp(along, 0, strip.Length), right) + Vector3.UnitY * RoadSizes.KerbHeight;

    /// <summary>Few points, and the feet still on the ground.</summary>
    /// <param name="share">Of the pavement's width, from the kerb.</param>
    List<Vector3> Along(Footpath path, float fromEnds, float share)
    {
        // Nobody squeezes past a tree on the side of the cars while there is another way.
        const float step = 1.5f, shoulders = 0.3f, fromKerb = 0.9f;
        var strip = path.Strip;
        float pavement = RoadSizes.PavementOf(strip.Edge.Kind), now = share * pavement, to = strip.Length - fromEnds;
        List<Vector3> all = [], kept = [];
        for (float s = fromEnds; s < to + step; s += step)
        {
            float at = MathF.Min(s, to);
            now += Math.Clamp(share * pavement - now, -0.3f, 0.3f);
            if (!IsFree(now))
                now = Enumerable.Range(0, (int)(pavement / 0.15f) - 3).Select(i => 0.4f + i * 0.15f).OrderBy(beside => MathF.Abs(beside - now) + (beside < fromKerb ? pavement : 0))
                .FirstOrDefault(IsFree, now);
            all.Add(On(strip, at, (strip.HalfWidth + now) * path.Side));

            bool IsFree(float beside) => obstacles.IsFree(strip.At(at, (strip.HalfWidth + beside) * path.Side).Position, shoulders);
        }
        kept.Add(all[0]);
        for (int last = 0; last < all.Count - 1;)
        {
            int next = last + 1;
            while (next < all.Count - 1 && IsStraight(all, last, next + 1)) next++;
            kept.Add(all[last = next]);
        }
        return kept;
    }

    static bool IsStraight(List<Vector3> line, int from, int to)
    {
        for (int i = from + 1; i < to; i++)
            if (Vector3.Distance(line[i], Vector3.Lerp(line[from], line[to], (i - from) / (float)(to - from))) > Bend) return false;
        return true;
    }
}
