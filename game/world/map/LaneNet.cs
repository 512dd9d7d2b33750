using System.Numerics;

namespace Quarv;

/// <summary>All lanes of a world, joined through its junctions. Each scene has its own, for cars reserve points on it.</summary>
public sealed class LaneNet
{
    const float Step = 8, BentStep = 3, TurnStep = 2.5f, Gentle = 0.8f;

    readonly WorldLayout layout;
    readonly Dictionary<(Strip, int Way), int> first = [];

    public List<TrafficLane> Lanes { get; } = [];

    public LaneNet(WorldLayout layout)
    {
        this.layout = layout;
        foreach (var strip in layout.Strips)
            foreach (int way in (ReadOnlySpan<int>)[1, -1])
            {
                first[(strip, way)] = Lanes.Count;
                for (int i = 0; i < strip.Lanes(way); i++) Lanes.Add(new(strip, way, i, Points(strip, way, i)));
            }
        foreach (var arms in layout.Approaches.GroupBy(arm => layout.JunctionOf(arm.Node))) Join([.. arms]);
    }

    /// <summary>The lanes on which one arrives at a junction, from the middle outwards.</summary>
    public IEnumerable<int> Arriving(Approach arm) => Enumerable.Range(first[(arm.Strip, arm.Way)], arm.LanesIn);

    LanePoint[] Points(Strip strip, int way, int number)
    {
        int steps = Math.Max(1, (int)(strip.Length / (IsTight(strip) ? BentStep : Step)));
        var points = new LanePoint[steps + 1];
        float aside = Driven(strip, way, number);
        for (int i = 0; i <= steps; i++)
        {
            float along = strip.Length * i / steps;
            points[i] = new(layout.On(strip, way > 0 ? along : strip.Length - along, aside));
        }
        return points;
    }

    /// <summary>One keeps off parked cars, and whoever opens a door.</summary>
    static float Driven(Strip strip, int way, int number)
    {
        const float off = 0.25f;
        float middle = strip.Lane(number, way), lane = RoadSizes.Lane(strip.Edge.Kind);
        bool isOuter = MathF.Abs(middle) + lane > strip.HalfWidth - RoadSizes.ParkingLane;
        return strip.Parking && isOuter ? middle - MathF.Sign(middle) * off : middle;
    }

    /// <summary>A corner in it is so sharp that few points would cut it.</summary>
    static bool IsTight(Strip strip)
    {
        for (float along = Step; along < strip.Length; along += BentStep)
            if (Vector2.Dot(strip.At(along - Step, 0).Forward, strip.At(along, 0).Forward) < Gentle) return true;
        return false;
    }

    void Join(List<Approach> arms)
    {
        bool merges = arms.Exists(RunsOn);
        HashSet<int> entered = [];
        List<(Approach From, Approach To, int Lane, Turn Turn)> outer = [];
        foreach (var from in arms.Where(arm => arm.LanesIn > 0))
        {
            var ways = arms.Where(to => to != from && to.LanesOut > 0 && !(merges && Vector2.Dot(from.Forward, -to.Forward) < 0.5f)).ToList();
            // Only from a dead end does one turn back.
            if (ways.Count == 0 && from.LanesOut > 0) ways = [from];
            foreach (var to in ways)
            {
                // One leaves and joins a motorway on its right. Where there is but one way on, the road only bends.
                var turn = merges && RunsOn(from) != RunsOn(to) ? Turn.Right : ways.Count == 1 && to != from ? Turn.Straight : from.TurnTo(to);
                for (int lane = 0; lane < from.LanesIn; lane++)
                {
                    if (!Serves(from, lane, turn, ways)) continue;
                    int target = turn switch { Turn.Right => Math.Max(0, to.LanesOut - from.LanesIn + lane), Turn.Back => 0, _ => Math.Min(lane, to.LanesOut - 1) };
                    Connect(from, to, lane, target, turn);
                    entered.Add(Leaving(to) + target);
                    outer.Add((from, to, lane, turn));
                }
            }
        }
        // Where a road grows wider, one may turn into any of its lanes.
        foreach (var to in arms)
            for (int target = 0; target < to.LanesOut; target++)
                if (!entered.Contains(Leaving(to) + target) && outer.FindLast(way => way.To == to) is { From: { } from } way)
                    Connect(from, to, way.Lane, target, way.Turn);
    }

    int Leaving(Approach arm) => first[(arm.Strip, -arm.Way)];

    void Connect(Approach from, Approach to, int lane, int target, Turn turn)
    {
        int next = Leaving(to) + target;
        var own = Lanes[first[(from.Strip, from.Way)] + lane];
        own.Connectors.Add(new(next, turn, Through(from, own, Lanes[next])));
    }

    /// <summary>Beside a slip road one only goes with the stream.</summary>
    static bool RunsOn(Approach arm) => arm.Way > 0 ? arm.Strip.RunsOnAtEnd : arm.Strip.RunsOnAtStart;

    /// <summary>One turns right from the outer lane and left from the inner one; whoever has no way ahead may turn from any.</summary>
    static bool Serves(Approach from, int lane, Turn turn, List<Approach> ways)
    {
        // Where a wide road ends its middle lanes may turn to both sides.
        bool isMiddle = lane > 0 && lane < from.LanesIn - 1 && !ways.Exists(to => from.TurnTo(to) == Turn.Straight);
        return isMiddle || turn switch
        {
            Turn.Right => lane == from.LanesIn - 1 || ways.All(to => IsSide(to) || from.TurnTo(to) == Turn.Right),
            Turn.Left or Turn.Back => lane == 0 || ways.All(to => IsSide(to) || from.TurnTo(to) is Turn.Left or Turn.Back),
            _ => true,
        };
    }

    static bool IsSide(Approach arm) => arm.Strip.Edge.Kind == RoadKind.Slip || arm.Strip.Edge.Kind.IsTrack();

    LanePoint[] Through(Approach from, TrafficLane own, TrafficLane next)
    {
        Vector3 a = own.Points[^1].Position, b = next.Points[0].Position;
        Vector2 into = from.Forward, leaving = next.Strip.At(next.Way > 0 ? 0 : next.Strip.Length, 0).Forward * next.Way;
        int side = into.Y * leaving.X > into.X * leaving.Y ? 1 : -1;
        float radius = RoadSizes.KerbRadius + MathF.Min(FromKerb(own, side), FromKerb(next, side));
        var line = from.Node.Control == Control.Roundabout ? Round(from.Node.Position, new(a.X, a.Z), into, new(b.X, b.Z), leaving)
            : Bend(new(a.X, a.Z), into, new(b.X, b.Z), leaving, radius);
        return [.. line.Select(p => new LanePoint(new(p.X, layout.Ground(p), p.Y)))];
    }

    /// <summary>How far the middle of a lane lies from the kerb on one side, for whoever drives on it.</summary>
    static float FromKerb(TrafficLane lane, int side) => lane.Strip.HalfWidth - side * lane.Way * lane.Strip.Lane(lane.Number, lane.Way);

    /// <summary>Straight on to where the kerb turns, and round with it: both lanes would meet in the corner.</summary>
    static List<Vector2> Bend(Vector2 a, Vector2 into, Vector2 b, Vector2 leaving, float radius = float.MaxValue)
    {
        const float gentle = 0.39f, least = 8;
        var between = b - a;
        float length = between.Length(), cross = into.X * leaving.Y - into.Y * leaving.X;
        float there = (between.X * leaving.Y - between.Y * leaving.X) / cross, back = (into.X * between.Y - into.Y * between.X) / cross;
        bool meets = MathF.Abs(cross) > 0.1f && there > 1 && back > 1 && there + back < 4 * length;
        if (!meets) return [.. Curve(a, a + into * length * gentle, b - leaving * length * gentle, b)];

        var corner = a + into * there;
        float half = MathF.Acos(Math.Clamp(Vector2.Dot(into, leaving), -1, 1)) / 2, reach = MathF.Max(least, radius * MathF.Tan(half)),
            full = 4 / 3f * MathF.Tan(half / 2) / MathF.Tan(half);
        float before = MathF.Min(there, reach), after = MathF.Min(back, reach);
        Vector2 from = corner - into * before, to = corner + leaving * after;
        return [.. Straight(a, from), .. Curve(from, from + into * before * full, to - leaving * after * full, to), .. Straight(b, to).Reverse()];
    }

    /// <summary>The points between two others, neither of them included.</summary>
    static IEnumerable<Vector2> Curve(Vector2 a, Vector2 c, Vector2 d, Vector2 b)
    {
        int steps = Math.Max(1, (int)(Vector2.Distance(a, b) / TurnStep));
        for (int i = 1; i < steps; i++)
        {
            float t = i / (float)steps, u = 1 - t;
            yield return u * u * u * a + 3 * u * u * t * c + 3 * u * t * t * d + t * t * t * b;
        }
    }

    /// <summary>From the first point, which is left out, to the second; nothing if they are one.</summary>
    static IEnumerable<Vector2> Straight(Vector2 from, Vector2 to)
    {
        int steps = (int)MathF.Ceiling(Vector2.Distance(from, to) / TurnStep - 0.2f);
        for (int i = 1; i <= steps; i++) yield return Vector2.Lerp(from, to, i / (float)steps);
    }

    /// <summary>Against the clock, as one drives on the right; in the middle between both kerbs.</summary>
    static List<Vector2> Round(Vector2 middle, Vector2 a, Vector2 into, Vector2 b, Vector2 leaving)
    {
        const float radius = (RoadSizes.RoundaboutIsland + RoadSizes.RoundaboutOuter) / 2, entry = 25 * MathF.PI / 180;
        float from = MathF.Atan2(a.Y - middle.Y, a.X - middle.X) + entry, to = MathF.Atan2(b.Y - middle.Y, b.X - middle.X) - entry;
        while (to < from) to += MathF.Tau;
        int steps = Math.Max(1, (int)((to - from) * radius / TurnStep));
        return
        [
            .. Bend(a, into, On(from), Along(from)), .. Enumerable.Range(0, steps + 1).Select(i => On(float.Lerp(from, to, i / (float)steps))),
            .. Bend(On(to), Along(to), b, leaving),
        ];

        Vector2 On(float turn) => middle + radius * new Vector2(MathF.Cos(turn), MathF.Sin(turn));
        static Vector2 Along(float turn) => new(-MathF.Sin(turn), MathF.Cos(turn));
    }
}
