using System.Numerics;
using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv.Bench;

/// <summary>A judged car copies way, speed and indicators of the town's traffic. Nobody drives better, so no message may blame it.</summary>
static class RuleBench
{
    const float Minutes = 30, ForEach = 25;

    public static void Run()
    {
        LevelLaunch.Level("cd1");
        _ = Scenes.Load(Constants.MultiplayerSceneDay);
        while (StartPointScript.Instance?.bus is null || TrafficCar.All.Count < 8)
        {
            World.Frame();
            Thread.Sleep(1);
        }
        var car = StartPointScript.Instance.bus;
        var referee = TrafficRuleSystemGameManager.Instance!;
        Scenes.FindObject("Driving")!.Active = false;
        // A ghost: the traffic neither sees nor feels it.
        foreach (var part in car.Object.All<Collider>()) part.Enabled = false;
        car.Rigid.Weightless = true;
        (car.isSeatBeltUsed, car.lowBeamHeadLightsOn) = (true, true);

        Dictionary<string, int> told = [];
        TrafficCar? leader = null;
        referee.RulePassed += rule => Count($"{rule.Type} kept");
        referee.RuleFailed += rule =>
        {
            Count($"{rule.Type} BROKEN");
            var place = car.Object.Position;
            Console.WriteLine($"  {rule.Type} at {place.X:0}, {place.Z:0} on {WorldMap.Instance!.Layout.StripAt(place).Strip.Edge.Street}, {car.speed:0} km/h");
        };
        void Count(string what) => told[what] = told.GetValueOrDefault(what) + 1;

        float since = ForEach, driven = 0;
        for (float time = 0; time < Minutes * 60; time += Clock.Step)
        {
            if ((since += Clock.Step) > ForEach || leader.Live() is not { Loose: false })
            {
                var next = TrafficCar.All.Where(other => !other.Loose && other != leader).MinBy(_ => Random.Shared.Next());
                if (next is null) break;
                (leader, since) = (next, 0);
                Copy(car, next);
                referee.OnlineTrafficRuleInitVehicle(car);
            }
            Copy(car, leader!);
            driven += leader!.Speed * Clock.Step;
            World.Frame(Clock.Step);
        }
        Console.WriteLine($"\n{driven / 1000:0.0} km in {Minutes} minutes with the traffic of the town: {string.Join(", ", told.OrderBy(pair => pair.Key).Select(pair => $"{pair.Value} x {pair.Key}"))}");
    }

    static void Copy(VHC_CarControllerV3 car, TrafficCar leader)
    {
        car.Rigid.Teleport(leader.Object.Position, leader.Object.Rotation);
        car.Rigid.Velocity = leader.Object.Forward * leader.Speed;
        car.indicatorsOn = leader.Turning switch { < 0 => IndicatorsOn.Left, > 0 => IndicatorsOn.Right, _ => IndicatorsOn.Off };
    }
}
