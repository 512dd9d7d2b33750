using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

/// <summary>Rings every 30 m, against the clock or a rival.</summary>
public sealed class RingLevelTests : LevelTest
{
    CheckpointController Rings => level.CController!;

    void BeginRings(string id, int count, float seconds = 20, Action<SceneObject>? set = null) => Begin(id, root =>
    {
        level.CController = root.Add(new CheckpointController { startPointScript = level, LevelTime = seconds });
        Rings.Checkpoints = [.. Enumerable.Range(1, count).Select(i =>
        {
            var place = root.AddChild("Ring");
            place.LocalPosition = new(0, 0, i * 30);
            place.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(10, 5, Checkpoint.Depth), Trigger = true });
            return place.Add(new Checkpoint { TimeGain = 5 });
        })];
        set?.Invoke(root);
    });

    void Through(int ring)
    {
        Car.Rigid.Teleport(new(0, VHC_CarControllerV3.RootHeight, ring * 30 - 5), Quaternion.Identity);
        Car.Rigid.Velocity = new(0, 0, 15);
        Run(0.6f);
    }

    [Fact]
    public void Rings_count_in_their_order_and_each_gives_time()
    {
        BeginRings("ta1", 3);
        Assert.Equal([CheckpointState.Open, CheckpointState.Next, CheckpointState.Closed], Rings.Checkpoints.Select(ring => ring.State));
        Through(2);
        Assert.Equal(0, Rings.CheckpointIndex);
        float left = Rings.LevelTime;
        Through(1);
        Assert.Equal(1, Rings.CheckpointIndex);
        Assert.Equal(left + 5 - 0.6f, Rings.LevelTime, 0.05f);

        level.Recover();
        Run(0.6f);
        Assert.InRange(Car.Object.Position.Z, 29, 31);

        Through(2);
        Through(3);
        Assert.True(level.PlayerWon);
    }

    /// <summary>While it is hitched the truck stands, and the clock runs.</summary>
    [Fact]
    public void A_truck_comes_without_its_trailer_and_drives_off_at_once()
    {
        Save.AddCar("truck");
        Save.CurrentCar = "truck";
        Save.CarCustomizationInfos = new() { ["truck"] = new() { carName = "truck", currentTruckTrailer = 1 } };
        BeginRings("ta1", 3);
        Run(1);
        Assert.Equal(("truck(Copy)", false), (Car.Object.Name, Car.Rigid.Kinematic));
        Assert.Empty(Scenes.FindAll<VHC_TruckTrailer>());
        new SceneObject("Display").Put(new Canvas(0, TrailerSwitch.Create(), new Toasts()));
        Robot robot = new();
        robot.Wait(0.1f);
        robot.Strike(KeyboardKey.G);
        Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.Key == "Yours stays at home here");
    }

    [Theory]
    [InlineData(0, false), InlineData(3, true)]
    public void Crashes_end_a_drive_through_the_traffic_but_no_time_attack(int lives, bool ends)
    {
        level.life = lives;
        BeginRings("td1", 1);
        Run(1.5f);
        Car.speed = 40;
        level.collide("TrafficCar");
        Assert.Equal(ends, level.PlayerLost);
    }

    [Fact]
    public void The_clock_ends_the_drive_and_stands_still_then()
    {
        BeginRings("ta1", 2, seconds: 3);
        Run(2.5f);
        Assert.Equal((true, Reason.timesup, 0f), (level.PlayerLost, level.reason, Rings.LevelTime));
        level.ResetGame();
        Assert.Equal((false, 60f), (level.PlayerLost, Rings.LevelTime));
    }

    [Fact]
    public void A_long_drive_to_one_ring_goes_on_where_it_was_with_all_its_time()
    {
        var plan = OceanPlan.Create();
        WorldMap map = new(new(plan, new(plan), (_, _) => 0));
        new SceneObject("World").Add(map);
        BeginRings("td1", 1, seconds: 200);
        var far = map.Starts.MaxBy(place => place.Position.Length()).Position;
        Car.Rigid.Teleport(far + 3 * Vector3.UnitY, Quaternion.Identity);
        Run(1);
        level.Lose(Reason.collide);
        level.ResetGame();
        Assert.Equal(200, Rings.LevelTime, 0.1f);
        Run(0.6f);
        Assert.InRange(Vector3.Distance(Car.Object.Position, far), 0, 300);
    }

    [Fact]
    public void Whoever_goes_on_after_his_time_ran_out_has_the_next_ring_before_him()
    {
        BeginRings("ta1", 3, seconds: 10);
        Through(1);
        level.Lose(Reason.timesup);
        Through(2);
        level.ResetGame();
        Run(0.6f);
        Assert.Equal(1, Rings.CheckpointIndex);
        Assert.InRange(Car.Object.Position.Z, 29, 40);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_race_begins_after_the_count_and_the_first_at_the_finish_has_won_it(bool player)
    {
        var rival = BeginRace();
        int cash = Save.Cash;
        Run(2.5f);
        Assert.Equal((true, true), (Car.NGear, rival.Object.Position.Z < 0.5f));
        Run(1.5f);
        Assert.False(Car.NGear);
        if (player)
        {
            Through(1);
            Through(2);
        }
        else Run(12);
        Assert.Equal((player, !player, player ? cash + 1500 : cash), (level.PlayerWon, level.PlayerLost, Save.Cash));
        if (!player) Assert.Equal((Reason.rival, false), (level.reason, OpenLevel.MayResume));
    }

    [Fact]
    public void In_a_race_both_arrive_with_their_noses()
    {
        var rival = BeginRace();
        float half = rival.carController.Half.Z;
        foreach (var (before, lost) in (ReadOnlySpan<(float, bool)>)[(0.3f, false), (-0.3f, true)])
        {
            rival.carController.Rigid.Teleport(new(4, VHC_CarControllerV3.RootHeight, 60 - Checkpoint.Depth / 2 - half - before), Quaternion.Identity);
            rival.carController.Rigid.Velocity = default;
            Run(0.04f);
            Assert.Equal(lost, level.PlayerLost);
        }
    }

    VHC_AICarController BeginRace()
    {
        VHC_AICarController rival = new() { waypointsContainer = VHC_AIWaypointsContainer.Lay([new(0, 0, 4000)]), limitSpeed = true, maximumSpeed = 60 };
        BeginRings("rl1", 2, set: root =>
        {
            Assets.Load<Template>("racingdemo")!.Create(root, car =>
            {
                car.LocalPosition = new(4, VHC_CarControllerV3.RootHeight, 0);
                car.Add(rival);
            });
            level.race = root.Add(new RacingManager { startPointScript = level, aiCarController = rival, xpReward = 300 });
        });
        return rival;
    }
}
