using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Whoever starts his engine is asked for the seat belt.</summary>
sealed class SeatBelt : EquipmentStage
{
    public override bool Sounds => true;

    public SeatBelt()
    {
        Hold("Stop the engine", 0.1f, KeyboardKey.I);
        Hold("Wait", 1);
        Hold("Start it", 0.1f, KeyboardKey.I);
        Hold("Listen", 1.5f);
    }
}
