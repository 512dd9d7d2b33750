using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The car that everybody begins with, as its driver sees it on the road and as one walks round it.</summary>
sealed class FirstCar : CarStage
{
    static readonly (string Name, Vector3 At, float Pitch, float Heading, float Away, float Fov)[] views =
    [
        ("behind", new(0, 0.7f, 0), 12, 0, 8.4f, 34), ("tail", new(0.1f, 0.62f, -0.3f), 8, 38, 7, 30), ("side", new(0, 0.62f, 0), 6, -84, 7.4f, 36),
        ("nose", new(0, 0.6f, 0.3f), 9, 180 + 36, 7, 30), ("lamp", new(0.5f, 0.7f, 1.6f), 12, 180 + 20, 3, 34),
    ];

    public FirstCar()
    {
        foreach (var (name, at, pitch, heading, away, fov) in views)
            foreach (var (hour, look) in (ReadOnlySpan<(string, Look)>)[("", Quarv.Engine.Look.Day), ("-dusk", Quarv.Engine.Look.Dusk), ("-night", Quarv.Engine.Look.Night)])
                Step($"Look at its {name}{hour}", robot =>
                {
                    foreach (var eye in Scenes.FindAll<Camera>().Where(camera => camera.Object.Name == "Eye").ToList()) eye.Object.Destroy();
                    WorldPicture.Look = look;
                    Look(at, pitch, heading, away, fov);
                    robot.Wait(0.2f);
                    robot.Picture($"{name}{hour}");
                });
    }

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        Park(Database.StarterCar, default, 0);
        Look(new(0, 0.6f, 0), 10, 200, 7, 30);
    }
}
