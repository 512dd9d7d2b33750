namespace Quarv.Content;

/// <summary>The hand-set places of the port: fifteen metres from the middle of a street lies the forecourt beside it.</summary>
public static class OceanPlaces
{
    public static Place[] Anchors() =>
    [
        new("Lighthouse", "", new(0, -968)),
        new("Wheel", "", new(-580, -752)),
        new("ClockTower", "", new(-38, 42)),
        new("Fountain", "", new(0, -420)),
        new("Fountain", "", new(0, 320)),
        new("Fountain", "", new(-580, -70)),
        new("Crane", "", new(778, -560), 90), new("Crane", "", new(778, -640), 90), new("Crane", "", new(778, -760), 90),
        new("Crane", "", new(778, -830), 90),
        new("Ship", "", new(728, -690), 0),
        new("Gasometer", "", new(1060, -300)), new("Gasometer", "", new(1060, -235)),

        new("Valet", "valet", new(-95, -513), 90),
        new("Dealer", "dealer", new(207, -403), 90),
        new("Valet", "valet-docks", new(857, -560), 0),
        new("Dealer", "dealer-docks", new(857, -740), 0),
        new("CarWash", "wash", new(-691, 340), 0),
        new("House", "CharacterHouseID1", new(-823, -512), 0),
        new("House", "CharacterHouseID2", new(-435, 90), 0),
        new("House", "CharacterHouseID3", new(335, -510), 0),
        new("House", "CharacterHouseID4", new(-175, 466), 0),
        new("House", "CharacterHouseID5", new(700, 434), 0),
        new("House", "BurgerShop", new(-300, -657), 180, "BURGER PIER"),
        new("House", "CaffeeShop", new(85, 210), 0, "CLOCK CAFÉ"),
        new("Business", "EarningMoneyShop1", new(-520, -514), 0, "THE ANCHOR"),
        new("Business", "EarningMoneyShop2", new(-260, -513), 0, "CAFFÈ PORTO"),
        new("Business", "EarningMoneyShop3", new(120, -284), 0, "BIG BURGER"),
        new("Business", "EarningMoneyShop4", new(255, -164), 0, "MERCATO FRESCO"),
        new("Business", "EarningMoneyShop5", new(-760, -54), 0, "GREEN FARM"),
        new("Business", "EarningMoneyShop6", new(-510, 206), 0, "LA TAZZA"),
        new("Business", "EarningMoneyShop7", new(-130, 206), 0, "CAFÉ AURORA"),
        new("Business", "EarningMoneyShop8", new(385, 466), 0, "LEMON CAFÉ"),
        new("Business", "EarningMoneyShop9", new(-770, 466), 0, "SALT & SMOKE"),
        new("Business", "EarningMoneyShop10", new(900, -634), 0, "DOCKSIDE BAR"),
        new("ParkingRace", "A", new(-780, -256), 90),
        new("ParkingRace", "B", new(-642, -256), 270),
        new("TrafficDriving", "wait", new(0, 0), 0),
        new("DragStrip", "drag", new(1130, -850), 0),
        new("Border", "west", new(-1130, 130), 0),
        new("Border", "east", new(1140, 490), 0),
        new("ChristmasTree", "tree", new(38, 42)),
        new("Snowman", "1", new(-300, -180), 180),
        new("Snowman", "2", new(-120, -675), 0),
        new("Snowman", "3", new(905, -330), 0),
        new("Start", "home", new(-40, -20), 0),
        new("Start", "beach", new(-480, -662), 90),
        new("Start", "docks", new(1080, -560), 0),
        new("Start", "hill", new(-640, 596), 90),
    ];

    /// <summary>Drives that features use; what happens along them follows by itself.</summary>
    public static PlannedRoute[] Routes() =>
    [
        // From the harbour, once round by the wheel and once over the bridge to the hills.
        new("StreetRace", "wheel", "Harbour Corner", "Bridgehead", "Harbour Quay & Olive Street", "Vine Avenue & Olive Street", "Vine Circus", "Wheel Avenue & Vine Avenue", "Museum Circus", "Wheel Corner"),
        new("StreetRace", "hills", "Harbour Corner", "Bridgehead", "Dock Gate", "Orchard Gate", "Vine Avenue & Place Street", "Vine Circus", "North Gate"),
        new("ChaseQuest", "promenade", "Wheel Corner", "Lighthouse Corner", "Harbour Corner", "Bridgehead"),
        new("Drift", "3", "Dock Gate", "Container Row", "Runway South"),
        new("Drift", "4", "Gantry Road & Container Row", "Gantry Road & Container Row #2", "Gantry Road & Container Row"),
        // Along the avenue to the bridge; by the sea; a left turn across an avenue; through the arcades; by the quay; round the lighthouse.
        new("TrafficDriving", "bridge", "Bridge Avenue & Museum Street", "Bridge Avenue & Captain Street"),
        new("TrafficDriving", "beach", "Harbour Corner", "Palm Promenade & Park Street"),
        new("TrafficDriving", "vines", "Vine Avenue & Place Street", "Vine Avenue & Opera Street", "North Arcade & Opera Street"),
        new("TrafficDriving", "wheel", "Wheel Avenue & North Arcade", "Wheel Avenue & Mercato Street", "Mercato Street & Park Street"),
        new("TrafficDriving", "harbour", "Bridgehead", "Harbour Quay & South Arcade", "South Arcade & Place Street"),
        new("TrafficDriving", "lighthouse", "Grand Avenue & Clock Street", "Lighthouse Corner", "Palm Promenade & Opera Street"),
    ];
}
