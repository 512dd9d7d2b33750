using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class ChartTests
{
    static readonly Box box = new(100, 50, 400, 300);

    [Theory]
    [InlineData(null)]
    [InlineData(150f)]
    public void What_is_seen_at_a_point_lies_there(float? flatHalf)
    {
        Sight eye = flatHalf is null ? new(new(10, 100, -80), new(10, 0, 0)) : new(new(10, 500, 0), new(10, 0, 0), 60, Vector3.UnitZ);
        ChartView view = new(eye, box, flatHalf);
        Assert.InRange(Vector2.Distance(view.Of(new Vector2(10, 0))!.Value, box.Centre), 0, 0.01f);
        // East lies to the right, north above.
        Assert.True(view.Of(new Vector2(40, 0))!.Value.X > box.Centre.X && view.Of(new Vector2(10, 30))!.Value.Y < box.Centre.Y);
        Assert.InRange(Vector2.Distance(view.Under(view.Of(new Vector2(37, -22))!.Value), new(37, -22)), 0, 0.05f);
    }

    [Fact]
    public void A_line_ends_before_the_camera_that_it_runs_past()
    {
        ChartView view = new(new(new(0, 40, 0), new(0, 0, 60)), box);
        Assert.Null(view.Of(new Vector2(0, -300)));
        Assert.Null(view.Line(new(0, -300), new(0, -200)));
        var (from, to) = view.Line(new(0, 60), new(0, -300))!.Value;
        Assert.True(from.Y < to.Y && float.IsFinite(to.Y));
    }
}
