using Quarv.Engine;

namespace Quarv;

/// <summary>How large the arrow of a car is on the maps.</summary>
public sealed class FixMainMapIndicatorScale : Component
{
    public MapArrow? mainMapIndicator { get => field.Live(); set; }

    public void ChanegeMainMapIndicatorScale(float val) => mainMapIndicator?.Size = val;
}
