using Quarv.Engine;

namespace Quarv;

/// The layers of scene objects by number and name; cameras, lights and rays choose by them.
public static class GameLayers
{
    /// Buildings, and the player's car.
    public const int Solid = 8;
    public const int Cars = 13;

    public static void Define()
    {
        Layers.Define(2, "Ignore Raycast", seen: false);
        Layers.Define(Solid, "Binalar");
        Layers.Define(9, "Road");
        Layers.Define(10, "Decal");
        Layers.Define(11, "Puddles");
        Layers.Define(12, "DayElements");
        Layers.Define(Cars, "Cars");
        Layers.Define(14, "trafficcars");
        Layers.Define(15, "AtolyeZemin");
    }
}
