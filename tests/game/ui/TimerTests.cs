using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class TimerTests : DrivingTest
{
    [Fact]
    public void The_car_waits_for_ready_and_the_time_runs_from_its_first_metre_to_a_hundred()
    {
        new SceneObject("Dashboard").Add(new VHC_DashboardInputs());
        var text = new SceneObject("Canvas").Put(new Canvas(0, Text(""))).Object.GetBelow<Label>()!;
        var timer = text.Object.Add(new UITimer());
        Run(0.1f);
        timer.OnStartCO();
        foreach (string? shown in new[] { "3", "2", "1" })
        {
            Assert.Equal((shown, true), (text.Text, car.Rigid.Kinematic));
            Run(1);
        }
        Run(2);
        Assert.Equal(("READY", false), (text.Text, car.Rigid.Kinematic));
        Roll(30);
        Run(0.1f);
        Assert.InRange(float.Parse(text.Text.ToString().Replace(',', '.')), 0.05f, 0.2f);
        Roll(120);
        var stopped = text.Text;
        Run(0.3f);
        Assert.Equal(stopped, text.Text);
        float? taken = timer.Taken;
        Roll(60);
        Run(0.3f);
        Assert.True(taken > 0 && timer.Taken == taken && timer.elapsedTime > taken + 0.2f);

        timer.OnReset();
        Run(0.1f);
        Assert.True(car.Rigid.Kinematic);
        text.Object.Active = false;
        Assert.False(car.Rigid.Kinematic);
    }
}
