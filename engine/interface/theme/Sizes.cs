namespace Quarv.Engine;

/// Lengths between things, in design units: the window is always 1080 of them high. The theme sets them.
public static class Space
{
    public static float XS { get; set; }
    public static float S { get; set; }
    public static float M { get; set; }
    public static float L { get; set; }
    public static float XL { get; set; }

    /// From the window's edge to the first group.
    public static float Edge { get; set; }
}

public static class Corner
{
    /// As round as the shape allows.
    public const float Round = 999;

    public static float S { get; set; }
    public static float M { get; set; }
    public static float L { get; set; }
}

/// Seconds that movements take.
public static class Pace
{
    /// An answer to the hand.
    public static float Touch { get; set; } = 0.1f;
    public static float Move { get; set; } = 0.1f;
    public static float Arrive { get; set; } = 0.1f;

    /// Between groups that arrive one after another.
    public static float Stagger { get; set; }
}
