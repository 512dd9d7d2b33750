using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>From behind what is longer and higher than other cars, on the way.</summary>
sealed class LongCars : DrivingStage
{
    public LongCars()
    {
        foreach (string id in (string[])["bus", "fire_merso", "truck", "vxclub_limo"])
            Step(id, robot =>
            {
                Car.Object.DestroyNow();
                Database.Instance.CurrentCar = id;
                var place = Avenue(40);
                Free(place.Position - 30 * place.Forward, place.Position + 160 * place.Forward, 3);
                PlayerSpawner.Put(PlayerSpawner.OnWheels(place));
                robot.Wait(1);
                Hold(robot, 4, KeyboardKey.W);
                robot.Picture(id);
            });
    }
}
