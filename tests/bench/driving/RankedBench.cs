/*
 * Races the computer rivals of each league over two courses and prints their times beside those of
 * a car driven by keys. Go prepares each map without traffic and people, then calls Race once per
 * league. Race sends all cars off together and asks every Run for news after each step of 0.05 s.
 * The rivals are destroyed at the end of a race, while the player's car is kept and put back at
 * the start for the next.
 */
using Quarv.Engine;
using Quarv.Stages;

namespace Quarv.Bench;

/// <summary>All rivals whom the game sends, over both courses, beside somebody who drives the beginner's car by keys.</summary>
static class RankedBench
{
    sealed class Run(string name, OnlineRankedRaceAICar driver)
    {
        public string Name => name;
        public OnlineRankedRaceAICar Driver => driver;
        public float? Time { get; set; }

        /// <summary>Metres along at which he had to be put back.</summary>
        public List<float> Stuck { get; } = [];

        /// <summary>
        /// Does nothing more once a time is set. PutBack is a running count, so a value above the
        /// length of the list means a new reset; one is noted per call, with the distance reached
        /// at that moment.
        /// </summary>
        public void Look(RankedRace race, float time)
        {
            if (Time is not null) return;
            if (driver.PutBack > Stuck.Count) Stuck.Add(driver.Along);
            if (!race.Finish.Holds(driver.Object.Position)) return;
            Time = time;
            (driver.Enabled, driver.carController.Held) = (false, true);
        }
    }

    public static void Go()
    {
        // A fixed date keeps the season the same on whatever day the bench runs.
        Season.Date = () => Season.Midsummer;
        foreach (string map in (string[])[Constants.CountryCity, Constants.FestivalNight])
        {
            World.Begin();
            LevelLaunch.FreeDrive();
            BenchScene.Open(map);
            foreach (var traffic in Scenes.FindAll<TrafficSpawner>()) traffic.Switch(false);
            Scenes.FindObject("People")?.Active = false;
            var race = RankedRace.In(WorldMap.Instance!.Layout, map)!;
            Console.WriteLine($"\n{map}, {race.Course.Length:0} m; a good driver's time is {new CoursePace(race.Course).TimeAt(race.Course.Length - 20):0} s");
            foreach (var league in Enum.GetValues<Leauge>()) Race(race, league, leans: league switch { Leauge.Bronze => 5, Leauge.Silver => 6, _ => 8 });
        }
    }

    static void Race(RankedRace race, Leauge league, float leans)
    {
        var own = ThisPlayer.Car!;
        var place = PlayerSpawner.OnWheels(race.First);
        own.StandAt(place.Position, place.Rotation);
        Robot robot = new();
        List<Run> runs = [];
        foreach (string name in OnlineRankedRaceBotModeController.CarsOf(league))
        {
            var car = OnlineRankedRaceBotModeController.Send(name, race);
            // Each new car ignores all earlier ones and the player's, which covers every pair, so
            // nobody's time depends on a collision with another.
            foreach (var other in runs) Physics.Ignore(car.Rigid, other.Driver.carController.Rigid);
            Physics.Ignore(car.Rigid, own.Rigid);
            // Cuts the name after its first underscore. Without one IndexOf gives -1, the cut
            // starts at 0 and the whole name stays.
            runs.Add(new(name[(name.IndexOf('_') + 1)..], car.Object.Add(new OnlineRankedRaceAICar(race, league))));
        }
        // The limit follows from the lean: 5, 6 and 8 give 130, 148 and 184.
        KeyDriver keys = new(race.Course) { Leans = leans, Most = 18 * leans + 40 };
        float? player = null;
        // Ends when the player and all rivals have arrived, or at RaceTime. Whoever is still out
        // then has no time and is printed with his distance.
        for (float time = 0; time < OnlineRankedRaceSystem.RaceTime && (player is null || runs.Exists(run => run.Time is null)); time += 0.05f)
        {
            if (player is null) keys.Drive(robot, 0.05f);
            else robot.Wait(0.05f);
            if (player is null && race.Finish.Holds(own.Object.Position)) player = time;
            foreach (var run in runs) run.Look(race, time);
        }
        Console.WriteLine($"  {league,-9} {string.Join(", ", runs.Select(run => $"{run.Name} {(run.Time is { } time ? $"{time:0}" : $"at {run.Driver.Along:0} m")}"))}");
        Console.WriteLine($"            {runs.Sum(run => run.Driver.Mistakes)} mistakes, put back at {string.Join(", ", runs.SelectMany(run => run.Stuck.Select(at => $"{at:0} m ({run.Name})")))}; by keys, {leans} m/s² to the side: {player:0} s");
        foreach (var run in runs) run.Driver.Object.DestroyNow();
    }
}
