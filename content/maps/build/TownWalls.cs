using System.Numerics;

namespace Quarv.Content;

/// <summary>A wall with battlements and towers; wherever a road passes through, two gate towers and an arch.</summary>
public sealed class TownWalls(Site site)
{
    readonly CityMesh mesh = site.Mesh;

    const float Tall = 9, Thick = 2.6f, Course = 2.1f;
    static readonly Facing Stone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xCBBB9C)).Floodlit(0.34f), Top = Facing.Plain(0xB9AE98),
        Roof = Landmarks.Tiles(0xBE6846);

    public void Build()
    {
        foreach (var wall in site.Plan.Walls)
        {
            var path = Lines.Rounded([.. wall.Points, wall.Points[0]], 2);
            var gates = new List<(float Along, float Half, bool Main)>();
            foreach (var edge in site.Network.Edges) gates.AddRange(Gates(path, edge));
            float length = Lines.Length(path);
            for (float s = 0; s < length; s += 3)
                if (gates.All(g => MathF.Abs(g.Along - s - 1.5f) > g.Half + 4)) Piece(path, s, MathF.Min(s + 3, length));
            for (float s = 20; s < length - 20; s += 62)
                if (gates.All(g => MathF.Abs(g.Along - s) > 24)) Landmarks.RoundTower(Pen(path, s), 0, 0, 4.2f, 15, Stone, Roof);
            foreach (var gate in gates) Gate(Pen(path, gate.Along), gate.Half, gate.Main);
        }
    }

    PropPen Pen(Vector2[] path, float along)
    {
        var (p, forward) = Lines.At(path, along);
        return site.Pen(mesh.On(p, 0), MathF.Atan2(forward.X, forward.Y) + MathF.PI / 2);
    }

    static IEnumerable<(float, float, bool)> Gates(Vector2[] path, Edge edge)
    {
        float along = 0;
        for (int i = 1; i < path.Length; along += Vector2.Distance(path[i - 1], path[i]), i++)
            for (int k = 1; k < edge.Path.Length; k++)
                if (Lines.Meet(path[i - 1], path[i], edge.Path[k - 1], edge.Path[k]) is { } t)
                    yield return (along + t.A * Vector2.Distance(path[i - 1], path[i]), RoadSizes.HalfWidth(edge) + 1.6f,
                        edge.Street.Contains("gate"));
    }

    void Piece(Vector2[] path, float from, float to)
    {
        Vector2 a = Lines.At(path, from).Position, b = Lines.At(path, to).Position,
            across = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X)) * Thick / 2;
        float low = MathF.Min(mesh.Ground(a), mesh.Ground(b)) - 0.5f, top = MathF.Max(mesh.Ground(a), mesh.Ground(b)) + Tall;
        site.Block((a + b) / 2, MathF.Atan2(b.X - a.X, b.Y - a.Y), Thick, Vector2.Distance(a, b), low, top);
        Side(a + across, b + across, low, top + 1, from, to);
        Side(b - across, a - across, low, top, to, from);
        mesh.Quad(CityMesh.Up(a + across, top), CityMesh.Up(b + across, top), CityMesh.Up(b - across, top), CityMesh.Up(a - across, top), Top);
        var middle = (a + b) / 2 + across * 0.8f;
        new PropPen(mesh, CityMesh.Up(middle, top + 1), MathF.Atan2(across.X, across.Y)).Box(0, 0, 0, 1.5f, 1.1f, 0.7f, Stone);
    }

    /// <summary>Courses of stone run on from piece to piece.</summary>
    void Side(Vector2 a, Vector2 b, float low, float top, float from, float to) =>
        mesh.Quad(CityMesh.Up(a, low), CityMesh.Up(b, low), CityMesh.Up(b, top), CityMesh.Up(a, top), Stone, new Vector2(from, low) / Course,
            new Vector2(to, top) / Course);

    /// <summary>The main gate is a house over the road with a coat of arms; the others are an arch between towers.</summary>
    static void Gate(PropPen pen, float half, bool main)
    {
        float radius = main ? 6 : 4, tall = main ? 26 : 17, clear = 6.4f, reach = half + radius * 0.9f, deep = main ? 9 : 4;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Landmarks.RoundTower(pen, side * reach, 0, radius, tall, Stone, Roof);
        float over = main ? 13 : 4.5f;
        pen.Box(0, clear, 0, half * 2 + 3, over, deep, Stone, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 3; i++)
                pen.Box(side * (half + 0.2f - i * 0.9f), clear - 2.1f + i * 0.75f, 0, 1.1f, 2.1f - i * 0.7f, deep, Stone, bottom: true);
        if (!main) { for (float x = -half; x <= half; x += 2) pen.Box(x, clear + over, 0, 1, 1, deep, Stone); return; }
        Landmarks.HippedRoof(pen, clear + over, half * 2 + 4, 8, deep + 1.4f, half * 1.2f + 2.4f, Roof);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int x = -1; x <= 1; x++) pen.Box(x * 2.6f, clear + 7.5f, side * deep / 2, 1.1f, 2.6f, 0.4f, Facing.Plain(0x27343C, 0.7f, 1.5f));
            pen.Box(0, clear + 1.4f, side * deep / 2, 3.4f, 4.2f, 0.5f, Facing.Plain(0xA33226));
            pen.Box(0, clear + 2, side * deep / 2, 1.1f, 3, 0.8f, Facing.Plain(0xE0B850, 0.4f));
        }
    }
}
