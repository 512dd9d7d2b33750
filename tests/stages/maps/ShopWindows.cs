/*
 * Views shop fronts from the road's edge near named crossings; the night stage repeats the same
 * views in another scene.
 */
using System.Numerics;

namespace Quarv.Stages;

/// <summary>Fronts from the pavement: rooms, curtains and goods behind the panes.</summary>
class ShopWindows : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        Beside("shops", "Grand Avenue", "Grand Avenue & Mercato Street", 26, 1.7f, 1.9f);
        Beside("window", "Grand Avenue", "Grand Avenue & Mercato Street", 17, 1.7f, 1.6f);
        Beside("floors", "Museum Street", "Vine Avenue & Museum Street", 40, 4, 7);
        Beside("offices", "Place Street", "Mercato Street & Place Street", 51.5f, 2, 9);
    }

    /// <summary>From the kerb to the fronts ahead on the right.</summary>
    void Beside(string name, string street, string node, float before, float tall, float up)
    {
        // Both names must match the map exactly, or First throws.
        var arm = Map.Layout.Approaches.First(arm => arm.Node.Name == node && arm.Strip.Edge.Street == street);
        // Sideways distance counts from the edge of the road: -1 is a metre inside it, 4 is beyond
        // it. With before at 26, the eye stands 26 from the crossing and looks at 21.
        Vector3 At(float metres, float beside) => Map.Layout.On(arm.Strip, arm.Before(metres), arm.Way * (arm.Strip.HalfWidth + beside));
        View(name, At(before, -1) + Vector3.UnitY * tall, At(before - 5, 4) + Vector3.UnitY * up);
    }
}

sealed class ShopWindowsAtNight : ShopWindows
{
    protected override string Scene => Constants.MultiplayerSceneNight;
}
