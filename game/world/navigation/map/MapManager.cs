using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where a scene's map lies, and how much of it is seen at once.</summary>
public readonly record struct MapTransformProperties(Vector2 Centre, Vector2 Size)
{
    const float Margin = 1.04f;

    /// <summary>Half the height of the whole map.</summary>
    public float CameraSize => Size.Y / 2 * Margin;

    public static MapTransformProperties Of(Bounds region) => new((region.Low + region.High) / 2, region.High - region.Low);
}

/// <summary>The map of the playing scene, drawn once for the minimap and the open map.</summary>
public sealed class MapManager(Task<Chart> drawing) : SingletonBehaviour<MapManager>
{
    /// <summary>None until it is drawn.</summary>
    public Chart? Picture => drawing.IsCompletedSuccessfully ? drawing.Result : null;

    public static MapTransformProperties Place => MapTransformProperties.Of(
        MapSideChanges.Instance?.Shown ?? WorldMap.Instance?.Region ?? new(new(-500), new(500)));
}
