using System.Numerics;

namespace Quarv;

/// <summary>Where the player put one control of the driving display.</summary>
public sealed class UIPropertyInfo
{
    public Vector3 uiAnchoredPosition, uiScale;
    public float uiTransparentVal;
    public bool uiIsActive;
}
