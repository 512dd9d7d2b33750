using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The street as one sees it from a door, and along the house to both sides.</summary>
public sealed record StreetView(Pixels Ahead, Pixels Left, Pixels Right);

/// <summary>What lies behind the windows of a room: the street before its door, in this hour's light and weather.</summary>
public static class WindowView
{
    public const float Fov = 62, Aspect = 3;

    const int High = 480;

    /// <summary>So far before the door, and so high over its step, nobody who waits there is in the way.</summary>
    static readonly Vector3 eye = new(0, 1.8f, 1.2f);

    /// <summary>None until somebody has gone through a door.</summary>
    public static StreetView? Street { get; private set; }

    /// <summary>The light out there.</summary>
    public static Look Light { get; private set; } = Look.Day;

    public static void Take(Pose door)
    {
        Light = WorldPicture.Look;
        var place = Scenes.Active.Add("Window");
        place.WorldPose = door.Outward(Pose.Identity with { Position = eye });
        var camera = place.Add(new Camera { Fov = Fov, Enabled = false });
        var ahead = WorldPicture.Take(camera, (int)(High * Aspect), High, asIs: true);
        // These stand at right angles to the first, and end where it ends.
        camera.Fov = 2 * MathF.Atan(1 / Aspect) * 180 / MathF.PI;
        Street = ahead is not null && Aside(-90) is { } left && Aside(90) is { } right ? new(ahead, left, right) : null;
        place.Destroy();

        Pixels? Aside(float turn)
        {
            place.WorldPose = door.Outward(new(eye, Euler.ToRotation(new(0, turn, 0)), Vector3.One));
            return WorldPicture.Take(camera, (int)(High / MathF.Tan(Fov / 2 * MathF.PI / 180)), High, asIs: true);
        }
    }

    public static void Forget() => Street = null;
}
