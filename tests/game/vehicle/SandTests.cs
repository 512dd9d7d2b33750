using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Sand is deep for whoever is slow and firm for whoever is fast.</summary>
public class SandTests : DrivingTest
{
    static void Ground(GroundKind kind) => Scenes.FindObject("Ground")!.Get<Collider>()!.Surface = kind;

    /// <summary>In km/h, after so many seconds without gas.</summary>
    float Lost(GroundKind kind, float speed)
    {
        Ground(kind);
        Roll(speed);
        float before = car.speed;
        Run(1);
        return before - car.speed;
    }

    [Fact]
    public void It_carries_a_fast_car_and_swallows_a_slow_one()
    {
        Start();
        Assert.InRange(Lost(GroundKind.Sand, 120) - Lost(GroundKind.Asphalt, 120), 0, 2);
        Assert.InRange(Lost(GroundKind.Sand, 30), 9, 15);
        Assert.InRange(Lost(GroundKind.Sand.Rough!, 30), 3, 7);
        Assert.InRange(Lost(GroundKind.Clay, 120) - Lost(GroundKind.Asphalt, 120), -0.2f, 0.5f);
    }

    [Fact]
    public void Nobody_is_stuck_in_it_for_good()
    {
        Start();
        Ground(GroundKind.Sand);
        Roll(0);
        car.gasInput = 1;
        Run(6);
        Assert.InRange(car.speed, 12, 40);
        Run(18);
        Assert.True(car.speed > 60);
    }

    /// <summary>Wherever a track or open land is loose, some tyres were made for it.</summary>
    [Fact]
    public void Tyres_for_rough_ground_hold_better_on_all_that_is_loose() => Assert.All((GroundKind[])[GroundKind.Gravel, GroundKind.Dirt, GroundKind.Sand, GroundKind.DryEarth],
        kind => Assert.True(kind.Rough!.Grip > kind.Grip + 0.15f && kind.Rough.DragAt(30) < kind.DragAt(30) && GroundKind.All.Contains(kind.Rough)));
}
