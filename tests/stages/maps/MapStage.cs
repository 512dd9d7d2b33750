using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A map, looked at by a camera that flies.</summary>
abstract class MapStage : Stage
{
    /// <summary>Metres behind the eye, metres above the ground from where streets are only a pattern, and seconds.</summary>
    const float Behind = 25, High = 60, Fills = 8;

    /// <summary>Piers and shores are farther than this from all roads; there it waits a few steps behind the eye.</summary>
    const float Far = 55, CloseBy = 6;

    protected abstract string Scene { get; }

    protected static WorldMap Map => WorldMap.Instance!;

    public override void Open()
    {
        _ = Scenes.Load(Scene);
        for (int i = 0; Scenes.Active.Name != Scene && i < 6000; i++)
        {
            World.Frame();
            Thread.Sleep(10);
        }
        eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
        eye.Object.Add(new SoundEar());
        Look();
    }

    protected Camera eye = null!;

    /// <summary>What one sees of the player's car, while nobody shall.</summary>
    static Visible[] hidden = [];

    protected abstract void Look();

    /// <summary>A step that shows one view, and saves it under its name.</summary>
    /// <param name="fills">Seconds in which cars come.</param>
    /// <param name="car">On the road, where the player's own car drives meanwhile.</param>
    protected void View(string name, Vector3 from, Vector3 to, float fills = Fills, Pose? car = null) => Step(name, robot =>
    {
        Fill(from, to, fills);
        if (car is { } place && ThisPlayer.Car is { } own)
        {
            TrafficSpawner.Clear(place.Position);
            own.Rigid.Teleport(place.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, place.Rotation);
            foreach (var part in hidden) part.Enabled = true;
            // None is cut off by the edge of the picture.
            foreach (var other in TrafficCar.All.ToArray())
                if (Vector3.Distance(other.Object.Position, from) < Behind) other.Object.Destroy();
            own.lowBeamHeadLightsOn = WorldPicture.Look.Lamps > 0;
        }
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        foreach (var ear in Scenes.FindAll<SoundEar>()) ear.Enabled = ear.Object == eye.Object;
        eye.Object.WorldPose = new(from, Euler.Along(to - from), Vector3.One);
        robot.Wait(car is null ? 0.1f : 1);
        robot.Picture(name);
    });

    /// <summary>Streets live where the player is, so his car waits on the road behind the eye until they have filled.</summary>
    protected static void Fill(Vector3 from, Vector3 to, float fills = Fills)
    {
        var back = Vector3.Normalize((from - to) with { Y = 0 } + 1e-3f * Vector3.UnitX);
        if (from.Y - Map.OnGround(new(from.X, from.Z)).Y > High || ThisPlayer.Car is not { } car || Map.NearestRoad(from + Behind * back) is not { } road) return;
        if (Vector3.Distance(road.Position, from) > Far && from + CloseBy * back is var near && !Map.Layout.IsWater(new(near.X, near.Z)))
            road = road with { Position = Map.OnGround(new(near.X, near.Z)) };
        TrafficSpawner.Clear(road.Position);
        car.Rigid.Teleport(road.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, road.Rotation);
        World.Run(fills);
        // Nobody is seen before his clothes are made.
        for (int i = 0; FigureForm.Making > 0 && i < 1200; i++)
        {
            World.Frame();
            Thread.Sleep(25);
        }
        // At dusk traffic right behind the eye would throw a long shadow into the picture, and nobody could tell what of.
        foreach (var other in TrafficCar.All.ToArray())
            if (Vector3.Distance(other.Object.Position, from) < Behind && Vector3.Dot(other.Object.Position - from, to - from) < 0) other.Object.Destroy();
        // It may stand among parked cars, so it is lifted out of the picture; people who live round it must not lose it, and its shadow must not be seen.
        Visible[] seen = [.. car.Object.All<Visible>().Where(part => part.Enabled)];
        if (seen.Length > 0) hidden = seen;
        foreach (var part in seen) part.Enabled = false;
        car.Rigid.Teleport(road.Position + High * Vector3.UnitY, road.Rotation);
    }

    /// <summary>As the driver of a car sees it: from the lane of a street, so many metres before one of its junctions.</summary>
    protected void FromLane(string name, string street, string node, float before, float tall = 1.5f)
    {
        var arm = Map.Layout.Approaches.First(arm => arm.Node.Name == node && arm.Strip.Edge.Street == street);
        float along = arm.Before(MathF.Min(before, arm.Strip.Length - 2)), side = arm.Strip.Lane(0, arm.Way);
        var at = Map.Layout.On(arm.Strip, along, side);
        var ahead = new Vector3(arm.Forward.X, 0, arm.Forward.Y);
        View(name, at + new Vector3(0, tall, 0), at + ahead * 20 + new Vector3(0, tall + 0.9f, 0));
    }
}
