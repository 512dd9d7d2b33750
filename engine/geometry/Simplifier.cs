using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quarv.Engine;

/// <summary>Removes the corners a surface misses least, until few enough triangles are left.
/// Borders between parts and sharp edges stay where they are; normals stay those of the full form.</summary>
public sealed class Simplifier(Func<int, float> weight, bool mirrors)
{
    private readonly record struct Corner(int Vertex, SurfacePoint Point);
    private readonly record struct Move(int From, int To, int FromAge, int ToAge);

    private readonly List<Corner[]> triangles = [];
    private readonly List<int> partOf = [];
    private readonly List<Vector3> places = [];
    private readonly List<List<int>> around = [];
    private readonly List<int> age = [];
    private readonly List<Quadric> errors = [];
    private Sheet[] bends = [];
    private readonly HashSet<(int, int)> edges = [];
    private readonly PriorityQueue<Move, double> moves = new();
    private readonly Dictionary<(int, int, int), int> known = [];
    private int alive;

    /// <summary>Thins all parts together, so that no gap opens between them.</summary>
    /// <param name="mirrors">Reflections show every lost bend, however short it was.</param>
    public static Patch[] Thin(IReadOnlyList<Patch> parts, int target, double allowed, Func<int, float>? weight = null, bool mirrors = false)
    {
        var simplifier = new Simplifier(weight ?? (_ => 1), mirrors);
        for (int i = 0; i < parts.Count; i++) simplifier.Add(parts[i], i);
        simplifier.Run(target, allowed * allowed);
        var result = parts.Select(_ => new Patch()).ToArray();
        for (int i = 0; i < simplifier.triangles.Count; i++)
            if (simplifier.triangles[i] is { Length: 3 } t) result[simplifier.partOf[i]].Add(t[0].Point, t[1].Point, t[2].Point);
        return result;
    }

    private void Add(Patch patch, int part)
    {
        for (int i = 0; i < patch.Points.Count; i += 3)
        {
            var corners = new Corner[3];
            for (int k = 0; k < 3; k++) corners[k] = new(VertexAt(patch.Points[i + k].Position), patch.Points[i + k]);
            if (corners[0].Vertex == corners[1].Vertex || corners[1].Vertex == corners[2].Vertex || corners[2].Vertex == corners[0].Vertex) continue;
            foreach (var corner in corners) around[corner.Vertex].Add(triangles.Count);
            triangles.Add(corners);
            partOf.Add(part);
        }
    }

    private int VertexAt(Vector3 p)
    {
        var key = ((int)MathF.Round(p.X * 2500), (int)MathF.Round(p.Y * 2500), (int)MathF.Round(p.Z * 2500));
        if (known.TryGetValue(key, out int at)) return at;
        known[key] = at = places.Count;
        places.Add(p);
        around.Add([]);
        age.Add(0);
        errors.Add(default);
        return at;
    }

    private void Run(int target, double allowed)
    {
        alive = triangles.Count;
        FindEdges();
        for (int v = 0; v < places.Count; v++) Offer(v);
        while (alive > target && moves.TryDequeue(out var move, out double cost) && cost <= allowed)
            if (age[move.From] == move.FromAge && age[move.To] == move.ToAge && MayMove(move.From, move.To)) Collapse(move.From, move.To);
    }

    private static (int, int) Edge(int a, int b) => a < b ? (a, b) : (b, a);

    private void FindEdges()
    {
        var first = new Dictionary<(int, int), (int Triangle, int Count)>();
        bends = new Sheet[mirrors ? places.Count : 0];
        for (int i = 0; i < triangles.Count; i++)
        {
            var t = triangles[i];
            if (mirrors)
            {
                var sheet = Sheet.Through(t[0].Point, t[1].Point, t[2].Point);
                foreach (var corner in t) bends[corner.Vertex].Add(sheet);
            }
            var plane = Quadric.Plane(Face(t), t[0].Point.Position);
            for (int k = 0; k < 3; k++)
            {
                errors[t[k].Vertex] += plane;
                var edge = Edge(t[k].Vertex, t[(k + 1) % 3].Vertex);
                if (!first.TryGetValue(edge, out var seen)) { first[edge] = (i, 1); continue; }
                first[edge] = (seen.Triangle, seen.Count + 1);
                if (partOf[seen.Triangle] != partOf[i] || Creased(seen.Triangle, i, edge)) edges.Add(edge);
            }
        }
        foreach (var (edge, (triangle, count)) in first)
        {
            if (count != 2) edges.Add(edge);
            if (!edges.Contains(edge)) continue;
            var along = places[edge.Item2] - places[edge.Item1];
            var wall = Vector3.Cross(along, Face(triangles[triangle]));
            if (wall.LengthSquared() < 1e-16f) continue;
            var plane = Quadric.Plane(Vector3.Normalize(wall), places[edge.Item1]) * 3;
            errors[edge.Item1] += plane;
            errors[edge.Item2] += plane;
        }
    }

    private bool Creased(int a, int b, (int A, int B) edge)
    {
        Vector3 NormalAt(int triangle, int vertex) => triangles[triangle].First(c => c.Vertex == vertex).Point.Normal;
        return Vector3.Dot(NormalAt(a, edge.A), NormalAt(b, edge.A)) < 0.985f || Vector3.Dot(NormalAt(a, edge.B), NormalAt(b, edge.B)) < 0.985f;
    }

    private static Vector3 Face(Corner[] t)
    {
        var cross = Vector3.Cross(t[1].Point.Position - t[0].Point.Position, t[2].Point.Position - t[0].Point.Position);
        return cross.LengthSquared() < 1e-18f ? t[0].Point.Normal : Vector3.Normalize(cross);
    }

    private HashSet<int> Neighbours(int v)
    {
        var found = new HashSet<int>();
        foreach (int t in around[v])
            foreach (var corner in triangles[t]) if (corner.Vertex != v) found.Add(corner.Vertex);
        return found;
    }

    private void Offer(int v)
    {
        foreach (int other in Neighbours(v))
        {
            Offer(v, other);
            Offer(other, v);
        }
    }

    private void Offer(int from, int to)
    {
        if (around[from].Count == 0) return;
        Vector3 a = triangles[around[from][0]].First(c => c.Vertex == from).Point.Normal,
            b = around[to].Select(t => triangles[t].First(c => c.Vertex == to).Point.Normal).MaxBy(n => Vector3.Dot(n, a));
        double heed = around[from].Max(t => weight(partOf[t])), length = Vector3.Distance(places[from], places[to]);
        double bend = mirrors ? bends[from].At(places[to], b) : (1 - Vector3.Dot(a, b)) * length * length * 0.3;
        moves.Enqueue(new(from, to, age[from], age[to]), ((errors[from] + errors[to]).At(places[to]) + bend) * heed);
    }

    private bool MayMove(int from, int to)
    {
        var near = Neighbours(from);
        int borders = near.Count(n => edges.Contains(Edge(from, n)));
        if (borders > 0 && (borders != 2 || !edges.Contains(Edge(from, to)))) return false;
        int shared = around[from].Count(t => triangles[t].Any(c => c.Vertex == to));
        if (near.Intersect(Neighbours(to)).Count() != shared) return false;
        foreach (int t in around[from])
        {
            var old = triangles[t];
            if (old.Any(c => c.Vertex == to)) continue;
            var p = old.Select(c => c.Vertex == from ? places[to] : places[c.Vertex]).ToArray();
            var cross = Vector3.Cross(p[1] - p[0], p[2] - p[0]);
            float longest = MathF.Max(Vector3.DistanceSquared(p[0], p[1]),
                MathF.Max(Vector3.DistanceSquared(p[1], p[2]), Vector3.DistanceSquared(p[2], p[0])));
            if (cross.Length() < longest * 0.002f) return false;
            if (Vector3.Dot(Vector3.Normalize(cross), Face(old)) < 0.75f) return false;
        }
        return true;
    }

    private void Collapse(int from, int to)
    {
        foreach (int n in Neighbours(from))
            if (edges.Remove(Edge(from, n)) && n != to) edges.Add(Edge(to, n));
        var targets = around[to].Select(t => (Part: partOf[t], triangles[t].First(c => c.Vertex == to).Point)).ToArray();
        foreach (int t in around[from].ToArray())
        {
            var corners = triangles[t];
            if (corners.Any(c => c.Vertex == to))
            {
                foreach (var corner in corners) around[corner.Vertex].Remove(t);
                triangles[t] = [];
                alive--;
                continue;
            }
            int k = Array.FindIndex(corners, c => c.Vertex == from);
            var normal = corners[k].Point.Normal;
            var best = targets.MaxBy(c => Vector3.Dot(c.Point.Normal, normal) + (c.Part == partOf[t] ? 0.1f : 0)).Point;
            corners[k] = new(to, best with { Position = places[to] });
            around[to].Add(t);
        }
        around[from].Clear();
        errors[to] += errors[from];
        if (mirrors) bends[to].Add(bends[from]);
        age[from]++;
        age[to]++;
        Offer(to);
    }

    /// <summary>
    /// The same for triangles whose normals count as places: what bends evenly may be thinned, what turns a reflection may not.
    /// </summary>
    [InlineArray(28)]
    private struct Sheet
    {
        /// <summary>So many metres weigh as much as a normal that is off by 1.</summary>
        const float Turn = 0.12f;

        private double first;

        public static Sheet Through(in SurfacePoint a, in SurfacePoint b, in SurfacePoint c)
        {
            Span<double> at = stackalloc double[6], one = stackalloc double[6], two = stackalloc double[6];
            Write(a.Position, a.Normal, at);
            Write(b.Position - a.Position, b.Normal - a.Normal, one);
            Write(c.Position - a.Position, c.Normal - a.Normal, two);
            Scale(one, 1 / Math.Sqrt(Dot(one, one)));
            double along = Dot(one, two);
            for (int i = 0; i < 6; i++) two[i] -= along * one[i];
            Scale(two, 1 / Math.Sqrt(Math.Max(Dot(two, two), 1e-18)));
            double atOne = Dot(at, one), atTwo = Dot(at, two);
            Sheet sheet = default;
            int k = 0;
            for (int i = 0; i < 6; i++)
                for (int j = i; j < 6; j++) sheet[k++] = (i == j ? 1 : 0) - one[i] * one[j] - two[i] * two[j];
            for (int i = 0; i < 6; i++) sheet[k++] = atOne * one[i] + atTwo * two[i] - at[i];
            sheet[k] = Dot(at, at) - atOne * atOne - atTwo * atTwo;
            return sheet;
        }

        public void Add(in Sheet other)
        {
            for (int i = 0; i < 28; i++) this[i] += other[i];
        }

        public readonly double At(Vector3 place, Vector3 normal)
        {
            Span<double> v = stackalloc double[6];
            Write(place, normal, v);
            double sum = this[27];
            int k = 0;
            for (int i = 0; i < 6; i++)
                for (int j = i; j < 6; j++) sum += this[k++] * v[i] * v[j] * (i == j ? 1 : 2);
            for (int i = 0; i < 6; i++) sum += 2 * this[k++] * v[i];
            return Math.Max(sum, 0);
        }

        static void Write(Vector3 place, Vector3 normal, Span<double> into)
        {
            (into[0], into[1], into[2]) = (place.X, place.Y, place.Z);
            (into[3], into[4], into[5]) = (normal.X * Turn, normal.Y * Turn, normal.Z * Turn);
        }

        static double Dot(ReadOnlySpan<double> a, ReadOnlySpan<double> b)
        {
            double sum = 0;
            for (int i = 0; i < 6; i++) sum += a[i] * b[i];
            return sum;
        }

        static void Scale(Span<double> v, double by)
        {
            for (int i = 0; i < 6; i++) v[i] *= by;
        }
    }

    /// <summary>The sum of squared distances to many planes.</summary>
    private readonly record struct Quadric(double Xx, double Xy, double Xz, double Xw, double Yy, double Yz, double Yw,
        double Zz, double Zw, double Ww)
    {
        public static Quadric Plane(Vector3 n, Vector3 at)
        {
            double x = n.X, y = n.Y, z = n.Z, w = -Vector3.Dot(n, at);
            return new(x * x, x * y, x * z, x * w, y * y, y * z, y * w, z * z, z * w, w * w);
        }

        public static Quadric operator +(Quadric a, Quadric b) =>
            new(a.Xx + b.Xx, a.Xy + b.Xy, a.Xz + b.Xz, a.Xw + b.Xw, a.Yy + b.Yy, a.Yz + b.Yz, a.Yw + b.Yw, a.Zz + b.Zz, a.Zw + b.Zw, a.Ww + b.Ww);
        public static Quadric operator *(Quadric a, double f) =>
            new(a.Xx * f, a.Xy * f, a.Xz * f, a.Xw * f, a.Yy * f, a.Yz * f, a.Yw * f, a.Zz * f, a.Zw * f, a.Ww * f);

        public double At(Vector3 p) => Math.Max(0, Xx * p.X * p.X + Yy * p.Y * p.Y + Zz * p.Z * p.Z + Ww
            + 2 * (Xy * p.X * p.Y + Xz * p.X * p.Z + Yz * p.Y * p.Z + Xw * p.X + Yw * p.Y + Zw * p.Z));
    }
}
