using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Cars that wear records of their own.</summary>
abstract class PaintStage : CarStage
{
    protected static void Show(string id, Vector3 at, float heading, CarProperty record, Action<VHC_CarControllerV3>? set = null)
    {
        var car = Park(id, at, heading);
        set?.Invoke(car);
        car.Object.Add(new Wearer(record));
    }

    /// <summary>A car first shows what the player has saved for it.</summary>
    sealed class Wearer(CarProperty record) : Component
    {
        protected override void OnStarted() => After(0.1f, () => Object.Get<CarCustomization>()!.LoadOnline(record));
    }
}

static class Paints
{
    /// <summary>The five finishes of the workshop on balls and on one car, in one colour.</summary>
    sealed class Finishes : PaintStage
    {
        static readonly float[] red = [0.72f, 0.05f, 0.09f, 1];

        public override void Open()
        {
            Ground(Quarv.Engine.Look.Day);
            var ball = Solids.Pebble(default, new(0.9f), 2, 64, 32).ToShape();
            foreach (var finish in Enum.GetValues<Spesifications>())
            {
                int i = (int)finish;
                Engine.Finishes look = new();
                look.Set(0, new Finish(default, 1, 0.28f).Coated(finish, ColorPickUtil.ArrayToColor(red)));
                new SceneObject("Ball") { Position = new(i * 1.9f - 3.8f, 0.45f, -4.6f) }.Add(new Visible { Shape = ball, Finishes = look });
                Show("m5", new(i * 2.9f - 5.8f, 0, 0), 180 + 16, new() { carBodyColor = [.. red, i] });
            }
            Look(new(0, 0.35f, -1.6f), 16, 0, 12.4f, 38);
        }
    }
}

/// <summary>Light under the floor in three colours.</summary>
sealed class Underglow : PaintStage
{
    static readonly float[][] colours = [[0.1f, 0.4f, 1, 1], [1, 0.1f, 0.55f, 1], [0.2f, 1, 0.25f, 1]];

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Night);
        for (int i = 0; i < colours.Length; i++)
            Show(i == 1 ? "911newrs" : i == 0 ? "m4" : "supra", new(i * 3.6f - 3.6f, 0, 0), 180 + 28,
                new() { carNeonIndex = 1, carNeonColor = colours[i], carBodyColor = [0.5f, 0.52f, 0.55f, 1, 0] });
        Look(new(0, 0.3f, 0), 13, 0, 12, 36);
    }
}

/// <summary>Stock, red, blue, green and purple.</summary>
sealed class RearLamps : PaintStage
{
    public override void Open()
    {
        Ground(Quarv.Engine.Look.Night);
        for (int i = -1; i < 4; i++)
            Show("a7", new(i * 2.6f - 2.6f, 0, 0), 12, new() { currentCarRearLightColor = i }, car => car.lowBeamHeadLightsOn = true);
        Look(new(0, 0.4f, 0), 10, 0, 14.5f, 36);
    }
}

/// <summary>What the fifteen special cars wear when they are new.</summary>
sealed class FactoryPaints : PaintStage
{
    static readonly string[] cars = ["911new_hw", "taycan_hw", "s90s_hl", "supranew_hw", "velar_hlwn", "350z_rbff", "lancerff", "sky_tunff",
        "supraff", "evox", "gtr", "sf90", "newoldmustang", "miata", "van"];

    /// <summary>They are painted beside the game.</summary>
    public FactoryPaints() => Step("Wait", robot => robot.Wait(3));

    public override void Open()
    {
        Ground(Quarv.Engine.Look.Day);
        for (int i = 0; i < cars.Length; i++) Show(cars[i], new(i % 5 * 5.2f - 10.4f, 0, 6 - i / 5 * 6), 180 + 48, new());
        Look(new(0, 0.2f, -0.3f), 26, 0, 32, 32);
    }
}
