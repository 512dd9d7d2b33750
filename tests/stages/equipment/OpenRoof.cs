using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A convertible folds its roof while it stands, and one sees who drives.</summary>
sealed class OpenRoof : EquipmentStage
{
    protected override string CarId => "s2000";
    public override bool Sounds => true;

    public OpenRoof()
    {
        Hold("Wait for the engine", 1.5f);
        Hold("Open", 0.1f, KeyboardKey.O);
        Step("Half open", robot =>
        {
            Look(robot, 1.2f);
            robot.Picture("half");
        });
        Step("Open", robot =>
        {
            Look(robot, 2.5f);
            robot.Picture("open");
        });
        Hold("Sit down", 0.1f, KeyboardKey.C);
        Hold("Look", 1);
    }

    static void Look(Robot robot, float seconds)
    {
        var camera = VHC_SceneManager.Instance!.activePlayerCamera!;
        for (int i = 0; i < seconds * 30; i++)
        {
            (camera.OrbitX, camera.OrbitY) = (142, 2);
            robot.Wait(1 / 30f);
        }
    }
}
