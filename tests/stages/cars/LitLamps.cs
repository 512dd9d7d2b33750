using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Heavy, old and odd vehicles by night, from behind and from ahead: in traffic, driven, and with a trailer.</summary>
sealed class LitLamps : CarStage
{
    static readonly string[] cars = ["truck", "fire_merso", "bus", "vosvos", "formulacar", "snowmobile"];

    public LitLamps() => Step("Look from ahead", robot =>
    {
        robot.Picture("tails");
        Scenes.FindAll<Camera>().First(camera => camera.Object.Name == "Eye").Object.Destroy();
        Look(new(0, 0, 8), 20, 176, 34, 36);
        robot.Wait(0.3f);
    });

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Night);
        for (int i = 0; i < cars.Length; i++)
        {
            Vector3 at = new(i * 4 - 10, 0, 0);
            Park(cars[i], at, 0).lowBeamHeadLightsOn = true;
            new SceneObject("Traffic") { Position = at + new Vector3(0, CarDrive.RootHeight, 17) }
                .Add(new TrafficSkin(() => new(0, 0, true, 2), CarForms.Get(cars[i]), false));
        }
        Look(new(0, 0, 6), 20, -4, 34, 36);
    }
}
