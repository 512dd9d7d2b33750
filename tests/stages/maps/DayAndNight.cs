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
                DayAndNightController.dayNightValue = () => value;
                var load = Scenes.Load(City);
                while (!load.Done) robot.Wait(0.1f);
                DayAndNightController.dayNightValue = usual;
                var start = WorldMap.Instance!.Starts.First();
                new SceneObject("Eye") { Position = start.Position + new System.Numerics.Vector3(0, 1.8f, 0), Rotation = start.Rotation }
                    .Add(new Camera { Order = 100 });
                robot.Wait(2);
                foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
                robot.Picture(value == 1 ? "night" : "day");
            });
    }
}
