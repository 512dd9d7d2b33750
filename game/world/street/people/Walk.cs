using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>How all who follow waypoints move.</summary>
readonly record struct Walk(float Speed)
{
    public const float Usual = 2;
    const float Turning = 7, Arrived = 1, Returns = 3, Strays = 0.45f, FallsBack = 0.6f;

    /// <summary>Tells whether the waypoint is reached.</summary>
    public bool Towards(SceneObject walker, List<SceneObject> waypoints, int index)
    {
        if (index > 0 && waypoints[index - 1].Get<Crossing>() is { IsOpen: false }) return false;
        Vector3 place = walker.Position, to = waypoints[index].Position, way = to - place;
        float length = way.Length(), step = Speed * Clock.Delta * (OnFoot.IsAtTheBackOfOthers(walker, place, way) ? FallsBack : 1);
        if (length <= step) place = to;
        else
        {
            // Whoever had to step aside comes back to his path: beside it cars may drive.
            var path = index > 0 ? Nearest(waypoints[index - 1].Position, to, place) : place;
            var ahead = index > 0 ? Vector3.Lerp(path, to, MathF.Min(Returns / MathF.Max(Vector3.Distance(path, to), 0.1f), 1)) - place : way;
            var aside = OnFoot.RoundOthers(walker, place, way);
            if (Vector3.Dot(place - path, aside) > 0) aside *= Math.Clamp((Strays - Vector3.Distance(place, path)) / OnFoot.Softly, 0, 1);
            if (ahead.LengthSquared() > 1e-4f) place += Vector3.Normalize(ahead) * step;
            place += aside;
        }
        way = to - place;
        var rotation = way.LengthSquared() < 1e-6f ? walker.Rotation
            : Quaternion.Slerp(walker.Rotation, Euler.Along(way with { Y = 0 }), MathF.Min(Turning * Clock.Delta, 1));
        walker.WorldPose = walker.WorldPose with { Position = place, Rotation = rotation };
        return way.Length() < Arrived;
    }

    static Vector3 Nearest(Vector3 from, Vector3 to, Vector3 place)
    {
        var line = to - from;
        return from + line * Math.Clamp(Vector3.Dot(place - from, line) / MathF.Max(line.LengthSquared(), 1e-4f), 0, 1);
    }
}

/// <summary>A kerb at which one waits until the cars have red for long enough, or none comes.</summary>
public sealed class Crossing : Component
{
    const float Margin = 1, Sight = 80, Stands = 0.5f;

    public required LaneTrafficLight? Light { get => field.Live(); init; }

    /// <summary>Metres of road to cross.</summary>
    public required float Width { get; init; }

    float Seconds => Width / Walk.Usual + Margin;

    public bool IsOpen => Light is null ? IsClear : Light.SecondsOfRed > Seconds;

    /// <summary>Whoever stands before the crossing lets people go first.</summary>
    bool IsClear
    {
        get
        {
            for (int i = 0; i < Physics.Bodies.Count; i++)
            {
                var car = Physics.Bodies[i];
                var to = Object.Position - car.Object.Position;
                float away = to.Length(), comes = Vector3.Dot(car.Velocity, to) / MathF.Max(away, 0.1f);
                if (away < Sight && comes > Stands && away - Width < comes * Seconds && car.Object.Get<IOnFoot>() is null) return false;
            }
            return true;
        }
    }
}
