using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// A sunny port on a grid. Every main road ends at something seen from afar: the lighthouse south, the wheel on the
/// beach, the bridge east, the hills north.
/// </summary>
public static class OceanPlan
{
    const float Coast = -700, BayWest = 500, BayEast = 760, BayHead = 150;

    public static WorldPlan Create() =>
        new("ocean", "Zadu City", 11, new(2400, 2400), Height, Ways(), Junctions(), Districts(), Land(), OceanPlaces.Anchors())
    {
        Asphalt = 0xE6E3DC, Setts = 0xE8B898,
        Beyond = new(260, Coastline(2400, Coast, 90)),
        Picture = (new(0, -322), 1150),
        Shops = OceanShops.Names,
        Bays = OceanCarParks.Bays(),
        Jumps = Points((432, 915), (560, 925), (-826, 1003), (-970, 965), (-1105, -380), (-1138, -140)),
        Routes = OceanPlaces.Routes(),
        Levels = OceanLevels.All(),
        Tutorial = ["Dock Gate", "Bridgehead", "Harbour Quay & South Arcade"],
        Regions = new() { ["city"] = new(new(-1200, -1000), new(830, 1200)), ["docks"] = new(new(760, -920), new(1200, -100)) },
        Loops =
        [
            new("Palms and Vines", ["Wheel Corner", "Lighthouse Corner", "Harbour Corner", "Harbour Quay & Olive Street", "Vine Avenue & Olive Street", "Vine Circus", "Wheel Avenue & Vine Avenue", "Museum Circus", "Wheel Corner"]),
            new("Over the Bridge", ["Bridgehead", "Dock Gate", "Orchard Gate", "Vine Avenue & Almond Street", "Quarry Flyover & Lemon Street", "Grand Avenue & Lemon Street", "Vine Circus", "Vine Avenue & Captain Street", "Bridge Avenue & Captain Street", "Bridgehead"]),
            new("Over the Ridge", ["North Gate", "Belvedere Fork", "Ridge Fork", "Orchard Gate", "North Gate"]),
            new("Stones and Dust", ["Observatory Gate", "Shepherd Gate", "Cape Bend", "Hill Gate", "Observatory Gate"]),
            new("The Docks", ["Dock Gate", "Gantry Road & Container Row", "Runway South", "Runway North", "Ring Motorway & Customs Road", "Dock Gate"]),
            new("The Big Round", ["West Gate", "Hill Gate", "North Gate", "Orchard Gate", "Dock Gate", "Bridgehead", "Harbour Corner", "Lighthouse Corner", "Wheel Corner", "West Gate"]),
        ],
    };

    /// <summary>The beach slopes into the water, the town is level; behind Garden Street the roads climb to the terrace on which the motorway
    /// runs.</summary>
    static float Height(float x, float z) => 6 * Smooth((z - 205) / 115) + 7 * Smooth((z - 325) / 125) + 7 * Smooth((z - 455) / 125)
        + 14 * Smooth((z - 590) / 200) + 21 * Smooth((z - 840) / 360)
        + Hill(x, z, 545, 985, 205, 15) + Hill(x, z, -900, 1010, 170, 15) + Hill(x, z, -1090, -330, 130, 9)
        - (x < -15 && MathF.Abs(x + 580) > 62 ? 3.4f * Smooth((-712 - z + 2 * Wander(x / 2)) / 78) : 0);

    static float Hill(float x, float z, float atX, float atZ, float reach, float high) =>
        high * Smooth(1 - Vector2.Distance(new(x, z), new(atX, atZ)) / reach);

    static Way[] Ways() =>
    [
        // The big round: motorway west, north and east, the bridge, and home along Bridge Avenue.
        new("Ring Motorway", Motorway, 260, Points((-960, -420), (-960, 790), (-300, 870), (420, 800), (1000, 800), (1000, -420), (840, -420))),
        new("Sea Bridge", Avenue, 0, Points((840, -420), (450, -420)), Over.Bridge),
        new("Bridge Avenue", Avenue, 0, Points((450, -420), (-960, -420)), Leads: true),

        // The coast drive: beach, wheel, lighthouse, harbour, and round the head of the bay.
        new("Palm Promenade", Avenue, 120, Points((-960, -420), (-960, -640), (450, -640))),
        new("Harbour Quay", Avenue, 70, Points((450, -640), (450, 205), (1000, 205))),

        new("Grand Avenue", Avenue, 0, Points((0, 835), (0, 70)), Leads: true),
        new("Grand Avenue", Avenue, 0, Points((0, -70), (0, -640)), Leads: true),
        new("Wheel Avenue", Avenue, 0, Points((-580, 835), (-580, -640)), Leads: true),
        new("Vine Avenue", Avenue, 0, Points((-960, 320), (1000, 320))),
        new("Via Diagonale", Avenue, 0, Points((-190, 190), (-580, 580)), Leads: true),

        // The grid, from the sea upwards.
        new("Rope Street", Street, 0, Points((-840, -530), (190, -530))),
        new("Mercato Street", Street, 0, Points((-840, -300), (450, -300))),
        new("Clock Street", Street, 0, Points((-840, -180), (-450, -180))),
        new("Clock Street", Street, 0, Points((-190, -180), (450, -180))),
        new("South Arcade", Street, 0, Points((-840, -70), (450, -70))),
        new("North Arcade", Street, 0, Points((-840, 70), (450, 70))),
        new("Garden Street", Street, 0, Points((-840, 190), (320, 190))),
        new("Lemon Street", Street, 0, Points((-840, 450), (820, 450))),
        new("Terrace Street", Street, 60, Points((-840, 580), (560, 580), (700, 640), (820, 640))),

        // And from west to east.
        new("Sunset Street", Street, 0, Points((-840, -640), (-840, 580))),
        new("Surf Street", Street, 0, Points((-710, -640), (-710, -300))),
        new("Surf Street", Street, 0, Points((-710, -180), (-710, 580))),
        new("Museum Street", Street, 0, Points((-450, -640), (-450, 580))),
        new("Park Street", Street, 0, Points((-320, -640), (-320, -300))),
        new("Park Street", Street, 0, Points((-320, -70), (-320, 580))),
        new("Opera Street", Street, 0, Points((-190, -640), (-190, 580))),
        new("West Arcade", Street, 0, Points((-70, -180), (-70, 190))),
        new("East Arcade", Street, 0, Points((70, -180), (70, 190))),
        new("Place Street", Street, 0, Points((190, -640), (190, 580))),
        new("Captain Street", Street, 0, Points((320, -420), (320, 580))),
        new("Olive Street", Street, 50, Points((560, 205), (560, 580))),
        new("Almond Street", Street, 50, Points((820, 205), (820, 640))),

        // The old fishing quarter is older than the grid.
        new("Net Lane", Alley, 30, Points((190, -560), (260, -545), (330, -575), (450, -560))),
        new("Gull Lane", Alley, 30, Points((190, -490), (275, -480), (350, -500), (450, -485))),
        new("Salt Lane", Alley, 25, Points((255, -640), (262, -545), (280, -420))),
        new("Pepper Lane", Alley, 25, Points((365, -640), (350, -570), (372, -420))),
        new("Cinema Passage", Alley, 0, Points((-125, -530), (-125, -420))),
        new("Tailor Passage", Alley, 0, Points((125, -420), (125, -300))),
        new("Bakers Passage", Alley, 0, Points((-385, 190), (-385, 320))),

        // The docks: the long straight is the old seaplane runway.
        new("Runway", Runway, 0, Points((1130, -880), (1130, -150))),
        new("Gantry Road", Street, 60, Points((840, -420), (840, -880), (1130, -880))),
        new("Customs Road", Street, 0, Points((1130, -150), (1000, -150))),
        new("Container Row", Street, 0, Points((840, -650), (985, -650), (985, -880))),

        // Beyond the motorway: loops that leave the city and lead back.
        new("Cape Exit", Slip, 60, Points((-960, -350), (-925, -230), (-890, -180), (-840, -180)), OneWay: true),
        new("Cape Entry", Slip, 60, Points((-840, 70), (-890, 70), (-925, 120), (-960, 240)), OneWay: true),
        new("Lighthouse Exit", Slip, 60, Points((-960, 190), (-995, 70), (-1040, 30), (-1130, 30)), OneWay: true),
        new("Lighthouse Entry", Slip, 60, Points((-1130, -70), (-1060, -120), (-995, -180), (-960, -300)), OneWay: true),
        new("Cape Flyover", Avenue, 0, Points((-1130, -70), (-840, -70)), Over.Deck),
        new("Cape Road", Country, 90, Points((-1130, -70), (-1130, 320), (-960, 320))),
        new("Quarry Flyover", Avenue, 0, Points((820, 450), (1140, 450)), Over.Deck),
        new("Belvedere Road", Country, 70, Points((0, 835), (60, 960), (-60, 1090), (-240, 1110), (-340, 1010), (-480, 1060), (-600, 980), (-580, 835))),
        new("Quarry Road", Country, 90, Points((1000, 320), (1140, 340), (1140, 640), (1000, 620))),
        new("Ridge Road", Country, 80, Points((42, 958), (200, 935), (330, 1010), (480, 1130), (670, 1110), (770, 980), (900, 930), (1040, 990), (1150, 900), (1060, 790), (1145, 705), (1118, 616))),

        // Where one leaves the asphalt: over the hills, round the old quarry, through the dunes.
        new("Shepherd Track", Gravel, 60, Points((-577, 985), (-720, 1040), (-850, 1140), (-1030, 1130), (-1140, 1010), (-1080, 860), (-1140, 720), (-1090, 560), (-1130, 430), (-1110, 302))),
        new("Quarry Track", Gravel, 50, Points((250, 960), (290, 885), (440, 865), (600, 885), (730, 860), (860, 880), (900, 936))),
        new("Hare Run", Dirt, 35, Points((440, 867), (425, 960), (480, 1040), (580, 1050), (645, 990), (560, 965), (560, 883))),
        new("Goat Run", Dirt, 35, Points((-850, 1132), (-800, 1050), (-850, 960), (-940, 1010), (-1000, 920), (-1085, 870))),
        new("Dune Run", Dirt, 40, Points((-1130, -70), (-1145, -200), (-1070, -320), (-1140, -440), (-1050, -530), (-960, -495))),
    ];

    static Junction[] Junctions() =>
    [
        new("West Gate", new(-960, -420)),
        new("Hill Gate", new(-960, 320)),
        new("North Gate", new(0, 835)),
        new("Observatory Gate", new(-580, 835)),
        new("Orchard Gate", new(1000, 320)),
        new("Dock Gate", new(840, -420), Control.Roundabout),
        new("Bridgehead", new(450, -420), Control.Lights),
        new("Lighthouse Corner", new(0, -640)),
        new("Wheel Corner", new(-580, -640)),
        new("Harbour Corner", new(450, -640), Control.None),
        new("Fountain Circus", new(0, -420), Control.Roundabout),
        new("Vine Circus", new(0, 320), Control.Roundabout),
        new("Museum Circus", new(-580, -70), Control.Roundabout),
        new("Star Crossing", new(-320, 320)),
        new("Belvedere Fork", new(42, 958)),
        new("Ridge Fork", new(1118, 616)),
        new("Shepherd Gate", new(-577, 985)),
        new("Cape Bend", new(-1110, 302)),
        new("Dune Gate", new(-960, -495)),
        new("Runway South", new(1130, -880)),
        new("Runway North", new(1130, -150)),
    ];

    static District[] Districts() =>
    [
        new("Origin Square", Quarters.Square, Box(-70, -70, 70, 70)),
        .. OceanCarParks.Districts(),
        new("Mole", Quarters.Promenade, Box(-20, -990, 20, Coast)),
        new("Wheel Pier", Quarters.Promenade, Box(-635, -800, -525, Coast)),
        new("Long Beach", Quarters.Beach, Box(-1200, -800, -12, Coast + 8)),
        new("Promenade", Quarters.Promenade, Box(-1000, Coast, BayWest, -645)),
        new("Harbour Walk", Quarters.Promenade, Box(455, Coast, BayWest, 200)),
        new("Bay Head", Quarters.Promenade, Box(455, BayHead - 5, BayEast + 10, 200)),
        new("Docks", Quarters.Dock, Box(BayEast, -920, 1185, -160)),
        new("City Park", Quarters.Park, Box(-450, -300, -190, -70)),
        new("Vine Garden", Quarters.Park, Box(0, 190, 70, 320)),
        new("Star Garden", Quarters.Park, Box(-450, 320, -320, 450)),
        new("Beach Hotels", Quarters.Hotels, Box(-960, -640, 190, -530), [0xFAF7EF, 0xF6D5CA, 0xFBEFD9, 0xDDEFEA, 0xFFFDF8]),
        new("Fishermen's Quarter", Quarters.OldTown, Box(190, -640, 450, -420), [0xD9694A, 0xE8B04A, 0x5E9AA8, 0x7FA874, 0xE4DCC8, 0xC4606A]),
        new("Harbour Side", Quarters.Harbour, Box(320, -420, 450, 190)),
        new("Glass Quarter", Quarters.Towers, Box(70, -420, 320, 70)),
        new("Arcades", Quarters.Centre, Box(-190, -530, 320, 190), [0xE8C4B0, 0xDBAE98, 0xF0DCCF, 0xD09A84, 0xEAD0BE]),
        new("Museum Quarter", Quarters.Centre, Box(-580, -530, -190, 70), [0xDCC294, 0xCDAE7C, 0xE6D4B2, 0xC2A374]),
        new("West Side", Quarters.Plaster, Box(-845, -530, -580, 190), [0xF4F1E8, 0xCFE0EA, 0x9FC2D6, 0xF8F6F0, 0xB9D3E0]),
        new("Lemon Hill", Quarters.Plaster, Box(-845, 70, 450, 585), [0xF5DE8A, 0xF0CF6A, 0xF7E9B8, 0xFAF3DC, 0xE9BE5C]),
        new("Orchard Hill", Quarters.Villas, Box(320, 205, 825, 645)),
        new("Cape Vineyards", Quarters.Vineyard, Box(-946, -410, -846, 300)),
        new("Cape Orchard", Quarters.Orchard, Box(-946, 300, -846, 585)),
        new("Quarry Orchard", Quarters.Orchard, Box(826, 330, 990, 640)),
        new("Quarry Meadow", Quarters.Meadow, Box(270, 840, 880, 1085)),
        new("Sheep Meadow", Quarters.Meadow, Box(-1060, 880, -760, 1110)),
        new("Pine Belt", Quarters.Wood, Box(-1200, 585, 1200, 1200)),
        new("Cape", Quarters.Wood, Box(-1200, Coast, -960, 600)),
        new("Quarry", Quarters.Wood, Box(1000, 205, 1200, 700)),
    ];

    static Vector2[][] Land() =>
    [
        Points((-1200, Coast), (BayWest, Coast), (BayWest, BayHead - 40), (BayWest + 40, BayHead), (BayEast - 40, BayHead), (BayEast, BayHead - 40),
            (BayEast, -920), (1180, -920), (1180, 90), (1200, 90), (1200, 1200), (-1200, 1200)),
        // The beach runs on under the water.
        Points((-1200, -790), (-12, -790), (-12, Coast + 1), (-1200, Coast + 1)),
        Points((-635, -800), (-525, -800), (-525, Coast + 1), (-635, Coast + 1)),
        Points((-7, -960), (7, -960), (7, Coast + 1), (-7, Coast + 1)),
        Oval(new(0, -966), 17, 17, 0, 352),
    ];
}
