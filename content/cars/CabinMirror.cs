using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>How large its glass is and how far before the middle it lies; where it looks, how high it sees in degrees, what it leaves out, and how many points a metre of it has.</summary>
sealed record MirrorGlass(Vector2 Size, float Before, Vector3 Looks, float Fov, float Near, float Sharp = 1820);

/// <summary>Shows the driver what lies behind his car.</summary>
sealed class CabinMirror(MirrorGlass glass) : Component
{
    static CabinMirror? last { get => field.Live(); set; }

    /// <summary>The driver looks into the mirrors of his car, so no other picture needs to show the same.</summary>
    public static bool IsSeen => last is { Object.Shown: true, seen.Enabled: true };

    const int LeastQuality = 2;

    readonly RenderTarget target = new((int)(glass.Size.X * glass.Sharp), (int)(glass.Size.Y * glass.Sharp));
    Camera camera = null!;
    Sprite seen = null!;

    protected override void OnCreated()
    {
        seen = Object.AddChild("Glass").Add(new Sprite { Seen = target, Size = new(-glass.Size.X, glass.Size.Y), FacesCamera = false });
        seen.Object.LocalPosition = new(0, 0, -glass.Before);
        camera = Object.AddChild("Eye").Add(new Camera { Target = target, Fov = glass.Fov, Near = glass.Near, Order = -1 });
    }

    protected override void OnEnabled() => last = this;

    protected override void OnFrame()
    {
        seen.Enabled = camera.Enabled = WorldPicture.Quality >= LeastQuality;
        camera.Object.Rotation = Object.Parent!.Rotation * Euler.ToRotation(glass.Looks);
    }

    protected override void OnDestroyed() => target.Free();
}
