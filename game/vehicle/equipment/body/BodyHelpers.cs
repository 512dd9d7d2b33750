using Quarv.Engine;

namespace Quarv;

/// <summary>The switch that shows or hides the driver figure.</summary>
public sealed class DriverController : Component
{
    public void SendDriver() => ThisPlayer.Car?.Object.Get<CarBodyController>()?.ChangedDriver();
}

/// <summary>Puts a part of a body on a layer of its own. What is drawn on the cars of others stays on the usual one.</summary>
public sealed class CarChangeLayer : Component
{
    const string Decal = "Decal";

    public required string layerName { get; init; }
    public int layerMask;

    protected override void OnCreated()
    {
        bool others = !Rooms.Owns(Object) || Object.GetAbove<MaterialLoader>() is { isRacingBotCar: true };
        layerMask = Layers.Number(layerName);
        Object.Layer = layerName == Decal && others ? 0 : layerMask;
    }
}

/// <summary>Where two flames or jets begin.</summary>
public sealed class ExtFireform : Component
{
    public required SceneObject transform1 { get; init; }
    public required SceneObject transform2 { get; init; }
    public Particles[] psObjects = [];
}
