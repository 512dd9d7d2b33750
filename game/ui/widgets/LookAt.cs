using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Turns a sign in the world towards the camera that the player sees through.</summary>
public sealed class LookAt : Component
{
    bool _notParkingRace;

    public SceneObject? Target { get => field.Live(); set; }

    /// <summary>Follows the garage's camera.</summary>
    public bool isAllCars { get; set; }

    /// <summary>Mirrored, for signs that are read from behind.</summary>
    public bool reverseX { get; set; }

    /// <summary>Named when the car's own camera is meant rather than the first one.</summary>
    public Type? targetType { get; set; }

    protected override void OnCreated()
    {
        _notParkingRace = ModeManager.Played != ModeManager.Parking;
        if (isAllCars)
        {
            Target = GarageManager.Instance?.carUIManager?.allCarsCamera;
            return;
        }
        if (_notParkingRace)
        {
            if (targetType is not null) Target = Scenes.Find<VHC_Camera>()?.Object;
            Target ??= Scenes.Find<Camera>()?.Object;
        }
        if (reverseX) Object.LocalScale *= new Vector3(-1, 1, 1);
    }

    protected override void OnFrame()
    {
        // Here the player changes between cameras.
        if (!_notParkingRace && !isAllCars) Target = VHC_SceneManager.Instance?.mainCamera?.Object ?? Target;
        if (Target is { } target) Object.Rotation = Euler.Along(target.Position - Object.Position);
    }
}

/// <summary>The same for a camera of one's choice; each axis can be kept as it is.</summary>
public sealed class LookAtFreeTarget : Component
{
    /// <summary>The minimap looks from above: nothing turns to it.</summary>
    const string mmc = "MiniMapCamera";

    public SceneObject? Target { get => field.Live(); set; }
    public bool LockX { get; set; }
    public bool LockY { get; set; }
    public bool LockZ { get; set; }

    /// <summary>Looks for the target by its name.</summary>
    public bool prm { get; set; }
    public string NameToFound { get; set; } = "Camera_allcars";
    public bool reverseX { get; set; }

    protected override void OnCreated()
    {
        Target ??= Scenes.Find<Camera>()?.Object;
        if (prm) Target = Scenes.FindObject(NameToFound);
        if (reverseX) Object.LocalScale *= new Vector3(-1, 1, 1);
    }

    protected override void OnFrame()
    {
        if (Target is not { } target || target.Name == mmc) return;
        var (way, now) = (target.Position - Object.Position, Vector3.Transform(Vector3.UnitZ, Object.Rotation));
        Object.Rotation = Euler.Along(new(LockX ? now.X : way.X, LockY ? now.Y : way.Y, LockZ ? now.Z : way.Z));
    }
}
