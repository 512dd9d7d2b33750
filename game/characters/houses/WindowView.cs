using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What lies behind the windows of a room: the street before its door, in this hour's light and weather.</summary>
public static class WindowView
{
    public const float Fov = 62, Aspect = 3;

    const int High = 480;

    /// <summary>So far before the door, and so high over its step, nobody who waits there is in the way.</summary>
    static readonly Vector3 eye = new(0, 1.8f, 1.2f);

    /// <summary>None until somebody has gone through a door.</summary>
    public static Pixels? Street { get; private set; }

    /// <summary>The light out there.</summary>
    public static Look Light { get; private set; } = Look.Day;

    public static void Take(Pose door)
    {
        Light = WorldPicture.Look;
        var place = Scenes.Active.Add("Window");
        place.WorldPose = door.Outward(Pose.Identity with { Position = eye });
        Street = WorldPicture.Take(place.Add(new Camera { Fov = Fov, Enabled = false }), (int)(High * Aspect), High, asIs: true);
        place.Destroy();
    }

    public static void Forget() => Street = null;
}
