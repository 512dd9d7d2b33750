/*
 * Registers one step that sets a second car 7.2 m ahead of the player's and creeps up to it by
 * short presses of W, watching the sensor's own reading.
 */
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Rolls towards the car that is parked ahead: the beeps grow faster.</summary>
sealed class ParkingSensor : EquipmentStage
{
    public override bool Sounds => true;

    public ParkingSensor() => Step("Creep up", robot =>
    {
        Vector3 ahead = Car.Object.Forward, start = Car.Object.Position;
        var way = Car.Object.Rotation;
        var other = Assets.Load<Template>("golf")!.Create(null, place =>
        {
            place.LocalPose = new(start + ahead * 7.2f, way, Vector3.One);
            place.Get<VHC_CarControllerV3>()!.externalController = true;
        });
        robot.Wait(1.5f);
        // Gas is given only below speed 3, otherwise the car coasts. At 500 turns of 0.03 the
        // approach gives up after about 15 s, without an error.
        for (int i = 0; i < 500 && Car.Object.GetBelow<SensorScript>()!.distance > 0.3f; i++)
            Hold(robot, 0.03f, Car.speed < 3 ? KeyboardKey.W : KeyboardKey.Null);
        Hold(robot, 0.5f, KeyboardKey.Space);
    });
}
