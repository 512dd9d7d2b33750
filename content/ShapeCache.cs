using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Shapes that take long to make, kept in a folder that may be deleted. Changed code makes them anew.</summary>
static class ShapeCache
{
    static readonly string people = Catalogue.NumberOf("PeopleVersion")[..8], cars = Catalogue.NumberOf("CarsVersion")[..8];

    /// <summary>A person or an animal. Call it beside the game.</summary>
    public static Shape Load(string name, Func<Shape> make) => Load(Catalogue.CacheFolder("shapes"), $"{name}.{people}", make, ReadWhole, (file, shape) =>
    {
        file.Write(shape.Corners.Count);
        file.Write(MemoryMarshal.AsBytes([.. shape.Corners]));
        file.Write(MemoryMarshal.AsBytes([.. shape.Order]));
    });

    public static bool HasPerson(string name) => Kept.Has(Path.Combine(Catalogue.CacheFolder("shapes"), $"{name}.{people}"));

    /// <summary>All shapes of a car or a part of one in one small file; they may only have finishes.</summary>
    public static IReadOnlyDictionary<string, Shape> LoadAll(string area, string name, Func<IReadOnlyDictionary<string, Shape>> make) =>
        Load(Catalogue.CacheFolder(area), $"{name}.{cars}",
            () => make().ToDictionary(made => made.Key, made => made.Value.Small()), ReadPacked, (file, shapes) =>
    {
        file.Write(shapes.Count);
        foreach (var (key, shape) in shapes)
        {
            file.Write(key);
            ShapeFile.Write(file, shape);
        }
    });

    static T Load<T>(string folder, string name, Func<T> make, Func<byte[], T?> read, Action<BinaryWriter, T> write) where T : class
    {
        string path = Path.Combine(folder, name);
        if (Kept.Read(path) is { } file && read(file) is { } known) return known;
        var made = make();
        Kept.Write(path, file =>
        {
            using BinaryWriter writer = new(file);
            write(writer, made);
        });
        return made;
    }

    static Shape? ReadWhole(byte[] file)
    {
        ReadOnlySpan<byte> all = file;
        if (all.Length < sizeof(int)) return null;
        int corners = BitConverter.ToInt32(all) * Marshal.SizeOf<Vertex>();
        all = all[sizeof(int)..];
        return corners < 0 || corners > all.Length ? null
            : new([.. MemoryMarshal.Cast<byte, Vertex>(all[..corners])], [.. MemoryMarshal.Cast<byte, ushort>(all[corners..])]);
    }

    static Dictionary<string, Shape>? ReadPacked(byte[] file)
    {
        try
        {
            using BinaryReader reader = new(new MemoryStream(file));
            Dictionary<string, Shape> shapes = [];
            for (int left = reader.ReadInt32(); left > 0; left--) shapes[reader.ReadString()] = ShapeFile.Read(reader);
            return shapes;
        }
        catch (EndOfStreamException) { return null; }
    }
}
