using System.Numerics;

namespace Quarv.Engine;

/// <summary>What a picture that is laid on things needs to know of their corners.</summary>
interface ICorner
{
    Vector3 Place { get; }
    Vector3 Normal { get; }

    /// <summary>Of the shape, where it has several.</summary>
    float Part { get; }
}

/// <summary>A corner of a single part, in a third of the room: all that is still needed once the graphics card has the shape.</summary>
readonly struct BareCorner(in Vertex corner) : ICorner
{
    readonly int normal = corner.PackedNormal;

    public Vector3 Place { get; } = corner.Position;
    public Vector3 Normal => Vertex.Unpack(normal);
    public float Part => 0;
}
