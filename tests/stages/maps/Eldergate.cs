/*
 * Lists fixed views of a walled town and of a port. EldergateNight inherits the views of
 * EldergateDay and changes just the scene, so the streets, junctions and coordinates named there
 * must fit both. EldergatePort has a list of its own.
 */
using System.Numerics;

namespace Quarv.Stages;

/// <summary>The walled town from the air and from three of its streets.</summary>
class EldergateDay : MapStage
{
    protected override string Scene => Constants.EldergateDay;

    protected override void Look()
    {
        View("air", new(-160, 190, -900), new(-60, -30, 0));
        FromLane("gate", "Gate Avenue", "Elder Gate", 70);
        FromLane("cathedral", "Eldergate Street", "Minster Steps", 70);
        View("market", Map.OnGround(new(-62, 62)) + new Vector3(0, 5, 0), Map.OnGround(new(-30, 105)) + new Vector3(0, 1, 0));
        // Both heights are absolute here, unlike the market's: the gaze climbs 32 metres over
        // about 175, some 10 degrees.
        View("castle", new(330, 46, 330), new(480, 78, 420));
    }
}

sealed class EldergateNight : EldergateDay
{
    protected override string Scene => Constants.EldergateNight;
}

/// <summary>The brick port over the bridge.</summary>
sealed class EldergatePort : MapStage
{
    protected override string Scene => Constants.Ravenport;

    protected override void Look()
    {
        View("air", new(560, 90, -640), new(800, 0, -250));
        FromLane("quay", "Coal Quay", "Coal Quay & Iron Street", 60);
    }
}
