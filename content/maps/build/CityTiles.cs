using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A square of a built city in its full form, and in a simple one for those who are far away.</summary>
sealed class CityTile(Vector2 low, Chunk[] loose)
{
    public const float Side = 256;

    /// <summary>Metres. From where simple forms are seen, what is thinner is less than a point of the picture.</summary>
    const float Thin = 0.6f, ThinGround = 0.1f, Near = 400;

    readonly Lazy<Chunk[]> full = new(() => [.. loose.Select(chunk => chunk.Matter is Matter.Grass or Matter.Asphalt or Matter.Track ? Weld(chunk) : chunk)]);

    public Vector2 Low => low;
    public IReadOnlyList<Chunk> Full => full.Value;

    /// <param name="open">Its land has a tile wherever there is any.</param>
    public static IReadOnlyList<CityTile> Cut(IEnumerable<Chunk> chunks, OpenLand open) =>
    [
        .. chunks.Concat(open.Squares(Side).Select(low => new Chunk(Matter.Grass, new(low.X + Side / 2, 0, low.Y + Side / 2))))
            .GroupBy(chunk => (X: (int)MathF.Floor(chunk.Centre.X / Side), Z: (int)MathF.Floor(chunk.Centre.Z / Side)))
            .OrderBy(tile => tile.Key)
            .Select(tile => new CityTile(new Vector2(tile.Key.X, tile.Key.Z) * Side, [.. tile.Where(chunk => chunk.Indexes.Count > 0)])),
    ];

    /// <summary>Triangles of the ground share their corners, and bend softly into each other.</summary>
    static Chunk Weld(Chunk chunk)
    {
        var welded = new Chunk(chunk.Matter, chunk.Centre, chunk.From, chunk.To);
        ushort[] places = new ushort[chunk.Vertices.Count];
        Dictionary<(Vector3, Vector2, int, bool), ushort> known = [];
        List<Vector3> normals = [];
        for (int i = 0; i < places.Length; i++)
        {
            var corner = chunk.Vertices[i];
            var normal = corner.Normal;
            var key = (corner.Position, corner.Texture,
                HashCode.Combine(corner.Parameters, corner.Colour.R, corner.Colour.G, corner.Colour.B), normal.Y > 0.7f);
            if (!known.TryGetValue(key, out places[i]))
            {
                known[key] = places[i] = (ushort)normals.Count;
                normals.Add(default);
                welded.Vertices.Add(corner);
            }
            normals[places[i]] += normal;
        }
        var corners = CollectionsMarshal.AsSpan(welded.Vertices);
        for (int i = 0; i < corners.Length; i++) corners[i].Normal = Vector3.Normalize(normals[i]);
        foreach (ushort corner in chunk.Indexes) welded.Indexes.Add(places[corner]);
        return welded;
    }

    /// <summary>Takes a while.</summary>
    public List<Chunk> Simplify()
    {
        List<Chunk> simple = [];
        foreach (var alike in Full.Where(chunk => chunk.To > Near).GroupBy(chunk => (chunk.Matter, chunk.To)))
        {
            Chunk? into = null;
            foreach (var chunk in alike)
            {
                if (into is null || into.Vertices.Count + chunk.Vertices.Count > Chunk.Most) simple.Add(into = new(alike.Key.Matter, chunk.Centre, to: alike.Key.To));
                Take(into, chunk, alike.Key.Matter switch { Matter.Plain or Matter.Cell => Thin, Matter.Thread => 0, _ => ThinGround });
            }
        }
        return [.. simple.Select(chunk => chunk.Matter is Matter.Track or Matter.Grass or Matter.Cell ? Flattened(chunk) : chunk)];
    }

    /// <summary>Roads, verges, fields, pavements and yards follow each bump of the ground, which nobody sees from afar.</summary>
    static Chunk Flattened(Chunk chunk)
    {
        const float bump = 0.2f, level = 0.9f;
        var ground = chunk.Indexes.Chunk(3).ToLookup(corners => chunk.Matter != Matter.Cell || chunk.Vertices[corners[0]].Normal.Y > level);
        // Corners only move onto others; the chart tells which one each has become. What looks different keeps its border.
        var parts = ground[true].GroupBy(corners => chunk.Vertices[corners[0]] is var first ? (first.Parameters, first.Colour.R, first.Colour.G, first.Colour.B) : default).Select(corners =>
        {
            Patch patch = new();
            foreach (ushort corner in corners.SelectMany(triangle => triangle))
                patch.Points.Add(new(chunk.Vertices[corner].Position, chunk.Vertices[corner].Normal, new(corner, 0)));
            return patch;
        }).ToArray();
        Chunk flat = new(chunk.Matter, chunk.Centre, chunk.From, chunk.To);
        Dictionary<int, ushort> places = [];
        foreach (int corner in Simplifier.Thin(parts, 0, bump).SelectMany(patch => patch.Points).Select(point => (int)point.Chart.X).Concat(ground[false].SelectMany(corners => corners.Select(corner => (int)corner))))
        {
            if (!places.TryGetValue(corner, out ushort at))
            {
                places[corner] = at = (ushort)flat.Vertices.Count;
                flat.Vertices.Add(chunk.Vertices[corner]);
            }
            flat.Indexes.Add(at);
        }
        return flat;
    }

    static void Take(Chunk into, Chunk chunk, float thin)
    {
        var corners = CollectionsMarshal.AsSpan(chunk.Vertices);
        int[] places = new int[corners.Length];
        Array.Fill(places, -1);
        for (int i = 0; i < chunk.Indexes.Count; i += 3)
        {
            if (IsThin(corners[chunk.Indexes[i]].Position, corners[chunk.Indexes[i + 1]].Position, corners[chunk.Indexes[i + 2]].Position, thin))
                continue;
            for (int k = i; k < i + 3; k++)
            {
                int corner = chunk.Indexes[k];
                if (places[corner] < 0)
                {
                    places[corner] = into.Vertices.Count;
                    into.Vertices.Add(corners[corner]);
                }
                into.Indexes.Add((ushort)places[corner]);
            }
        }
    }

    static bool IsThin(Vector3 a, Vector3 b, Vector3 c, float metres)
    {
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        return Vector3.Cross(b - a, c - a).Length() < metres * longest;
    }
}
