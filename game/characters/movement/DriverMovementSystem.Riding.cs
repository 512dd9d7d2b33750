using Quarv.Engine;

namespace Quarv;

public sealed partial class DriverMovementSystem
{
    const float RollsFrom = 4;

    public required BusSystemMain bSM { get; init; }

    /// <summary>Takes a seat in the car that he looks at, or gets off beside it. Without room there he gets back into his own.</summary>
    public void PassengerSystem(bool isP)
    {
        if (!isCharacter || character is not { } person || isP && followOtherCar is null) return;
        var ridden = followOtherCar;
        var speed = ridden?.Get<RigidBody>()?.Velocity ?? default;
        var place = isP ? default : ridden is null ? default : GetCharacterPos(ridden);
        if (!isP && place == default && OwnCar is { } own) place = GetCharacterPos(own);
        isPassenger = isP;
        if (ridden?.Get<CarCustomization>() is { currentCarName: "bus" }) bSM.BusPasMain(isP);
        if (ridden is not null) Wake(ridden, isP);
        if ((isP ? ridden : OwnCar) is { } seen) CarCamera?.SetTarget(seen);
        ShowFromOutside();
        person.Active = !isP;
        Tell(shown: !isP, passenger: isP);
        UseCamera(walking: !isP);
        isPassengerUpdate = isP;
        if (!isP && place == default) DriverMovementUISystem.Instance?.EnterCar();
        else if (!isP) StepOff(place, speed);
        Changed.Raise();
    }

    /// <summary>Whoever jumps off a moving car rolls.</summary>
    void StepOff(System.Numerics.Vector3 place, System.Numerics.Vector3 speed)
    {
        pos = place;
        float heading = speed.Length() > RollsFrom ? MathF.Atan2(speed.X, speed.Z) * 180 / MathF.PI : View.Yaw;
        Walker!.StandAt(place, heading);
        View.Behind(heading);
        if (speed.Length() > RollsFrom) Walker.Roll();
    }

    /// <summary>Its player has left, or has taken another car.</summary>
    protected override void OnFrame()
    {
        // Another one stands in the place of the car that he left. In a room it is handed to him with its first step.
        if (isCharacter && OwnCar?.Get<VHC_CarControllerV3>() is { canControl: true } brought)
        {
            myCar = brought.Object;
            Park(brought, true);
        }
        if (!isPassengerUpdate || followOtherCar is not null || DriverMovementUISystem.Instance is not { } panel) return;
        panel.ExitToCarAsPassenger();
        if (!isPassenger) panel.DriverGone.Raise();
    }
}
