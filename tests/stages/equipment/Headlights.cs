using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Low and high beam on a street at night, an indicator that is heard, and the brakes.</summary>
sealed class Headlights : EquipmentStage
{
    protected override string Map => Constants.MultiplayerSceneNight;
    public override bool Sounds => true;

    public Headlights()
    {
        Hold("Set off", 3, KeyboardKey.W);
        Hold("Low beam", 0.1f, KeyboardKey.L);
        Hold("Drive", 0.6f, KeyboardKey.W);
        Shot("low");
        Hold("High beam", 0.1f, KeyboardKey.L);
        Hold("Drive on", 0.6f, KeyboardKey.W);
        Shot("high");
        Hold("Indicate", 0.1f, KeyboardKey.E);
        Hold("Roll", 2.2f);
        Hold("Brake", 0.4f, KeyboardKey.S);
    }
}
