using System.Security.Cryptography;

namespace Quarv.Engine;

/// Numbers and texts by name, kept in one file. Reading and writing touch only memory; Flush hands a whole new file to the disk,
/// which takes the place of the old one in one step, so that a kill at any moment leaves the last state that was flushed.
public sealed class PreferenceStore : IDisposable
{
    const string Mark = "quarv prefs 1";

    readonly Dictionary<string, object> values = new(StringComparer.Ordinal);
    readonly string? path;
    readonly Lock writing = new();
    byte[]? waiting;
    Task writer = Task.CompletedTask;
    bool changed;

    /// Without a path it lives in memory alone, as tests want it.
    public PreferenceStore(string? path = null)
    {
        this.path = path;
        if (path is null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (File.Exists(path)) Read();
    }

    public T? Get<T>(string key) where T : struct => values.TryGetValue(key, out var value) && value is T fitting ? fitting : null;
    public string? GetText(string key) => values.GetValueOrDefault(key) as string;
    public bool Has(string key) => values.ContainsKey(key);

    /// Whole numbers, fractions and texts; an unchanged value costs nothing.
    public void Set(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed = true;
    }

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// Returns at once; the disk is written beside the game, and never twice for the same state.
    public void Flush()
    {
        if (path is null || !changed) return;
        changed = false;
        var bytes = Pack();
        lock (writing)
        {
            waiting = bytes;
            if (writer.IsCompleted) writer = Task.Run(WriteWaiting);
        }
    }

    /// Returns when all that was flushed is on the disk.
    public void Finish()
    {
        Task last;
        lock (writing) last = writer;
        last.Wait();
    }

    public void Dispose()
    {
        Flush();
        Finish();
    }

    void WriteWaiting()
    {
        while (true)
        {
            byte[] bytes;
            lock (writing)
            {
                if (waiting is null)
                {
                    writer = Task.CompletedTask;
                    return;
                }
                (bytes, waiting) = (waiting, null);
            }
            try { Write(bytes); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error("Saving", error); }
        }
    }

    void Write(byte[] bytes)
    {
        var next = path + ".next";
        using (var file = new FileStream(next, FileMode.Create, FileAccess.Write))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path!, true);
    }

    byte[] Pack()
    {
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory);
        writer.Write(Mark);
        writer.Write(values.Count);
        foreach (var (key, value) in values)
        {
            writer.Write(key);
            switch (value)
            {
                case int number: writer.Write((byte)0); writer.Write(number); break;
                case float number: writer.Write((byte)1); writer.Write(number); break;
                case string text: writer.Write((byte)2); writer.Write(text); break;
                default: throw new InvalidOperationException($"'{key}' holds a {value.GetType().Name}.");
            }
        }
        writer.Flush();
        writer.Write(SHA256.HashData(memory.GetBuffer().AsSpan(0, (int)memory.Length)));
        return memory.ToArray();
    }

    void Read()
    {
        try
        {
            var bytes = File.ReadAllBytes(path!);
            int length = bytes.Length - SHA256.HashSizeInBytes;
            if (length < 0 || !SHA256.HashData(bytes.AsSpan(0, length)).AsSpan().SequenceEqual(bytes.AsSpan(length))) throw new InvalidDataException("It is not whole.");
            using var reader = new BinaryReader(new MemoryStream(bytes, 0, length));
            if (reader.ReadString() != Mark) throw new InvalidDataException("It is of another kind.");
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                var key = reader.ReadString();
                values[key] = reader.ReadByte() switch
                {
                    0 => reader.ReadInt32(),
                    1 => reader.ReadSingle(),
                    _ => reader.ReadString(),
                };
            }
        }
        catch (Exception error) when (error is InvalidDataException or EndOfStreamException)
        {
            values.Clear();
            var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
            File.Move(path!, aside, true);
            Log.Error($"The saved game could not be read and was kept as {Path.GetFileName(aside)}. {error.Message}");
        }
    }
}
