using Quarv.Engine;

namespace Quarv;

/// <summary>The lever of the manual gearbox: pushed up for the next gear, pulled down for the one before. It swings back by itself.</summary>
public sealed class ManuelGear : Component
{
    const float Reach = 35, LeastFlameSpeed = 25;

    /// <summary>Units above its middle.</summary>
    public float difY { get; private set; }
    public bool isDrag;

    /// <summary>The hand holds it so high above where it took it.</summary>
    public void Drag(float up) => (isDrag, difY) = (true, Math.Clamp(up, -Reach, Reach));

    public void EndDrag()
    {
        float way = difY;
        (isDrag, difY) = (false, 0);
        if (way == 0 || ThisPlayer.Car is not { } car) return;
        if (way > 0 && car.direction < 0) car.ChangingGearControl(0);
        else if (way > 0 && car.currentGear < car.totalGears - 1) car.currentGear++;
        else if (way < 0 && car.currentGear >= 1) car.currentGear--;
        else if (way < 0) car.ShiftIntoReverse();
        if (car.speed >= LeastFlameSpeed) car.Object.Get<CarCustomizationTools>()?.Pop();
    }
}
