using System.Numerics;
using Jitter2.LinearMath;

namespace Quarv.Engine;

/// <summary>
/// The wheels of one body. All tyres answer to the same speeds and push together; one after the other would pull the body aside.
/// </summary>
sealed class RunningGear(RigidBody body)
{
    const float AnchorSpeed = 0.5f, AnchorReach = 0.02f, AnchorPull = 0.2f;
    const float Strong = 1e6f;
    const float LargestKerbRise = 0.035f;
    const float BumpStopFrom = 0.82f, BumpStopStiffness = 7;

    static readonly List<RunningGear> all = [];

    public readonly List<Wheel> Wheels = [];
    public bool Unweighed = true;
    Vector3[] pushes = [];
    float mass, torquesAsleep;
    int standing;

    public RigidBody Body => body;

    public static RunningGear Of(RigidBody body)
    {
        foreach (var gear in all)
            if (gear.Body == body)
                return gear;
        RunningGear added = new(body);
        all.Add(added);
        return added;
    }

    public static void Begin() => all.Clear();

    public static void StepAll()
    {
        foreach (var gear in all) gear.Step(Clock.Step);
    }

    public void Remove(Wheel wheel)
    {
        Wheels.Remove(wheel);
        Unweighed = true;
        if (Wheels.Count == 0) all.Remove(this);
    }

    void Step(float seconds)
    {
        if (body.Handle is null || Sleeps()) return;
        if (Unweighed || mass != body.Mass) Weigh();
        ref var data = ref body.Handle.Data;
        Quaternion rotation = data.Orientation;
        var origin = (Vector3)data.Position - Vector3.Transform(body.LocalCenter, rotation);
        Vector3 up = Vector3.Transform(Vector3.UnitY, rotation);
        Vector3 speedBefore = data.Velocity, turnBefore = data.AngularVelocity;

        standing = 0;
        foreach (var wheel in Wheels) FindGround(wheel, origin + Vector3.Transform(wheel.Mount, rotation), up, seconds);
        foreach (var wheel in Wheels)
            if (wheel.Grounded) wheel.Touch.Force = Load(wheel, up);
        foreach (var wheel in Wheels)
            if (wheel.Grounded) Push(up * (wheel.Touch.Force * seconds), wheel.Touch.Point);

        if (pushes.Length < Wheels.Count) pushes = new Vector3[Wheels.Count];
        for (int i = 0; i < Wheels.Count; i++)
            if (Wheels[i].Grounded) pushes[i] = Grip(Wheels[i], rotation, speedBefore, turnBefore, seconds);
            else Tyre.SpinFreely(Wheels[i], Wheels[i].Radius * Wheels[i].Scale, seconds);
        for (int i = 0; i < Wheels.Count; i++)
            if (Wheels[i].Grounded) Push(pushes[i], Wheels[i].Touch.Point);
        foreach (var wheel in Wheels) wheel.Turned = (wheel.Turned + wheel.Spin * seconds) % MathF.Tau;
    }

    /// <summary>What the driver does wakes a resting car.</summary>
    bool Sleeps()
    {
        float torques = 0;
        foreach (var wheel in Wheels) torques += MathF.Abs(wheel.MotorTorque) * 3 + MathF.Min(wheel.BrakeTorque, Strong) + wheel.SteerAngle * 0.1f;
        if (!body.Asleep) torquesAsleep = torques;
        else if (MathF.Abs(torques - torquesAsleep) < 0.5f) return true;
        else body.Wake();
        return false;
    }

    /// <summary>Shares the weight among the wheels so that the body would stand level.</summary>
    void Weigh()
    {
        (Unweighed, mass) = (false, body.Mass);
        float center = body.LocalCenter.Z, count = Wheels.Count, sum = 0, squares = 0;
        foreach (var wheel in Wheels)
        {
            float arm = wheel.Mount.Z - center;
            sum += arm;
            squares += arm * arm;
        }
        float spread = squares - sum * sum / count, weight = mass * -Physics.Gravity.Y;
        foreach (var wheel in Wheels)
        {
            float arm = wheel.Mount.Z - center;
            float share = 1 / count - (spread < 1e-3f ? 0 : (arm - sum / count) * sum / count / spread);
            wheel.StandingLoad = wheel.Load ?? weight * MathF.Max(share, 0.02f);
        }
    }

    void FindGround(Wheel wheel, Vector3 from, Vector3 up, float seconds)
    {
        float reach = wheel.Travel + wheel.Radius * wheel.Scale, before = wheel.Compression;
        bool stood = wheel.Grounded;
        wheel.CompressionBefore = before;
        wheel.Grounded = Physics.Ray(from, -up, out var hit, reach, except: body, passes: true);
        if (!wheel.Grounded)
        {
            wheel.Compression = MathF.Max(0, before - 2 * seconds);
            return;
        }
        standing++;
        var normal = Vector3.Dot(hit.Normal, up) < 0.2f ? up : hit.Normal;
        (wheel.Touch.Collider, wheel.Touch.Point, wheel.Touch.Normal) = (hit.Collider, hit.Point, normal);
        wheel.Compression = MathF.Min(reach - hit.Distance, wheel.Travel * 1.3f);
        if (!stood) return;
        // A tyre rolls up a kerb; the ray jumps. Slopes are no jump: their rise follows from the normal.
        float rise = -Vector3.Dot(SpeedAt(hit.Point), normal) / Vector3.Dot(normal, up) * seconds;
        wheel.Compression = MathF.Min(wheel.Compression, MathF.Max(0, before + rise) + LargestKerbRise);
    }

    float Load(Wheel wheel, Vector3 up)
    {
        float load = wheel.StandingLoad + wheel.Spring * (wheel.Compression - (1 - wheel.Rest) * wheel.Travel);
        load += wheel.Spring * BumpStopStiffness * MathF.Max(0, wheel.Compression - BumpStopFrom * wheel.Travel);
        return MathF.Max(0, load - wheel.Damper * Vector3.Dot(SpeedAt(wheel.Touch.Point), up));
    }

    Vector3 Grip(Wheel wheel, Quaternion rotation, Vector3 speedBefore, Vector3 turnBefore, float seconds)
    {
        ref var touch = ref wheel.Touch;
        var (sin, cos) = MathF.SinCos(wheel.SteerAngle * MathF.PI / 180);
        Vector3 side = Vector3.Transform(new(cos, 0, -sin), rotation);
        Vector3 forward = Vector3.Normalize(Vector3.Cross(side, touch.Normal));
        side = Vector3.Cross(touch.Normal, forward);

        var velocity = SpeedAt(touch.Point) + Physics.Gravity * seconds;
        float along = Vector3.Dot(velocity, forward), across = Vector3.Dot(velocity, side);
        float speed = MathF.Sqrt(along * along + across * across);
        if (speed < AnchorSpeed)
        {
            // Remembers how far a standing tyre was pushed, and pulls it back: without it cars creep down slopes.
            var moved = (speedBefore + Vector3.Cross(turnBefore, touch.Point - Middle)) * seconds;
            bool locked = wheel.Spin == 0 && wheel.BrakeTorque > 0;
            wheel.Anchor.X = Math.Clamp(wheel.Anchor.X + Vector3.Dot(moved, side), -AnchorReach, AnchorReach);
            wheel.Anchor.Y = locked ? Math.Clamp(wheel.Anchor.Y + Vector3.Dot(moved, forward), -AnchorReach, AnchorReach) : 0;
            across += AnchorPull * wheel.Anchor.X / seconds;
            along += AnchorPull * wheel.Anchor.Y / seconds;
        }
        else wheel.Anchor = Vector2.Zero;

        float radius = wheel.Radius * wheel.Scale, brake = wheel.BrakeTorque + touch.Force * wheel.Damping * radius, held = touch.Force * wheel.Grip;
        float forwardForce = Tyre.Forward(wheel, radius, held, along, Give(touch.Point, forward) * seconds, brake, seconds);
        float sideForce = Tyre.Sideways(wheel, held, across, speed, Give(touch.Point, side) * seconds);
        return (forward * forwardForce + side * sideForce) * seconds;
    }

    Vector3 Middle => body.Handle!.Data.Position;

    Vector3 SpeedAt(Vector3 point)
    {
        ref var data = ref body.Handle!.Data;
        return (Vector3)data.Velocity + Vector3.Cross(data.AngularVelocity, point - (Vector3)data.Position);
    }

    /// <summary>Leaves the sleep timer alone, so that a parked car falls asleep on its springs.</summary>
    void Push(Vector3 impulse, Vector3 at)
    {
        if (body.Kinematic) return;
        ref var data = ref body.Handle!.Data;
        data.Velocity += JVector.Multiply(impulse, data.InverseMassVector);
        data.AngularVelocity += JVector.Transform(Vector3.Cross(at - (Vector3)data.Position, impulse), data.InverseInertiaWorld);
    }

    /// <summary>How easily the body gives way at a point while all standing wheels push alike.</summary>
    float Give(Vector3 point, Vector3 way)
    {
        if (body.Kinematic) return 0;
        ref var data = ref body.Handle!.Data;
        JVector arm = Vector3.Cross(point - (Vector3)data.Position, way);
        return standing * (1 / body.Mass + JVector.Dot(JVector.Transform(arm, data.InverseInertiaWorld), arm));
    }
}
