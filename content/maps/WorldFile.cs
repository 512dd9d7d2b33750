using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A world ready to be opened.</summary>
/// <param name="Ready">Ends when its simple forms and pictures are there, and all that is hard.</param>
sealed record OpenedWorld(Task Ready, WorldLayout Layout, SceneryModel Scenery,
    Task<List<(IReadOnlyList<CollisionMesh> Pieces, GroundKind Kind)>> Grounds, Task<List<Solid>> Solids, Task<OpenLand> Open);

/// <summary>Keeps built worlds on the disk. Whatever the generator consists of is part of the file's name, so an old file is never read.</summary>
static class WorldFile
{
    enum Part { Heights, Open, Light, Facades, Cutouts, Copies, Solids, Grounds, Beyond, Tiles, Count }

    static readonly string version = Catalogue.NumberOf("MapsVersion");

    static string PathOf(WorldPlan plan) => Path.Combine(Catalogue.CacheFolder("maps"), $"{plan.Id}-{version}.world");

    public static bool Knows(WorldPlan plan) => Kept.Has(PathOf(plan));

    public static OpenedWorld Open(WorldPlan plan, IProgress<float> progress)
    {
        var graph = Task.Run(() => new RoadGraph(plan));
        if (Knows(plan) && SectionFile.Open(PathOf(plan)) is { } kept) return Read(plan, graph, kept, () => kept.Read((int)Part.Copies, ReadCopies));
        var (file, copies) = Make(plan, progress);
        return Read(plan, graph, file, () =>
        {
            // They may move from now on, which is not for the disk.
            file.Finish((int)Part.Copies);
            return copies;
        });
    }

    static (SectionFile File, Copy[] Copies) Make(WorldPlan plan, IProgress<float> progress)
    {
        var world = BuiltWorld.Build(plan, progress);
        var file = Pack(world);
        _ = Task.Run(() =>
        {
            if (!file.Keep(PathOf(plan))) Log.Warning($"The world '{plan.Id}' could not be kept on the disk.");
        });
        return (file, world.Copies);
    }

    static SectionFile Pack(BuiltWorld world) => SectionFile.Of(
    [
        writer => writer.Write<float>(world.Heights), writer => writer.Write<byte>(world.Open),
        writer => Write(writer, world.GroundLight()), writer => Write(writer, world.Facades()), writer => Write(writer, world.Cutouts()),
        writer => Write(writer, world.Copies), writer => Write(writer, world.Solids()), writer => Write(writer, world.Grounds()), writer => Write(writer, world.Beyond),
        writer => writer.Write<Vector2>([.. world.Tiles.Select(tile => tile.Low)]),
        .. world.Tiles.SelectMany(tile => (Action<BinaryWriter>[])[writer => Write(writer, tile.Simplify()), writer => Write(writer, tile.Full)]),
    ]);

    static OpenedWorld Read(WorldPlan plan, Task<RoadGraph> graph, SectionFile file, Func<Copy[]> read)
    {
        Task<T> Begin<T>(Part part, Func<BinaryReader, T> read) => Task.Run(() => file.Read((int)part, read));
        Supply<Pixels> Later(Part part) => new(() => file.Read((int)part, ReadPixels).Shrunk());
        var (heights, copies, solids, grounds) = (Begin(Part.Heights, reader => reader.ReadMany<float>()), Task.Run(read),
            Begin(Part.Solids, ReadSolids), Begin(Part.Grounds, ReadGrounds));
        var beyond = Begin(Part.Beyond, ReadChunks);
        var terrain = Task.Run(() => new Terrain(plan, heights.Result));
        var open = Task.Run(() => new OpenLand(plan, p => terrain.Result.Height(p.X, p.Y), file.Read((int)Part.Open, reader => reader.ReadMany<byte>())));
        Tile[] tiles = [.. file.Read((int)Part.Tiles, reader => reader.ReadMany<Vector2>())
            .Select((low, i) => TileAt(file, open, low, (int)Part.Count + 2 * i))];
        Supply<Pixels> light = Later(Part.Light), facades = Later(Part.Facades), cutouts = Later(Part.Cutouts);
        var ready = Task.WhenAll([grounds, solids, open, .. new[] { facades, light, cutouts }.Select(picture => Task.Run(picture.Prepare)),
            // Begun sooner, they would hold all threads and wait for the land, which needs some.
            open.ContinueWith(_ => Task.WhenAll(tiles.Select(tile => Task.Run(tile.Simple.Prepare)))).Unwrap()]);
        var layout = new WorldLayout(plan, graph.Result, terrain.Result.Height);
        return new(ready, layout, new(beyond.Result, light, facades, plan.Size) { Cutouts = cutouts, Copies = copies.Result, Tiles = tiles, Ground = layout.Ground, Land = layout.WholeLand(), Undergrowth = WildGrass.On(layout, open) },
            grounds, solids, open);
    }

    static Tile TileAt(SectionFile file, Task<OpenLand> open, Vector2 low, int section) =>
        new(low, low + new Vector2(CityTile.Side),
            new(() => [.. file.Read(section, ReadChunks), .. open.Result.Seen(low, CityTile.Side, OpenLand.Far)]),
            () => [.. file.Read(section + 1, ReadChunks), .. open.Result.Seen(low, CityTile.Side, OpenLand.Near)]);

    static void Write(BinaryWriter writer, Pixels pixels)
    {
        writer.Write(pixels.Width);
        writer.Write(pixels.Height);
        writer.Write<byte>(pixels.Rgba);
    }

    static Pixels ReadPixels(BinaryReader reader)
    {
        int width = reader.ReadInt32(), height = reader.ReadInt32();
        return new(reader.ReadMany<byte>(), width, height);
    }

    static void Write(BinaryWriter writer, IReadOnlyList<Chunk> chunks)
    {
        writer.Write(chunks.Count);
        foreach (var chunk in chunks)
        {
            writer.Write<float>([(float)chunk.Matter, chunk.Centre.X, chunk.Centre.Y, chunk.Centre.Z, chunk.From, chunk.To]);
            writer.Write<Vertex>(CollectionsMarshal.AsSpan(chunk.Vertices));
            writer.Write<ushort>(CollectionsMarshal.AsSpan(chunk.Indexes));
        }
    }

    static IReadOnlyList<Chunk> ReadChunks(BinaryReader reader) => Many(reader, () =>
    {
        float[] head = reader.ReadMany<float>();
        return new Chunk((Matter)(int)head[0], new(head[1], head[2], head[3]), head[4], head[5]) {
            Vertices = reader.ReadList<Vertex>(), Indexes = reader.ReadList<ushort>() };
    });

    static void Write(BinaryWriter writer, Copy[] copies)
    {
        PropKind[] kinds = [.. copies.Select(copy => (PropKind)copy.Model).Distinct()];
        var numbers = kinds.Select((kind, i) => (kind, i)).ToDictionary();
        writer.Write(kinds.Length);
        foreach (var kind in kinds) Write(writer, kind);
        writer.Write<int>([.. copies.Select(copy => numbers[(PropKind)copy.Model])]);
        writer.Write<Standing>([.. copies.Select(copy => copy.Stands)]);
    }

    static Copy[] ReadCopies(BinaryReader reader)
    {
        var kinds = Many(reader, () => ReadKind(reader));
        return [.. reader.ReadMany<int>().Zip(reader.ReadMany<Standing>(), (kind, stands) => new Copy(kinds[kind], stands))];
    }

    internal static void Write(BinaryWriter writer, PropKind kind)
    {
        writer.Write(kind.Name);
        writer.Write<float>([kind.Size.X, kind.Size.Y, kind.Size.Z, kind.Mass ?? -1]);
        writer.Write(kind.IsSoft);
        writer.Write(kind.HasCrown);
        writer.Write<(Vector3, Vector3)>(kind.Veil is { } veil ? [veil] : []);
        writer.Write<Lamp>(kind.Lamp is { } lamp ? [lamp] : []);
        writer.Write<(float, float, float, float)>(kind.Feet);
        // The town's cars are made anew in each game.
        var parts = ParkedCars.Find(kind.Name) is null ? kind.Parts : [];
        writer.Write(parts.Count);
        foreach (var part in parts)
        {
            writer.Write<float>([(float)part.Matter, part.From, part.To, (float)part.There]);
            writer.Write<Vertex>([.. part.Shape.Corners]);
            writer.Write<ushort>([.. part.Shape.Order]);
        }
    }

    internal static PropKind ReadKind(BinaryReader reader)
    {
        string name = reader.ReadString();
        float[] body = reader.ReadMany<float>();
        bool soft = reader.ReadBoolean(), crown = reader.ReadBoolean();
        var veil = reader.ReadMany<(Vector3, Vector3)>();
        var lamp = reader.ReadMany<Lamp>();
        var feet = reader.ReadMany<(float, float, float, float)>();
        var parts = Many(reader, () =>
        {
            float[] head = reader.ReadMany<float>();
            return new ModelPart((Matter)(int)head[0], new(reader.ReadList<Vertex>(), reader.ReadList<ushort>()), head[1], head[2], (Presence)(int)head[3]);
        });
        return ParkedCars.Find(name) ?? new(name, [.. parts]) {
            Size = new(body[0], body[1], body[2]), Mass = body[3] < 0 ? null : body[3], IsSoft = soft, HasCrown = crown, Lamp = lamp.Length > 0 ? lamp[0] : null,
            Veil = veil.Length > 0 ? veil[0] : null, Feet = feet };
    }

    static void Write(BinaryWriter writer, IReadOnlyList<Solid> solids)
    {
        writer.Write(solids.Count);
        foreach (var solid in solids)
        {
            writer.Write<float>([solid.Low, solid.High]);
            writer.Write<Vector2>(solid.Outline);
        }
    }

    static List<Solid> ReadSolids(BinaryReader reader) => Many(reader, () =>
    {
        float[] heights = reader.ReadMany<float>();
        return new Solid(reader.ReadMany<Vector2>(), heights[0], heights[1]);
    });

    static void Write(BinaryWriter writer, IReadOnlyList<(IReadOnlyList<CollisionMesh> Pieces, GroundKind Kind)> grounds)
    {
        writer.Write(grounds.Count);
        foreach (var (pieces, kind) in grounds)
        {
            writer.Write(kind.Name);
            writer.Write(pieces.Count);
            foreach (var piece in pieces)
            {
                writer.Write<Vector3>(piece.Vertices);
                writer.Write<int>(piece.Corners);
            }
        }
    }

    static List<(IReadOnlyList<CollisionMesh>, GroundKind)> ReadGrounds(BinaryReader reader) => Many(reader, () =>
    {
        string kind = reader.ReadString();
        var pieces = Many(reader, () => (Vertices: reader.ReadMany<Vector3>(), Corners: reader.ReadMany<int>()));
        return ((IReadOnlyList<CollisionMesh>)[.. pieces.Select(piece => new CollisionMesh(piece.Vertices, piece.Corners))],
            GroundKind.All.First(ground => ground.Name == kind));
    });

    static List<T> Many<T>(BinaryReader reader, Func<T> read)
    {
        List<T> items = new(reader.ReadInt32());
        for (int i = items.Capacity; i > 0; i--) items.Add(read());
        return items;
    }
}
