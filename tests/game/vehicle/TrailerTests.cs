using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class TrailerTests : DrivingTest
{
    readonly VHC_CarControllerV3 truck;
    readonly TrailerConnect hitch;

    public TrailerTests()
    {
        car.Object.DestroyNow();
        truck = Assets.Load<Template>("truck")!.Create(null,
            place => place.LocalPose = new(new(0, CarDrive.RootHeight, 0), Euler.ToRotation(new(0, 90, 0)), Vector3.One))
            .Get<VHC_CarControllerV3>()!;
        hitch = truck.Object.Get<TrailerConnect>()!;
        Run(0.5f);
    }

    VHC_TruckTrailer Trailer => hitch.trailerObject!.Get<VHC_TruckTrailer>()!;

    /// <summary>Where the coupling of the trailer lies in the space of the truck.</summary>
    Vector3 Ball => truck.Object.WorldPose.Inward(Trailer.Object.WorldPose.Outward(Pose.Identity with { Position = Trailer.joint.Anchor })).Position;

    void Hitch(int number)
    {
        hitch.ConnectTruckTrailder(number);
        Run(5.7f);
    }

    [Fact]
    public void A_bought_trailer_is_put_behind_the_truck_and_hitched()
    {
        hitch.ConnectTruckTrailder(1);
        Run(1.3f);
        Assert.Null(hitch.trailerObject);
        Run(2);
        Assert.True(truck.Rigid.Kinematic && Trailer.rigid.Kinematic);
        Run(2.2f);
        Assert.False(truck.Rigid.Kinematic || Trailer.rigid.Kinematic);
        Assert.Equal((true, new Vector3(0, -0.2f, 6.1f), Trailer), (Trailer.attached, Trailer.joint.Anchor, truck.attachedTrailer));
        Assert.Equal(6, Vector3.Distance(truck.Object.Position, Trailer.Object.Position), 0.1f);
        Assert.False(Trailer.legs!.Active);
    }

    [Fact]
    public void A_truck_that_is_put_back_brings_it()
    {
        Hitch(1);
        truck.Run(truck.PutAt(new(200, CarDrive.RootHeight, 30), Quaternion.Identity));
        float fastest = 0;
        for (int i = 0; i < 30; i++)
        {
            Run(0.1f);
            fastest = MathF.Max(fastest, MathF.Max(truck.Rigid.Velocity.Length(), Trailer.rigid.Velocity.Length()));
        }
        Assert.True(fastest < 3, $"thrown at {fastest} m/s");
        Assert.True(Trailer.attached);
        Assert.Equal(200, Trailer.Object.Position.X, 0.3f);
        Assert.Equal(24, Trailer.Object.Position.Z, 0.5f);
    }

    /// <summary>Where a car would stand in a free bay.</summary>
    [Fact]
    public void Back_on_the_road_it_stands_in_nobody_who_parks_there()
    {
        var map = Street();
        var bay = map.KerbPoints[0].Pose;
        Assert.Equal(bay, map.Roadsides(bay.Position, bay.Forward, truck.Half.X).First());
        Hitch(1);
        Assert.True(MathF.Abs(PlayerSpawner.Roadside(bay).Position.X) + truck.Half.X < map.Layout.Strips.Single().HalfWidth - RoadSizes.ParkingLane);
    }

    /// <summary>One begins in a bay, turned out of it: the trailer stands on the pavement then.</summary>
    [Fact]
    public void With_a_tree_behind_it_the_truck_gets_its_trailer_on_the_road()
    {
        var map = Street();
        var bay = PlayerSpawner.OnWheels(map.KerbPoints[0].Pose);
        truck.StandAt(bay.Position, bay.Rotation);
        new SceneObject("Tree") { Position = bay.Position - 11 * bay.Forward, Layer = Layers.Number("Ignore Raycast") }.Add(new BoxCollider { Size = new(0.4f, 4, 0.4f) });
        Hitch(1);
        var stands = truck.Object.Position;
        Assert.True(Trailer.attached && MathF.Abs(stands.X) + truck.Half.X < map.Layout.Strips.Single().HalfWidth - RoadSizes.ParkingLane, $"it stands at {stands}");
        Assert.True(Vector3.Distance(stands, bay.Position) < 5 && Vector3.Dot(truck.Object.Forward, bay.Forward) > 0.9f, $"from {bay.Position} it came to {stands}");
        Run(3);
        Assert.True(Vector3.Distance(stands, truck.Object.Position) < 0.2f, $"it was thrown from {stands} to {truck.Object.Position}");
    }

    [Fact]
    public void It_follows_through_bends_and_stays_behind_when_let_go()
    {
        Hitch(0);
        var ball = Ball;
        float gap = 0;
        for (int i = 0; i < 120; i++)
        {
            (truck.gasInput, truck.steerInput, truck.externalController) = (0.8f, i is > 40 and < 90 ? 0.5f : 0, true);
            Run(0.1f);
            gap = MathF.Max(gap, Vector3.Distance(Ball, ball));
        }
        Assert.True(truck.Object.Position.Length() > 40, $"only {truck.Object.Position}");
        Assert.True(gap < 0.12f, $"the hitch gave by {gap} m");
        Assert.True(Trailer.Object.Up.Y > 0.97f, $"leans {Euler.From(Trailer.Object.Rotation)}");

        (truck.gasInput, truck.steerInput) = (0, 0);
        Trailer.DetachTrailer();
        Trailer.AttachTrailer(truck);
        Assert.Null(truck.attachedTrailer);
        truck.gasInput = 0.8f;
        Run(6);
        Assert.True(Trailer.legs!.Active && Trailer.isSleeping, $"{Trailer.legs.Active} {Trailer.rigid.Velocity} {Trailer.rigid.AngularVelocity}");
        Assert.True(Vector3.Distance(truck.Object.Position, Trailer.Object.Position) > 20);
    }

    [Fact]
    public void A_truck_hitches_a_trailer_that_stands_there_by_backing_up_to_it()
    {
        var trailer = Assets.Load<Template>("Trailers/2")!.Create(null,
            place => place.LocalPose = new(new(-14, CarDrive.RootHeight, -0.5f), Euler.ToRotation(new(0, 84, 0)), Vector3.One))
            .Get<VHC_TruckTrailer>()!;
        Run(1.5f);
        Assert.True(trailer.Object.Up.Y > 0.99f);
        (truck.externalController, truck.brakeInput, truck.direction) = (true, 0.5f, -1);
        for (int i = 0; i < 100 && !trailer.attached; i++) Run(0.1f);
        Assert.True(trailer.attached, $"{truck.Object.Position} {trailer.Object.Position}");
    }

    [Theory]
    [InlineData("308", "m1")]
    [InlineData("vxclub_limo", "m2")]
    [InlineData("bus", "m1")]
    [InlineData("fire_merso", "m1")]
    public void A_lent_trailer_is_fetched_by_backing_up_and_pulled_home(string id, string name)
    {
        truck.Object.Active = false;
        var own = Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = new(0, CarDrive.RootHeight, 0))
            .Get<VHC_CarControllerV3>()!;
        hitch.Lend(own);
        var trailer = Assets.Load<Template>("Trailers/" + name)!.Create(null,
            place => place.LocalPosition = new(0.1f, CarDrive.RootHeight + 0.1f, -8)).Get<VHC_TruckTrailer>()!;
        Run(1.5f);
        (own.externalController, own.brakeInput, own.direction) = (true, 0.4f, -1);
        for (int i = 0; i < 100 && !trailer.attached; i++) Run(0.05f);
        Assert.True(trailer.attached, $"{own.Object.Position} {trailer.Object.Position}");

        (own.brakeInput, own.direction) = (0, 1);
        float most = 0;
        for (int i = 0; i < 150; i++)
        {
            (own.gasInput, own.steerInput) = (own.speed < 80 ? 0.8f : 0.2f, i is > 90 and < 110 ? 0.15f : 0);
            Run(0.1f);
            if (i > 20) most = MathF.Max(most,
                MathF.Acos(Math.Clamp(Vector3.Dot(own.Object.Forward, trailer.Object.Forward), -1, 1)) * 180 / MathF.PI);
        }
        Assert.True(own.speed > own.maxspeed / 3 && trailer.Object.Up.Y > 0.97f && most < 25, $"{own.speed} km/h, {most} degrees");
    }

    [Theory]
    [InlineData(0, "2", -5.95f)]
    [InlineData(200, "2", -5.95f)]
    [InlineData(90, "0", -6.1f)]
    [InlineData(290, "3", -6)]
    public void A_recovered_trailer_stands_behind_the_truck_whichever_way_it_looks(float heading, string name, float behind)
    {
        Hitch(int.Parse(name));
        truck.Rigid.Teleport(new(40, CarDrive.RootHeight, 30), Euler.ToRotation(new(0, heading, 0)));
        hitch.RecoveryTrailer();
        var seen = truck.Object.WorldPose.Inward(Trailer.Object.WorldPose);
        Assert.Equal(0, Vector3.Distance(seen.Position, new(0, 0.45f, behind)), 0.02f);
        Run(3);
        Assert.True(Vector3.Distance(truck.Object.Position, Trailer.Object.Position) < 6.5f);
    }

    [Fact]
    public void A_stuck_truck_is_put_back_with_its_trailer()
    {
        var level = new SceneObject("Level").Add(new LevelLoader());
        Hitch(0);
        truck.Rigid.Teleport(new(300, 5, 200), Euler.ToRotation(new(0, 130, 170)));
        Run(0.1f);
        level.activeCar = truck.Object;
        level.Recovery();
        Run(5);
        Assert.InRange(truck.Object.Position.Length(), 0, 10);
        Assert.True(Trailer.attached && !truck.Rigid.Kinematic);
        Assert.InRange(Vector3.Distance(truck.Object.Position, Trailer.Object.Position), 5.5f, 6.5f);
        Assert.True(Trailer.Object.Up.Y > 0.99f && truck.Object.Up.Y > 0.99f);
    }

    [Fact]
    public void One_that_was_left_somewhere_hangs_behind_the_truck_again_when_that_is_put_back()
    {
        var level = new SceneObject("Level").Add(new LevelLoader());
        Hitch(1);
        Trailer.DetachTrailer();
        truck.Rigid.Teleport(new(80, CarDrive.RootHeight, 30), truck.Object.Rotation);
        Run(2);
        level.activeCar = truck.Object;
        level.Recovery();
        Run(4);
        Assert.Equal(Trailer, truck.attachedTrailer);
        for (int i = 0; i < 40; i++)
        {
            (truck.gasInput, truck.externalController) = (1, true);
            Run(0.1f);
        }
        Assert.True(truck.speed > 15 && Trailer.attached);
    }

    [Fact]
    public void Once_back_on_the_road_it_is_not_held_again()
    {
        var level = new SceneObject("Level").Add(new LevelLoader());
        Hitch(1);
        level.activeCar = truck.Object;
        level.Recovery();
        Run(0.7f);
        for (int i = 0; i < 25; i++)
        {
            Assert.False(truck.Rigid.Kinematic);
            (truck.gasInput, truck.externalController) = (1, true);
            Run(0.1f);
        }
        Assert.True(truck.speed > 15 && Trailer.attached);
    }

    [Fact]
    public void One_on_its_way_is_called_off()
    {
        hitch.ConnectTruckTrailder(1);
        Run(1);
        hitch.ConnectTruckTrailder(3);
        Run(1);
        Assert.Null(hitch.trailerObject);
        Run(1);
        Assert.Equal("3(Copy)", hitch.trailerObject!.Name[^7..]);
        hitch.DisJointTruckTrailer();
        Run(3);
        Assert.Null(hitch.trailerObject);
        Assert.False(truck.Rigid.Kinematic);
    }

    [Fact]
    public void A_mission_lends_a_small_trailer_and_the_view_for_it()
    {
        new Template("Rig", CameraRig.Build).Create();
        Run(0.1f);
        var camera = manager.activePlayerCamera!;
        var usual = (camera.TPSDistance, camera.TPSHeight);
        SceneObject missions = new("Missions");
        missions.Add(new DriverMissionSystem());
        var lender = missions.Add(new TrailerConnect());
        DriverMissionSystem.TrailerConnectEvent.Raise(true);
        Assert.True(camera.TPSDistance > usual.TPSDistance + 1);
        Assert.NotNull(lender.carAP);
        Assert.Null(hitch.trailerObject);
        Run(2);
        Assert.True(lender.trailerObject!.Up.Y > 0.98f);
        lender.trailerObject.Get<VHC_TruckTrailer>()!.AttachTrailer(truck);
        Run(0.1f);
        DriverMissionSystem.TrailerConnectEvent.Raise(false);
        Run(0.1f);
        Assert.Equal((usual, null, null), ((camera.TPSDistance, camera.TPSHeight), lender.trailerObject, lender.carAP));
    }

    [Fact]
    public void The_view_over_the_bumper_stays_there_when_a_trailer_is_hitched()
    {
        (Database.Instance.CurrentCamera, Database.Instance.CurrentCar) = (4, "truck");
        new Template("Rig", CameraRig.Build).Create();
        Hitch(0);
        var eye = truck.Object.WorldPose.Inward(manager.activePlayerCamera!.cam.Object.WorldPose).Position;
        Assert.True(eye.Z > truck.Half.Z && eye.Y < 2 * truck.Half.Y, $"the eye is at {eye}");
    }

    /// <summary>Across a road from before it on, until the eye has passed its fence, too.</summary>
    [Theory]
    [InlineData(true, 40), InlineData(false, 10), InlineData(false, 40), InlineData(false, 59)]
    public void Along_a_railway_and_across_a_road_one_looks_below_what_lies_over_the_street(bool isRailway, float along)
    {
        if (isRailway) Street(new([new(0, -150), new(0, 150), new(100, 150), new(100, -150)]));
        else Street(null, new Way("Skyway", RoadKind.Street, 0, [new(-150, 30), new(150, 30)], Over.Deck));
        (Database.Instance.CurrentCamera, Database.Instance.CurrentCar) = (1, "truck");
        new Template("Rig", CameraRig.Build).Create();
        truck.StandAt(new(2, CarDrive.RootHeight, along), Quaternion.Identity);
        Hitch(0);
        Assert.InRange(manager.activePlayerCamera!.cam.Object.Position.Y, 4, RoadSizes.DeckHeight - 2);
    }

    [Fact]
    public void One_looks_over_the_end_of_the_train_at_the_road_before_it_in_bends_and_backwards_too()
    {
        (Database.Instance.CurrentCamera, Database.Instance.CurrentCar) = (1, "truck");
        new Template("Rig", CameraRig.Build).Create();
        Hitch(0);
        var eye = manager.activePlayerCamera!.cam.Object;
        void Sees(string when)
        {
            var (pose, half) = Trailer.Body;
            var from = pose.Inward(eye.WorldPose).Position;
            Assert.True(from.Z < -half.Z - 4 && from.Y > half.Y, $"the eye is at {from} {when}");
            var road = truck.Object.Position + truck.Object.Forward * (truck.Half.Z + 24) - Vector3.UnitY * CarDrive.RootHeight;
            Assert.False(Hides(Trailer, eye.Position, road), $"the road hides behind the trailer {when}");
        }
        void Drive(int way, float steer, float seconds)
        {
            for (int i = 0; i < seconds * 10; i++)
            {
                (truck.externalController, truck.direction, truck.steerInput) = (true, way, steer);
                (truck.gasInput, truck.brakeInput) = way > 0 ? (0.6f, 0f) : (0f, 0.5f);
                Run(0.1f);
            }
        }
        Sees("at rest");
        Drive(1, 0, 4);
        Drive(1, 0.6f, 3);
        Sees("in the bend");
        truck.Rigid.Stop();
        Trailer.rigid.Stop();
        Drive(-1, 0, 2.5f);
        Assert.True(truck.speed > 1, "did not back up");
        Sees("backing up");
    }

    static bool Hides(VHC_TruckTrailer trailer, Vector3 eye, Vector3 thing)
    {
        var (pose, half) = trailer.Body;
        return Enumerable.Range(0, 100).Select(part => pose.Inward(Pose.Identity with { Position = Vector3.Lerp(eye, thing, part / 100f) }).Position)
            .Any(at => Vector3.Clamp(at, -half, half) == at);
    }

    [Theory]
    [InlineData(0), InlineData(10)]
    public void Over_the_load_of_an_errand_one_sees_the_own_car_uphill_too(float slope)
    {
        Pose road = new(new(0, 50, 0), Euler.ToRotation(new(-slope, 0, 0)), Vector3.One);
        var (car, load) = StandWithLoad(road);
        var roof = road.Outward(Pose.Identity with { Position = new(0, 2 * car.Half.Y - CarDrive.RootHeight, 0) }).Position;
        Assert.False(Hides(load, manager.activePlayerCamera!.cam.Object.Position, roof));
    }

    /// <summary>As when he backs up and turns too far.</summary>
    [Fact]
    public void The_eye_does_not_jump_while_the_load_of_an_errand_folds()
    {
        var (_, load) = StandWithLoad(new(new(0, 50, 0), Quaternion.Identity, Vector3.One));
        var eye = manager.activePlayerCamera!.cam.Object;
        var ball = load.Object.WorldPose.Outward(Pose.Identity with { Position = load.joint.Anchor }).Position;
        for (int turned = 1; turned <= load.joint.Swing; turned++)
        {
            float before = eye.Position.Y;
            var heading = Euler.ToRotation(new(0, turned, 0));
            load.Object.WorldPose = new(ball - Vector3.Transform(load.joint.Anchor, heading), heading, Vector3.One);
            Run(Frame);
            Assert.InRange(eye.Position.Y, before - 0.2f, before + 0.2f);
        }
    }

    (VHC_CarControllerV3 Car, VHC_TruckTrailer Load) StandWithLoad(Pose road)
    {
        truck.Object.DestroyNow();
        var car = Spawn(place => place.LocalPose = road);
        var behind = road.Outward(Pose.Identity with { Position = new(0, 0, -4.45f) });
        var load = Assets.Load<Template>("Trailers/parcels")!.Create(null, place => place.LocalPose = behind).Get<VHC_TruckTrailer>()!;
        (car.Rigid.Kinematic, load.rigid.Kinematic, car.attachedTrailer) = (true, true, load);
        new Template("Rig", CameraRig.Build).Create();
        Run(4);
        return (car, load);
    }
}
