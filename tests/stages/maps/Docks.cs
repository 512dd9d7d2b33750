using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The docks of the ocean city on a winter night.</summary>
sealed class Docks : MapStage
{
    protected override string Scene => Constants.DocksWinterNight;

    protected override void Look()
    {
        View("air", new(700, 120, -980), new(980, 0, -560));
        FromLane("gantry", "Gantry Road", "Gantry Road & Container Row", 120);
        FromLane("runway", "Runway", "Runway North", 500);
    }
}

/// <summary>Off between the containers, in the snow.</summary>
sealed class WinterDrive : DrivingStage
{
    protected override string Map => Constants.DocksWinterNight;

    public WinterDrive() => Hold("Drive", 5, KeyboardKey.W);
}
