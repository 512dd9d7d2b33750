using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LowTailTests : DrivingTest
{
    [Theory]
    [InlineData("308", "formulacar"), InlineData("laferrari", "308")]
    public void A_hit_from_behind_throws_nobody_over_the_roofs(string id, string ahead)
    {
        car.Object.DestroyNow();
        Database.Instance.CurrentCar = id;
        var own = PlayerSpawner.Put(PlayerSpawner.OnWheels(Pose.Identity)).Get<VHC_CarControllerV3>()!;
        var hit = Assets.Load<Template>(ahead)!.Create(null, other => other.LocalPose = PlayerSpawner.OnWheels(Pose.Identity with { Position = new(0, 0, 40) }));
        Run(1.5f);
        Push(own, new(0, 0, 60));
        float top = 0;
        for (int i = 0; i < 200; i++)
        {
            Run(0.02f);
            top = MathF.Max(top, MathF.Max(own.Object.Position.Y, hit.Position.Y));
        }
        Assert.InRange(top, 0, 5);
    }

    [Fact]
    public void Two_that_lean_on_each_other_climb_a_steep_street_without_digging_in()
    {
        const float grade = 0.2f, fast = 30;
        var tilt = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.Atan(grade));
        SceneObject hill = new("Hill") { LocalPose = new(new(300, 0, 0), tilt, Vector3.One) };
        hill.Add(new BoxCollider { Size = new(200, 2, 2000), Center = new(0, -1, 0), Surface = GroundKind.Asphalt });
        Pose At(float x) => new(hill.Position + Vector3.Transform(new(x, VHC_CarControllerV3.RootHeight, 300), tilt), tilt, Vector3.One);
        car.StandAt(At(0).Position, tilt);
        var other = Spawn(place => place.LocalPose = At(2.4f));
        Run(0.3f);
        Push(car, fast * hill.Forward + new Vector3(2, 0, 0));
        Push(other, fast * hill.Forward);
        Run(2);
        // Without an engine's help the hill itself takes a good quarter.
        Assert.InRange(car.Rigid.Velocity.Length(), 20, fast);
    }

    static void Push(VHC_CarControllerV3 car, Vector3 speed)
    {
        car.Rigid.Velocity = speed;
        foreach (var wheel in car.allWheelColliders) wheel.wheelCollider.Roll(speed.Length());
    }
}
