using System.Collections.Concurrent;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Quarv.Content;

/// <summary>Packed parts that are read one by one whenever somebody needs them: from memory until they are on the disk, then from there.</summary>
sealed class SectionFile
{
    /// <summary>In front of each part's bytes.</summary>
    readonly record struct Entry(long Start, int Length, long Check);

    readonly int count;
    volatile Func<int, byte[]> fetch;

    SectionFile(int count, Func<int, byte[]> fetch) => (this.count, this.fetch) = (count, fetch);

    /// <summary>Packs beside the caller. Whoever reads a part waits for that one only, or packs it himself.</summary>
    public static SectionFile Pack(IReadOnlyList<Action<BinaryWriter>> sections)
    {
        Lazy<byte[]>[] packed = [.. sections.Select(write => new Lazy<byte[]>(() => Pack(write)))];
        Task.Run(() => Parallel.ForEach(Partitioner.Create(packed, true), part => _ = part.Value));
        return new(packed.Length, i => packed[i].Value);
    }

    /// <summary>None if there is no such file or it is damaged.</summary>
    public static SectionFile? Open(string path)
    {
        try
        {
            var file = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            byte[] Read(long start, int length)
            {
                byte[] bytes = new byte[length];
                return RandomAccess.Read(file, bytes, start) == length ? bytes : throw new EndOfStreamException();
            }
            int count = BitConverter.ToInt32(Read(0, sizeof(int)));
            if (count < 0 || HeadLength(count) > RandomAccess.GetLength(file)) return null;
            var entries = MemoryMarshal.Cast<byte, Entry>(Read(sizeof(int), (int)HeadLength(count) - sizeof(int))).ToArray();
            byte[] Fetch(Entry entry) => Read(entry.Start, entry.Length);
            return Partitioner.Create(entries, true).AsParallel().All(entry => entry.Length >= 0 && Check(Fetch(entry)) == entry.Check)
                ? new(count, i => Fetch(entries[i])) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or AggregateException)
        {
            return null;
        }
    }

    /// <summary>Writes all to the disk and lets go of what was kept in memory.</summary>
    public void Keep(string path)
    {
        byte[][] parts = [.. Enumerable.Range(0, count).Select(fetch)];
        var entries = new Entry[count];
        long start = HeadLength(count);
        for (int i = 0; i < count; start += parts[i++].Length) entries[i] = new(start, parts[i].Length, Check(parts[i]));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Others may read or write the same file now.
        string own = $"{path}.{Environment.ProcessId}";
        using (var writer = new BinaryWriter(File.Create(own)))
        {
            writer.Write(count);
            writer.Write(MemoryMarshal.AsBytes(entries.AsSpan()));
            foreach (byte[] part in parts) writer.Write(part);
        }
        File.Move(own, path, true);
        if (Open(path) is { } kept) fetch = kept.fetch;
    }

    public T Read<T>(int section, Func<BinaryReader, T> read)
    {
        using var reader = new BinaryReader(new BufferedStream(new ZLibStream(new MemoryStream(fetch(section)), CompressionMode.Decompress),
            1 << 16));
        return read(reader);
    }

    static int HeadLength(int count) => sizeof(int) + count * Marshal.SizeOf<Entry>();

    static long Check(byte[] bytes) => BitConverter.ToInt64(SHA256.HashData(bytes));

    static byte[] Pack(Action<BinaryWriter> write)
    {
        var packed = new MemoryStream();
        using (var writer = new BinaryWriter(new ZLibStream(packed, CompressionLevel.Fastest))) write(writer);
        return packed.ToArray();
    }
}

static class SectionWords
{
    public static void Write<T>(this BinaryWriter writer, ReadOnlySpan<T> items) where T : unmanaged
    {
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items));
    }

    public static T[] ReadMany<T>(this BinaryReader reader) where T : unmanaged
    {
        var items = new T[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    public static List<T> ReadList<T>(this BinaryReader reader) where T : unmanaged
    {
        List<T> items = [];
        CollectionsMarshal.SetCount(items, reader.ReadInt32());
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(items)));
        return items;
    }
}
