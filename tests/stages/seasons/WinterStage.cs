using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The player's car in a city in January.</summary>
abstract class WinterStage : DrivingStage
{
    protected static readonly DateTime January = new(2026, 1, 10);

    public override void Open()
    {
        Season.Date = () => January;
        base.Open();
    }
}

/// <summary>Falling snow, tracks behind the wheels, and banks along the kerbs.</summary>
sealed class Snow : WinterStage
{
    public Snow()
    {
        Hold("Set off", 5, KeyboardKey.W);
        Step("Evening", robot => robot.Picture("evening"));
        Hold("Into a bend", 1.2f, KeyboardKey.W, KeyboardKey.A);
    }
}

sealed class SnowNight : WinterStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    public SnowNight()
    {
        Hold("Lights", 0.1f, KeyboardKey.L);
        Hold("Set off", 6, KeyboardKey.W);
        Step("Night", robot => robot.Picture("night"));
    }
}
