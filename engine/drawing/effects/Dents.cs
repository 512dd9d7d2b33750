using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where sheet metal was pushed in. Whatever shares it is bent, scratched, and lit no more there.</summary>
public sealed class Dents
{
    const int Most = 6;
    const float Deepest = 0.38f;

    internal Vector4[] Places { get; } = new Vector4[Most];
    internal Vector4[] Pushes { get; } = new Vector4[Most];

    public int Count { get; private set; }

    /// <summary>Seen from the things that share it. A second hit on the same spot goes deeper.</summary>
    public void Add(Vector3 place, Vector3 push, float radius)
    {
        int at = Count;
        for (int i = 0; i < Count; i++)
            if (Vector3.Distance(Place(i), place) < 0.5f * radius) at = i;
        if (at == Most)
            for (int i = at = 0; i < Most; i++)
                if (Pushes[i].LengthSquared() < Pushes[at].LengthSquared()) at = i;
        bool again = at < Count && Vector3.Distance(Place(at), place) < 0.5f * radius;
        if (again) (push, radius) = (push + new Vector3(Pushes[at].X, Pushes[at].Y, Pushes[at].Z), MathF.Max(radius, Places[at].W));
        if (push.Length() > Deepest) push *= Deepest / push.Length();
        (Places[at], Pushes[at]) = (new(again ? Place(at) : place, radius), new(push, 0));
        Count = Math.Max(Count, at + 1);
    }

    public void Clear() => Count = 0;

    public bool Reaches(Vector3 place)
    {
        for (int i = 0; i < Count; i++)
            if (Vector3.Distance(Place(i), place) < 0.85f * Places[i].W) return true;
        return false;
    }

    /// <summary>Where a place in the metal lies now, but for the folds.</summary>
    public Vector3 Bent(Vector3 place)
    {
        var bent = place;
        for (int i = 0; i < Count; i++)
        {
            Vector3 push = new(Pushes[i].X, Pushes[i].Y, Pushes[i].Z), from = place - Place(i);
            float near = Math.Clamp((1 - from.Length() / Places[i].W) / 0.45f, 0, 1), deep = push.Length();
            bent += push / deep * MathF.Max(deep * near - 0.75f * MathF.Max(Vector3.Dot(from, push / deep), 0), 0);
        }
        return bent;
    }

    Vector3 Place(int i) => new(Places[i].X, Places[i].Y, Places[i].Z);
}
