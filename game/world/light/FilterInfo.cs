namespace Quarv;

/// <summary>The colour look that the player chose for a map.</summary>
public sealed class FilterInfo
{
    public const string None = "No Filter";

    public string filterName = "";
    public float intensity;
}
