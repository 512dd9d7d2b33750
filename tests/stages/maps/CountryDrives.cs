/*
 * Drives the car along whatever road it stands on and takes a picture before and after.
 * ValleyDrive registers the steps in its constructor; while W is held, Ahead finds a point further
 * along the road, which decides the steering keys. The derived stages choose the map and some the
 * car, and FestivalDrive adds a step, which comes last because the base constructor runs first.
 */
using System.Numerics;
using Quarv.Engine;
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
        Step("Drive", robot =>
        {
            // Forty holds of a tenth of a second make about four seconds, and the steering is
            // worked out anew for each.
            for (int i = 0; i < 40; i++) Hold(robot, 0.1f, [KeyboardKey.W, .. Towards(Ahead(14))]);
        });
        Step("on", robot => robot.Picture("on"));
    }

    /// <summary>Where the road leads that the car is on.</summary>
    static Vector3 Ahead(float metres)
    {
        var layout = WorldMap.Instance!.Layout;
        Vector2 at = new(Car.Object.Position.X, Car.Object.Position.Z);
        var strip = layout.Strips.MinBy(strip => Lines.Nearest([.. strip.Path], at).Away)!;
        float along = AlongOf(strip, Car.Object.Position);
        // The strip has a direction of its own; a car facing against it gets -1, so that the point
        // lies ahead of the car and in the lane for that way.
        int way = Vector3.Dot(layout.PoseOn(strip, along, 0).Forward, Car.Object.Forward) > 0 ? 1 : -1;
        return layout.PoseOn(strip, along + way * metres, strip.Lane(0, way)).Position;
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
