using System.Numerics;

namespace Quarv.Tests;

/// <summary>What makes the desert another country.</summary>
public class DesertTests
{
    static WorldLayout Desert => Worlds.Of("desert");

    [Fact]
    public void The_highway_is_dead_straight_for_two_and_a_half_kilometres()
    {
        var strips = Desert.Strips.Where(strip => strip.Edge.Kind == RoadKind.Highway).ToList();
        Assert.All(strips, strip => Assert.All(strip.Path, p => Assert.Equal(strips[0].Path[0].Y, p.Y, 1)));
        Assert.True(strips.Max(strip => strip.Path.Max(p => p.X)) - strips.Min(strip => strip.Path.Min(p => p.X)) > 2500);
    }

    /// <summary>Lorries pass under them, and their feet stand beside the road.</summary>
    [Fact]
    public void Roads_lead_through_two_arches()
    {
        Assert.Equal(2, Desert.Plan.Arches.Length);
        Assert.All(Desert.Plan.Arches, arch =>
        {
            var middle = (arch.From + arch.To) / 2;
            var (strip, along) = Desert.StripAt(Desert.OnGround(middle));
            Assert.InRange(Vector2.Distance(strip.At(along, 0).Position, middle), 0, 6);
            Assert.True(arch.High > 10 && Vector2.Distance(arch.From, arch.To) / 2 > strip.HalfWidth + 8);
        });
    }

    /// <summary>Rock stands beside all roads, and everywhere along the borders.</summary>
    [Fact]
    public void One_drives_between_rocks_and_never_out_of_the_world()
    {
        var rocks = Desert.Plan.Rocks;
        Assert.All(Desert.Strips, strip => Assert.All(Enumerable.Range(0, (int)(strip.Length / 5)), i =>
            Assert.DoesNotContain(rocks, rock => Lines.Nearest([.. rock.Outline, rock.Outline[0]], strip.At(i * 5, 0).Position).Away < strip.HalfWidth + 3)));
        for (float s = -1499; s < 1500; s += 7)
            foreach (var border in (Vector2[])[new(s, -1500), new(s, 1500), new(-1500, s), new(1500, s)])
                Assert.Contains(rocks, rock => Lines.Encloses(rock.Outline, border));
    }
}
