/*
 * Lets up to 40 computer drivers lap each map for ten simulated minutes and prints distance,
 * resets and computing cost. Run opens the maps and skips plans already driven. Drive takes routes
 * from Rounds, makes a Rival for each, and steps the world and then the rivals, so that each Watch
 * sees the positions of the step just made.
 */
using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Drivers without players lap every finished world, or the one that is named and the ocean city beside it.</summary>
static class RivalBench
{
    const int Drivers = 40;
    const float Minutes = 10;

    public static void Run()
    {
        HashSet<string> seen = [];
        foreach (var info in GameScenes.Maps.Where(info => !BenchScene.IsChosen || info.SceneName == BenchScene.Name || info.SceneName == Constants.MultiplayerSceneDay))
        {
            World.Begin();
            _ = Scenes.Load(info.SceneName);
            // Gives a scene 60 000 tries with a pause of 1 ms each, thus at least a minute; a
            // scene still without a map is then passed over.
            for (int i = 0; WorldMap.Instance is null && i < 60_000; i++)
            {
                World.Frame();
                Thread.Sleep(1);
            }
            if (WorldMap.Instance is { } map && seen.Add(map.Plan.Id)) Drive(map);
        }
    }

    static void Drive(WorldMap map)
    {
        // Rounds is lazy, so only as many routes are worked out as are taken.
        List<Rival> rivals = [.. new Rounds(map.Roads).Take(Drivers).Select((round, i) => new Rival(map, round, i))];
        long start = Stopwatch.GetTimestamp();
        for (float time = 0; time < Minutes * 60; time += Clock.Step)
        {
            World.Frame(Clock.Step);
            foreach (var rival in rivals) rival.Watch();
        }
        double took = Stopwatch.GetElapsedTime(start).TotalSeconds, thought = rivals.Sum(rival => rival.Driver.Thought.TotalSeconds);
        float km = rivals.Sum(rival => rival.Metres) / 1000;
        var resets = rivals.SelectMany(rival => rival.Resets).ToList();
        Console.WriteLine($"{map.Plan.Title}: {Drivers} drivers, {Minutes} minutes in {took:0} s ({Minutes * 60 / took:0.0} times as fast as life)");
        // Km for each driver and minute, times 60, is km/h: 400 km by 40 drivers in 10 minutes is
        // 60 km/h. Eight resets on that way would be 0.20 in 10 km.
        Console.WriteLine($"  {rivals.Sum(rival => rival.Driver.lap)} laps, {km:0} km at {km / Drivers / Minutes * 60:0} km/h; {resets.Count} put back onto the road: {resets.Count / km * 10:0.00} in 10 km");
        foreach (var place in resets) Console.WriteLine($"  put back from {place.X:0}, {place.Z:0}");
        // Compares thinking with the rest of the run, not with the whole: 2 s out of 22 s prints
        // as 10 %.
        Console.WriteLine($"  a driver costs {thought / (took - thought):P0} of all else that its car does");
    }
}
