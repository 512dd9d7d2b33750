using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Shows the driver what lies behind his car.</summary>
/// <param name="tail">Metres from the mirror to the end of the car, which is left out.</param>
sealed class InnerMirror(float tail) : Component
{
    const int LeastQuality = 2;
    const float Wide = 0.207f, High = 0.044f, BeforeGlass = 0.0220f;

    readonly RenderTarget target = new(376, 80);
    Camera camera = null!;
    Sprite glass = null!;

    protected override void OnCreated()
    {
        glass = Object.AddChild("Glass").Add(new Sprite { Seen = target, Size = new(-Wide, High), FacesCamera = false });
        glass.Object.LocalPosition = new(0, 0, -BeforeGlass);
        camera = Object.AddChild("Eye").Add(new Camera { Target = target, Fov = 11, Near = tail, Order = -1 });
    }

    protected override void OnFrame()
    {
        glass.Enabled = camera.Enabled = WorldPicture.Quality >= LeastQuality;
        camera.Object.Rotation = Object.Parent!.Rotation * Euler.ToRotation(new(2, 180, 0));
    }

    protected override void OnDestroyed() => target.Free();
}
