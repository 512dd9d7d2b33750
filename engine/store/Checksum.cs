using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Tells whether a file is as it was written.</summary>
public static class Checksum
{
    /// <param name="before">Of the bytes in front of these, whose number is a multiple of eight.</param>
    public static uint Of(ReadOnlySpan<byte> bytes, uint before = 0)
    {
        foreach (ulong eight in MemoryMarshal.Cast<byte, ulong>(bytes)) before = BitOperations.Crc32C(before, eight);
        foreach (byte rest in bytes[(bytes.Length & ~7)..]) before = BitOperations.Crc32C(before, rest);
        return before;
    }
}
