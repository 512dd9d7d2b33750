using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What stands at kerbs, in the forms that it has there: from behind and from the side.</summary>
sealed class KerbCars : CarStage
{
    public KerbCars() => Step("Look at the van, then from the side", robot =>
    {
        robot.Picture("behind");
        Turn(robot, new(-1.7f, 0.9f, 0), 8, 20, 7, 40);
        robot.Picture("van");
        Turn(robot, new(0, 0.4f, 0), 14, 78, 22, 32);
    });

    static void Turn(Robot robot, Vector3 at, float pitch, float heading, float away, float fov)
    {
        Scenes.FindAll<Camera>().First(camera => camera.Object.Name == "Eye").Object.Destroy();
        Look(at, pitch, heading, away, fov);
        robot.Wait(0.2f);
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        foreach (var (i, id) in TrafficCars.All.Index())
        {
            var form = CarForms.Get(TrafficCars.ModelOf(id));
            SceneObject car = new(id) { Position = new(i % 4 * 3.4f - 5.1f, CarDrive.RootHeight, i / 4 * 7f - 7) };
            foreach (var piece in Enum.GetValues<CarPiece>())
                if (piece != CarPiece.Wheel && form.Middle[piece] is { } shape)
                    car.Add(new Visible { Shape = shape, Finishes = form.Finishes(piece) });
            foreach (var place in form.Wheels)
                car.AddChild("Wheel", place).Add(new Visible { Shape = form.Middle[CarPiece.Wheel], Finishes = form.Finishes(CarPiece.Wheel) });
        }
        Look(new(0, 0.4f, 0), 14, 12, 22, 36);
    }
}
