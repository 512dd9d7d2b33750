using System.Numerics;

namespace Quarv.Content;

/// <summary>One hand with a cup drinks, two with something to eat bite.</summary>
public enum RestsOn { Nothing, Drink, Bite, Hip }

/// <summary>Finds the mouth of every body.</summary>
static class Resting
{
    /// <summary>Of the wrist, against the head as it stands.</summary>
    /// <param name="side">0 left, 1 right.</param>
    public static Hold Of(PersonSkeleton bones, int side, bool drinks)
    {
        float hand = bones.HandSize;
        Vector3 mouth = new(0, 0.009f * bones.HeadSize, 0.006f * bones.Size + 0.083f * bones.HeadSize);
        int outwards = side == 0 ? -1 : 1;
        Vector3 Out(Vector3 v) => v with { X = v.X * outwards };
        if (!drinks)
        {
            Vector3 up = Vector3.Normalize(new(0, 0.85f, -0.35f)), at = mouth + new Vector3(0.070f * hand, -0.012f, 0.058f) - up * PersonSkeleton.Held.Y * hand;
            return new(Out(at), PersonSkeleton.HandTurn(outwards, new(-outwards, 0, 0), up));
        }
        // The cup leans towards the face, and the near side of its rim lies on the lip.
        const float lean = 0.36f, tall = 0.068f, half = 0.040f;
        var (sin, cos) = MathF.SinCos(lean);
        Vector3 axis = new(0, cos, -sin), near = new(0, -sin, -cos), way = Vector3.Normalize(new(-0.8f, 0.5f * sin / cos, 0.5f)), palm = Vector3.Cross(way, axis);
        var wrist = mouth - new Vector3(0, 0.006f, 0) - (axis * tall + near * half + palm * Carrying.Cup.X + way * Carrying.Cup.Y) * hand;
        return new(Out(wrist), PersonSkeleton.HandTurn(outwards, Out(palm), Out(way)));
    }
}
