using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Quarv.Content;

/// <summary>Packed parts that are read one by one whenever somebody needs them: from memory until they are on the disk, then from there.</summary>
sealed class SectionFile
{
    /// <summary>In front of each part's bytes.</summary>
    readonly record struct Entry(long Start, int Length, long Check);

    readonly Entry[] entries;
    volatile Func<Entry, byte[]> fetch;

    SectionFile(Entry[] entries, Func<Entry, byte[]> fetch) => (this.entries, this.fetch) = (entries, fetch);

    public static SectionFile Pack(IReadOnlyList<Action<BinaryWriter>> sections)
    {
        byte[][] packed = [.. sections.AsParallel().AsOrdered().Select(Pack)];
        var entries = new Entry[packed.Length];
        long start = HeadLength(entries.Length);
        for (int i = 0; i < entries.Length; start += packed[i++].Length) entries[i] = new(start, packed[i].Length, Check(packed[i]));
        return new(entries, entry => packed[Array.IndexOf(entries, entry)]);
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
            return entries.AsParallel().All(entry => entry.Length >= 0 && Check(Fetch(entry)) == entry.Check) ? new(entries, Fetch) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or AggregateException)
        {
            return null;
        }
    }

    /// <summary>Writes all to the disk and lets go of what was kept in memory.</summary>
    public void Keep(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Others may read or write the same file now.
        string own = $"{path}.{Environment.ProcessId}";
        using (var writer = new BinaryWriter(File.Create(own)))
        {
            writer.Write(entries.Length);
            writer.Write(MemoryMarshal.AsBytes(entries.AsSpan()));
            foreach (var entry in entries) writer.Write(fetch(entry));
        }
        File.Move(own, path, true);
        if (Open(path) is { } kept) fetch = kept.fetch;
    }

    public T Read<T>(int section, Func<BinaryReader, T> read)
    {
        using var reader = new BinaryReader(new BufferedStream(new ZLibStream(new MemoryStream(fetch(entries[section])), CompressionMode.Decompress),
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
