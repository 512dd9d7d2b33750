using _Scripts.API;
using Newtonsoft.Json;

namespace Quarv;

/// <summary>
/// Large records by name, stored as one JSON text like any map. The text of each is kept, so that a change of one costs about as much as that one.
/// </summary>
sealed class StoredRecords<T>(string key) where T : class
{
    /// <summary>The text is made when it is first needed.</summary>
    readonly record struct Entry(T Record, string? Json);

    Dictionary<string, Entry> entries = [];
    string text = "";

    public Dictionary<string, T> Get()
    {
        Read();
        Dictionary<string, T> copy = new(entries.Count);
        foreach (var (name, entry) in entries) copy.Add(name, Deep<T>.Way.Copy(entry.Record));
        return copy;
    }

    void Read()
    {
        string stored = QuarvPrefs.GetString(key, "");
        if (!ReferenceEquals(stored, text) && stored != text)
        {
            entries = [];
            var read = Utils.FromJson<Dictionary<string, T?>>(stored);
            // What is written next would replace it for good.
            if (read is null && stored != "") QuarvPrefs.SetString(key + "Unreadable", stored);
            foreach (var (name, record) in read ?? [])
                if (record is not null) entries.Add(name, new(record, null));
        }
        text = stored;
    }

    public void Set(Dictionary<string, T> records)
    {
        Read();
        Dictionary<string, Entry> now = new(records.Count);
        bool changed = records.Count != entries.Count || text == "";
        foreach (var (name, record) in records)
        {
            bool known = entries.TryGetValue(name, out var entry) && Deep<T>.Way.Alike(entry.Record, record);
            now.Add(name, known ? entry : new(Deep<T>.Way.Copy(record), null));
            changed |= !known;
        }
        if (!changed) return;
        // The text is long: it is put together in one go.
        string[] parts = new string[now.Count + 1];
        int at = 1;
        parts[0] = "{";
        foreach (string name in records.Keys)
        {
            var entry = now[name];
            if (entry.Json is null) now[name] = entry = entry with { Json = $"{JsonConvert.ToString(name)}:{Utils.ToJson(entry.Record)}," };
            parts[at++] = entry.Json!;
        }
        entries = now;
        parts[^1] = parts[^1].TrimEnd(',') + "}";
        text = string.Concat(parts);
        QuarvPrefs.SetString(key, text);
    }
}
