using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>
/// What standing scenery is made of. The numbers are known to the shaders. Lattices are pictures with holes, threads lines without
/// a width of their own: both cover a part of each point where they are too fine for it.
/// </summary>
public enum Matter { Plain, Road, Cell, Asphalt, Grass, Track, Water, Leaves, Lattice, Thread, Halo }

public struct Vertex : ICorner
{
    public Vector3 Position;

    /// <summary>Ten bits for each number: there are millions of corners.</summary>
    int normal;

    public Vector2 Texture;
    public Color Colour;

    /// <summary>The matter and three numbers that mean something else for each; free on things that have finishes.</summary>
    public Vector4 Parameters;

    public Vector3 Normal
    {
        readonly get => Unpack(normal);
        set
        {
            var whole = Vector3.Clamp(value, -Vector3.One, Vector3.One) * Unit;
            normal = ((int)MathF.Round(whole.X) & Bits) | ((int)MathF.Round(whole.Y) & Bits) << 10 | ((int)MathF.Round(whole.Z) & Bits) << 20;
        }
    }

    readonly Vector3 ICorner.Place => Position;
    readonly float ICorner.Part => Texture.X;
    internal readonly int PackedNormal => normal;

    internal static Vector3 Unpack(int normal) => new Vector3(normal << 22 >> 22, normal << 12 >> 22, normal << 2 >> 22) / Unit;

    internal const string NormalField = nameof(normal);
    const int Bits = 1023, Unit = 511;
}

/// <summary>One piece of standing scenery, all of one matter: few enough corners for 16-bit indexes.</summary>
public sealed class Chunk(Matter matter, Vector3 centre, float from = 0, float to = float.MaxValue)
{
    public const int Most = 60000;
    public Matter Matter { get; } = matter;

    /// <summary>Drawn while the viewer's distance from the centre lies between these two.</summary>
    public float From { get; } = from;
    public float To { get; } = to;
    public Vector3 Centre { get; } = centre;

    public List<Vertex> Vertices { get; init; } = [];
    public List<ushort> Indexes { get; init; } = [];

    /// <summary>The same, drawn only at some distances.</summary>
    public Chunk Within(float from, float to = float.MaxValue) => new(Matter, Centre, from, to) { Vertices = Vertices, Indexes = Indexes };
}

/// <summary>A lamp of the street; its light on the ground is baked into the picture from above.</summary>
public readonly record struct Lamp(Vector3 Position, Vector3 Colour, float Reach, bool Halo = true)
{
    /// <summary>Of a copy whose lamp is broken.</summary>
    public const float Dark = -1;
}
