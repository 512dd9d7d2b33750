using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Two race over five kilometres of empty road.</summary>
sealed class RankedRide : RideMode
{
    public override string Scene => "OnlineRankedRace";

    /// <summary>It has a clock.</summary>
    public override bool HasPhotos => false;

    public override void Build(Scene scene)
    {
        Gameplay.AddDriving(scene);
        // Each game has its own traffic, and the rival wouldn't see it.
        Scenes.Find<TrafficSpawner>()?.Switch(false);
        Scenes.FindObject("People")?.Active = false;
        var home = scene.Add("Ranked race");
        var rival = home.Add(new OnlineRankedRaceBotModeController { botNamesList = RivalNames.All });
        var flow = home.Add(new OnlineRankedRaceUIController());
        var race = home.Add(new OnlineRankedRaceSystem { Race = RankedRace.In(WorldMap.Instance!.Layout, Scenes.Active.Name)!, Rival = rival });
        LevelBlueprint.AddRing(home, race.Race.Finish.Pose, isFinish: true, 0, SeriesLook.Of("rl1").Colour).State = CheckpointState.Open;
        scene.Add("Film").Add(new RankedFilm(race, flow));
        scene.Add("Race Display").Put(new Canvas(Depth.Mode, new RankedDisplay(race, flow).WhileDriving()) { KeysDrive = true });
        scene.Add("Race Pages").Put(new Canvas(Depth.Page, new RankedPages(race, flow)));
    }
}
