using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Glides from waypoint to waypoint and turns with the way.</summary>
public abstract class GlidingArrow : Component
{
    const float Near = 1;

    public IReadOnlyList<SceneObject> waypoints { get; set; } = [];
    public float moveSpeed = 1, rotateSpeed = 7;

    protected int At { get; set; }

    protected override void OnStarted()
    {
        if (At < waypoints.Count) Stand(At);
    }

    protected void Stand(int waypoint)
    {
        Object.Position = waypoints[waypoint].Position;
        if (waypoint + 1 < waypoints.Count) Object.Rotation = Euler.Along(waypoints[waypoint + 1].Position - Object.Position);
    }

    /// <summary>Past the last waypoint.</summary>
    protected abstract void Arrive();

    protected override void OnLateFrame()
    {
        if (At >= waypoints.Count)
        {
            Arrive();
            return;
        }
        var way = waypoints[At].Position - Object.Position;
        float left = way.Length(), step = MathF.Min(moveSpeed * Clock.Delta, left);
        if (left > 0.001f)
        {
            Object.Position += way * (step / left);
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Euler.Along(way), Math.Clamp(rotateSpeed * Clock.Delta, 0, 1));
        }
        if (left - step < Near) At++;
    }
}

/// <summary>Vanishes at the end of its path.</summary>
public sealed class ArrowPathFollower : GlidingArrow
{
    protected override void Arrive() => Object.Destroy();
}

/// <summary>Begins again from the first waypoint.</summary>
public sealed class ArrowFollowRepeatly : GlidingArrow
{
    public int startIndex { get => At; set => At = value; }

    public ArrowFollowRepeatly() => moveSpeed = 6;

    protected override void Arrive()
    {
        if (waypoints.Count == 0) return;
        Stand(0);
        At = 1;
    }
}
