using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class BackOnTheRoadTests : DrivingTest
{
    readonly LevelLoader level;

    public BackOnTheRoadTests() => level = new SceneObject("Level").Add(new LevelLoader());

    void Strand()
    {
        Start();
        car.Rigid.Teleport(new(500, VHC_CarControllerV3.RootHeight, 300), Euler.ToRotation(new(0, 40, 170)));
        Run(0.2f);
    }

    [Fact]
    public void A_stuck_car_stands_on_a_road_again_and_drives()
    {
        Strand();
        level.Recovery();
        level.Recovery();
        Run(1.5f);
        Assert.InRange(car.Object.Position.Length(), 0, 1.5f);
        Assert.Equal((true, false, true), (car.Enabled, car.Rigid.Kinematic, car.Object.Up.Y > 0.98f));
        Roll(20);
        Assert.True(car.speed > 15);
    }

    [Fact]
    public void A_mission_holds_the_car_where_it_is()
    {
        Strand();
        TestMissions.Run(DriverMissionType.Taxi);
        Assert.False(level.Recovery());
        Run(1);
        Assert.True(car.Object.Position.X > 400);
        TestMissions.Run(DriverMissionType.Speed);
        level.Recovery();
        Run(1);
        Assert.True(car.Object.Position.X < 10);
    }

    [Theory]
    [InlineData(-30, 15, true)]
    [InlineData(30, 15, false)]
    [InlineData(-30, 0, false)]
    public void It_is_told_when_somebody_comes_along(float from, float speed, bool driven)
    {
        Spawn(place => place.LocalPosition = new(100, VHC_CarControllerV3.RootHeight, from)).Rigid.Velocity = new(0, 0, speed);
        Assert.Equal(driven, PlayerSpawner.IsDrivenOver(new(101, 0, 0)));
    }

    [Fact]
    public void After_a_burnout_it_drives_off()
    {
        var switches = new SceneObject("Switches").Add(new driftsystem());
        Start();
        switches.BurnModOnOff();
        Assert.NotEqual(Axes.None, car.Rigid.Frozen);
        level.Recovery();
        Run(1.5f);
        Assert.Equal((false, Axes.None), (switches.burnMod, car.Rigid.Frozen));
    }

    [Fact]
    public void On_its_mark_a_car_stands_whatever_its_driver_does()
    {
        var switches = new SceneObject("Switches").Add(new driftsystem());
        Start();
        car.HoldAt(new(new(300, 0, 200), Euler.ToRotation(new(0, 90, 0)), Vector3.One));
        switches.BurnModOnOff();
        switches.BurnModOnOff();
        for (int i = 0; i < 100; i++)
        {
            (car.gasInput, car.steerInput) = (1, 1);
            World.Frame(0.02f);
        }
        Assert.InRange(Vector3.Distance(car.Object.Position, new(300, VHC_CarControllerV3.RootHeight, 200)), 0, 0.05f);
        car.LetGo();
        for (int i = 0; i < 150; i++)
        {
            (car.gasInput, car.steerInput) = (1, 0);
            World.Frame(0.02f);
        }
        Assert.InRange(car.Object.Position.X, 305, 400);
    }

    [Fact]
    public void A_trailer_comes_along()
    {
        var trailer = new SceneObject("Trailer") { LocalPosition = new(0, 1, -6) };
        trailer.Add(new BoxCollider { Size = new(2, 1, 3) });
        trailer.Add(new RigidBody());
        var joint = trailer.Add(new Hitch { Anchor = new(0, 0, 3), Other = car.Rigid });
        car.Object.Add(new TrailerConnect { trailerObject = trailer });
        Strand();
        Assert.True(joint.Tied);
        level.Recovery();
        Run(4);
        Assert.True(joint.Tied);
        Assert.InRange(Vector3.Distance(trailer.Position, car.Object.Position), 4, 8);
        Assert.True(trailer.Position.Z < car.Object.Position.Z);
        Assert.False(car.Rigid.Kinematic || trailer.Get<RigidBody>()!.Kinematic);
    }
}
