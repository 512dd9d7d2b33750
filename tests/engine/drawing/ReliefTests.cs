using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>A ridge of 40 m runs from west to east, 200 m north of the eye, with a gap in the east.</summary>
public sealed class ReliefTests
{
    readonly Horizon horizon;

    public ReliefTests()
    {
        static float Ridge(Vector2 at) => at.X > 100 ? 0 : MathF.Max(40 - MathF.Abs(at.Y - 200), 0);
        horizon = new([], new([], null!, null!, new(2000)) { Ground = Ridge, Land = Ridge });
        // It is made beside the game.
        Assert.True(SpinWait.SpinUntil(() => Hides(0, 2, 400, 20), 300_000));
    }

    [Theory]
    [InlineData(0, 2, 400, 20, true)]
    [InlineData(0, 2, 400, 90, false)] // rises over it
    [InlineData(0, 2, 150, 20, false)] // stands before it
    [InlineData(250, 2, 400, 20, false)] // stands behind the gap
    [InlineData(0, 60, 400, 20, false)] // is seen from above
    [InlineData(0, -3, 400, 20, false)] // and from under the land, where it may be hollow
    public void Hills_hide_what_lies_behind_and_below(float x, float eye, float away, float high, bool hidden) =>
        Assert.Equal(hidden, Hides(x, eye, away, high));

    [Fact]
    public void Land_that_begins_behind_a_hill_shows_its_far_end()
    {
        horizon.LookFrom(new(0, 60, 400));
        Assert.True(horizon.Hides(new(-10, 0, 0), new(10, 0, 20)));
        Assert.False(horizon.Hides(new(-10, 0, -400), new(10, 0, 20)));
    }

    bool Hides(float x, float eye, float away, float high)
    {
        horizon.LookFrom(new(0, eye, 0));
        return horizon.Hides(new(x - 10, 0, away), new(x + 10, high, away + 20));
    }
}
