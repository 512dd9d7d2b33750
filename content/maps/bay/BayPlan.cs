using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// A city laid over its hills without mercy. North of it the bay, with a red bridge at its mouth and an old one at its head;
/// on the other shore woods, a road full of bends, and a lookout from which one sees where one has been.
/// </summary>
public static class BayPlan
{
    const float Quay = -80, Bed = -8, Flat = 2.6f, Cliff = 20, BridgeAt = -760;

    static readonly Vector2 lookout = new(-380, 880);

    /// <summary>Hills of the city: where, how far westwards and northwards, and how high.</summary>
    static readonly (Vector2 At, Vector2 Reach, float High)[] hills = [(new(-150, -535), new(540, 402), 46), (new(450, -535), new(330, 402), 34)];

    public static WorldPlan Create() =>
        new("bay", "Halyard Bay", 47, new(2200, 2200), Height, Ways(), Junctions(), Districts(), Land(), BayPlaces.Anchors())
    {
        Asphalt = 0xEEEBE4, Setts = 0xD89C84,
        Beyond = new(300, Box(-Beyond.Farthest, -Beyond.Farthest, -1100, Beyond.Farthest), Box(1100, Quay, Beyond.Farthest, Quay + 110)),
        Picture = (new(-120, -180), 1500),
        Start = new(-566, -438),
        Steepest = 0.3f,
        Rails = [Points((-310, -94), (-310, -970)), Points((340, -94), (340, -970))],
        Shops = BayShops.Names,
        Routes = BayPlaces.Routes(),
        Regions = new()
        {
            [MapSideChanges.Big] = new(new(-1100, -1100), new(1100, -10)), [MapSideChanges.Small] = new(new(-1100, -60), new(1100, 1100)),
        },
        Loops =
        [
            new("Round the Bay", ["Bridge Plaza", "Vista Point", "Lookout Foot", "Harbour Corner", "Old Bridge North", "Old Bridge South", "Pier Corner", "Bridge Plaza"]),
            new("Over the Crests", ["Pier Corner", "Crown Corner", "South Corner", "Tower Corner", "Pier Corner"]),
            new("The Lookout", ["Lookout Foot", "Lookout", "Vista Point", "Lookout Foot"]),
        ],
    };

    /// <summary>Where the other shore begins: far off at the mouth of the bay, near at its head.</summary>
    static float Shore(float x) => 600 - 570 * Smooth((x + 260) / 1060) + 22 * MathF.Sin(x / 95) * Smooth((500 - x) / 300);

    /// <summary>Where the sand of the other shore is dry.</summary>
    internal static Vector2 OnShore(float x) => Settled(new(x, Shore(x) + 10));

    static float Height(float x, float z)
    {
        Vector2 at = new(x, z);
        float coast = Smooth((x + 1010) / 90);
        return float.Lerp(Bed, z > (Quay + Shore(x)) / 2 ? North(at) : South(at), coast);
    }

    static float South(Vector2 at)
    {
        float city = Flat;
        foreach (var (middle, reach, high) in hills) city += high * Smooth(1 - ((at - middle) / reach).Length());
        // A headland carries the bridge, steep on both sides. The motorway comes to it along a ridge, from which one sees the water on both sides of the towers.
        float aside = at.X - BridgeAt, head = MathF.Max(MathF.Abs(aside) / (aside < 0 ? 0.45f : 0.8f), MathF.Abs(at.Y + 150) / 1.4f);
        city = MathF.Max(city, float.Lerp(Flat, Cliff, Smooth((440 - head) / 400)));
        // As steep as a motorway may be, and from its top down to the towers ever more gently, so that the road runs out onto the bridge without a bend.
        float up = MathF.Max(at.Y + 925, 0), climb = Flat + 0.125f * (up < 60 ? up * up / 120 : up - 30), before = MathF.Max(-at.Y - 90, 0),
            fall = Cliff + 0.032f * (before < 330 ? before * before / 660 : before - 165);
        city = MathF.Max(city, float.Lerp(Flat, MathF.Min(climb, fall), Smooth((-at.Y - 60) / 60) * Smooth((136 - MathF.Abs(aside)) / 126)));
        // The water before the quay and round the pier has walls; farther out the land itself sinks into it.
        float deep = float.Lerp((at.Y - Quay - 4) / 46, MathF.Min(at.Y - Quay - 18, MathF.Max(MathF.Abs(at.X - 160) - 60, at.Y - 98)) / 14, Smooth((at.X + 440) / 50)),
            land = float.Lerp(city, Bed, Smooth(deep));
        // Between the quay and the bridge there is room for some sand at the foot of the bank.
        float ashore = Quay + 42 + Wander(at.X) - at.Y, sand = ashore > 0 ? WorldPlan.WaterLevel + 0.1f * ashore : float.Lerp(WorldPlan.WaterLevel, Bed, Smooth(-ashore / 22));
        return float.Lerp(land, float.Lerp(sand, city, Smooth((ashore - 14) / 40)), Smooth((-450 - at.X) / 50) * Smooth((at.X + 690) / 60));
    }

    /// <summary>All that lies under water, with its shores: nothing grows there.</summary>
    static Vector2[] Water() =>
        [new(-1100, Quay), new(1100, Quay), .. Enumerable.Range(0, 45).Select(i => 1100 - 50f * i).Select(x => Settled(new(x, Shore(x) + 36)))];

    static float North(Vector2 at)
    {
        float inland = at.Y - Shore(at.X);
        float land = Flat + 14 * Smooth((inland - 50) / 240) + 78 * Smooth(1 - Vector2.Distance(at, lookout) / 310);
        float head = MathF.Max(MathF.Abs(at.X - BridgeAt), MathF.Abs(at.Y - 760) / 1.2f);
        land = MathF.Max(land, float.Lerp(0, Cliff, Smooth((330 - head) / 220)));
        // Sand rises gently out of the water, here sooner and there later, and the land behind it.
        inland += Wander(at.X) * Smooth((MathF.Abs(at.X - BridgeAt) - 50) / 60);
        float beach = float.Lerp(Bed, WorldPlan.WaterLevel - 0.5f, Smooth((inland + 22) / 20)) + 0.1f * Math.Clamp(inland + 2, 0, 40);
        return float.Lerp(beach, land, Smooth((inland - 12) / 22));
    }

    static Way[] Ways() =>
    [
        // The fast way: along the ocean side, over the red bridge, and into the woods.
        new("Bridge Motorway", Motorway, 0, Points((BridgeAt, -940), (BridgeAt, -88))),
        new("Bridge Motorway", Motorway, 0, Points((BridgeAt, -88), (BridgeAt, 632)), Over.Bridge),
        new("Bridge Motorway", Motorway, 0, Points((BridgeAt, 632), (BridgeAt, 800))),
        new("Fort Avenue", Avenue, 60, Points((BridgeAt, -160), (-600, -190), (-440, -130))),
        new("Quay Avenue", Avenue, 0, Points((-440, -130), (820, -130)), Leads: true),
        new("South Avenue", Avenue, 0, Points((BridgeAt, -940), (820, -940))),
        new("Beach Road", Country, 80, Points((BridgeAt, -940), (-765, -1015), (-890, -1000), (-935, -640), (-925, -420), (-880, -250), (BridgeAt, -160))),

        // Streets that ask no hill for leave.
        new("Lantern Street", Street, 0, Points((-570, -260), (820, -260))),
        new("Anchor Street", Street, 0, Points((-570, -390), (820, -390))),
        new("Crown Street", Street, 0, Points((-570, -520), (820, -520))),
        new("Cedar Street", Street, 0, Points((-570, -650), (820, -650))),
        new("Maple Street", Street, 0, Points((-570, -780), (820, -780))),
        new("Sunset Street", Street, 0, Points((-570, -260), (-570, -940))),
        new("Gull Street", Street, 0, Points((-440, -130), (-440, -940))),
        new("Cable Street", Street, 0, Points((-310, -130), (-310, -940))),
        new("Bell Street", Street, 0, Points((-180, -130), (-180, -940))),
        new("Flower Street", Street, 0, Points((-50, -130), (-50, -390))),
        new("Crooked Street", Lane, 12, Crooked(new(-50, -390), -130), OneWay: true),
        new("Flower Street", Street, 0, Points((-50, -520), (-50, -940))),
        new("Pier Street", Street, 0, Points((80, -130), (80, -940))),
        new("Orchid Street", Street, 0, Points((210, -130), (210, -940))),
        new("Signal Street", Street, 0, Points((340, -130), (340, -940))),
        new("Tower Street", Street, 0, Points((470, -130), (470, -940))),
        new("Mason Street", Street, 0, Points((690, -130), (690, -940))),
        new("Valley Avenue", Avenue, 0, Points((820, -130), (820, -940))),
        new("Hangar Road", Street, 0, Points((80, -940), (80, -1010))),
        new("Tower Road", Street, 0, Points((820, -940), (820, -1010))),
        new("Airstrip", Runway, 0, Points((80, -1010), (820, -1010))),

        // Round the bay.
        new("Old Bridge", Street, 0, Points((820, -130), (820, 110)), Over.Bridge),
        new("Harbour Road", Country, 80, Points((820, 110), (720, 190), (560, 260), (420, 350), (250, 470))),
        new("Coast Road", Country, 26, [new(250, 470), .. Bends(), new(-380, 640)]),
        new("Wood Road", Country, 90, Points((-380, 640), (-530, 655), (-640, 808), (BridgeAt, 800))),
        new("Lookout Road", Country, 6, Climb()),
        new("Ridge Road", Country, 70, Points((-380, 880), (-380, 960), (-480, 1040), (-640, 1040), (-750, 980), (BridgeAt, 800))),
        new("Timber Road", Country, 100, Points((820, 110), (960, 260), (900, 560), (620, 760), (340, 860))),
        new("Boat Street", Street, 30, Points((250, 470), (320, 520), (460, 500), (560, 400), (560, 260))),
        new("Net Street", Street, 30, Points((320, 520), (340, 640), (500, 650), (460, 500))),
        new("Mill Road", Country, 80, Points((250, 470), (210, 640), (340, 860))),
    ];

    /// <summary>Eight bends between flower beds, down the steepest block.</summary>
    static Vector2[] Crooked(Vector2 from, float length)
    {
        const int bends = 8;
        float step = (length + 36) / bends;
        return
        [
            from, from + new Vector2(0, -16),
            .. Enumerable.Range(0, bends).Select(i => from + new Vector2(i % 2 == 0 ? 13 : -13, -18 + (i + 0.5f) * step)),
            from + new Vector2(0, length + 16), from + new Vector2(0, length),
        ];
    }

    /// <summary>Along the water, around one cove after the other.</summary>
    static IEnumerable<Vector2> Bends() =>
        Enumerable.Range(0, 9).Select(i => 180 - 56f * i).Select((x, i) => Settled(new(x, Shore(x) + (i % 2 == 0 ? 92 : 46))));

    /// <summary>Up to the lookout in bends as round as a drifter likes them.</summary>
    static Vector2[] Climb() => [new(-380, 640), .. Hairpins((below, right) => Settled(lookout + new Vector2(right, -below)), 200, 0, 5, 1, 96)];

    static Junction[] Junctions() =>
    [
        new("Bridge Plaza", new(BridgeAt, -160)), new("Vista Point", new(BridgeAt, 800), Control.Roundabout), new("South Gate", new(BridgeAt, -940), Control.Roundabout),
        new("Lookout Foot", new(-380, 640)), new("Lookout", new(-380, 880)), new("Harbour Corner", new(250, 470)),
        new("Old Bridge North", new(820, 110)), new("Old Bridge South", new(820, -130)), new("Valley Corner", new(820, -940)), new("Pier Corner", new(80, -130)),
        new("Crown Corner", new(80, -520)), new("South Corner", new(80, -940)), new("Tower Corner", new(470, -390)),
        new("Airstrip West", new(80, -1010)), new("Airstrip East", new(820, -1010)),
    ];

    static District[] Districts() =>
    [
        new("Pier Market", Quarters.Market, Box(126, Quay + 8, 194, -14)),
        new("Pier", Quarters.FunPier, Box(118, Quay, 202, 80)),
        new("Fish Quay", Quarters.Market with { Bank = Bank.Promenade }, Box(-180, -112, 80, Quay)),
        new("Quayside", Quarters.Promenade, Box(-440, -112, 1100, Quay + 2)),
        new("Crown Park", Quarters.Park, Box(-300, -640, -190, -530)),
        new("Crooked Gardens", Quarters.FlowerHill, Box(-76, -508, -24, -402)),
        new("Signal Green", Quarters.Park, Box(350, -510, 460, -400)),
        new("Valley Park", Quarters.Park, Box(480, -770, 680, -660)),
        new("Town Square", Quarters.Square, Box(220, -250, 330, -140)),
        new("Market Square", Quarters.Square, Box(480, -250, 680, -140)),
        new("Cable Turn", Quarters.Square, Box(-327, -985, -293, -950)), new("Cable Turn", Quarters.Square, Box(323, -985, 357, -950)),
        .. Outskirts(),
        new("Airfield", Quarters.Meadow, Box(80, -1060, 940, -950)),
        new("Towers", Quarters.Centre, Box(210, -390, 690, -130)),
        new("Fort Beach", Quarters.Shore, Box(-980, Quay, -440, 20)),
        new("Fort", Quarters.Crags, Box(-980, -420, -580, 20)), new("Fort Bank", Quarters.Crags, Box(-580, -130, -440, Quay)),
        new("Painted Hills", Quarters.Painted, Box(-570, -940, 690, -130)),
        new("East Side", Quarters.Painted, Box(690, -940, 820, -130)),
        new("Valley Orchard", Quarters.Orchard, Box(820, -330, 960, -215)), new("Valley Vines", Quarters.Vineyard, Box(820, -700, 930, -560)),
        .. from field in ((float From, float To, float End)[])[(-210, -130, 1030), (-460, -335, 990), (-555, -465, 1060), (-810, -705, 1015), (-920, -815, 950)]
           select new District("Valley Fields", Quarters.Fields, Points((820, field.From), (field.End, field.From + 12), (field.End - 24, field.To), (820, field.To))),
        new("Valley Meadow", Quarters.Meadow, Box(820, -1100, 1100, -130)),
        new("Beach", Quarters.Shore, Box(-1100, -1100, -880, -260)),
        new("Dunes", Quarters.Meadow, Box(-900, -1100, -570, -130)),
        new("South Meadow", Quarters.Meadow, Box(-900, -1100, 1100, -940)),
        new("Church Green", Quarters.Churchyard, Points((366, 440), (432, 440), (432, 503), (366, 512))),
        new("Little Harbour", Quarters.FishingVillage, Points((250, 470), (320, 520), (460, 500), (560, 400), (560, 260), (420, 350))),
        new("Net Hill", Quarters.FishingVillage, Points((320, 520), (340, 640), (500, 650), (460, 500))),
        new("Bay", Quarters.Shore, Water()),
        new("Mill Orchard", Quarters.Orchard, Points((250, 470), (320, 515), (340, 640), (223, 640), (223, 590))),
        new("Harbour Orchard", Quarters.Orchard, Points((236, 478), (250, 470), (318, 422), (272, 370), (215, 425))),
        new("Harbour Vines", Quarters.Vineyard, Points((318, 422), (420, 352), (370, 290), (300, 345), (272, 370))),
        new("Harbour Fields", Quarters.Fields, Points((420, 352), (560, 262), (560, 200), (500, 205), (400, 268), (370, 290))),
        new("Shore Heath", Quarters.Heath, Points((150, 500), (250, 470), (236, 478), (215, 425), (300, 345), (400, 268), (500, 205), (560, 200), (560, 128), (500, 162), (400, 228), (300, 312),
            (200, 408), (150, 452))),
        new("Harbour Meadow", Quarters.Meadow, Box(560, 60, 1100, 500)),
        new("Lookout Terrace", Quarters.Viewpoint, Box(-400, 823, -346, 836.3f)),
        new("Lookout Meadow", Quarters.Heath, Oval(lookout, 70, 70, 0, 354)),
        new("Lookout Crags", Quarters.Crags, Oval(lookout, 215, 215, 0, 354)),
        new("Vista Meadow", Quarters.Meadow, Box(-900, 620, -660, 860)),
        new("Bay Woods", Quarters.Wood, Box(-1100, -80, 1100, 1100)),
    ];

    /// <summary>The city ends in gardens, here and there, and leaves open ground between them.</summary>
    static IEnumerable<District> Outskirts() =>
    [
        .. from end in ((float From, float To, float Deep)[])[(-534, -486, 34), (-462, -404, 62), (-380, -312, 40), (-274, -226, 86), (-202, -144, 58), (-120, -52, 30), (-14, 34, 74), (140, 222, 34),
               (246, 293, 36), (399, 481, 22), (505, 553, 36), (649, 701, 34)]
           select new District("South End", Quarters.Outskirts, Box(end.From, -950 - end.Deep, end.To, -950)),
        .. from end in ((float From, float To, float Deep)[])[(-888, -840, 40), (-816, -758, 72), (-662, -568, 50), (-544, -498, 88), (-402, -320, 60), (-296, -241, 30)]
           select new District("Valley End", Quarters.Outskirts, Box(830, end.From, 830 + end.Deep, end.To)),
        .. from end in ((float From, float To, float Deep)[])[(-760, -690, 44), (-640, -560, 70), (-505, -450, 36), (-380, -290, 54)]
           select new District("Sunset End", Quarters.Outskirts, Box(-580 - end.Deep, end.From, -580, end.To)),
    ];

    /// <summary>One piece with a slot for the water before the quay; the other shores are slopes of the land itself.</summary>
    static Vector2[][] Land() =>
    [
        Points((-1100, -1100), (1100, -1100), (1100, Quay), (202, Quay), (202, 80), (118, 80), (118, Quay), (-440, Quay), (-440, 150), (300, 150), (560, 40), (1100, -30),
            (1100, 1100), (-1100, 1100)),
    ];
}
