using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>
/// Of all that an imprint's box covers, the one surface that runs through its middle: a sticker on a door goes neither onto the mirror before it
/// nor onto what lies behind. It is followed from the middle outwards over a grid of cells.
/// </summary>
sealed class ImprintSkin
{
    const int Cells = 32;

    /// <summary>Metres: panels that lie nearer to each other are one surface, and how far one may end higher or lower than the next begins.</summary>
    const float Thick = 0.05f, Step = 0.08f;

    /// <summary>Beyond a gap, such as a window, the body goes on so much farther in or out for each metre of the gap.</summary>
    const float Lean = 0.6f;

    readonly record struct Sample(int Cell, float Depth, int Polygon) : IComparable<Sample>
    {
        public int CompareTo(Sample other) => Cell != other.Cell ? Cell.CompareTo(other.Cell) : Depth.CompareTo(other.Depth);
    }

    readonly List<Sample> samples = [];
    readonly Queue<int> open = [];
    readonly int[] firsts = new int[Cells * Cells + 1];
    readonly (bool Reached, float Depth, float Gap)[] found = new (bool, float, float)[Cells * Cells];
    bool[] kept = [];
    bool chosen;

    public bool Has(int polygon) => !chosen || kept[polygon];
    public void Forget() => chosen = false;

    public void Choose(ReadOnlySpan<Vertex> corners, List<int> starts, Vector3 size)
    {
        chosen = true;
        if (kept.Length < starts.Count) kept = new bool[starts.Count * 2];
        Array.Clear(kept);
        samples.Clear();
        for (int i = 0; i < starts.Count; i++) Look(i, corners[starts[i]..(i + 1 < starts.Count ? starts[i + 1] : corners.Length)], size.Y);
        samples.Sort();
        Array.Clear(found);
        for (int cell = 0, at = 0; cell < firsts.Length; cell++)
        {
            while (at < samples.Count && samples[at].Cell < cell) at++;
            firsts[cell] = at;
        }
        float wide = size.X / Cells, high = size.Z / Cells;
        const int middle = Cells / 2 * Cells + Cells / 2;
        found[middle] = (true, 0, 0);
        open.Enqueue(middle);
        while (open.TryDequeue(out int cell))
        {
            Follow(cell, MathF.Max(wide, high));
            int x = cell % Cells, y = cell / Cells;
            if (x > 0) Reach(cell - 1, cell, wide);
            if (x < Cells - 1) Reach(cell + 1, cell, wide);
            if (y > 0) Reach(cell - Cells, cell, high);
            if (y < Cells - 1) Reach(cell + Cells, cell, high);
        }
    }

    void Reach(int cell, int from, float metres)
    {
        if (found[cell].Reached) return;
        found[cell] = (true, found[from].Depth, found[from].Gap + metres);
        open.Enqueue(cell);
    }

    /// <summary>Takes the surface of a cell that lies nearest to where the last one ended.</summary>
    void Follow(int cell, float metres)
    {
        var all = CollectionsMarshal.AsSpan(samples)[firsts[cell]..firsts[cell + 1]];
        var (_, depth, gap) = found[cell];
        float nearest = Step + 2 * metres + gap * Lean;
        var surface = Range.EndAt(0);
        float middle = 0;
        for (int from = 0, to; from < all.Length; from = to)
        {
            for (to = from + 1; to < all.Length && all[to].Depth - all[to - 1].Depth < Thick;) to++;
            float off = MathF.Max(all[from].Depth - depth, depth - all[to - 1].Depth);
            if (off >= nearest) continue;
            (nearest, surface, middle) = (off, from..to, (all[from].Depth + all[to - 1].Depth) / 2);
        }
        if (surface.End.Value == 0) return;
        foreach (ref readonly var sample in all[surface]) kept[sample.Polygon] = true;
        found[cell] = (true, middle, 0);
    }

    /// <summary>Notes how deep a polygon lies in its middle, and in each cell that it covers.</summary>
    void Look(int polygon, ReadOnlySpan<Vertex> corners, float deep)
    {
        Vector3 first = corners[0].Parameters.AsVector3(), sum = default;
        foreach (ref readonly var corner in corners) sum += corner.Parameters.AsVector3();
        Note(sum / corners.Length);
        for (int i = 2; i < corners.Length; i++) Cover(first, corners[i - 1].Parameters.AsVector3(), corners[i].Parameters.AsVector3());

        static int Cell(float share) => Math.Clamp((int)(share * Cells), 0, Cells - 1);
        void Note(Vector3 at) => samples.Add(new(Cell(at.Y) * Cells + Cell(at.X), at.Z * deep, polygon));

        void Cover(Vector3 a, Vector3 b, Vector3 c)
        {
            Vector3 ab = b - a, ac = c - a;
            float area = ab.X * ac.Y - ab.Y * ac.X;
            if (MathF.Abs(area) < 0.5f / (Cells * Cells)) return;
            Vector3 low = Vector3.Min(a, Vector3.Min(b, c)) * Cells, high = Vector3.Max(a, Vector3.Max(b, c)) * Cells;
            for (int y = (int)(low.Y + 0.5f); y < high.Y - 0.5f; y++)
                for (int x = (int)(low.X + 0.5f); x < high.X - 0.5f; x++)
                {
                    float dx = (x + 0.5f) / Cells - a.X, dy = (y + 0.5f) / Cells - a.Y, u = (dx * ac.Y - dy * ac.X) / area,
                        v = (ab.X * dy - ab.Y * dx) / area;
                    if (u >= 0 && v >= 0 && u + v <= 1) Note(a + ab * u + ac * v);
                }
        }
    }
}
