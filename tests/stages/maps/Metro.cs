using System.Numerics;

namespace Quarv.Stages;

/// <summary>The metropolis on both banks of its river.</summary>
abstract class MetroStage : ValleyStage
{
    protected override string Scene => Constants.MetroCityMedium;
}

sealed class MetroAir : MetroStage
{
    protected override void Look()
    {
        From("centre", 420, 620, 240, -300, 0);
        From("river", 290, -900, 130, 260, 0);
        From("new-town", 180, -120, 130, 620, 240);
        From("ring", -1240, -860, 120, -500, 0);
    }
}

class MetroBoulevard : MetroStage
{
    protected override void Look()
    {
        Drive("mirror", "Mirror Boulevard", 300, way: -1);
        Drive("station", "Station Boulevard", 700);
        Drive("harbour", "Harbour Boulevard", 900);
        Drive("street", "Neon Street", 420);
    }
}

sealed class NewTown : MetroStage
{
    protected override string Scene => Constants.NewCity2;

    protected override void Look()
    {
        Drive("avenue", "Garden Avenue", 120);
        Drive("street", "Poplar Street", 300);
        Drive("lane", "Maple Lane", 120);
        From("hill", 1070, 560, 4, 300, 100, 30);
    }
}

sealed class NewTownCanal : MetroStage
{
    protected override string Scene => Constants.NewCity2;

    protected override void Look()
    {
        From("canal", 560, 224, 2, 780, 238);
        From("bridge", 470, 226, 3, 520, 240, 1);
        From("air", 420, 180, 40, 620, 240);
    }
}
