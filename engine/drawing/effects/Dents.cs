using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where sheet metal was pushed in. Whatever shares it is bent, scratched, and lit no more there.</summary>
public sealed class Dents
{
    const int Most = 6;
    const float Deepest = 0.24f;

    internal Vector4[] Places { get; } = new Vector4[Most];
    internal Vector4[] Pushes { get; } = new Vector4[Most];

    public int Count { get; private set; }

    /// <summary>Seen from the things that share it. A second hit on the same spot goes deeper.</summary>
    public void Add(Vector3 place, Vector3 push, float radius)
    {
        int at = Array.FindIndex(Places, 0, Count, old => Vector3.Distance(old.AsVector3(), place) < 0.5f * radius);
        if (at >= 0) (place, push, radius) = (Places[at].AsVector3(), push + Pushes[at].AsVector3(), MathF.Max(radius, Places[at].W));
        else if (Count < Most) at = Count++;
        // The faintest makes room.
        else at = Array.IndexOf(Pushes, Pushes.MinBy(old => old.LengthSquared()));
        if (push.Length() > Deepest) push *= Deepest / push.Length();
        (Places[at], Pushes[at]) = (new(place, radius), new(push, 0));
    }

    /// <summary>Whether a hit was so hard that it took both lamps.</summary>
    public bool IsDeep => Pushes.Take(Count).Any(push => push.AsVector3().Length() > 0.16f);

    public void Clear() => Count = 0;

    /// <summary>As plain numbers, for those who share the thing but weren't there when it was hit.</summary>
    public float[] Numbers => [.. Enumerable.Range(0, Count).SelectMany(i => (float[])[Places[i].X, Places[i].Y, Places[i].Z, Places[i].W, Pushes[i].X, Pushes[i].Y, Pushes[i].Z])];

    /// <summary>Takes them over. Of those that no hit can leave, none counts.</summary>
    public void Read(ReadOnlySpan<float> numbers)
    {
        const int each = 7;
        const float far = 12, widest = 3;
        Clear();
        for (; numbers.Length >= each && Count < Most; numbers = numbers[each..])
        {
            Vector3 place = new(numbers[..3]), push = new(numbers[4..each]);
            if (place.Length() < far && numbers[3] is > 0.1f and < widest && push.Length() is > 0 and <= Deepest * 1.01f)
                (Places[Count], Pushes[Count++]) = (new(place, numbers[3]), new(push, 0));
        }
    }

    public Vector3 PlaceOf(int dent) => Places[dent].AsVector3();

    public bool Reaches(Vector3 place)
    {
        for (int i = 0; i < Count; i++)
            if (Vector3.Distance(Places[i].AsVector3(), place) < 1.1f * Places[i].W) return true;
        return false;
    }

    /// <summary>Where a place in the metal lies now, but for the folds.</summary>
    public Vector3 Bent(Vector3 place)
    {
        var bent = place;
        for (int i = 0; i < Count; i++)
        {
            Vector3 push = Pushes[i].AsVector3(), from = place - Places[i].AsVector3();
            float near = Math.Clamp((1 - from.Length() / Places[i].W) / 0.45f, 0, 1), deep = push.Length();
            bent += push / deep * MathF.Max(deep * near - 0.75f * MathF.Max(Vector3.Dot(from, push / deep), 0), 0);
        }
        return bent;
    }
}
