using Raylib_cs;

namespace Quarv.Stages;

/// <summary>From the driver's seat: needles, turning wheel, arrows, both mirrors.</summary>
class CockpitDay : EquipmentStage
{
    public CockpitDay()
    {
        Hold("Set off", 3, KeyboardKey.W);
        Hold("Sit down", 0.1f, KeyboardKey.C);
        for (int i = 0; i < 3; i++)
        {
            Hold("Mirror", 0.1f, KeyboardKey.M);
            Hold("Drive", 0.3f, KeyboardKey.W);
        }
        Hold("Indicate", 0.1f, KeyboardKey.E);
        Hold("Into a bend", 0.5f, KeyboardKey.W, KeyboardKey.D);
        // The mirrors show what was behind the car in the picture before.
        Step("Look back", robot =>
        {
            robot.Picture("bend");
            robot.Picture("bend");
        });
    }
}

sealed class CockpitNight : CockpitDay
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public CockpitNight() => Hold("Lights", 0.2f, KeyboardKey.L);
}
