using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A way that he is led along, past all that stands there.</summary>
/// <param name="Points">Each with the second at which he is there.</param>
public sealed record LedWay((float Time, Vector3 Place)[] Points, float Heading)
{
    public float Seconds => Points[^1].Time;

    public Vector3 At(float time)
    {
        int i = 1;
        while (i < Points.Length - 1 && Points[i].Time < time) i++;
        var (from, to) = (Points[i - 1], Points[i]);
        float t = Math.Clamp((time - from.Time) / (to.Time - from.Time), 0, 1);
        return Vector3.Lerp(from.Place, to.Place, t * t * (3 - 2 * t));
    }
}

public sealed partial class ThirdPersonController
{
    public const float RollTime = 0.78f;
    const float RollSpeed = 5.2f, PunchTime = 0.52f;

    LedWay? moves;
    float led, rollsFor, punchesFor;

    /// <summary>Seconds since the roll or the punch began.</summary>
    public float RolledFor => RollTime - rollsFor;
    public float PunchedFor => PunchTime - punchesFor;

    /// <summary>As soon as he stands on something, if that is soon.</summary>
    public void Jump() => sinceAsked = 0;

    /// <summary>Whether he began to.</summary>
    public bool Roll()
    {
        if (IsSwimming || moves is not null || !IsGrounded || isRolling && rollsFor > 0.2f) return false;
        isSecondRolling = isRolling;
        (isRolling, rollsFor) = (true, RollTime);
        if (moveDirection.LengthSquared() > 0.01f) Facing = MathF.Atan2(moveDirection.X, moveDirection.Z) * 180 / MathF.PI;
        return true;
    }

    /// <summary>Into the air, or at whoever laughs about it.</summary>
    public bool Punch()
    {
        if (IsSwimming || moves is not null || isRolling || punchesFor > 0.15f) return false;
        (isAttack, punchesFor) = (true, PunchTime);
        return true;
    }

    protected override void OnFrame()
    {
        if (isRolling && (rollsFor -= Clock.Delta) <= 0) isRolling = isSecondRolling = false;
        if (isAttack && (punchesFor -= Clock.Delta) <= 0) isAttack = false;
    }

    /// <summary>Leads him along a way; his inputs count again when it ends.</summary>
    public void Lead(LedWay way)
    {
        (moves, led, customAction) = (way, 0, true);
        (isRolling, isJumping, isCrouching, isAttack) = (false, false, false, false);
        body.Kinematic = true;
    }

    void Follow()
    {
        var way = moves!;
        led += Clock.Step;
        var (before, place) = (Object.Position, way.At(led));
        Facing = way.Heading;
        float off = MathF.IEEERemainder(way.Heading - Euler.From(Object.Rotation).Y, 360);
        body.Glide(place, Object.Rotation * Euler.ToRotation(new(0, Math.Clamp(off * 0.2f, -12, 12), 0)));
        (horizontalSpeed, verticalSpeed) = (((place - before) with { Y = 0 }).Length() / Clock.Step, 0);
        if (led < way.Seconds) return;
        (moves, customAction, isLadder, IsSwimming, IsGrounded) = (null, false, false, false, true);
        body.Kinematic = false;
    }
}
