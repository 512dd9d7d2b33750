using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Cars on a wide empty ground, with a camera that stands still.</summary>
abstract class CarStage : Stage
{
    protected static SceneObject Ground(Look light)
    {
        WorldPicture.Look = light;
        SceneObject ground = new("Ground") { Position = new(0, -0.1f, 0) };
        Finishes grey = new();
        grey.Set(0, new(0.105f, 0.11f, 0.12f), 0, 0.12f, 0.6f);
        ground.Add(new Visible { Shape = Solids.Box(default, new(400, 0.2f, 400), 0.01f).ToShape(), Finishes = grey });
        ground.Add(new BoxCollider { Size = new(400, 0.2f, 400), Surface = GroundKind.Asphalt });
        return ground;
    }

    protected static VHC_CarControllerV3 Park(string id, Vector3 at, float heading) =>
        Assets.Load<Template>(id)!.Create(null, car =>
        {
            (car.LocalPosition, car.LocalRotation) = (at + new Vector3(0, CarDrive.RootHeight, 0), Euler.ToRotation(new(0, heading, 0)));
            if (car.Get<VHC_CarControllerV3>() is { } drive) (drive.canControl, drive.RunEngineAtAwake) = (false, false);
        }).Get<VHC_CarControllerV3>()!;

    protected static void Look(Vector3 at, float pitch, float heading, float away, float fov)
    {
        var turn = Euler.ToRotation(new(pitch, heading, 0));
        new SceneObject("Eye") { Position = at - Vector3.Transform(Vector3.UnitZ, turn) * away, Rotation = turn }.Add(new Camera { Fov = fov });
    }
}
