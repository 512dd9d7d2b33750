using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// The ocean city from the air and from its streets.
class OceanCity : Stage
{
    protected virtual string Scene => Constants.MultiplayerSceneDay;

    public override void Open()
    {
        _ = Scenes.Load(Scene);
        for (int i = 0; Scenes.Active.Name != Scene && i < 6000; i++)
        {
            World.Frame();
            Thread.Sleep(10);
        }
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
        Step("air", robot => Look(robot, eye, new(-500, 320, -1100), new(0, 0, 0), "air"));
        var starts = WorldMap.Instance!.Starts.ToList();
        for (int i = 0; i < 3; i++)
        {
            int number = i + 1;
            var at = starts[i * starts.Count / 3];
            Step($"street {number}", robot => Look(robot, eye, at.Position + new Vector3(0, 1.8f, 0), at.Position + Vector3.Transform(new(0, 2.2f, 20), at.Rotation), $"street-{number}"));
        }
    }

    static void Look(Robot robot, Camera eye, Vector3 from, Vector3 to, string name)
    {
        var way = Vector3.Normalize(to - from);
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        eye.Object.Position = from;
        eye.Object.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y), 0);
        robot.Wait(0.1f);
        robot.Picture(name);
    }
}

sealed class OceanCityAtNight : OceanCity
{
    protected override string Scene => Constants.MultiplayerSceneNight;
}
