namespace Quarv;

public static class Dictionaries
{
    /// <summary>Whether the key is new.</summary>
    public static bool AddOrChange<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key, TValue value)
    {
        bool isNew = !dict.ContainsKey(key);
        dict[key] = value;
        return isNew;
    }

    public static void AddRange<TKey, TValue>(this IDictionary<TKey, TValue> dict, IEnumerable<KeyValuePair<TKey, TValue>> toAdd)
    {
        foreach (var (key, value) in toAdd) dict.AddOrChange(key, value);
    }
}
