using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What one sees of a square of open land, as fine as somebody needs it.</summary>
sealed class LandForm
{
    /// <summary>In metres over all water: from where to where the sand of its banks and of beaches gives way to what grows.</summary>
    static readonly (float From, float To) bank = (0.2f, 1.1f), beach = (1.3f, 2.7f);
    static readonly byte shore = (byte)(1 + Array.IndexOf(Paving.Soft, Paving.Shore));

    /// <summary>Nobody sees the ground below the waves.</summary>
    const float Depth = WorldPlan.WaterLevel - 1;

    static readonly Vector3 sand = new(0.80f, 0.72f, 0.54f);

    readonly Vector2 low;
    readonly int count, side;
    readonly bool fits;

    /// <summary>With one more all round.</summary>
    readonly float[] heights;
    readonly byte[] numbers;

    /// <param name="count">Cells along a side.</param>
    /// <param name="fits">Whether all pieces meet in the corners of cells where something else lies.</param>
    public LandForm(Vector2 low, int count, bool fits, Func<int, int, float> height, Func<int, int, byte> number)
    {
        (this.low, this.count, this.fits, side) = (low, count, fits, count + 3);
        (heights, numbers) = (new float[side * side], new byte[side * side]);
        for (int row = -1; row < count + 2; row++)
            for (int column = -1; column < count + 2; column++)
                (heights[At(column, row)], numbers[At(column, row)]) = (height(column, row), number(column, row));
    }

    int At(int column, int row) => (row + 1) * side + column + 1;

    /// <param name="widest">Cells along the side of the largest piece.</param>
    /// <param name="slack">Metres that it may leave the ground.</param>
    /// <param name="hem">Metres that hang down from its border, where the next square may have another form; without, every cell there has a corner.</param>
    public Chunk Land(int widest, float slack, float hem = 0)
    {
        float half = count * OpenLand.Cell / 2;
        Chunk land = new(Matter.Grass, new(low.X + half, 0, low.Y + half));
        List<(int Column, int Row, int Wide)> squares = [];
        bool[] known = new bool[side * side];
        // From afar a gap is less than a point of the picture.
        bool joins = fits || slack < 1;
        int narrow = slack <= OpenLand.Near ? 1 : slack < 1 ? 2 : 4;
        for (int row = 0; row < count; row += widest)
            for (int column = 0; column < count; column += widest) Divide(column, row, widest);
        if (hem == 0) Know(0, 0, count, _ => true);
        if (fits)
            foreach (var (column, row, wide) in squares)
                if (wide > 1) Know(column, row, wide, IsAtBorder);

        ushort[] corners = new ushort[side * side], below = new ushort[side * side];
        List<int> round = [];
        foreach (var (column, row, wide) in squares)
        {
            round.Clear();
            for (int i = 0; i < 4 * wide; i++)
                if (Round(column, row, wide, i) is var corner && (joins ? known[corner] : i % wide == 0)) round.Add(corner);
            if (round.Count == 4) land.Indexes.AddRange([Corner(round[0]), Corner(round[1]), Corner(round[2]), Corner(round[0]), Corner(round[2]), Corner(round[3])]);
            else
            {
                // Smaller squares beside it share their corners with it, so that no light falls through.
                ushort middle = Corner(At(column + wide / 2, row + wide / 2));
                for (int i = 0; i < round.Count; i++) land.Indexes.AddRange([middle, Corner(round[i]), Corner(round[(i + 1) % round.Count])]);
            }
            if (hem > 0)
                for (int i = 0; i < round.Count; i++)
                    if (round[(i + 1) % round.Count] is var next && (IsOnEdge(round[i], next) || slack < OpenLand.Far && EndsAt(round[i], next)))
                        land.Indexes.AddRange([Below(round[i]), Below(next), Corner(next), Below(round[i]), Corner(next), Corner(round[i])]);
        }
        return land;

        void Divide(int column, int row, int wide)
        {
            byte number = numbers[At(column, row)];
            bool same = true, empty = number == 0;
            for (int r = row; r < row + wide; r++)
                for (int c = column; c < column + wide; c++)
                {
                    byte other = numbers[At(c, r)];
                    same &= other == number;
                    empty &= other == 0;
                }
            if (empty || IsSunk(column, row, wide)) return;
            // Where another kind of land begins its colour would run out over a wide square.
            for (int i = -1; same && wide > narrow && i <= wide; i++)
                same = Ends(column + i, row - 1) && Ends(column + i, row + wide) && Ends(column - 1, row + i) && Ends(column + wide, row + i);

            bool Ends(int c, int r) => numbers[At(c, r)] is var other && (other == 0 || other == number);
            if (!same || wide > 1 && !IsEven(column, row, wide, slack))
                for (int i = 0; i < 4; i++) Divide(column + i % 2 * wide / 2, row + i / 2 * wide / 2, wide / 2);
            else
            {
                squares.Add((column, row, wide));
                for (int i = 0; i < 4; i++) known[At(column + i % 2 * wide, row + i / 2 * wide)] = true;
            }
        }

        void Know(int column, int row, int wide, Func<int, bool> which)
        {
            for (int i = 0; i < 4 * wide; i++)
                if (Round(column, row, wide, i) is var corner && which(corner)) known[corner] = true;
        }

        ushort Corner(int at)
        {
            if (corners[at] > 0) return (ushort)(corners[at] - 1);
            land.Vertices.Add(VertexAt(at));
            return (ushort)((corners[at] = (ushort)land.Vertices.Count) - 1);
        }

        ushort Below(int at)
        {
            if (below[at] > 0) return (ushort)(below[at] - 1);
            var corner = VertexAt(at);
            corner.Position.Y -= hem;
            land.Vertices.Add(corner);
            return (ushort)((below[at] = (ushort)land.Vertices.Count) - 1);
        }
    }

    /// <summary>The corners along the sides of a square, anticlockwise from its lower left.</summary>
    int Round(int column, int row, int wide, int i) => (i / wide) switch
    {
        0 => At(column + i, row),
        1 => At(column + wide, row + i - wide),
        2 => At(column + 3 * wide - i, row + wide),
        _ => At(column, row + 4 * wide - i),
    };

    /// <summary>Whether both lie on the same side of the whole square.</summary>
    bool IsOnEdge(int a, int b)
    {
        int column = a % side - 1, row = a / side - 1;
        return column == b % side - 1 && (column == 0 || column == count) || row == b / side - 1 && (row == 0 || row == count);
    }

    /// <summary>Whether something else lies on the right of the way from one corner to the next.</summary>
    bool EndsAt(int from, int to)
    {
        var (step, right) = (to - from) switch { < 0 and var way when way > -side => (-1, -1), < 0 => (-side, -side - 1), var way when way < side => (1, -side), _ => (side, 0) };
        for (int at = from; at != to; at += step)
            if (numbers[at + right] == 0) return true;
        return false;
    }

    /// <summary>Whether the ground keeps to the straight lines between the corners of a square.</summary>
    bool IsEven(int column, int row, int wide, float slack)
    {
        float a = heights[At(column, row)], b = heights[At(column + wide, row)], c = heights[At(column, row + wide)], d = heights[At(column + wide, row + wide)];
        for (int r = 0; r <= wide; r++)
        {
            float v = r / (float)wide, west = float.Lerp(a, c, v), east = float.Lerp(b, d, v);
            for (int k = 0, at = At(column, row + r); k <= wide; k++, at++)
                if (MathF.Abs(heights[at] - float.Lerp(west, east, k / (float)wide)) > slack) return false;
        }
        return true;
    }

    bool IsSunk(int column, int row, int wide)
    {
        for (int r = row; r <= row + wide; r++)
            for (int c = column; c <= column + wide; c++)
                if (heights[At(c, r)] > Depth) return false;
        return true;
    }

    /// <summary>Whether something else than open land lies round this corner.</summary>
    bool IsAtBorder(int at) => numbers[at] == 0 || numbers[at - 1] == 0 || numbers[at - side] == 0 || numbers[at - side - 1] == 0;

    /// <summary>Land that lies low beside water turns to sand.</summary>
    public static Vector3 Tone(Vector3 own, Vector2 place, float height, bool isShore) => Vector3.Lerp(sand, own, Grown(place, height, isShore));

    /// <summary>How much of the ground is covered by what grows, not by sand.</summary>
    static float Grown(Vector2 place, float height, bool isShore)
    {
        var (from, to) = isShore ? beach : bank;
        // Grass grows down to the water on banks, and leaves more room on beaches.
        float ragged = isShore ? 0.35f * MathF.Sin(place.X / 9 + 2 * MathF.Sin(place.Y / 13)) + 0.25f * MathF.Sin(place.X / 3.7f - place.Y / 5) : 0;
        return Draft.Smooth((height - WorldPlan.WaterLevel + ragged - from) / (to - from));
    }

    /// <summary>Between two kinds of land the colour changes softly.</summary>
    Vertex VertexAt(int at)
    {
        Vector3 colour = default;
        Vector2 bareness = default;
        float rows = 0;
        int known = 0;
        foreach (int cell in (ReadOnlySpan<int>)[at, at - 1, at - side, at - side - 1])
            if (numbers[cell] is > 0 and var number)
            {
                var paving = Paving.Soft[number - 1];
                colour += new Vector3(paving.Look.Colour.R, paving.Look.Colour.G, paving.Look.Colour.B) / 255;
                bareness += paving.Bareness;
                rows += paving.Look.P2;
                known++;
            }
        float height = heights[at];
        Vector2 place = new(low.X + (at % side - 1) * OpenLand.Cell, low.Y + (at / side - 1) * OpenLand.Cell);
        float grown = Grown(place, height, numbers[at] == shore);
        colour = Vector3.Lerp(sand, colour / Math.Max(known, 1), grown);
        if (bareness.X < 0) bareness *= grown;
        return new()
        {
            Position = new(place.X, height + RoadSizes.KerbHeight, place.Y),
            Normal = Vector3.Normalize(new(heights[at - 1] - heights[at + 1], 2 * OpenLand.Cell, heights[at - side] - heights[at + side])),
            Colour = new((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255), (byte)1),
            Texture = bareness / Math.Max(known, 1), Parameters = new((float)Matter.Grass, 0, rows / Math.Max(known, 1), 0),
        };
    }
}
