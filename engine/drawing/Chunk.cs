using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public enum ChunkKind { Solid, Leaves, Water }

/// What standing scenery is made of. The numbers are known to the shaders.
public enum Matter { Plain, Road, Cell, Asphalt, Grass, Water, Leaves }

public struct Vertex
{
    public Vector3 Position, Normal;
    public Vector2 Texture;
    public Color Colour;

    /// The matter and three numbers that mean something else for each; free on things that have finishes.
    public Vector4 Parameters;
}

/// One piece of standing scenery: few enough corners for 16-bit indexes.
public sealed class Chunk(ChunkKind kind, Vector3 centre, float from, float to)
{
    public const int Most = 60000;
    public ChunkKind Kind { get; } = kind;

    /// Drawn while the viewer's distance from the centre lies between these two.
    public float From { get; } = from;
    public float To { get; } = to;
    public Vector3 Centre { get; } = centre;

    public List<Vertex> Vertices { get; } = [];
    public List<ushort> Indexes { get; } = [];
}

/// A lamp of the street; its light on the ground is baked, its shine is drawn.
public readonly record struct Lamp(Vector3 Position, Vector3 Colour, float Reach, bool Halo = true);
