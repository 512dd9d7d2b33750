namespace Quarv.Engine;

/// <summary>Lengths between things, in design units: the window is always 1080 of them high. The theme sets them.</summary>
public static class Space
{
    public static float XS { get; set; }
    public static float S { get; set; }
    public static float M { get; set; }
    public static float L { get; set; }
    public static float XL { get; set; }

    /// <summary>From the window's edge to the first group.</summary>
    public static float Edge { get; set; }
}

public static class Corner
{
    /// <summary>As round as the shape allows.</summary>
    public const float Round = 999;

    public static float S { get; set; }
    public static float M { get; set; }
    public static float L { get; set; }
}

/// <summary>Seconds that movements take.</summary>
public static class Pace
{
    /// <summary>An answer to the hand.</summary>
    public static float Touch { get; set; } = 0.1f;
    public static float Move { get; set; } = 0.1f;
    public static float Arrive { get; set; } = 0.1f;

    /// <summary>Between groups that arrive one after another.</summary>
    public static float Stagger { get; set; }
}
