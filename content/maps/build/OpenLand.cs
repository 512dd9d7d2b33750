using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Meadows, woods and fields in cells of the height map: a byte each tells what lies there. Their form is made from the heights whenever it is needed,
/// finer where somebody is near.
/// </summary>
public sealed class OpenLand
{
    public const float Cell = 4;

    /// <summary>How far its form may leave the ground: near the eye and under wheels, and from afar.</summary>
    public const float Near = 0.03f, Far = 0.3f;

    /// <summary>The same for whoever stands some squares off.</summary>
    const float Apart = 0.12f, ApartFrom = 260;

    /// <summary>The same for whoever is so far away, also from the tops of its trees.</summary>
    const float Distant = 1.5f, Distance = 1300;

    /// <summary>Cells along the side of the largest piece.</summary>
    const int Widest = 8;

    readonly Vector2 low;
    readonly int columns, rows;
    readonly Func<Vector2, float> ground;

    /// <summary>On sand one sees each gap as a dark line, so all pieces meet in the corners of cells there.</summary>
    readonly bool fits;

    /// <summary>Numbers of what lies in each cell, row by row from the south; 0 where something else does.</summary>
    public byte[] Cells { get; }

    public OpenLand(WorldPlan plan, Func<Vector2, float> ground, byte[]? cells = null)
    {
        // Large pieces lie within the squares in which land is drawn and hardened.
        var half = CityTile.Side * new Vector2(MathF.Ceiling(plan.Size.X / 2 / CityTile.Side), MathF.Ceiling(plan.Size.Y / 2 / CityTile.Side));
        (low, this.ground, fits) = (-half, ground, plan.IsBarren);
        (columns, rows) = ((int)(2 * half.X / Cell), (int)(2 * half.Y / Cell));
        Cells = cells ?? new byte[columns * rows];
    }

    /// <summary>Covers an area: whole cells become open land, and what remains along its borders is cut to shape.</summary>
    public void Lay(CityMesh mesh, PathsD area, Paving paving)
    {
        float side = Cell;
        while (side < MathF.Max(columns, rows) * Cell) side *= 2;
        Lay(mesh, area, paving, (byte)(1 + Array.IndexOf(Paving.Soft, paving)), 0, 0, (int)(side / Cell));
    }

    void Lay(CityMesh mesh, PathsD area, Paving paving, byte number, int column, int row, int wide)
    {
        float side = wide * Cell;
        var corner = low + Cell * new Vector2(column, row);
        var piece = Clipper.RectClip(new RectD(corner.X, corner.Y, corner.X + side, corner.Y + side), area, 3);
        double covered = piece.Sum(Clipper.Area);
        if (covered < 0.01) return;
        if (covered > side * side - 0.01)
        {
            for (int r = Math.Max(row, 0); r < Math.Min(row + wide, rows); r++)
                for (int c = Math.Max(column, 0); c < Math.Min(column + wide, columns); c++) Cells[r * columns + c] = number;
        }
        else if (wide == 1 || !fits && wide <= 2 * Widest && IsEven(column, row, wide, Near)) mesh.Floor(piece.Plus([]), paving);
        else
            for (int i = 0; i < 4; i++) Lay(mesh, piece, paving, number, column + i % 2 * wide / 2, row + i / 2 * wide / 2, wide / 2);
    }

    float Height(int column, int row) => ground(low + Cell * new Vector2(column, row));

    /// <summary>Whether the ground keeps to the straight lines between the corners of a square.</summary>
    bool IsEven(int column, int row, int wide, float slack)
    {
        float a = Height(column, row), b = Height(column + wide, row), c = Height(column, row + wide), d = Height(column + wide, row + wide);
        for (int r = 0; r <= wide; r++)
            for (int k = 0; k <= wide; k++)
            {
                float u = k / (float)wide, v = r / (float)wide;
                if (MathF.Abs(Height(column + k, row + r) - float.Lerp(float.Lerp(a, b, u), float.Lerp(c, d, u), v)) > slack) return false;
            }
        return true;
    }

    /// <summary>The lower corners of all squares of a grid in which there is some.</summary>
    public IEnumerable<Vector2> Squares(float side)
    {
        for (float z = MathF.Floor(low.Y / side) * side; z < -low.Y; z += side)
            for (float x = MathF.Floor(low.X / side) * side; x < -low.X; x += side)
                if (Squares(new(x, z), side, float.MaxValue).Any()) yield return new(x, z);
    }

    /// <summary>Cuts part of the land into squares, as large as its ground and what lies there allow.</summary>
    IEnumerable<(int Column, int Row, int Wide, byte Number)> Squares(Vector2 from, float side, float slack)
    {
        int c0 = (int)MathF.Round((from.X - low.X) / Cell), r0 = (int)MathF.Round((from.Y - low.Y) / Cell), count = (int)(side / Cell);
        Stack<(int Column, int Row, int Wide)> open = [];
        for (int r = 0; r < count; r += Widest)
            for (int c = 0; c < count; c += Widest) open.Push((c0 + c, r0 + r, Widest));
        while (open.TryPop(out var square))
        {
            var (column, row, wide) = square;
            if (column >= columns || row >= rows || column + wide <= 0 || row + wide <= 0) continue;
            byte number = NumberAt(column, row);
            bool same = true, empty = number == 0;
            for (int r = row; r < row + wide; r++)
                for (int c = column; c < column + wide; c++)
                {
                    byte other = NumberAt(c, r);
                    same &= other == number;
                    empty &= other == 0;
                }
            if (empty) continue;
            if (same && (wide == 1 || slack == float.MaxValue || IsEven(column, row, wide, slack))) yield return (column, row, wide, number);
            else for (int i = 0; i < 4; i++) open.Push((column + i % 2 * wide / 2, row + i / 2 * wide / 2, wide / 2));
        }
    }

    /// <summary>What lies there; nothing where something else than open land does, or where it is cut to shape.</summary>
    public Paving? At(Vector2 p) =>
        NumberAt((int)MathF.Floor((p.X - low.X) / Cell), (int)MathF.Floor((p.Y - low.Y) / Cell)) is > 0 and var number ? Paving.Soft[number - 1] : null;

    /// <summary>How thickly trees stand here.</summary>
    float Density(Vector2 p)
    {
        var paving = At(p);
        return paving == Paving.Woods ? Groves.Density(p) : paving == Paving.Needles ? Groves.Density(p) + Groves.Thick : -1;
    }

    byte NumberAt(int column, int row) =>
        column < 0 || row < 0 || column >= columns || row >= rows ? (byte)0 : Cells[row * columns + column];

    /// <summary>What one sees of a square of land.</summary>
    public IReadOnlyList<Chunk> Seen(Vector2 from, float side, float slack)
    {
        if (slack <= Near) return [.. Quarters(from, side / 2).SelectMany(quarter => Close(FormOf(quarter, side / 2)))];
        var form = FormOf(from, side);
        var land = form.Land(2 * Widest, slack, hem: 2 * slack);
        // Dunes would be hardly coarser, nor land with much else between.
        var far = fits ? land : form.Land(4 * Widest, Distant, hem: 2 * Distant);
        return
        [
            .. far.Indexes.Count > 0.7f * land.Indexes.Count ? Some(land) : [.. Some(land.Within(0, Distance)), .. Some(far.Within(Distance))],
            .. Some(Groves.Tops(from, side, Groves.Step, Density, ground).Within(0, Distance)),
            .. Some(Groves.Tops(from, side, Groves.FarStep, Density, ground).Within(Distance)),
        ];

        static IEnumerable<Vector2> Quarters(Vector2 from, float side) => Enumerable.Range(0, 4).Select(i => from + side * new Vector2(i % 2, i / 2));
    }

    Chunk[] Close(LandForm form)
    {
        var (near, apart) = (form.Land(Widest, Near, hem: fits ? 0 : Apart), form.Land(Widest, Apart, hem: 2 * Apart));
        return apart.Indexes.Count > 0.7f * near.Indexes.Count ? Some(near) : [.. Some(near.Within(0, ApartFrom)), .. Some(apart.Within(ApartFrom))];
    }

    static Chunk[] Some(Chunk chunk) => chunk.Indexes.Count > 0 ? [chunk] : [];

    LandForm FormOf(Vector2 from, float side)
    {
        int c0 = (int)MathF.Round((from.X - low.X) / Cell), r0 = (int)MathF.Round((from.Y - low.Y) / Cell);
        return new(low + Cell * new Vector2(c0, r0), (int)(side / Cell), fits, (column, row) => Height(c0 + column, r0 + row), (column, row) => NumberAt(c0 + column, r0 + row));
    }

    /// <summary>What wheels find on a square of land.</summary>
    public IEnumerable<(CollisionMesh Mesh, GroundKind Kind)> Hard(Vector2 from, float side)
    {
        foreach (var kind in Squares(from, side, Near).GroupBy(square => Paving.Soft[square.Number - 1].Ground))
        {
            List<Vector3> places = [];
            List<int> corners = [];
            Dictionary<(int, int), int> known = [];
            foreach (var (column, row, wide, _) in kind)
            {
                int a = Corner(column, row), b = Corner(column + wide, row), c = Corner(column + wide, row + wide), d = Corner(column, row + wide);
                corners.AddRange([a, c, b, a, d, c]);
            }
            yield return (new([.. places], [.. corners]), kind.Key);

            int Corner(int column, int row)
            {
                if (known.TryGetValue((column, row), out int number)) return number;
                places.Add(new(low.X + column * Cell, Height(column, row) + RoadSizes.KerbHeight, low.Y + row * Cell));
                return known[(column, row)] = places.Count - 1;
            }
        }
    }
}
