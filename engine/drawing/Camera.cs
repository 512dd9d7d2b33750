using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// Looks along its object's z. Cameras are drawn by rising order, each into its target or, without one, into the window.
public class Camera : Component
{
    /// Degrees from the upper to the lower edge.
    public float Fov { get; set; } = 58;

    /// Half the height of the picture in metres when the camera draws without perspective, as the minimap's does.
    public float? FlatHalf { get; set; }

    public int Order { get; set; }

    /// Layers that are drawn; all when none is named.
    public string[]? Mask { get; set; }

    public RenderTexture2D? Target { get; set; }

    public Sight Sight
    {
        get
        {
            var pose = Object.DrawnPose;
            return new(pose.Position, pose.Position + Vector3.Transform(Vector3.UnitZ, pose.Rotation), Fov, Vector3.Transform(Vector3.UnitY, pose.Rotation));
        }
    }
}
