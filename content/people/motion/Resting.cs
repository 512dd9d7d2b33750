using System.Numerics;

namespace Quarv.Content;

/// <summary>Where a hand may lie on the own body.</summary>
public enum RestsOn { Nothing, Hip, Pocket }

/// <summary>Finds these places on every body, so that no hand hangs beside a narrow one or sinks into a broad one.</summary>
static class Resting
{
    /// <summary>Of the wrist, against the hips as they stand.</summary>
    /// <param name="side">0 left, 1 right.</param>
    public static Hold Of(PersonSkeleton bones, int side, RestsOn on)
    {
        float s = bones.Size;
        // For the right hand, with x outwards; the palm comes as near to what is wanted as the fingers let it.
        var (at, palm, way) = on switch
        {
            RestsOn.Hip => (new Vector3(bones.HipsWide + 0.034f * s, 0.058f * s, 0.018f * s) - 0.050f * bones.HandSize * Fingers, -Vector3.UnitX, Fingers),
            _ => (new Vector3(bones.HipsWide + 0.022f * s, -0.034f * s, 0.022f * s), -Vector3.UnitX, Vector3.Normalize(new(-0.42f, -0.90f, 0.10f))),
        };
        palm = Vector3.Normalize(palm - way * Vector3.Dot(palm, way));
        int outwards = side == 0 ? -1 : 1;
        Vector3 Out(Vector3 v) => v with { X = v.X * outwards };
        return new(Out(at), PersonSkeleton.HandTurn(outwards, Out(palm), Out(way)));
    }

    static Vector3 Fingers => Vector3.Normalize(new(-0.38f, -0.45f, 0.81f));
}
