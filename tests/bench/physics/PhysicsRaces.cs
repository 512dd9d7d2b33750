using System.Diagnostics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Each side does the same work in turn; the best of many rounds counts, as a ratio to the bare library.</summary>
static class PhysicsRaces
{
    const int Rounds = 150, StepsPerRound = 10;

    public static void Run()
    {
        Run("60 cars on wheels", onWheels: true);
        Run("60 boxes asleep on the triangles", onWheels: false);
    }

    static void Run(string title, bool onWheels)
    {
        BareCars bare = new(onWheels);
        double without = double.MaxValue, with = double.MaxValue, best = double.MaxValue, again = double.MaxValue;
        Build(onWheels, zones: 0);
        Measure(bare.Step, ref best, Frame, ref without);
        Build(onWheels, City.Zones);
        Measure(bare.Step, ref again, Frame, ref with);
        int entered = Scenes.FindAll<Car>().Sum(car => car.Entered);
        Console.WriteLine($"{title}: bare 1.00 ({best / StepsPerRound * 1000:0} us a step), layer {without / best:0.00}, with {City.Zones} triggers {with / again:0.00} ({entered} entered)");
    }

    static void Frame() => World.Frame(Clock.Step);

    static void Measure(Action first, ref double one, Action second, ref double other)
    {
        for (int round = 0; round < Rounds; round++)
        {
            one = Math.Min(one, Time(first));
            other = Math.Min(other, Time(second));
        }
    }

    static double Time(Action step)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < StepsPerRound; i++) step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void Build(bool onWheels, int zones)
    {
        World.Begin();
        var ground = new SceneObject("Ground").Add(new Ground());
        ground.Take(CollisionMesh.Cut(City.Vertices, City.Corners), Surface.Usual);
        ground.Finish();
        for (int i = 0; i < zones; i++)
            new SceneObject("Zone") { Position = City.ZonePlace(i) }.Add(new BoxCollider { Size = new(12, 6, 12), Trigger = true });
        for (int i = 0; i < City.Cars; i++)
        {
            SceneObject car = new("Car") { Position = City.CarPlace(i) };
            car.Add(new RigidBody { Mass = Car.Mass, TurnDrag = 0 });
            car.AddChild("Shell").Add(new BoxCollider { Size = new(1.8f, 0.7f, 4.4f) });
            if (zones > 0) car.AddChild("Detector").Add(new SphereCollider { Radius = 3, Trigger = true });
            if (onWheels) car.Add(new Car());
        }
    }
}
