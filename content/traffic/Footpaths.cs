using System.Numerics;

namespace Quarv.Content;

/// <summary>Leads the footpaths of a world round whatever stands on its pavements.</summary>
sealed class Footpaths(WorldLayout layout, Obstacles obstacles)
{
    const float AtTheDoor = 0.97f, Walked = 0.68f, Apart = 0.12f, Bend = 0.06f;

    /// <summary>Where on a zebra people may cross, in metres before the junction: in its middle, or past a post.</summary>
    static readonly float[] zebra = [2.2f, 1.9f, 2.5f, 1.6f, 2.8f];

    readonly HashSet<Strip> withLights = [.. layout.LightGroups.SelectMany(group => group.Phases).SelectMany(arms => arms).Select(arm => arm.Strip)];

    /// <summary>Whether people cross there without a light.</summary>
    public static bool HasOnlyZebra(Approach arm) => arm.IsCrossed && arm.Node.Control == Control.Stop;

    /// <summary>Out of a door, along the houses, and in at another one, if a way leads there.</summary>
    public Vector3[]? FromDoorToDoor(Pavement pavement, bool back)
    {
        var way = pavement.Way(Walked * pavement.Wide, AtTheDoor * pavement.Wide);
        if (!pavement.IsWhole(way)) return null;
        var line = Line(pavement.Path, way);
        if (back) line.Reverse();
        return [.. line];
    }

    /// <summary>Along a pavement and back, as far as one comes.</summary>
    public Stroll? UpAndDown(Pavement pavement, int walkers)
    {
        const int least = 12;
        // They turn round on the spot: a step aside might lead into something.
        float turn = Walked * pavement.Wide;
        var (there, home) = (pavement.Way(turn - Apart * pavement.Wide, turn), pavement.Way(turn + Apart * pavement.Wide, turn));
        if (there.Length == 0 || home.Length == 0 || there[0] != home[0] || there[^1] != home[^1]) home = there;
        if (there.Length < least) return null;
        List<Vector3> forth = Line(pavement.Path, there), back = Line(pavement.Path, home);
        back.Reverse();
        return new([.. forth, .. back, forth[0]], walkers);
    }

    /// <summary>How many walk up and down there. Where there are lights, more wait at the zebras.</summary>
    public int Crowd(Footpath path, Random dice) =>
        path.Strip.Edge.Kind >= RoadKind.Alley || path.Strip.Length < 60 ? 1 : (withLights.Contains(path.Strip) ? 1 : 2) + dice.Next(2);

    /// <summary>From the corner to the kerb, over the zebra, a few steps on, and back the same way. Nobody crosses where something bars the way.</summary>
    public Stroll? OverTheRoad(Approach arm, int? light = null)
    {
        var strip = arm.Strip;
        float kerb = strip.HalfWidth + 0.7f;
        for (int people = light is null ? 1 : 2; people > 0; people--)
            foreach (float middle in zebra)
            {
                if (BesideZebra(arm, 1, middle, people) is not var (away, corner) || BesideZebra(arm, -1, middle, people) is not var (awayThere, cornerThere)) continue;
                float end = arm.Before(middle);
                Vector3 Road(float right) => On(strip, end, right) - Vector3.UnitY * RoadSizes.KerbHeight;
                // Back by the same corner: straight to the kerb he would walk through what stands there.
                Vector3[] over = [away, corner, On(strip, end, kerb), Road(strip.HalfWidth - 0.3f), Road(0.3f - strip.HalfWidth), On(strip, end, -kerb), cornerThere];
                Vector3[] back = [awayThere, cornerThere, On(strip, end, -kerb), Road(0.3f - strip.HalfWidth), Road(strip.HalfWidth - 0.3f), On(strip, end, kerb), corner];
                return new([.. over, .. back], people, CrossesAfter: 2, Width: 2 * kerb, Light: light);
            }
        return null;
    }

    /// <summary>A straight way along the pavement to the corner at a zebra, as long as nothing stands in it, nor between the corner and the kerb.</summary>
    (Vector3 Away, Vector3 Corner)? BesideZebra(Approach arm, int side, float middle, int people)
    {
        const float shoulders = 0.25f;
        float others = (people - 1) * Stroll.Abreast;
        Vector3 At(float metres, float off) => On(arm.Strip, arm.Before(middle + metres), side * (arm.Strip.HalfWidth + off));
        foreach (float metres in (ReadOnlySpan<float>)[14, 10, 7, 4, 2, 1])
            foreach (float share in (ReadOnlySpan<float>)[Walked, 0.76f, 0.6f, 0.84f, 0.52f, 0.9f, 0.44f, 0.36f])
                if (share * RoadSizes.PavementOf(arm.Strip.Edge.Kind) is var off && obstacles.IsFree(At(metres + others, off), At(0, off), shoulders)
                    && obstacles.IsFree(At(0, off), At(0, 0), shoulders) && (others == 0 || obstacles.IsFree(At(others, off), At(others, 0), shoulders)))
                    return (At(metres, off), At(0, off));
        return null;
    }

    Vector3 On(Strip strip, float along, float right) =>
        layout.On(strip, Math.Clamp(along, 0, strip.Length), right) + Vector3.UnitY * RoadSizes.KerbHeight;

    /// <summary>Few points, and the feet still on the ground.</summary>
    List<Vector3> Line(Footpath path, (float Along, float Off)[] way)
    {
        List<Vector3> all = [.. way.Select(at => On(path.Strip, at.Along, (path.Strip.HalfWidth + at.Off) * path.Side))], kept = [all[0]];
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
