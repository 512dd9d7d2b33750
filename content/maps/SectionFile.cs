using System.Collections.Concurrent;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Quarv.Content;

/// <summary>Parts that are read one by one whenever somebody needs them: from memory until they are on the disk, then packed from there.</summary>
sealed class SectionFile
{
    /// <summary>In front of each part's bytes.</summary>
    readonly record struct Entry(long Start, int Length, long Check);

    readonly int count;
    volatile Func<int, Stream> open;

    SectionFile(int count, Func<int, Stream> open) => (this.count, this.open) = (count, open);

    /// <summary>Writes beside the caller. Whoever reads a part waits for that one only, or writes it himself.</summary>
    public static SectionFile Of(IReadOnlyList<Action<BinaryWriter>> sections)
    {
        Lazy<MemoryStream>[] written = [.. sections.Select(write => new Lazy<MemoryStream>(() => Write(write)))];
        Task.Run(() => Parallel.ForEach(Partitioner.Create(written, true), part => _ = part.Value));
        return new(written.Length, i => new MemoryStream(written[i].Value.GetBuffer(), 0, (int)written[i].Value.Length));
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
            if (count <= 0 || HeadLength(count) > RandomAccess.GetLength(file)) return null;
            var entries = MemoryMarshal.Cast<byte, Entry>(Read(sizeof(int), (int)HeadLength(count) - sizeof(int))).ToArray();
            if (entries[0].Start != HeadLength(count)) return null;
            byte[] Fetch(Entry entry) => Read(entry.Start, entry.Length);
            return Partitioner.Create(entries, true).AsParallel().All(entry => entry.Length >= 0 && Check(Fetch(entry)) == entry.Check)
                ? new(count, i => new ZLibStream(new MemoryStream(Fetch(entries[i])), CompressionMode.Decompress)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or AggregateException)
        {
            return null;
        }
    }

    /// <summary>Writes all to the disk and lets go of what was kept in memory, unless the disk refuses it.</summary>
    public bool Keep(string path)
    {
        byte[][] parts = [.. Enumerable.Range(0, count).Select(i => Pack(open(i)))];
        var entries = new Entry[count];
        long start = HeadLength(count);
        for (int i = 0; i < count; start += parts[i++].Length) entries[i] = new(start, parts[i].Length, Check(parts[i]));
        bool written = Kept.Write(path, file =>
        {
            using var writer = new BinaryWriter(file);
            writer.Write(count);
            writer.Write(MemoryMarshal.AsBytes(entries.AsSpan()));
            foreach (byte[] part in parts) writer.Write(part);
        });
        if (written && Open(path) is { } kept) open = kept.open;
        return written;
    }

    public T Read<T>(int section, Func<BinaryReader, T> read)
    {
        using var reader = new BinaryReader(new BufferedStream(open(section), 1 << 16));
        return read(reader);
    }

    /// <summary>Waits until a part is written.</summary>
    public void Finish(int section) => open(section).Dispose();

    static long HeadLength(int count) => sizeof(int) + (long)count * Marshal.SizeOf<Entry>();

    static long Check(byte[] bytes) => BitConverter.ToInt64(SHA256.HashData(bytes));

    static MemoryStream Write(Action<BinaryWriter> write)
    {
        var all = new MemoryStream();
        write(new(all));
        return all;
    }

    static byte[] Pack(Stream part)
    {
        var packed = new MemoryStream();
        using (part)
        using (var into = new ZLibStream(packed, CompressionLevel.Fastest)) part.CopyTo(into);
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
