using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Nine roads at nine hours; one that fits hangs over each load.</summary>
static class LoadingPictures
{
    static readonly Hour
        dusk = new(0x1B2350, 0x7A3F77, 0xFF9A5C, 0xFFB457, 0x2B2350, 0x2A2335, 0x1C1C2C, 0.75f),
        night = new(0x050915, 0x0D1B3E, 0x27457F, 0xCFE0FF, 0x0B1530, 0x0A1020, 0x0B0E1A, 1),
        dawn = new(0x34538F, 0x93A9D2, 0xF7C9B4, 0xFFE6B8, 0x2F4C7C, 0x3A5348, 0x2A3140, 0.1f),
        noon = new(0x1E62B4, 0x6FB4E6, 0xFBE3B5, 0xFFF2C9, 0xB4683C, 0xC98A4B, 0x4A4650, 0),
        day = new(0x2A68B0, 0x7FB8E2, 0xE4EEF4, 0xFFF6DC, 0x5E7FA6, 0x8C9098, 0x474A54, 0.05f),
        summer = new(0x2A6CB4, 0x86BEE6, 0xF2EFD8, 0xFFF4D0, 0x4E7C58, 0x6F9446, 0x50525A, 0),
        winter = new(0x1A2747, 0x4B6490, 0xB9CBE4, 0xE8F1FF, 0x6B82A8, 0xB9C8DE, 0x394356, 0.55f),
        storm = new(0x101726, 0x27364C, 0x5A7186, 0xB8C8D4, 0x1C2836, 0x18222C, 0x161D27, 0.8f),
        tunnel = new(0x0A0C12, 0x1A1510, 0x5A3A16, 0xFFC774, 0x241A10, 0x1A150F, 0x17151A, 1);

    public static void Fill()
    {
        Add("loadingscreen", Coast);
        Add("loadingscreen_4", Downtown);
        Add("loadingscreen_7", Pass);
        Add("loadingscreen_12", Desert);
        Add("loadingscreen_14", Snow);
        Add("loadingscreen_16", Tunnel);
        Add("loadingscreen_19", Rain);
        Add("loadingscreen_20", TownByDay);
        Add("loadingscreen_21", Meadows);
    }

    static void Add(string name, Action<SKCanvas, int, int> paint) =>
        Assets.Add("Sprites/Common/" + name, () => new Artwork(paint) { IsLarge = true, HasSketch = true });

    static void Coast(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, dusk, -0.0009f);
        view.Clouds(4, 1);
        view.Sun(-34, 41, 4.2f);
        view.City(12, 8, 88, 17);
        view.Sea(-34, -1);
        view.Road(0.35f);
        view.Rail(-6.9f);
        view.Palms(8.4f);
        view.Car(-1.9f, 34, 0xE8ECF4);
        view.Car(1.9f, 5.9f, 0xD81E4E);
    }

    static void Downtown(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, night);
        view.Stars(170);
        view.Sun(46, 12, 2.2f);
        view.City(3, -92, 92, 34);
        view.Road(0.8f);
        view.Lamps(-7.2f);
        view.Lamps(7.2f);
        view.Car(-1.9f, 21, 0xF2B52B);
        view.Car(1.9f, 46, 0x35B6B0);
        view.Car(1.9f, 5.9f, 0x2457E6);
    }

    static void TownByDay(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, day, 0.0005f);
        view.Sun(38, 9, 2.4f);
        view.Clouds(6, 0.9f);
        view.City(5, -96, 96, 32);
        view.Road();
        view.Lamps(-7.2f);
        view.Lamps(7.2f);
        view.Car(-1.9f, 24, 0xE8ECF4);
        view.Car(1.9f, 52, 0xC23A2E);
        view.Car(1.9f, 5.9f, 0xF2A81E);
    }

    static void Meadows(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, summer, -0.0013f);
        view.Sun(-42, 12, 2.6f);
        view.Clouds(3, 1);
        view.Hills(52, 15, 4);
        view.Road();
        view.Firs(19);
        view.Car(-1.9f, 38, 0xE8E2D2);
        view.Car(1.9f, 5.9f, 0x1F7A5A);
    }

    static void Pass(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, dawn, 0.0016f);
        view.Sun(24, 33, 3);
        view.Clouds(9, 0.8f);
        view.Hills(21, 26, 4);
        view.Road();
        view.Firs(-11);
        view.Firs(12);
        view.Rail(6.9f);
        view.Car(1.9f, 5.9f, 0xF28A1E);
    }

    static void Desert(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, noon);
        view.Clouds(2, 0.5f);
        view.Sun(-30, 15, 3.4f);
        view.Hills(40, 13, 3);
        view.Road();
        view.Car(-1.9f, 60, 0xFFFFFF);
        view.Car(1.9f, 5.9f, 0x1B9AA8);
    }

    static void Snow(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, winter, -0.0006f);
        view.Hills(60, 22, 3, snow: true);
        view.Road(0.25f);
        view.Firs(-10, snow: 1);
        view.Firs(10, snow: 1);
        view.Lamps(7.6f);
        view.Car(1.9f, 5.9f, 0xB3122E);
        view.Fall(420, 0.01f, 0.01f, 190);
    }

    static void Tunnel(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, tunnel, 0.0007f);
        view.Tunnel(0x6E4A22);
        view.Road(0.7f);
        view.Car(-1.9f, 28, 0xD7DCE6);
        view.Car(1.9f, 5.9f, 0x20242F);
    }

    static void Rain(SKCanvas canvas, int w, int h)
    {
        var view = new RoadView(canvas, w, h, storm);
        view.Clouds(7, 0.7f);
        view.City(31, -90, 40, 20);
        view.Road(1);
        view.Lamps(-7.2f, 0xBFE0FF);
        view.Car(-1.9f, 25, 0x2B3242);
        view.Car(1.9f, 5.9f, 0x6B2BE0);
        view.Fall(700, 6, -1.2f, 46);
    }
}
