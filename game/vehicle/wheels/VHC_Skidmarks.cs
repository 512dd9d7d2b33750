using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>All tyre marks of a scene.</summary>
public sealed class VHC_Skidmarks : Component
{
    const float Width = 0.22f, InSnow = 0.3f, Above = 0.02f;

    /// <summary>Snow that a tyre has pressed.</summary>
    static readonly Color pressed = Colours.Hex(0x555D69);

    public required GroundMarks Marks { get; init; }

    bool inSnow = WorldPicture.Snow > 0;

    /// <summary>New snow covers them, and what was pressed into it melts with it.</summary>
    protected override void OnFrame()
    {
        if (inSnow == WorldPicture.Snow > 0) return;
        inSnow = !inSnow;
        Marks.Clear();
    }

    /// <summary>Continues a mark from its last point, or begins one with -1.</summary>
    public int AddSkidMark(Vector3 place, Vector3 normal, float intensity, GroundKind ground, int last)
    {
        if (!ground.LeavesMarks && ground.Dust is null) return -1;
        if (ground == GroundKind.Snow) return Marks.Add(place + normal * Above, normal, InSnow, Math.Clamp(intensity * 1.8f, 0, 0.85f), pressed, last);
        var colour = ground.Dust is { } dust ? Colours.Hex(dust).Towards(Colours.Black, 0.45f) : Colours.Hex(0x101013);
        return Marks.Add(place + normal * Above, normal, Width, Math.Clamp(intensity * 1.4f, 0, 1), colour, last);
    }
}
