using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Flames, a wider view and an emptying bar; then a slide that fills it again.</summary>
sealed class Nitro : EquipmentStage
{
    public override bool Sounds => true;

    protected override void Fit(CarProperty record) => record.carCurrentNitroLvl = 3;

    public Nitro()
    {
        Hold("Set off", 3, KeyboardKey.W);
        Hold("Fire", 0.1f, KeyboardKey.W, KeyboardKey.F);
        Hold("Boost", 1.4f, KeyboardKey.W);
    }
}

/// <summary>The console with all switches of the car.</summary>
sealed class Console : EquipmentStage
{
    public Console()
    {
        Hold("Drive", 2.5f, KeyboardKey.W);
        Click("Console", 1);
        Click("ABS");
    }
}
