using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A lively drive: up to 30 m/s, hard braking, bends of 30 m, a stop now and then.</summary>
public sealed class Drive
{
    const double Step = 1 / 240.0;

    readonly List<Motion> way = [];

    public Drive(double seconds)
    {
        Vector3 position = default;
        float speed = 0, heading = 0, turning = 0;
        for (double time = 0; time < seconds; time += Step)
        {
            float wanted = (time % 20) switch { < 6 => 30, < 9 => 12, < 14 => 22, < 17 => 0, _ => 8 };
            speed += Math.Clamp(wanted - speed, -8 * (float)Step, 4 * (float)Step);
            float bend = (time % 7) switch { < 2 => 0, < 4 => 1, < 5 => -1, _ => 0.3f } * Math.Min(speed / 12, 6 / Math.Max(speed, 1));
            turning += Math.Clamp(bend - turning, -2 * (float)Step, 2 * (float)Step);
            heading += turning * (float)Step;
            var velocity = new Vector3(MathF.Sin(heading), 0, MathF.Cos(heading)) * speed;
            position += velocity * (float)Step;
            way.Add(new(position, Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading), velocity));
        }
    }

    public Motion At(double time) => way[Math.Clamp((int)(time / Step), 0, way.Count - 1)];

    /// <summary>How far a place lies from where the car was during the last second.</summary>
    public float Aside(Vector3 place, double time)
    {
        float nearest = float.MaxValue;
        for (int i = Math.Max(0, (int)((time - 1) / Step)); i <= Math.Min(way.Count - 1, (int)(time / Step)); i++)
            nearest = Math.Min(nearest, Vector3.Distance(place, way[i].Position));
        return nearest;
    }
}
