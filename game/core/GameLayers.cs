using Quarv.Engine;

namespace Quarv;

/// <summary>The layers of scene objects by number and name; cameras, lights and rays choose by them.</summary>
public static class GameLayers
{
    /// <summary>Buildings, and the player's car.</summary>
    public const int Solid = 8;

    /// <summary>The ground of all maps.</summary>
    public const int Road = 9;
    public const int Cars = 13;
    public const int Traffic = 14;

    /// <summary>The view of whoever pulls one goes through it.</summary>
    public const int Trailers = 18;

    /// <summary>Triggers that only the detectors on the player's car meet.</summary>
    public const int Footpaths = 16, Crowds = 17;

    /// <summary>No load bumps against them, but the view stays below.</summary>
    public const int Roofs = 19;

    public static void Define()
    {
        Layers.Define(1, "TransparentFX");
        Layers.Define(2, "Ignore Raycast", seen: false);
        Layers.Define(Solid, "Binalar");
        Layers.Define(Road, "Road");
        Layers.Define(10, "Decal");
        Layers.Define(11, "Puddles");
        Layers.Define(12, "DayElements");
        Layers.Define(Cars, "CAR");
        Layers.Define(Traffic, "trafficcars");
        Layers.Define(15, "AtolyeZemin");
        Layers.Define(Trailers, "Trailers");
        Alone(Footpaths, "Footpaths");
        Alone(Crowds, "Crowds");
        Alone(Roofs, "Roofs", seen: true);
    }

    static void Alone(int layer, string name, bool seen = false)
    {
        Layers.Define(layer, name, seen);
        for (int other = 0; other < 32; other++) Layers.SetMeeting(layer, other, other == layer);
    }
}
