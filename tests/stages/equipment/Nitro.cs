using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Flames, a wider view and an emptying bar; then a slide that fills it again.</summary>
sealed class Nitro : EquipmentStage
{
    public override bool Sounds => true;

    protected override void Fit(CarProperty record) => record.carCurrentNitroLvl = 3;

    protected override string Map => Constants.MultiplayerSceneNight;
    protected override string CarId => "gtr";

    public Nitro()
    {
        // Whoever lets go of the gas or hits something puts it out.
        Step("Boost", robot =>
        {
            var pose = Avenue(98);
            Free(pose.Position, pose.Position + 150 * pose.Forward, 3);
            Roll(pose, 70);
            // The town sends new cars to where the player is.
            void Drive(float seconds, params KeyboardKey[] keys)
            {
                Free(pose.Position, pose.Position + 200 * pose.Forward, 2.5f);
                // Over the hedge one would see cars without wheels.
                Free(Car.Object.Position - 20 * pose.Forward, Car.Object.Position + 25 * pose.Forward, 14);
                Hold(robot, seconds, keys);
            }
            for (int i = 0; i < 5; i++) Drive(0.2f, KeyboardKey.W);
            Drive(0.1f, KeyboardKey.W, KeyboardKey.F);
            for (int i = 0; i < 6; i++) Drive(0.2f, KeyboardKey.W);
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
