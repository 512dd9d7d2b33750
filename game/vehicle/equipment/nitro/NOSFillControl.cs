using Quarv.Engine;

namespace Quarv;

/// <summary>A second bar, round the nitro button: it breathes out while it fills and in while it empties.</summary>
public sealed class NOSFillControl : Component
{
    public float tempMaxAmount = 0.75f, maxSize = 100, tempmaxSize = 100, speedSizeDelta = 1;
    public bool isActive;

    /// <summary>Of the ring, and its part of a whole turn.</summary>
    public float Scale { get; private set; } = 1;
    public float fillImage { get; private set; }

    float barTemp;

    public void StartUI() => barTemp = fillImage;

    protected override void OnFrame()
    {
        if (!isActive) return;
        fillImage = tempmaxSize > 0 ? tempMaxAmount * maxSize / tempmaxSize : 0;
        // At rest it finds back to its own size.
        float wanted = fillImage > barTemp ? 1.1f : fillImage < barTemp ? 0.9f : 1;
        Scale = float.Lerp(Scale, wanted, Math.Clamp(speedSizeDelta * 6 * Clock.Delta, 0, 1));
        barTemp = fillImage;
    }
}
