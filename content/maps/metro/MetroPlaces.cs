using System.Numerics;
using static Quarv.Content.Draft;

namespace Quarv.Content;

/// <summary>The hand-set places of the metropolis, about half of them on each side of the river.</summary>
public static class MetroPlaces
{
    public static Place[] Anchors() =>
    [
        new("Wheel", "", new(420, -340), 90),
        new("TwinTower", "south", new(-888, 60 - Landmarks.TwinsApart / 2)), new("TwinTower", "north", new(-888, 60 + Landmarks.TwinsApart / 2)),
        .. lights.Select(at => new Place("ScreenTower", "", at)),
        new("Fountain", "", new(-290, 100)), new("Fountain", "", new(-440, 20)), new("Fountain", "", new(575, 95)),
        new("ChristmasTree", "tree", new(-300, 565)),
        new("Snowman", "4", new(-200, 402), 180),
        new("Valet", "valet", new(-140, -13), 0), new("Valet", "valet east", new(575, -54), 0),
        new("Dealer", "dealer", new(-600, -13), 0), new("Dealer", "dealer east", new(720, -54), 0),
        new("CarWash", "wash", new(-140, 167), 0),
        new("House", "CharacterHouseID1", new(-600, 437), 0), new("House", "CharacterHouseID2", new(10, 437), 0),
        new("House", "CharacterHouseID3", new(575, 546), 0), new("House", "CharacterHouseID4", new(575, 644), 0),
        new("House", "CharacterHouseID5", new(720, -324), 0),
        new("House", "BurgerShop", new(-140, -463), 0, "METRO BURGER"), new("House", "CaffeeShop", new(575, -324), 0, "CANAL CAFÉ"),
        new("Business", "EarningMoneyShop1", new(-600, -463), 0, "THE TURNSTILE"),
        new("Business", "EarningMoneyShop2", new(-140, -184), 0, "CAFÉ ATRIUM"),
        new("Business", "EarningMoneyShop3", new(10, -497), 180, "NEON BURGER"),
        new("Business", "EarningMoneyShop4", new(-600, 306), 0, "STATION MARKET"),
        new("Business", "EarningMoneyShop5", new(720, 644), 0, "ORCHARD FARM"),
        new("Business", "EarningMoneyShop6", new(-760, 306), 0, "PLATFORM TEA"),
        new("Business", "EarningMoneyShop7", new(420, 546), 0, "BOOK & BEAN"),
        new("Business", "EarningMoneyShop8", new(420, -86), 180, "WILLOW CAFÉ"),
        new("Business", "EarningMoneyShop9", new(575, -356), 180, "KICK OFF"),
        new("Business", "EarningMoneyShop10", new(720, -86), 180, "THE LAST TRAM"),
        new("Pitch", "pitch", MetroPlan.Pitch),
        new("DragStrip", "drag", new(-880, 800), 90),
    ];

    /// <summary>Where moving pictures stand on all four sides of a tower.</summary>
    static readonly Vector2[] lights = Points((-440, -545), (-262, 60), (-460, 60));

    /// <summary>On those, and on both fronts of the mall.</summary>
    public static LightWall[] Screens() =>
    [
        .. lights.SelectMany(at => Enumerable.Range(0, 4).Select(i => new LightWall(Settled(at + (Landmarks.ScreenTowerHalf + 0.3f) * new Vector2(i % 2 * (2 - i), (1 - i % 2) * (1 - i))), i * 90, 7, new(11.5f, 20)))),
        new(new(-727, -186.6f), 180, 11, new(28, 12)), new(new(-776, -43.4f), 0, 11, new(28, 12)),
    ];

    public static PlannedRoute[] Routes() =>
    [
        new("StreetRace", "boulevards", "Opera Corner", "Mirror Place", "Twin Towers", "Forge Corner", "Neon Corner", "South Gate", "Opera Quay", "Mirror Bridge West"),
        new("StreetRace", "bridges", "Opera Corner", "Signal Corner", "Mirror Bridge West", "Mirror Bridge East", "Garden Corner", "South Circus", "South Bridge West"),
        new("ChaseQuest", "quay", "South Bridge West", "Opera Quay", "Mirror Bridge West"),
    ];
}
