/*
 * Measures what car lamps add to the time of a frame in the night scene. Run waits for the
 * player's car, has Park fill the street around it, and then calls Time with the lamps off and on
 * by turns. It keeps the lowest time of each state and prints both with their ratio.
 */
using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>A street at night full of cars: all lamps on against all lamps off, in turns.</summary>
static class LightRaces
{
    const int Cars = 60, Rounds = 30;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        Database.Instance.QualityLevel = 4;
        _ = Scenes.Load(Constants.MultiplayerSceneNight);
        while (VHC_SceneManager.Instance?.activePlayerVehicle is null)
        {
            World.Frame();
            Thread.Sleep(5);
        }
        // Park is lazy, so spreading it into a list is what creates the cars, once, before the
        // frames in which they settle.
        List<VHC_CarControllerV3> cars = [.. Park()];
        for (int i = 0; i < 90; i++) window.Frame(new(new(-1, -1)), 1 / 30f, draws: i % 10 == 0);
        double dark = double.MaxValue, lit = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            // Other work on the machine can only lengthen a frame, so the minimum is kept: 30
            // rounds of three frames give each state 90 tries.
            dark = Math.Min(dark, Time(window, cars, on: false));
            lit = Math.Min(lit, Time(window, cars, on: true));
        }
        Console.WriteLine($"{Cars} cars with all lamps on: {lit:0.0} ms a frame, {lit / dark:0.00} of the same street with lamps off ({dark:0.0} ms)");
        // The last call to Time switched the lamps on, so these counts are of the lit street.
        Console.WriteLine($"  {Scenes.FindAll<VHC_Light>().Count(lamp => lamp.Intensity > 0.1f)} lamps shine, {Scenes.FindAll<Light>().Count(light => light.Power > 0)} fall on the road");
    }

    /// <summary>On both sides of the street that the player looks along.</summary>
    static IEnumerable<VHC_CarControllerV3> Park()
    {
        var own = VHC_SceneManager.Instance!.activePlayerVehicle!;
        var template = Assets.Load<Template>("golf")!;
        for (int i = 0; i < Cars; i++)
        {
            // Integer division makes rows of three, 7 m apart: car 59 is in column 2 of row 19, so
            // 6.8 m across and 141 m ahead.
            var place = own.Object.Position + Vector3.Transform(new(-3.4f * (i % 3), 0.1f, 8 + i / 3 * 7), own.Object.Rotation);
            yield return template.Create(null, car =>
            {
                car.LocalPose = new(place, own.Object.Rotation, Vector3.One);
                car.Get<VHC_CarControllerV3>()!.externalController = true;
            }).Get<VHC_CarControllerV3>()!;
        }
    }

    static double Time(GameWindow window, List<VHC_CarControllerV3> cars, bool on)
    {
        foreach (var car in cars)
        {
            (car.lowBeamHeadLightsOn, car.highBeamHeadLightsOn, car.brakeInput) = (on, on, on ? 1 : 0);
            car.indicatorsOn = on ? VHC_CarControllerV3.IndicatorsOn.All : VHC_CarControllerV3.IndicatorsOn.Off;
        }
        // These frames let the new lamp state take hold and stay out of the timing.
        for (int i = 0; i < 6; i++) window.Frame(new(new(-1, -1)), 1 / 30f, draws: i == 5);
        double best = double.MaxValue;
        for (int i = 0; i < 3; i++)
        {
            long start = Stopwatch.GetTimestamp();
            window.Frame(new(new(-1, -1)), 1 / 30f);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return best;
    }
}
