using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>All panels of the driving display open at once, in the car that has the most of them.</summary>
sealed class HudFull : EquipmentStage
{
    protected override string CarId => "918";

    /// <summary>On snow it tells of the tyres, too.</summary>
    protected override string Map => Constants.DocksWinterNight;

    protected override void Fit(CarProperty record) => (record.carPoliceLight, record.carCurrentNitroLvl) = (1, 3);

    public HudFull()
    {
        Click("Sirens");
        Click("Phone");
        Click("Radio");
        Shot("fan");
        Click("Console", 0.8f);
        Step("What is this?", robot =>
        {
            robot.Move(Robot.Find<Button>("Headlights").InWindow().Centre);
            robot.Wait(1);
        });
    }
}
