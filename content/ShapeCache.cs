using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// Shapes that take long to make, kept in a folder that may be deleted. Changed code makes them anew.
static class ShapeCache
{
    static readonly string build = typeof(ShapeCache).Module.ModuleVersionId.ToString("N")[..8];

    /// Call it beside the game.
    public static Shape Load(string name, Func<Shape> make)
    {
        string folder = Catalogue.CacheFolder("shapes"), path = Path.Combine(folder, $"{name}.{build}");
        if (File.Exists(path) && Read(path) is { } known) return known;
        var shape = make();
        Directory.CreateDirectory(folder);
        foreach (string old in Directory.GetFiles(folder, $"{name}.*")) File.Delete(old);
        // Written beside and moved, so that a game killed here leaves no half shape behind.
        string half = $"{path}.{Environment.ProcessId}";
        using (var file = File.Create(half))
        {
            file.Write(BitConverter.GetBytes(shape.Corners.Count));
            file.Write(MemoryMarshal.AsBytes([.. shape.Corners]));
            file.Write(MemoryMarshal.AsBytes([.. shape.Order]));
        }
        File.Move(half, path, true);
        return shape;
    }

    static Shape? Read(string path)
    {
        ReadOnlySpan<byte> all = File.ReadAllBytes(path);
        if (all.Length < sizeof(int)) return null;
        int corners = BitConverter.ToInt32(all) * Marshal.SizeOf<Vertex>();
        all = all[sizeof(int)..];
        return corners < 0 || corners > all.Length ? null : new([.. MemoryMarshal.Cast<byte, Vertex>(all[..corners])], [.. MemoryMarshal.Cast<byte, ushort>(all[corners..])]);
    }
}
