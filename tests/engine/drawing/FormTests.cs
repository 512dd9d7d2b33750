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

    [Fact]
    public void Bare_twigs_fade_from_one_form_into_the_next_and_are_never_there_twice()
    {
        Shape shape = new([new Vertex()], [0, 0, 0]);
        ModelPart near = new(Matter.Lattice, shape, 0, 26), far = new(Matter.Lattice, shape, 26, 62);
        for (float away = 0; away < 50; away += 0.33f)
        {
            Assert.InRange(near.GoneAt(away) + far.GoneAt(away), Standing.AllGone - 1, Standing.AllGone);
            Assert.All([near, far], form => Assert.InRange(form.GoneAt(away + 0.33f) - form.GoneAt(away), -1, 1));
        }
    }
}
