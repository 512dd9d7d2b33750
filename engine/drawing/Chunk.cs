using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// What standing scenery is made of. The numbers are known to the shaders.
public enum Matter { Plain, Road, Cell, Asphalt, Grass, Track, Water, Leaves, Halo }

public struct Vertex
{
    public Vector3 Position;

    /// Ten bits for each number: there are millions of corners.
    int normal;

    public Vector2 Texture;
    public Color Colour;

    /// The matter and three numbers that mean something else for each; free on things that have finishes.
    public Vector4 Parameters;

    public Vector3 Normal
    {
        readonly get => new Vector3(normal << 22 >> 22, normal << 12 >> 22, normal << 2 >> 22) / Unit;
        set
        {
            var whole = Vector3.Clamp(value, -Vector3.One, Vector3.One) * Unit;
            normal = ((int)MathF.Round(whole.X) & Bits) | ((int)MathF.Round(whole.Y) & Bits) << 10 | ((int)MathF.Round(whole.Z) & Bits) << 20;
        }
    }

    internal const string NormalField = nameof(normal);
    const int Bits = 1023, Unit = 511;
}

/// One piece of standing scenery, all of one matter: few enough corners for 16-bit indexes.
public sealed class Chunk(Matter matter, Vector3 centre, float from = 0, float to = float.MaxValue)
{
    public const int Most = 60000;
    public Matter Matter { get; } = matter;

    /// Drawn while the viewer's distance from the centre lies between these two.
    public float From { get; } = from;
    public float To { get; } = to;
    public Vector3 Centre { get; } = centre;

    public List<Vertex> Vertices { get; init; } = [];
    public List<ushort> Indexes { get; init; } = [];
}

/// A lamp of the street; its light on the ground is baked into the picture from above.
public readonly record struct Lamp(Vector3 Position, Vector3 Colour, float Reach, bool Halo = true)
{
    /// Of a copy whose lamp is broken.
    public const float Dark = -1;
}
