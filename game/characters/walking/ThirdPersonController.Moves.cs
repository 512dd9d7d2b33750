using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <param name="Time">The second at which he is there.</param>
/// <param name="Sits">1 while he still sits, 0 as soon as he stands.</param>
public readonly record struct LedPoint(float Time, Vector3 Place, float Heading, float Sits = 0);

/// <summary>A way that he is led along, past all that stands there.</summary>
public sealed record LedWay(params LedPoint[] Points)
{
    public float Seconds => Points[^1].Time;

    /// <summary>From this second on his own inputs may end it.</summary>
    public float Free { get; init; } = float.MaxValue;

    /// <summary>Metres from the road to the cushion.</summary>
    public float Cushion { get; init; } = 0.5f;

    public Action? Ends { get; init; }

    public LedPoint At(float time)
    {
        int i = 1;
        while (i < Points.Length - 1 && Points[i].Time < time) i++;
        var (from, to) = (Points[i - 1], Points[i]);
        float t = Math.Clamp((time - from.Time) / MathF.Max(to.Time - from.Time, 0.01f), 0, 1), soft = t * t * (3 - 2 * t);
        return new(time, Vector3.Lerp(from.Place, to.Place, from.Sits == to.Sits ? t : soft),
            from.Heading + MathF.IEEERemainder(to.Heading - from.Heading, 360) * soft, float.Lerp(from.Sits, to.Sits, soft));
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

    /// <summary>1 in the seat of a car, 0 on his feet; and how high the cushion lies.</summary>
    public float Sits { get; private set; }
    public float Cushion => moves?.Cushion ?? 0.5f;

    /// <summary>He is led to where nobody sees him any more.</summary>
    public bool IsGoing => moves?.Ends is not null;

    /// <summary>Leads him along a way; his inputs count again when it ends.</summary>
    public void Lead(LedWay way)
    {
        (moves, led, customAction, Sits) = (way, 0, true, way.Points[0].Sits);
        (isRolling, isJumping, isCrouching, isAttack) = (false, false, false, false);
        body.Kinematic = true;
    }

    void Follow()
    {
        var way = moves!;
        led += Clock.Step;
        var (before, point) = (Object.Position, way.At(led));
        (Facing, Sits) = (point.Heading, point.Sits);
        body.Glide(point.Place, Euler.ToRotation(new(0, point.Heading, 0)));
        (horizontalSpeed, verticalSpeed) = (((point.Place - before) with { Y = 0 }).Length() / Clock.Step * (1 - Sits), 0);
        if (led < way.Seconds && !(led > way.Free && input.LengthSquared() > 0.04f)) return;
        (moves, customAction, isLadder, IsSwimming, IsGrounded, Sits) = (null, false, false, false, true, 0);
        body.Kinematic = false;
        way.Ends?.Invoke();
    }
}
