using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The ocean city from the air and from three of its streets.</summary>
class OceanDusk : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        View("air", new(-430, 210, -1060), new(60, -40, 0));
        FromLane("avenue", "Wheel Avenue", "Wheel Corner", 95);
        FromLane("quarter", "Place Street", "Mercato Street & Place Street", 80);
        FromLane("hill", "Museum Street", "Vine Avenue & Museum Street", 70);
    }
}

sealed class OceanNight : OceanDusk
{
    protected override string Scene => Constants.MultiplayerSceneNight;
}

/// <summary>Crossings of all kinds: lights, a star of six roads, a roundabout, a slip road.</summary>
sealed class Junction : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        FromLane("lights", "Grand Avenue", "Grand Avenue & Mercato Street", 26, 2.6f);
        View("star", new(-318, 34, 292), new(-312, 0, 330));
        FromLane("stop", "Place Street", "Mercato Street & Place Street", 13, 2);
        FromLane("priority", "Mercato Street", "Mercato Street & Place Street", 13, 2);
        FromLane("roundabout", "Bridge Avenue", "Fountain Circus", 40, 5);
        View("slip-road", new(-975, 60, -420), new(-925, 0, -200));
    }
}

/// <summary>The drive along the water: beach, wheel, lighthouse, harbour.</summary>
sealed class Coast : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        FromLane("palms", "Palm Promenade", "Palm Promenade & Museum Street", 70);
        View("beach", new(-430, 7, -700), new(-560, 14, -775));
        View("sand", new(-392, 1.4f, -744), new(-300, -1.2f, -758));
        // A sail is close by then.
        var clock = Timetable.Time;
        Step("Boats before the sun", _ => Timetable.Time = () => 67);
        View("sunset", new(330, 5, -905), new(-300, 12, -1060));
        Step("Boats go on", _ => Timetable.Time = clock);
        View("harbour", new(462, 9, -560), new(520, 2, -380));
        Bridge();
    }

    /// <summary>Behind a car on its way over: the towers stand round the evening sun.</summary>
    void Bridge()
    {
        var strip = Map.Layout.Strips.First(strip => strip.Edge.Street == "Sea Bridge");
        Vector3 On(float along, float right) => Map.Layout.On(strip, along, right);
        int north = On(9, 9).Z > On(9, -9).Z ? 1 : -1;
        float tower = float.Lerp(strip.Span.From, strip.Span.To, 0.22f), eye = tower - 44, lane = strip.Lane(0, 1);
        View("bridge", On(eye, lane) + 2.9f * Vector3.UnitY, On(tower + 40, -north * 4) + 7 * Vector3.UnitY, 40, Map.Layout.PoseOn(strip, eye + 10, lane));
        View("pier", On(tower - 34, north * 52) with { Y = 5 }, On(tower, 0) with { Y = 7 });
    }
}
