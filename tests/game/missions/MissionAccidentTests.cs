using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>What a player does that no errand has asked for.</summary>
public class MissionAccidentTests : MissionTest
{
    void PullParcels()
    {
        Make(new PackageMission(), new PackagePlace(At(0, 50), [At(300, 0)]));
        Stop();
        Shown.MissionAccept();
        HitchUp();
    }

    [Fact]
    public void The_last_ring_is_the_one_that_asks_and_Escape_says_no_before_it_pauses()
    {
        Canvas.SetWindow(1280, 720);
        TaxiEnd[] ends = [new(At(300, 0), At(303, 0), 2)];
        Make(new TaxiMission(), new TaxiPlace(At(0, 100), At(3, 100), ends), new TaxiPlace(At(0, 140), At(3, 140), ends));
        PauseMenu pause = new();
        new SceneObject("Pause").Put(new Canvas(1, pause));
        new SceneObject("Display").Put(new Canvas(0, new MissionPanels { KeysDrive = true }));
        var robot = new Robot();
        var first = Stop();
        var second = missions.missionList.First(mission => mission != first);
        robot.Wait(0.2f);
        Put(second.missionInfo.startObject.Position);
        robot.Wait(0.2f);
        Assert.Equal((second, false), (missions.currentMission, first.Object.Shown));
        Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.Equals(second.texts.Title));

        bool Paused() => pause.Object.All<Cover>().Exists(page => page.Object.Shown);
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.2f);
        Assert.Equal((MissionPanel.None, false, false), (Shown.panel, second.Object.Shown, Paused()));
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.2f);
        Assert.True(Paused());
    }

    [Fact]
    public void Back_on_the_road_the_errand_goes_on_and_only_the_way_home_asks_for_it()
    {
        Canvas.SetWindow(1280, 720);
        new SceneObject("Level").Add(new LevelLoader { activeCar = car.Object });
        PullParcels();
        PauseMenu pause = new();
        new SceneObject("Pause").Put(new Canvas(1, pause));
        var robot = new Robot();
        bool Paused() => pause.Object.All<Cover>().Exists(page => page.Object.Shown);
        car.StandAt(new(500, VHC_CarControllerV3.RootHeight, 200), Quaternion.Identity);
        pause.Open();
        robot.Wait(0.2f);
        Robot.Find<Button>("Recover").Press();
        robot.Wait(1.5f);
        Assert.Equal((false, true, true), (Paused(), missions.missionActive, car.attachedTrailer is { attached: true }));
        Assert.InRange(car.Object.Position.X, -20, 20);

        pause.Open();
        robot.Wait(0.2f);
        Robot.Find<Button>("Garage").Press();
        robot.Wait(0.2f);
        Assert.Equal((true, true), (Paused(), missions.missionActive));
        Robot.Find<Button>("GoOn").Press();
        robot.Wait(0.2f);
        Assert.Equal((false, true), (Paused(), missions.missionActive));
    }

    [Fact]
    public void Whoever_drives_off_has_said_no()
    {
        Make(new FindKeyMission(), new FindKeyPlace(At(0, 100), [At(400, 0)]));
        var mission = Stop();
        Put(new(0, 0, 200));
        Shown.MissionAccept();
        Assert.Equal((MissionPanel.None, false, false), (Shown.panel, mission.Object.Shown, missions.missionActive));
    }

    static DriverMovementSystem GetOut()
    {
        var eye = new SceneObject("Eye");
        eye.Add(new ThirdPersonCamera { cam = eye.Add(new Camera()) });
        var feet = new SceneObject("Feet").Add(new DriverMovementSystem { characterCamera = eye, bSM = new SceneObject("Seats").Add(new BusSystemMain { Seats = [] }) });
        Run(0.2f);
        feet.OpenCloseSystem(true);
        return feet;
    }

    [Fact]
    public void Whoever_comes_on_foot_reads_that_it_takes_a_car()
    {
        Make(new FindKeyMission(), new FindKeyPlace(At(0, 100), [At(400, 0)]));
        new SceneObject("Display").Put(new Canvas(0, new MissionPanels(), new Toasts()));
        missions.MissionSystemActive();
        Run(21);
        var feet = GetOut();
        Run(8);
        bool IsTold() => Scenes.FindAll<Label>().Exists(line => line.Text.Key == "Come with a car");
        Assert.False(IsTold());
        feet.Walker!.StandAt(new(0, 0, 100), 0);
        Run(0.5f);
        Assert.True(IsTold());
    }

    [Fact]
    public void Return_drives_on_when_he_is_asked_whether_he_gives_up()
    {
        Canvas.SetWindow(1280, 720);
        Make(new FindKeyMission(), new FindKeyPlace(At(0, 100), [At(400, 0)]));
        new SceneObject("Display").Put(new Canvas(0, new MissionPanels { KeysDrive = true }));
        bool chats = false;
        new SceneObject("Chat").Add(new HotKey(KeyboardKey.Enter, () => chats = true) { Rank = HotKey.Chat });
        Stop();
        Shown.MissionAccept();
        var robot = new Robot();
        robot.Wait(3);
        Shown.MissionDeclineShowPopup();
        robot.Wait(0.2f);
        robot.Strike(KeyboardKey.Enter);
        robot.Wait(0.2f);
        Assert.Equal((false, true, false), (Shown.missionDeclinePopup, missions.missionActive, chats));
    }

    [Fact]
    public void Whoever_gets_out_is_asked_again_when_he_is_back()
    {
        Make(new FindKeyMission(), new FindKeyPlace(At(0, 100), [At(400, 0)]));
        var mission = Stop();
        var feet = GetOut();
        Run(1);
        Assert.Equal((MissionPanel.None, true), (Shown.panel, mission.missionInfo.startObject.Children[0].Shown));
        feet.OpenCloseSystem(false);
        Run(1);
        Assert.Equal((MissionPanel.Offer, mission), (Shown.panel, missions.currentMission));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Another_car_ends_the_errand_takes_its_trailer_back_and_pays_what_was_earned(bool done)
    {
        PullParcels();
        int cash = Save.Cash;
        if (done) missions.CompletedMission();
        car.Object.DestroyNow();
        Spawn();
        Run(0.2f);
        Assert.Equal((null, false, MissionPanel.None), (Lent, missions.missionActive, Shown.panel));
        Assert.Equal(done, Save.Cash > cash);
    }

    [Fact]
    public void Parcels_that_fell_into_the_sea_come_back_behind_the_car()
    {
        PullParcels();
        for (int i = 0; i < 40 && (i == 0 || car.Object.Position.Y < -1); i++)
        {
            car.StandAt(new(30, -6, 5), Quaternion.Identity);
            Run(0.1f);
        }
        Run(2);
        Assert.True(car.Object.Position.Y > 0 && car.attachedTrailer is { attached: true });
        Assert.InRange(Vector3.Distance(car.Object.Position, Lent!.Position), 3, 6);
        Assert.True(Lent.Up.Y > 0.98f && Lent.Position.Y > 0);
    }

    [Fact]
    public void Whoever_is_stuck_with_his_parcels_is_put_onto_the_road_and_keeps_them()
    {
        WorldPlan plan = new("test", "", 1, new(1600, 1600), (_, _) => 0, [new("Long", RoadKind.Street, 0, [new(0, -700), new(0, 700)])], [], [],
            [[new(-800, -800), new(800, -800), new(800, 800), new(-800, 800)]], []);
        new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)));
        new SceneObject("Level").Add(new LevelLoader { activeCar = car.Object });
        PullParcels();
        car.StandAt(new(12, CarDrive.RootHeight, 0), Euler.ToRotation(new(0, 90, 0)));
        new SceneObject("Wall") { Position = new(15.5f, 1, 0) }.Add(new BoxCollider { Size = new(1, 2, 20) });
        Run(1);
        car.gasInput = 1;
        Run(8);
        Assert.True(car.Object.Position.X > 9);
        Run(5);
        Assert.InRange(MathF.Abs(car.Object.Position.X), 0, 6);
        Assert.True(missions.missionActive && car.attachedTrailer is { attached: true });
    }

    [Fact]
    public void Whoever_has_left_his_own_trailer_somewhere_is_led_to_it()
    {
        Make(new PackageMission(), new PackagePlace(At(0, 50), [At(300, 0)]));
        SceneObject own = new("Trailer") { Position = new(200, 1, 0) };
        car.Object.Add(new TrailerConnect { trailerObject = own });
        Stop();
        car.Object.Get<CarCustomization>()!.currentCarProperty.currentTruckTrailer = 0;
        Shown.MissionAccept();
        Run(0.1f);
        Assert.Equal((null, own), (Lent, missions.destination));
    }

    [Fact]
    public void A_ring_waits_for_whoever_is_busy_when_he_stops_in_it()
    {
        Make(new FindKeyMission(), new FindKeyPlace(At(0, 100), [At(400, 0)]));
        missions.MissionSystemActive();
        Run(21);
        ThisPlayer.Begin(new(car));
        var ring = missions.missionList[0].missionInfo.startObject;
        Put(ring.Position);
        Assert.Equal((MissionPanel.None, true), (Shown.panel, ring.Children[0].Shown));
        ThisPlayer.End(car);
        Run(0.2f);
        Assert.Equal(MissionPanel.Offer, Shown.panel);
    }

    [Fact]
    public void A_key_that_shows_itself_where_one_stands_is_found()
    {
        Make(new FindKeyMission(), new FindKeyPlace(At(0, 100), [At(400, 0)]));
        var mission = Stop();
        Shown.MissionAccept();
        Put(new(400, 0, 0));
        Run(6);
        Assert.True(mission.missionInfo.completedObject.Shown);
    }

    [Fact]
    public void After_the_errand_a_stuck_car_is_put_back_alone()
    {
        var level = new SceneObject("Level").Add(new LevelLoader { activeCar = car.Object });
        PullParcels();
        Assert.False(level.Recovery());
        missions.CompletedMission();
        Shown.ClaimReward();
        Run(0.1f);
        car.Rigid.Teleport(new(300, 5, 200), Euler.ToRotation(new(0, 130, 170)));
        Assert.True(level.Recovery());
        Run(4);
        Assert.Equal((null, null, false, false), (level.dms, car.attachedTrailer, level.romorkBool, car.Rigid.Kinematic));
        Assert.True(car.Object.Position.X < 20 && car.Object.Up.Y > 0.98f);
    }
}
