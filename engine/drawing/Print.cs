using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// A picture that lies on a whole thing like a foil, painted as the thing looks from five sides. What it leaves open shows the colour below.
/// </summary>
/// <param name="Low">The corners of the box that the five views show.</param>
/// <param name="Repeats">Goes on beyond the box, as small patterns do.</param>
public sealed record Print(Pixels Picture, Vector3 Low, Vector3 High, bool Repeats = false)
{
    /// <summary>
    /// Where a view lies on the picture, in parts of its size: left, top, width, height. From above the front is on the right. The shader knows them.
    /// </summary>
    public static Vector4 Place(PrintSide side) => side switch
    {
        PrintSide.Right => new(0, 0, 1, 0.28f),
        PrintSide.Left => new(0, 0.28f, 1, 0.28f),
        PrintSide.Top => new(0, 0.56f, 0.7f, 0.44f),
        PrintSide.Front => new(0.7f, 0.56f, 0.3f, 0.22f),
        _ => new(0.7f, 0.78f, 0.3f, 0.22f),
    };
}

public enum PrintSide { Right, Left, Top, Front, Back }
