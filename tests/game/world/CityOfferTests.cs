using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>What a city offers to whoever drives through it.</summary>
public sealed class CityOfferTests : DrivingTest
{
    [Fact]
    public void A_border_asks_slow_drivers_and_rests_after_a_refusal()
    {
        var border = new SceneObject("Border").Add(new MapChangeSystem());
        bool Asks(float kmh)
        {
            Roll(kmh);
            border.TriggerCollider();
            return border.questionDialog;
        }
        Assert.False(Asks(56));
        Assert.True(Asks(44));
        border.RefuseToChangeMap();
        Assert.False(Asks(20));
        Run(5.1f);
        Assert.True(Asks(20));
    }

    [Fact]
    public void A_ball_in_the_goal_counts_once_and_comes_back_and_a_car_does_not_count()
    {
        var home = new SceneObject("Town");
        FootballPitch.AddPitch(home, new(new(0, 0, 100), Quaternion.Identity, Vector3.One));
        var ball = Scenes.FindAll<RigidBody>().Find(body => body.Object.Name == BallBorderCollider.BallName)!;
        var spot = ball.Object.Position;
        int goals = 0;
        foreach (var goal in Scenes.FindAll<GoalDetector>()) goal.Scored += () => goals++;
        Vector3 inside = new(0, 1.6f, 100 + FootballPitch.Length / 2 + 3.6f);
        car.StandAt(inside with { Y = CarDrive.RootHeight }, Quaternion.Identity);
        Run(0.3f);
        Assert.Equal(0, goals);
        car.StandAt(new(0, CarDrive.RootHeight, 0), Quaternion.Identity);
        foreach (var away in (Vector3[])[inside, new(FootballPitch.Width / 2 + 7, 1.6f, 100)])
        {
            ball.Teleport(away, Quaternion.Identity);
            Run(0.3f);
            Assert.False(ball.Object.Active);
            Run(1);
            Assert.True(ball.Object.Active);
            Assert.InRange(Vector3.Distance(spot, ball.Object.Position), 0, 0.3f);
        }
        Assert.Equal(1, goals);
    }
}
