using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>On the player's person: offers him his car when he stands beside it.</summary>
public sealed class DriverDistanceController : Component
{
    /// <summary>Metres from the bodywork. Whoever has just got out on any side stands within it.</summary>
    public const float Beside = 2.6f;
    public float minDistance = Beside;
    public float currentDistance { get; private set; }
    public bool isMinDistance { get; private set; }

    protected override void OnLateFrame()
    {
        if (DriverMovementSystem.instance is not { isCharacter: true, isPassenger: false, myCar: { } car } feet || feet.character != Object) return;
        currentDistance = AwayFrom(car, Object.Position);
        isMinDistance = currentDistance < minDistance && !IsAtAnother(feet) && feet.Walker is { customAction: false, IsSwimming: false };
        DriverMovementUISystem.Instance?.OpenCloseEnterExitCarButton(isMinDistance, false);
    }

    /// <summary>He has walked up to a friend's car that stands beside his own.</summary>
    bool IsAtAnother(DriverMovementSystem feet) => feet.followOtherCar is { } other && Vector3.Distance(feet.pos, Object.Position) > 0.5f
        && AwayFrom(other, Object.Position) < currentDistance;

    /// <summary>From the box round a car's body, over level ground.</summary>
    public static float AwayFrom(SceneObject car, Vector3 place)
    {
        var half = SizeOf(car) / 2;
        var to = Vector3.Abs(car.WorldPose.Inward(Pose.Identity with { Position = place }).Position);
        return new Vector2(MathF.Max(0, to.X - half.X), MathF.Max(0, to.Z - half.Z)).Length();
    }

    public static Vector3 SizeOf(SceneObject car) => car.Get<RigidBody>()?.InertiaBox ?? new(1.9f, 1.3f, 4.4f);
}
