using System.Numerics;

namespace Quarv.Engine;

/// <summary>Shows a shape where its object stands. Shapes and finishes may be shared and changed at any time.</summary>
public class Visible : ShownComponent<Visible>
{
    public Shape? Shape { get; set; }

    /// <summary>None for shapes that carry their matter in their corners, as houses do.</summary>
    public Finishes? Finishes { get; set; }

    /// <summary>What throws the shadow: a simpler form, the shape itself, or nothing.</summary>
    public Shape? Shadow { get; set; }

    /// <summary>What hits have left on it.</summary>
    public Dents? Dents { get; set; }

    /// <summary>Joints and face of a person or an animal.</summary>
    public Figure? Figure { get; set; }

    /// <summary>Drawn after all solid things, far before near.</summary>
    public bool Glass { get; set; }

    /// <summary>Smoke behind this glass is not seen through it: it is drawn later, and would lie on a dark window as a white board.</summary>
    public bool HidesSmoke { get; init; }

    /// <summary>Seen beyond the distance at which a camera lets things go, as a beam in the sky is.</summary>
    public bool FromAfar { get; init; }

    /// <summary>Foam that floats: it looks as the water does round it.</summary>
    public bool IsWater { get; init; }

    /// <summary>Whether it mirrors what lies around it, as far as its finishes do.</summary>
    public bool Mirrors { get; set; } = true;

    /// <summary>One of many in the street: it mirrors no details, as they were seen from elsewhere.</summary>
    public bool IsExtra { get; init; }

    /// <summary>An extra that has stood there for long: snow lies on it.</summary>
    public bool Stands { get; init; }

    /// <summary>It moves under the open sky: snow stays on its roof.</summary>
    public bool Outdoors { get; init; }

    /// <summary>All of this for the shader: 2 mirrors no details, snow lies on what has more than 1, and from 3 on on all of it.</summary>
    internal float Street => Stands ? 3 : !Mirrors ? 0 : IsExtra ? 2 : Outdoors ? 1.25f : 1;

    /// <summary>Moves the picture on it, in parts of the picture's size.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>Its parts that imprints can lie on, one bit each.</summary>
    public uint Bears { get; set; } = uint.MaxValue;

    /// <summary>By the camera that is being drawn.</summary>
    internal bool IsSeen { get; set; }

    /// <summary>Called once, as soon as it is in view: what nobody has seen yet needs no fine form.</summary>
    public Action? WhenSeen { get; set; }

    /// <summary>Shown while the camera is at least, and at most, so far away.</summary>
    public float From { get; set; }
    public float To { get; set; } = float.MaxValue;

    /// <summary>Metres beyond the least distance in which a thing of glass or light appears.</summary>
    public float Appears { get; set; }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsSeen = false;
    }
}
