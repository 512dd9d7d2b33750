using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// From a street, the nearest houses hide most of a town. For each direction this keeps the wall that rises highest;
/// whatever lies behind and below is not drawn. Hills hide things, too.
/// </summary>
sealed class Horizon
{
    /// <summary>Metres to where the world ends for every eye.</summary>
    public const float Farthest = 6000;

    const int Columns = 1024, PerRay = Columns / Relief.Rays;
    const float Reach = 220, LeastHigh = 3, LeastWide = 3, PerColumn = MathF.Tau / Columns;

    /// <summary>Metres that an eye may move before the walls round it are sought again.</summary>
    const float Step = 20;

    static readonly (float Sin, float Cos)[] ways = [.. Enumerable.Range(0, Columns).Select(column => MathF.SinCos(column * PerColumn))];

    /// <param name="Stands">On the ground, so that nothing is seen below it.</param>
    readonly record struct Wall(Vector2 A, Vector2 B, float Top, bool Stands);

    readonly List<Wall> walls = [], near = [];
    Vector2 sought = new(float.PositiveInfinity);
    readonly float[] rise = new float[Columns], away = new float[Columns];
    readonly Func<Vector2, float> ground;

    /// <summary>Made beside the game.</summary>
    readonly Task<Relief>? relief;
    Relief? hills;
    Vector3 eye = new(float.NaN);

    public Horizon(IEnumerable<Chunk> chunks, SceneryModel model)
    {
        ground = model.Ground;
        if (model.Land is { } land) relief = Task.Run(() => new Relief(model.Size, land));
        foreach (var chunk in chunks.Where(c => c.Matter == Matter.Cell && c.From == 0 && c.To == float.MaxValue))
            for (int i = 0; i + 5 < chunk.Indexes.Count; i += 3)
            {
                int first = chunk.Indexes[i];
                if (chunk.Indexes[i + 3] != first || chunk.Indexes[i + 5] != first + 3) continue;
                Vertex a = chunk.Vertices[first], b = chunk.Vertices[first + 1], d = chunk.Vertices[first + 3];
                if (MathF.Abs(a.Normal.Y) > 0.01f) continue;
                Vector2 p = new(a.Position.X, a.Position.Z), q = new(b.Position.X, b.Position.Z);
                if (d.Position.Y - a.Position.Y > LeastHigh && Vector2.Distance(p, q) > LeastWide) walls.Add(new(p, q, d.Position.Y, a.Colour.A <= 5 * 8));
            }
    }

    public void LookFrom(Vector3 from)
    {
        var known = relief is { IsCompletedSuccessfully: true } ? relief.Result : null;
        if (from == eye && known == hills) return;
        (eye, hills) = (from, known);
        hills?.LookFrom(from, from.Y > ground(new(from.X, from.Z)));
        Array.Fill(rise, -1);
        Array.Fill(away, float.MaxValue);
        var at = new Vector2(from.X, from.Z);
        if (Vector2.Distance(at, sought) > Step) Seek(at);
        foreach (var wall in near)
        {
            Vector2 a = wall.A - at, b = wall.B - at;
            if (!wall.Stands || wall.Top < from.Y + 1 || MathF.Min(a.LengthSquared(), b.LengthSquared()) > Reach * Reach) continue;
            float start = MathF.Atan2(a.X, a.Y), turn = MathF.IEEERemainder(MathF.Atan2(b.X, b.Y) - start, MathF.Tau);
            if (turn < 0) (start, turn) = (start + turn, -turn);
            var along = b - a;
            float cross = a.X * b.Y - a.Y * b.X;
            for (int i = (int)MathF.Ceiling(start / PerColumn); i * PerColumn <= start + turn; i++)
            {
                int column = (i % Columns + Columns) % Columns;
                var (sin, cos) = ways[column];
                float far = cross / (sin * along.Y - cos * along.X);
                if (!(far > 0.5f)) continue;
                float slope = (wall.Top - from.Y) / far;
                if (slope > rise[column]) (rise[column], away[column]) = (slope, far);
            }
        }
    }

    /// <summary>Share of the sky that houses leave open over an eye.</summary>
    public float Open(Vector3 over)
    {
        const int count = 64;
        const float apart = MathF.Tau / count;
        var at = new Vector2(over.X, over.Z);
        if (Vector2.Distance(at, sought) > Step) Seek(at);
        Span<float> slopes = stackalloc float[count];
        foreach (var wall in near)
        {
            Vector2 a = wall.A - at, b = wall.B - at, along = b - a;
            if (wall.Top < over.Y + 1) continue;
            float start = MathF.Atan2(a.X, a.Y), turn = MathF.IEEERemainder(MathF.Atan2(b.X, b.Y) - start, MathF.Tau), cross = a.X * b.Y - a.Y * b.X;
            if (turn < 0) (start, turn) = (start + turn, -turn);
            for (int i = (int)MathF.Ceiling(start / apart); i * apart <= start + turn; i++)
            {
                var (sin, cos) = ways[(i % count + count) % count * (Columns / count)];
                float far = cross / (sin * along.Y - cos * along.X);
                ref float slope = ref slopes[(i % count + count) % count];
                if (far > 0.5f) slope = MathF.Max(slope, (wall.Top - over.Y) / far);
            }
        }
        float sum = 0;
        foreach (float slope in slopes) sum += 1 / (1 + slope * slope);
        return sum / count;
    }

    void Seek(Vector2 at)
    {
        sought = at;
        near.Clear();
        foreach (var wall in walls)
            if (MathF.Min(Vector2.Distance(wall.A, at), Vector2.Distance(wall.B, at)) <= Reach + Step) near.Add(wall);
    }

    /// <param name="thin">How high a line of it may stand out, at a metre, and still count as hidden.</param>
    public bool Hides(Vector3 low, Vector3 high, float thin = 0)
    {
        Vector2 at = new(eye.X, eye.Z), near = Vector2.Clamp(at, new(low.X, low.Z), new(high.X, high.Z));
        float closest = Vector2.Distance(at, near);
        if (closest < 8) return false;
        var middle = new Vector2(low.X + high.X, low.Z + high.Z) / 2 - at;
        float centre = MathF.Atan2(middle.X, middle.Y), from = 0, to = 0;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(low.X, low.Z), (high.X, low.Z), (high.X, high.Z), (low.X, high.Z)])
        {
            float turn = MathF.IEEERemainder(MathF.Atan2(x - at.X, z - at.Y) - centre, MathF.Tau);
            (from, to) = (MathF.Min(from, turn), MathF.Max(to, turn));
        }
        // What lies below the eye rises with the distance.
        float farthest = Vector2.Max(Vector2.Abs(at - new Vector2(low.X, low.Z)), Vector2.Abs(at - new Vector2(high.X, high.Z))).Length();
        float top = high.Y - eye.Y, slope = top / (top > 0 ? closest : farthest) - thin;
        int step = hills?.StepBefore(closest) ?? -1;
        for (int i = (int)MathF.Floor((centre + from) / PerColumn); i <= (int)MathF.Ceiling((centre + to) / PerColumn); i++)
        {
            int column = (i % Columns + Columns) % Columns;
            if ((rise[column] < slope || away[column] > closest)
                && (step < 0 || !hills!.Hides(column / PerRay, step, slope) || !hills.Hides((column + PerRay - 1) / PerRay, step, slope))) return false;
        }
        return true;
    }
}
