using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class CameraTests : DrivingTest
{
    VHC_Camera View(int saved = 1, bool still = false)
    {
        Database.Instance.CurrentCamera = saved;
        VHC_Camera.TriggerLookBack(false);
        if (still) new SceneObject("Fixed").Add(new VHC_FixedCamera());
        new Template("Rig", CameraRig.Build).Create();
        Run(0.1f);
        return manager.activePlayerCamera!;
    }

    [Fact]
    public void The_button_steps_through_the_views_that_car_and_scene_have()
    {
        var camera = View(0, still: true);
        List<CameraMode> seen = [camera.cameraMode];
        for (int i = 0; i < 6; i++)
        {
            camera.ChangeCamera();
            seen.Add(camera.cameraMode);
            Assert.Equal(camera.cameraSwitchCount, Database.Instance.CurrentCamera);
        }
        Assert.Equal([CameraMode.TPS, CameraMode.TPS, CameraMode.FPS, CameraMode.WHEEL, CameraMode.FRONT, CameraMode.FIXED, CameraMode.TPS], seen);
        Assert.Equal(0, Database.Instance.CurrentCamera);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whatever_ends_a_car_every_view_goes_on_with_the_next_one(bool atOnce)
    {
        var camera = View(0, still: true);
        var driven = car;
        for (int view = 0; view < VHC_Camera.Views; view++)
        {
            Database.Instance.CurrentCamera = view;
            camera.ShowChosen();
            Run(0.1f);
            var mode = camera.cameraMode;
            if (atOnce) driven.Object.DestroyNow();
            else driven.Object.Destroy();
            Run(0.1f);
            driven = Spawn(place => place.LocalPosition += new Vector3(200 * view, 0, 0));
            Run(0.2f);
            Assert.Equal((camera, driven, view, mode), (manager.activePlayerCamera, camera.playerCar, camera.cameraSwitchCount, camera.cameraMode));
            Assert.InRange(Vector3.Distance(camera.cam.Object.DrawnPose.Position, driven.Object.Position), 0, 40);
        }
    }

    [Fact]
    public void Whoever_drives_from_the_seat_sees_his_whole_car_in_a_film()
    {
        View(2);
        var body = car.Object.Get<CarBodyController>()!;
        Run(0.1f);
        Assert.Equal((true, false), (body.m_CarBodyInterior.Active, body.m_CarBodyExterior.Active));
        SceneObject film = new("Film");
        film.Add(new Camera { Order = 1 });
        Run(0.1f);
        Assert.Equal((false, true), (body.m_CarBodyInterior.Active, body.m_CarBodyExterior.Active));
        film.Destroy();
        Run(0.1f);
        Assert.True(body.m_CarBodyInterior.Active);
    }

    [Fact]
    public void Whoever_drives_a_bus_sees_his_rival_beside_it()
    {
        var bus = Assets.Load<Template>("bus")!.Create(null, place => place.LocalPosition = new(-4, CarDrive.RootHeight, 0));
        Run(0.1f);
        Assert.Equal(bus, ThisPlayer.Car!.Object);
        var eye = WinView.Open(car.Object, stands: true);
        Run(0.1f);
        Assert.True(Physics.Line(eye.Position, car.Object.Position, out var hit));
        Assert.Equal(car.Object, hit.Collider.Object.Root);
    }

    [Fact]
    public void A_rival_with_a_bus_hides_nobodys_car_though_a_trunk_is_in_the_way()
    {
        var bus = Assets.Load<Template>("bus")!.Create(null, place =>
        {
            place.LocalPosition = new(4, CarDrive.RootHeight, 0);
            place.Get<VHC_CarControllerV3>()!.externalController = true;
        });
        Run(0.1f);
        var eye = WinView.Open(bus, stands: true);
        Run(0.1f);
        new SceneObject("Trunk") { Position = Vector3.Lerp(car.Object.Position, eye.Position, 0.6f) }.Add(new BoxCollider { Size = new(0.3f, 6, 0.3f) });
        eye.DestroyNow();
        World.Frame();
        eye = WinView.Open(bus, stands: true);
        Run(0.1f);
        Assert.True(Physics.Line(eye.Position, car.Object.Position, out var hit));
        Assert.Equal(car.Object, hit.Collider.Object.Root);
    }

    [Theory]
    [InlineData(2), InlineData(3)]
    public void The_eye_in_the_car_goes_along_with_it(int view)
    {
        var camera = View(view);
        Vector3 Seat() => car.Object.DrawnPose.Inward(camera.cam.Object.DrawnPose).Position;
        var before = Seat();
        Roll(80);
        Run(1);
        Assert.InRange(Vector3.Distance(before, Seat()), 0, 0.02f);
    }

    [Theory]
    [InlineData(1, 60, 0.004f)]
    [InlineData(1, 144, 0.004f)]
    [InlineData(2, 60, 0.03f)]
    [InlineData(2, 144, 0.03f)]
    public void Nothing_trembles_while_he_brakes(int view, int pictures, float most)
    {
        var camera = View(view);
        Start();
        Roll(110);
        List<float> seen = [];
        World.Drawing += () => seen.Add(view == 1 ? Vector3.Distance(camera.cam.Object.DrawnPose.Position, car.Object.DrawnPose.Position) : Euler.From(camera.cam.Object.DrawnPose.Rotation).X);
        for (int i = 0; i < 2 * pictures; i++)
        {
            car.brakeInput = 1;
            World.Frame(1f / pictures);
        }
        // How unlike the change to the next picture is that of before.
        seen.RemoveRange(0, pictures);
        Assert.InRange(seen.Skip(2).Select((now, i) => MathF.Abs(now - 2 * seen[i + 1] + seen[i])).Average(), 0, most);
    }

    [Fact]
    public void From_his_seat_he_sees_the_road_lie_still_at_full_speed()
    {
        var camera = View(2);
        Start();
        Roll(190);
        car.gasInput = 1;
        Run(2);
        List<float> seen = [];
        for (int i = 0; i < 60; i++)
        {
            World.Frame(1 / 30f);
            seen.Add(Euler.From(camera.cam.Object.DrawnPose.Rotation).X);
        }
        Assert.InRange(seen.Skip(2).Select((now, i) => MathF.Abs(MathF.IEEERemainder(now - 2 * seen[i + 1] + seen[i], 360))).Average(), 0, 0.2f);
    }

    [Theory]
    [InlineData(0.35f, false)]
    [InlineData(3, true)]
    public void Only_whoever_goes_on_backwards_looks_back(float holds, bool looksBack)
    {
        var camera = View();
        car.SemiAutomaticGear = false;
        Start();
        Roll(50);
        car.brakeInput = 1;
        while (car.speed > 1) Run(0.02f);
        float turned = -1;
        for (float held = 0; held < 5; held += 0.02f)
        {
            if (held > holds) car.brakeInput = 0;
            Run(0.02f);
            turned = MathF.Max(turned, -Vector3.Dot(camera.Object.Forward, car.Object.Forward));
        }
        Assert.Equal(looksBack, turned > -0.95f);
    }

    /// <summary>He stands against something, or sits in the copy of a friend's car, which has no speed of its own.</summary>
    [Fact]
    public void In_reverse_one_soon_looks_back_even_when_the_car_gets_nowhere()
    {
        var camera = View();
        car.SemiAutomaticGear = false;
        Start();
        Roll(10);
        car.brakeInput = 1;
        Run(0.04f);
        car.Rigid.Kinematic = true;
        Run(4);
        Assert.InRange(Vector3.Dot(camera.Object.Forward, car.Object.Forward), -1, -0.9f);
    }

    [Fact]
    public void Whoever_brakes_to_a_stop_and_is_held_there_looks_ahead()
    {
        var camera = View();
        car.SemiAutomaticGear = false;
        Start();
        Roll(50);
        car.brakeInput = 1;
        while (car.direction > 0) Run(0.02f);
        car.Held = true;
        Run(2);
        Assert.InRange(Vector3.Dot(camera.Object.Forward, car.Object.Forward), 0.9f, 1);
    }

    [Fact]
    public void Whoever_parks_backwards_at_walking_pace_looks_back()
    {
        var camera = View();
        car.SemiAutomaticGear = false;
        Start();
        for (float time = 0; time < 6; time += 0.02f)
        {
            car.brakeInput = car.speed < 4.7f ? 1 : 0;
            Run(0.02f);
            Assert.InRange(car.speed, 0, 6.9f);
        }
        Assert.InRange(Vector3.Dot(camera.Object.Forward, car.Object.Forward), -1, -0.9f);
    }

    [Fact]
    public void Whoever_rides_the_snowmobile_sees_his_hands_on_its_bar()
    {
        car.Object.DestroyNow();
        var body = Assets.Load<Template>(FindCarMenuController.Car)!.Create(null, place => place.LocalPosition = new(0, CarDrive.RootHeight, 0)).Get<CarBodyController>()!;
        var camera = View(2);
        var bar = camera.cam.Object.DrawnPose.Inward(body.m_SwheelHIGH!.DrawnPose).Position;
        Assert.InRange(bar.Y / bar.Z, -0.55f, -0.2f);
        // To the side the street lies level.
        camera.OrbitX = 90;
        Run(0.1f);
        Assert.InRange(camera.cam.Object.Right.Y, -0.05f, 0.05f);
    }

    [Fact]
    public void One_may_look_at_the_car_from_above_shortly_before_a_bridge_too()
    {
        Street(null, new Way("Skyway", RoadKind.Street, 0, [new(-150, 20), new(150, 20)], Over.Deck));
        var camera = View();
        camera.OrbitY = 60;
        Run(3);
        Assert.InRange(camera.cam.Object.Position.Y, 7, 10);
    }

    [Fact]
    public void A_view_that_is_missing_is_skipped()
    {
        car.Object.GetBelow<VHC_WheelCamera>()!.DestroyNow();
        Assert.Equal(CameraMode.FRONT, View(3).cameraMode);
        Assert.Equal(4, Database.Instance.CurrentCamera);
    }

    [Fact]
    public void Looking_back_from_the_seat_returns_to_it()
    {
        var camera = View(2);
        VHC_Camera.TriggerLookBack(true);
        Run(0.1f);
        Assert.Equal((CameraMode.WHEEL, 2), (camera.cameraMode, Database.Instance.CurrentCamera));
        Assert.InRange(Vector3.Dot(camera.Object.Forward, car.Object.Forward), -1, -0.9f);
        VHC_Camera.TriggerLookBack(false);
        Run(0.1f);
        Assert.Equal((CameraMode.FPS, 2), (camera.cameraMode, Database.Instance.CurrentCamera));
    }

    [Theory]
    [InlineData("st1", 1, false), InlineData("st1", 2, true), InlineData("co1", 1, true)]
    public void Whoever_sits_in_an_empty_seat_can_place_his_eye(string level, int view, bool can)
    {
        Prefstore.SetString(LevelLoader.loadingLevel, level);
        Database.Instance.UseDriver = false;
        View(view);
        Assert.Equal(can, SeatPosition.ButtonCont());
    }

    [Fact]
    public void In_a_level_from_the_seat_nobody_sees_his_car_from_outside()
    {
        Prefstore.SetString(LevelLoader.loadingLevel, "co1");
        var camera = View();
        foreach (bool back in (bool[])[true, false])
        {
            VHC_Camera.TriggerLookBack(back);
            Run(0.1f);
            Assert.Equal((CameraMode.FPS, 1), (camera.cameraMode, Database.Instance.CurrentCamera));
        }
        // "Clear view" on the phone, and back.
        var phone = new SceneObject("Phone").Add(new UIOpenClose());
        Run(0.1f);
        foreach (bool open in (bool[])[false, true])
        {
            phone.OpenCloseObjects(open);
            Assert.Equal(CameraMode.FPS, camera.cameraMode);
        }
    }

    /// <summary>One level follows the other in the same city.</summary>
    [Fact]
    public void The_radio_is_heard_from_the_seat_as_soon_as_a_level_leads_there()
    {
        SceneObject place = new("Radio");
        place.Add(new SoundSource());
        var radio = place.Add(new RadioSystem { radioMusicList = [new(0, "", "", "")] });
        var camera = View();
        Assert.True(radio.IsMuffled);
        Prefstore.SetString(LevelLoader.loadingLevel, "co1");
        camera.SetTarget(car.Object);
        Prefstore.DeleteKey(LevelLoader.loadingLevel);
        Assert.False(radio.IsMuffled);
    }

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(0, false)]
    public void The_chase_view_follows_in_slow_motion_and_rests_in_a_pause(float scale, bool follows)
    {
        var camera = View();
        Roll(80);
        Clock.Scale = scale;
        var before = camera.Object.Position;
        Run(1);
        Assert.Equal(follows, Vector3.Distance(before, camera.Object.Position) > 2);
        if (follows) Assert.InRange(Vector3.Distance(camera.Object.Position, car.Object.Position), 5, 12);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Speed_widens_the_street_round_a_car_that_stays_as_large(int view)
    {
        var camera = View(view);
        Run(2);
        (float Fov, float Car) Seen()
        {
            var tail = car.Object.DrawnPose.Position - car.Object.Forward * car.Half.Z;
            return (camera.cam.Fov, 1 / (Vector3.Distance(tail, camera.cam.Object.Position) * MathF.Tan(camera.cam.Fov * MathF.PI / 360)));
        }
        var rests = Seen();
        for (int i = 0; i < 60; i++) Roll(200);
        var flies = Seen();
        Assert.InRange(flies.Fov - rests.Fov, 14, 30);
        Assert.InRange(flies.Car / rests.Car, 0.85f, 1.15f);
    }

    [Theory]
    [InlineData(4.9f, false)]
    [InlineData(5f, true)]
    public void Only_hard_hits_shake_the_view(float speed, bool shakes)
    {
        var camera = View();
        var any = car.Object.GetBelow<Collider>()!;
        camera.Collision(new(any, any, default, Vector3.UnitZ, -Vector3.UnitZ * speed, 100));
        World.Frame(Frame);
        World.Frame(Frame);
        Assert.Equal(shakes, camera.pivot.LocalPosition != Vector3.Zero);
    }

    [Fact]
    public void With_a_wall_at_the_bumper_the_eye_looks_over_the_roof()
    {
        var camera = View();
        new SceneObject("Wall") { Position = new(0, 2, -2.6f) }.Add(new BoxCollider { Size = new(20, 8, 0.4f) });
        Run(1);
        Assert.InRange(camera.Object.Position.Z, -2.4f, 0);
        Assert.True(camera.Object.Position.Y > 1.8f, $"inside the car at {camera.Object.Position}");
    }

    [Fact]
    public void The_eye_looks_over_a_parked_car_behind()
    {
        var camera = View();
        float free = camera.Object.Position.Y;
        var car = this.car.Object.Position;
        new SceneObject("Parked") { Position = car - Vector3.UnitZ * 5 + Vector3.UnitY * 0.2f }.Add(new BoxCollider { Size = new(1.8f, 1.45f, 4.4f) });
        Run(2);
        Assert.InRange(car.Z - camera.Object.Position.Z, 5, 12);
        Assert.InRange(camera.Object.Position.Y - free, 0, 2.1f);
    }

    [Theory]
    [InlineData(6), InlineData(8.5f)]
    public void The_eye_looks_over_a_bus_that_he_would_pass_through(float behind)
    {
        var bus = Assets.Load<Template>("bus")!.Create(null, place =>
        {
            place.LocalPosition = new(0, CarDrive.RootHeight, -behind);
            place.Get<VHC_CarControllerV3>()!.externalController = true;
        });
        Physics.Ignore(car.Rigid, bus.Get<RigidBody>()!);
        var camera = View();
        Run(2);
        Assert.Empty(Physics.InSphere(camera.cam.Object.DrawnPose.Position, 0.1f, Layers.Visible));
    }

    [Fact]
    public void A_look_aside_by_hand_ends_on_the_way()
    {
        var camera = View();
        Start();
        camera.OnDrag(new(400, 400));
        Run(0.5f);
        Assert.Equal((80f, 0f), (camera.OrbitX, camera.OrbitY));
        car.gasInput = 1;
        Run(6);
        Assert.InRange(camera.OrbitX, 0, 2);
    }

    [Fact]
    public void After_a_race_no_trunk_stands_before_the_car()
    {
        View();
        var eye = WinView.Open(null);
        Run(0.1f);
        var (from, to) = (eye.Position, car.Object.Position);
        eye.DestroyNow();
        var trunk = new SceneObject("Trunk") { Position = Vector3.Lerp(to, from, 0.6f) };
        trunk.Add(new BoxCollider { Size = new(0.3f, 6, 0.3f) });
        World.Frame();
        from = WinView.Open(null).Position;
        Assert.True(Lines.Nearest([new(from.X, from.Z), new(to.X, to.Z)], new(trunk.Position.X, trunk.Position.Z)).Away > 1);
    }

    [Fact]
    public void However_fast_a_race_ends_the_own_car_stays_in_the_last_picture()
    {
        View();
        car.Rigid.Velocity = new(0, 0, 50);
        Run(0.1f);
        var eye = WinView.Open(null);
        Run(2);
        Assert.InRange(Vector3.Distance(eye.Position, car.Object.Position), 5, 9);
    }

    [Fact]
    public void A_wall_between_car_and_eye_brings_the_eye_in_front_of_it()
    {
        var camera = View();
        new SceneObject("Wall") { Position = new(0, 2, -4.5f) }.Add(new BoxCollider { Size = new(20, 8, 0.4f) });
        Run(0.2f);
        Assert.True(camera.Object.Position.Z > -4.3f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Past_walls_through_hits_and_in_slow_frames_the_eye_stays_upright_behind_the_car(int view)
    {
        var camera = View(view);
        Random random = new(view);
        float Any(float from, float to) => from + (to - from) * random.NextSingle();
        for (int i = 0; i < 400; i++)
        {
            Vector3 size = new(Any(0.3f, 6), Any(0.5f, 8), Any(0.3f, 6));
            float away = 1.6f + new Vector2(size.X, size.Z).Length() / 2, side = i % 2 * 2 - 1;
            Vector3 place = new(side * Any(away, away + 4), size.Y / 2, i * 3), turn = new(0, Any(0, 180), 0);
            new SceneObject("Wall") { Position = place, Rotation = Euler.ToRotation(turn) }.Add(new BoxCollider { Size = size });
        }
        car.Rigid.Kinematic = true;
        var any = car.Object.GetBelow<Collider>()!;
        float speed = 0, frame = 0, hits = 0;
        Vector3 turns = default;
        for (int i = 0; car.Object.Position.Z < 1200; i++)
        {
            if (i % 20 == 0) (speed, frame, hits) = (Any(5, 60), random.Next(2) == 0 ? Frame : Any(0.03f, 0.3f), random.Next(2) * Any(5, 90));
            if (i % 50 == 0) VHC_Camera.TriggerLookBack(random.Next(4) == 0);
            if (i % 70 == 0) turns = random.Next(3) == 0 ? new(Any(-90, 90), 0, Any(-180, 180)) : new(Any(-20, 20), Any(-20, 20), 0);
            if (i % 90 == 0) camera.OnDrag(new(Any(-400, 400), Any(-400, 400)));
            car.StandAt(car.Object.Position + speed * frame * Vector3.UnitZ, Quaternion.Slerp(car.Object.Rotation, Euler.ToRotation(turns), 0.1f));
            var against = Vector3.Transform(-Vector3.UnitZ, Euler.ToRotation(new(0, Any(-60, 60), 0)));
            camera.Collision(new(any, any, default, against, against * hits, 100));
            World.Frame(frame);
            var (eye, seen) = (camera.cam.Object, car.Object.DrawnPose.Position);
            string what = $"frame {i}: {eye.Position - seen}, {Euler.From(eye.Rotation)}, {camera.cam.Fov}, back {VHC_Camera.IsLookingBack}";
            Assert.True(eye.Up.Y > 0 && camera.cam.Fov > 10, $"upside down in {what}");
            Assert.True(eye.Position.Y > seen.Y && Vector3.Dot(seen - eye.Position, eye.Forward) > 0, $"past the car in {what}");
            Assert.True(Physics.InSphere(eye.Position, 0.05f, Layers.Visible, except: car.Rigid) is [], $"within a wall in {what}");
        }
    }

    [Fact]
    public void From_behind_the_car_one_hears_its_gears_change()
    {
        var camera = View();
        Start();
        car.gasInput = 1;
        Run(4);
        float away = Vector3.Distance(camera.cam.Object.DrawnPose.Position, car.Object.Position);
        Assert.InRange(away, 5, CarSounds.NewAudioSource(car.Object, "Lever", 0, 0.5f, 1).Near + 0.5f);
        var engine = Assets.Load<Template>("fire_merso")!.Create(null, place => place.LocalPosition = new(20, 1, 0));
        Assert.InRange(engine.Get<VHC_CameraConfig>()!.distance, 9, CarSounds.NewAudioSource(engine, "Lever", 0, 0.5f, 1).Near);
    }
}
