using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public partial class VHC_AICarController
{
    const float ByItself = 0.5f, Slope = 0.7f;

    public int wideRayLength = 20, tightRayLength = 20, sideRayLength = 3;
    public uint obstacleLayers = Layers.Visible;

    /// <summary>What the rays add to the steering; beyond a half they steer alone.</summary>
    public float rayInput;
    public bool raycasting, ignoreWaypointNow;

    /// <summary>Feels for what stands in the way: ahead, to both sides, and beside the car.</summary>
    void FixedRaycasts()
    {
        var pose = Object.WorldPose;
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, pose.Rotation), right = Vector3.Transform(Vector3.UnitX, pose.Rotation);
        var from = pose.Position + forward * FrontAxle;
        raycasting = false;
        rayInput = Side(25, wideRayLength, 0.5f) + Side(7, tightRayLength, 1) + Side(90, sideRayLength, 1);
        ignoreWaypointNow = MathF.Abs(rayInput) > ByItself;

        // The one to the right steers left.
        float Side(float angle, float length, float weight)
        {
            (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
            return weight * (Near(from, forward * cos - right * sin, length) - Near(from, forward * cos + right * sin, length));
        }
    }

    /// <summary>From 0 for nothing within the length of the ray to 1 for what touches the car.</summary>
    float Near(Vector3 from, Vector3 way, float length)
    {
        // A road that climbs is no obstacle.
        if (!Physics.Ray(from, way, out var hit, length, obstacleLayers, except: rigid) || hit.Normal.Y > Slope) return 0;
        float blocks = navigator.Blocks(hit.Point);
        if (blocks == 0) return 0;
        raycasting = true;
        return blocks * (1 - Math.Clamp(hit.Distance / length, 0, 1));
    }
}
