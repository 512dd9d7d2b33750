namespace Quarv.Engine;

/// A polished floor at its object's height, in which all that stands there is seen upside down.
public sealed class MirrorFloor : ShownComponent<MirrorFloor>
{
    /// From 0 to 1, where one looks straight down on it; more at flat angles.
    public float Strength { get; set; } = 0.15f;

    /// From 0, sharp, to 1.
    public float Blur { get; set; } = 0.25f;
}
