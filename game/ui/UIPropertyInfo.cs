using System.Numerics;

namespace Quarv;

/// Where the player put one control of the driving display.
public sealed class UIPropertyInfo
{
    public Vector3 uiAnchoredPosition, uiScale;
    public float uiTransparentVal;
    public bool uiIsActive;
}
