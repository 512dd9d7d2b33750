using System.Numerics;

namespace Quarv;

/// <summary>The line that a driver follows, a point every few metres, with the speed that its bends allow.</summary>
public sealed class RoadWay
{
    /// <summary>Metres between two points.</summary>
    public const float Step = 2.5f;

    /// <summary>Metres a second squared to the side that tyres surely hold.</summary>
    public const float SideForce = 8.5f;

    /// <summary>The same for the brakes.</summary>
    const float Slows = 9, Slowest = 4, Gravity = 9.81f, Cuts = 1.3f, Circle = 5;
    const int Bend = 3, Behind = 4, Runs = 40, Watched = 9;

    readonly record struct Point(Vector3 Position, int Lane, int Number, float Pace);

    readonly List<Point> points = [];
    int at, goal;
    bool slows;

    public bool Empty => points.Count < 2;

    /// <summary>Metres from the line to where the driver was last.</summary>
    public float Away { get; private set; }

    /// <summary>Moves on to the point next to the driver.</summary>
    public void Follow(Vector3 place)
    {
        float best = float.MaxValue;
        int last = Math.Min(at + 12, points.Count - 1);
        for (int i = Math.Max(at - 2, 0); i <= last; i++)
        {
            float far = Flat(points[i].Position - place).LengthSquared();
            if (far < best) (best, at) = (far, i);
        }
        Away = MathF.Sqrt(best);
        if (at <= 3 * Behind) return;
        points.RemoveRange(0, at - Behind);
        (goal, at) = (goal - at + Behind, Behind);
    }

    /// <param name="beside">Metres to the right of the line.</param>
    public Vector3 Ahead(float metres, float beside = 0)
    {
        int next = NumberAhead(metres);
        return points[next].Position + beside * RightAt(next);
    }

    /// <summary>How far ahead, at most so many metres, one may make for without cutting a bend.</summary>
    public float InSight(float metres)
    {
        int last = NumberAhead(metres), next = Math.Min(at + 2, last);
        for (; next < last; next++)
        {
            Vector2 from = Flat(points[at].Position), to = Flat(points[next + 1].Position);
            for (int i = at + 1; i <= next; i++)
                if (Lines.Nearest([from, to], Flat(points[i].Position)).Away > Cuts) return (next - at - 1) * Step;
        }
        return metres;
    }

    /// <summary>The lane that one is on or comes into; -1 for none.</summary>
    public int Lane
    {
        get
        {
            for (int i = at; i < points.Count; i++)
                if (points[i].Lane >= 0) return points[i].Lane;
            return -1;
        }
    }

    /// <summary>Whether it leads over a junction so far ahead.</summary>
    public bool IsBetweenLanes(float metres) => points[NumberAhead(metres)] is { Lane: < 0, Number: 0 };

    int NumberAhead(float metres) => Math.Min(at + 1 + (int)(metres / Step), points.Count - 1);

    Vector3 RightAt(int number)
    {
        var along = points[number].Position - points[number - 1].Position;
        return along.X == 0 && along.Z == 0 ? default : Vector3.Normalize(new(along.Z, 0, -along.X));
    }

    /// <summary>Metres from a thing to where a driver goes from his place: straight to the line so far ahead, then along it.</summary>
    public float Distance(Vector3 thing, Vector3 place, float ahead, float beside)
    {
        Span<Vector2> line = stackalloc Vector2[Watched];
        line[0] = Flat(place);
        for (int i = 1; i < Watched; i++) line[i] = Flat(Ahead(ahead + (i - 1) * Step, beside));
        return Lines.Nearest(line, Flat(thing)).Away;
    }

    /// <summary>The place on the roads that it leads to, and the metres to there: less than none beyond it.</summary>
    public Vector3 Goal { get; private set; }
    public float ToGoal => (goal - at) * Step;

    /// <summary>Metres that are left of it.</summary>
    public float Rest => (points.Count - 1 - at) * Step;

    /// <summary>Whether it comes by a place.</summary>
    public bool Passes(Vector3 place, float near)
    {
        for (int i = at; i < points.Count; i++)
            if (Flat(points[i].Position - place).LengthSquared() < near * near) return true;
        return false;
    }

    /// <summary>The first point of a lane that lies so far ahead. What comes after it can be planned anew.</summary>
    public LaneStop? Fork(float metres)
    {
        for (int i = Math.Min(at + (int)(metres / Step), points.Count); i < points.Count; i++)
            if (points[i].Lane >= 0) return new(points[i].Lane, points[i].Number);
        return null;
    }

    /// <summary>km/h to go for now, so that the next bends are not met too fast; none while all is well.</summary>
    public float? BendSpeed(float kmh)
    {
        float speed = kmh / 3.6f, sight = speed * speed / (2 * Slows) + speed + Step;
        // Once off the gas it stays off until the bend: nobody pumps the pedals.
        float early = slows ? 1.7f * Step + speed * 0.6f : Step;
        float? asked = null;
        for (int i = at; i < points.Count && (i - at) * Step < sight; i++)
        {
            float pace = points[i].Pace, drop = MathF.Max(points[at].Position.Y - points[i].Position.Y, 0);
            float rolls = MathF.Sqrt(speed * speed + 2 * Gravity * drop);
            if (pace < (asked ?? speed * 1.1f) && Needs(rolls, pace) >= (i - at) * Step - early) asked = pace;
        }
        slows = asked is not null;
        return asked * 3.6f;
    }

    /// <summary>Metres to come down from one speed to another, with pedals that ease off towards the end.</summary>
    static float Needs(float speed, float pace)
    {
        if (speed <= pace) return 0;
        float late = MathF.Min(speed, 2 * pace), early = (speed * speed - late * late) / (2 * Slows);
        float time = pace / Slows * MathF.Log(MathF.Max((late - pace) / (0.12f * pace), 1));
        return early + time * pace + (late - pace) * pace / Slows + speed * 0.15f;
    }

    /// <summary>Cuts it at its fork, or drops it all, and goes on over these lanes.</summary>
    public void Lay(WayFinder finder, List<LaneStop> way, Vector3 place, bool goesOn)
    {
        int cut = goesOn ? points.FindIndex(at, point => point.Lane == way[0].Lane && point.Number == way[0].Point) : -1;
        if (cut < 0) (cut, at) = (0, 0);
        points.RemoveRange(cut, points.Count - cut);
        if (cut == 0) points.Add(new(place, -1, 0, float.MaxValue));
        for (int i = 0; i < way.Count; i++)
        {
            var lane = finder.Lanes[way[i].Lane];
            // To the end of the lane, or to where the next one beside it begins.
            bool last = i == way.Count - 1, stays = !last && way[i + 1].Lane == way[i].Lane && way[i + 1].Point >= way[i].Point;
            bool changes = !last && !stays && !lane.Connectors.Exists(to => to.To == way[i + 1].Lane && way[i + 1].Point == 0);
            int until = stays ? way[i + 1].Point - 1 : last || changes ? way[i].Point : lane.Points.Length - 1;
            for (int k = way[i].Point; k <= until; k++) To(finder.Line(way[i].Lane, k), way[i].Lane, k);
            if (!last && !stays && !changes) Over(lane.Connectors.Find(to => to.To == way[i + 1].Lane)!);
        }
        (goal, Goal) = (points.Count - 1, points[^1].Position);
        RunOn(finder, way[^1]);
        SetPaces(Math.Max(cut - 2 * Bend, 0));
    }

    /// <summary>Beyond the goal straight on, so that there is always something to look at.</summary>
    void RunOn(WayFinder finder, LaneStop goal)
    {
        (int number, int from) = (goal.Lane, goal.Point);
        for (int until = points.Count + Runs; ; from = 0)
        {
            var lane = finder.Lanes[number];
            for (int k = from; k < lane.Points.Length; k++) To(finder.Line(number, k), number, k);
            if (points.Count > until || lane.Connectors.Count == 0) return;
            var next = lane.Connectors.MinBy(way => way.Turn)!;
            Over(next);
            number = next.To;
        }
    }

    void Over(LaneConnector way)
    {
        foreach (var point in way.Points) To(point.Position, -1, 0);
    }

    /// <summary>In even steps, whatever the distance.</summary>
    void To(Vector3 place, int lane, int number)
    {
        var from = points[^1].Position;
        int steps = (int)MathF.Round(Vector3.Distance(from, place) / Step);
        for (int i = 1; i <= steps; i++)
            points.Add(new(Vector3.Lerp(from, place, i / (float)steps), i == steps ? lane : -1, number, float.MaxValue));
        if (steps == 0 && lane >= 0) points[^1] = points[^1] with { Lane = lane, Number = number };
    }

    void SetPaces(int from)
    {
        for (int i = from; i < points.Count; i++)
        {
            int before = Math.Max(i - Bend, 0), after = Math.Min(i + Bend, points.Count - 1);
            Vector2 a = Flat(points[i].Position - points[before].Position), b = Flat(points[after].Position - points[i].Position);
            if (a == default || b == default) continue;
            float turn = MathF.Abs(MathF.IEEERemainder(MathF.Atan2(b.X, b.Y) - MathF.Atan2(a.X, a.Y), MathF.Tau));
            if (turn <= 0.02f) continue;
            // No car turns in less than its circle: there it needs time for the wheel.
            float radius = (a.Length() + b.Length()) / 2 / turn;
            points[i] = points[i] with { Pace = MathF.Max(MathF.Sqrt(SideForce * radius) * MathF.Min(radius / Circle, 1), Slowest) };
        }
    }

    static Vector2 Flat(Vector3 v) => new(v.X, v.Z);
}
