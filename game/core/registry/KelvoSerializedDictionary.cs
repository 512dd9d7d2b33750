namespace Quarv;

/// <summary>A lookup table of the game's data, for stores that know only lists: keys and values lie side by side.</summary>
public abstract class KelvoSerializedDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public List<TKey> KeyData { get; init; } = [];
    public List<TValue> ValueData { get; init; } = [];

    public virtual void OnBeforeSerialize()
    {
        KeyData.Clear();
        ValueData.Clear();
        foreach (var (key, value) in this)
        {
            KeyData.Add(key);
            ValueData.Add(value);
        }
    }

    /// <summary>A key that comes again replaces the earlier one; what has no partner in the other list is left out.</summary>
    public virtual void OnAfterDeserialize()
    {
        Clear();
        foreach (var (key, value) in KeyData.Zip(ValueData)) this[key] = value;
    }
}
