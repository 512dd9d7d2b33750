namespace Quarv.Engine;

/// <summary>The drawings that the engine's own widgets need. The theme hands them over.</summary>
public static class Signs
{
    static readonly Icon none = new();

    public static Icon Back { get; set; } = none;
    public static Icon Next { get; set; } = none;
    public static Icon Up { get; set; } = none;
    public static Icon Down { get; set; } = none;
    public static Icon Check { get; set; } = none;
}
