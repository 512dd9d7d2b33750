using System.Numerics;
using Clipper2Lib;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class MarketTests
{
    /// <summary>A world from the disk has kinds of its own with the same names.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void People_sell_at_stalls_and_stroll_round_them(bool fromDisk)
    {
        var layout = Worlds.Of("bay");
        var market = layout.Plan.Districts.First(district => district.Name == "Pier Market");
        Site site = new(new(layout), new(layout.Plan), 0);
        new Market(site).Furnish([new PathD(market.Area.Select(p => new PointD(p.X, p.Y)))]);
        Copy[] props = [.. site.Props.Copies.Select(copy => fromDisk ? Again(copy) : copy)];
        Obstacles obstacles = new(props);
        MarketPeople people = new(layout, props, obstacles, new(1));
        Assert.InRange(people.AtStalls().Sum(group => group.Length), 20, 80);
        var strolls = people.Strolls().ToArray();
        Assert.NotEmpty(strolls);
        foreach (var stroll in strolls)
            for (int i = 1; i < stroll.Line.Length; i++)
                for (float t = 0; t < 1; t += 0.02f)
                    if (Vector3.Lerp(stroll.Line[i - 1], stroll.Line[i], t) is var at) Assert.True(obstacles.IsFree(new(at.X, at.Z), 0.2f), $"through a stall at {at}");
    }

    static Copy Again(Copy copy)
    {
        var kind = (PropKind)copy.Model;
        return new(new PropKind(kind.Name, [.. kind.Parts]) { Size = kind.Size }, copy.Stands);
    }
}
