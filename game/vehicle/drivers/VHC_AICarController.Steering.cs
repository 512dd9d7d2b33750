using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public partial class VHC_AICarController
{
    const float StandsBelow = 5, RollsFrom = 25, StuckFor = 2, BacksUntil = 4, Insists = 4, RollsBackFrom = 1.5f, BacksAt = 20, Yields = 3,
        Again = 1.5f;

    // How a chaser brakes in bends: how soon, how hard at most, and from which steering on.
    public float brakeEPS = 1, brakeInputEPSMax = 5, steerAngleMax = 0.1f;

    bool missesPath;
    int backed;
    float backsFor = BacksUntil;
    double backedAt = double.NegativeInfinity;

    /// <summary>Finds the way, and what pedals and wheel it takes.</summary>
    protected virtual void Navigation()
    {
        if (!(_AIType == AIType.FollowWaypoints ? FollowWaypoints() : Chase()))
        {
            Stop();
            return;
        }
        Vector3 wanted = Vector3.Transform(navigator.DesiredVelocity, Quaternion.Conjugate(Object.Rotation));
        float steer = Math.Clamp(1.5f * wanted.X, -1, 1);
        gasInput = Gas(steer);
        steerInput = Steer(steer);
        brakeInput = Brake();
    }

    /// <summary>Heads for the next waypoint; false without a path.</summary>
    protected bool FollowWaypoints()
    {
        if (waypointsContainer is not { } path)
        {
            if (!missesPath) Log.Error("Waypoints Container Couldn't Found!");
            missesPath = true;
            return false;
        }
        missesPath = false;
        if (path.waypoints.Count == 0) return false;
        currentWaypoint = Math.Min(currentWaypoint, path.waypoints.Count - 1);
        var next = path.waypoints[currentWaypoint].Position;
        if (navigator.IsOnRoad) navigator.Lead(next, path.waypoints[(currentWaypoint + 1) % path.waypoints.Count].Position);
        var away = next - Object.Position;
        if (new Vector2(away.X, away.Z).Length() >= nextWaypointPassRadius) return true;
        currentWaypoint++;
        totalWaypointPassed++;
        if (currentWaypoint < path.waypoints.Count) return true;
        currentWaypoint = 0;
        lap++;
        return true;
    }

    /// <summary>Heads for the target; false without one, and where it can only wait for him.</summary>
    protected bool Chase()
    {
        if (targetChase is not { } target) return false;
        if (navigator.IsOnRoad) navigator.Lead(target.Position);
        return !navigator.Waits;
    }

    /// <summary>km/h that a brake zone or the way ahead asks for; none on a free road.</summary>
    public float? ZoneSpeed
    {
        get
        {
            float? bend = navigator.FittingSpeed(carController.speed, Insisting);
            return !inBrakeZone ? bend : MathF.Min(maximumSpeedInBrakeZone, bend ?? float.MaxValue);
        }
    }

    protected virtual float Gas(float steer)
    {
        if (carController.changingGear) return 0;
        // What lies ahead is nothing to whoever backs away from it.
        if (carController.direction < 0) return carController.speed < BacksAt ? 1 : 0;
        if (ZoneSpeed is { } zone) return Math.Clamp(1 - Vector3.Dot(rigid.Velocity, Object.Forward) * 3.6f / zone, 0, 1);
        if (carController.speed < 10) return 1;
        float gas = 1 + MathF.Abs(rayInput) / 10 - MathF.Abs(steer) / 10;
        return _AIType == AIType.ChaseTarget ? Math.Clamp(gas, 0.1f, 5) : Math.Clamp(gas, 0.75f, 1);
    }

    protected virtual float Steer(float steer) => Math.Clamp(Insisting ? steer : ignoreWaypointNow ? rayInput : steer + rayInput, -1, 1)
        * (RollsBack ? -1 : carController.direction);

    /// <summary>Between parked cars the rays lead back to where it was stuck: every other time it goes where it wants.</summary>
    bool Insisting => backed % 2 == 1 && Clock.Time - backedAt < Insists;

    protected virtual float Brake()
    {
        float closesIn = _AIType == AIType.ChaseTarget && limitSpeed && carController.speed > MathF.Max(maximumSpeed, 0) + 10 ? 0.4f : 0;
        if (ZoneSpeed is { } zone) return Math.Clamp((carController.speed - zone) / zone, closesIn, 1);
        if (closesIn > 0) return closesIn;
        if (carController.speed < RollsFrom) return 0;
        float steer = MathF.Abs(steerInput);
        return _AIType == AIType.ChaseTarget && steer > steerAngleMax ? brakeInputEPSMax * Math.Clamp(steer * brakeEPS, 0, 1)
            : 0.85f * MathF.Min(steer, 1);
    }

    protected virtual void Stop() => (steerInput, gasInput, brakeInput) = (0, 0, 1);

    /// <summary>Down a hill, after backing out.</summary>
    bool RollsBack => carController.direction > 0 && Vector3.Dot(rigid.Velocity, Object.Forward) < -RollsBackFrom;

    void FeedVHC()
    {
        var car = carController;
        // With nothing left to go for it rolls out.
        float free = !limitSpeed ? 1 : maximumSpeed <= 0 ? 0 : Math.Clamp(10 - 10 * Math.Clamp(car.speed / maximumSpeed, 0, 1), 0, 1);
        car.steerInput = smoothedSteer ? float.Lerp(car.steerInput, steerInput, Math.Clamp(Clock.Step * 20, 0, 1)) : steerInput;
        // Backwards the automatic gearbox swaps the pedals.
        bool swapped = car.direction < 0 && !car.SemiAutomaticGear;
        (car.gasInput, car.brakeInput) = swapped ? (0, gasInput) : RollsBack ? (0, 1) : (gasInput * free, car.direction < 0 ? 0 : brakeInput);
    }

    /// <summary>Backs out of where it is stuck. One that waits is not stuck.</summary>
    protected virtual void Resetting()
    {
        var car = carController;
        float stuck = resetTime;
        bool wants = gasInput > 0 && !(limitSpeed && maximumSpeed <= StandsBelow);
        if (car.speed <= StandsBelow && wants && Vector3.Dot(rigid.Velocity, Object.Forward) < 1)
        {
            resetTime += Clock.Step;
            isGear = false;
        }
        else if (car.direction < 0) resetTime += Clock.Step;
        if (stuck >= StuckFor)
        {
            // Of two who face each other, the one on the wrong side makes room.
            if (car.direction > 0)
                backsFor = BacksUntil + (navigator.IsOnOtherSide ? Yields : 0) + (Clock.Time - backedAt < 2 * Insists ? Again : 0);
            (car.direction, isGear) = (-1, true);
        }
        if (stuck >= backsFor || car.speed >= RollsFrom)
        {
            if (car.direction < 0) (backed, backedAt) = (backed + 1, Clock.Time);
            (car.direction, isGear, resetTime) = (1, false, 0);
        }
        direction = car.direction;
    }
}
