using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A car that went into the water stands on the nearest road after three seconds.</summary>
sealed class OutOfTheSea : EquipmentStage
{
    public OutOfTheSea() => Step("Fall in", robot =>
    {
        var map = WorldMap.Instance!;
        var size = map.Plan.Size;
        Vector3 sea = new(0, -1.6f, -0.42f * size.Y);
        Car.Rigid.Teleport(sea, Quaternion.Identity);
        robot.Wait(1);
        robot.Picture("water");
        robot.Wait(3.5f);
        if (Car.Object.Position.Y < 0) throw new InvalidOperationException($"It is still at {Car.Object.Position}.");
    });
}
