using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Up to four joints that carry a point.</summary>
public struct Weights
{
    public Vector4 Joints, Shares;
    int used;

    public static Weights On(int joint)
    {
        Weights whole = new();
        whole.Add(joint, 1);
        return whole;
    }

    public void Add(int joint, float share)
    {
        if (share < 0.02f) return;
        for (int i = 0; i < used; i++)
            if (Joints[i] == joint) { Shares[i] += share; return; }
        if (used < 4) { Joints[used] = joint; Shares[used++] = share; return; }
        int least = 0;
        for (int i = 1; i < 4; i++) if (Shares[i] < Shares[least]) least = i;
        if (share > Shares[least]) { Joints[least] = joint; Shares[least] = share; }
    }

    public readonly Weights Whole() => this with { Shares = Shares / (Shares.X + Shares.Y + Shares.Z + Shares.W) };
}

/// <summary>Triangles of one material slot with the joints that carry them.</summary>
public sealed record FigurePart(BodySlot Slot, Patch Patch, Func<Vector3, Weights> Weigh)
{
    /// <summary>As the piece has it that it was made from.</summary>
    public Func<SurfacePoint, Vector3>? Lit { get; init; }

    public Func<SurfacePoint, float>? Under { get; init; }

    /// <summary>The same.</summary>
    public Func<Vector3, float>? Narrow { get; init; }
}

public enum BodySlot { Skin, Hair, Top, Trim, Under, Legs, Belt, Shoes, Sole, Hat, Gloves, Pack, Mask, Lens, Coat, Muzzle, Nose, Hoof, Collar,
    Rig, Metal, Ear }
