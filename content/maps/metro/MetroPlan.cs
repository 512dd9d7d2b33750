using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// Two towns on one river. West of it the centre, all glass, with three boulevards that end at something: the station, the twin towers and the
/// water. East of it the new town, low and quiet, with a canal, a football pitch, and a hill from which one looks back.
/// </summary>
public static class MetroPlan
{
    const float River = 70, CanalSouth = 230, CanalNorth = 248, CanalEnd = 850;

    /// <summary>The western bank, from south to north.</summary>
    static readonly Vector2[] bank = Points((150, -1000), (200, -700), (250, -330), (250, 330), (215, 650), (160, 1000));

    static readonly RoofedPlace Station = new("Station", new(-360, 590), 0, new(140, 24), 12), Mall = new("Mall", new(-750, -115), 0, new(112, 142), 8.8f) { Ceilings = [4.4f, 8.8f] };

    public static readonly Vector2 Pitch = new(895, -305);

    static readonly Vector2 hill = new(1070, 560);

    public static WorldPlan Create() =>
        new("metro", "Meridian", 53, new(2500, 2000), Height, Ways(), Junctions(), Districts(), Land(), MetroPlaces.Anchors())
    {
        Asphalt = 0xD4D6DC, Setts = 0xB4B8C4,
        Beyond = new(230, Points((Bank(-1000), -1000), (Bank(-1000) + River, -1000), (700, -1400), (1500, -5000), (-1200, -5000), (-300, -1400)),
            Points((Bank(1000) + River, 1000), (Bank(1000), 1000), (-100, 1300), (-500, 2100), (500, 2300), (700, 1500))),
        Picture = (new(-190, 0), 1500),
        Shops = MetroShops.Names,
        Neons = MetroShops.Neons,
        Screens = MetroPlaces.Screens(),
        Halls = [Station, Mall],
        FootBridges = [(new(Bank(330), 330), new(Bank(330) + River, 330))],
        Bays = [.. Halls.MallBays(Mall)],
        Routes = MetroPlaces.Routes(),
        Regions = new() { ["centre"] = new(new(-1150, -880), new(240, 880)), ["new town"] = new(new(320, -740), new(1250, 1000)) },
        Loops =
        [
            new("Three Boulevards", ["Mirror Place", "Twin Towers", "Forge Corner", "Station Place", "Mirror Place"]),
            new("Both Banks", ["Mirror Bridge West", "Mirror Bridge East", "Wheel Corner", "South Bridge East", "South Bridge West", "Opera Quay", "Mirror Bridge West"]),
            new("The Ring", ["North Gate", "West Gate", "South Gate", "South Bridge West", "Opera Quay", "Mirror Bridge West", "North Gate"]),
        ],
    };

    /// <summary>Where the river begins, seen from the west.</summary>
    public static float Bank(float z)
    {
        for (int i = 1; i < bank.Length; i++)
            if (z <= bank[i].Y) return float.Lerp(bank[i - 1].X, bank[i].X, (z - bank[i - 1].Y) / (bank[i].Y - bank[i - 1].Y));
        return bank[^1].X;
    }

    /// <summary>The centre lies on a plateau that sinks towards the river; the new town rises a little from its canal.</summary>
    static float Height(float x, float z)
    {
        float beside = x - Bank(z);
        if (beside < River / 2) return 4.5f + 4.5f * Smooth((-40 - beside) / 110) + 9 * Smooth((MathF.Abs(z) - 880) / 200);
        float town = float.Lerp(2.2f + 1.6f * Smooth((x - 420) / 500), 3.6f, Smooth((MathF.Min(62 - MathF.Abs(x - Pitch.X), 80 - MathF.Abs(z - Pitch.Y))) / 16));
        return town + 34 * Smooth(1 - Vector2.Distance(new(x, z), hill) / 230) + 7 * Smooth((-z - 780) / 220) + 7 * Smooth((x - 1130) / 120);
    }

    /// <summary>Beside the river, so many metres from its western bank.</summary>
    static Vector2[] Along(float beside, float from, float to) =>
        [new(Bank(from) + beside, from), .. bank.Where(p => p.Y > from + 20 && p.Y < to - 20).Select(p => p + new Vector2(beside, 0)), new(Bank(to) + beside, to)];

    static float Quay(float z) => Bank(z) - 30;
    static float Walk(float z) => Bank(z) + River + 24;

    static Way[] Ways() =>
    [
        // The ring, with the long straight in the west.
        new("Ring Motorway", Motorway, 125, Points((Quay(745), 745), (Quay(880), 880), (-1150, 880), (-1150, -880), (Quay(-880), -880), (Quay(-745), -745))),
        new("Quay Avenue", Avenue, 90, Along(-30, -745, 745)),

        // Three boulevards.
        new("Station Boulevard", Avenue, 0, Points((-360, -880), (-360, 540)), Leads: true),
        new("Mirror Boulevard", Avenue, 0, Points((-820, 60), (-680, 60)), Leads: true),
        new("Mirror Boulevard", Avenue, 0, Points((-680, 60), (-60, 60)), Over.Tunnel),
        new("Mirror Boulevard", Avenue, 0, Points((-60, 60), (Quay(60), 60)), Leads: true),
        new("Harbour Boulevard", Avenue, 0, Points((-1150, -340), (Quay(-340), -340)), Leads: true),

        new("Forge Street", Street, 0, Points((-960, -740), (-960, 540))),
        new("Twin Street", Street, 0, Points((-820, -740), (-820, 540))),
        new("Bank Street", Street, 0, Points((-680, -740), (-680, 540))),
        new("Lumen Street", Street, 0, Points((-520, -740), (-520, 590))),
        new("Prism Street", Street, 0, Points((-220, -740), (-220, 590))),
        new("Echo Street", Street, 0, Points((-60, -740), (-60, 540))),
        new("Opera Avenue", Avenue, 0, Points((90, -740), (90, -480))),
        new("Opera Avenue", Avenue, 0, Points((90, -480), (90, -200)), Over.Tunnel),
        new("Opera Avenue", Avenue, 0, Points((90, -200), (90, 540))),
        new("Signal Street", Street, 30, Points((90, 540), (90, 800), (-160, 800))),

        new("Tannery Street", Street, 0, Points((-960, -740), (Quay(-740), -740))),
        new("Cinema Street", Street, 0, Points((-960, -610), (Quay(-610), -610))),
        new("Neon Street", Street, 0, Points((-960, -480), (Quay(-480), -480))),
        new("Market Street", Street, 0, Points((-960, -200), (Quay(-200), -200))),
        new("Garden Street", Street, 0, Points((-960, -30), (Quay(-30), -30))),
        new("Gallery Street", Street, 0, Points((-960, 150), (Quay(150), 150))),
        new("Ticket Street", Street, 0, Points((-1150, 290), (Quay(290), 290))),
        new("Platform Street", Street, 0, Points((-960, 420), (Quay(420), 420))),
        new("Station Street", Street, 0, Points((-960, 540), (Quay(540), 540))),
        new("Taxi Hall", Street, 0, Points((-520, 590), (-220, 590))),

        new("Mall Drive", Alley, 0, Points((-750, -200), (-750, -30))),

        // Beside the rail yard.
        new("Freight Strip", Runway, 0, Points((-920, 800), (-160, 800))),
        new("Yard Road", Street, 0, Points((-920, 800), (-920, 880))),
        new("Yard Road", Street, 0, Points((-160, 800), (-160, 880))),

        // Over the river.
        new("Mirror Bridge", Avenue, 0, Points((Quay(60), 60), (Walk(60), 60)), Over.Bridge),
        new("South Bridge", Avenue, 0, Points((Quay(-610), -610), (Walk(-610), -610)), Over.Bridge),

        // The new town.
        new("Willow Quay", Street, 60, Along(River + 24, -610, 217)),
        new("Willow Quay", Street, 0, Points((Walk(217), 217), (Walk(261), 261)), Over.Bridge),
        new("Willow Quay", Street, 60, Along(River + 24, 261, 660)),
        new("Garden Avenue", Avenue, 0, Points((Walk(60), 60), (900, 60)), Leads: true),
        new("South Avenue", Avenue, 60, Points((Walk(-610), -610), (800, -610))),
        new("Poplar Street", Street, 0, Points((500, -610), (500, 217)), Limit: 30),
        new("Poplar Street", Street, 0, Points((500, 217), (500, 261)), Over.Bridge),
        new("Poplar Street", Street, 0, Points((500, 261), (500, 660)), Limit: 30),
        new("School Street", Street, 0, Points((650, -610), (650, 217)), Limit: 30),
        new("School Street", Street, 0, Points((650, 217), (650, 261)), Over.Bridge),
        new("School Street", Street, 0, Points((650, 261), (650, 660)), Limit: 30),
        new("Linden Street", Street, 0, Points((800, -610), (800, 217))),
        new("Linden Street", Street, 0, Points((800, 217), (800, 261)), Over.Bridge),
        new("Linden Street", Street, 0, Points((800, 261), (800, 660))),
        new("Heron Lane", Lane, 0, Points((Walk(217), 217), (800, 217))),
        new("Duck Lane", Lane, 0, Points((Walk(261), 261), (800, 261))),
        new("Maple Lane", Lane, 0, Points((Walk(400), 400), (800, 400))),
        new("Brook Street", Street, 0, Points((Walk(530), 530), (800, 530)), Limit: 30),
        new("Orchard Street", Street, 0, Points((Walk(660), 660), (800, 660)), Limit: 30),
        new("Bicycle Street", Street, 0, Points((Walk(-70), -70), (800, -70)), Limit: 30),
        new("Playground Lane", Lane, 0, Points((Walk(-200), -200), (800, -200))),
        new("Wheel Street", Street, 0, Points((500, -340), (800, -340)), Limit: 30),
        new("Kite Lane", Lane, 0, Points((Walk(-480), -480), (800, -480))),

        // Out among the meadows, round the hill and home.
        new("Meadow Road", Country, 80, Points((900, 60), (1000, 60), (1100, 180), (1170, 380), (1190, 620), (1080, 800), (880, 790), (800, 660))),
        new("Stadium Road", Country, 80, Points((800, -610), (960, -640), (1110, -560), (1130, -300), (1100, -90), (960, -60), (900, 60))),
        new("Hill Road", Country, 40, Points((800, 400), (900, 400), (985, 470), (1000, 570), (1090, 640), (1190, 620))),
    ];

    static Junction[] Junctions() =>
    [
        new("Mirror Place", new(-360, -30)), new("Echo Corner", new(-60, 60)), new("Twin Towers", new(-820, 60)), new("Forge Corner", new(-820, -340)), new("Station Place", new(-360, 540)),
        new("Mirror Bridge West", new(Quay(60), 60)), new("Mirror Bridge East", new(Walk(60), 60)),
        new("South Bridge West", new(Quay(-610), -610)), new("South Bridge East", new(Walk(-610), -610)),
        new("Opera Quay", new(Quay(-340), -340)), new("Opera Corner", new(90, 60)), new("Neon Corner", new(-360, -480)), new("Signal Corner", new(90, 540)),
        new("North Gate", new(Quay(745), 745)), new("West Gate", new(-1150, -340)), new("South Gate", new(-360, -880)),
        new("Wheel Corner", new(500, -340)), new("Garden Corner", new(800, 60)), new("Garden Circus", new(900, 60), Control.Roundabout), new("Canal Corner", new(500, 217)),
        new("School Corner", new(650, 530)), new("Orchard Corner", new(800, 660)), new("Stadium Gate", new(800, -340)), new("South Circus", new(800, -610), Control.Roundabout),
        new("Strip West", new(-920, 800)), new("Strip East", new(-160, 800)),
    ];

    static District[] Districts() =>
    [
        new("Mirror Gardens", Quarters.Square, Box(-520, -30, -220, 150)),
        new("Station Square", Quarters.Square, Box(-520, 540, -220, 590)),
        new("Twin Square", Quarters.Square, Box(-960, -30, -820, 150)),
        new("Opera Place", Quarters.Square, Box(-60, 60, 90, 150)),
        new("Opera Square", Quarters.Square, Box(-60, -340, 90, -200)),
        new("Cinema Square", Quarters.Square, Box(-520, -610, -360, -480)),
        new("Ticket Park", Quarters.Park, Box(-220, 290, -60, 420)),
        new("Forge Park", Quarters.Park, Box(-820, -610, -680, -480)),
        new("Mall", Quarters.Forecourt, Box(-820, -200, -680, -30)),
        new("Rail Yard", Quarters.RailYard, Box(-1080, 600, 70, 760)),
        new("Quayside", Quarters.Riverside, [.. Along(-20, -1000, 1000), .. Along(1, -1000, 1000).Reverse()]),
        new("Glass Centre", Quarters.Skyline, Box(-820, -340, 250, 420)),
        new("Neon Mile", Quarters.NeonMile, Box(-1000, -610, 250, -340)),
        new("Old Exchange", Quarters.Centre, Box(-1000, -745, 250, 580)),
        new("Ring Green", Quarters.Meadow, Box(-1250, -1000, 215, 1000)),

        new("Wheel Square", Quarters.Square, Box(378, -392, 462, -288)),
        new("Wheel Park", Quarters.Playground, Box(280, -480, 500, -200)),
        new("Pitch", Quarters.Pitch, Box(800, -400, 1000, -210)),
        new("Playground", Quarters.Playground, Box(500, -200, 650, -70)),
        new("School Green", Quarters.Playground, Box(650, 400, 800, 530)),
        new("Harbour Basin", Quarters.Square, Box(500, 60, 650, 130)),
        new("South Bank", Quarters.Canal, Box(320, CanalSouth - 10, CanalEnd + 16, CanalSouth + 1)),
        new("North Bank", Quarters.Canal, Box(320, CanalNorth - 1, CanalEnd + 16, CanalNorth + 10)),
        new("Canal Head", Quarters.Canal, Box(CanalEnd - 1, CanalSouth - 10, CanalEnd + 20, CanalNorth + 10)),
        new("Willow Walk", Quarters.Riverside, [.. Along(River - 1, -1000, 1000), .. Along(River + 16, -1000, 1000).Reverse()]),
        new("Courtyards", Quarters.Courtyards, Box(280, -610, 800, 660)),
        new("Gardens", Quarters.Villas, Box(800, -200, 960, 400)),
        new("Lookout Hill", Quarters.Meadow, Oval(hill, 200, 200, 0, 354)),
        new("East Woods", Quarters.Wood, Box(1120, -1000, 1250, 1000)),
        new("East Meadow", Quarters.Meadow, Box(200, -1000, 1250, 1000)),
    ];

    /// <summary>Two banks, and a slot for the canal.</summary>
    static Vector2[][] Land() =>
    [
        [new(-1250, -1000), .. Along(0, -1000, 1000), new(-1250, 1000)],
        [
            new(1250, 1000), .. Along(River, CanalNorth, 1000).Reverse(), new(CanalEnd, CanalNorth), new(CanalEnd, CanalSouth),
            .. Along(River, -1000, CanalSouth).Reverse(), new(1250, -1000),
        ],
    ];
}
