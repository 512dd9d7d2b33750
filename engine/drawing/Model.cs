using System.Numerics;

namespace Quarv.Engine;

/// <summary>Some things are there only while snow lies, others only without it; and cloth that is open in dry weather is closed in the rain.</summary>
public enum Presence { Always, InSnow, WithoutSnow, InDry, InRain }

/// <summary>One form of a model, drawn in its weather while the viewer is at least, and less than, so far away.</summary>
public sealed record ModelPart(Matter Matter, Shape Shape, float From = 0, float To = float.MaxValue, Presence There = Presence.Always)
{
    /// <summary>Metres over which leaves come or go one by one while another form stands in full: a crown that changed at once would catch the eye.</summary>
    const float Changes = 6;

    /// <summary>The darkest leaves go first, and hardly one is darker than this.</summary>
    const int Darkest = 5;

    /// <summary>How much of it is left out at a distance, up to <see cref="Standing.AllGone"/>.</summary>
    public int GoneAt(float away)
    {
        // One looks through twigs: two crowns in full, one in the other, would be a dark one. So they fade, one as the other comes.
        if (Matter == Matter.Lattice) return (int)(Standing.AllGone * Math.Clamp(OffBy(away) + 0.5f, 0, 1));
        if (away >= From && away < To) return 0;
        return Matter == Matter.Leaves ? (int)float.Lerp(Darkest, Standing.AllGone, MathF.Min(OffBy(away), 1)) : Standing.AllGone;
    }

    float OffBy(float away) => MathF.Max(From > 0 ? From - away : -Changes, away - To) / Changes;

    public bool IsThere(bool inSnow, bool inRain = false) => There switch
    {
        Presence.Always => true,
        Presence.InSnow => inSnow,
        Presence.WithoutSnow => !inSnow,
        _ => !inSnow && (There == Presence.InRain) == inRain,
    };
}

/// <summary>Something of which many copies stand in a scenery. All copies of a part are drawn together.</summary>
public class Model(params ModelPart[] parts)
{
    /// <summary>Better forms may take the place of the first ones at any time, from any thread. They are no larger.</summary>
    public IReadOnlyList<ModelPart> Parts { get; set => Volatile.Write(ref field, value); } = parts;

    public float Radius { get; } = parts.Max(part => part.Shape.High.Length() > part.Shape.Low.Length() ? part.Shape.High.Length()
        : part.Shape.Low.Length());
    public float Reach { get; } = parts.Max(part => part.To);
}

/// <summary>One copy of a model. It may move and change its variant at any time.</summary>
public struct Copy(Model model, Standing stands)
{
    const float Side = 48;

    public Model Model { get; } = model;
    public Standing Stands { get; private set; } = stands;

    public Copy(Model model, Matrix4x4 pose, Vector3 tint, float variant = 0) : this(model, new(pose, tint, variant)) { }

    public readonly Vector3 Position => Stands.Position;

    /// <summary>Of the ground; whole squares are seen or not.</summary>
    internal readonly (int X, int Z) Square => ((int)MathF.Floor(Position.X / Side), (int)MathF.Floor(Position.Z / Side));

    public Matrix4x4 Pose
    {
        readonly get => Stands.Matrix with { M14 = 0, M24 = 0, M34 = 0, M44 = 1 };
        set => Stands = new(value, Stands.Tint, Variant, Gone, Hangs);
    }

    /// <summary>How much of it is left out of the picture; its shadow stays.</summary>
    public int Gone { readonly get => Stands.Gone; set => Stands = new(Pose, Stands.Tint, Variant, value, Hangs); }

    /// <summary>Chooses among pictures, where the model has several.</summary>
    public float Variant { readonly get => Stands.Variant; set => Stands = new(Pose, Stands.Tint, value, Gone, Hangs); }

    /// <summary>How high above the street it hangs, as part of a house: light is found there, not at the foot of the wall.</summary>
    public float Hangs { readonly get => Stands.Hangs; set => Stands = new(Pose, Stands.Tint, Variant, Gone, value); }

    /// <summary>In the order in which they are drawn: those of a square one after the other, and in it those of a model.</summary>
    public static Copy[] Sorted(IEnumerable<Copy> loose)
    {
        Copy[] copies = [.. loose];
        var numbers = copies.Select(copy => copy.Model).Distinct().Select((model, i) => (model, i)).ToDictionary();
        long[] keys = [.. copies.Select(copy => ((long)copy.Square.X << 20) + copy.Square.Z << 20 | (uint)numbers[copy.Model])];
        Array.Sort(keys, copies);
        return copies;
    }
}
