using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// The player's car on the road, driven by keys.
abstract class DrivingStage : Stage
{
    public override void Open()
    {
        SceneObject ground = new("Ground");
        ground.LocalPosition = new(0, -1, 0);
        ground.Add(new BoxCollider { Size = new(4000, 2, 4000), Surface = GroundKind.Asphalt });
        _ = Scenes.Load("Gameplay", LoadMode.Add);
    }

    protected void Hold(string name, float seconds, params KeyboardKey[] keys) => Step(name, robot =>
    {
        robot.Holding = keys.Contains;
        robot.Wait(seconds);
        robot.Holding = null;
    });
}
