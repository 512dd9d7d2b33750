using System.Numerics;

namespace Quarv;

/// <summary>A round stretch of water where boats can sail: far enough from banks, bridges and whatever lies at the shore.</summary>
public readonly record struct OpenWater(Vector2 Middle, float Radius)
{
    const float Cell = 20, Offshore = 500, FromBanks = 52, FromBridges = 45, FromShips = 90, Apart = 34, Widest = 140, Narrowest = 30;
    const int Most = 9;

    /// <summary>The widest and nearest first.</summary>
    public static IReadOnlyList<OpenWater> In(WorldLayout world)
    {
        // Metres into the water, cell by cell.
        var half = world.Plan.Size / 2 + (world.Plan.Beyond.Sea.Length > 0 ? new Vector2(Offshore) : default);
        int wide = (int)(2 * half.X / Cell), tall = (int)(2 * half.Y / Cell);
        Vector2 At(int i) => new((i % wide + 0.5f) * Cell - half.X, (i / wide + 0.5f) * Cell - half.Y);
        float[] room = new float[wide * tall];
        Parallel.For(0, tall, row =>
        {
            for (int i = row * wide; i < (row + 1) * wide; i++) room[i] = world.IsWater(At(i)) ? float.MaxValue : 0;
        });
        for (int i = 0; i < room.Length; i++) Reach(i, -1);
        for (int i = room.Length - 1; i >= 0; i--) Reach(i, 1);

        Vector2[][] bridges = [.. world.Graph.Edges.Where(edge => edge.Over == Over.Bridge).Select(edge => edge.Path)];
        Vector2[] ships = [.. world.Plan.Anchors.Where(place => place.Kind is "Ship" or "Jetty").Select(place => place.Position)];
        for (int i = 0; i < room.Length; i++)
        {
            room[i] -= FromBanks;
            if (room[i] < Narrowest) continue;
            var at = At(i);
            foreach (var bridge in bridges) room[i] = MathF.Min(room[i], Lines.Nearest(bridge, at).Away - FromBridges);
            foreach (var ship in ships) room[i] = MathF.Min(room[i], Vector2.Distance(ship, at) - FromShips);
        }

        List<OpenWater> all = [];
        while (all.Count < Most)
        {
            int best = Enumerable.Range(0, room.Length).MaxBy(Worth);
            if (room[best] < Narrowest) break;
            var found = new OpenWater(At(best), MathF.Min(room[best], Widest));
            all.Add(found);
            for (int i = 0; i < room.Length; i++) room[i] = MathF.Min(room[i], Vector2.Distance(At(i), found.Middle) - found.Radius - Apart);
        }
        return all;

        float Worth(int i) => room[i] < Narrowest ? 0 : MathF.Min(room[i], Widest) / (1 + At(i).Length() / 1500);

        void Reach(int i, int way)
        {
            int x = i % wide, z = i / wide;
            foreach (var (dx, dz) in (ReadOnlySpan<(int, int)>)[(way, 0), (-way, way), (0, way), (way, way)])
                if (x + dx >= 0 && x + dx < wide && z + dz >= 0 && z + dz < tall)
                    room[i] = MathF.Min(room[i], room[i + dx + dz * wide] + (dx == 0 || dz == 0 ? Cell : Cell * 1.41f));
        }
    }
}
