using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class StopLevelTests : LevelTest
{
    void BeginTwoStops(string id = "pa5", int lives = 3, float time = 0) => Begin(id, root =>
        (level.busStops, level.life, level.time) = ([Stop(root, 30), Stop(root, 60)], lives, time));

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(180, 0, true)]
    [InlineData(35, 0, false)]
    [InlineData(0, 1.8f, false)]
    public void A_stop_takes_a_car_that_stands_in_line_and_in_its_middle(float heading, float beside, bool taken)
    {
        BeginTwoStops();
        Park(30, heading, beside);
        Assert.Equal(taken ? 1 : 0, level.busStopIndex);
        Assert.Equal(taken, level.busStops[1].Object.Shown);
    }

    /// <summary>What is longer than a bay ends where a usual car would; a truck is made of two parts.</summary>
    [Theory]
    [InlineData("bus", 0, 33, 1), InlineData("bus", 0, 35, 0), InlineData("bus", 1.8f, 33, 0), InlineData("golf", 0, 33, 0), InlineData("truck", 0, 30.25f, 1)]
    public void A_bus_may_stand_out_of_its_bay(string id, float beside, float ahead, int taken)
    {
        Save.CurrentCar = id;
        BeginTwoStops();
        level.busStops[0].area.tolarance = new(0.6f, 0.6f);
        Park(ahead, 0, beside);
        Run(2);
        Assert.Equal(taken, level.busStopIndex);
        if (taken == 0) return;
        // A garage has no room for it in its middle.
        Car.StandAt(new(50, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        level.Recover();
        Run(3);
        Assert.Equal(ahead, Car.Object.Position.Z, 0.1f);
    }

    [Fact]
    public void Whoever_waits_for_the_brake_to_reverse_hears_of_the_lever_in_each_level_until_he_has_pulled_it()
    {
        Toasts news = new();
        new SceneObject("Display").Put(new Canvas(0, new LevelDisplay(), news));
        BeginTwoStops();
        Assert.Equal((true, false), (Hears(), Hears()));
        Again();
        Assert.True(Hears());
        StartPointScript.Instance!.bus!.direction = -1;
        Run(0.1f);
        Again();
        Assert.False(Hears());

        static void Again()
        {
            StartPointScript.Instance!.bus!.Object.DestroyNow();
            StartPointScript.Instance.Object.DestroyNow();
            new SceneObject("pa5").AddChild("StartPoint").Add(new StartPointScript());
            Run(1.1f);
        }

        bool Hears()
        {
            var car = StartPointScript.Instance!.bus!;
            car.brakeInput = 1;
            Run(2.6f);
            bool heard = news.Object.All<Label>().Any(label => label.Text.ToString() == "Pull the lever to R");
            car.brakeInput = 0;
            Run(4);
            return heard;
        }
    }

    [Fact]
    public void The_last_level_of_a_series_ends_with_its_result_like_all_others()
    {
        new SceneObject("Display").Put(new Canvas(0, new LevelEnd()));
        BeginTwoStops("pa30");
        level.Win();
        Run(3);
        Assert.True(Scenes.Find<LevelWon>()!.Object.Shown);
    }

    [Fact]
    public void A_won_level_pays_once_opens_the_next_and_can_not_be_lost()
    {
        Save.OpenLevels = ["5", "1", "1", "1", "1"];
        int cash = Save.Cash, won = 0;
        StartPointScript.winAction += () => won++;
        BeginTwoStops();
        Park(60);
        Assert.False(level.IsOver);
        Park(30);
        Park(60);
        level.Win();
        level.SkipLevel();
        level.Lose(Reason.timesup);
        Assert.Equal((1, true, false), (won, level.PlayerWon, level.PlayerLost));
        Assert.Equal((cash + 1800, "6"), (Save.Cash, Save.OpenLevels[0]));
    }

    [Fact]
    public void Hits_cost_lives_but_not_twice_at_once_and_not_at_the_start()
    {
        BeginTwoStops(lives: 3);
        level.collide("");
        Assert.Equal(3, level.life);
        Run(1);
        level.collide("");
        level.collide("");
        Run(1.9f);
        level.collide("");
        Assert.Equal(2, level.life);
        // Who stands there was hit by the other one.
        Run(0.2f);
        level.collide("TrafficCar");
        Assert.Equal(1, level.life);
        Run(2.2f);
        Car.speed = 12;
        level.collide("TrafficCar");
        Assert.Equal((0, true, Reason.collide), (level.life, level.PlayerLost, level.reason));
    }

    [Fact]
    public void A_car_that_drives_into_a_wall_loses_a_life()
    {
        BeginTwoStops();
        new SceneObject("Wall") { Position = new(0, 1, 25) }.Add(new BoxCollider { Size = new(10, 3, 1) });
        Run(1);
        Car.Rigid.Velocity = new(0, 0, 12);
        Run(2.5f);
        Assert.Equal(2, level.life);
    }

    [Fact]
    public void After_the_last_crash_one_goes_on_a_little_before_it()
    {
        BeginTwoStops(lives: 1);
        Park(30);
        Car.Rigid.Velocity = new(0, 0, 14);
        Run(1.5f);
        float crashed = Car.Object.Position.Z;
        Car.Rigid.Velocity = default;
        level.collide("Wall");
        Assert.True(level.PlayerLost);
        Run(2);
        Assert.True(OpenLevel.Resume());
        Run(0.6f);
        Assert.Equal((false, 1, 1), (level.PlayerLost, level.life, level.busStopIndex));
        float back = Car.Object.Position.Z;
        Assert.InRange(back, crashed - 11, crashed - 5);
        // The next crash comes sooner.
        Run(2);
        Car.Rigid.Velocity = new(0, 0, 14);
        Run(0.25f);
        level.collide("Wall");
        Run(1);
        Assert.True(OpenLevel.Resume());
        Run(0.6f);
        Assert.InRange(Car.Object.Position.Z, back - 1, back + 1.5f);
    }

    /// <summary>There the same tree would stand before him.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void After_a_crash_on_the_pavement_one_goes_on_in_the_lane(bool onPavement)
    {
        var street = Street().Layout.Strips.Single();
        BeginTwoStops(lives: 1);
        Park(40, beside: onPavement ? street.HalfWidth + 1.5f : 2);
        Car.Rigid.Velocity = new(0, 0, 14);
        Run(1.5f);
        float crashed = Car.Object.Position.Z;
        level.collide("Palm");
        Run(1);
        Assert.True(OpenLevel.Resume());
        Run(0.6f);
        var place = Car.Object.Position;
        Assert.Equal(onPavement ? street.Lane(0, 1) : 2, place.X, 0.1f);
        Assert.InRange(place.Z, crashed - 11, crashed - 5);
        Assert.True(Car.Object.Forward.Z > 0.9f);
    }

    /// <summary>A new start is free.</summary>
    [Theory]
    [InlineData(3, false), InlineData(25, true)]
    public void Nobody_pays_for_going_on_from_the_start(float metres, bool offered)
    {
        BeginTwoStops(lives: 1);
        Run(1);
        int gold = Save.Gold;
        Car.Rigid.Velocity = new(0, 0, 14);
        while (Car.Object.Position.Z < metres) Run(0.05f);
        level.collide("Wall");
        Assert.True(level.PlayerLost);
        Assert.Equal((offered, offered ? gold - OpenLevel.resumeCost : gold), (OpenLevel.Resume(), Save.Gold));
    }

    [Fact]
    public void Without_an_end_each_stop_pays_and_one_comes_back_to_the_last()
    {
        Begin("FunMap1", root => (level.busStops, level.isFreeMap) = ([Stop(root, 30), Stop(root, 60)], true));
        int cash = Save.Cash;
        Park(30);
        Park(60);
        Assert.Equal((cash + 300, 0), (Save.Cash, level.busStopIndex));
        Car.Rigid.Teleport(new(0, VHC_CarControllerV3.RootHeight, 90), Quaternion.Identity);
        level.Recover();
        Run(0.6f);
        Assert.InRange(Car.Object.Position.Z, 59, 61);
    }

    [Fact]
    public void Whoever_is_late_loses_stands_and_may_go_on()
    {
        BeginTwoStops(time: 5);
        Park(30);
        Car.Rigid.Velocity = new(0, 0, 20);
        Run(3.5f);
        Assert.Equal((true, Reason.timesup), (level.PlayerLost, level.reason));
        Run(5);
        Assert.True(Car.speed < 0.1f);

        level.ResetGame();
        Assert.Equal((false, 1, 5f, false), (level.PlayerLost, level.busStopIndex, level.endingTime, Car.Held));
        Park(60);
        Assert.True(level.PlayerWon);
    }

    [Theory]
    [InlineData(Reason.timesup, true), InlineData(Reason.collide, false)]
    public void Who_stands_in_the_bay_too_late_has_parked_when_he_goes_on_but_not_after_a_crash(Reason reason, bool parked)
    {
        BeginTwoStops();
        Park(30);
        level.Lose(reason);
        Park(60);
        Assert.False(level.PlayerWon);
        level.ResetGame();
        Run(0.6f);
        Assert.Equal(parked, level.PlayerWon);
    }

    [Fact]
    public void A_skip_makes_a_lost_level_a_won_one()
    {
        BeginTwoStops();
        int cash = Save.Cash;
        level.Lose(Reason.collide);
        level.SkipLevel();
        Assert.Equal((cash + 1800, true, false), (Save.Cash, level.PlayerWon, level.PlayerLost));
    }
}
