using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Quarv.Content;

/// A file of parts that are packed, written and read side by side.
static class SectionFile
{
    public static void Write(string path, IReadOnlyList<Action<BinaryWriter>> sections)
    {
        byte[][] packed = [.. sections.AsParallel().AsOrdered().Select(Pack)];
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Others may read or write the same file now.
        string own = $"{path}.{Environment.ProcessId}";
        using (var writer = new BinaryWriter(File.Create(own)))
        {
            writer.Write(packed.Length);
            foreach (byte[] section in packed) writer.Write(section.Length);
            foreach (byte[] section in packed) writer.Write(section);
        }
        File.Move(own, path, true);
    }

    /// False if there is no such file or it is damaged.
    public static bool Read(string path, IReadOnlyList<Action<BinaryReader>> sections)
    {
        if (!File.Exists(path)) return false;
        try
        {
            byte[] all = File.ReadAllBytes(path);
            var lengths = MemoryMarshal.Cast<byte, int>(all.AsSpan(0, 4 + 4 * sections.Count)).ToArray();
            if (lengths[0] != sections.Count) return false;
            int at = 4 * lengths.Length;
            var starts = new int[sections.Count];
            for (int i = 0; i < starts.Length; at += lengths[++i]) starts[i] = at;
            Parallel.For(0, sections.Count, i => sections[i](new(new BufferedStream(new ZLibStream(new MemoryStream(all, starts[i], lengths[i + 1]), CompressionMode.Decompress), 1 << 16))));
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or AggregateException or ArgumentException)
        {
            return false;
        }
    }

    static byte[] Pack(Action<BinaryWriter> write)
    {
        var packed = new MemoryStream();
        using (var writer = new BinaryWriter(new ZLibStream(packed, CompressionLevel.Fastest))) write(writer);
        return packed.ToArray();
    }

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
