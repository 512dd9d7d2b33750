using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class WalkerWayTests
{
    const float Side = 8, Body = 0.1f, AtTable = 1.1f, Pace = 0.25f;

    /// <summary>Goes along all ways of a world, and looks at what stands beside each step.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Nobody_walks_through_what_stands_in_the_street(string world)
    {
        var props = Worlds.PropsOf(world);
        var things = props.Where(thing => ((PropKind)thing.Model).Size.Y > 0).ToLookup(thing => Square(thing.Position));
        HashSet<string> met = [];
        int ways = 0;
        foreach (var way in new StreetPlan(Worlds.Of(world), props).Ways)
        {
            ways++;
            for (int i = 1; i < way.Length; i++)
                for (float s = 0, all = Vector3.Distance(way[i - 1], way[i]); s < all; s += Pace)
                {
                    var at = Vector3.Lerp(way[i - 1], way[i], s / all);
                    var (x, z) = Square(at);
                    for (int k = 0; k < 9; k++)
                        foreach (var thing in things[(x + k / 3 - 1, z + k % 3 - 1)])
                            if (Touches(thing, at)) met.Add($"{((PropKind)thing.Model).Name} at {thing.Position}");
                }
        }
        Assert.NotEqual(0, ways);
        Assert.True(met.Count == 0, $"{met.Count} of {ways}:\n{string.Join("\n", met.Take(40))}");
    }

    [Theory, InlineData("ocean"), InlineData("metro")]
    public void Nobody_who_walks_along_the_water_crosses_a_street(string world) => Assert.DoesNotContain(
        Promenaders.Along(Worlds.Of(world), new([]), new(1)).Select(stroll => stroll.WayOf(0)),
        way => way.Zip(way.Skip(1)).Any(step => Worlds.Of(world).HasRoadBetween(step.First, step.Second)));

    /// <summary>Round a table guests sit.</summary>
    static bool Touches(Copy thing, Vector3 at)
    {
        var kind = (PropKind)thing.Model;
        if (MathF.Abs(thing.Position.Y - at.Y) > 2 || !Matrix4x4.Invert(thing.Pose, out var back)) return false;
        if (kind == StreetThings.Cafe) return Vector3.Distance(thing.Position, at) < AtTable;
        var to = Vector3.Transform(at, back);
        return MathF.Abs(to.X) < kind.Size.X / 2 + Body / new Vector3(thing.Pose.M11, thing.Pose.M12, thing.Pose.M13).Length()
            && MathF.Abs(to.Z) < kind.Size.Z / 2 + Body / new Vector3(thing.Pose.M31, thing.Pose.M32, thing.Pose.M33).Length();
    }

    static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / Side), (int)MathF.Floor(p.Z / Side));
}
