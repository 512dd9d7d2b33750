using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>From the driver's seat, on a free lane: needles, turning wheel, arrows, both mirrors, and the sun on the dashboard.</summary>
class CockpitDay : EquipmentStage
{
    const float Far = 300, Runway = 90;

    protected virtual Look Light => Look.Day;

    public CockpitDay()
    {
        Step("Set off", robot =>
        {
            WorldPicture.Look = Light;
            var way = Enumerable.Range(4, 60).Select(i => Avenue(i * 10)).OrderByDescending(way => Sunny(way) + 4 * Open(way) - (Stop(way) ? 4 : 0)).First();
            Put(way);
            robot.Wait(6);
            // Nobody sits there until his hands are made.
            while (FigureForm.Making > 0) Thread.Sleep(50);
            Free(way.Position, way.Position + Runway * way.Forward, 3);
            Roll(way, 42);
            Hold(robot, 0.3f, KeyboardKey.W);
        });
        Hold("Sit down", 0.1f, KeyboardKey.C);
        for (int i = 0; i < 3; i++)
        {
            Hold("Mirror", 0.1f, KeyboardKey.M);
            Hold("Drive", 0.3f, KeyboardKey.W);
        }
        Hold("Indicate", 0.1f, KeyboardKey.E);
        Hold("Into a bend", 0.25f, KeyboardKey.W, KeyboardKey.D);
        // The mirrors show what was behind the car in the picture before.
        Step("Look back", robot =>
        {
            robot.Picture("bend");
            robot.Picture("bend");
        });
        Hold("Back into the lane", 0.3f, KeyboardKey.W, KeyboardKey.A);
        Hold("Straight on", 0.5f, KeyboardKey.W);
    }

    /// <summary>Most where the last crossing lies behind him and the next is far.</summary>
    static float Open(Pose way)
    {
        float[] crossings = [.. WorldMap.Instance!.Layout.Graph.Nodes
            .Select(node => way.Inward(new Pose(new(node.Position.X, way.Position.Y, node.Position.Y), way.Rotation, Vector3.One)).Position)
            .Where(node => MathF.Abs(node.X) < 25).Select(node => node.Z)];
        return MathF.Min(crossings.Where(ahead => ahead > 0).Append(Far).Min() / 95, 1) + MathF.Min(crossings.Where(ahead => ahead <= 0).Select(ahead => -ahead).Append(Far).Min() / 22, 1);
    }

    /// <summary>Whether there is a bus stop ahead when the picture is taken: its roof would seem to float on a car parked before it.</summary>
    static bool Stop(Pose way) => Scenes.Find<Scenery>()!.Model.Copies.Any(copy => copy.Model is PropKind { Name: "bus shelter" }
        && way.Inward(new Pose(copy.Position, way.Rotation, Vector3.One)).Position is { X: > 0 and < 15, Z: > 50 and < 100 });

    /// <summary>Best is sun from ahead and the left, over no house.</summary>
    float Sunny(Pose way)
    {
        var eye = way.Position + Vector3.UnitY * 1.4f;
        return Vector3.Dot(Light.Sun, Vector3.Normalize(way.Forward - Vector3.Transform(Vector3.UnitX, way.Rotation))) - (Physics.Line(eye, eye + Light.Sun * Far, out _) ? 2 : 0);
    }
}

sealed class CockpitNight : CockpitDay
{
    protected override Look Light => Look.Night;

    protected override string Map => Constants.MultiplayerSceneNight;

    public CockpitNight() => Hold("Lights", 0.2f, KeyboardKey.L);
}
