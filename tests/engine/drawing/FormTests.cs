using Quarv.Engine;

namespace Quarv.Tests;

public class FormTests
{
    [Fact]
    public void A_crown_changes_leaf_by_leaf_and_one_form_is_always_whole()
    {
        const float picture = 0.33f;
        Shape shape = new([new Vertex()], [0, 0, 0]);
        ModelPart near = new(Matter.Leaves, shape, 0, 26), far = new(Matter.Leaves, shape, 26, 62);
        for (float away = 10; away < 50; away += picture)
        {
            Assert.Equal(0, Math.Min(near.GoneAt(away), far.GoneAt(away)));
            Assert.All([near, far], form => Assert.InRange(form.GoneAt(away + picture) - form.GoneAt(away), -6, 6));
        }
        Assert.Equal((Standing.AllGone, Standing.AllGone), (near.GoneAt(33), far.GoneAt(19)));
    }
}
