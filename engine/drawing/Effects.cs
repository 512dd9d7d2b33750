using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public enum ParticleLook { Smoke, Dust, Spark, Flame, Drop, Flake, Leaf }

/// Many small things that fly from the object's place along its z, live for a while and fade.
public sealed class Particles : Component
{
    public ParticleLook Look { get; set; }
    public Color Colour { get; set; } = Color.White;

    /// A second while emitting.
    public float Rate { get; set; } = 20;
    public bool Emitting { get; set; } = true;
    public float Life { get; set; } = 1;
    public float Speed { get; set; } = 1;

    /// Half the angle of the cone they leave in, degrees.
    public float Spread { get; set; } = 15;
    public float SizeFrom { get; set; } = 0.2f;
    public float SizeTo { get; set; } = 1;
    public float Gravity { get; set; }

    /// Share of the emitter's own speed that they take along.
    public float Inherit { get; set; }

    /// Half the sides of the box they begin in.
    public Vector3 Box { get; set; }

    public int Count { get; private set; }

    /// So many at once, also while not emitting.
    public void Burst(int count) { }

    /// Removes all that fly.
    public void Clear() { }
}

/// Dark or light stripes on the ground: tyre marks, tracks in snow. The oldest give way to the newest.
public sealed class GroundMarks : Component
{
    public int Most { get; set; } = 2048;

    /// Continues a stripe from an earlier point, or begins one with -1; gives the new point. Strength runs from 0 to 1.
    public int Add(Vector3 place, Vector3 normal, float width, float strength, Color colour, int last) => -1;

    public void Clear() { }
}

/// Light of a lamp along its object's z; all round with an angle of 360.
public sealed class Light : Component
{
    public Color Colour { get; set; } = Color.White;
    public float Power { get; set; } = 1;
    public float Reach { get; set; } = 30;
    public float Angle { get; set; } = 360;
}

/// The shine round a lamp, seen from in front of it.
public sealed class Glow : Component
{
    public Color Colour { get; set; } = Color.White;
    public float Size { get; set; } = 0.5f;
    public float Power { get; set; } = 1;
}

/// A picture laid along its object's -y onto what lies below, within a box of this size.
public sealed class Decal : Component
{
    public Pixels? Picture { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
    public Color Colour { get; set; } = Color.White;
}

/// A flat picture in the world, turned to the camera or as its object stands.
public sealed class Sprite : Component
{
    public Pixels? Picture { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;
    public Color Colour { get; set; } = Color.White;
    public bool FacesCamera { get; set; } = true;
}
