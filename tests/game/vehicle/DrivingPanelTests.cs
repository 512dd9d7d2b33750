using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public class DrivingPanelTests : DrivingTest
{
    readonly HashSet<KeyboardKey> keys = [];
    readonly VHC_MobileButtons panel;
    readonly DrivingPanel display;

    public DrivingPanelTests()
    {
        Canvas.SetWindow(1280, 720);
        new SceneObject("Level").Add(new LevelLoader());
        display = new();
        new SceneObject("Canvas").Put(new Canvas(0, display));
        panel = display.Object.Get<VHC_MobileButtons>()!;
        Play(0.1f);
    }

    void Play(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            Hand.Play(new(new(-1, -1), IsHeld: keys.Contains));
            World.Frame(Frame);
            Canvas.FitAll();
        }
    }

    static Robot Mouse() => new(input =>
    {
        Hand.Play(input);
        World.Frame(Frame);
        Canvas.FitAll();
    });

    [Fact]
    public void Keys_press_the_pedals_and_turn_the_wheel_of_the_players_car()
    {
        Play(1.2f);
        keys.UnionWith([KeyboardKey.W, KeyboardKey.D]);
        Play(1);
        Assert.Equal((1, 1), (car.gasInput, car.steerInput));
        Assert.True(car.speed > 3);
        keys.Clear();
        keys.Add(KeyboardKey.Space);
        Play(0.6f);
        Assert.Equal((0, 0, 1), (car.gasInput, car.steerInput, car.handbrakeInput));
    }

    [Fact]
    public void The_car_answers_a_key_in_the_picture_in_which_it_goes_down()
    {
        Play(1.2f);
        Roll(60);
        keys.Add(KeyboardKey.D);
        Hand.Play(new(new(-1, -1), IsHeld: keys.Contains));
        World.Frame(0.05f);
        Assert.True(car.Rigid.AngularVelocity.Y > 0.01f);
    }

    [Fact]
    public void On_its_mark_a_car_revs_without_a_foot_on_the_gas()
    {
        Play(1.2f);
        car.HoldAt(car.Object.WorldPose);
        (car.NGear, car.Revs) = (true, 0.8f);
        Play(0.5f);
        Assert.True(car.engineRPM > 2 * car.minEngineRPM);
        car.LetGo();
        Play(0.1f);
        Assert.Equal(0, car.gasInput);
    }

    [Fact]
    public void Two_quick_presses_count_twice_however_slow_the_pictures_are()
    {
        Play(1.2f);
        for (int i = 0; i < 2; i++)
        {
            Hand.Play(new(new(-1, -1), Keys: [new(KeyboardKey.L)], IsHeld: key => key == KeyboardKey.L));
            World.Frame(1 / 12f);
        }
        Assert.Equal((false, true), (car.lowBeamHeadLightsOn, car.highBeamHeadLightsOn));
    }

    [Fact]
    public void With_the_mouse_alone_the_gas_stays_while_the_wheel_is_turned()
    {
        Play(1.2f);
        Box gas = display.Object.All<Pedal>().Find(pedal => pedal.Object.Name == "KaydirmaliGaz")!.InWindow(),
            wheel = panel.steeringWheel!.Object.Get<Widget>()!.InWindow();
        var mouse = Mouse();
        mouse.Click(gas.Centre - new System.Numerics.Vector2(0, gas.H * 0.2f));
        mouse.Wait(0.5f);
        Assert.InRange(car.gasInput, 0.7f, 0.85f);
        mouse.Drag(wheel.Centre + new System.Numerics.Vector2(100, 0), new(-100, 100), letGo: false);
        Assert.Equal(90 / 270f, car.steerInput, 0.03f);
        Assert.InRange(car.gasInput, 0.7f, 0.85f);
        mouse.Hold(false);
        keys.Add(KeyboardKey.S);
        Play(0.5f);
        Assert.Equal((0, 1), (car.gasInput, car.brakeInput));
    }

    [Fact]
    public void The_wheel_keeps_to_the_hand_that_goes_over_its_top()
    {
        Play(1.2f);
        var wheel = panel.steeringWheel!;
        Mouse().Drag(wheel.Object.Get<Widget>()!.InWindow().Centre + new System.Numerics.Vector2(-90, -60), new(170, 0), letGo: false);
        Assert.Equal(109.4f, wheel.steeringWheelAngle, 1f);
    }

    [Fact]
    public void The_controls_go_while_keys_drive_and_come_when_the_mouse_moves()
    {
        var wheel = panel.steeringWheel!.Object.Get<Widget>()!;
        var mouse = Mouse();
        mouse.Click(wheel.InWindow().Centre);
        mouse.Wait(4);
        Assert.False(AtHand.IsEmpty);
        mouse.Holding = key => key == KeyboardKey.W;
        mouse.Wait(0.5f);
        Assert.True(AtHand.IsEmpty);
        mouse.Move(default);
        Assert.False(AtHand.IsEmpty);
        mouse.Wait(4);
        Assert.True(AtHand.IsEmpty);
        // A hand that knows where they are needs not wait for them.
        mouse.Drag(wheel.InWindow().Centre + new System.Numerics.Vector2(100, 0), new(-100, 100), letGo: false);
        Assert.True(car.steerInput > 0.2f);
    }

    [Fact]
    public void Who_arranges_the_controls_finds_them_at_once_also_without_a_belt()
    {
        car.isSeatBeltUsed = false;
        display.AskForBelt();
        keys.Add(KeyboardKey.W);
        Play(1.5f);
        Assert.True(IntoCorner.IsAway);
        var arranging = new SceneObject("Arranging").Add(new UIPropertiesSystem { uiPropertyPanel = new("Editor") });
        arranging.StartUIPropertySystem();
        Play(1);
        Assert.False(IntoCorner.IsAway);
        arranging.StopUIPropertySystem();
    }

    [Fact]
    public void The_lamp_of_the_belt_stays_in_the_gauge()
    {
        car.isSeatBeltUsed = false;
        display.AskForBelt();
        keys.Add(KeyboardKey.W);
        Play(1.5f);
        Assert.True(AtHand.IsEmpty);
        var lamp = display.Object.All<Button>().Find(button => button.Object.Name == "Belt")!;
        var gauge = display.Object.All<SpeedGauge>()[0];
        Assert.True(lamp.Object.Shown && gauge.InWindow().Holds(lamp.InWindow().Centre));
        Assert.InRange(gauge.InWindow().Right, Canvas.Window.X - 40, Canvas.Window.X);
        // It waits for the mouse that goes for it.
        var mouse = Mouse();
        mouse.Move(default);
        mouse.Wait(1);
        mouse.Click(lamp);
        Assert.True(car.isSeatBeltUsed);
    }

    [Fact]
    public void What_a_place_offers_over_the_road_leaves_the_keys_to_the_driver()
    {
        int pressed = 0;
        var button = Build.Button("Light it up").Does(() => pressed++);
        new SceneObject("Place").Put(new Canvas(3, button.WhileDriving()));
        var mouse = Mouse();
        mouse.Wait(0.1f);
        mouse.Click(button);
        mouse.Press(KeyboardKey.Space);
        Assert.Equal((1, null), (pressed, Focus.Current));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_is_put_back_on_the_road_drives_on_with_the_same_pedal(bool byHand)
    {
        void Gas(KeyboardKey? lever, float seconds = 2)
        {
            if (lever is { } key) keys.Add(key);
            Play(0.2f);
            keys.Clear();
            keys.Add(KeyboardKey.W);
            Play(seconds);
            keys.Clear();
        }
        Play(1);
        if (byHand) Press(KeyboardKey.Y);
        float start = car.Object.Position.Z;
        Gas(KeyboardKey.LeftControl);
        Assert.True(car.Object.Position.Z < start - 0.5f);
        car.Run(car.PutAt(new(0, CarDrive.RootHeight, 0), System.Numerics.Quaternion.Identity));
        Play(1.5f);
        Gas(null);
        Assert.True(car.Object.Position.Z > 0.5f);
    }

    [Fact]
    public void The_name_of_a_button_goes_when_keys_drive_on()
    {
        var canvas = new SceneObject("Buttons").Put(new Canvas(1, Kit.HudButton(Icons.Map).Hinted("Map")) { KeysDrive = true });
        int without = canvas.Object.All<Widget>().Count;
        var mouse = Mouse();
        mouse.Wait(0.1f);
        mouse.Move(canvas.Object.All<Button>()[0].InWindow().Centre);
        mouse.Wait(1);
        Assert.True(canvas.Object.All<Widget>().Count > without);
        mouse.Press(KeyboardKey.W);
        mouse.Wait(1);
        Assert.Equal(without, canvas.Object.All<Widget>().Count);
    }

    [Fact]
    public void The_brake_springs_back_when_the_mouse_lets_go()
    {
        Play(1.2f);
        var brake = display.Object.All<Pedal>().Find(pedal => pedal.Object.Name == "KaydirmaliFren")!.InWindow();
        var mouse = Mouse();
        mouse.Move(brake.Centre);
        mouse.Hold(true);
        mouse.Wait(0.5f);
        Assert.InRange(car.brakeInput, 0.4f, 0.7f);
        mouse.Hold(false);
        mouse.Wait(0.5f);
        Assert.Equal(0, car.brakeInput);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Back_in_drive_the_lever_leaves_all_as_it_was(bool choseAlone)
    {
        Play(1.2f);
        car.SemiAutomaticGear = choseAlone;
        void Pull(KeyboardKey key)
        {
            keys.Add(key);
            Play(0.1f);
            keys.Clear();
            Play(0.5f);
        }
        Pull(KeyboardKey.LeftControl);
        Assert.Equal((-1, true), (car.direction, car.SemiAutomaticGear));
        Pull(KeyboardKey.LeftShift);
        Assert.Equal((1, false, choseAlone), (car.direction, car.NGear, car.SemiAutomaticGear));
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void A_short_press_of_a_key_steers_a_little_at_speed_whatever_one_steers_with(int scheme)
    {
        Play(1.2f);
        panel.ChangeController(scheme);
        Roll(150);
        keys.Add(KeyboardKey.D);
        Play(0.1f);
        Assert.InRange(car.steerInput, 0.1f, 0.4f);
        Play(1);
        Assert.Equal(1, car.steerInput);
    }

    [Fact]
    public void A_chosen_scheme_shows_its_controls_and_comes_back()
    {
        foreach ((int scheme, bool wheel, bool buttons) in new[] { (0, false, true), (1, false, false), (2, true, false) })
        {
            panel.ChangeController(scheme);
            Play(0.05f);
            Assert.Equal((wheel, buttons), (panel.steeringWheel!.Object.Shown, panel.leftButton!.Object.Shown));
            Assert.Equal(scheme, Prefstore.GetInt("SavedControl", 3));
        }
        panel.ChangeController(7);
        Assert.Equal(VHC_Settings.MobileController.SteeringWheel, VHC_Settings.Instance.mobileController);
    }

    [Fact]
    public void The_released_wheel_returns_by_twenty_degrees_a_frame()
    {
        var wheel = panel.steeringWheel!;
        wheel.steeringWheelAngle = 100;
        Play(3.9f / 60);
        Assert.NotEqual(0, wheel.steeringWheelAngle);
        Play(0.9f / 60);
        Assert.Equal(0, wheel.steeringWheelAngle);
        wheel.steeringWheelAngle = 45;
        Assert.Equal(0.17f, wheel.GetSteeringWheelInput(), 0.0001f);
    }

    [Fact]
    public void Headlights_step_from_dark_to_low_to_high()
    {
        var lights = display.Object.All<VHC_UIDashboardButton>()
            .Find(button => button._buttonType == VHC_UIDashboardButton.ButtonType.Headlights)!;
        List<(bool, bool)> seen = [];
        for (int i = 0; i < 3; i++)
        {
            lights.OnClicked();
            seen.Add((car.lowBeamHeadLightsOn, car.highBeamHeadLightsOn));
        }
        Assert.Equal([(true, false), (false, true), (false, false)], seen);
    }

    [Fact]
    public void The_mirrors_come_one_after_the_other_then_both_then_none()
    {
        List<(bool, bool)> seen = [];
        for (int i = 0; i < 5; i++)
        {
            panel.Ayna();
            seen.Add((panel.Aynalar[0].Object.Active, panel.Aynalar[1].Object.Active));
        }
        Assert.Equal([(true, false), (false, true), (true, true), (false, false), (true, false)], seen);
    }

    [Theory]
    [InlineData("Headlights", KeyboardKey.L)]
    [InlineData("LeftIndicator", KeyboardKey.Q)]
    [InlineData("RightIndicator", KeyboardKey.E)]
    [InlineData("Hazard lights", KeyboardKey.Z)]
    [InlineData("Start", KeyboardKey.I)]
    [InlineData("Mirrors", KeyboardKey.M)]
    [InlineData("Gearbox", KeyboardKey.Y)]
    [InlineData("Console", KeyboardKey.Tab)]
    [InlineData("Drift", KeyboardKey.V)]
    [InlineData("Burnout", KeyboardKey.B)]
    public void A_switch_works_by_hand_and_by_key(string name, KeyboardKey key)
    {
        var console = display.Object.All<CarConsole>()[0];
        if (name is "Drift" or "Burnout" or "Hazard lights" or "Mirrors") console.Toggle();
        Play(1.2f);
        object State() => (car.lowBeamHeadLightsOn, car.indicatorsOn, car.engineRunning, panel.aynaIndex, VHC_Settings.Instance.useAutomaticGear,
            console.IsOpen, (car.ESP, car.Rigid.Frozen));
        object before = State();
        Mouse().Click(display.Object.All<Button>().Find(button => button.Object.Name == name)!.InWindow().Centre);
        Play(0.1f);
        object clicked = State();
        Assert.NotEqual(before, clicked);
        keys.Add(key);
        Play(1.2f);
        Assert.NotEqual(clicked, State());
    }

    [Fact]
    public void Starting_the_engine_asks_for_the_seat_belt_until_it_is_fastened()
    {
        var belt = display.Object.All<Button>(hiddenToo: true).Find(button => button.Object.Name == "Belt")!;
        Play(1.2f);
        Assert.False(belt.Object.Shown);
        keys.Add(KeyboardKey.I);
        Play(0.2f);
        Assert.True(belt.Object.Shown);
        // Beside the lamp the pedals answer as ever.
        var mouse = Mouse();
        mouse.Move(display.Object.All<Pedal>().Find(pedal => pedal.Object.Name == "KaydirmaliGaz")!.InWindow().Centre);
        mouse.Wait(0.2f);
        mouse.Hold(true);
        mouse.Wait(0.2f);
        Assert.InRange(car.gasInput, 0.1f, 1);
        mouse.Hold(false);
        // The brake will come to the same place.
        var lamp = belt.InWindow();
        mouse.Click(lamp.Centre with { Y = lamp.Bottom - 4 });
        Play(0.1f);
        Assert.Equal((true, false), (car.isSeatBeltUsed, belt.Object.Shown));
    }

    [Fact]
    public void The_middle_of_the_wheel_sounds_the_horn_and_does_not_steer()
    {
        Play(0.1f);
        var mouse = Mouse();
        mouse.Move(panel.steeringWheel!.Object.Get<Widget>()!.InWindow().Centre + new System.Numerics.Vector2(12, 0));
        mouse.Hold(true);
        mouse.Wait(0.2f);
        Assert.Equal((true, 0), (VHC_MobileButtons.hornAudio!.Playing, car.steerInput));
        mouse.Hold(false);
        mouse.Wait(0.2f);
        Assert.False(VHC_MobileButtons.hornAudio.Playing);
    }

    [Fact]
    public void Another_car_has_fresh_switches_and_a_horn_that_sounds_at_once()
    {
        Play(1.2f);
        var drift = display.Object.All<driftsystem>(hiddenToo: true)[0];
        var siren = display.Object.All<Siren>(hiddenToo: true).Find(siren => siren.id == Siren.Latching)!;
        drift.driftOnOff();
        siren.PointerDown();
        Roll(60);
        Press(KeyboardKey.X);
        Assert.True(drift.driftMod && siren.IsLit && display.Object.All<CruiseController>()[0].IsLit);
        car.Object.DestroyNow();
        var next = Spawn();
        Play(1.2f);
        Assert.False(drift.driftMod || siren.IsLit || display.Object.All<CruiseController>()[0].IsLit);
        keys.Add(KeyboardKey.H);
        Play(0.2f);
        Assert.True(VHC_MobileButtons.hornAudio is { Playing: true });
        drift.driftOnOff();
        Assert.False(next.ESP);
    }

    [Fact]
    public void After_a_drag_race_the_drift_switch_leaves_the_centre_of_mass_where_it_was()
    {
        Play(1.2f);
        var drift = display.Object.All<driftsystem>(hiddenToo: true)[0];
        var centre = car.COM.LocalPosition;
        drift.DragRaceBurnOff();
        drift.driftOnOff();
        drift.driftOnOff();
        Assert.Equal(centre, car.COM.LocalPosition);
    }

    [Fact]
    public void An_indicator_goes_out_after_the_bend()
    {
        var right = display.Object.All<VHC_UIDashboardButton>()
            .Find(button => button._buttonType == VHC_UIDashboardButton.ButtonType.RightIndicator)!;
        right.OnClicked();
        Assert.Equal(VHC_CarControllerV3.IndicatorsOn.Right, car.indicatorsOn);
        keys.Add(KeyboardKey.D);
        Play(0.5f);
        Assert.Equal((VHC_CarControllerV3.IndicatorsOn.Right, 2), (car.indicatorsOn, car.direkSignal));
        keys.Clear();
        Play(0.5f);
        Assert.Equal((VHC_CarControllerV3.IndicatorsOn.Off, 0), (car.indicatorsOn, car.direkSignal));
    }

    [Fact]
    public void Hazard_lights_blink_on_after_a_bend_and_a_pause_leaves_time_as_slow_as_it_was()
    {
        Press(KeyboardKey.Q);
        Press(KeyboardKey.Z);
        keys.Add(KeyboardKey.D);
        Play(0.5f);
        keys.Clear();
        Play(0.5f);
        Assert.Equal(VHC_CarControllerV3.IndicatorsOn.All, car.indicatorsOn);

        display.Object.All<VHC_UIDashboardButton>(hiddenToo: true).Find(button => button._buttonType == VHC_UIDashboardButton.ButtonType.SlowMo)!.OnClicked();
        float slow = Clock.Scale;
        LevelLoader.Instance!.Pause();
        LevelLoader.Instance.Pause();
        LevelLoader.Instance.Resume();
        Assert.Equal((true, slow), (slow < 1, Clock.Scale));
        Clock.Scale = 1;
    }

    [Fact]
    public void Whoever_gets_out_with_horn_and_high_beam_held_has_let_go_of_both()
    {
        Play(1.2f);
        keys.UnionWith([KeyboardKey.H, KeyboardKey.K]);
        Play(0.2f);
        Assert.True(VHC_MobileButtons.hornAudio is { Playing: true } && car.highBeamHeadLightsOn);
        display.Object.Active = false;
        Assert.False(VHC_MobileButtons.hornAudio.Playing || car.highBeamHeadLightsOn);
    }

    [Theory]
    [InlineData(KeyboardKey.F, "no nitro", 0), InlineData(KeyboardKey.J, "no sirens", 0), InlineData(KeyboardKey.One, "no sirens", 0)]
    [InlineData(KeyboardKey.X, "Cruise control", 0), InlineData(KeyboardKey.O, "roof", 0), InlineData(KeyboardKey.B, "Stop before", 60)]
    public void A_key_that_can_do_nothing_says_why(KeyboardKey key, string words, int kmh)
    {
        new SceneObject("News").Put(new Canvas(3, new Toasts()));
        Play(1.2f);
        if (kmh > 0) Roll(kmh);
        keys.Add(key);
        Play(0.3f);
        Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.Key.Contains(words));
    }

    /// <summary>Some switches only a few cars have, and one only those who drive with others.</summary>
    [Theory]
    [InlineData("offlineGameplay", false), InlineData("onlineGameplay", false), InlineData("offlineGameplay", true), InlineData("onlineGameplay", true)]
    public void All_switches_stand_in_full_rows_within_their_panel_over_the_pedals(string mode, bool opensInSnow)
    {
        if (opensInSnow)
        {
            Database.Instance.CurrentCar = "s2000";
            new SceneObject("Winter").Add(new WinterSeasonController { IsWhiteAllYear = true });
        }
        Prefstore.SetString("currentMode", mode);
        var console = display.Object.All<CarConsole>()[0];
        console.Toggle();
        Play(0.5f);
        Prefstore.SetString("currentMode", "offlineGameplay");
        var card = console.Object.All<Card>()[0].InWindow();
        Box[] parts = [.. console.Object.All<Button>().Select(button => button.InWindow()).Where(box => box.W > 0)];
        // The door of a car that has none.
        Assert.All(console.Object.All<Button>().Where(button => button.InWindow().W == 0), button => Assert.Equal(0, button.Opacity));
        Assert.All(parts, part => Assert.InRange(part.Bottom, card.Y, card.Bottom));
        Assert.All(parts.GroupBy(part => part.Y), row => Assert.Equal(parts.Max(part => part.Right), row.Max(part => part.Right), 1f));
        float[] rows = [.. parts.OrderBy(part => part.Y).Select(part => part.Y).Distinct()];
        Assert.All(rows.Zip(rows.Skip(1)), next => Assert.InRange(next.Second - next.First, 0, 1.4f * parts.Max(part => part.H)));
    }

    [Fact]
    public void Cruise_control_holds_the_speed_until_the_brake()
    {
        Play(1.2f);
        Roll(60);
        keys.Add(KeyboardKey.X);
        Play(0.1f);
        keys.Clear();
        Play(4);
        Assert.True(display.Object.All<CruiseController>()[0].IsLit);
        Assert.InRange(car.speed, 53, 62);
        keys.Add(KeyboardKey.S);
        Play(0.3f);
        Assert.Equal((false, false), (car.cruiseControlEnabled, display.Object.All<CruiseController>()[0].IsLit));
    }

    [Fact]
    public void Cruise_control_ends_where_a_car_is_put_back_and_gives_gas_again_afterwards()
    {
        car.Object.Destroy();
        Play(0.1f);
        // A car that came after the panel, as on the road.
        var late = Spawn();
        Play(1.2f);
        Cruise(late, 40);
        late.Run(late.PutAt(late.Object.Position, late.Object.Rotation));
        Play(2);
        Assert.False(late.cruiseControlEnabled || late.speed > 1);
        Cruise(late, 60);
        Play(6);
        Assert.InRange(late.speed, 55, 63);

        void Cruise(VHC_CarControllerV3 car, float wanted)
        {
            car.Rigid.Velocity = car.Object.Forward * 40 / 3.6f;
            foreach (var wheel in car.allWheelColliders) wheel.wheelCollider.Roll(40 / 3.6f);
            Play(0.05f);
            car.EnableCruiseController();
            car.cruiseControlDesiredSpeed = wanted;
        }
    }

    [Fact]
    public void The_manual_box_shifts_by_key_and_gives_way_to_the_automatic()
    {
        Play(1.2f);
        Press(KeyboardKey.Y);
        Assert.False(VHC_Settings.Instance.useAutomaticGear);
        Press(KeyboardKey.LeftShift);
        Assert.Equal(1, car.currentGear);
        Press(KeyboardKey.LeftControl);
        Assert.Equal(0, car.currentGear);
        Press(KeyboardKey.Y);
        Assert.True(VHC_Settings.Instance.useAutomaticGear);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Below_the_first_gear_of_the_manual_box_lies_reverse(bool byLever)
    {
        Play(1.2f);
        Press(KeyboardKey.Y);
        var lever = display.Object.All<ManuelGear>(hiddenToo: true)[0];
        void Shift(int way)
        {
            if (!byLever) Press(way > 0 ? KeyboardKey.LeftShift : KeyboardKey.LeftControl);
            else
            {
                lever.Drag(20 * way);
                lever.EndDrag();
                Play(0.5f);
            }
        }
        float from = car.Object.Position.Z;
        Shift(-1);
        keys.Add(KeyboardKey.W);
        Play(3);
        keys.Clear();
        Assert.True(car.Object.Position.Z < from - 2, $"from {from} to {car.Object.Position.Z}");
        Shift(1);
        Assert.Equal((1, 0), (car.direction, car.currentGear));

        car.Rigid.Stop();
        Shift(-1);
        Press(KeyboardKey.Y);
        Assert.Equal(1, car.direction);
        Roll(30);
        Press(KeyboardKey.Y);
        Shift(-1);
        Assert.Equal(1, car.direction);
    }

    [Fact]
    public void A_car_with_one_gear_gets_out_of_reverse()
    {
        car.totalGears = 1;
        Play(1.2f);
        Press(KeyboardKey.Y);
        Press(KeyboardKey.LeftControl);
        Assert.Equal(-1, car.direction);
        Press(KeyboardKey.LeftShift);
        Assert.Equal(1, car.direction);
    }

    void Press(KeyboardKey key)
    {
        keys.Add(key);
        Play(0.1f);
        keys.Clear();
        Play(0.5f);
    }

    [Fact]
    public void A_level_mutes_the_parking_sensor_of_its_car_and_lets_it_beep_again()
    {
        var sensor = car.Object.Find("Sensor")!.Get<SensorScript>()!;
        panel.SensorSetUp(car.Object);
        Assert.True(sensor.mute);
        panel.SensorOnOff(false);
        Assert.False(sensor.mute);
    }
}
