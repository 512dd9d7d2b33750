using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A ride in a chosen car with what its record tells.</summary>
abstract class EquipmentStage : DrivingStage
{
    protected virtual void Fit(CarProperty record) { }

    public override void Open()
    {
        var records = Database.Instance.CarCustomizationInfos;
        Fit(records[CarId] = new() { carName = CarId });
        Database.Instance.CarCustomizationInfos = records;
        base.Open();
    }

    /// <summary>The named switch by hand.</summary>
    protected void Click(string name, float after = 0.4f) => Step(name, robot =>
    {
        robot.Click(Robot.Find<Button>(name));
        robot.Wait(after);
    });

    protected void Shot(string name) => Step($"Picture {name}", robot => robot.Picture(name));
}
