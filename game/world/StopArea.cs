using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>How the player's car stands to an area: away, over it, in its middle, and in line with it.</summary>
public enum StopFit { Away, Over, Placed, Lined }

/// <summary>Brakes the player's car to a halt over its middle, and tells when it stands. It lies on a trigger.</summary>
public abstract class StopArea : Component
{
    const float Still = 0.001f;

    /// <summary>Metres from which the marker shows again: before the eye of whoever drives out it would only be in the way.</summary>
    const float Gone = 8;

    const float HalfBay = 2.6f;

    /// <summary>How far the car may stand beside the middle, along x and z of the scene.</summary>
    public Vector2 tolarance = new(1.5f, 1.5f);

    public float maxSpeed = 3, areaFriction = 0.02f, tolaranceAreaFriction = 0.1f;

    /// <summary>Degrees; the car may face either way across the area.</summary>
    public float angleDifferenceTolarance = 20;

    /// <summary>Shows the area while a car is on it but not yet in place.</summary>
    public bool showOnEnter;

    public Vector3 entercolor = new(0.2f, 0.8f, 0.3f), exitcolor = new(0.9f, 0.7f, 0.2f);
    public float markerEffectHeight = 0.25f, markerEffectSpeed = 0.5f;

    public SceneObject? markerTransform { get => field.Live(); set; }
    public SceneObject? Cube { get => field.Live(); set; }

    public StopFit Fit { get; private set; }

    Visible? mr { get => field.Live(); set; }
    bool disabled = true, closed, marketEnabled, converted, leaves;
    float markerEffectDirection = 1;
    Vector3 markerCurrent;

    protected override void OnCreated()
    {
        mr = Object.Get<Visible>();
        markerTransform ??= Object.Find("BusStopMarker");
        Cube ??= Object.Find("Cube");
    }

    protected override void OnEnabled() => EnableMarker();

    public void Activate()
    {
        (disabled, closed) = (false, false);
        EnableMarker();
    }

    public void Deactivate()
    {
        (disabled, closed) = (true, true);
        DisableMarker();
    }

    /// <summary>How far the car is off, along x and z of the scene. What is longer than a bay may stand out of it by the rest.</summary>
    protected virtual Vector3 Measure(Vector3 offset)
    {
        // The area looks across the car.
        float rest = MathF.Max((ThisPlayer.Car?.Half.Z ?? 0) - HalfBay, 0);
        return offset - Math.Clamp(Vector3.Dot(offset, Object.Right), -rest, rest) * Object.Right;
    }

    /// <summary>The car stands in it.</summary>
    protected abstract void StopDetected();

    /// <summary>The car has left it and may come again.</summary>
    protected virtual void StopLeft() { }

    protected override void OnTriggerEntered(Collider other)
    {
        if (ThisPlayer.Owns(other)) Paint(entercolor);
    }

    protected override void OnTriggerStayed(Collider other)
    {
        if (disabled || !ThisPlayer.Owns(other) || other.Body is not { } body) return;
        DisableMarker();
        leaves = false;
        Fit = StopFit.Over;
        body.Velocity /= 1 + areaFriction;
        var offset = Measure(body.Object.Position - Object.Position);
        if (MathF.Abs(offset.X) >= tolarance.X || MathF.Abs(offset.Z) >= tolarance.Y)
        {
            mr?.Enabled = showOnEnter;
            return;
        }
        Fit = IsAligned(body.Object) ? StopFit.Lined : StopFit.Placed;
        float speed = body.Velocity.Length();
        if (Fit != StopFit.Lined || speed >= maxSpeed) return;
        body.Velocity /= 1 + tolaranceAreaFriction;
        if (speed >= Still) return;
        body.Velocity = default;
        disabled = true;
        StopDetected();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (!ThisPlayer.Owns(other)) return;
        Fit = StopFit.Away;
        leaves = true;
        Paint(exitcolor);
        if (closed) return;
        disabled = false;
        StopLeft();
    }

    bool IsAligned(SceneObject car)
    {
        float turn = Euler.From(car.Rotation).Y - Euler.From(Object.Rotation).Y - 90;
        // To the nearest of the two ways through.
        float off = MathF.Abs(MathF.IEEERemainder(turn, 180));
        return off < angleDifferenceTolarance;
    }

    void Paint(Vector3 colour) => Cube?.Get<Visible>()?.Finishes?.Paint(0, colour);

    void EnableMarker()
    {
        if (marketEnabled) DisableMarker();
        markerCurrent = default;
        marketEnabled = true;
        markerTransform?.Active = true;
    }

    void DisableMarker()
    {
        if (!marketEnabled) return;
        markerTransform?.Position -= markerCurrent;
        marketEnabled = false;
        markerTransform?.Active = false;
    }

    protected override void OnFrame()
    {
        if (leaves && (ThisPlayer.Car is not { } car || Vector3.Distance(car.Object.Position, Object.Position) > Gone))
        {
            leaves = false;
            if (!closed) EnableMarker();
        }
        if (!marketEnabled || markerTransform is not { } marker) return;
        var step = new Vector3(0, Clock.Delta * markerEffectDirection * markerEffectSpeed, 0);
        marker.Position += step;
        markerCurrent += step;
        bool beyond = markerCurrent.Length() > markerEffectHeight;
        if (beyond && !converted) markerEffectDirection = -markerEffectDirection;
        converted = beyond;
    }
}
