using System.Numerics;
using Quarv.Content;
using static Quarv.Content.Draft;
using static Quarv.RoadKind;

namespace Quarv.Stages;

/// <summary>A small piece of country with all that land can be: a lake, a river in its gorge, a hamlet, dunes, a hill.</summary>
static class LandPlan
{
    static readonly Vector2 lake = new(-340, -60), hill = new(210, 330);

    public static WorldPlan Create() =>
        new("land", "A Piece of Country", 7, new(1280, 1280), Height, Ways(), [], Districts(), [Box(-640, -640, 640, 640)],
        [
            new("LayBy", "lake", new(-64, -155)), new("LayBy", "hamlet", new(62, -160)), new("LayBy", "dunes", new(450, -100)),
            new("House", "BurgerShop", new(16, -60), 0, "LAKE INN"), new("Jetty", "", new(-207, -92), 270),
        ]) { Shops = ["LAKE INN"], Cars = ["fiat", "f150", "doblo"] };

    static float Height(float x, float z)
    {
        Vector2 at = new(x, z);
        float land = 7 + 2.5f * MathF.Sin(x * 0.011f) * MathF.Cos(z * 0.009f) + 88 * Smooth(1 - Vector2.Distance(at, hill) / 330)
            + 14 * Smooth((-300 - z) / 60) + Dunes(x, z) * Smooth((x - 300) / 80) * Smooth((160 - z) / 80) * Smooth((z + 330) / 60);
        float river = MathF.Abs(z + 430 + 26 * MathF.Sin(x * 0.012f));
        // Headlands and bays.
        float turn = MathF.Atan2(z - lake.Y, x - lake.X), shore = 104 + 17 * MathF.Sin(3 * turn + 0.6f) + 10 * MathF.Sin(5 * turn + 2);
        return MathF.Min(float.Lerp(-4.5f, land, Smooth((Vector2.Distance(at, lake) - shore) / 90)), float.Lerp(-5, land, Smooth((river - 14) / 44)));
    }

    static float Dunes(float x, float z) => 5 * MathF.Pow(0.5f + 0.5f * MathF.Sin(x * 0.07f + 1.6f * MathF.Sin(z * 0.021f)), 1.6f);

    static Way[] Ways() =>
    [
        new("Lake Road", Country, 80, Points((0, -370), (0, -150), (-120, -190), (-210, -270), (-430, -260), (-560, -80), (-500, 150), (-300, 200), (-100, 260), (0, 60), (0, -150))),
        new("Gorge Bridge", Street, 0, Points((0, -370), (0, -510)), Over.Bridge),
        new("Southern Road", Country, 90, Points((0, -510), (60, -590), (480, -580), (560, -500))),
        new("Dune Road", Country, 70, Points((0, -150), (420, -140), (540, 40), (400, 200), (330, 250))),
        new("Summit Road", Country, 45, Points((0, 60), (90, 130), (330, 180), (330, 250), (230, 230), (140, 290), (150, 340), (250, 340))),
        new("Ferry Track", RoadKind.Gravel, 60, Points((560, -500), (580, -300), (411, -129))),
        new("Summit Track", RoadKind.Dirt, 30, Points((250, 340), (320, 395), (420, 380), (400, 200))),
    ];

    static District[] Districts() =>
    [
        new("Summit Terrace", Quarters.Viewpoint, Box(186, 343.5f, 234, 356)),
        new("Hamlet", Quarters.Villas, Box(-110, -250, 120, 20)),
        new("Dunes", Quarters.Heath, Box(290, -350, 640, 170)),
        new("Hillside", Quarters.Wood, Oval(hill, 230, 230, 0, 354)),
        new("Gorge", Quarters.Wood, Box(-640, -640, 640, -330)),
        new("Vines", Quarters.Vineyard, Box(-110, 20, 120, 120)),
    ];
}
