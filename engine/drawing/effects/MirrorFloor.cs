namespace Quarv.Engine;

/// <summary>A polished floor at its object's height, in which all that stands there is seen upside down.</summary>
public sealed class MirrorFloor : ShownComponent<MirrorFloor>
{
    /// <summary>From 0 to 1, where one looks straight down on it; more at flat angles.</summary>
    public float Strength { get; set; } = 0.15f;

    /// <summary>From 0, sharp, to 1.</summary>
    public float Blur { get; set; } = 0.25f;

    /// <summary>Whether only what is laid on it as an imprint mirrors anything, as a puddle does. In the rain whole streets do.</summary>
    public bool IsFilm { get; init; }
}
