using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The police car at night: a held siren, the one that stays on, and the horn.</summary>
sealed class Sirens : EquipmentStage
{
    protected override string CarId => "police_mustang";
    protected override string Map => Constants.MultiplayerSceneNight;
    public override bool Sounds => true;

    public Sirens()
    {
        Hold("Lights", 0.1f, KeyboardKey.L);
        Hold("Set off", 2.5f, KeyboardKey.W);
        Hold("Open the sirens", 0.1f, KeyboardKey.J);
        Shot("open");
        Hold("Hold one", 1.5f, KeyboardKey.One);
        Hold("Silence", 0.5f);
        Step("One that stays", robot =>
        {
            robot.Click(Robot.Find<Widget>("Siren 4"));
            robot.Wait(2.55f);
            robot.Picture("left");
            robot.Wait(0.5f);
        });
    }
}

/// <summary>A bought light bar on an everyday car, by day.</summary>
sealed class LightBar : EquipmentStage
{
    protected override void Fit(CarProperty record) => (record.carPoliceLight, record.currentCarHorn) = (0, 13);
    public override bool Sounds => true;

    public LightBar()
    {
        Click("Sirens");
        Step("Light bar", robot => robot.Click(Robot.Find<Widget>("Siren 5")));
        Hold("Horn", 2, KeyboardKey.H);
        Hold("Drive", 2.2f, KeyboardKey.W);
    }
}
