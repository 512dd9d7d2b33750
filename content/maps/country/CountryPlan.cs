using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// A valley to get lost in: the village in its middle, a lake to the west, woods behind it, and in the north-east a mountain with a pass of hairpins.
/// One finds the way by the church, the lake and the summit, and by night by the lights of the festival on the plain.
/// </summary>
public static class CountryPlan
{
    const float Valley = 10, Summit = 104, Foot = 800;

    static readonly Vector2 mountain = new(1150, 820), downhill = Vector2.Normalize(new(-0.814f, -0.581f)), lake = new(-1060, 130);

    /// <summary>Level ground: the place, its reach, and how high it lies.</summary>
    static readonly (Vector2 At, float Reach, float High)[] terraces =
    [
        (new(0, 0), 430, Valley), (new(1270, -930), 420, Valley + 1), (PassAt(395, 0), 28, 62), (PassAt(395, 125), 42, 61),
        (PassAt(60, 0), 60, Valley + 101), (new(-640, 760), 60, Valley + 1), (new(1420, 985), 55, 76),
    ];

    public static WorldPlan Create() =>
        new("country", "Green Valley", 31, new(4000, 3000), Height, Ways(), Junctions(), Districts(), [Box(-2000, -1500, 2000, 1500)],
        CountryPlaces.Anchors(Ways()))
    {
        Asphalt = 0xE4DFD6,
        Beyond = new(330),
        IsRural = true,
        Picture = (new(60, -10), 900),
        Shops = CountryShops.Names,
        Cars = TrafficCars.Country,
        Bays = CountryPlaces.Bays(),
        Routes = CountryPlaces.Routes(),
        Regions = new()
        {
            ["lake"] = new(new(-1560, -330), new(-560, 590)),
            ["festival"] = new(new(880, -1330), new(1720, -450)), ["pass"] = new(PassAt(430, 130) - new Vector2(300), PassAt(430, 130) + new Vector2(300)),
            ["forest"] = new(new(-940, 560), new(-340, 1160)), ["high"] = new(new(1120, 740), new(1720, 1300)),
        },
        Starts = new()
        {
            ["lake"] = (new(-900, 410), 270), ["festival"] = (new(1270, -515), 180), ["pass"] = (PassAt(715, 30), 130), ["forest"] = (new(-668, 700), 0), ["high"] = (new(1360, 880), 30),
        },
        Jumps = Points((-740, 785), (-764, 1235), (-434, 914), (-979, 969), (-1272, 788), (1310, 1189), (1098, 1244)),
        Loops =
        [
            new("Round the Lake", ["West Gate", "Ferry Corner", "Mill Corner", "West Gate"]),
            new("Over the Pass", ["Church Gate", "Pass Foot", "Summit Inn", "Valley View", "East Gate", "South Gate", "Church Gate"]),
        ],
    };

    /// <summary>A place on the mountainside that looks at the village: metres below the summit, and to the right as one looks down.</summary>
    internal static Vector2 PassAt(float below, float right) =>
        Settled(mountain + downhill * below + new Vector2(downhill.Y, -downhill.X) * right);

    /// <summary>The first dry ground as one comes out of the lake, whose middle lies so from there.</summary>
    internal static Vector2 LakeShore(float heading)
    {
        var back = -new Vector2(MathF.Sin(heading * MathF.PI / 180), MathF.Cos(heading * MathF.PI / 180));
        float away = 100;
        while (Height(lake.X + back.X * away, lake.Y + back.Y * away) < 0.4f) away++;
        return Settled(lake + back * away);
    }

    static float Height(float x, float z)
    {
        Vector2 at = new(x, z);
        float land = Valley + 2.4f * MathF.Sin(x / 270) * MathF.Cos(z / 250) + 12 * Smooth((z - 700) / 700) * Smooth((500 - x) / 500)
            + Summit * Smooth(1 - Vector2.Distance(at, mountain) / Foot);
        foreach (var (place, reach, high) in terraces) land = float.Lerp(land, high, Smooth((reach * 1.5f - Vector2.Distance(at, place)) / (reach * 0.5f)));
        // The lake has bays, and its water leaves it southwards.
        var shore = (at - lake) / new Vector2(390, 255);
        float turn = MathF.Atan2(shore.Y, shore.X), wide = 1 + 0.03f * MathF.Sin(3 * turn + 1) + 0.02f * MathF.Sin(5 * turn), away = shore.Length();
        // Low headlands, where no jetty is. Behind them the land lies as it would without.
        float headland = 0.30f * Smooth(1 - MathF.Abs(turn - 1.8f) / 0.6f) + 0.18f * Smooth(1 - MathF.Abs(turn - 0.8f) / 0.35f) + 0.2f * Smooth(1 - MathF.Abs(MathF.Abs(turn) - MathF.PI) / 0.3f);
        float dry = MathF.Max(Smooth((away / wide - 0.86f) / 0.32f), MathF.Min(Smooth((away / (wide - headland) - 0.86f) / 0.32f), 0.45f));
        float river = MathF.Abs(x - RiverAt(z));
        return MathF.Min(float.Lerp(-6, land, dry),
            z < 100 ? float.Lerp(-4, land, Smooth((river - 10) / 34)) : land);
    }

    static float RiverAt(float z) => -1010 + 46 * MathF.Sin(z / 170);

    static Way[] Ways() =>
    [
        new("Valley Motorway", Motorway, 0, Points((-560, -480), (1720, -480))),
        // The village: old lanes that grew round the market.
        new("Church Street", Street, 0, Points((-270, 0), (270, 0))),
        new("Market Street", Street, 0, Points((-270, 130), (270, 130))),
        new("Baker Street", Street, 0, Points((-270, -130), (270, -130))),
        new("Rose Lane", Street, 30, Points((-260, 250), (-60, 262), (140, 250), (270, 256))),
        new("Brook Lane", Street, 30, Points((-260, -250), (-80, -262), (110, -252), (270, -258))),
        new("Smith Street", Street, 40, Points((-262, 250), (-270, 130), (-256, 0), (-270, -130), (-262, -250))),
        new("School Street", Street, 40, Points((-138, 258), (-126, 130), (-140, 0), (-126, -130), (-136, -258))),
        new("High Street", Street, 0, Points((0, 258), (0, -258))),
        new("Mill Lane", Street, 40, Points((132, 251), (140, 130), (126, 0), (138, -130), (130, -252))),
        new("Orchard Lane", Street, 40, Points((264, 256), (270, 130), (262, 0), (270, -130), (264, -258))),
        // Out of the village in all directions.
        new("Station Road", Country, 60, Points((0, -258), (0, -480))),
        new("Lake Road", Country, 110, Points((-264, 0), (-420, -30), (-560, -180), (-800, -250), (-940, -262))),
        new("Old Bridge", Street, 0, Points((-940, -262), (-1120, -262)), Over.Bridge),
        new("Lake Road", Country, 22, [new(-1120, -262), new(-1250, -222), .. Oval(lake, 440, 300, 222, 62), new(-760, 520)]),
        new("Mill Road", Country, 110, Points((-760, 520), (-560, 300), (-420, 160), (-266, 130))),
        new("Ferry Road", Country, 80, Points((-560, -480), (-780, -478), (-740, -330), (-590, -300), (-560, -180))),
        new("Forest Road", Country, 100, Points((-760, 520), (-560, 640), (-300, 560), (-90, 420), (0, 258))),
        new("Mountain Road", Country, 90, [new(264, 130), new(400, 190), new(470, 330), PassAt(738, 95), PassAt(715, 55), PassAt(715, 0)]),
        new("Lower Pass", Country, 4, Hairpins(PassAt, 715, 395, 7, -1, 106)),
        new("Upper Pass", Country, 4, Hairpins(PassAt, 395, 115, 6, 1, 110)),
        new("Summit Road", Country, 60, [PassAt(115, 0), PassAt(112, 70), new(1065, 890), new(1190, 900), new(1290, 760)]),
        new("East Descent", Country, 70, Points((1290, 760), (1440, 690), (1480, 520), (1600, 400), (1760, 360), (1840, 160), (1800, -120), (1840, -330), (1720, -480))),
        new("Farm Road", Country, 120, Points((-655, -479), (-640, -760), (-420, -1060), (60, -1180), (520, -1120), (800, -1190), (1105, -1185))),
        new("Festival Road", Country, 70, Points((1270, -480), (1270, -640))),
        new("Festival Ring", Country, 110, Points((1270, -640), (1560, -660), (1640, -940), (1520, -1240), (1200, -1270), (1010, -1100), (960, -820), (1080, -640), (1270, -640))),
        new("Field Road", Country, 80, Points((400, -480), (430, -700), (520, -900), (520, -1120))),
        new("Orchard Road", Country, 90, Points((264, -130), (480, -160), (700, -60), (720, 160), (600, 300), (470, 330))),
        // Narrow, soft and dark between the trees.
        new("Forest Track", Gravel, 60, Points((-660, 580), (-670, 740), (-860, 860), (-980, 1060), (-860, 1250), (-600, 1210), (-420, 1060), (-440, 860), (-400, 590))),
        new("Wolf Run", Dirt, 35, Points((-860, 860), (-700, 960), (-600, 900), (-530, 980), (-430, 960))),
        new("Heron Run", Dirt, 40, [.. Points((-920, 960), (-1180, 1000), (-1300, 860), (-1210, 640)), Oval(lake, 440, 300, 110, 110)[0]]),
        // Behind the summit snow lies between the rocks.
        new("High Track", Gravel, 50, [new(1290, 760), new(1420, 985), new(1380, 1150), new(1180, 1260), new(930, 1210), new(800, 1060), new(910, 960), new(1090, 1000), new(1215, 985), new(1268, 930), new(1252, 886), new(1215, 865)]),
        new("Goat Run", Dirt, 35, Points((1420, 985), (1260, 1020), (1130, 1090), (1000, 1080), (865, 1135))),
    ];

    static Junction[] Junctions() =>
    [
        new("West Gate", new(-264, 0)), new("Church Gate", new(0, 258)), new("South Gate", new(0, -258)), new("East Corner", new(264, 130)),
        new("Ferry Corner", new(-560, -180)), new("Mill Corner", new(-760, 520)), new("Forest Gate", new(-660, 580)), new("Bridge West", new(-1120, -262)),
        new("Bridge East", new(-940, -262)), new("Pass Foot", PassAt(715, 0)), new("Halfway Bend", PassAt(395, 0)), new("Summit Inn", PassAt(115, 0)),
        new("High Cross", new(1215, 865)),
        new("Valley View", new(1290, 760)), new("East Gate", new(1720, -480), Control.Roundabout), new("Festival Gate", new(1270, -640)), new("Farm Corner", new(-560, -480), Control.Roundabout),
    ];

    static District[] Districts() =>
    [
        new("Market", Quarters.Market, Box(74, 40, 122, 92)),
        new("Market Square", Quarters.VillageSquare, Box(10, 10, 122, 122)),
        new("Village Green", Quarters.Park, Box(-125, 10, -10, 120)),
        new("Festival Parking", Quarters.Meadow, Box(1300, -860, 1560, -700)),
        new("Festival Ground", Quarters.Fairground, Box(1040, -1190, 1500, -860)),
        new("Village", Quarters.Village, Box(-334, -324, 334, 324)),
        new("Gardens", Quarters.Orchard, Box(-400, -268, -280, 268)),
        new("South Vines", Quarters.Vineyard, Box(-400, -460, -20, -268)),
        new("Long Acre", Quarters.Fields, Box(20, -470, 700, -268)),
        new("Orchard Hill", Quarters.Orchard, Box(280, -268, 700, 80)),
        new("Church Meadow", Quarters.Meadow, Box(-400, 268, 300, 420)),
        new("Lake Shore", Quarters.Meadow, Oval(lake, 560, 420, 0, 354)),
        new("River Meadow", Quarters.Meadow, Box(-1200, -1500, -800, -200)),
        new("Rocks", Quarters.Rocks, Oval(mountain, 330, 330, 0, 354)),
        new("Mountain Wood", Quarters.MountainWood, Oval(mountain, 640, 640, 0, 354)),
        new("Old Forest", Quarters.Forest, Box(-1500, 600, -200, 1500)),
        new("North Wood", Quarters.MountainWood, Box(-2000, 420, 2000, 1500)),
        new("West Wood", Quarters.Wood, Box(-2000, -1500, -1560, 1500)),
        new("South Fields", Quarters.Fields, Box(-800, -1100, 900, -490)),
        new("Far Vines", Quarters.Vineyard, Box(-800, -1500, 200, -1100)),
        new("East Fields", Quarters.Fields, Box(700, -470, 1700, 100)),
        new("Plain", Quarters.Meadow, Box(-2000, -1500, 2000, 1500)),
    ];
}
