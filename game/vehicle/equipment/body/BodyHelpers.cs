using Quarv.Engine;

namespace Quarv;

/// The switch that shows or hides the driver figure.
public sealed class DriverController : Component
{
    public void SendDriver() => VHC_SceneManager.Instance?.activePlayerVehicle?.Object.Get<CarBodyController>()?.ChangedDriver();
}

/// Puts a part of a body on a layer of its own. What is drawn on the cars of others stays on the usual one.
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

/// Where two flames or jets begin.
public sealed class ExtFireform : Component
{
    public required SceneObject transform1 { get; init; }
    public required SceneObject transform2 { get; init; }
    public Particles[] psObjects = [];
}
