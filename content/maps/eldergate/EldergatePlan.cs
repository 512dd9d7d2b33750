using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// An old town in its wall: one gate street climbs from the quay to the cathedral, lanes lie round it like rings of a
/// tree, and the castle looks down on all. South-east, past the bridge, lies a dark port of brick.
/// </summary>
public static class EldergatePlan
{
    const float Quay = -470;
    static readonly Vector2 Town = new(-160, 130), Hill = new(480, 420);

    public static WorldPlan Create() =>
        new("eldergate", "Zudad City", 23, new(2200, 1800), Height, Ways(), Junctions(), Districts(), Land(),
        EldergatePlaces.Anchors())
    {
        Asphalt = 0xCED0D2, Setts = 0xDAD2C4, HasSetts = true,
        Beyond = new(260, Coastline(2200, Quay, -380)),
        Picture = (new(0, -322), 1150),
        Shops = EldergateShops.Names,
        Regions = new() { ["port"] = new(new(380, -860), new(1020, -240)) },
        Loops =
        [
            new("The Castle Run", ["Quay Cross", "Elder Gate", "Minster Steps", "Sun Gate", "Castle West Door", "Castle East Door",
                "Knights' Corner", "Monks' Gate", "Mill Gate", "Quay Cross"]),
        ],
        Walls = [new("Town Wall", Ring(0.86f)[..^1])],
    };

    /// <summary>The outline of the old town, grown without a ruler. All its rings are this one, larger or smaller.</summary>
    static Vector2 On(float ring, float degrees)
    {
        float turn = degrees * MathF.PI / 180;
        var (s, c) = MathF.SinCos(turn);
        return Settled(Town + ring * (1 + 0.06f * MathF.Sin(2 * turn + 0.5f) + 0.045f * MathF.Sin(3 * turn + 2)) * new Vector2(400 * c, 325 * s));
    }

    static Vector2[] Ring(float ring, float from = -90, float to = 270) =>
        [.. Enumerable.Range(0, 61).Select(i => On(ring, float.Lerp(from, to, i / 60f)))];

    static Vector2[] Sector(float inner, float outer, float from, float to) => [.. Ring(outer, from, to), .. Ring(inner, to, from)];

    /// <summary>A lane across the rings; old lanes are never quite straight.</summary>
    static Vector2[] Spoke(float degrees, float from, float to, float sway = 0) =>
        [.. Enumerable.Range(0, 9).Select(i => On(float.Lerp(from, to, i / 8f), degrees + sway * MathF.Sin(i * MathF.PI / 4)))];

    static float Height(float x, float z)
    {
        float town = Vector2.Distance(new(x / 1.22f, z), new(Town.X / 1.22f, Town.Y)), hill = Vector2.Distance(new(x, z), Hill);
        float shore = Smooth((z + 425) / 300), back = Smooth((z - 300) / 600);
        return 1.2f + 6 * shore + 14 * Smooth((330 - town) / 290) * shore + 12 * back + 48 * Smooth((295 - hill) / 245);
    }

    static Way[] Ways() =>
    [
        // Outside the wall one drives fast, inside one finds the way by the towers.
        new("Wall Road", Avenue, 4, Ring(1)),
        new("Watch Lane", Lane, 4, Ring(0.72f)),
        new("Spindle Lane", Lane, 4, Ring(0.49f)),
        new("Minster Close", Lane, 4, Ring(0.25f)),
        new("Eldergate Street", Lane, 0, [On(1, -90), On(0.25f, -90)]),
        new("Candle Lane", Lane, 4, Spoke(0, 0.25f, 1, 5)),
        new("Abbot Lane", Lane, 4, Spoke(90, 0.25f, 1, -5)),
        new("Cooper Lane", Lane, 4, Spoke(180, 0.25f, 1, 5)),
        new("Silver Lane", Lane, 4, Spoke(45, 0.25f, 0.72f, -4)),
        new("Potter Lane", Lane, 4, Spoke(138, 0.25f, 0.72f, 5)),
        new("Tanner Lane", Lane, 4, Spoke(222, 0.25f, 0.72f, -5)),
        new("Mint Lane", Lane, 4, Spoke(-45, 0.25f, 0.72f, 4)),
        new("Goose Lane", Lane, 4, Spoke(20, 0.49f, 0.72f)),
        new("Needle Lane", Lane, 4, Spoke(112, 0.49f, 0.72f)),
        new("Bell Lane", Lane, 4, Spoke(200, 0.49f, 0.72f)),

        // From the gate down to the water.
        new("Gate Avenue", Avenue, 0, [On(1, -90), new(Town.X, -430)], Leads: true),
        new("Old Quay", Avenue, 90, Points((-900, 130), (-900, -430), (250, -430))),
        new("Fish Street", Street, 50, Points((-700, -430), (-690, -310), (-420, -330), (30, -310), (280, -300), (470, -99))),
        new("Sail Street", Street, 30, [new(-420, -430), new(-425, -300), On(1, 226)]),
        new("Rigger Street", Street, 30, [new(60, -430), new(70, -300), On(1, -52)]),
        new("Lantern Street", Street, 60, Points((-620, -316), (-710, -80), (-690, 130))),
        new("Loom Street", Street, 30, [new(-900, -130), new(-720, -90), On(1, 205)]),

        // The country round, by the castle.
        new("Mill Street", Avenue, 0, [On(1, 180), new(-900, 130)]),
        new("Mill Road", Avenue, 120, Points((-900, 130), (-900, 560), (-700, 680), (-420, 640), (-160, 690), (480, 770), (760, 780), (940, 620), (940, 130))),
        new("Monk Road", Street, 40, [On(1, 90), new(-130, 570), new(-160, 686)]),
        new("Orchard Lane", Street, 60, Points((-690, 130), (-660, 330), (-520, 480), (-420, 640))),
        new("East Road", Avenue, 90, [On(1, 0), new(420, 100), new(620, 120), new(940, 130)]),
        new("Castle Road", Lane, 8, [.. Oval(Hill, 309, 309, -82, 165, 90, 90), new(424, 420)]),
        new("Knight Road", Lane, 8, [.. Oval(Hill, 346, 346, 90, 350, 74, 74), new(536, 420)]),
        new("Castle Court", Lane, 4, Oval(Hill, 56, 56, 0, 360)),

        // The dark port.
        new("Raven Bridge", Avenue, 0, Points((250, -430), (470, -430)), Over.Bridge),
        new("Raven Street", Avenue, 0, Points((470, -430), (940, -430))),
        new("Rook Road", Avenue, 40, Points((940, -430), (940, 130))),
        new("Coal Quay", Street, 50, Points((470, -430), (470, -790), (940, -790), (940, -430))),
        new("Tar Street", Street, 40, Points((470, -550), (705, -530), (940, -560))),
        new("Iron Street", Street, 40, Points((470, -670), (705, -660), (940, -680))),
        new("Crow Alley", Alley, 30, Points((590, -430), (580, -600), (600, -790))),
        new("Smoke Street", Street, 0, Points((705, -430), (705, -790))),
        new("Soot Alley", Alley, 30, Points((820, -430), (830, -610), (815, -790))),
        new("Gallows Road", Street, 60, [On(1, -25), new(420, -60), new(600, -200), new(705, -430)]),
    ];

    static Junction[] Junctions() =>
    [
        new("Elder Gate", On(1, -90), Control.Roundabout),
        new("Monks' Gate", On(1, 90)),
        new("Sun Gate", On(1, 0)),
        new("Mill Gate", On(1, 180)),
        new("Minster Steps", On(0.25f, -90)),
        new("Quay Cross", new(-160, -430), Control.Roundabout),
        new("Raven Bridge West", new(250, -430), Control.None),
        new("Raven Bridge East", new(470, -430)),
        new("Castle West Door", new(424, 420)),
        new("Castle East Door", new(536, 420)),
        new("Knights' Corner", new(480, 765)),
        new("Crossroads Inn", new(940, 130)),
        new("Gallows Corner", new(705, -430)),
    ];

    static District[] Districts() =>
    [
        new("Minster Square", Quarters.Square, Ring(0.25f)),
        new("Castle", Quarters.Square, Oval(Hill, 56, 56, 0, 354)),
        new("Market", Quarters.Market, Sector(0.25f, 0.49f, -45, 0)),
        new("Monks' Garden", Quarters.Park, Sector(0.49f, 0.72f, 45, 90)),
        new("Fish Market", Quarters.Market, Box(-305, -412, -215, -330)),
        new("Sailors' Green", Quarters.Park, Box(70, -300, 160, -120)),
        new("Quayside", Quarters.Promenade, Box(-960, Quay, 330, -436)),
        new("Castle Meadow", Quarters.Meadow, Oval(Hill, 125, 125, 0, 354)),
        new("Castle Hill", Quarters.Wood, Oval(Hill, 275, 275, 0, 354)),
        new("Old Town", Quarters.OldTown, Ring(0.83f)),
        new("Moat Green", Quarters.Park, Ring(1)),
        new("Coal Wharf", Quarters.Dock, Box(400, -850, 470, -436)),
        new("South Wharf", Quarters.Dock, Box(400, -850, 1010, -796)),
        new("East Wharf", Quarters.Dock, Box(945, -850, 1010, -436)),
        new("Ravenport", Quarters.DarkPort, Box(470, -790, 945, -430)),
        new("Raven Rise", Quarters.DarkPort, Box(600, -430, 940, -250)),
        new("Lower Town", Quarters.OldTown, Box(-700, -430, 250, -100), [0xC9694A, 0xD98E55, 0xE2B978, 0xE9DCC0, 0xA9574A, 0x8FA08C]),
        new("Weavers", Quarters.Plaster, Box(-900, -430, -430, 130), [0xD8C3A0, 0xB8A27E, 0xE6DAC2, 0x9FA891]),
        new("East End", Quarters.Plaster, Box(60, -320, 420, 130)),
        new("Mill Fields", Quarters.Villas, Box(-900, 130, -160, 690)),
        new("Forest", Quarters.Wood, Box(-1100, -470, 1100, 900)),
    ];

    static Vector2[][] Land() =>
    [
        Points((-1100, Quay), (330, Quay), (330, -380), (400, -380), (400, -850), (1010, -850), (1010, -380), (1100, -380),
            (1100, 900), (-1100, 900)),
    ];
}
