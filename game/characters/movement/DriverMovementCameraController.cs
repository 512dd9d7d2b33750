using Quarv.Engine;

namespace Quarv;

/// <summary>Offers a seat in the car of another player that he looks at, or stands beside.</summary>
public sealed class DriverMovementCameraController : Component
{
    /// <summary>Metres from the eye.</summary>
    public float distanceRay = 5;
    public uint layer = 1u << GameLayers.Solid;

    protected override void OnFrame()
    {
        if (DriverMovementSystem.instance is not { isCharacter: true, isPassenger: false, character: { } person, Walker.IsSwimming: false })
        {
            DriverMovementUISystem.Instance?.OpenClosePassengerButton(false, null);
            return;
        }
        var car = Physics.Ray(Object.Position, Object.Forward, out var hit, distanceRay, layer) ? CarOf(hit.Object) : null;
        car ??= Players.All.Select(player => player.playerObj).FirstOrDefault(other => other is not null && CarOf(other) is not null
            && DriverDistanceController.AwayFrom(other, person.Position) < DriverDistanceController.Beside && MathF.Abs(other.Position.Y - person.Position.Y) < 3);
        DriverMovementUISystem.Instance?.OpenClosePassengerButton(car is not null, car);
    }

    /// <summary>Only what another player drives himself.</summary>
    static SceneObject? CarOf(SceneObject part) => part.GetAbove<VHC_RoomnetNetwork>() is { DrivesItself: false } sync
        && !Rooms.Owns(sync.Object) ? sync.Object : null;
}
