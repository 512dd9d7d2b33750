using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What stands at kerbs, in the forms that it has there: from behind, from the side and from the front.</summary>
sealed class KerbCars : CarStage
{
    public KerbCars() => Step("Look at the van, then at white ones from the lane beside them", robot =>
    {
        robot.Picture("behind");
        Turn(robot, new(-1.7f, 0.9f, 0), 8, 20, 7, 40);
        robot.Picture("van");
        Turn(robot, new(0, 0.4f, 0), 14, 78, 22, 42);
        robot.Picture("side");
        foreach (string id in (ReadOnlySpan<string>)["f150", "ranger", "truck"]) Scenes.Active.Roots.First(thing => thing.Name == id).Destroy();
        Turn(robot, new(0, 0.3f, 0), 8, 200, 12, 42);
        robot.Picture("front");
        foreach (var old in Scenes.Active.Roots.Where(thing => TrafficCars.All.Contains(thing.Name)).ToList()) old.Destroy();
        // White ones are the hardest to tell from plaster.
        foreach (var (i, id) in ((string[])["doblo", "golf", "q7", "doblo"]).Index())
        {
            var car = new SceneObject(id).Add(new StandingCar(CarForms.Get(id), false));
            car.Wear(new(0.93f, 0.93f, 0.94f), i);
            car.Follow(Matrix4x4.CreateRotationY(i == 3 ? MathF.PI : 0) * Matrix4x4.CreateTranslation(i == 3 ? -4 : 3.2f, 0, i == 3 ? 6 : i * 6));
        }
        var silver = Scenes.FindAll<StandingCar>().First(car => car.Form.Row.Id == "q7");
        silver.Wear(new(0.78f, 0.79f, 0.80f), 2);
        WorldPicture.Look = Quarv.Engine.Look.Dusk;
        Turn(robot, new(2.6f, 0.7f, 12), 8, 192, 8, 42);
        robot.Picture("dusk");
        WorldPicture.Look = Quarv.Engine.Look.Day;
        silver.Wear(new(0.93f, 0.93f, 0.94f), 2);
        Turn(robot, new(0, 1, 4), 8, 2, 9, 55);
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
        // Behind the low frame of the truck another would seem to be stuck in it.
        foreach (var (i, id) in TrafficCars.All.OrderBy(id => id == "truck").Index())
        {
            var form = CarForms.Get(TrafficCars.ModelOf(id));
            SceneObject car = new(id) { Position = new(i % 4 * 3.4f - 5.1f, CarDrive.RootHeight, i / 4 * 9.5f - 9.5f) };
            foreach (var piece in Enum.GetValues<CarPiece>())
                if (piece != CarPiece.Wheel && form.Middle[piece] is { } shape)
                    car.Add(new Visible { Shape = shape, Finishes = form.Finishes(piece), Stands = true });
            foreach (var place in form.Wheels)
            {
                var wheel = car.AddChild("Wheel", place);
                if (place.X < 0) wheel.LocalRotation = Euler.ToRotation(new(0, 180, 0));
                wheel.Add(new Visible { Shape = form.Middle[CarPiece.Wheel], Finishes = form.Finishes(CarPiece.Wheel) });
            }
        }
        Look(new(0, 0.4f, 0), 14, 12, 22, 36);
    }
}
