using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Darkens the paint of a car that is dirty.</summary>
public sealed class CarDirtController : Component
{
    const int Paint = 0;
    const float Darkest = 0.6f;

    Vector3 clean;
    float shown;

    public required Visible carRenderer { get; init; }

    /// <summary>0 for a clean car, 1 for one that is dirty all over.</summary>
    public float dirtAmount { get; set; }

    protected override void OnStarted() => clean = carRenderer.Finishes?.Of(Paint).Colour ?? default;

    protected override void OnFrame()
    {
        float dirt = Math.Clamp(dirtAmount, 0, 1);
        if (dirt == shown) return;
        shown = dirt;
        carRenderer.Finishes?.Paint(Paint, clean * (1 - Darkest * dirt));
    }
}
