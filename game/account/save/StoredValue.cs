using _Scripts.API;

namespace Quarv;

/// A list, map or record stored as one JSON text. It is parsed once; every caller gets a copy of his own.
sealed class StoredValue<T>(string key, Func<T> otherwise) where T : class
{
    string? text;
    T? parsed;

    public T Get()
    {
        var stored = QuarvPrefs.GetString(key, "");
        if (stored != text) (text, parsed) = (stored, stored == "" ? null : Utils.FromJson<T>(stored));
        return parsed is null ? otherwise() : Copier<T>.Copy(parsed);
    }

    public void Set(T value)
    {
        text = Utils.ToJson(value);
        parsed = Copier<T>.Copy(value);
        QuarvPrefs.SetString(key, text);
    }
}
