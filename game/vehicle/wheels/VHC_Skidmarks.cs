using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>All tyre marks of a scene.</summary>
public sealed class VHC_Skidmarks : Component
{
    const float Width = 0.22f, Above = 0.02f;

    public required GroundMarks Marks { get; init; }

    /// <summary>Continues a mark from its last point, or begins one with -1.</summary>
    public int AddSkidMark(Vector3 place, Vector3 normal, float intensity, GroundKind ground, int last)
    {
        if (!ground.LeavesMarks && ground.Dust is null) return -1;
        var colour = ground.Dust is { } dust ? Colours.Hex(dust).Towards(Colours.Black, 0.45f) : Colours.Hex(0x101013);
        return Marks.Add(place + normal * Above, normal, Width, Math.Clamp(intensity * 1.4f, 0, 1), colour, last);
    }
}
