using System.Numerics;
using Quarv.Content;

namespace Quarv.Stages;

/// <summary>What the generator makes of land without a city.</summary>
abstract class LandStage : MapStage
{
    protected override string Scene => "land";

    public override void Open()
    {
        MapMaker.Define(new(Scene, "A Piece of Country", "", "land", LandPlan.Create, Engine.Look.Day));
        base.Open();
    }

    protected void From(string name, float x, float z, float above, float toX, float toZ, float up = 0) =>
        View(name, Map.OnGround(new(x, z)) + above * Vector3.UnitY, Map.OnGround(new(toX, toZ)) + up * Vector3.UnitY);
}

sealed class LandLake : LandStage
{
    protected override void Look()
    {
        From("shore", -235, -137, 1.9f, -335, -42);
        From("air", -120, -330, 90, -330, 0);
    }
}

sealed class LandBridge : LandStage
{
    protected override void Look()
    {
        From("road", 2, -350, 2, 2, -440, 24);
        View("side", new(105, 3, -452), new(0, 15, -438));
    }
}

sealed class LandHamlet : LandStage
{
    protected override void Look()
    {
        From("road", 2, -100, 2, 0, -200, 1);
        From("air", 130, -290, 45, 0, -120);
        From("lay-by", 70, -135, 3, 55, -175);
    }
}

sealed class LandDunes : LandStage
{
    protected override void Look()
    {
        From("sand", 420, -40, 2.5f, 520, 30);
        From("air", 300, -300, 60, 480, -40);
    }
}

sealed class LandSummit : LandStage
{
    protected override void Look()
    {
        From("south", 205, 310, 4, 0, -300);
        From("air", 620, 620, 150, 100, 100);
    }
}
