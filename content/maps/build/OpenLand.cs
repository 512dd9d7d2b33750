using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;
using Raylib_cs;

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

    /// <summary>Cells along the side of the largest piece.</summary>
    const int Widest = 8;

    /// <summary>In metres over all water, up to where its banks are sand.</summary>
    const float Bank = 0.9f;

    static readonly Vector3 sand = new(0.80f, 0.72f, 0.54f);

    readonly Vector2 low;
    readonly int columns, rows;
    readonly Func<Vector2, float> ground;

    /// <summary>On sand one sees each gap as a dark line, so all pieces meet in the corners of cells there.</summary>
    readonly bool fits;

    /// <summary>Numbers of what lies in each cell, row by row from the south; 0 where something else does.</summary>
    public byte[] Cells { get; }

    public OpenLand(WorldPlan plan, Func<Vector2, float> ground, byte[]? cells = null)
    {
        (low, this.ground, fits) = (-plan.Size / 2, ground, plan.IsBarren);
        (columns, rows) = ((int)(plan.Size.X / Cell), (int)(plan.Size.Y / Cell));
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

    /// <summary>How thickly trees stand here.</summary>
    float Density(Vector2 p)
    {
        int number = NumberAt((int)MathF.Floor((p.X - low.X) / Cell), (int)MathF.Floor((p.Y - low.Y) / Cell));
        var paving = number == 0 ? null : Paving.Soft[number - 1];
        return paving == Paving.Woods ? Groves.Density(p) : paving == Paving.Needles ? Groves.Density(p) + Groves.Thick : -1;
    }

    byte NumberAt(int column, int row) =>
        column < 0 || row < 0 || column >= columns || row >= rows ? (byte)0 : Cells[row * columns + column];

    /// <summary>What one sees of a square of land.</summary>
    public IReadOnlyList<Chunk> Seen(Vector2 from, float side, float slack)
    {
        var chunk = new Chunk(Matter.Grass, new(from.X + side / 2, 0, from.Y + side / 2));
        Dictionary<(int, int), ushort> corners = [];
        var squares = Squares(from, side, slack).ToList();
        HashSet<(int, int)> known = [.. squares.SelectMany(square => Round(square.Column, square.Row, square.Wide, square.Wide))];
        // Along its border every cell has a corner, in all forms, so that the next piece fits.
        int c0 = (int)MathF.Round((from.X - low.X) / Cell), r0 = (int)MathF.Round((from.Y - low.Y) / Cell), count = (int)(side / Cell);
        known.UnionWith(Round(c0, r0, count, 1));
        if (fits) known.UnionWith(squares.Where(square => square.Wide > 1).SelectMany(square => Round(square.Column, square.Row, square.Wide, 1)).Where(IsAtBorder));
        foreach (var (column, row, wide, _) in squares)
        {
            ushort[] round = [.. Round(column, row, wide, 1).Where(known.Contains).Select(corner => Corner(corner.Column, corner.Row))];
            if (round.Length == 4) { chunk.Indexes.AddRange([round[0], round[1], round[2], round[0], round[2], round[3]]); continue; }
            // Smaller squares beside it share their corners with it, so that no light falls through.
            ushort middle = Corner(column + wide / 2, row + wide / 2);
            for (int i = 0; i < round.Length; i++) chunk.Indexes.AddRange([middle, round[i], round[(i + 1) % round.Length]]);
        }
        var tops = slack > Near ? Groves.Tops(from, side, Density, ground) : null;
        return chunk.Indexes.Count == 0 ? [] : tops is null ? [chunk] : [chunk, tops];

        ushort Corner(int column, int row)
        {
            if (corners.TryGetValue((column, row), out ushort known)) return known;
            corners[(column, row)] = (ushort)chunk.Vertices.Count;
            float height = Height(column, row);
            chunk.Vertices.Add(new()
            {
                Position = new(low.X + column * Cell, height + RoadSizes.KerbHeight, low.Y + row * Cell),
                Normal = Vector3.Normalize(new(Height(column - 1, row) - Height(column + 1, row), 2 * Cell, Height(column, row - 1) - Height(column, row + 1))),
                Colour = Colour(column, row, height), Texture = Bareness(column, row), Parameters = new((float)Matter.Grass, 0, 0, 0),
            });
            return (ushort)(chunk.Vertices.Count - 1);
        }
    }

    /// <summary>Whether something else than open land lies round this corner.</summary>
    bool IsAtBorder((int Column, int Row) corner) => NumberAt(corner.Column, corner.Row) == 0 || NumberAt(corner.Column - 1, corner.Row) == 0
        || NumberAt(corner.Column, corner.Row - 1) == 0 || NumberAt(corner.Column - 1, corner.Row - 1) == 0;

    /// <summary>The corners along the sides of a square, so many cells apart, anticlockwise from its lower left.</summary>
    static IEnumerable<(int Column, int Row)> Round(int column, int row, int wide, int step)
    {
        for (int i = 0; i < wide; i += step) yield return (column + i, row);
        for (int i = 0; i < wide; i += step) yield return (column + wide, row + i);
        for (int i = 0; i < wide; i += step) yield return (column + wide - i, row + wide);
        for (int i = 0; i < wide; i += step) yield return (column, row + wide - i);
    }

    /// <summary>Between two kinds of land the colour changes softly, and beside water it turns to sand.</summary>
    Color Colour(int column, int row, float height)
    {
        Vector3 sum = default;
        int count = 0;
        for (int i = 0; i < 4; i++)
            if (NumberAt(column - i % 2, row - i / 2) is > 0 and var number)
            {
                var own = Paving.Soft[number - 1].Look.Colour;
                sum += new Vector3(own.R, own.G, own.B) / 255;
                count++;
            }
        var colour = Vector3.Lerp(sand, sum / Math.Max(count, 1), Draft.Smooth((height - WorldPlan.WaterLevel - 0.2f) / Bank));
        return new((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255), (byte)1);
    }

    /// <summary>Changes as softly as the colour.</summary>
    Vector2 Bareness(int column, int row)
    {
        Vector2 sum = default;
        int count = 0;
        for (int i = 0; i < 4; i++)
            if (NumberAt(column - i % 2, row - i / 2) is > 0 and var number)
            {
                sum += Paving.Soft[number - 1].Bareness;
                count++;
            }
        return sum / Math.Max(count, 1);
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
