using System.Numerics;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Content;

/// <summary>
/// One dead straight road from border to border, and everything else far away from it. North of it red mesas and a canyon, south of it dunes and a dry
/// lake; in its middle the last fuel. One finds the way by the rocks, which stand over the plain like ships.
/// </summary>
public static class DesertPlan
{
    public const float Road = -250;

    const float Plain = 22, Bed = 15;

    internal static readonly Vector2 Lake = new(810, -930), LakeReach = new(520, 330);
    static readonly Vector2 dunes = new(-880, -800), dunesReach = new(560, 480);

    public static WorldPlan Create() =>
        new("desert", "Amber Flats", 61, new(3000, 3000), Height, Ways(), Junctions(), Districts(), [Box(-1500, -1500, 1500, 1500)], DesertPlaces.Anchors(Ways()))
    {
        Asphalt = 0xF4DEC4,
        Beyond = new(120),
        IsRural = true,
        IsBarren = true,
        Rocks = [.. DesertRocks.All, .. DesertRocks.Rim],
        Arches = DesertRocks.Arches,
        Picture = (new(60, 120), 1500),
        Shops = DesertShops.Names,
        Cars = TrafficCars.Country,
        Jumps = Points((-1190, -770), (-470, -990), (1086, 768)),
        Loops =
        [
            new("The Long Straight", ["West End", "Last Fuel", "East End", "Copper Top", "Silver Top", "West End"]),
            new("Round the Mesas", ["Last Fuel", "Copper Corner", "Copper Top", "Silver Top", "Silver Corner", "Last Fuel"]),
        ],
    };

    static float Height(float x, float z)
    {
        Vector2 at = new(x, z);
        float land = Plain + 2.6f * MathF.Sin(x / 190 + 0.6f) * MathF.Cos(z / 420) + 1.4f * MathF.Sin(z / 150 + x / 400);
        float sandy = Smooth((1 - ((at - dunes) / dunesReach).Length()) / 0.3f);
        if (sandy > 0) land += sandy * Dunes(at);
        land = MathF.Max(land, land + DesertRocks.Scree(at));
        return float.Lerp(Bed, land, Smooth((((at - Lake) / LakeReach).Length() - 0.95f) / 0.3f));
    }

    /// <summary>Rows of sand that the wind has pushed eastwards: a long way up, a short way down.</summary>
    static float Dunes(Vector2 at)
    {
        const float apart = 104, windward = 0.72f, high = 12;
        float along = at.Y + 0.3f * at.X, row = (at.X + 26 * MathF.Sin(along / 71) + 11 * MathF.Sin(along / 29 + 1)) / apart, number = MathF.Floor(row), part = row - number;
        float crest = 0.62f + 0.38f * MathF.Sin(along / 58 + 2.4f * number);
        return high * crest * Meet(Rise(part / windward), Rise((1 - part) / (1 - windward)));

        // Soft in the hollows, and nearly sharp where both sides meet.
        static float Rise(float t) => t * t * (1.6f - 0.6f * MathF.Min(t, 1));
        static float Meet(float a, float b) => -MathF.Log(MathF.Exp(-7 * a) + MathF.Exp(-7 * b)) / 7 + 0.1f;
    }

    /// <summary>Tracks that lead between walls of rock.</summary>
    internal static readonly Way[] Canyons =
    [
        new("Canyon Track", Gravel, 45, Points((-220, 402), (-240, 560), (-150, 680), (-250, 800), (-180, 940), (-20, 980), (60, 1110), (220, 1160), (360, 1060), (300, 920),
            (420, 800), (560, 760), (600, 600), (560, 362))),
        new("The Slot", Dirt, 40, Points((-180, 940), (-330, 1010), (-480, 960), (-640, 1010), (-820, 970))),
        new("Needle Run", Dirt, 45, Points((950, 402), (1000, 560), (1120, 700), (1040, 860), (1180, 1010), (1080, 1180), (860, 1220), (690, 1180), (540, 1090), (440, 1000), (330, 990))),
    ];

    static Way[] Ways() =>
    [
        new("Sundown Highway", Highway, 0, Points((-1330, Road), (1330, Road))),
        new("Old Mesa Road", Country, 110, Points((1330, Road), (1440, -236), (1446, 40), (1330, 330), (950, 402), (560, 362), (180, 440), (-220, 402), (-620, 480), (-1060, 420), (-1380, 270),
            (-1446, 20), (-1440, -236), (-1330, Road))),
        new("Silver Road", Country, 60, Points((-620, Road), (-620, 474))),
        new("Copper Road", Country, 60, Points((660, Road), (660, 374))),
        new("Station Road", Country, 60, Points((40, -30), (40, 424))),
        // All that there is to live in.
        new("Main Street", Street, 0, Points((-150, -140), (230, -140))),
        new("Well Street", Street, 0, Points((-150, -30), (230, -30))),
        new("Pump Street", Street, 0, Points((-150, Road), (-150, -30))),
        new("Last Street", Street, 0, Points((40, Road), (40, -30))),
        new("Garage Street", Street, 0, Points((230, Road), (230, -30))),
        .. Canyons,
        new("Ghost Road", Gravel, 50, Points((-620, 474), (-690, 640), (-820, 740), (-820, 1120), (-960, 1240), (-1180, 1140), (-1250, 860), (-1110, 620), (-1060, 424))),
        new("Dune Run", Dirt, 50, Points((-1000, Road), (-1040, -450), (-1200, -640), (-1180, -900), (-960, -1040), (-740, -930), (-560, -1080), (-380, -900), (-430, -660), (-600, -540),
            (-620, Road))),
        new("Lake Road", Gravel, 70, Points((300, Road), (270, -470), (180, -720), (230, -1050), (420, -1310), (800, -1380), (1180, -1320), (1400, -1080), (1420, -740), (1300, -480),
            (1200, Road))),
        new("Coyote Run", Dirt, 50, Points((-380, -900), (-200, -980), (-60, -1140), (90, -1100), (230, -1050))),
    ];

    static Junction[] Junctions() =>
    [
        new("West End", new(-1330, Road)), new("East End", new(1330, Road)), new("Silver Corner", new(-620, Road)), new("Silver Top", new(-620, 474)),
        new("Copper Corner", new(660, Road)), new("Copper Top", new(660, 374)), new("Last Fuel", new(40, Road)), new("Station Top", new(40, 424)),
        new("Canyon Gate", new(-220, 402)), new("Slot Gate", new(-180, 940)),
    ];

    /// <summary>The line that the last water has left, with its bays.</summary>
    static Vector2[] Shore(float wide) =>
        [.. Enumerable.Range(0, 90).Select(i => i * MathF.Tau / 90).Select(turn =>
            Settled(Lake + wide * (1 + 0.05f * MathF.Sin(3 * turn + 2 * wide) + 0.035f * MathF.Sin(7 * turn) + 0.02f * MathF.Sin(13 * turn + 5 * wide)) * LakeReach * new Vector2(MathF.Cos(turn), MathF.Sin(turn))))];

    static District[] Districts() =>
    [
        .. DesertRocks.All.Select(rock => new District(rock.Name, Quarters.Rock, rock.Outline)),
        new("", Quarters.Forecourt, Box(-104, -238, 2, -190)),
        new("Last Fuel", Quarters.Adobe, Box(-210, -236, 290, 30)),
        new("Dry Lake", Quarters.Clay, Shore(1)),
        new("", Quarters.Silt, Shore(1.1f)),
        new("Dunes", Quarters.Dunes, Oval(dunes, dunesReach.X * 0.9f, dunesReach.Y * 0.9f, 0, 354)),
        new("Canyons", Quarters.Canyon, DesertRocks.Plateau),
        .. DesertRocks.Feet(0.5f).Select(foot => new District("", Quarters.Canyon, foot)),
        new("", Quarters.Canyon, DesertRocks.PlateauFoot(34)),
        .. DesertRocks.Feet(0.8f).Select(foot => new District("", Quarters.Ruddy, foot)),
        new("", Quarters.Ruddy, DesertRocks.PlateauFoot(62)),
        new("", Quarters.Scrub, Box(-1500, -1500, 1500, 1500)),
    ];
}
