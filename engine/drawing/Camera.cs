using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// Looks along its object's z. Cameras are drawn by rising order, each into its target or, without one, into the window.
public class Camera : ShownComponent<Camera>
{
    /// Degrees from the upper to the lower edge.
    public float Fov { get; set; } = 58;

    /// Half the height of the picture in metres when the camera draws without perspective, as the minimap's does.
    public float? FlatHalf { get; set; }

    /// Metres before which nothing is drawn: less for an eye inside a car.
    public float Near { get; set; } = 0.3f;

    /// Metres from which things that can move are left out; ground, houses and sky are seen however far they are.
    public float Far { get; set; } = float.MaxValue;

    public int Order { get; set; }

    /// Layers that are drawn; all when none is named.
    public string[]? Mask { get; set; }

    public RenderTarget? Target { get; set; }

    /// Adds a layer to the picture or takes it away.
    public void Show(string layer, bool shown)
    {
        IEnumerable<string> now = Mask ?? Enumerable.Range(0, 32).Select(Layers.Name).OfType<string>();
        Mask = [.. now.Where(name => name != layer), .. shown ? [layer] : Array.Empty<string>()];
    }

    public Sight Sight
    {
        get
        {
            var pose = Object.DrawnPose;
            return new(pose.Position, pose.Position + Vector3.Transform(Vector3.UnitZ, pose.Rotation), Fov, Vector3.Transform(Vector3.UnitY, pose.Rotation));
        }
    }
}
