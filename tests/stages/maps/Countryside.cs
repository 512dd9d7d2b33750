using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A drive out of town, seen by the player and by an eye beside the road.</summary>
abstract class CountryStage : StreetStage
{
    /// <summary>Puts the car on a road some metres after a junction, and drives on from there.</summary>
    protected void Drive(string name, string street, string from, float after, float seconds) => Step(name, robot =>
    {
        var arm = Arm(street, from);
        var start = WorldMap.Instance!.Layout.PoseOn(arm.Strip, arm.Before(after), 0, -arm.Way);
        Put(start);
        robot.Wait(1.2f);
        Car.Rigid.Velocity = Car.Object.Forward * 11;
        Hold(robot, seconds, KeyboardKey.W);
        robot.Picture(name);
    });

    /// <summary>From the road, looking away from a junction.</summary>
    protected void See(string name, string street, string from, float after, float right = 0, float tall = 1.7f, float down = 0, float ahead = 25) =>
        Step(name, robot =>
    {
        var (layout, arm) = (WorldMap.Instance!.Layout, Arm(street, from));
        Vector3 at = layout.On(arm.Strip, arm.Before(after), -arm.Way * right), to = layout.On(arm.Strip, arm.Before(after + ahead), 0);
        float ground = WorldMap.Instance!.Height(at.X, at.Z);
        Look(robot, at with { Y = at.Y - ground + tall }, to with { Y = to.Y - ground + tall - down }, name);
    });

    static Approach Arm(string street, string node) =>
        WorldMap.Instance!.Layout.Approaches.First(arm => arm.Node.Name == node && arm.Strip.Edge.Street == street);
}

/// <summary>Bends over the hills behind the city.</summary>
sealed class CountryRoad : CountryStage
{
    public CountryRoad()
    {
        Drive("ridge", "Ridge Road", "Belvedere Fork", 30, 3);
        See("fork", "Ridge Road", "Belvedere Fork", 24, -2, 5, 4, -30);
        See("meadow", "Belvedere Road", "Shepherd Gate", 60, 1.6f);
        See("town-end", "Belvedere Road", "North Gate", 30, 0, 5, 3, -30);
        See("above", "Ridge Road", "Ridge Fork", 10, -20, 26, 14);
    }
}

/// <summary>A herd beside a road of the valley, from the car and from the fence.</summary>
sealed class Pasture : StreetStage
{
    protected override string Map => Constants.CountryCity;

    public Pasture() => Step("Stop beside a herd", robot =>
    {
        var layout = WorldMap.Instance!.Layout;
        var herds = Scenes.Find<Pastures>()!.Herds;
        foreach (var (i, herd) in new[] { herds[0], herds[herds.Count / 2], herds[^1] }.Index())
        {
            var strip = layout.Strips.MinBy(strip => Lines.Nearest(strip.Path, new(herd.Middle.X, herd.Middle.Z)).Away)!;
            float along = Lines.Nearest(strip.Path, new(herd.Middle.X, herd.Middle.Z)).Along;
            Put(layout.PoseOn(strip, along, strip.Lane(0, 1)));
            robot.Wait(3);
            Roster.Dressed(robot);
            robot.Picture($"car-{i}");
            var at = layout.On(strip, along, 0);
            float ground = WorldMap.Instance!.Height(at.X, at.Z);
            Look(robot, at with { Y = at.Y - ground + 2 }, herd.Middle with { Y = herd.Middle.Y - ground + 0.6f }, $"{i}", 1);
        }
    });
}

/// <summary>A track along the hills, down to the cape.</summary>
sealed class Gravel : CountryStage
{
    protected override string CarId => "ranger";

    public Gravel()
    {
        Drive("shepherd", "Shepherd Track", "Shepherd Gate", 40, 3);
        See("gate", "Shepherd Track", "Shepherd Gate", 22, 0, 4, 3, -24);
        See("track", "Quarry Track", "Ridge Road & Quarry Track", 40);
        See("above", "Quarry Track", "Quarry Track & Hare Run", -24, 0, 14, 9);
    }
}

/// <summary>Ruts, puddles, and mounds that throw one into the air.</summary>
sealed class Dirt : CountryStage
{
    protected override string CarId => "ranger";

    public Dirt()
    {
        Drive("run", "Hare Run", "Quarry Track & Hare Run", 6, 2.4f);
        See("ruts", "Hare Run", "Quarry Track & Hare Run", 4);
        See("mound", "Hare Run", "Quarry Track & Hare Run", 24, 3);
        Step("lookout", robot => Look(robot, new(585, 3, 1030), new(250, -42, 300), "lookout"));
        See("logs", "Hare Run", "Quarry Track & Hare Run", 78, 2);
        See("dunes", "Dune Run", "Dune Gate", 6);
        See("gate", "Dune Run", "Dune Gate", 18, 0, 4, 3, -24);
    }
}

/// <summary>What one sees first of a ride at the lake.</summary>
sealed class LakeAtDawn : DrivingStage
{
    protected override string Map => Constants.CountryCity;

    public LakeAtDawn()
    {
        Hold("Begin", 2);
        Step("Begun", robot => robot.Picture("begun"));
        Hold("Drive", 7, KeyboardKey.W);
    }
}
