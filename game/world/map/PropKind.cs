using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Something that stands in a world in many copies. Its picture, its hardness, its light and its sign on maps all follow from the kind.
/// </summary>
public sealed class PropKind(string name, params ModelPart[] parts) : Model(parts)
{
    public string Name => name;

    /// <summary>The box over its foot that cars hit; nothing for what is only seen.</summary>
    public Vector3 Size { get; init; }

    /// <summary>Kilograms of what gives way when it is hit. Without a mass it holds.</summary>
    public float? Mass { get; init; }

    /// <summary>The higher, the sooner it goes where it would stand in something else; 0 for what nothing moves.</summary>
    public int Yields { get; init; }

    /// <summary>The box over its foot in which nothing lesser stands, where that is more than its size: one reads its poster, or wants to get round it.</summary>
    public Vector3 Free { get; init; }

    /// <summary>
    /// What closes a row of such pieces: each is a metre along z and brings the post at its start, so the last one would end in the air.
    /// </summary>
    public PropKind? RowEnd { get; init; }

    /// <summary>What closes a short gap in it; also a metre along z.</summary>
    public PropKind? RowGate { get; init; }

    /// <summary>Where it darkens the ground: places from its foot, and half the width and depth of each.</summary>
    public (float X, float Z, float Wide, float Deep)[] Feet
    {
        get => field ??= Mass < 400 && !IsSoft && Size is { X: < 2.6f, Z: < 2.6f } ? [(0, 0, 0.05f + 0.68f * Size.X, 0.05f + 0.68f * Size.Z)] : [];
        init;
    }

    /// <summary>A plant that cars roll flat.</summary>
    public bool IsSoft { get; init; }

    /// <summary>
    /// What goes out of the picture while it hides the player's car, seen from its foot: cloth over heads, leaves that reach down, or a trunk or post.
    /// </summary>
    public (Vector3 Low, Vector3 High)? Veil
    {
        get => field ?? (Size is { X: < 1, Y: > 2, Z: < 1 } ? (new(-Size.X / 2, 0, -Size.Z / 2), new(Size.X / 2, Size.Y, Size.Z / 2)) : null);
        init;
    }

    /// <summary>A tree or a flag: without its trunk or pole the rest would hang in the air.</summary>
    public bool HasCrown { get; init; }

    /// <summary>The lamp that it carries, seen from its foot.</summary>
    public Lamp? Lamp { get; init; }

    /// <summary>The lamp of one that stands somewhere.</summary>
    public Lamp? LampAt(Matrix4x4 pose) => Lamp is { } lamp ? lamp with { Position = Vector3.Transform(lamp.Position, pose) } : null;
}
