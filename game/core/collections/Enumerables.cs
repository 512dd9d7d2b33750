namespace Quarv;

/// <summary>Arrays and lists. What takes one away or adds one gives a new array and leaves the old.</summary>
public static class Enumerables
{
    public static T[] Add<T>(this T[] sequence, params T[] values) => values.Length == 0 ? sequence : [.. sequence, .. values];

    /// <summary>Each value takes away its first equal that is still there.</summary>
    public static T[] Remove<T>(this T[] sequence, params T[] values)
    {
        List<T> rest = [.. sequence];
        foreach (var value in values) rest.Remove(value);
        return [.. rest];
    }

    public static T? Find<T>(this T[] sequence, Predicate<T> match) => Array.Find(sequence, match);
    public static T[] FindAll<T>(this T[] sequence, Predicate<T> match) => Array.FindAll(sequence, match);
    public static TOut[] ConvertAll<T, TOut>(this T[] sequence, Converter<T, TOut> match) => Array.ConvertAll(sequence, match);
    public static void ForEach<T>(this T[] sequence, Action<T> func) => Array.ForEach(sequence, func);

    /// <summary>Puts them into a random order where they are.</summary>
    public static void Shuffle<T>(this IList<T> ts)
    {
        for (int i = 0; i < ts.Count - 1; i++) ts.Swap(i, Random.Shared.Next(i, ts.Count));
    }

    public static T? GetRadom<T>(this IList<T> ts) => ts.Count switch
    {
        0 => default,
        1 => ts[0],
        _ => ts[Random.Shared.Next(ts.Count)],
    };

    public static T? GetRandom<T>(this T[] ts) => ts.GetRadom();

    /// <summary>So many different ones in random order, or all if there are fewer.</summary>
    public static T[] GetRandom<T>(this T[] ts, int amount)
    {
        T[] mixed = [.. ts];
        Random.Shared.Shuffle(mixed);
        return amount < mixed.Length ? mixed[..amount] : mixed;
    }
}

/// <summary>Sequences in random order; each enumeration draws a new one.</summary>
public static class EnumerableExtension
{
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source) => source.OrderBy(_ => Guid.NewGuid());
    public static IEnumerable<T> PickRandom<T>(this IEnumerable<T> source, int count) => source.Shuffle().Take(count);
    public static T PickRandom<T>(this IEnumerable<T> source) => source.PickRandom(1).Single();
}

public static class ListExtensions
{
    public static List<T> Shuffled<T>(this List<T> list)
    {
        List<T> copy = [.. list];
        copy.Shuffle();
        return copy;
    }
}

public static class MyExtensions
{
    /// <summary>Quick rather than fair: some orders come more often than others.</summary>
    public static void MyShuffle<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count; i++) list.Swap(i, Random.Shared.Next(list.Count));
    }

    public static void Swap<T>(this IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);
}
