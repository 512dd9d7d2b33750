using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// An old big city between its river and the plain. One-way avenues run north and south between towers, numbered streets cross them; a road and a
/// railway pass over both. One steers by the park in the north, the river in the west and the stadium in the east.
/// </summary>
public static class UrbanPlan
{
    const float Half = 900, Quay = -490, Shore = -740, Drive = -440, South = -780, North = 780;

    public static WorldPlan Create() =>
        new("urban", "Zevevada City", 53, new(2 * Half, 2 * Half), Height, Ways(), Junctions(), Districts(), Land(), UrbanPlaces.Anchors())
    {
        Asphalt = 0xDAD5CE, Setts = 0xC8C0B8,
        Beyond = new(90, Box(Shore, -Beyond.Farthest, Quay, Beyond.Farthest)) { Suburbs = 5200 },
        Picture = (new(90, -60), 1150),
        Shops = UrbanShops.Names,
        Bays =
        [
            new("lot", new(612, 322), 0, 30), new("lot", new(612, 328), 0, 30), new("lot", new(640, 344), 0, 20), new("lot", new(640, 350), 0, 20),
            new("lot", new(472, 510), 0, 22), new("lot", new(472, 516), 0, 22),
        ],
        Screens = UrbanPlaces.Screens(),
        HasSteam = true,
        HasStoneBridges = true,
        Neons = UrbanShops.Neons,
        Cars = TrafficCars.Avenues,
        Railway = new(Points((60, Row(8)), (60, Row(3)), (320, Row(3)), (320, Row(8))),
            ("Iron & 6th", new(60, Row(6) - 60)), ("3rd Street", new(255, Row(3))), ("Market Hall", new(320, Row(6) - 60)), ("Opera", new(125, Row(8)))),
        Routes = UrbanPlaces.Routes(),
        Loops =
        [
            new("Up and Down Town", ["Lantern Avenue & 9th Street", "Lantern Avenue & 1st Street", "Copper Avenue & 1st Street", "Copper Avenue & 9th Street", "Lantern Avenue & 9th Street"]),
            new("Over the Roofs", ["Skyway South", "Skyway North", "Stadium Avenue & 9th Street", "Stadium Avenue & 1st Street", "Skyway South"]),
            new("The Other Shore", ["North Bridgehead", "Cliff North", "Cliff South", "South Bridgehead", "North Bridgehead"]),
        ],
    };

    /// <summary>Level at the quays and in the freight yard; the streets climb a little from the river, and once more behind the park.</summary>
    static float Height(float x, float z)
    {
        if (x < (Quay + Shore) / 2) return 2 + 15 * Smooth((-750 - x) / 60);
        return 2 + 5 * Smooth((x + 320) / 420) * Smooth((z + 820) / 320) + 8 * Smooth((z - 330) / 380);
    }

    /// <summary>Metres from the middle of the map to each street that crosses the avenues, from the first to the twelfth.</summary>
    static float Row(int number) => South + 120 * number;

    static Way Cross(int number, float from, float to) => new(Named(number), Street, 0, Points((from, Row(number)), (to, Row(number))));

    static string Named(int number) => $"{number}{number switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" }} Street";

    /// <summary>Three lanes that all lead one way.</summary>
    static Way Avenue3(string name, float x, float from, float to) => new(name, Street, 0, Points((x, from), (x, to)), OneWay: true, Lanes: 3);

    static Way[] Ways() =>
    [
        new("River Drive", Motorway, 400, Points((Drive, South), (Drive + 16, 0), (Drive, North))),
        new("South Bridge", Avenue, 0, Points((-770, South), (Drive, South)), Over.Bridge),
        new("North Bridge", Avenue, 0, Points((-770, North), (Drive, North)), Over.Bridge),
        new("South Avenue", Avenue, 0, Points((Drive, South), (710, South))),
        new("North Avenue", Avenue, 0, Points((Drive, North), (710, North))),
        new("Union Avenue", Avenue, 0, Points((190, South), (190, North)), Leads: true),

        Avenue3("Copper Avenue", -200, South, North),
        Avenue3("Lantern Avenue", -70, Row(9), South),
        Avenue3("Iron Avenue", 60, South, North),
        Avenue3("Market Avenue", 320, North, South),
        Avenue3("Stadium Avenue", 580, North, Row(11)),
        Avenue3("Stadium Avenue", 580, Row(9), South),

        // A road over the roofs of the vans, and the street in its shade.
        new("Skyway", Street, 0, Points((450, Row(1)), (450, Row(9))), Over.Deck, Lanes: 2),
        new("Vault Street", Street, 0, Points((450, South), (450, Row(1)))),
        Avenue3("Vault Street", 450, Row(2), Row(8)),
        new("Vault Street", Street, 0, Points((450, Row(9)), (450, North))),

        new("Water Street", Street, 0, Points((-320, South), (-320, North))),
        new("East Street", Street, 0, Points((710, South), (710, North))),
        .. Enumerable.Range(1, 9).Select(number => Cross(number, -320, 710)),
        Cross(10, -320, -200), Cross(10, 60, 450), Cross(11, -320, -200), Cross(11, 60, 710), Cross(12, -320, 710),

        new("River Exit", Slip, 60, Points((Drive + 8, -420), (-400, -330), (-360, -300), (-320, -300)), OneWay: true),
        new("River Entry", Slip, 60, Points((-320, 180), (-360, 180), (-400, 220), (Drive + 8, 330)), OneWay: true),

        new("Yard Road", Street, 0, Points((-30, South), (-30, -850))),
        new("Depot Road", Street, 0, Points((710, South), (710, -850))),
        new("Freight Yard", Runway, 0, Points((-30, -850), (710, -850))),

        // Out of town and back again.
        new("Cliff Road", Country, 90, Points((-770, South), (-840, -680), (-800, -420), (-855, -160), (-815, 120), (-855, 400), (-800, 640), (-770, North))),
        new("Plain Road", Country, 70, Points((710, Row(9)), (840, 330), (850, -40), (830, -380), (710, Row(3)))),
    ];

    static Junction[] Junctions() =>
    [
        new("North Bridgehead", new(Drive, North)), new("South Bridgehead", new(Drive, South)),
        new("Cliff North", new(-770, North)), new("Cliff South", new(-770, South)),
        new("Skyway South", new(450, Row(1))), new("Skyway North", new(450, Row(9))),
        new("Yard West", new(-30, -850)), new("Yard East", new(710, -850)),
    ];

    static District[] Districts() =>
    [
        new("Founders Park", Quarters.Commons, Box(-200, Row(9), 60, Row(12))),
        new("Stadium", Quarters.Stadium, Box(450, Row(9), 710, Row(11))),
        new("Lantern Tower", Quarters.Beacon, Box(-20, -16, 10, 16)),
        new("Lantern Square", Quarters.Square, Box(-70, Row(6), 60, Row(7))),
        new("Union Square", Quarters.Market, Box(190, Row(4), 320, Row(5))),
        new("Harbour Green", Quarters.Commons, Box(-320, Row(1), -200, Row(2))),
        new("Orchard Square", Quarters.Commons, Box(580, Row(5), 710, Row(6))),
        new("Riverside", Quarters.Embankment, Box(Quay - 2, -Half, Drive, Half)),
        new("River Park", Quarters.Commons, Box(Drive, -Half, -320, Half)),
        new("Freight Yard", Quarters.Sidings, Box(-60, -Half, 740, South)),
        new("Bright Lights", Quarters.Theatres, Box(-200, Row(4), 60, Row(8))), new("Bright Lights", Quarters.Theatres, Box(60, Row(6), 190, Row(7))),
        new("Midtown", Quarters.Summits, Box(60, Row(5), 320, Row(8))),
        new("Canyons", Quarters.Canyons, Box(-200, Row(3), 450, Row(9))),
        new("Ironside", Quarters.Lofts, Box(-320, South, 710, Row(3))),
        new("The Heights", Quarters.Rows, Box(-320, Row(3), 710, North)),
        new("Night Owl", Quarters.Forecourt, Box(803, -106, 840.5f, -68)),
        new("Cliffs", Quarters.Bluff, Box(-Half, -Half, Shore + 4, Half)),
        new("The Plain", Quarters.Meadow, Box(-490, -Half, Half, Half)),
    ];

    static Vector2[][] Land() => [Box(Quay, -Half, Half, Half), Box(-Half, -Half, Shore, Half)];
}
