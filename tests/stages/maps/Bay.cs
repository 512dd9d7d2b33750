/*
 * Lists the views of the bay map that are to be pictured, one stage for each part of the city. The
 * stages differ only in their lists: From is given plain coordinates for the eye and its target,
 * Drive a street's name and a distance along it. Both come from the base class, as does the course
 * of the stage itself.
 */
namespace Quarv.Stages;

/// <summary>The city on its hills, and what lies round the bay.</summary>
abstract class BayStage : ValleyStage
{
    protected override string Scene => Constants.SFDay;
}

sealed class BayAir : BayStage
{
    protected override void Look()
    {
        From("city", -290, -590, 26, -330, -100, 0);
        // Leaves out the last number, the target's height, and so takes the default of From.
        From("mouth", 300, -300, 190, -760, 300);
        From("head", 330, -560, 75, 700, -40);
        From("lookout", -374, 824, 3, -560, 0, 20);
        From("terrace", -383, 829, 2.6f, -420, 730, 14);
    }
}

sealed class BayHill : BayStage
{
    protected override void Look()
    {
        Drive("down", "Pier Street", 534, 2.4f);
        // Naming way skips the height before it, which keeps its default. The other drives here
        // leave the direction at its default.
        Drive("up", "Bell Street", 300, way: -1);
        Drive("along", "Crown Street", 600, 2.4f);
        From("roofs", -250, -300, 40, 60, -600);
        From("tram", -305.2f, -102, 1.8f, -310, -94.6f, 1.6f);
        From("rails", -311.2f, -154, 2.8f, -310, -120, 0.2f);
        Drive("cable", "Cable Street", 160);
    }
}

sealed class BaySerpentine : BayStage
{
    protected override void Look()
    {
        // This view and the one from the air aim at the same point, -50, -455, so both must change
        // if the winding street is moved.
        From("below", -50, -524, 11, -50, -455, 2);
        Drive("down", "Crooked Street", 12, 1.5f);
        From("air", -90, -560, 45, -50, -455);
    }
}

sealed class BayBridge : BayStage
{
    protected override void Look()
    {
        Drive("deck", "Bridge Motorway", 900, 2.4f);
        From("shore", -640, -50, 3, -760, 300, 20);
        From("side", -500, 60, 50, -770, 300, 10);
    }
}

sealed class BayPier : BayStage
{
    protected override void Look()
    {
        // The places are fixed numbers that do not follow the layout. Whoever moves the pier has
        // to move them too.
        From("fair", 156.5f, -59, 2, 162, 40, 9);
        From("rides", 168, 19, 2.1f, 148, 36, 4.5f);
        From("quay", -72, -89, 2.2f, 30, -93, 2);
    }
}

sealed class BayCoast : BayStage
{
    protected override void Look()
    {
        Drive("road", "Coast Road", 236, 2);
        // Height and direction are both given here: 4.5 and then -1, against the default
        // direction.
        Drive("hairpin", "Lookout Road", 600, 4.5f, -1);
        From("village", 350, 550, 13, 400, 492, 5);
        From("gardens", 395, 365, 4, 395, 400, 0.5f);
        From("huts", 593, 108.5f, 2, 570, 107, 1.6f);
        From("quay-end", -418, -50, 8, -500, -50, 2);
        From("harbour", 572, 112, 4, 650, 36, 0);
    }
}

sealed class BayNight : BayStage
{
    /// <summary>
    /// Only the scene changes to night. The coordinates are those of the same bay, and the bridge
    /// is aimed at near the point that BayBridge uses by day.
    /// </summary>
    protected override string Scene => Constants.SFNight;

    protected override void Look()
    {
        From("lights", 290, 170, 18, 20, -110, 30);
        Drive("street", "Pier Street", 60, 2.2f);
        From("pier", 157, 13, 2.2f, 141, 34, 3);
        From("bridge", -560, 40, 30, -770, 300, 30);
    }
}

/// <summary>Where one begins, and the way down to the quay.</summary>
sealed class BayRide : NewTownRide
{
    protected override string Map => Constants.SFDay;
}
