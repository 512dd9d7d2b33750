using System.IO.Compression;

namespace Quarv.Engine;

/// <summary>Many bytes in little room. Whoever reads them one by one finds them unpacked from the second on.</summary>
sealed class PackedBytes
{
    readonly byte[] packed;
    readonly int length;
    readonly WeakReference<byte[]> unpacked = new(null!);

    public PackedBytes(byte[] whole)
    {
        var into = new MemoryStream();
        using (var stream = new ZLibStream(into, CompressionLevel.Fastest)) stream.Write(whole);
        (packed, length) = (into.ToArray(), whole.Length);
    }

    public byte[] Whole
    {
        get
        {
            if (unpacked.TryGetTarget(out byte[]? known)) return known;
            using var stream = new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress);
            byte[] all = new byte[length];
            stream.ReadExactly(all);
            unpacked.SetTarget(all);
            return all;
        }
    }
}
