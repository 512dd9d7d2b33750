using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What it costs that every car looks different.</summary>
static class LookBench
{
    const int Rounds = 30;

    public static void Paint()
    {
        using GameWindow window = Open();
        var cars = Park(40);
        Console.WriteLine($"\nA full look is put on in {Put(cars[0], Look(1), Look(2)):0.00} ms");
        double alike = Frame(window);
        for (int i = 0; i < cars.Length; i++) cars[i].LoadOnline(Look(i));
        Console.WriteLine($"40 cars of 40 looks: {Frame(window) / alike:0.00} times 40 cars of one");
    }

    public static void Parts()
    {
        using GameWindow window = Open();
        SceneObject stock = new("Stock"), tuned = new("Tuned");
        Park(20, stock);
        var cars = Park(20, tuned);
        for (int i = 0; i < cars.Length; i++)
            cars[i].LoadOnline(new()
            {
                currentCarJant = 10 + i, currentCarRing = i % 8, currentCarSpoiler = i % 12, carSpoiler = [2], currentCarRoof = i % 18, currentExhaust = i % 4,
                currentWrap = i % 5, carCurrentPlateName = "BENCH", carBodyKit = 1, carPoliceLight = 1,
            });
        Console.WriteLine($"\n20 cars with every part: {FrameRace.Ratio(window, stock, tuned):0.00} times 20 as they came");
    }

    public static GameWindow Open()
    {
        GameWindow window = new(640, 360, "Bench");
        new SceneObject("Eye") { Position = new(0, 9, -20), Rotation = Euler.ToRotation(new(18, 0, 0)) }.Add(new Camera { Fov = 60 });
        return window;
    }

    public static CarCustomization[] Park(int count, SceneObject? group = null)
    {
        string[] ids = ["golf", "m5e60", "c63", "panamera"];
        return [.. Enumerable.Range(0, count).Select(i => Assets.Load<Template>(ids[i % ids.Length])!.Create(group, car =>
        {
            car.LocalPosition = new((i % 5 - 2) * 5.4f, CarDrive.RootHeight, i / 5 * 5.4f);
            car.Get<RigidBody>()!.Kinematic = true;
        }).Get<CarCustomization>()!)];
    }

    static CarProperty Look(int i)
    {
        float[] Colour(int salt) => [(i * 37 + salt * 11) % 100 / 100f, (i * 53 + salt * 29) % 100 / 100f, (i * 71 + salt * 47) % 100 / 100f, 1];
        return new()
        {
            carBodyColor = [.. Colour(1), i % 5], carBody2Color = [.. Colour(2), i % 5], carJantColor = Colour(3), carCaliberColor = Colour(4), carWindowColor = Colour(5),
            carLightColor = Colour(6), carNeonColor = Colour(7), carSpoilerColor = Colour(8), currentCarRearLightColor = i % 4, JantmatIndex = i % 5,
        };
    }

    static double Put(CarCustomization car, params CarProperty[] looks)
    {
        int i = 0;
        return Best(() => car.LoadOnline(looks[i++ % looks.Length]), 400);
    }

    public static double Frame(GameWindow window) => Best(() => window.Draw(false), Rounds);

    public static double Best(Action work, int rounds)
    {
        double best = double.MaxValue;
        for (int round = 0; round < rounds; round++)
        {
            Stopwatch watch = Stopwatch.StartNew();
            work();
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds);
        }
        return best;
    }
}
