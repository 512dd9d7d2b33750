using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Traffic from above, for the questions. One drives on the right; the red, the blue and the yellow car are those that are asked about.</summary>
static class Situations
{
    const int Red = 0xE2313F, Blue = 0x2E6BFF, Yellow = 0xF2B52B, Grey = 0xD8DEE8;
    const float Middle = RoadSketch.Width / 2, Lane = 8;

    static Artwork Town(Action<RoadSketch> scene) => ModePictures.Draw(0x3C7F55, 0x153F3B, at =>
    {
        at.Trees(22, 9);
        scene(at);
    });

    static Artwork Junction(Action<RoadSketch> scene, bool isSideRoad = false) => Town(at =>
    {
        at.Road($"M{Middle} {(isSideRoad ? 50 : -10)}V110", 32);
        at.Road("M-90 50H230", 32);
        scene(at);
    });

    static Artwork Wide(Action<RoadSketch> scene) => Town(at =>
    {
        at.Road("M-90 50H230", 60, dashes: false);
        at.Road("M-90 35H230", 0.1f);
        at.Road("M-90 65H230", 0.1f);
        at.Way("M-90 50H230", 300, 50, 0);
        scene(at);
    });

    public static Artwork Sign(TrafficSign sign) => ModePictures.Draw(0x6F86A8, 0x2A3B5E, at => at.Sign(sign, Middle, 50, 76));

    public static Artwork Light(int lit) => Junction(at =>
    {
        at.StopLine(Middle - 22, 50, 16);
        at.Car(Middle - 40, 50 + Lane, 0, Red, 22);
        at.Lights(Middle - 26, 72, lit);
    });

    /// <summary>It became red when the car was already on the junction.</summary>
    public static readonly Artwork LateRed = Junction(at =>
    {
        at.StopLine(Middle - 22, 50, 16);
        at.Car(Middle, 50 + Lane, 0, Red, 22);
        at.Lights(Middle - 26, 72);
    });

    public static readonly Artwork SideRoad = Junction(at =>
    {
        at.Sign(TrafficSign.GiveWay, Middle + 24, 76, 13);
        at.Sign(TrafficSign.Priority, Middle - 40, 76, 13);
        at.Car(Middle - 42, 50 + Lane, 0, Red, 20);
        at.Car(Middle + Lane, 84, -90, Blue, 20);
    }, isSideRoad: true);

    public static readonly Artwork StopRoad = Junction(at =>
    {
        at.Sign(TrafficSign.Stop, Middle + 24, 76, 13);
        at.Car(Middle + 44, 50 - Lane, 180, Yellow, 20);
        at.Car(Middle + Lane, 84, -90, Red, 20);
    }, isSideRoad: true);

    public static readonly Artwork EmptyStop = Junction(at =>
    {
        at.Sign(TrafficSign.Stop, Middle + 24, 76, 13);
        at.Car(Middle + Lane, 84, -90, Red, 20);
    }, isSideRoad: true);

    public static readonly Artwork TwoWait = Junction(at =>
    {
        at.Sign(TrafficSign.GiveWay, Middle + 24, 78, 12);
        at.Sign(TrafficSign.GiveWay, Middle - 24, 22, 12);
        at.Car(Middle - 44, 50 + Lane, 0, Yellow, 20);
        at.Car(Middle + Lane, 84, -90, Blue, 20);
        at.Car(Middle - Lane, 16, 90, Red, 20);
    });

    public static readonly Artwork Roundabout = Town(at =>
    {
        at.Road("M-90 50H230", 26);
        at.Road($"M{Middle} -10V110", 26);
        at.Roundabout(Middle, 50);
        at.Car(Middle + 14, 71, -20, Blue, 18);
        at.Car(Middle + 52, 43, 180, Red, 18);
        at.Sign(TrafficSign.Roundabout, Middle + 46, 24, 13);
    });

    /// <param name="turn">Where the car wants to go: -1 for left, 0 for straight on, 1 for right.</param>
    public static Artwork Turning(int turn) => Junction(at =>
    {
        at.Car(Middle + Lane, 84, -90, Red, 20);
        if (turn > 0) at.Way($"M{Middle + Lane} 70Q{Middle + Lane} 58 {Middle + 24} 58H{Middle + 36}", Middle + 38, 58, 0);
        else if (turn < 0) at.Way($"M{Middle + Lane} 70Q{Middle + Lane} 42 {Middle - 20} 42H{Middle - 34}", Middle - 36, 42, 180);
        else at.Way($"M{Middle + Lane} 70V22", Middle + Lane, 20, -90);
    });

    /// <param name="way">-1 to the left, 1 to the right.</param>
    public static Artwork Moving(int way) => Wide(at =>
    {
        float from = way < 0 ? 72 : 57, to = way < 0 ? 57 : 72;
        at.Car(Middle - 34, from, 0, Red, 20);
        at.Way($"M{Middle - 20} {from}C{Middle} {from} {Middle} {to} {Middle + 22} {to}", Middle + 24, to, 0);
    });

    public static readonly Artwork OneIsWrong = Town(at =>
    {
        at.Road("M-90 50H230", 34);
        at.Car(Middle - 40, 50 + Lane, 0, Blue, 20);
        at.Car(Middle + 2, 50 + Lane, 180, Red, 20);
        at.Car(Middle + 38, 50 - Lane, 180, Yellow, 20);
    });

    public static readonly Artwork Overtaking = Town(at =>
    {
        at.Road("M-90 50H230", 34);
        at.Car(Middle - 34, 50 + Lane, 0, Red, 20);
        at.Car(Middle, 50 + Lane, 0, Grey, 20);
        at.Car(Middle + 54, 50 - Lane, 180, Blue, 20);
        at.Way($"M{Middle - 22} 56C{Middle - 14} 42 {Middle - 8} 42 {Middle + 12} 42", Middle + 14, 42, 0);
    });

    public static readonly Artwork FreeRoad = Town(at =>
    {
        at.Road("M-90 50H230", 34);
        at.Car(Middle - 34, 50 + Lane, 0, Red, 20);
        at.Car(Middle, 50 + Lane, 0, Grey, 20);
        at.Way($"M{Middle - 22} 56C{Middle - 14} 42 {Middle - 8} 42 {Middle + 12} 42", Middle + 14, 42, 0);
    });

    public static readonly Artwork Zebra = Town(at =>
    {
        at.Road("M-90 50H230", 34);
        at.Zebra(Middle + 6, 36, 30);
        at.Walker(Middle + 9, 44, Yellow);
        at.Walker(Middle + 10, 30, Grey);
        at.Car(Middle - 30, 50 + Lane, 0, Red, 20);
    });

    public static readonly Artwork Jam = Junction(at =>
    {
        at.Zebra(Middle - 26, 36, 30);
        at.Car(Middle + 34, 50 + Lane, 0, Grey, 20);
        at.Car(Middle + 58, 50 + Lane, 0, Blue, 20);
        at.Car(Middle - 44, 50 + Lane, 0, Red, 20);
        at.Lights(Middle - 32, 74, 2);
    });

    public static readonly Artwork OnZebra = Junction(at =>
    {
        at.Zebra(Middle - 26, 36, 30);
        at.Car(Middle - 22, 50 + Lane, 0, Red, 20);
        at.Car(Middle - 52, 50 + Lane, 0, Blue, 20);
        at.Walker(Middle - 22, 32, Yellow);
        at.Lights(Middle - 32, 74);
    });

    public static readonly Artwork Bays = Town(at =>
    {
        for (int i = -3; i < 9; i++) at.Bay(10 + i * 22, 12, free: false);
        at.Car(43, 30, 90, Blue, 25);
        at.Car(76, 32, 78, Red, 25);
        at.Car(109, 30, 90, Yellow, 25);
    });

    public static readonly Artwork Following = Town(at =>
    {
        at.Road("M-90 50H230", 34);
        at.Car(Middle - 26, 50 + Lane, 0, Red, 20);
        at.Car(Middle - 3, 50 + Lane, 0, Grey, 20);
    });

    public static readonly Artwork OneWayStreet = Town(at =>
    {
        at.Road("M-90 50H230", 34, dashes: false);
        at.Sign(TrafficSign.NoEntry, Middle + 18, 78, 15);
        at.Car(Middle - 30, 50 + Lane, 0, Red, 20);
    });

    public static readonly Artwork Children = Town(at =>
    {
        at.Road("M-90 50H230", 34);
        at.Sign(TrafficSign.Children, Middle - 4, 80, 17);
        at.Walker(Middle + 28, 28, Yellow);
        at.Walker(Middle + 34, 26, Blue);
        at.Car(Middle - 40, 50 + Lane, 0, Red, 20);
    });

    public static readonly Artwork Bend = Town(at =>
    {
        at.Road("M-60 76H60Q120 76 120 -20", 30);
        at.Sign(TrafficSign.Bend, 64, 44, 17);
        at.Car(18, 83, 0, Red, 20);
    });
}
