using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The player's person on a wide asphalt ground, beside his car.</summary>
public sealed class WalkingTests : DrivingTest
{
    readonly DriverMovementSystem feet;
    readonly DriverMovementUISystem panel;

    public WalkingTests()
    {
        Prefstore.Store = new();
        var eye = new SceneObject("Eye");
        eye.Add(new ThirdPersonCamera { cam = eye.Add(new Camera()) });
        var seats = new SceneObject("Seats").Add(new BusSystemMain { Seats = [new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), new(4, 0, 0), new(5, 0,
            0)] });
        feet = new SceneObject("Feet").Add(new DriverMovementSystem { characterCamera = eye, bSM = seats });
        panel = new SceneObject("Panel").Add(new DriverMovementUISystem());
        Run(0.5f);
    }

    ThirdPersonController Walker => feet.Walker!;

    static SceneObject Wall(Vector3 place, Vector3 size)
    {
        SceneObject wall = new("Wall") { LocalPosition = place };
        wall.Add(new BoxCollider { Size = size });
        return wall;
    }

    /// <summary>Far from the car, with nothing round him.</summary>
    void StandFree()
    {
        feet.OpenCloseSystem(true);
        Walker.StandAt(new(40, 0, 0), 0);
        Run(0.2f);
        // The stick of this test is the only one.
        Walker.Object.Get<ThirdPersonInput>()!.Enabled = false;
    }

    void Go(Vector3 way, float seconds, float frame = Frame, bool sprints = false)
    {
        (Walker.input, Walker.moveDirection, Walker.isSprinting) = (new(0, 1, 0), Vector3.Normalize(way), sprints);
        for (float t = 0; t < seconds; t += frame) World.Frame(frame);
        (Walker.input, Walker.moveDirection) = (default, default);
    }

    /// <summary>With a friend, far from his own car.</summary>
    VHC_CarControllerV3 RideAlong()
    {
        feet.OpenCloseSystem(true);
        Run(0.2f);
        var friend = Spawn(place => place.LocalPosition = new(80, CarDrive.RootHeight, 0));
        manager.activePlayerVehicle = car;
        feet.followOtherCar = friend.Object;
        feet.PassengerSystem(true);
        return friend;
    }

    [Fact]
    public void Whoever_has_left_a_sinking_car_reads_that_only_the_car_is_back_on_the_road()
    {
        new SceneObject("News").Put(new Canvas(3, new Toasts().With(new WayBackNews())));
        feet.OpenCloseSystem(true);
        CarRecovery.Returned.Raise(true);
        Run(0.3f);
        Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.Key == "Your car is back on the road");
    }

    [Fact]
    public void Whoever_gets_out_while_a_sprint_is_timed_leaves_a_parked_car()
    {
        SprintPanel sprint = new();
        new SceneObject("Display").Put(new Canvas(0, sprint));
        Run(4);
        feet.OpenCloseSystem(true);
        Run(0.2f);
        Assert.Equal((false, true), (sprint.Object.Active, car.Rigid.Kinematic));
    }

    [Fact]
    public void No_snow_falls_in_the_car_that_takes_him_along()
    {
        var friend = RideAlong();
        Falling snow = new();
        new SceneObject("Snow").Add(new Winter.DryCabin(snow, []));
        Run(0.1f);
        Assert.Contains(snow.Shelters, dry => dry.Holds(friend.Object.Position));
    }

    [Fact]
    public void The_lamps_of_a_tunnel_burn_for_whoever_rides_along()
    {
        var friend = RideAlong();
        SceneObject lamp = new("Lamp") { Active = false };
        new SceneObject("Tunnel").Add(new MetroCityPointLightTrigger { Area = new(friend.Object.WorldPose, new(6, 3, 20)), lights = [lamp] });
        Run(0.5f);
        Assert.True(lamp.Active);
    }

    [Fact]
    public void Whoever_rides_along_finds_nothing_on_his_phone_that_needs_a_car_or_feet()
    {
        RideAlong();
        new SceneObject("Canvas").Put(new Canvas(0, new DrivingDisplay(new())));
        Scenes.Find<Phone>()!.Toggle();
        Run(0.5f);
        Assert.Equal(["Arrange"], Scenes.Find<PhonePage>()!.Object.All<Grid>().Single().Object.All<Button>().Where(app => app.Interactable).Select(app => app.Object.Name));
    }

    [Fact]
    public void Whoever_rides_along_and_wants_to_frame_a_picture_is_told_how_he_takes_one()
    {
        RideAlong();
        new SceneObject("Canvas").Put(new Canvas(0, new PhotoKey(), new Toasts()));
        Run(0.1f);
        PhotoKey.Frame();
        Run(0.1f);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Key.Contains("F12"));
    }

    /// <summary>In his own game a friend's car wakes nobody.</summary>
    [Fact]
    public void People_stand_together_also_where_a_friend_takes_him()
    {
        feet.OpenCloseSystem(true);
        var friend = Spawn(place => place.LocalPosition = new(80, CarDrive.RootHeight, 0)).Object;
        manager.activePlayerVehicle = car;
        Run(0.1f);
        foreach (var detector in friend.All<IdleNodeDetector>().ToArray()) detector.Object.Active = false;
        SceneObject talkers = new("Talkers") { Position = friend.Position, Layer = GameLayers.Crowds };
        talkers.Add(new SphereCollider { Radius = 20, Trigger = true });
        var group = talkers.Add(new ModelGroupController { Enabled = false });
        Run(0.2f);
        Assert.False(group.Enabled);
        feet.followOtherCar = friend;
        feet.PassengerSystem(true);
        Run(0.2f);
        Assert.True(group.Enabled);
    }

    [Fact]
    public void The_eye_comes_round_softly_behind_whoever_steers_by_keys()
    {
        StandFree();
        feet.View.Behind(0);
        Run(2);
        float yaw = 0, speed = 0, jerks = 0;
        World.Drawing += () =>
        {
            float now = (feet.View.Yaw - yaw) / Clock.RealDelta;
            (jerks, speed, yaw) = (MathF.Max(jerks, MathF.Abs(now - speed)), now, feet.View.Yaw);
        };
        Go(Vector3.UnitZ, 1);
        Go(Vector3.UnitX, 1);
        Assert.InRange(feet.View.Yaw, 25, 75);
        Run(1);
        Assert.Equal(0, speed, tolerance: 1);
        Assert.InRange(jerks, 1, 20);
    }

    /// <summary>To his right and left a wall may stand, seen from above.</summary>
    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, -1)]
    [InlineData(true, true, 0)]
    public void The_eye_looks_over_the_shoulder_that_has_room(bool right, bool left, int side)
    {
        StandFree();
        if (right) Wall(new(40.75f, 1.5f, 0), new(0.3f, 3, 12));
        if (left) Wall(new(39.25f, 1.5f, 0), new(0.3f, 3, 12));
        feet.View.Behind(0);
        Run(2);
        Assert.Equal(side, MathF.Sign(MathF.Round((feet.View.Object.Position.X - 40) * 4)));
        Assert.True(feet.View.Object.Position.Z < -2);
    }

    /// <summary>Its edge lies along x, and he swims before it.</summary>
    void SwimAtQuay(float high, float away)
    {
        WorldPlan plan = new("quay", "Quay", 1, new(8000, 8000), (_, _) => high, [], [], [], [[new(2050, 0), new(2150, 0), new(2150, 60), new(2050, 60)]], []);
        new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => high)));
        StandFree();
        Walker.StandAt(new(2100, -3, -away), 0);
        feet.View.Behind(180);
    }

    [Fact]
    public void Whoever_looks_down_at_himself_below_a_quay_does_not_see_the_world_upside_down()
    {
        SwimAtQuay(2, 1);
        for (int i = 0; i < 60; i++)
        {
            feet.View.Turn(new(0, 90));
            Run(Frame);
            Assert.True(feet.View.Object.Up.Y > 0);
        }
    }

    [Fact]
    public void Who_climbs_out_below_the_eye_stays_before_the_wall_and_is_seen_from_the_quay()
    {
        // A quay of the real map is a sheet: nothing below its edge is hard.
        Wall(new(2100, -0.05f, 30), new(100, 0.1f, 60));
        SwimAtQuay(0, 6);
        for (int i = 0; i < 600 && Walker.Object.Position.Y < -0.2f; i++)
        {
            Go(Vector3.UnitZ, Frame);
            Vector3 eye = feet.View.Object.Position, he = Walker.Object.Position;
            Assert.False(eye is { Z: > 0, Y: < 0 }, $"The eye is in the wall, at {eye}, he at {he}.");
            Assert.True(he.Z < -0.2f || he.Y > -0.2f, $"He is in the wall, at {he}.");
        }
        Assert.InRange(Walker.Object.Position.Y, -0.2f, 0.2f);
    }

    [Fact]
    public void He_gets_out_beside_his_car_and_drives_on_when_he_has_come_back()
    {
        panel.ExitCar();
        Run(4);
        Assert.True(feet.isCharacter);
        Assert.True(car.Rigid.Kinematic);
        Assert.False(car.canControl);
        Assert.InRange(Walker.Object.Position.X, -4, -2);
        Assert.Equal(Walker.Object.Position, ThisPlayer.Position);
        // From where the game has put him.
        Assert.True(panel.enterCarButton);
        panel.GetIn();
        Run(4);
        Assert.Equal((false, false, true), (feet.isCharacter, car.Rigid.Kinematic, car.canControl));
        Assert.False(feet.character!.Shown);
    }

    [Fact]
    public void Whoever_gets_in_right_after_a_roll_looks_through_his_own_eyes_when_he_is_out_again()
    {
        feet.OpenCloseSystem(true);
        Run(3);
        panel.ChangeCharacterCamera();
        Run(0.5f);
        Walker.Object.Get<ThirdPersonInput>()!.Roll();
        panel.EnterCar();
        feet.OpenCloseSystem(true);
        Run(3);
        Assert.Equal(ThirdPersonCamera.FPS, feet.View.currentState.Name);
    }

    [Fact]
    public void Whoever_gets_out_at_the_valet_is_asked_for_a_car_when_he_sits_in_his_own_again()
    {
        int asked = 0;
        Roll(20);
        panel.ExitCar();
        SceneObject ring = new("Ring");
        ring.Add(new BoxCollider { Size = new(60, 4, 60), Trigger = true });
        ring.Add(new CarTradeZone { Opens = () => asked++ });
        Run(5);
        Assert.Equal((true, 0), (feet.isCharacter, asked));
        panel.GetIn();
        Run(4);
        Assert.Equal((false, 1), (feet.isCharacter, asked));
    }

    /// <summary>In the car he would see the street in the light of the room, for as long as the ride lasts.</summary>
    [Fact]
    public void Whose_car_stands_at_the_door_of_a_house_goes_into_one_of_both()
    {
        var houses = new SceneObject("Houses").Add(new CharacterHouseSystem { currentHouseName = CharacterHouseSystem.Cafe });
        feet.OpenCloseSystem(true);
        Run(3);
        panel.GetIn();
        houses.EnterHouse();
        Assert.Equal((true, false), (Walker.customAction, houses.IsOnTheWay));
        Run(3);
        feet.OpenCloseSystem(true);
        Run(3);
        houses.EnterHouse();
        panel.GetIn();
        Assert.Equal((false, true), (Walker.customAction, houses.IsOnTheWay));
        Await(() => houses is { Inside: not null, IsOnTheWay: false }, () => World.Frame());
        houses.ExitHouse();
        Await(() => houses.Inside is null, () => World.Frame());
        Walker.StandAt(feet.pos, 0);
        panel.GetIn();
        Assert.True(Walker.customAction);
    }

    [Fact]
    public void No_door_asks_in_whoever_has_got_into_a_friends_car_before_it()
    {
        SceneObject home = new("Houses");
        home.Add(new CharacterHouseSystem());
        var door = home.Add(new CHUISystem());
        StandFree();
        SceneObject ring = new("Ring") { Position = Walker.Object.Position };
        ring.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(2, 2.4f, 2), Trigger = true });
        ring.Add(new CHTriggerController { houseId = CharacterHouseSystem.Cafe, isHousePurchased = true });
        Run(0.5f);
        Assert.True(door.enterHouseButton);
        feet.followOtherCar = Spawn(place => place.LocalPosition = new(80, CarDrive.RootHeight, 0)).Object;
        feet.PassengerSystem(true);
        Run(0.2f);
        Assert.False(door.enterHouseButton);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_parked_before_a_wall_hears_no_more_beeps_when_he_gets_out_or_stops_the_engine(bool getsOut)
    {
        Database.Instance.Sensor = true;
        Start();
        var sensor = car.Object.GetBelow<SensorScript>()!;
        Wall(sensor.FrontCollider!.Object.Position + new Vector3(0, 0, sensor.FrontCollider.Radius + 0.3f), new(3, 3, 0.2f));
        Run(0.2f);
        Assert.Equal(0, sensor.Level);
        if (getsOut) feet.OpenCloseSystem(true);
        else car.KillEngine();
        Run(0.2f);
        Assert.Equal(-1, sensor.Level);
    }

    [Fact]
    public void Whose_car_is_put_elsewhere_while_he_gets_out_stays_in_it()
    {
        panel.ExitCar();
        Run(0.3f);
        car.StandAt(new(400, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        Run(2);
        Assert.Equal((false, false, false), (feet.isCharacter, panel.IsStopping, car.Held));
    }

    [Fact]
    public void The_first_picture_on_foot_shows_his_car()
    {
        car.Rigid.Teleport(new(400, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        Run(0.5f);
        List<float> away = [];
        World.Drawing += () => { if (feet.isCharacter) away.Add(Vector3.Distance(feet.View.Object.Position, car.Object.Position)); };
        panel.ExitCar();
        Run(3);
        Assert.InRange(away.Max(), 1, 12);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(170, 300)]
    public void Back_on_the_road_he_stands_at_his_car_which_moves_only_if_it_is_stuck(float roll, float least)
    {
        var level = new SceneObject("Level").Add(new LevelLoader { activeCar = car.Object });
        car.Rigid.Teleport(new(400, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity);
        Run(0.5f);
        feet.OpenCloseSystem(true);
        Run(3);
        Walker.StandAt(new(300, 0, 80), 0);
        car.Object.Rotation = Euler.ToRotation(new(0, 0, roll));
        Assert.True(level.Recovery());
        Run(2);
        Assert.True(MathF.Abs(car.Object.Position.X - 400) >= least && (least > 0 || car.Object.Position.X > 399), $"{car.Object.Position}");
        Assert.InRange(Vector3.Distance(Walker.Object.Position, car.Object.Position), 1, 4.5f);
        Assert.True(panel.enterCarButton && car.Object.Up.Y > 0.98f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void To_the_football_one_comes_with_his_car_also_on_foot_but_not_out_of_anothers(bool ridesAlong)
    {
        Scenes.Define(Constants.NewCity2, _ => { });
        Scenes.Load(Constants.NewCity2, LoadMode.Add);
        Run(0.1f);
        Scenes.Active = Scenes.Loaded[^1];
        new SceneObject("Level").Add(new LevelLoader { activeCar = car.Object });
        var pitch = new SceneObject("Pitch").Add(new FootballCarsHelper { pointS1 = Pose.Identity with { Position = new(200, 0, 0) }, pointS2 = Pose.Identity });
        if (ridesAlong) RideAlong();
        else feet.OpenCloseSystem(true);
        Run(0.5f);
        pitch.SendToStadium_1();
        Run(2);
        Assert.Equal(ridesAlong ? 0 : 200, car.Object.Position.X, 1f);
        if (!ridesAlong) Assert.InRange(Vector3.Distance(Walker.Object.Position, car.Object.Position), 1, 4.5f);
    }

    /// <summary>The pavement lies behind them.</summary>
    [Fact]
    public void Back_at_his_car_beside_parked_ones_he_can_get_in_at_once()
    {
        var map = Street();
        var street = map.Layout.Strips.Single();
        var place = map.Roadsides(default, Vector3.UnitZ, car.Half.X).First(side => MathF.Abs(side.Position.X) < street.HalfWidth - RoadSizes.ParkingLane);
        for (float along = -15; along <= 15; along += RoadSizes.Bay)
            Wall(place.Outward(Pose.Identity with { Position = new(street.HalfWidth - RoadSizes.ParkingLane / 2 - MathF.Abs(place.Position.X), 0.7f, along) }).Position, new(1.8f, 1.4f, 4.4f));
        feet.OpenCloseSystem(true);
        Run(1);
        car.StandAt(place.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, place.Rotation);
        Run(0.5f);
        Assert.True(feet.StandBesideCar());
        Run(0.5f);
        Assert.True(panel.enterCarButton, $"{Walker.Object.Position} beside {car.Object.Position}");
        Assert.True(MathF.Abs(Walker.Object.Position.X) > street.HalfWidth - RoadSizes.ParkingLane);

        // In the lanes nobody stands, however far the pavement is.
        car.StandAt(place.Position with { X = 0.1f, Y = VHC_CarControllerV3.RootHeight }, place.Rotation);
        Run(0.5f);
        Assert.True(feet.StandBesideCar());
        Assert.True(MathF.Abs(Walker.Object.Position.X) > street.HalfWidth, $"{Walker.Object.Position}");
    }

    /// <summary>Beside the tree he leaves his car, which stays there.</summary>
    [Fact]
    public void Nitro_and_slow_motion_end_when_he_gets_out()
    {
        Run(1);
        float fastest = car.maxspeed;
        (car.useNos, car.gasInput, Clock.Scale) = (true, 1, 0.2f);
        Run(1);
        Assert.True(car.nosIsActive && car.maxspeed > fastest);
        feet.OpenCloseSystem(true);
        Assert.Equal((false, fastest, 1), (car.nosIsActive || car.useNos, car.maxspeed, Clock.Scale));
    }

    [Fact]
    public void What_a_place_offers_goes_when_he_walks_away_from_it()
    {
        new SceneObject("Tree").Add(new OnNoelTreeAreaEntered { Shines = () => { }, Near = 17 });
        var button = new SceneObject("Button");
        new SceneObject("Christmas").Add(new NoelEventController { EventButtonHolder = button });
        List<bool> seen = [];
        void Look(Vector3 place)
        {
            Walker.StandAt(place, 0);
            Run(0.2f);
            seen.Add(button.Active);
        }
        Run(0.2f);
        seen.Add(button.Active);
        feet.OpenCloseSystem(true);
        Look(new(10, 0, 0));
        Look(new(30, 0, 0));
        Look(new(0, 0, 10));
        Assert.Equal([true, true, false, true], seen);
    }

    [Fact]
    public void A_door_that_has_no_room_stays_shut()
    {
        foreach (var (x, z) in ((float, float)[])[(-1.9f, 0), (1.9f, 0), (0, 3.3f), (0, -3.3f)]) Wall(new(x, 1, z), x == 0 ? new(8, 3, 0.2f)
            : new(0.2f, 3, 8));
        bool told = false;
        panel.NoWayOut += () => told = true;
        panel.ExitCar();
        Run(3);
        Assert.Equal((true, false, false), (told, feet.isCharacter, car.Held));
    }

    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 60f)]
    [InlineData(1 / 12f)]
    public void He_runs_as_far_at_any_frame_rate_and_through_nothing(float frame)
    {
        StandFree();
        Go(Vector3.UnitZ, 2, frame, sprints: true);
        Assert.InRange(Walker.Object.Position.Z, 10.5f, 12.5f);
        Wall(new(40, 1, 16), new(20, 3, 0.1f));
        Go(Vector3.UnitZ, 2, frame, sprints: true);
        Assert.InRange(Walker.Object.Position.Z, 15, 15.9f);
        Go(new(1, 0, 1), 1, frame, sprints: true);
        Assert.True(Walker.Object.Position.X > 42, "He sticks to the wall.");
        Assert.True(Walker.Object.Position.Z < 15.9f);
    }

    /// <summary>Seen from his own place, in metres that a joint strays within one picture from where it was going.</summary>
    [Fact]
    public void His_limbs_do_not_jump_when_he_starts_or_stops()
    {
        StandFree();
        var joints = Walker.Object.Get<PersonBody>()!.Poser.Pose.Places;
        Vector3[] last = [.. joints], before = last;
        float most = 0;
        World.Drawing += () =>
        {
            for (int i = 0; i < joints.Length; i++) most = MathF.Max(most, (joints[i] - 2 * last[i] + before[i]).Length());
            (before, last) = (last, [.. joints]);
        };
        for (int i = 0; i < 6; i++)
        {
            Go(Vector3.UnitZ, 0.9f + 0.07f * i);
            Run(0.6f);
        }
        Assert.InRange(most, 0.01f, 0.18f);
    }

    [Fact]
    public void Whoever_has_rolled_stands_on_his_feet_and_does_not_turn_over_backwards()
    {
        StandFree();
        var joints = Walker.Object.Get<PersonBody>()!.Poser.Pose.Places;
        float high = joints[PersonSkeleton.Head].Y;
        Assert.True(Walker.Roll());
        Run(0.4f);
        Assert.True(joints[PersonSkeleton.Head].Y < high / 2);
        Run(ThirdPersonController.RollTime - 0.4f);
        for (int i = 0; i < 20; i++)
        {
            Run(Frame);
            Assert.True(joints[PersonSkeleton.Head].Y > high * 0.8f, $"{joints[PersonSkeleton.Head].Y} of {high} m after {i} pictures");
        }
    }

    [Fact]
    public void Kerbs_and_stairs_are_climbed_and_walls_are_not()
    {
        StandFree();
        for (int i = 0; i < 8; i++) Wall(new(40, 0.085f * (i + 1), 3 + i * 0.3f + 5), new(3, 0.17f * (i + 1), 10));
        Go(Vector3.UnitZ, 2);
        Assert.InRange(Walker.Object.Position.Y, 1.3f, 1.42f);
        Assert.True(Walker.IsGrounded);
        Walker.StandAt(new(40, 0, 0), 0);
        Wall(new(40, 0.35f, 1.5f), new(3, 0.7f, 0.3f));
        Go(Vector3.UnitZ, 1);
        Assert.True(Walker.Object.Position.Z < 1.35f);
    }

    /// <summary>Steps before a house. Cars that look ahead don't see them.</summary>
    [Theory]
    [InlineData(0.19f), InlineData(0.41f)]
    public void Low_things_of_the_street_bear_him(float high)
    {
        StandFree();
        Wall(new(40, high / 2, 4), new(4, high, 4)).Layer = Layers.Number("Ignore Raycast");
        Go(Vector3.UnitZ, 1.4f);
        Assert.InRange(Walker.Object.Position.Z, 2.6f, 5.5f);
        Assert.InRange(Walker.Object.Position.Y, high - 0.03f, high + 0.03f);
    }

    [Theory]
    [InlineData(0.5f), InlineData(0.56f), InlineData(0.75f)]
    public void A_chair_is_no_step_and_lifts_nobody(float high)
    {
        StandFree();
        Wall(new(40, high / 2, 2), new(0.5f, high, 0.5f));
        Wall(new(40.2f, 0.37f, 1.2f), new(0.2f, 0.74f, 0.2f));
        for (int i = 0; i < 40; i++)
        {
            Go(new(0.3f * MathF.Sin(i), 0, 1), 0.1f);
            Assert.True(Walker.IsGrounded && Walker.Object.Position.Y < 0.1f, $"{Walker.Object.Position} after {i / 10f} s");
        }
    }

    [Fact]
    public void Nobody_stands_up_below_a_beam()
    {
        StandFree();
        Wall(new(40, 1.75f, 3), new(4, 0.8f, 3));
        Walker.isCrouching = true;
        Go(Vector3.UnitZ, 2.4f);
        Assert.InRange(Walker.Object.Position.Z, 2, 4);
        Walker.isCrouching = false;
        Run(0.3f);
        Assert.True(Walker.isCrouching);
    }

    [Theory]
    [InlineData(25)]
    [InlineData(80)]
    public void A_car_pushes_him_aside(float kmh)
    {
        StandFree();
        Walker.StandAt(new(0.2f, 0, 30), 0);
        (car.Rigid.Kinematic, car.externalController, car.handbrakeInput) = (false, true, 0);
        Roll(kmh);
        car.NGear = true;
        for (int i = 0; car.Object.Position.Z < 34 && i < 1200; i++) World.Frame();
        Assert.True(car.Object.Position.Z > 33);
        Assert.InRange(MathF.Abs(Walker.Object.Position.X), 0.9f, 6);
        Assert.InRange(Walker.Object.Position.Y, -0.05f, 1);
    }

    [Fact]
    public void Seats_of_a_bus_are_taken_in_order_and_freed()
    {
        feet.bSM.BusPasMain(true);
        Assert.Equal((1, new Vector3(1, 0, 0)), (feet.bSM.mySelt, feet.bSM.MyPlace));
        Assert.Equal([2, 3, 4, 5], panel.avaSelt);
        feet.bSM.BusPasMain(false);
        Assert.Equal((-1, null), (feet.bSM.mySelt, feet.bSM.MyPlace));
        Assert.Equal([2, 3, 4, 5, 1], panel.avaSelt);
    }

    [Fact]
    public void What_others_say_of_their_people_stays_within_what_people_can_do()
    {
        StandFree();
        Walker.Show(new() { Input = new(1000, 0, 0), MoveDirection = new(0, 0, -40), HorizontalSpeed = 500, VerticalSpeed = 1e9f, MoveSpeed = -3 });
        Assert.Equal((1, 1, 0), (Walker.input.Length(), Walker.moveDirection.Length(), Walker.moveSpeed));
        Assert.True(Walker.horizontalSpeed <= 9 && Walker.verticalSpeed <= 10);
    }
}
