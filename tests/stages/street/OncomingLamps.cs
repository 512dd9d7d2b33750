using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Lit cars of the traffic that come towards the eye, near and far: at dusk, by night, in rain and in snow.</summary>
sealed class OncomingLamps : StreetStage
{
    static readonly (string Car, FactoryPaint Paint)[] cars =
        [("doblo", FactoryPaint.White), ("fiat", FactoryPaint.Teal), ("golf", FactoryPaint.White), ("c180", FactoryPaint.Black), ("q7", FactoryPaint.Red)];

    public OncomingLamps() => Step("Look at a full avenue", robot =>
    {
        Park(new(-196, -395));
        Scenes.Find<TrafficSpawner>()!.Enabled = false;
        foreach (var car in TrafficCar.All.ToArray()) car.Object.Destroy();
        int next = 0;
        foreach (float away in (ReadOnlySpan<float>)[8, 20, 35, 50])
            for (int lane = -1; lane <= 0; lane++) Place(cars[next++ % cars.Length], new(-250 + away, -413.8f + 3.3f * lane));
        foreach (var (name, look, rain, snow) in new[] {
            ("dusk", Quarv.Engine.Look.Dusk, 0, 0), ("night", Quarv.Engine.Look.Night, 0, 0), ("rain", Quarv.Engine.Look.Dusk, 1, 0),
            ("night-rain", Quarv.Engine.Look.Night, 1, 0), ("snow", Quarv.Engine.Look.Dusk, 0, 1) })
        {
            RainController.Weather = _ => rain * 0.85f;
            (WorldPicture.Look, WorldPicture.Overcast, WetRoads.Rain, WorldPicture.Snow) = (look, rain, rain, snow);
            Look(robot, new(-250, 1.7f, -415.5f), new(-230, 0.6f, -415.5f), name, 1.5f);
        }
    });

    static void Place((string Id, FactoryPaint Paint) chosen, Vector2 at)
    {
        var form = CarForms.Get(chosen.Id);
        SceneObject car = new("Oncoming") { Position = WorldMap.Instance!.OnGround(at) + CarDrive.RootHeight * Vector3.UnitY, Rotation = Euler.ToRotation(new(0, 270, 0)) };
        car.Add(new TrafficSkin(() => default, form, false, chosen.Paint));
        car.Add(new Blot { Wide = (float)form.Row.Width * 0.56f, Front = (float)form.Row.Length * 0.5f, Back = (float)form.Row.Length * -0.5f,
            Height = -CarDrive.RootHeight, Axles = (form.Wheels[0].Z, form.Wheels[2].Z) });
    }
}
