using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quarv.Engine;

/// <summary>Removes the corners a surface misses least, until few enough triangles are left.
/// Borders between parts and sharp edges stay where they are; normals stay those of the full form.</summary>
public sealed class Simplifier(Func<int, float> weight, bool mirrors)
{
    private readonly struct Corner(int vertex, in SurfacePoint point)
    {
        public readonly int Vertex = vertex;
        public readonly SurfacePoint Point = point;
    }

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
    private readonly List<int> near = [], beyond = [], moved = [];
    private readonly List<(int Part, SurfacePoint Point)> targets = [];
    private float[] weights = [];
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
        weights = [.. Enumerable.Range(0, partOf.Count == 0 ? 0 : partOf.Max() + 1).Select(weight)];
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

    private bool Creased(int a, int b, (int A, int B) edge) =>
        Vector3.Dot(PointAt(a, edge.A).Normal, PointAt(b, edge.A).Normal) < 0.985f || Vector3.Dot(PointAt(a, edge.B).Normal, PointAt(b, edge.B).Normal) < 0.985f;

    /// <summary>Which corner of a triangle this is; below 0 if none.</summary>
    private static int CornerAt(Corner[] corners, int vertex) =>
        corners[0].Vertex == vertex ? 0 : corners[1].Vertex == vertex ? 1 : corners[2].Vertex == vertex ? 2 : -1;

    private ref readonly SurfacePoint PointAt(int triangle, int vertex)
    {
        var corners = triangles[triangle];
        return ref corners[CornerAt(corners, vertex)].Point;
    }

    private static Vector3 Face(Corner[] t)
    {
        var cross = Vector3.Cross(t[1].Point.Position - t[0].Point.Position, t[2].Point.Position - t[0].Point.Position);
        return cross.LengthSquared() < 1e-18f ? t[0].Point.Normal : Vector3.Normalize(cross);
    }

    /// <summary>Few enough to be looked through one by one.</summary>
    private void Neighbours(int v, List<int> found)
    {
        found.Clear();
        foreach (int t in around[v])
            foreach (ref readonly var corner in triangles[t].AsSpan())
                if (corner.Vertex != v && !found.Contains(corner.Vertex)) found.Add(corner.Vertex);
    }

    private void Offer(int v)
    {
        Neighbours(v, near);
        foreach (int other in near)
        {
            Offer(v, other);
            Offer(other, v);
        }
    }

    private void Offer(int from, int to)
    {
        var own = around[from];
        if (own.Count == 0) return;
        Vector3 a = PointAt(own[0], from).Normal, b = default;
        float most = float.NegativeInfinity, heed = float.NegativeInfinity;
        foreach (int t in around[to])
        {
            var normal = PointAt(t, to).Normal;
            if (Vector3.Dot(normal, a) is var alike && alike > most) (most, b) = (alike, normal);
        }
        foreach (int t in own) heed = MathF.Max(heed, weights[partOf[t]]);
        double length = Vector3.Distance(places[from], places[to]);
        double bend = mirrors ? bends[from].At(places[to], b) : (1 - Vector3.Dot(a, b)) * length * length * 0.3;
        moves.Enqueue(new(from, to, age[from], age[to]), ((errors[from] + errors[to]).At(places[to]) + bend) * heed);
    }

    private bool MayMove(int from, int to)
    {
        Neighbours(from, near);
        int borders = 0, shared = 0, common = 0;
        foreach (int n in near)
            if (edges.Contains(Edge(from, n))) borders++;
        if (borders > 0 && (borders != 2 || !edges.Contains(Edge(from, to)))) return false;
        foreach (int t in around[from])
            if (CornerAt(triangles[t], to) >= 0) shared++;
        Neighbours(to, beyond);
        foreach (int n in near)
            if (beyond.Contains(n)) common++;
        if (common != shared) return false;
        foreach (int t in around[from])
        {
            var old = triangles[t];
            if (CornerAt(old, to) >= 0) continue;
            Vector3 Place(int vertex) => places[vertex == from ? to : vertex];
            Vector3 a = Place(old[0].Vertex), b = Place(old[1].Vertex), c = Place(old[2].Vertex), cross = Vector3.Cross(b - a, c - a);
            float longest = MathF.Max(Vector3.DistanceSquared(a, b), MathF.Max(Vector3.DistanceSquared(b, c), Vector3.DistanceSquared(c, a)));
            if (cross.Length() < longest * 0.002f) return false;
            if (Vector3.Dot(Vector3.Normalize(cross), Face(old)) < 0.75f) return false;
        }
        return true;
    }

    private void Collapse(int from, int to)
    {
        Neighbours(from, near);
        foreach (int n in near)
            if (edges.Remove(Edge(from, n)) && n != to) edges.Add(Edge(to, n));
        targets.Clear();
        foreach (int t in around[to]) targets.Add((partOf[t], PointAt(t, to)));
        moved.Clear();
        moved.AddRange(around[from]);
        foreach (int t in moved)
        {
            var corners = triangles[t];
            if (CornerAt(corners, to) >= 0)
            {
                foreach (var corner in corners) around[corner.Vertex].Remove(t);
                triangles[t] = [];
                alive--;
                continue;
            }
            ref var old = ref corners[CornerAt(corners, from)];
            old = new(to, Best(old.Point.Normal, partOf[t]) with { Position = places[to] });
            around[to].Add(t);
        }
        around[from].Clear();
        errors[to] += errors[from];
        if (mirrors) bends[to].Add(bends[from]);
        age[from]++;
        age[to]++;
        Offer(to);
    }

    /// <summary>Of the points at the place that a corner moves to, the one that is turned most like it.</summary>
    private SurfacePoint Best(Vector3 normal, int part)
    {
        float most = float.NegativeInfinity;
        SurfacePoint best = default;
        foreach (var (own, point) in targets)
            if (Vector3.Dot(point.Normal, normal) + (own == part ? 0.1f : 0) is var alike && alike > most) (most, best) = (alike, point);
        return best;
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
