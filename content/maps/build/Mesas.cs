using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rock that stands on the plain: beds one above the other, each set back behind a ledge on which its rubble lies, and a level top.</summary>
public sealed class Mesas(CityMesh mesh)
{
    const float Deep = 3, Hard = 5, Cleft = 10, Shoulder = 20;

    /// <summary>Of its height, and metres back from the foot: a face and a ledge in turn. Each band has bays of its own, so that nothing runs down all of them.</summary>
    static readonly (float High, float Back, float Fluted, int Band)[] steps =
        [(0, 0, 0.3f, 0), (0.18f, 1.2f, 0.6f, 0), (0.23f, 5, 0.7f, 1), (0.38f, 5.9f, 0.9f, 1), (0.42f, 9.6f, 0.9f, 2), (0.63f, 10.6f, 1, 2), (0.67f, 14.6f, 1, 3), (0.84f, 15.4f, 0.9f, 3), (0.87f, 18.6f, 0.8f, 4), (1, 19.4f, 0.7f, 4)];

    /// <summary>Nearly the same colours: what differs keeps a sharp edge.</summary>
    static readonly Facing[] rocks = [.. Enumerable.Range(0, 4).Select(i => new Facing(Matter.Grass, Facing.Rgb(0xB4764E + i)))];
    static Facing rock => rocks[0];
    static readonly Vector2 stony = Paving.RedEarth.Bareness;

    public static void Build(Site site)
    {
        var mesas = new Mesas(site.Mesh);
        foreach (var rock in site.Plan.Rocks)
        {
            float foot = rock.Outline.Min(site.Mesh.Ground), top = foot + rock.High;
            var line = mesas.Stand(rock.Outline, foot - Deep, top, 4.2f);
            for (int i = 0; i < line.Length; i += 3)
            {
                // Cars meet the foot of the wall, not all that leans over it.
                Vector2 a = line[i], b = line[Math.Min(i + 3, line.Length) % line.Length], inwards = Vector2.Normalize(new Vector2(a.Y - b.Y, b.X - a.X)) * Hard;
                site.Solids.Add(new([a, b, b + inwards, a + inwards], foot - Deep, top));
            }
        }
        foreach (var rock in site.Plan.Rocks) new Wilds(site).Rubble(rock);
        foreach (var arch in site.Plan.Arches) mesas.Span(arch);
    }

    /// <summary>Gives the line of its foot.</summary>
    /// <param name="apron">Metres that its scree reaches out, where the land has none.</param>
    /// <param name="land">How high the land lies round it, so that the scree runs down into it everywhere.</param>
    public Vector2[] Stand(Vector2[] outline, float foot, float top, float apart, float apron = 0, Func<Vector2, float>? land = null)
    {
        var steps = apron == 0 ? Mesas.steps
            : [(0, -apron, 0.4f, 0), (0.13f, -0.52f * apron, 0.7f, 0), (0.34f, 0, 0.8f, 0), .. Mesas.steps[4..].Select(step => (step.High, step.Back * apron / 58, step.Fluted, step.Band))];
        var line = Even(outline, apart);
        // Thin needles would vanish within the steps of a mesa.
        float slim = Math.Clamp(0.75f * (float)Math.Abs(Clipper.Area(Polygons.Path(outline))) / Lines.Length([.. outline, outline[0]]) / steps.Max(step => step.Back), 0.2f, 1);
        float coarse = apart / 4.2f;
        int count = line.Length;
        var outwards = new Vector2[count];
        for (int i = 0; i < count; i++)
        {
            // Told over a wide bend: where walls meet at a corner their upper parts would cross each other.
            int bend = Math.Min(coarse > 1.5f ? 2 : 6, count / 8);
            var along = line[(i + bend) % count] - line[(i + count - bend) % count];
            outwards[i] = Vector2.Normalize(new(along.Y, -along.X));
        }
        // Round a corner and where a rock is thin its sides leave each other room: else they would stand over its top as loose sheets.
        Vector2[] closed = [.. outline, outline[0]];
        float[] deep = [.. Enumerable.Range(0, count).Select(i => Inwards(line[i], -outwards[i]))],
            room = [.. Enumerable.Range(0, count).Select(i => Enumerable.Range(-3, 7).Min(k => deep[(i + k + count) % count]))];
        var (towers, clefts) = Split(count);
        // Where the wall turns a cleft would cut the corner off.
        int beside = coarse > 1.5f ? 1 : 4;
        for (int i = 0; i < clefts.Length; i++)
            clefts[i] *= MathF.Min(coarse, 1.8f) * Math.Clamp((Vector2.Dot(outwards[(i + beside) % count], outwards[(i + count - beside) % count]) - 0.45f) * 2.2f, 0, 1);
        var rings = new Vector3[steps.Length][];
        for (int k = 0; k < steps.Length; k++)
        {
            var (high, back, fluted, band) = steps[k];
            rings[k] = new Vector3[count];
            for (int i = 0; i < count; i++)
            {
                float flutes = coarse * (4.6f * Worn.At(line[i], 34 * coarse, 0) + 1.4f * Worn.At(line[i], 13 * coarse, 20 + band) + 1.1f * Jut(Block(i, band), band) - 6.5f * Gully(line[i])), sag = high is > 0 and < 1 ? 0.035f * (top - foot) * Worn.At(line[i], 46, 3) : 0;
                var p = line[i] + outwards[i] * MathF.Max(slim * (fluted * flutes - back - (high > 0 ? Cleft * clefts[i] * MathF.Min(high * 3, 1) : 0)), -room[i]);
                float from = land is null ? foot : float.Lerp(MathF.Min(land(p) - 2, foot), foot, Math.Clamp(high * 3, 0, 1));
                // No two towers have their ledges at one height.
                float own = high is > 0 and < 1 ? high + 0.06f * Worn.At(new(towers[i], high < 0.3f ? 1 : high < 0.5f ? 2 : high < 0.75f ? 3 : 4), 1, 14) : high;
                rings[k][i] = new(p.X, float.Lerp(from, k == steps.Length - 1 ? Top(p) - 0.05f * (top - foot) * MathF.Max(0, Jut(Block(i, 4), 7)) : top, own * Tall(i)) + sag, p.Y);
            }
        }
        foreach (var ring in rings) Unfold(ring, line);
        for (int k = 1; k < steps.Length; k++)
            for (int i = 0; i < count; i++)
            {
                int next = (i + 1) % count;
                Vector3 a = rings[k - 1][i], b = rings[k - 1][next], c = rings[k][next], d = rings[k][i], normal = Vector3.Cross(d - a, b - a) + Vector3.Cross(b - c, d - c);
                if (normal.LengthSquared() < 1e-9f) continue;
                normal = Vector3.Normalize(normal);
                // A ledge on which nobody could stand is lit as the wall: it would be a bright triangle on that.
                float ledge = MathF.Max(new Vector2(d.X - a.X, d.Z - a.Z).Length(), new Vector2(c.X - b.X, c.Z - b.Z).Length());
                if (normal.Y > 0.3f) normal = Vector3.Normalize(normal with { Y = normal.Y * Math.Clamp((ledge - 1.5f) / 3, 0.25f, 1) });
                mesh.Quad(a, b, c, d, normal, normal, normal, normal, rocks[FaceOf(i, steps[k].Band) + k % 2 * 2], Foot(a), Foot(b), Foot(c), Foot(d));
            }
        // Towers and clefts run out into a level table: without their backs they would stand round it as open sheets.
        float level = float.Lerp(foot, top, 0.98f);
        var lid = Polygons.Area(rings[^1].Select(p => new Vector2(p.X, p.Z)));
        var table = lid.Grow(-Shoulder * coarse);
        foreach (var (a, b, c) in lid.Minus(table).Triangles())
        {
            Vector3 p = On(a), q = On(b), r = On(c), up = Vector3.Normalize(Vector3.Normalize(Vector3.Cross(r - p, q - p)) + Vector3.UnitY);
            mesh.Triangle(p, q, r, up, up, up, rock, stony, stony, stony);
        }
        foreach (var (a, b, c) in table.Triangles())
            mesh.Triangle(CityMesh.Up(a, level), CityMesh.Up(b, level), CityMesh.Up(c, level), Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, rock, stony, stony, stony);
        return line;

        // Snow drifts against it: it has to know how high it stands above the land, up to sixty metres.
        Vector2 Foot(Vector3 p) => stony with { Y = MathF.Min((p.Y - (land ?? mesh.Ground)(new(p.X, p.Z))) / 60 - 1, 0) };

        // So far in no other part of the outline is nearer than this one.
        float Inwards(Vector2 from, Vector2 way)
        {
            const float step = 2, most = 50, own = 0.72f;
            float far = step;
            while (far < most && Lines.Nearest(closed, from + way * far).Away > own * far) far += step;
            return far - step;
        }

        float Tall(int i) => clefts.Length == 0 ? 1 : 1.01f + 0.07f * Worn.At(new(towers[i], 0), 1, 15) - 0.06f * clefts[i];

        // Joints split each band into blocks of two to four columns, which stand out by different lengths.
        static int Block(int column, int band) => (column * 2 + band * 3 + (column / 7 + band) % 3) / 6;
        static float Jut(int block, int band) => Worn.At(new(block, band), 1, 9);
        // Neighbouring blocks meet in an edge.
        int FaceOf(int column, int band) => Block(column, band) % 2;

        // Here water has cut down through all bands.
        float Gully(Vector2 p) => MathF.Max(0, 1 - 7 * MathF.Abs(Worn.At(p, 58 * coarse, 11)));

        // Here and there a piece of the rim has broken off.
        float Top(Vector2 p) => top + 1.5f * Worn.At(p, 31, 5) - 0.07f * (top - foot) * MathF.Max(0, Worn.At(p, 52, 6) - 0.15f);
        Vector3 On(Vector2 p)
        {
            var corner = rings[^1].MinBy(corner => Vector2.DistanceSquared(new(corner.X, corner.Z), p));
            return CityMesh.Up(p, Vector2.Distance(new(corner.X, corner.Z), p) < Shoulder * coarse / 2 ? corner.Y : level);
        }
    }

    /// <summary>Long walls are a row of towers with deep clefts between them: which tower each column belongs to, and how deep in a cleft it lies.</summary>
    static (int[] Towers, float[] Clefts) Split(int count)
    {
        var (towers, clefts) = (new int[count], new float[count]);
        List<int> cuts = [];
        for (float at = 3, wide = 52 / 4.2f; at < count - 0.6f * wide; at += wide * (1 + 0.45f * Worn.At(new(cuts.Count, count), 1, 13))) cuts.Add((int)at);
        if (cuts.Count < 4) return (towers, clefts);
        for (int i = 0; i < count; i++)
        {
            towers[i] = cuts.Count(cut => cut <= i) % cuts.Count;
            int near = cuts.MinBy(cut => Away(cut, i));
            clefts[i] = (0.7f + 0.3f * Worn.At(new(near, count), 1, 16)) * Math.Clamp(1 - (Away(near, i) - 0.5f) / 2.5f, 0, 1);
        }
        return (towers, clefts);

        int Away(int a, int b) => Math.Min(Math.Abs(a - b), count - Math.Abs(a - b));
    }

    /// <summary>Far enough inwards the columns of a corner pass each other: there they meet in one point.</summary>
    static void Unfold(Vector3[] ring, Vector2[] line)
    {
        int count = ring.Length;
        bool isFolded = true;
        for (int pass = 0; pass < 40 && isFolded; pass++)
        {
            isFolded = false;
            for (int i = 0; i < count; i++)
            {
                int next = (i + 1) % count;
                var along = ring[next] - ring[i];
                if (Vector2.Dot(new(along.X, along.Z), line[next] - line[i]) >= -1e-4f) continue;
                ring[i] = ring[next] = (ring[i] + ring[next]) / 2;
                isFolded = true;
            }
        }
    }

    static Vector2[] Even(Vector2[] outline, float apart)
    {
        Vector2[] closed = [.. outline, outline[0]];
        int count = Math.Max(12, (int)(Lines.Length(closed) / apart));
        return [.. Enumerable.Range(0, count).Select(i => Lines.At(closed, Lines.Length(closed) * i / count).Position)];
    }

    /// <summary>Thick where it springs from the walls, thin in its middle.</summary>
    void Span(RockArch arch)
    {
        const int parts = 30, sides = 16;
        const float into = 9;
        float foot = MathF.Min(mesh.Ground(arch.From), mesh.Ground(arch.To));
        Vector2 along = Vector2.Normalize(arch.To - arch.From), across = new(along.Y, -along.X);
        float length = Vector2.Distance(arch.From, arch.To);
        var high = stony with { Y = -0.5f };
        var rings = new Vector3[parts + 1][];
        for (int i = 0; i <= parts; i++)
        {
            float s = float.Lerp(-into, length + into, i / (float)parts), u = Math.Clamp(2 * s / length - 1, -1, 1), round = MathF.Pow(1 - MathF.Pow(MathF.Abs(u), 2.5f), 0.4f);
            var middle = arch.From + along * s;
            float low = foot - 2 + (arch.High + 2) * round, top = foot + arch.High * 1.34f + 0.22f * arch.High * u * u + 1.5f * Worn.At(middle, 9, 2);
            float half = arch.Deep / 2 * (0.74f + 0.26f * u * u);
            rings[i] = new Vector3[sides];
            for (int k = 0; k < sides; k++)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
                var p = middle + across * half * MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), 0.55f);
                float y = float.Lerp(low, top, 0.5f + 0.5f * MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), 0.55f)), rough = Worn.At(new(p.X + 0.7f * y, p.Y + 0.9f * y), 6, 4);
                rings[i][k] = new Vector3(p.X, y, p.Y) + 0.9f * rough * new Vector3(across.X * cos, 0.6f * sin, across.Y * cos);
            }
        }
        for (int i = 1; i <= parts; i++)
            for (int k = 0; k < sides; k++)
            {
                int next = (k + 1) % sides;
                mesh.Quad(rings[i - 1][k], rings[i][k], rings[i][next], rings[i - 1][next], Outwards(i - 1, k), Outwards(i, k), Outwards(i, next), Outwards(i - 1, next), rock, high, high, high, high);
            }

        // Wind has worn it round.
        Vector3 Outwards(int i, int k)
        {
            int before = Math.Max(i - 1, 0), after = Math.Min(i + 1, parts);
            return Vector3.Normalize(Vector3.Cross(rings[after][k] - rings[before][k], rings[i][(k + sides - 1) % sides] - rings[i][(k + 1) % sides]));
        }
    }
}
