using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Two race to park on both halves of a car park.</summary>
sealed class ParkingRide : RideMode
{
    /// <summary>Between a beginner's bay and the narrowest.</summary>
    public const float Skill = 0.25f;

    public override string Scene => Constants.ParkingRaceSceneName;

    /// <summary>It has a clock.</summary>
    public override bool IsMatch => true;

    public override void Build(Scene scene)
    {
        Gameplay.AddDriving(scene);
        var world = WorldMap.Instance!.Layout;
        var halves = ParkingRace.In(world);
        ParkingMasts.AddTo(scene, world, halves);
        var race = scene.Add("Race").Add(new ParkinRaceGameDatas());
        var stops = scene.Add("Bays");
        var start = race.Object.Add(new ParkRaceStartPointScript
        {
            ParkingRaceGameDatas = race, LevelA = Bays(stops, halves[0], !ParkRaceStartPointScript.IsOnB), LevelB = Bays(stops, halves[1], ParkRaceStartPointScript.IsOnB),
            spawn1 = halves[0].Start, spawn2 = halves[1].Start, anim_spawn1 = halves[0].Arrival, anim_spawn2 = halves[1].Arrival,
        });
        scene.Add("NetworkManager").Add(new NetworkManager { BringsOwnCar = false });
        scene.Add("Way back").Add(new ReturnToLobby());
        scene.Add("Again").Add(new ParkReturnToLobby()).Restarts += () => AnotherRound.Begin(scene);
        scene.Add("Arrow").Add(new GuideArrow { Leads = () => start.Target?.Object, Colour = () => SeriesLook.Of("pa").Colour });
        foreach (var half in halves) Attendant.AddTo(scene, half, race);
        scene.Add("Film").Add(new ParkRaceCameraAnim(start));
        scene.Add("Emotes").Put(new Canvas(Depth.Talk, new EmoteRing().Hidden()) { KeysDrive = true });
        scene.Add("Race Display").Put(new Canvas(Depth.Mode, new ParkingDisplay(race).WhileDriving()));
        scene.Add("Race Start").Put(ParkingPages.Before(race));
        scene.Add("Race Pages").Put(new Canvas(Depth.Page, new ParkingPages(race)));
    }

    /// <summary>The rival's have another colour.</summary>
    static ParkRaceBusStopScript[] Bays(SceneObject home, ParkingRace half, bool isOwn) => [.. half.Stops.Select(bay =>
    {
        var place = home.AddChild("Stop " + bay.Kind);
        place.LocalPose = bay.Pose;
        return place.Add(new ParkRaceBusStopScript
        {
            area = LevelBlueprint.AddBay(place, LevelStop.In(bay.Kind, bay.Pose, Skill), new ParkRaceBusStopAreaScript(), isOwn ? SeriesLook.Of("pa").Colour : Colours.Warning),
        });
    })];

    /// <summary>Lives in the city, which stays, while the scene of the race is built anew.</summary>
    sealed class AnotherRound(Scene old) : Component
    {
        public static void Begin(Scene old)
        {
            // What the other one says from now on belongs to the new race.
            Rooms.Paused = true;
            new SceneObject("Another round").Add(new AnotherRound(old));
        }

        protected override void OnFrame()
        {
            foreach (var car in Quarv.Players.All.ToArray()) car.playerObj?.DestroyNow();
            Scenes.Unload(old);
            Scenes.Load(Constants.ParkingRaceSceneName, LoadMode.Add);
            Object.Destroy();
        }
    }
}
