using _Scripts.API;

namespace Quarv;

/// <summary>A list, map or record stored as one JSON text. It is parsed once; every caller gets a copy of his own.</summary>
sealed class StoredValue<T>(string key, Func<T> otherwise) where T : class
{
    string? text;
    T? parsed;

    public T Get()
    {
        Read();
        return parsed is null ? otherwise() : Deep<T>.Way.Copy(parsed);
    }

    /// <summary>The stored value itself, which nobody may change; none while nothing is stored.</summary>
    public T? Look()
    {
        Read();
        return parsed;
    }

    void Read()
    {
        string stored = QuarvPrefs.GetString(key, "");
        if (!ReferenceEquals(stored, text) && stored != text) parsed = stored == "" ? null : Utils.FromJson<T>(stored);
        text = stored;
    }

    public void Set(T value)
    {
        Read();
        if (parsed is not null && Deep<T>.Way.Alike(parsed, value)) return;
        text = Utils.ToJson(value);
        parsed = Deep<T>.Way.Copy(value);
        QuarvPrefs.SetString(key, text);
    }
}
