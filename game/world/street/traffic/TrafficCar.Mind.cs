using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class TrafficCar
{
    const float StandsFor = 1.3f, StandsAt = 3;
    const float Calm = 3, Gap = 2.2f, Tight = 1, RoomToTurn = 7, Slice = 4, Polite = 8, Stuck = 20, Backwards = 1.2f;

    /// <summary>Leaves the middle of its lane from some point on, to the right.</summary>
    readonly record struct Swerve(float Before, float After, float From, float Over)
    {
        public float At(float along)
        {
            if (Over == 0) return 0;
            float t = Math.Clamp((along - From) / Over, 0, 1);
            return float.Lerp(Before, After, t * t * (3 - 2 * t));
        }
    }

    Swerve swerve;
    float waited, held, stood, still;
    bool backs;

    /// <summary>-1 turns left, 1 right.</summary>
    public int Turning { get; private set; }

    float Nose => Length / 2 - FrontAxle;

    /// <summary>Metres within which it can stop calmly, and some more.</summary>
    float Sight => 10 + Speed * Speed / (2 * Calm) + Speed;

    void Think()
    {
        wished = float.MaxValue;
        float sight = Sight;
        route.Extend(sight + 20);
        WatchTheWay(sight);
        var ahead = Hindrance(sight);
        if (ahead is { } hindrance)
        {
            // Whoever is so close falls back: two who change lanes would drive on side by side, one in the other.
            Allow(hindrance.Speed * MathF.Min(hindrance.Away / Tight, 1), hindrance.Away - (hindrance.Waits ? Gap : RoomToTurn));
            backs = Speed < 0.3f && hindrance.Away < RoomToTurn - 1 && (hindrance.Backs || !hindrance.Waits);
            if (backs && route.Along > 2 * Length && IsFreeBehind()) wished = -Backwards;
            else if (Speed < 0.3f && !hindrance.Waits) GoRound(hindrance.Away);
        }
        else backs = false;
        ChooseLane(ahead);
        if (Speed > 0.5f) waited = 0;
        still = Speed < 0.3f ? still + 0.1f : 0;
        if (swerve.After != 0)
        {
            wished = MathF.Min(wished, 7);
            if (route.Along > swerve.From + swerve.Over && IsFree(-Length - 4, 12, 0)) swerve = new(swerve.After, 0, route.Along, 14);
        }
        Turning = route.Next(28)?.Turn switch { Turn.Right => 1, Turn.Left => -1, _ => 0 };
        if (Turning == 0 && route.Along < swerve.From + swerve.Over) Turning = MathF.Sign(swerve.After - swerve.Before);
    }

    /// <summary>Lets the car come to a place ahead no faster than so.</summary>
    void Allow(float speed, float away) => wished = MathF.Min(wished, away <= 0.15f ? speed : MathF.Sqrt(speed * speed + 2 * Calm * away));

    /// <summary>Bends, reserved points, and junctions where others go first.</summary>
    void WatchTheWay(float sight)
    {
        float line = 0;
        foreach (var (way, begins) in route.Ahead())
        {
            if (begins > sight) return;
            if (way is JunctionWay over && !MayPass(over, begins - line - Nose, begins <= 0))
            {
                Allow(0, begins - line - Nose);
                return;
            }
            for (int i = way.After(MathF.Max(-begins, 0)); i < way.Points; i++)
            {
                float away = begins + way.AlongOf(i);
                if (away > sight) return;
                Allow(Pace(way, i), away);
                if (!way.IsReserved(i)) continue;
                Allow(0, away - Nose);
                return;
            }
            if (way is LaneRun lane) line = lane.StopsBefore;
        }
    }

    /// <param name="away">Of the stop line.</param>
    bool MayPass(JunctionWay over, float away, bool inside)
    {
        bool closed = over.IsClosed;
        if (over.Holders.Contains(this))
        {
            if (inside || !closed || away < Speed * Speed / (2 * Hardest * 0.7f)) return true;
            over.Holders.Remove(this);
            return false;
        }
        if (over.Impatient == this) over.Impatient = null;
        if (!inside && over.MustStop && (stood = Speed < 0.3f && away < StandsAt ? stood + 0.1f : 0) < StandsFor) return false;
        if (!inside && (closed || away > Claim(over) || !IsFirst(over.From) || !HasRoom(over.To))) return false;
        // Whoever can't use his turn must not close the junction for good.
        if (!inside && Array.Exists(over.Crossing, other => other.Holders.Exists(car => car.still < Stuck)
            || other.Impatient is { } first && first.held > held))
        {
            if (Speed < 0.5f && (held += 0.1f) > Polite) over.Impatient = this;
            return false;
        }
        (held, stood, still) = (0, 0, 0);
        over.Holders.Add(this);
        return true;
    }

    /// <summary>From how far it claims its way: main roads early, side roads at their line.</summary>
    float Claim(JunctionWay over) => over.Priority switch
    {
        Priority.First => 15 + Speed * Speed / (2 * Calm),
        Priority.Equal => 9 + Speed * 0.4f,
        _ => Speed < 2.5f ? 2 : 0,
    };

    /// <summary>Those behind must not close a junction that the first one waits for.</summary>
    bool IsFirst(LaneRun lane)
    {
        bool here = route.IsOn(lane);
        foreach (var other in All)
            if (other != this && !other.Loose && other.route.IsOn(lane) && (!here || other.route.AlongHere > route.AlongHere)
                && other.route.Next(float.MaxValue)?.Holders.Contains(other) != true) return false;
        return true;
    }

    /// <summary>Nobody stops on a junction.</summary>
    bool HasRoom(LaneRun lane)
    {
        foreach (var other in All)
            if (other != this && other.Speed < 2 && !other.Loose && other.route.Lane == lane
                && Vector3.DistanceSquared(other.Object.Position, lane.First) < Sq(Length / 2 + other.Length / 2 + 4)) return false;
        return true;
    }

    static float Sq(float v) => v * v;

    /// <param name="Waits">It will go on by itself.</param>
    /// <param name="Backs">It needs more room before it.</param>
    readonly record struct Obstacle(float Away, float Speed, bool Waits, bool Backs = false);

    /// <summary>The next thing that could be hit, from the bumper on.</summary>
    Obstacle? Hindrance(float sight)
    {
        for (float from = 0; from < sight; from += Slice)
        {
            var (middle, way, rotation) = SliceAt(from);
            Obstacle? nearest = null;
            foreach (var solid in Physics.InBox(middle, new(Width + 0.3f, 1, Slice), rotation, except: body))
                if (solid.Body is { } other)
                {
                    var (low, high) = solid.Bounds;
                    Vector3 half = (high - low) / 2, to = (low + high) / 2 - middle;
                    float away = MathF.Max(from + Slice / 2 + Vector3.Dot(to, way) - MathF.Abs(half.X * way.X) - MathF.Abs(half.Z * way.Z), 0);
                    if (nearest is null || away < nearest.Value.Away)
                        nearest = Meet(other, away, way);
                }
            foreach (var walker in OnFoot.All)
            {
                var to = walker.Object.Position - middle;
                float along = Vector3.Dot(to, way);
                if (MathF.Abs(along) > Slice / 2 || (to with { Y = 0 } - way * along).Length() > Width / 2 + 0.7f || MathF.Abs(to.Y) > 3) continue;
                float away = from + Slice / 2 + along - 1;
                if (nearest is null || away < nearest.Value.Away) nearest = new(away, 0, true);
            }
            if (nearest is not null) return nearest;
        }
        return Crossing();
    }

    /// <summary>Whoever comes the other way does not go on by himself: one of both has to make room.</summary>
    static Obstacle Meet(RigidBody other, float away, Vector3 way)
    {
        bool follows = other.Object.Get<TrafficCar>() is { Loose: false } && Vector3.Dot(other.Object.Forward, way) > -0.7f;
        return new(away, MathF.Max(Vector3.Dot(other.Velocity, way), 0), follows, follows && other.Object.Get<TrafficCar>()!.backs);
    }

    bool IsFreeBehind()
    {
        var middle = Object.Position - Object.Forward * (Length / 2 + Slice / 2 + 0.3f) + Vector3.UnitY * 0.3f;
        return !Physics.InBox(middle, new(Width, 1, Slice), Object.Rotation, except: body).Exists(solid => solid.Body is not null);
    }

    /// <summary>A player who will be on the way when this car comes there.</summary>
    Obstacle? Crossing()
    {
        foreach (var car in VHC_SceneManager.Instance?.Driving ?? [])
        {
            var speed = car.Rigid.Velocity;
            if (speed.LengthSquared() < 9 || Vector3.DistanceSquared(car.Object.Position, Object.Position) > Sq(60)) continue;
            for (float seconds = 0.4f; seconds < 2; seconds += 0.4f)
            {
                float away = Speed * seconds;
                var (middle, way, _) = SliceAt(away);
                if (MathF.Abs(Vector3.Dot(way, speed)) < speed.Length() * 0.7f
                    && Vector3.DistanceSquared(middle, car.Object.Position + speed * seconds) < 9) return new(away, 0, true);
            }
        }
        return null;
    }

    (Vector3 Middle, Vector3 Way, Quaternion Rotation) SliceAt(float from, float? beside = null)
    {
        float begin = route.Along + Nose + from;
        Vector3 a = beside is null ? On(begin).Position : route.At(begin).Position,
            b = beside is null ? On(begin + Slice).Position : route.At(begin + Slice).Position;
        var way = b - a;
        way = way.LengthSquared() > 0.01f ? Vector3.Normalize(way) : Object.Forward;
        return ((a + b) / 2 + new Vector3(way.Z, 0, -way.X) * (beside ?? 0) + Vector3.UnitY * 0.95f, way, Euler.Along(way));
    }

    bool IsFree(float from, float to, float beside)
    {
        for (float at = from; at < to; at += Slice)
        {
            var (middle, _, rotation) = SliceAt(at, beside);
            if (Physics.InBox(middle, new(Width + 0.5f, 1, Slice), rotation, except: body).Exists(solid => solid.Body is not null)) return false;
        }
        return true;
    }

    /// <summary>Whatever stands on the lane for long is passed on the side that is free.</summary>
    void GoRound(float away)
    {
        const float lane = 3.3f, oncoming = 55;
        // Near a junction it may only be the queue.
        float patience = route.Next(45) is null ? 4 : 25;
        if ((waited += 0.1f) < patience) return;
        waited = patience - 1;
        var here = route.Lane;
        bool inner = here.Lane.Number == 0, outer = here.Lane.Number == here.Strip.Lanes(here.Lane.Way) - 1;
        float? side = MathF.Abs(swerve.At(route.Along)) > 1 && IsFree(0, away + 14, 0) ? 0
            : (!inner || RoadSizes.Median(here.Strip.Edge) == 0) && IsFree(-4, inner ? oncoming : away + 14, -lane) ? -lane
            : (!outer || here.Strip.Parking) && IsFree(-4, away + 14, lane) ? lane : null;
        if (side is not { } way) return;
        float aside = swerve.At(route.Along);
        if (!PlayerSpawner.IsDrivenOver(Object.Position + (way - aside) * Object.Right)) swerve = new(aside, way, route.Along, away + 2);
    }
}
