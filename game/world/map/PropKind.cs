using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// Something that stands in a world in many copies. Its picture, its hardness, its light and its sign on maps all follow from the kind.
public sealed class PropKind(string name, params ModelPart[] parts) : Model(parts)
{
    public string Name => name;

    /// The box over its foot that cars hit; nothing for what is only seen.
    public Vector3 Size { get; init; }

    /// Kilograms of what gives way when it is hit. Without a mass it holds.
    public float? Mass { get; init; }

    /// The lamp that it carries, seen from its foot.
    public Lamp? Lamp { get; init; }

    /// The lamp of one that stands somewhere.
    public Lamp? LampAt(Matrix4x4 pose) => Lamp is { } lamp ? lamp with { Position = Vector3.Transform(lamp.Position, pose) } : null;
}
