using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Light of a lamp along its object's z; all round with an angle of 360.</summary>
public sealed class Light : ShownComponent<Light>
{
    public Color Colour { get; set; } = Color.White;
    public float Power { get; set; } = 1;
    public float Reach { get; set; } = 30;
    public float Angle { get; set; } = 360;

    /// <summary>Degrees above its way at which it ends sharply, as a headlight does; none for other lamps.</summary>
    public float? CutAbove { get; set; }

    /// <summary>Whether what looks away from it stays dark, but for its edges.</summary>
    public bool LeavesBacks { get; set; }

    /// <summary>The shine of something small, which only eyes used to the dark see: on black things nearly as well as on pale ones.</summary>
    public bool IsFaint { get; set; }

    /// <summary>Layers that it falls on. Standing scenery is on the first.</summary>
    public uint Mask { get; set; } = Layers.All;
}

/// <summary>Takes away the light that a lamp of the street throws on the ground.</summary>
public sealed class BrokenLamp(Lamp lamp) : ShownComponent<BrokenLamp>
{
    public Lamp Lamp => lamp;
}

/// <summary>The shine round a lamp, seen from in front of it.</summary>
public sealed class Glow : ShownComponent<Glow>
{
    public Color Colour { get; set; } = Color.White;
    public float Size { get; set; } = 0.5f;
    public float Power { get; set; } = 1;

    /// <summary>How strongly the lens of the camera throws it about, from 0 to 1.</summary>
    public float Flare { get; set; }

    /// <summary>How far its halo has its own colour before what is behind it: mere light would take on that of the paint round the lamp.</summary>
    public float Cover { get; set; }
}

/// <summary>A flat picture in the world, turned to the camera or as its object stands.</summary>
public sealed class Sprite : ShownComponent<Sprite>
{
    public Pixels? Picture { get; set; }

    /// <summary>Shows only this part of the picture: where it begins, and how much of the whole it is.</summary>
    public (Vector2 Start, Vector2 Size) Part { get; set; } = (Vector2.Zero, Vector2.One);

    /// <summary>What a camera sees, in place of a picture.</summary>
    public RenderTarget? Seen { get; set; }

    /// <summary>The picture is turned over where it is negative.</summary>
    public Vector2 Size { get; set; } = Vector2.One;
    public Color Colour { get; set; } = Color.White;
    public bool FacesCamera { get; set; } = true;

    /// <summary>Turns to the camera round its own upright line only, as a beam of light does.</summary>
    public bool IsBeam { get; init; }
}

/// <summary>The dark patch under a thing that stands on the ground; without it cars seem to float in the shade and at night.</summary>
public sealed class Blot : ShownComponent<Blot>
{
    /// <summary>Half the width, and how far it reaches ahead and back, from the object's place on the ground.</summary>
    public float Wide { get; set; } = 1;
    public float Front { get; set; } = 1;
    public float Back { get; set; } = -1;
    public float Dark { get; set; } = 0.88f;

    /// <summary>Of the ground under the object's place.</summary>
    public float Height { get; set; }

    /// <summary>Where the wheels of a car stand, ahead and back. It is darkest round them, and light comes in under both ends.</summary>
    public (float Front, float Rear)? Axles { get; init; }

    /// <summary>How far the ground rises between front and back: on a crest a flat patch would sink in.</summary>
    public float Bend { get; set; }

    /// <summary>Each throws a small dark patch of its own, as long as it stands.</summary>
    public Foot[] Feet { get; init; } = [];

    /// <summary>Small ones somewhere on the object, as where a hand lies on something.</summary>
    public Dab[] Dabs { get; set; } = [];
}

/// <summary>A soft dark spot on something round.</summary>
/// <param name="Along">Half its length, in which the thing runs.</param>
/// <param name="Over">How far it stands out in its middle.</param>
/// <param name="Axles">Under a car, which lies across: where its wheels stand, from -1 to 1.</param>
public readonly record struct Dab(Vector3 Middle, Vector3 Along, Vector3 Across, Vector3 Over, float Dark, (float Front, float Rear) Axles = default);

/// <summary>Two joints of a figure, told by their places now and at rest.</summary>
public readonly record struct Foot(Vector3[] Places, int Ankle, int Toes, Vector3 AnkleRest, Vector3 ToesRest);
