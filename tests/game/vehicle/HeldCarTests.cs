using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class HeldCarTests : DrivingTest
{
    /// <summary>A long bend of 600 m radius, which the car enters at the south.</summary>
    static LaneNet Bend()
    {
        const float radius = 600;
        Vector2[] points = [new(0, -100), .. Enumerable.Range(0, 20).Select(i => i * 0.03f)
            .Select(turn => new Vector2(radius - radius * MathF.Cos(turn), radius * MathF.Sin(turn)))];
        WorldPlan plan = new("bend", "Bend", 1, new(1200, 1200), (_, _) => 0, [new("Bend", RoadKind.Street, 0, points)], [], [],
            [[new(-600, -600), new(600, -600), new(600, 600), new(-600, 600)]], []);
        return new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0))).Lanes;
    }

    [Theory]
    [InlineData(177)]
    [InlineData(-15)]
    public void It_stands_in_its_lane_whatever_its_pedals_say(float kmh)
    {
        var lanes = Bend();
        car.Rigid.Teleport(new(2.5f, VHC_CarControllerV3.RootHeight, -20), Quaternion.Identity);
        Start();
        Roll(kmh);
        car.Held = true;
        for (int i = 0; i < 80; i++)
        {
            (car.gasInput, car.brakeInput, car.steerInput) = (1, 0, -1);
            Run(0.1f);
        }
        Vector2 at = new(car.Object.Position.X, car.Object.Position.Z);
        float off = lanes.Lanes.Min(lane => Lines.Nearest([.. lane.Points.Select(p => new Vector2(p.Position.X, p.Position.Z))], at).Away);
        Assert.True(car.speed < 0.1f, $"{car.speed} km/h");
        Assert.True(off < 1.2f, $"{off} m off its lane, at {at}");

        car.Held = false;
        for (int i = 0; i < 20; i++)
        {
            car.gasInput = 1;
            Run(0.1f);
        }
        Assert.True(car.speed > 10);
    }
}
