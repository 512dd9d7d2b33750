using Raylib_cs;

namespace Quarv.Stages;

/// <summary>What one sees first in each part of the valley, and some seconds later.</summary>
abstract class ValleyDrive : StreetStage
{
    protected ValleyDrive()
    {
        Step("start", robot =>
        {
            robot.Wait(2);
            robot.Picture("start");
        });
        Hold("Drive", 4, KeyboardKey.W);
        Step("on", robot => robot.Picture("on"));
    }
}

sealed class VillageDrive : ValleyDrive
{
    protected override string Map => Constants.CountryCityOpenWorldDay;
}

sealed class PassDrive : ValleyDrive
{
    protected override string Map => Constants.MountainTrackSummer06;
}

sealed class ForestDrive : ValleyDrive
{
    protected override string Map => Constants.OffroadTrack_01;
    protected override string CarId => "ranger";
}

sealed class HighDrive : ValleyDrive
{
    protected override string Map => Constants.OffroadTrack_02;
    protected override string CarId => "ranger";
}

sealed class FestivalDrive : ValleyDrive
{
    protected override string Map => Constants.FestivalNight;

    public FestivalDrive() => Step("Crowd", robot =>
    {
        PutCar(new(1240, -1095), 180);
        robot.Wait(5);
        Look(robot, new(1228, 2.2f, -1112), new(1243, 3.4f, -1152), "crowd", 2);
        Look(robot, new(1234, 5, -1142.5f), new(1240.5f, 2.6f, -1153), "band", 0.5f);
    });
}
