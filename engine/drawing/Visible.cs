using System.Numerics;

namespace Quarv.Engine;

/// Shows a shape where its object stands. Shapes and finishes may be shared and changed at any time.
public class Visible : ShownComponent<Visible>
{
    public Shape? Shape { get; set; }

    /// None for shapes that carry their matter in their corners, as houses do.
    public Finishes? Finishes { get; set; }

    /// What throws the shadow: a simpler form, the shape itself, or nothing.
    public Shape? Shadow { get; set; }

    /// Joints and face of a person or an animal.
    public Figure? Figure { get; set; }

    /// Drawn after all solid things, far before near.
    public bool Glass { get; set; }

    /// Whether it mirrors what lies around it, as far as its finishes do.
    public bool Mirrors { get; set; } = true;

    /// Moves the picture on it, in parts of the picture's size.
    public Vector2 Shift { get; set; }

    /// By the camera that is being drawn.
    internal bool IsSeen { get; set; }

    /// Shown while the camera is at least, and at most, so far away.
    public float From { get; set; }
    public float To { get; set; } = float.MaxValue;
}
