namespace Quarv.Content;

/// <summary>The hand-set places of the desert: nearly all of them at the last fuel.</summary>
static class DesertPlaces
{
    public static Place[] Anchors(Way[] ways) =>
    [
        new("Valet", "valet", new(-60, -124), 0),
        new("Dealer", "dealer", new(130, -124), 0),
        new("FuelStop", "", new(-52, -222), 0, "LAST FUEL"),
        new("WaterTower", "", new(262, -96)), new("Windpump", "", new(-420, -330), 20), new("Windpump", "", new(500, 120), 200),
        new("SpeedRun", "", DesertPlan.Lake, 90),
        .. Billboards(), .. Ghosts(),
        .. LayBys.Along([.. ways.Where(way => way.Kind.IsOpenRoad())], ways, 330, 17),
    ];

    /// <summary>What one reads on the long way to the last fuel, from both sides.</summary>
    static Place[] Billboards()
    {
        const float beside = 20;
        static Place East(float x, string words) => new("Billboard", "", new(x, DesertPlan.Road - beside), 96, words);
        static Place West(float x, string words) => new("Billboard", "", new(x, DesertPlan.Road + beside), 276, words);
        return
        [
            East(-1130, "THIRSTY?|KEEP DRIVING"), East(-860, "SLOW CAR?|MIND THE SAND"), East(-490, "LAST FUEL|1/2 MILE"), East(-230, "PIE TODAY|PIE TOMORROW"),
            West(1180, "HOT ENOUGH?"), West(832, "LAST FUEL|1/2 MILE"), West(430, "ICE COLD|EVERYTHING"), East(380, "TOO LATE|TURN ROUND"), West(-300, "NO FUEL|40 MILES"),
        ];
    }

    /// <summary>Fronts on both sides of one street, and what they lived from.</summary>
    static Place[] Ghosts()
    {
        const float street = -820, beside = 15.5f;
        static Place House(int side, float z, string name) => new("GhostHouse", "", new(street + side * beside, z), side > 0 ? 90 : 270, name);
        return
        [
            House(-1, 868, "SALOON"), House(-1, 884, "BARBER"), House(-1, 901, "GENERAL STORE"), House(-1, 919, "HOTEL"), House(-1, 936, ""), House(-1, 1000, "STABLES"), House(-1, 1018, "ASSAYER"),
            House(1, 872, "BANK"), House(1, 890, "SHERIFF"), House(1, 908, "UNDERTAKER"), House(1, 926, "GOLD & SILVER"), House(1, 1004, "TELEGRAPH"), House(1, 1022, "BATHS"),
            new("GhostChurch", "", new(street + 42, 1062), 70), new("Headframe", "", new(-900, 1070), 300), new("WaterTower", "", new(street - 34, 970)),
            new("Wreck", "", new(street + 9, 952), 200), new("Wreck", "", new(-1040, -360), 75), new("Wreck", "", new(250, 610), 140), new("Wreck", "", new(1130, 620), 10),
        ];
    }
}
