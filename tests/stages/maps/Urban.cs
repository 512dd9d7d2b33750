/*
 * Lists the viewpoints from which the old city is pictured, one stage for each theme. The stages
 * inherit the day scene from UrbanStage and fill in Look; those by night replace the scene too.
 * UrbanDrops also sets the weather before its world opens.
 */
using System.Numerics;

namespace Quarv.Stages;

/// <summary>The old city between its river and the plain.</summary>
abstract class UrbanStage : ValleyStage
{
    protected override string Scene => Constants.UrbanCityDay;
}

sealed class UrbanAir : UrbanStage
{
    protected override void Look()
    {
        // First come the x, z and height of the eye, then the x and z it looks at and, if given,
        // the height there.
        From("river", -860, -620, 130, 100, 0);
        From("south", 200, -890, 190, 60, 0);
        From("centre", -320, -420, 120, 130, 60);
        View("cliff", new(-690, 13, 90), new(40, 62, -40));
    }
}

sealed class UrbanStreet : UrbanStage
{
    protected override void Look()
    {
        Drive("lantern", "Lantern Avenue", 300);
        Drive("iron", "Iron Avenue", 520);
        Drive("cross", "4th Street", 420);
        Drive("union", "Union Avenue", 500);
        // Takes the steam pipe nearest to a fixed point, so the view keeps to that corner even if
        // the order of the places changes. At least one pipe must exist.
        var pipe = SteamPlace.In(Map.Layout).Where(place => place.IsPipe).MinBy(place => Vector3.Distance(place.Pose.Position, new(-70, 0, -180))).Pose;
        // The offset of the eye turns with the pipe, so it keeps its side whichever way the pipe
        // faces; the target is simply 2.4 above it.
        View("steam", pipe.Position + Vector3.Transform(new(-3.6f, 1.5f, -15), pipe.Rotation), pipe.Position + new Vector3(0, 2.4f, 0));
        Step("more steam", robot => { robot.Wait(4); robot.Picture("steam"); });
        From("corner", -60.5f, -312, 1.7f, -80, -284, 2.4f);
        From("kerb", 68.4f, -255, 1.7f, 64, -230, 1);
    }
}

sealed class UrbanElevated : UrbanStage
{
    protected override void Look()
    {
        Drive("deck", "Skyway", 420);
        Drive("below", "Vault Street", 330);
        From("ramp", 452, -682, 4, 450, -560, 5);
        From("foot", 452, 312, 26, 450, 270);
        Drive("railway", "Iron Avenue", 420);
        From("station", 52, -190, 1.7f, 62, -120, 7);
        From("platform", 66, -150, 10.3f, 64, -90, 9.6f);
        From("corner", 52, -300, 1.7f, 64, -262, 4);
        // One comes in while one looks.
        Timetable.Time = () => 47;
        // Timetable.Time now gives 47 at every call, so what is worked out from it no longer
        // depends on how long the stage has run.
        From("train", 52, -170, 1.7f, 64, -130, 8);
    }
}

sealed class UrbanRiver : UrbanStage
{
    protected override void Look()
    {
        Drive("drive", "River Drive", 700);
        Drive("bridge", "North Bridge", 60);
        From("quay", -486, -60, 1.8f, -470, 200, 3);
        Drive("cliff", "Cliff Road", 800);
        From("ends", -400, 760, 20, -470, 790);
        Drive("plain", "Plain Road", 500);
    }
}

/// <summary>Shops in the gaps between towers, the park, and where goods trains once stood.</summary>
sealed class UrbanCorners : UrbanStage
{
    protected override void Look()
    {
        From("valet", -120, -52, 2, -135, -75, 2);
        From("bar", 94, -184, 2.4f, 125, -163, 3);
        From("park", -90, 312, 4, -70, 420, 3);
        From("yard", 60, -812, 6, 300, -850);
        From("rows", -318, -60, 1.7f, -322, 40, 4);
        From("lofts", 190, -560, 30, 260, -700, 5);
        From("union", 200, -230, 8, 300, -240);
    }
}

/// <summary>The filling station at the edge of town, as one comes to it from either side.</summary>
sealed class NightOwl : UrbanStage
{
    protected override void Look()
    {
        // The distance goes into both the name and the position: 90 gives "south-90" at z -174 and
        // "north-90" at z 6, both looking towards z -84.
        foreach (float away in (ReadOnlySpan<float>)[90, 55, 30])
        {
            From($"south-{away}", 850.5f, -84 - away, 1.9f, 846, -84, 3);
            From($"north-{away}", 847.5f, -84 + away, 1.9f, 844, -84, 3);
        }
        From("front", 862, -110, 2, 826, -82, 5);
        From("air", 890, -130, 40, 828, -84);
    }
}

sealed class UrbanStadium : UrbanStage
{
    protected override void Look()
    {
        From("street", 560, 296, 2, 582, 360, 10);
        From("grass", 570, 398, 2, 610, 450, 8);
        From("air", 520, 250, 75, 585, 430);
    }
}

sealed class UrbanNeon : UrbanStage
{
    /// <summary>
    /// Replaces the day scene that UrbanStage gives.
    /// </summary>
    protected override string Scene => Constants.UrbanCityNight;

    protected override void Look()
    {
        Drive("street", "Lantern Avenue", 200);
        From("square", -20, -50, 1.7f, -30, 60, 12);
        From("corner", 44, 40, 1.7f, -60, -50, 10);
        From("air", -50, 62, 44, 5, -30, 4);
    }
}

sealed class UrbanNight : UrbanStage
{
    protected override string Scene => Constants.UrbanCityNight;

    protected override void Look()
    {
        // The same eye and target as "cliff" in UrbanAir, so the two pictures compare night with
        // day. Keep them alike when moving one.
        View("cliff", new(-690, 13, 90), new(40, 62, -40));
        Drive("lantern", "Lantern Avenue", 560);
        Drive("deck", "Skyway", 420);
    }
}

/// <summary>Below wet girders.</summary>
sealed class UrbanDrops : UrbanStage
{
    protected override string Scene => Constants.UrbanCityNight;

    public override void Open()
    {
        // Set before the base opens the stage, so that the rain is already in force while the
        // world is built.
        RainController.Weather = _ => 0.35f;
        base.Open();
    }

    protected override void Look()
    {
        From("below", 60, -240, 1.6f, 60, -220, 3.4f);
        // Gives the water three more seconds to gather and fall before a second picture.
        Step("drops", robot => { robot.Wait(3); robot.Picture("drops"); });
    }
}
