using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Flames, a wider view and an emptying bar; then a slide that fills it again.</summary>
sealed class Nitro : EquipmentStage
{
    public override bool Sounds => true;

    protected override void Fit(CarProperty record) => record.carCurrentNitroLvl = 3;

    public Nitro()
    {
        // Whoever lets go of the gas puts it out.
        Step("Boost", robot =>
        {
            robot.Holding = key => key == KeyboardKey.W;
            robot.Wait(3);
            robot.Holding = key => key is KeyboardKey.W or KeyboardKey.F;
            robot.Wait(0.1f);
            robot.Holding = key => key == KeyboardKey.W;
            robot.Wait(0.9f);
        });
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
