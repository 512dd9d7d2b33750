namespace Quarv.Content;

/// <summary>The hand-set places of the old city: most lie in gaps between its towers.</summary>
public static class UrbanPlaces
{
    const float North = 15, South = -15;

    public static Place[] Anchors() =>
    [
        new("Fountain", "", new(-5, -34)), new("Fountain", "", new(255, -240)),
        new("Stadium", "", new(580, 424), 0, "CITY STADIUM"),
        new("ChristmasTree", "tree", new(-36, 34)),
        new("Snowman", "9", new(-120, 470), 180),
        new("Valet", "valet", new(-135, -60 + South), 180), new("Dealer", "dealer", new(385, -60 + South), 180), new("CarWash", "wash", new(645, -420 + North), 0),
        new("Business", "EarningMoneyShop1", new(125, -180 + North), 0, "THE RIVET"),
        new("Business", "EarningMoneyShop2", new(-260, -180 + North), 0, "THIRD RAIL COFFEE"),
        new("Business", "EarningMoneyShop3", new(255, 60 + North), 0, "UPTOWN BURGER"),
        new("Business", "EarningMoneyShop4", new(385, 180 + North), 0, "CORNER GROCER"),
        new("Business", "EarningMoneyShop5", new(645, 60 + North), 0, "ROOFTOP FARM"),
        new("Business", "EarningMoneyShop6", new(-135, 180 + North), 0, "LATE EDITION"),
        new("Business", "EarningMoneyShop7", new(-260, 420 + North), 0, "PARK GATE CAFÉ"),
        new("Business", "EarningMoneyShop8", new(515, -300 + North), 0, "UNDER THE SKYWAY"),
        new("Business", "EarningMoneyShop9", new(125, -540 + North), 0, "FOUNDRY GRILL"),
        new("Business", "EarningMoneyShop10", new(-260, -420 + North), 0, "PIER 9 BAR"),
        new("FuelStop", "", new(824, -84), 270, "NIGHT OWL"),
        new("DragStrip", "drag", new(0, -850), 90),
        new("Border", "cliff", new(-830, 20), 0), new("Border", "plain", new(848, -100), 0),
    ];

    /// <summary>Round Lantern Square, on the fronts that look at it.</summary>
    public static LightWall[] Screens()
    {
        const float west = -80.2f, east = 70.2f, north = 68.6f, south = -68.6f;
        return
        [
            new(new(west, -28), 90, 9.2f, new(24, 13)), new(new(west, 22), 90, 9.2f, new(11, 20)), new(new(west, 0), 90, 6.4f, new(88, 2.2f)),
            new(new(east, 26), 270, 14, new(12, 19)), new(new(east, -20), 270, 14, new(26, 13)),
            new(new(-22, north), 180, 9, new(30, 16)), new(new(24, north), 180, 8, new(12, 21)),
            new(new(-5, 16.4f), 0, 7, new(26, 14)), new(new(-5, 16.4f), 0, 22.5f, new(26, 9)), new(new(-5, -16.4f), 180, 7, new(26, 14)), new(new(-5, -16.4f), 180, 22.5f, new(26, 9)),
            new(new(-20.4f, 0), 270, 8, new(13, 22)), new(new(10.4f, 0), 90, 8, new(13, 22)),
            new(new(-26, south), 0, 8, new(12, 21)), new(new(18, south), 0, 9, new(28, 15)),
        ];
    }

    public static PlannedRoute[] Routes() =>
    [
        new("StreetRace", "river", "East Street & 9th Street", "Stadium Avenue & 9th Street", "South Avenue & Stadium Avenue", "South Bridgehead", "Water Street & 4th Street", "Lantern Avenue & 4th Street"),
        new("StreetRace", "roofs", "East Street & 9th Street", "Stadium Avenue & 9th Street", "Stadium Avenue & 1st Street", "Skyway South", "Skyway North", "North Avenue & Vault Street", "North Avenue & Iron Avenue"),
        new("ChaseQuest", "yards", "South Avenue & Yard Road", "South Avenue & East Street", "East Street & 5th Street"),
    ];
}
