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

/// <summary>The map of the playing scene, drawn once for the minimap and the open map, and once more when snow comes or goes.</summary>
public sealed class MapManager(Func<bool, Task<Chart>> draw) : SingletonBehaviour<MapManager>
{
    // Begun while the world opens.
    Task<Chart>? white = WinterSeasonController.FallsNow ? draw(true) : null, bare = WinterSeasonController.FallsNow ? null : draw(false);
    Chart? shown;

    /// <summary>None until it is drawn; when snow comes or goes, the one before stays until then.</summary>
    public Chart? Picture
    {
        get
        {
            var drawing = WorldPicture.Snow > 0 ? white ??= draw(true) : bare ??= draw(false);
            return shown = drawing.IsCompletedSuccessfully ? drawing.Result : shown;
        }
    }

    /// <summary>Snow may come while no map is seen; the next one shall be drawn by then.</summary>
    protected override void OnFrame() => _ = Picture;

    public static MapTransformProperties Place => MapTransformProperties.Of(
        MapSideChanges.Instance?.Shown ?? WorldMap.Instance?.Region ?? new(new(-500), new(500)));
}
