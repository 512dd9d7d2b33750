using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>How all who follow waypoints move.</summary>
readonly record struct Walk(float Speed)
{
    public const float Usual = 2;
    const float Turning = 7, Arrived = 1;

    /// <summary>Tells whether the waypoint is reached.</summary>
    public bool Towards(SceneObject walker, List<SceneObject> waypoints, int index)
    {
        if (index > 0 && waypoints[index - 1].Get<Crossing>() is { IsOpen: false }) return false;
        Vector3 place = walker.Position, to = waypoints[index].Position, way = to - place;
        float length = way.Length(), step = Speed * Clock.Delta;
        place = length <= step ? to : place + way * (step / length) + OnFoot.RoundOthers(walker, place, way);
        way = to - place;
        var rotation = way.LengthSquared() < 1e-6f ? walker.Rotation
            : Quaternion.Slerp(walker.Rotation, Euler.Along(way with { Y = 0 }), MathF.Min(Turning * Clock.Delta, 1));
        walker.WorldPose = walker.WorldPose with { Position = place, Rotation = rotation };
        return way.Length() < Arrived;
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
