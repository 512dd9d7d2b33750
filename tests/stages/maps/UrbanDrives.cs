/*
 * Drives the car through three parts of the old city and takes pictures on the way. Steps run in
 * the order of the constructor, and each drive starts where the step before it put the car.
 */
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The old city from behind the wheel.</summary>
class UrbanDrive : ValleyDrive
{
    protected override string Map => Constants.UrbanCityDay;

    public UrbanDrive()
    {
        // The second press of T closes the map again, or it would cover the pictures that follow.
        Step("Map", robot => { Hold(robot, 0.1f, KeyboardKey.T); robot.Wait(1); robot.Picture("map"); Hold(robot, 0.1f, KeyboardKey.T); robot.Wait(0.5f); });
        Step("Lantern Avenue", robot => { PutCar(new(-66.8f, 250), 180); robot.Wait(3); robot.Picture("lantern"); });
        Hold("Drive on", 6, KeyboardKey.W);
        Step("on", robot => robot.Picture("lantern-on"));
        Step("Under the railway", robot => { PutCar(new(63.2f, -380), 0); robot.Wait(3); robot.Picture("iron"); });
        Hold("Drive on", 5, KeyboardKey.W);
        Step("on", robot => robot.Picture("iron-on"));
        Step("Up the ramp", robot => { PutCar(new(451.6f, -650), 0); robot.Wait(1); });
        Hold("Drive on", 8, KeyboardKey.W);
        Step("on", robot => robot.Picture("skyway"));
    }
}

sealed class UrbanNightDrive : UrbanDrive
{
    /// <summary>
    /// The inherited constructor adds the same steps; only the scene differs.
    /// </summary>
    protected override string Map => Constants.UrbanCityNight;
}
