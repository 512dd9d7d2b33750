using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Looks down on the map from behind the player's car and turns with it. It only follows the car, so it outlives every one.</summary>
public sealed class MiniMapCamera : SingletonBehaviour<MiniMapCamera>
{
    /// <summary>Degrees from the upper to the lower edge of what it sees.</summary>
    public float Fov = 68;

    /// <summary>Where it stands and looks, seen from the car.</summary>
    public Vector3 localPos = new(0, 107, -90), localRot = new(50, 0, 0);

    public Template? carIconBlueprint;

    public SceneObject? Target { get => field.Live(); private set; }
    SceneObject? icon { get => field.Live(); set; }

    public Sight Sight => new(Object.Position, Object.Position + Object.Forward, Fov, Vector3.Transform(Vector3.UnitY, Object.Rotation));

    /// <summary>Gives a car its arrow on the map, and follows it from now on.</summary>
    public void CreateMinimapIcon(SceneObject t)
    {
        Log.Info("Minimap icon created");
        icon = carIconBlueprint?.Create(t, icon => icon.Get<MapArrow>()?.IsOwn = true);
        Target = t;
    }

    protected override void OnLateFrame()
    {
        if (Target is not { } car) return;
        Object.WorldPose = AbovePlayer(car).Outward(new(localPos, Euler.ToRotation(localRot), Vector3.One));
        // Whoever gets out takes his arrow along.
        if (icon is { } arrow && ThisPlayer.Place is { } place && arrow.Parent != place) arrow.MoveTo(place, keepWorldPose: false);
    }

    /// <summary>On foot the map turns with the view: he himself turns too fast.</summary>
    public static Pose AbovePlayer(SceneObject car)
    {
        if (!ThisPlayer.IsOut || ThisPlayer.Place is not { } place) return Above(car);
        return DriverMovementSystem.instance is { isPassenger: false } feet
            ? new(place.DrawnPose.Position with { Y = 0 }, Euler.ToRotation(new(0, feet.View.Yaw, 0)), Vector3.One) : Above(place);
    }

    /// <summary>Hills and bumps do not shake the map.</summary>
    public static Pose Above(SceneObject car)
    {
        var pose = car.DrawnPose;
        return new(pose.Position with { Y = 0 }, Euler.Along(pose.Forward with { Y = 0 }), Vector3.One);
    }
}
