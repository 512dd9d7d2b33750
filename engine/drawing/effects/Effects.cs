using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// Light of a lamp along its object's z; all round with an angle of 360.
public sealed class Light : ShownComponent<Light>
{
    public Color Colour { get; set; } = Color.White;
    public float Power { get; set; } = 1;
    public float Reach { get; set; } = 30;
    public float Angle { get; set; } = 360;

    /// Degrees above its way at which it ends sharply, as a headlight does; none for other lamps.
    public float? CutAbove { get; set; }

    /// Layers that it falls on. Standing scenery is on the first.
    public uint Mask { get; set; } = Layers.All;
}

/// Takes away the light that a lamp of the street throws on the ground.
public sealed class BrokenLamp(Lamp lamp) : ShownComponent<BrokenLamp>
{
    public Lamp Lamp => lamp;
}

/// The shine round a lamp, seen from in front of it.
public sealed class Glow : ShownComponent<Glow>
{
    public Color Colour { get; set; } = Color.White;
    public float Size { get; set; } = 0.5f;
    public float Power { get; set; } = 1;
}

/// A flat picture in the world, turned to the camera or as its object stands.
public sealed class Sprite : ShownComponent<Sprite>
{
    public Pixels? Picture { get; set; }

    /// What a camera sees, in place of a picture.
    public RenderTarget? Seen { get; set; }

    /// The picture is turned over where it is negative.
    public Vector2 Size { get; set; } = Vector2.One;
    public Color Colour { get; set; } = Color.White;
    public bool FacesCamera { get; set; } = true;
}

/// The dark patch under a thing that stands on the ground; without it cars seem to float in the shade and at night.
public sealed class Blot : ShownComponent<Blot>
{
    /// Half the width, and how far it reaches ahead and back, from the object's place on the ground.
    public float Wide { get; set; } = 1;
    public float Front { get; set; } = 1;
    public float Back { get; set; } = -1;
    public float Dark { get; set; } = 0.88f;

    /// Of the ground under the object's place.
    public float Height { get; set; }
}
