using System.Text;

namespace Quarv.Engine;

/// <summary>
/// Numbers and texts by name, kept in one file. Reading and writing touch only memory; Flush hands a whole new file to the disk,
/// which takes the place of the old one in one step, so that a kill at any moment leaves the last state that was flushed.
/// </summary>
public sealed class PreferenceStore : IDisposable
{
    const string Mark = "quarv prefs 2";

    readonly Dictionary<string, object> values = new(StringComparer.Ordinal);
    readonly string? path;
    readonly Lock writing = new();
    KeyValuePair<string, object>[]? waiting;
    readonly MemoryStream packed = new();
    Task writer = Task.CompletedTask;
    bool changed;

    /// <summary>A file that could not be read and was kept under this name; whoever tells the player takes it away.</summary>
    public string? KeptAside { get; set; }

    /// <summary>The last state is not on the disk: it was full, or may not be written.</summary>
    public bool Refused { get; private set; }

    /// <summary>Without a path it lives in memory alone, as tests want it.</summary>
    public PreferenceStore(string? path = null)
    {
        this.path = path;
        if (path is null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (File.Exists(path)) Read();
    }

    public T? Get<T>(string key) where T : struct => values.TryGetValue(key, out object? value) && value is T fitting ? fitting : null;
    public string? GetText(string key) => values.GetValueOrDefault(key) as string;
    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>Whole numbers, fractions and texts; an unchanged value costs nothing.</summary>
    public void Set(string key, object value)
    {
        if (values.TryGetValue(key, out object? old) && old.Equals(value)) return;
        values[key] = value;
        changed = true;
    }

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Becomes the same as another one.</summary>
    public void TakeAll(PreferenceStore other)
    {
        values.Clear();
        foreach (var (key, value) in other.values) values[key] = value;
        changed = true;
    }

    /// <summary>One value of another one, if it has any.</summary>
    public bool Take(PreferenceStore other, string key)
    {
        if (!other.values.TryGetValue(key, out object? value)) return false;
        Set(key, value);
        return true;
    }

    /// <summary>Returns at once; the disk is written beside the game, and never twice for the same state.</summary>
    public void Flush()
    {
        if (path is null || !changed) return;
        changed = false;
        // Numbers and texts never change, so a list of them is a picture of this moment.
        var now = values.ToArray();
        lock (writing)
        {
            waiting = now;
            if (writer.IsCompleted) writer = Task.Run(WriteWaiting);
        }
    }

    /// <summary>Returns when all that was flushed is on the disk.</summary>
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
            KeyValuePair<string, object>[] state;
            lock (writing)
            {
                if (waiting is null)
                {
                    writer = Task.CompletedTask;
                    return;
                }
                (state, waiting) = (waiting, null);
            }
            try
            {
                Write(state);
                Refused = false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The next flush tries again, also when nothing changes until then.
                changed = Refused = true;
                Log.Error("Saving", error);
            }
        }
    }

    void Write(KeyValuePair<string, object>[] state)
    {
        Pack(state);
        // Windows lets nobody replace a file that somebody reads, and virus scanners read each new one for a moment.
        for (int pause = 10; ; pause *= 2)
            try
            {
                Replace();
                return;
            }
            catch (Exception error) when (pause < 500 && error is IOException or UnauthorizedAccessException) { Thread.Sleep(pause); }
    }

    void Replace()
    {
        string next = path + ".next";
        using (var file = new FileStream(next, FileMode.Create, FileAccess.Write))
        {
            file.Write(packed.GetBuffer().AsSpan(0, (int)packed.Length));
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path!, true);
    }

    void Pack(KeyValuePair<string, object>[] state)
    {
        packed.SetLength(0);
        using var writer = new BinaryWriter(packed, Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.Write(state.Length);
        foreach (var (key, value) in state)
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
        writer.Write(Checksum.Of(packed.GetBuffer().AsSpan(0, (int)packed.Length)));
    }

    void Read()
    {
        try
        {
            byte[] bytes = File.ReadAllBytes(path!);
            int length = bytes.Length - sizeof(uint);
            if (length < 0 || Checksum.Of(bytes.AsSpan(0, length)) != BitConverter.ToUInt32(bytes, length))
                throw new InvalidDataException("It is not whole.");
            using var reader = new BinaryReader(new MemoryStream(bytes, 0, length));
            if (reader.ReadString() != Mark) throw new InvalidDataException("It is of another kind.");
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                string key = reader.ReadString();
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
            KeptAside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
            File.Move(path!, KeptAside, true);
            Log.Error($"The saved game could not be read and was kept as {KeptAside}. {error.Message}");
        }
    }
}
