namespace Quarv.Content;

/// <summary>The hand-set places of the bay. Shops and houses stand in streets that run along a hill, not up.</summary>
public static class BayPlaces
{
    public static Place[] Anchors() =>
    [
        new("Wheel", "", new(160, 40), 0),
        new("Jetty", "", BayPlan.OnShore(590), 180), new("Jetty", "", BayPlan.OnShore(625), 180), new("Jetty", "", BayPlan.OnShore(660), 180),
        new("Fountain", "", new(275, -195)), new("Fountain", "", new(580, -195)),
        new("Church", "", new(399, 482), 180),
        new("ChristmasTree", "tree", new(255, -215)),
        new("Snowman", "5", new(-278, -612), 180), new("Snowman", "7", new(-378, 860), 180), new("Snowman", "8", new(372, -428), 180),
        new("Valet", "valet", new(15, -113), 0), new("Dealer", "dealer", new(405, -113), 0), new("CarWash", "wash", new(755, -113), 0),
        new("House", "CharacterHouseID1", new(-375, -244), 0), new("House", "CharacterHouseID2", new(-115, -244), 0),
        new("House", "CharacterHouseID3", new(145, -924), 0), new("House", "CharacterHouseID4", new(-505, -924), 0),
        new("House", "CharacterHouseID5", new(580, -924), 0),
        new("House", "BurgerShop", new(-245, -113), 0, "PIER BURGER"), new("House", "CaffeeShop", new(275, -113), 0, "FOG CAFÉ"),
        new("Business", "EarningMoneyShop1", new(-375, -147), 180, "THE CABLE BAR"),
        new("Business", "EarningMoneyShop2", new(-115, -147), 180, "CAFÉ STEEP"),
        new("Business", "EarningMoneyShop3", new(145, -147), 180, "BAY BURGER"),
        new("Business", "EarningMoneyShop4", new(405, -147), 180, "QUAY MARKET"),
        new("Business", "EarningMoneyShop5", new(755, -147), 180, "VALLEY FARM"),
        new("Business", "EarningMoneyShop6", new(-245, -276), 180, "LANTERN TEA"),
        new("Business", "EarningMoneyShop7", new(15, -276), 180, "BOOKS & BEANS"),
        new("Business", "EarningMoneyShop8", new(-245, -924), 0, "SOUTH CAFÉ"),
        new("Business", "EarningMoneyShop9", new(275, -924), 0, "THE HANGAR"),
        new("Business", "EarningMoneyShop10", new(-115, -924), 0, "OYSTER SHACK"),
        new("DragStrip", "drag", new(110, -1010), 90),
    ];

    public static PlannedRoute[] Routes() =>
    [
        new("StreetRace", "bridge", "Pier Corner", "Bridge Plaza", "Vista Point", "Lookout Foot", "Harbour Corner"),
        new("StreetRace", "hills", "Pier Corner", "Tower Corner", "Crown Corner", "South Corner", "Valley Corner", "Old Bridge South", "Pier Corner"),
        new("ChaseQuest", "quay", "Old Bridge South", "Pier Corner", "Bridge Plaza"),
        new("Drift", "5", "Lookout Foot", "Lookout"),
        new("Drift", "6", "Lookout Foot", "Harbour Corner"),
        new("Drift", "7", "Lookout Foot", "Lookout"),
        new("Drift", "8", "Lookout Foot", "Harbour Corner"),
    ];
}
