using Quarv.Engine;
using Mover = Quarv.Content.RoadFilms.Actor;

namespace Quarv.Content;

/// <summary>The five scenes of the film. One drives on the right: lanes lie 8.5 beside the middle of a road, and 67 and 50 are the middle of the picture.</summary>
static class RoadScenes
{
    const int Red = 0xE2313F, Blue = 0x2E6BFF, Yellow = 0xF2B52B, Grey = 0xD8DEE8, White = 0xFFFFFF, Green = 0x35B67A;
    const float Long = 17;

    /// <summary>Those of its cars.</summary>
    public static readonly int[] Paints = [Red, Blue, Yellow, Grey, White, Green];

    static Mover Car(int paint, float from, float to, string way) => new(way, paint, from, to, Long);

    /// <summary>Without slowing down at its end.</summary>
    static Mover Runs(int paint, float from, float to, string way) => new(way, paint, from, to, Long) { Eases = false };

    static Walk Walks(int shirt, float from, float to, string way) => new(new(way, shirt, from, to) { Eases = false });

    static Artwork Town(Action<RoadSketch>? below, Action<RoadSketch>? scene = null) => new((canvas, w, h) =>
    {
        canvas.Scale(h / 100f);
        canvas.Translate((100f * w / h - RoadSketch.Width) / 2, 0);
        var at = new RoadSketch(canvas, 0x3C7F55, 0x153F3B);
        at.Trees(44, 9);
        below?.Invoke(at);
        at.Road("M-90 50H230", 34);
        scene?.Invoke(at);
    });

    static readonly RoadScene Crossing = new("Somebody steps to the crossing. How does the red car go on?", 3,
        Town(null, at => at.Zebra(92, 35, 31)),
        [Runs(Red, 0, 3, "M-60 58.5H48"), Runs(Blue, 4, 5, "M230 41.5H229")],
        [Walks(Yellow, 1.4f, 3, "M96 92V70")],
        new("It stops and lets him cross", 9, [Car(Red, 3, 4.5f, "M48 58.5H79"), Runs(Red, 7, 9.4f, "M79 58.5H230")], [Walks(Yellow, 3.4f, 7, "M96 70V12")]),
        new("It sounds its horn and drives on", 5.5f, [Runs(Red, 3, 6, "M48 58.5H220")], [Walks(Yellow, 3, 3.5f, "M96 70V66"), Walks(Yellow, 3.6f, 3.9f, "M96 66L108 84")], new(96, 68, 3.8f)),
        new("It drives round him on the left", 5.6f, [Runs(Red, 3, 4.7f, "M48 58.5C70 58.5 78 41.5 100 41.5H118"), Runs(Blue, 3, 4.7f, "M230 41.5H136")], [Walks(Yellow, 3, 3.8f, "M96 70V62")],
            new(127, 41.5f, 4.65f)),
        new("It comes to a stand on the crossing", 6, [Car(Red, 3, 4.4f, "M48 58.5H96"), Runs(Grey, 3.2f, 5, "M-60 58.5H79")], [Walks(Yellow, 3, 3.3f, "M96 70V72")], new(87, 58.5f, 4.95f)));

    static readonly RoadScene SideRoad = new("The red car wants to turn right. How does it go on?", 3,
        Town(at => at.Road("M67 58V120", 34), at =>
        {
            at.Sign(TrafficSign.GiveWay, 92, 78, 13);
            at.Sign(TrafficSign.Priority, 34, 78, 13);
        }),
        [Car(Red, 0, 3, "M75.5 170V80"), Runs(Blue, 0, 3, "M-68 58.5H36"), Runs(Yellow, 3, 4, "M240 41.5H239")], [],
        new("It waits until the blue car is past", 8.5f, [Runs(Blue, 3, 7, "M36 58.5H230"), Car(Red, 5.3f, 8.5f, "M75.5 80C75.5 64 84 58.5 98 58.5H200")]),
        new("It turns quickly, ahead of the blue car", 5.6f, [Runs(Blue, 3, 4.7f, "M36 58.5H72"), Car(Red, 3, 4.8f, "M75.5 80C75.5 66 80 60 90 58.5")], null, new(81, 59, 4.65f)),
        new("It rolls out slowly to see more", 6.2f,
            [Car(Red, 3, 4.4f, "M75.5 80V64"), Runs(Blue, 3, 5.4f, "M36 58.5C52 58.5 58 41.5 76 41.5H96"), Runs(Yellow, 3, 5.4f, "M240 41.5H114")], null, new(105, 41.5f, 5.35f)),
        new("It turns left, where nobody comes", 5.6f, [Runs(Blue, 3, 4.6f, "M36 58.5H64"), Car(Red, 3, 4.7f, "M75.5 80C75.5 66 74 60 70 54")], null, new(72, 58, 4.55f)));

    static readonly RoadScene Slow = new("The grey car is slow. How does the red one go on?", 3,
        Town(at => at.Trees(10, 31)),
        [Runs(Grey, 0, 3, "M20 58.5H60"), Runs(Red, 0, 3, "M-70 58.5H32"), Runs(Yellow, 0, 3, "M250 41.5H142")], [],
        new("It stays behind until the road is free", 9.4f,
            [Runs(Grey, 3, 9.4f, "M60 58.5H140"), Runs(Yellow, 3, 7, "M142 41.5H-60"), Car(Red, 3, 5.6f, "M32 58.5H66"), Runs(Red, 5.6f, 9.4f, "M66 58.5C82 58.5 86 41.5 100 41.5H138C156 41.5 156 58.5 176 58.5H210")]),
        new("It overtakes at once", 5.7f, [Runs(Grey, 3, 6, "M60 58.5H98"), Runs(Red, 3, 4.8f, "M32 58.5C46 58.5 52 41.5 66 41.5H88"), Runs(Yellow, 3, 4.8f, "M142 41.5H106")], null, new(97, 41.5f, 4.75f)),
        new("It passes it on the right", 5.8f, [Runs(Grey, 3, 6, "M60 58.5H98"), Runs(Red, 3, 4.9f, "M32 58.5C48 58.5 56 74 74 76L92 82"), Runs(Yellow, 3, 6, "M142 41.5H0")], null, new(97, 84, 4.85f)),
        new("It drives up close and flashes", 5.6f, [Car(Grey, 3, 4.2f, "M60 58.5H82"), Runs(Red, 3, 4.5f, "M32 58.5H66"), Runs(Yellow, 3, 6, "M142 41.5H0")], null, new(74, 58.5f, 4.45f)));

    static readonly RoadScene Circle = new("The red car reaches the roundabout. How does it go on?", 3,
        Town(null, at =>
        {
            at.Road("M67 -10V110", 34);
            at.Roundabout(67, 50);
            at.Sign(TrafficSign.Roundabout, 22, 80, 13);
        }),
        [Car(Red, 0, 3, "M-80 58.5H16"), Runs(Blue, 0, 3, "M58.5 -30V16C58.5 24 57 29 52 34")], [],
        new("It lets the blue car pass first", 8.6f,
            [Runs(Blue, 3, 6.4f, "M52 34C47 39 45 44 45 50C45 62 55 72 67 72C82 72 86 60 102 58.5H220"), Car(Red, 4.7f, 8.6f, "M16 58.5H28C38 60 48 72 67 72C82 72 86 60 102 58.5H200")]),
        new("It drives in ahead of the blue car", 5.4f, [Runs(Blue, 3, 4.3f, "M52 34C47 39 45 43 45 48"), Car(Red, 3, 4.5f, "M16 58.5H28C34 59 40 61 46 64")], null, new(45, 56, 4.25f)),
        new("It goes round on the left, which is shorter", 5.2f, [Runs(Blue, 3, 4.1f, "M52 34L50 36"), Car(Red, 3, 4.3f, "M16 58.5C32 56 42 54 45 47")], null, new(47, 40, 4.1f)),
        new("It drives in and waits in the circle", 6, [Runs(Blue, 3, 5, "M52 34C47 39 45 44 45 50C45 54 46 57 48 60"), Car(Red, 3, 4.3f, "M16 58.5H28C40 60 46 70 60 71.5")], null, new(53, 67, 4.95f)));

    static readonly RoadScene Jam = new("The light is green, but the cars behind the junction stand. How does the red one go on?", 3,
        Town(null, at =>
        {
            at.Road("M67 -10V110", 34);
            at.StopLine(46, 50, 17);
            at.Lights(42, 72, 2);
        }),
        [Runs(Red, 0, 3, "M-70 58.5H26"), Car(Grey, 0, 0.1f, "M99 58.5H99.1"), Car(White, 0, 0.1f, "M119 58.5H119.1"), Car(Green, 0, 0.1f, "M139 58.5H139.1"),
            Runs(Blue, 3, 3.1f, "M75.5 190V189"), Runs(Yellow, 3, 3.1f, "M240 41.5H239")], [],
        new("It waits at the line until there is room", 9,
            [Car(Red, 3, 3.9f, "M26 58.5H36"), Runs(Blue, 3.6f, 6, "M75.5 190V-60"), Car(Green, 5, 8, "M139 58.5H240"), Car(White, 5.4f, 8.4f, "M119 58.5H230"), Car(Grey, 5.8f, 8.8f, "M99 58.5H220"),
                Car(Red, 6.8f, 9.6f, "M36 58.5H190")]),
        new("It follows them onto the junction", 6.3f, [Car(Red, 3, 4.4f, "M26 58.5H77"), Runs(Blue, 3.6f, 5.4f, "M75.5 190V76")], null, new(76, 67, 5.35f)),
        new("It passes the queue on the left", 5.9f, [Runs(Red, 3, 4.9f, "M26 58.5C50 58.5 60 41.5 84 41.5H100"), Runs(Yellow, 3, 4.9f, "M240 41.5H118")], null, new(109, 41.5f, 4.85f)),
        new("It turns round on the junction", 6.2f, [Car(Red, 3, 5.2f, "M26 58.5H62C76 58.5 76 42 62 41.5H52"), Runs(Yellow, 3, 5.3f, "M240 41.5H70")], null, new(61, 41.5f, 5.25f)));

    public static readonly RoadScene[] All = [Crossing, SideRoad, Slow, Circle, Jam];
}
