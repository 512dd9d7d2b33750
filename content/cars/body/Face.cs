using Quarv.Engine;
namespace Quarv.Content;

/// <summary>What shines in a head lamp.</summary>
public enum LampKind { Lenses, Strip, Cubes, Ring, Frame }

/// <summary>A lamp on the nose. Inner and Outer are shares of the half width (an Outer over 1 runs round the corner,
/// an Inner of -1 reaches over the middle), Low and High shares of the face's height; Slant lifts it outwards,
/// Wrap is how far it reaches back.</summary>
public sealed record HeadLamp(float Inner, float Outer, float Low, float High)
{
    public float Slant { get; init; }
    public float Round { get; init; } = 0.025f;
    public float Wrap { get; init; } = 0.36f;
    public LampKind LampKind { get; init; }
    /// <summary>How many lenses or cubes.</summary>
    public int Lenses { get; init; } = 2;
    /// <summary>A line of light under the lenses.</summary>
    public bool Line { get; init; } = true;
    public bool Framed { get; init; }
}

/// <summary>A hole in the nose for air. An Inner of -1 reaches over the middle.</summary>
public sealed record AirIntake(float Inner, float Outer, float Low, float High)
{
    public float Slant { get; init; }
    public float Round { get; init; } = 0.04f;
    /// <summary>Distance of the bars in it; 0 for none.</summary>
    public float Step { get; init; } = 0.036f;
    public bool Framed { get; init; }
}

/// <summary>A lamp on the tail: a glowing frame, or one band of light if it is Plain.</summary>
public sealed record TailLampShape(float Inner, float Low, float High)
{
    public float Slant { get; init; }
    public int Bars { get; init; } = 1;
    public bool Plain { get; init; }
}

/// <summary>What makes two cars of one shape look like two makes.</summary>
public sealed record CarFace(HeadLamp HeadLamp, TailLampShape Tail, params AirIntake[] Openings)
{
    public float Plate { get; init; } = 0.46f;
    /// <summary>Another pair of lamps, under or beside the first.</summary>
    public HeadLamp? Second { get; init; }

    public static readonly CarFace Plain = new(new(0.54f, 2, 0.60f, 0.86f), new(0.62f, 0.58f, 0.93f));
}
