using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class ThirdPersonController
{
    // A steeper slope is a wall.
    const float Steepest = 0.62f, Fastest = 9;

    void Walk()
    {
        Vector3 place = Object.Position, speed = body.Velocity;
        var ground = FindGround(place, speed.Y);
        bool rises = isJumping && speed.Y > 0.5f;
        if (!IsGrounded && ground is not null && !rises) Land(-speed.Y);
        IsGrounded = ground is not null && !rises;
        sinceGround = IsGrounded ? 0 : sinceGround + Clock.Step;
        sinceAsked += Clock.Step;

        var level = Steer(speed with { Y = 0 });
        if (MathF.Max(sinceAsked, sinceGround) < Forgives && !isJumping && !isRolling)
        {
            (isJumping, IsGrounded, isCrouching, sinceAsked) = (true, false, false, 1);
            speed.Y = JumpSpeed;
        }
        else if (IsGrounded) speed.Y = FollowGround(ground!.Value, level);
        else speed.Y = MathF.Max(speed.Y - Gravity * Clock.Step, -40);
        body.Velocity = level with { Y = speed.Y };
        (horizontalSpeed, verticalSpeed) = (level.Length(), speed.Y);
        Turn(level);
        Fold();
    }

    void Land(float fall)
    {
        isJumping = false;
        Landed.Raise(fall);
    }

    /// <summary>Where a ball that comes down on him would lie: over an edge it rises softly.</summary>
    Hit? FindGround(Vector3 place, float climbs)
    {
        // What is higher than a step is no ground, or he would hop onto tables.
        const float ball = 0.2f, from = Step;
        uint hard = Layers.Visible | Layers.Mask("Ignore Raycast");
        float below = IsGrounded ? Reach : MathF.Max(0.06f, -climbs * Clock.Step * 1.5f);
        if (!Physics.Sphere(place + Vector3.UnitY * (from + ball), ball, -Vector3.UnitY, out var hit, from + below, hard, body)) return null;
        // Beside a chair he stands on the floor, not on its edge.
        if (hit.Normal.Y < Steepest && !Physics.Ray(place + Vector3.UnitY * from, -Vector3.UnitY, out hit, from + below, hard, except: body)) return null;
        Ground = GroundKind.Of(hit.Surface);
        return hit with { Distance = hit.Distance - from };
    }

    /// <summary>Up a kerb and down a slope without leaving the ground.</summary>
    static float FollowGround(Hit ground, Vector3 level)
    {
        var normal = ground.Normal;
        float slope = normal.Y > Steepest ? -(normal.X * level.X + normal.Z * level.Z) / normal.Y : 0;
        return Math.Clamp(slope - ground.Distance * 14, -7, 5);
    }

    float WantedSpeed => (isCrouching ? Creeps : IsIndoors ? Strolls : isSprinting ? Sprints : Runs) * input.Length();

    /// <summary>Towards what he wants, no faster than legs can push. Walls and cars have had their say in the speed that he has.</summary>
    Vector3 Steer(Vector3 now)
    {
        moveSpeed = isRolling ? RollSpeed : WantedSpeed;
        var wanted = isRolling ? Object.Forward * RollSpeed : moveDirection * moveSpeed;
        if (isAttack) wanted *= 0.35f;
        var away = wanted - now;
        float most = (!IsGrounded ? InAir : wanted.LengthSquared() < now.LengthSquared() ? SlowsDown : SpeedsUp) * Clock.Step;
        now += away.Length() <= most ? away : Vector3.Normalize(away) * most;
        now += Dodge();
        return now.Length() > Fastest ? Vector3.Normalize(now) * Fastest : now;
    }

    void Turn(Vector3 level)
    {
        if (!isStrafing && !lockRotation && !isRolling && input.LengthSquared() > 0.01f && (moveDirection.LengthSquared() > 0.01f
            || level.Length() > 0.5f))
            Facing = MathF.Atan2(moveDirection.X, moveDirection.Z) * 180 / MathF.PI;
        float off = MathF.IEEERemainder(Facing - Euler.From(Object.Rotation).Y, 360) * MathF.PI / 180;
        float rate = isStrafing ? 25 : IsGrounded ? Turns : Turns / 3;
        body.AngularVelocity = new(0, Math.Clamp(off * rate, -14, 14), 0);
    }

    /// <summary>Nobody stands up below a beam.</summary>
    void Fold()
    {
        float wanted = isCrouching || isRolling ? 1 : 0;
        if (wanted == lowness) return;
        if (wanted < lowness && Physics.Sphere(Object.Position + Vector3.UnitY * (Height * 0.62f - Radius), Radius * 0.8f, Vector3.UnitY, out _,
            Height * 0.4f, except: body))
        {
            isCrouching = true;
            return;
        }
        Lower(wanted);
    }

    /// <summary>Leaps aside when a car comes at him, so that nobody is hurt.</summary>
    Vector3 Dodge()
    {
        const float notices = 0.4f, room = 0.5f;
        foreach (var car in VHC_SceneManager.Instance?.Driving ?? [])
        {
            Vector3 to = Object.Position - car.Object.Position, speed = car.Rigid.Velocity;
            float fast = speed.Length();
            if (fast < 2.5f || MathF.Abs(to.Y) > 2.5f || to.LengthSquared() > (fast + 8) * (fast + 8)) continue;
            Vector3 way = speed / fast, aside = new(way.Z, 0, -way.X);
            var size = car.Rigid.InertiaBox ?? new(1.9f, 1, 4.4f);
            float ahead = Vector3.Dot(to, way) - size.Z / 2, off = Vector3.Dot(to, aside), missing = size.X / 2 + room - MathF.Abs(off);
            if (missing <= 0 || ahead < -size.Z || ahead > 0.6f + fast * notices) continue;
            return aside * ((off < 0 ? -1 : 1) * MathF.Min(missing / notices * 2.5f, 7)) * 0.5f;
        }
        return default;
    }
}
