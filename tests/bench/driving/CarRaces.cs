using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Driven cars with all that belongs to them, against boxes on rays that the bare library moves in the same city.</summary>
static class CarRaces
{
    const int Rounds = 120, StepsPerRound = 10;

    public static void Run()
    {
        BareCars boxes = new(onWheels: false, pushed: true), sprung = new(onWheels: true);
        Build();
        World.Run(4);
        double bare = double.MaxValue, light = double.MaxValue, driven = double.MaxValue;
        long bytes = 0;
        for (int round = 0; round < Rounds; round++)
        {
            bare = Math.Min(bare, Time(boxes.Step));
            light = Math.Min(light, Time(sprung.Step));
            long before = GC.GetAllocatedBytesForCurrentThread();
            driven = Math.Min(driven, Time(static () => World.Frame(Clock.Step)));
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        double step = driven / StepsPerRound;
        Console.WriteLine($"60 driven cars: {step:0.00} ms, {step / (Clock.Step * 1000) * 100:0} % of a step, {bytes / StepsPerRound} bytes");
        Console.WriteLine($"  {driven / bare:0.00} of 60 boxes that slide through the city, with 240 rays, on the bare library ({bare / StepsPerRound:0.00} ms)");
        Console.WriteLine($"  {driven / light:0.00} of 60 boxes that hang on 240 rays and touch nothing ({light / StepsPerRound:0.00} ms)");
        var cars = Scenes.FindAll<VHC_CarControllerV3>();
        Console.WriteLine($"  they drive at {cars.Average(car => car.speed):0} km/h on {cars.Average(car => car.allWheelColliders.Count(wheel => wheel.wheelCollider.Grounded)):0.0} wheels");
    }

    static void Build()
    {
        World.Begin();
        var ground = new SceneObject("Ground").Add(new Ground());
        ground.Take(CollisionMesh.Cut(City.Vertices, City.Corners), GroundKind.Asphalt);
        ground.Finish();
        var template = Assets.Load<Template>("308")!;
        for (int i = 0; i < City.Cars; i++)
        {
            var car = template.Create(null, place => place.Get<VHC_CarControllerV3>()!.externalController = true)
                .Get<VHC_CarControllerV3>()!;
            car.Object.Position = City.CarPlace(i) + Vector3.UnitY;
            (car.gasInput, car.steerInput, car.maxspeed) = (0.5f, 0.3f, 55);
        }
    }

    static double Time(Action step)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < StepsPerRound; i++) step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
