/*
 * Loads the same city twice, once for each value of the day-and-night setting, and takes a picture
 * from behind the first start place. Open defines the city with a look for each, under the name
 * that the steps load.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>One city that rooms can have by day and by night.</summary>
sealed class DayAndNight : Stage
{
    const string City = "City of both";

    public override void Open() => MapMaker.Define(new(City, "", "", "ocean", OceanPlan.Create, Look.Day) { Night = Look.Night });

    public DayAndNight()
    {
        foreach (int value in (ReadOnlySpan<int>)[0, 1])
            Step($"{value}", robot =>
            {
                var usual = DayAndNightController.dayNightValue;
                // The value must stay in place until the load is done; the usual function is put
                // back afterwards, so that later loads don't get it.
                DayAndNightController.dayNightValue = () => value;
                var load = Scenes.Load(City);
                while (!load.Done) robot.Wait(0.1f);
                DayAndNightController.dayNightValue = usual;
                var start = WorldMap.Instance!.Starts.First();
                // Behind the car that waits there.
                var ahead = Vector3.Transform(Vector3.UnitZ, start.Rotation);
                new SceneObject("Eye") { Position = start.Position - 7 * ahead + new Vector3(0, 2.5f, 0), Rotation = Euler.Along(10 * ahead - Vector3.UnitY) }
                    .Add(new Camera { Order = 100 });
                robot.Wait(2);
                // Shown is copied first, since switching a canvas off may change it during the
                // loop.
                foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
                robot.Picture(value == 1 ? "night" : "day");
            });
    }
}
