using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class ThirdPersonController
{
    // How deep the feet hang below the surface, how high he pulls himself up, and how deep he dives.
    const float Swims = 1.5f, Hurries = 2.6f, HighestClimb = 3.4f, Deepest = 5;

    /// <summary>He swims up, or dives.</summary>
    public bool isSwimUp, isSwimDown;

    public bool IsSwimming { get; private set; }

    /// <summary>For the own person: he comes into the water, or out of it.</summary>
    public Signal<bool> Swimming = new();

    float Floats => CarRecovery.Sea - Height * 0.82f;

    /// <summary>Deep enough that he can't stand.</summary>
    bool FindWater()
    {
        float feet = Object.Position.Y;
        bool swims = WorldMap.Instance is not null && feet < Floats + (IsSwimming ? 0.25f : 0) && (IsSwimming || !IsIndoors);
        // On a shore he stands up as soon as the ground is near.
        if (swims && IsSwimming && feet > Floats - 0.1f && FindGround(Object.Position, -1) is { } ground && ground.Distance < 0.12f
            && ground.Normal.Y > Steepest)
            swims = false;
        if (swims == IsSwimming) return swims;
        IsSwimming = swims;
        if (swims) (isJumping, isCrouching, isRolling) = (false, false, false);
        else (isSwimUp, isSwimDown, IsGrounded) = (false, false, true);
        Swimming.Raise(swims);
        return swims;
    }

    void Swim()
    {
        IsGrounded = false;
        Vector3 place = Object.Position, speed = body.Velocity, wanted = moveDirection * (input.Length() * (isSprinting ? Hurries : Swims));
        if (moveDirection.LengthSquared() > 0.01f && ClimbOut(place)) return;
        float depth = Floats - place.Y, rise = isSwimDown && depth < Deepest ? -1.4f : isSwimUp ? 3 : 2.4f;
        // The surface carries him.
        if (depth < 0.8f && !isSwimDown) rise = Math.Clamp(depth * 2.5f, -2, 1.2f);
        wanted.Y = rise;
        speed += (wanted - speed) * Math.Min(1, (speed.Y < -2 ? 7 : 2.8f) * Clock.Step);
        body.Velocity = speed = StayInWater(place, speed);
        (horizontalSpeed, verticalSpeed, moveSpeed) = ((speed with { Y = 0 }).Length(), speed.Y, wanted.Length());
        Turn(speed with { Y = 0 });
        if (lowness != 0) Lower(0);
    }

    /// <summary>Over the edge that he swims against: a quay, a pier, or a ship that lies low.</summary>
    bool ClimbOut(Vector3 place)
    {
        if (place.Y < Floats - 0.8f) return false;
        var chest = place with { Y = CarRecovery.Sea + 0.15f };
        float away = Physics.Sphere(chest, 0.2f, moveDirection, out var wall, 0.6f, except: body) ? wall.Distance
            : ToLand(chest) - 0.25f;
        if (!float.IsFinite(away)) return false;
        var over = chest + moveDirection * (away + 0.8f);
        if (!Physics.Ray(over with { Y = CarRecovery.Sea + HighestClimb }, -Vector3.UnitY, out var edge, HighestClimb, except: body)) return false;
        if (edge.Normal.Y < Steepest || Physics.InSphere(edge.Point + Vector3.UnitY * 0.75f, 0.3f, except: body).Count > 0) return false;
        float high = edge.Point.Y - place.Y, seconds = 0.4f + high * 0.32f, heading = MathF.Atan2(moveDirection.X, moveDirection.Z) * 180 / MathF.PI;
        var before = place + moveDirection * (away - 0.12f);
        Lead(new(new(0, place, Facing), new(0.25f, before, heading), new(seconds, before with { Y = edge.Point.Y - 0.1f }, heading),
            new(seconds + 0.55f, edge.Point, heading)));
        isLadder = true;
        return true;
    }

    /// <summary>Metres to a quay before him, whose wall isn't hard.</summary>
    float ToLand(Vector3 place)
    {
        for (int i = 0; i <= 12; i++)
            if (!IsWet(place + moveDirection * (i * 0.05f))) return i * 0.05f;
        return float.PositiveInfinity;
    }

    static bool IsWet(Vector3 place) => WorldMap.Instance is not { } map || map.Layout.IsWater(new(place.X, place.Z));

    /// <summary>Quays have no wall below the water, and the sea no end.</summary>
    Vector3 StayInWater(Vector3 place, Vector3 speed)
    {
        var next = place + speed * 0.15f;
        if (IsWet(next) || Physics.Ray(next with { Y = CarRecovery.Sea + 0.3f }, -Vector3.UnitY, out _, 3, except: body)) return speed;
        return IsWet(place) ? speed with { X = 0, Z = 0 } : speed with { X = -speed.X, Z = -speed.Z };
    }
}
