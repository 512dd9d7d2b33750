using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Two race over five kilometres of empty road.</summary>
sealed class RankedRide : RideMode
{
    public override string Scene => "OnlineRankedRace";

    /// <summary>It has a clock.</summary>
    public override bool IsMatch => true;

    public override void Build(Scene scene)
    {
        Gameplay.AddDriving(scene);
        // Each game has its own traffic, and the rival wouldn't see it.
        Scenes.Find<TrafficSpawner>()?.Switch(false);
        Scenes.FindObject("People")?.Active = false;
        var home = scene.Add("Ranked race");
        bool isAlone = !Rooms.Inside || Prefstore.GetInt(OnlineRankedRaceBotModeController.Mode) == 1;
        RankedRival rival = isAlone ? new OnlineRankedRaceBotModeController { botNamesList = RivalNames.All } : new OnlineRankedRaceRoomnetController();
        home.Add(rival);
        var flow = home.Add(new OnlineRankedRaceUIController());
        var race = home.Add(new OnlineRankedRaceSystem { Race = RankedRace.In(WorldMap.Instance!.Layout, Scenes.Active.Name)!, Rival = rival });
        if (!isAlone)
        {
            scene.Add("NetworkManager").Add(new NetworkManager { BringsOwnCar = false });
            scene.Add("Way back").Add(new ReturnToLobby());
            scene.Add("Emotes").Put(new Canvas(Depth.Talk, new EmoteRing().Hidden()) { KeysDrive = true });
        }
        var finish = LevelBlueprint.AddRing(home, race.Race.Finish.Pose, isFinish: true, 0, SeriesLook.Of("rl1").Colour);
        finish.State = CheckpointState.Open;
        flow.Ended += () => finish.State = CheckpointState.Closed;
        scene.Add("Crowd").Add(new FinishCrowd(race, flow));
        var music = scene.Add("Race Music").Add(new RaceMusic());
        flow.Begun += () =>
        {
            float left = race.UntilStart ?? 0;
            RaceSounds.Count(left);
            music.After(left, () =>
            {
                if (flow.Phase == RankedPhase.Race) music.Start();
            });
        };
        flow.Ended += music.Stop;
        scene.Add("Film").Add(new RankedFilm(race, flow));
        scene.Add("Race Display").Put(new Canvas(Depth.Mode, new RankedDisplay(race, flow).WhileDriving()) { KeysDrive = true });
        scene.Add("Race Start").Put(RankedPages.Before(race, flow));
        scene.Add("Race Pages").Put(new Canvas(Depth.Page, new RankedPages(race, flow)));
    }

    /// <summary>He reads what it has cost, and sees it in his league.</summary>
    public override void GoesHome()
    {
        if (OnlineRankedRaceUIController.Instance is not { Phase: not (RankedPhase.Waiting or RankedPhase.Over) } race) return;
        race.Remember();
        RoomNews.Tell("You left the race", race.IsLostByLeaving ? "It counts as lost." : "The race had hardly begun, so no points change.");
    }

    public override Widget PauseRows(PauseMenu menu) => Small("Whoever leaves the race has lost it");
}
