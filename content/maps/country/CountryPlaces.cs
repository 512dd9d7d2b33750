using System.Numerics;

namespace Quarv.Content;

/// <summary>The hand-set places of the valley, most of them in the village.</summary>
public static class CountryPlaces
{
    public static Place[] Anchors(Way[] ways) =>
    [
        new("Church", "", new(-66, 70), 90),
        new("Fountain", "", new(42, 66)), .. Jetties(),
        new("Stage", "", new(1240, -1152)), new("FestivalGate", "", new(1270, -570)), new("Wheel", "", new(1440, -1000), 200),
        new("Barn", "", new(452, -560), 200), new("Barn", "", new(-470, -700), 100), new("Barn", "", new(640, -1050), 160),
        new("Barn", "", new(900, -390), 90), new("Barn", "", new(560, -215), 20), new("Barn", "", new(-360, 330), 60),
        new("ChristmasTree", "tree", new(42, 36)),
        new("Snowman", "6", new(-30, 30), 180),
        new("Snowman", "10", new(1441, 1006), 200),
        new("Valet", "valet", new(65, 16), 0),
        new("Dealer", "dealer", new(195, 16), 0),
        new("CarWash", "wash", new(200, -146), 0),
        new("House", "CharacterHouseID1", new(-200, 16), 0), new("House", "CharacterHouseID2", new(-66, -146), 0),
        new("House", "CharacterHouseID3", new(66, 146), 0), new("House", "CharacterHouseID4", new(-200, 146), 0),
        new("House", "CharacterHouseID5", new(200, 146), 0),
        new("House", "BurgerShop", new(66, -16), 0, "BARN BURGER"),
        new("House", "CaffeeShop", new(66, 114), 0, "MARKET CAFÉ"),
        new("Business", "EarningMoneyShop1", new(-66, -16), 0, "THE BROWN BEAR"),
        new("Business", "EarningMoneyShop2", new(-200, -16), 0, "CAFÉ LINDEN"),
        new("Business", "EarningMoneyShop3", new(200, -16), 0, "HAY BURGER"),
        new("Business", "EarningMoneyShop4", new(-66, 146), 0, "VALLEY MARKET"),
        new("Business", "EarningMoneyShop5", new(440, -134), 0, "HILL FARM"),
        new("Business", "EarningMoneyShop6", new(66, -114), 0, "BROOK CAFÉ"),
        new("Business", "EarningMoneyShop7", new(-200, -114), 0, "ROSE GARDEN"),
        new("Business", "EarningMoneyShop8", new(-200, 114), 0, "MILL CAFÉ"),
        new("Business", "EarningMoneyShop9", new(200, 114), 0, "SMOKEHOUSE"),
        new("Business", "EarningMoneyShop10", new(66, -146), 0, "THE LAST OAK"),
        .. LayBys.Along([.. ways.Where(way => way.Kind == RoadKind.Country && !way.Name.Contains("Pass") && way.Name is not ("Summit Road" or "East Descent"))], ways, 390, 16),
    ];

    /// <summary>Two at the lake's eastern shore, where the road from the village comes by, and one across the water.</summary>
    static IEnumerable<Place> Jetties() =>
        ((float[])[-96, -72, 60]).Select(jetty => new Place("Jetty", "", CountryPlan.LakeShore(jetty), jetty));

    /// <summary>Whoever comes to the festival parks on the grass; elsewhere a few level places lie beside the track.</summary>
    public static BayRow[] Bays() =>
    [
        .. Enumerable.Range(0, 3).SelectMany(i => (BayRow[])[new("meadow", new(1320, -842 + 44 * i), 0, 60), new("meadow", new(1536, -824 + 44 * i), 180, 60)]),
        .. Glade(new(-640, 760)), .. Glade(new(1420, 985)), .. Glade(CountryPlan.PassAt(395, 125)),
    ];

    static BayRow[] Glade(Vector2 middle) =>
        [new("glade", middle + new Vector2(-19, 24), 0, 14), new("glade", middle + new Vector2(19, -24), 180, 14)];

    public static PlannedRoute[] Routes() =>
    [
        // Once round the lake to the mountain, and from the lake through the gate of the festival.
        new("RankedRace", Constants.CountryCity, "West Gate", "Ferry Corner", "Bridge West", "Mill Corner", "Church Gate", "East Corner", "Pass Foot", "Halfway Bend"),
        new("RankedRace", Constants.FestivalNight, "Church Gate", "Mill Corner", "Bridge West", "Ferry Corner", "Farm Corner", "Festival Gate"),
        new("Drift", "0", "Halfway Bend", "Summit Inn"),
        new("Drift", "1", "Halfway Bend", "Pass Foot"),
        new("Drift", "2", "Halfway Bend", "Summit Inn", "High Cross"),
    ];
}
