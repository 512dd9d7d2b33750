namespace Quarv;

/// The colour look that the player chose for a map.
public sealed class FilterInfo
{
    public string filterName = "";
    public float intensity;
}
