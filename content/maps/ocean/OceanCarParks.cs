using static Quarv.Content.Draft;

namespace Quarv.Content;

/// <summary>Where the port parks its cars. All bays stand along the axes, and the kinds of one place are not those of the next.</summary>
public static class OceanCarParks
{
    public static District[] Districts() =>
    [
        new("The Lots", Quarters.CarPark, Box(-840, -300, -580, -180)),
        new("Beach Lots", Quarters.CarPark, Box(-930, -690, -858, -650)),
        new("Harbour Garages", Quarters.CarPark, Box(320, -300, 450, -180)),
        new("Container Lots", Quarters.CarPark, Box(874, -590, 976, -466)),
    ];

    public static BayRow[] Bays() =>
    [
        .. Lots(),
        new("lot", new(-926, -666), 0, 24), new("lot", new(-926, -672), 0, 24), new("kerb", new(-926, -686), 0, 10),
        new("deck", new(340, -206), 0, 8), new("garage", new(433, -196), 180, 11),
        new("lot", new(334, -232), 0, 37), new("lot", new(334, -238), 0, 37), new("lot", new(334, -253), 0, 37), new("alley", new(334, -279), 0, 7), new("yard", new(390, -277), 0, 14),
        new("dock", new(880, -492), 0, 12), new("garage", new(972, -477), 180, 10),
        new("lot", new(880, -515), 0, 33), new("lot", new(880, -521), 0, 33), new("lot", new(880, -537), 0, 33), new("ramp", new(880, -560), 0, 8), new("yard", new(914, -562), 0, 8), new("alley", new(944, -566), 0, 4),
    ];

    /// <summary>The largest has every kind of bay twice, mirrored, so that two can race.</summary>
    static BayRow[] Lots()
    {
        const float middle = -711;
        BayRow[] half =
        [
            new("deck", new(-823, -208), 0, 8), new("garage", new(-768, -203), 0, 6), new("dock", new(-744, -213), 0, 6),
            new("lot", new(-824, -236), 0, 38), new("lot", new(-824, -242), 0, 38),
            new("yard", new(-826, -277), 0, 6), new("alley", new(-803, -278), 0, 4), new("ramp", new(-773, -275), 0, 4), new("kerb", new(-757, -285), 0, 6),
        ];
        return [.. half, .. half.Select(r => r with { First = new(2 * middle - r.First.X - r.Count * r.Size.X, r.First.Y) })];
    }
}
