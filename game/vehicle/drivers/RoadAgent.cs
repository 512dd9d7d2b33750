using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Knows the way over the roads to a destination, and tells in which direction to drive.</summary>
public sealed class RoadAgent : Component
{
    // A car looks ahead as far as it turns in: its steering then leads it onto the line without swinging.
    const float Looks = 4.5f, LooksPerSpeed = 0.5f, Lost = 9, Straight = 18, Fork = 12, ForkPerSpeed = 1;
    const float SameGoal = 7, Glance = 0.4f, Patience = 1;

    /// <summary>Metres a second by which a chaser surely slows down each second.</summary>
    public const float Brakes = 5;

    /// <summary>Metres from the middle of a car's way within which it hits a thing, and from which on it passes well clear of it.</summary>
    const float Touches = 0.9f, Clear = 1.2f;

    readonly RoadWay way = new();
    readonly Passing passing;
    Vector3? destination, beyond;
    Vector3 planned;
    double plannedAt = double.NegativeInfinity;
    float sight, turn;

    public RoadAgent() => passing = new(way);

    /// <summary>Without roads all ground is one.</summary>
    public bool IsOnRoad => WayFinder.Current is null || !way.Empty && way.Away < Lost;

    /// <param name="then">Where it will go from there; none when it ends there.</param>
    public void Lead(Vector3 to, Vector3? then = null)
    {
        if (destination == to && beyond == then) return;
        bool moves = destination is not null && beyond is null && then is null;
        (destination, beyond) = (to, then);
        // Whoever is chased mostly drives where the way leads anyhow.
        if (!moves || Clock.Time - plannedAt > Glance && !way.Passes(to, SameGoal) && !IsAside) Plan(WayFinder.Current);
    }

    /// <summary>What it is after stands too far off the roads to go there.</summary>
    bool IsAside => !way.Empty && destination is { } to && Vector3.Distance(to, planned) < SameGoal && Vector3.Distance(to, way.Goal) > Straight;

    /// <summary>No road comes nearer to whom it is after: there it waits for him.</summary>
    public bool Waits => beyond is null && IsAside && way.ToGoal <= RoadWay.Step + Pace * Pace / (2 * Brakes);

    /// <summary>Where to go from here, at a metre a second.</summary>
    public Vector3 DesiredVelocity
    {
        get
        {
            var place = Object.Position;
            if (WayFinder.Current is { } finder) Keep(finder, place);
            if (LeavesRoad) return Turned((destination ?? place + Object.Forward) - place);
            sight = way.InSight(Looks + LooksPerSpeed * Pace);
            passing.Look(place, sight, car, way.Lane >= 0 ? WayFinder.Current?.Lanes[way.Lane] : null);
            var wanted = Turned(way.Ahead(sight, passing.Beside) - place);
            turn = MathF.Abs(Vector3.Dot(wanted, Object.Right));
            return wanted;
        }
    }

    /// <summary>Metres a second at which a car can turn in to where it wants to go.</summary>
    float TurnPace => MathF.Sqrt(RoadWay.SideForce * sight / (2 * turn));

    /// <summary>To pass somebody.</summary>
    public bool IsOnOtherSide => passing.Beside < -1;

    /// <summary>Without a way it goes straight for its goal, and so it does from the end of the way.</summary>
    bool LeavesRoad => way.Empty || destination is { } near && beyond is null && Vector3.Distance(near, Object.Position) < Straight;

    /// <summary>From 0 for what only stands beside the way to 1 for what a car would hit.</summary>
    public float Blocks(Vector3 thing) =>
        LeavesRoad ? 1 : Math.Clamp((Clear - way.Distance(thing, Object.Position, sight, passing.Beside)) / (Clear - Touches), 0, 1);

    RigidBody? car { get => field.Live() ?? (field = Object.GetAbove<RigidBody>()); set; }
    float Pace => car?.Velocity.Length() ?? 0;

    /// <summary>km/h that the next bend asks for, or what stands in the way; none on a free road.</summary>
    /// <param name="pushes">He clears his way by himself.</param>
    public float? FittingSpeed(float kmh, bool pushes)
    {
        if (way.Empty) return null;
        float? bend = way.BendSpeed(kmh);
        float room = LeavesRoad || pushes ? float.MaxValue : MathF.Min(passing.Pace, TurnPace) * 3.6f;
        return room < MathF.Min(kmh * 1.1f, bend ?? float.MaxValue) ? room : bend;
    }

    /// <summary>A car cannot turn on the spot: what lies behind it is at its side.</summary>
    Vector3 Turned(Vector3 to)
    {
        Vector3 forward = Object.Forward with { Y = 0 }, right = Object.Right with { Y = 0 };
        to.Y = 0;
        if (Vector3.Dot(to, forward) < 0) to = right * (Vector3.Dot(to, right) < 0 ? -1 : 1);
        return to == default ? forward : Vector3.Normalize(to);
    }

    void Keep(WayFinder finder, Vector3 place)
    {
        if (!way.Empty) way.Follow(place);
        bool lost = way.Empty || way.Away > Lost || way.Rest < RoadWay.Step * 4;
        if (lost && Clock.Time - plannedAt > Patience) Plan(finder);
    }

    void Plan(WayFinder? finder)
    {
        if (finder is null) return;
        (plannedAt, planned) = (Clock.Time, destination ?? default);
        var place = Object.Position;
        var fork = way.Empty || way.Away > Lost ? null : way.Fork(Fork + ForkPerSpeed * Pace);
        List<LaneStop> starts = fork is { } on ? [on, .. finder.Back(on)]
            : [.. finder.Near(place, 5).Select(stop => stop with { Cost = stop.Cost + Turning(finder, stop) })];
        var first = destination is { } to ? finder.Near(to, SameGoal) : starts;
        if (finder.Find(starts, first, beyond is { } then ? finder.Near(then, SameGoal) : null) is { } found)
            way.Lay(finder, found, place, fork is not null);
    }

    /// <summary>What it is worth not to begin with a turn.</summary>
    float Turning(WayFinder finder, LaneStop stop)
    {
        var points = finder.Lanes[stop.Lane].Points;
        int next = Math.Min(stop.Point + 1, points.Length - 1);
        var along = points[next].Position - points[Math.Max(next - 1, 0)].Position;
        return 60 * (1 - Vector3.Dot(Vector3.Normalize(along), Object.Forward));
    }
}
