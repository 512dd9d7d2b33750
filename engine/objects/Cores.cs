namespace Quarv.Engine;

public static class Cores
{
    /// <summary>Works on all cores at once. The caller works too, so he never waits behind what others have begun.</summary>
    public static TResult[] Spread<T, TResult>(this IReadOnlyList<T> items, Func<T, TResult> make)
    {
        var made = new TResult[items.Count];
        Parallel.For(0, made.Length, i => made[i] = make(items[i]));
        return made;
    }
}
