using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public sealed class EffectTests : WorldTest
{
    static void Frames(int count)
    {
        for (int i = 0; i < count; i++) World.Frame(1 / 60f);
    }

    [Fact]
    public void Particles_live_as_long_as_they_should()
    {
        var smoke = new SceneObject("Smoke").Add(new Particles { Rate = 100, Life = 1, Speed = 0 });
        Frames(180);
        Assert.InRange(smoke.Count, 70, 130);
        smoke.Emitting = false;
        Frames(90);
        Assert.Equal(0, smoke.Count);
        smoke.Burst(7);
        Assert.Equal(7, smoke.Count);
    }

    [Fact]
    public void Fast_emitters_leave_an_even_trail()
    {
        var thing = new SceneObject("Car");
        var smoke = thing.Add(new Particles { Rate = 240, Life = 60, Speed = 0, SizeFrom = 0 });
        for (int i = 0; i < 60; i++)
        {
            thing.Position = new(i * 0.6f, 0, 0);
            Frames(1);
        }
        float[] places = [.. smoke.Bits.ToArray().Select(bit => bit.Place.X).Order()];
        Assert.All(places.Zip(places.Skip(1), (a, b) => b - a), gap => Assert.InRange(gap, 0, 0.35f));
    }

    [Fact]
    public void Old_marks_give_way_to_new_ones()
    {
        var marks = new SceneObject("Marks").Add(new GroundMarks { Most = 10 });
        int first = marks.Add(default, Vector3.UnitY, 0.2f, 1, Color.Black, -1), last = first;
        Assert.Equal(first, marks.Add(new(0, 0, 0.05f), Vector3.UnitY, 0.2f, 1, Color.Black, first));
        for (int i = 1; i < 30; i++) last = marks.Add(new(0, 0, i), Vector3.UnitY, 0.2f, 1, Color.Black, last);
        Assert.False(marks.Holds(first));
        Assert.True(marks.Holds(last));
        // A stripe that is continued from a lost point begins anew.
        Assert.Equal(-1, marks.At(marks.Add(new(0, 0, 99), Vector3.UnitY, 0.2f, 1, Color.Black, first)).Last);
    }
}
