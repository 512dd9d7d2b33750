using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Finds room beside what stands or creeps in a driver's way, and how fast he may come up to it.</summary>
public sealed class Passing(RoadWay way)
{
    const float Every = 0.1f, Ball = 1.15f, Spare = 0.8f, Piece = 7.5f, Least = 12, PerSpeed = 1.6f, FartherLeft = 2.5f;

    /// <summary>Metres of free road that a metre to the side, and leaving the line or changing sides, have to be worth.</summary>
    const float ForSide = 2, ForChange = 4;

    // What moves is worth seconds of its way; then metres, and how hard one brakes.
    const float Follows = 0.8f, Oncoming = 3, Gap = 4, Slows = 3, Creeps = 2.5f;

    // Of those who cross: metres a second, and metres.
    const float Slow = 3, Around = 45, Near = 3.2f;

    static uint Things => Layers.Visible & ~(1u << GameLayers.Road);

    static readonly float[] sides = [0, -0.8f, 0.8f, -1.6f, -3.2f, 3.2f];

    double lookedAt = double.NegativeInfinity;

    /// <summary>Metres to the right of the way.</summary>
    public float Beside { get; private set; }

    /// <summary>Metres a second.</summary>
    public float Pace { get; private set; } = float.MaxValue;

    /// <param name="ahead">Metres to where he comes back onto his line.</param>
    /// <param name="lane">The road is as wide as there.</param>
    public void Look(Vector3 from, float ahead, RigidBody? car, TrafficLane? lane)
    {
        if (Clock.Time - lookedAt < Every) return;
        lookedAt = Clock.Time;
        float sight = Least + PerSpeed * (car?.Velocity.Length() ?? 0), was = Beside, most = float.MinValue;
        var (left, right) = Room(lane);
        foreach (float beside in sides)
        {
            if (beside < -left || beside > right) continue;
            var (free, speed) = Free(from, ahead, sight, beside, car);
            float worth = MathF.Min(free + speed * (speed < 0 ? Oncoming : Follows), sight) - ForSide * MathF.Abs(beside)
                - (beside == was || beside == 0 ? 0 : ForChange);
            if (worth > most) (most, Beside, Pace) = (worth, beside, free < sight ? ComingUp(free, speed) : float.MaxValue);
            if (beside == 0 && free >= sight) break;
        }
        if (car is not null) Pace = MathF.Min(Pace, ComingUp(Crossing(from, car), 0));
    }

    /// <summary>Metres to both sides, over all lanes that no island divides.</summary>
    static (float Left, float Right) Room(TrafficLane? lane)
    {
        if (lane?.Strip is not { } road) return (Spare, Spare);
        float wide = RoadSizes.Lane(road.Edge.Kind);
        int left = lane.Number + (RoadSizes.Median(road.Edge) > 0 ? 0 : road.Lanes(-lane.Way)), right = road.Lanes(lane.Way) - 1 - lane.Number;
        return (left * wide + Spare, right * wide + Spare);
    }

    /// <summary>Metres a second at which one can still brake behind somebody so far ahead.</summary>
    static float ComingUp(float free, float speed) => MathF.Max(MathF.Max(speed, 0) + MathF.Sqrt(2 * Slows * MathF.Max(free - Gap, 0)), Creeps);

    /// <summary>
    /// Metres to where somebody crosses the way just when he comes there. Who turns at a junction brakes for him, and else the faster of two.
    /// </summary>
    float Crossing(Vector3 from, RigidBody car)
    {
        const float step = 0.3f, ahead = 2.1f, across = 0.7f;
        float pace = car.Velocity.Length();
        if (pace < Slow) return float.MaxValue;
        foreach (var other in Physics.Bodies)
        {
            var velocity = other.Velocity;
            float speed = velocity.Length();
            if (other == car || speed < Slow || Vector3.DistanceSquared(other.Object.Position, from) > Around * Around) continue;
            Vector3 mine = from, apart = from - other.Object.Position;
            for (float seconds = step; seconds < ahead; seconds += step)
            {
                Vector3 next = way.Ahead(pace * seconds, Beside), then = next - other.Object.Position - velocity * seconds, along = next - mine;
                float far = MathF.Max(along.Length(), 0.01f);
                bool turns = way.IsBetweenLanes(pace * seconds) && Vector3.Dot(along, car.Velocity) < across * far * pace;
                if ((turns || speed <= pace) && MathF.Abs(Vector3.Dot(along, velocity)) < across * far * speed
                    && Lines.Nearest([Flat(apart), Flat(then)], default).Away < Near)
                    return pace * (seconds - step);
                (mine, apart) = (next, then);
            }
        }
        return float.MaxValue;
    }

    static Vector2 Flat(Vector3 at) => new(at.X, at.Z);

    /// <summary>Metres, up to where he sees, and how fast what is there goes the same way.</summary>
    (float Metres, float Speed) Free(Vector3 from, float ahead, float sight, float beside, RigidBody? car)
    {
        // To the left one may meet others.
        float farthest = beside < 0 ? sight * FartherLeft : sight;
        for (float gone = 0; gone < farthest; ahead += Piece)
        {
            var to = way.Ahead(ahead, beside) + Vector3.UnitY * VHC_CarControllerV3.RootHeight;
            float length = Vector3.Distance(from, to);
            if (length < 0.1f) break;
            if (Physics.Sphere(from, Ball, to - from, out var hit, length, Things, car))
                return (gone + hit.Distance, Vector3.Dot(hit.Collider.Body?.Velocity ?? default, (to - from) / length));
            (gone, from) = (gone + length, to);
        }
        return (farthest, 0);
    }
}
