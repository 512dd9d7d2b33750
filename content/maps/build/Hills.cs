using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What one sees beyond the borders: the coast goes on, hills rise, with woods and a few houses.</summary>
public sealed class Hills(Site site)
{
    /// <summary>Metres from the border: whoever leaves the land has ground under his wheels until he is led back.</summary>
    const float Solid = 490;

    /// <summary>Metres from the border up to which one sees what houses there stand on.</summary>
    const float Paved = 420;

    readonly CityMesh mesh = site.Mesh;
    readonly WorldPlan plan = site.Plan;
    readonly Random dice = site.Dice;
    readonly float halfX = site.Plan.Size.X / 2, halfZ = site.Plan.Size.Y / 2;

    float Outside(float x, float z) => MathF.Max(MathF.Max(MathF.Abs(x) - halfX, MathF.Abs(z) - halfZ), 0);

    float Height(float x, float z)
    {
        float outside = Outside(x, z), own = site.Network.Layout.Ground(new(x, z));
        float ridge = 0.55f + 0.25f * MathF.Sin(x * 0.0041f + 1.3f) + 0.2f * MathF.Sin(z * 0.0053f + x * 0.0077f);
        float toSea = plan.Beyond.ToSea(new(x, z));
        // Spurs run down from the heights, with valleys between them.
        ridge += 0.24f * (0.5f - MathF.Abs(MathF.Sin(x * 0.0052f + z * 0.0031f + 0.9f * MathF.Sin(z * 0.0037f - x * 0.0019f))))
            + 0.07f * MathF.Sin(x * 0.0113f - 1.7f * MathF.Sin(z * 0.0049f)) * MathF.Sin(z * 0.0097f + 2);
        // Behind the cliff at its border lies higher land.
        if (plan.IsBarren) own += 11 * Draft.Smooth((outside - 2) / 12);
        float land = own + plan.Beyond.Hills * ridge * Draft.Smooth(outside / 1300) * Draft.Smooth((60 - toSea) / 900);
        return float.Lerp(land, -9, Draft.Smooth((toSea + 30) / 90) * (RunsOut(x, z, outside) ? 1 : Draft.Smooth(outside / 12)));
    }

    /// <summary>Whether a river or the sea passes the border here, where land would meet the land of the town.</summary>
    bool RunsOut(float x, float z, float outside) =>
        outside < 12 && !site.Network.Land.Contains(new Vector2(Math.Clamp(x, 1 - halfX, halfX - 1), Math.Clamp(z, 1 - halfZ, halfZ - 1)));

    readonly Facing grass = (site.Plan.IsBarren ? Paving.Flats : Paving.Grass).Look;

    /// <summary>Lighter in the distance, and at the border like the meadows there.</summary>
    Facing GrassAt(float x, float z)
    {
        if (plan.IsBarren) return grass;
        var far = Facing.Rgb(0x6F7549);
        float t = Draft.Smooth(Outside(x, z) / 600);
        byte Mix(byte from, byte to) => (byte)MathF.Round(float.Lerp(from, to, t));
        return grass with { Colour = new(Mix(grass.Colour.R, far.R), Mix(grass.Colour.G, far.G), Mix(grass.Colour.B, far.B), (byte)255) };
    }

    /// <summary>The lines along which the drawn ground bends; far out they lie wide apart.</summary>
    readonly float[] xs = Cuts(site.Plan.Size.X / 2), zs = Cuts(site.Plan.Size.Y / 2);

    readonly GroundKind ground = (site.Plan.IsBarren ? Paving.Flats : Paving.Grass).Ground;
    readonly Vector2 soil = (site.Plan.IsBarren ? Paving.Flats : Paving.Grass).Bareness;
    static readonly int[] greens = [0x7C9A58, 0x6C8A50, 0x88A05C, 0x5F7E4A], shades = [0x5C7844, 0x4E6A3C, 0x66804A, 0x486238], walls = [0xF4EEDF, 0xEEDBB8, 0xE6C4A4, 0xFAF6EC];

    public void Build()
    {
        Vector3 P(float x, float z) => new(x, Height(x, z) + (Outside(x, z) < 1 ? RoadSizes.KerbHeight : 0), z);
        Vector3 N(float x, float z) => Vector3.Normalize(new(Height(x - 9, z) - Height(x + 9, z), 18, Height(x, z - 9) - Height(x, z + 9)));
        for (int i = 1; i < xs.Length; i++)
            for (int k = 1; k < zs.Length; k++)
            {
                float x0 = xs[i - 1], x1 = xs[i], z0 = zs[k - 1], z1 = zs[k];
                if (Outside((x0 + x1) / 2, (z0 + z1) / 2) <= 0 || IsDeep(x0, z0) && IsDeep(x1, z0) && IsDeep(x0, z1) && IsDeep(x1, z1)) continue;
                // As many as the neighbour has along the same edge, or the sky would shine through between them.
                int across = Parts(x1 - x0), deep = Parts(z1 - z0);
                for (int a = 0; a < across * deep; a++)
                {
                    float u0 = float.Lerp(x0, x1, a % across / (float)across), u1 = float.Lerp(x0, x1, (a % across + 1f) / across);
                    float v0 = float.Lerp(z0, z1, a / across / (float)deep), v1 = float.Lerp(z0, z1, (a / across + 1f) / deep);
                    mesh.Quad(P(u0, v0), P(u1, v0), P(u1, v1), P(u0, v1), N(u0, v0), N(u1, v0), N(u1, v1), N(u0, v1), GrassAt((u0 + u1) / 2, (v0 + v1) / 2), soil, soil, soil, soil);
                    if (MathF.Max(Outside(x0, z0), Outside(x1, z1)) < Solid) mesh.Drive(P(u0, v0), P(u1, v0), P(u1, v1), P(u0, v1), ground);
                    if (z0 == halfZ && v0 == z0) Hem(P(u0, v0), P(u1, v0));
                    if (z1 == -halfZ && a / across == deep - 1) Hem(P(u1, z1), P(u0, z1));
                    if (x0 == halfX && u0 == x0) Hem(P(u0, v1), P(u0, v0));
                    if (x1 == -halfX && a % across == across - 1) Hem(P(x1, v0), P(x1, v1));
                }
            }
        Underground();
        if (plan.IsBarren) { FarMesas(); return; }
        Woods();
        Suburbs();
        if (plan.Beyond.Suburbs == 0) new FarLanes(site, p => Drawn(p.X, p.Y)).Build();
        else foreach (var p in Places(300, 500))
            site.Props.Add(FarThings.Villas[dice.Next(FarThings.Villas.Length)], p, dice.NextSingle() * 6, 1, walls[dice.Next(walls.Length)]);
    }

    static float[] Cuts(float half)
    {
        float[] away = [0, 15, 40, 90, 180, 300, 480, 720, 1050, 1500, 2100];
        return [.. away.Reverse().Select(a => -half - a), .. Enumerable.Range(1, 23).Select(i => float.Lerp(-half, half, i / 24f)), .. away.Select(a => half + a)];
    }

    /// <summary>How many pieces lie between two of them.</summary>
    static int Parts(float length) => length > 150 ? 3 : 2;

    /// <summary>How high the drawn ground lies: each piece is flat, and what stood on the true land would hang over it.</summary>
    float Drawn(float x, float z)
    {
        var (x0, x1) = Piece(xs, x);
        var (z0, z1) = Piece(zs, z);
        float u = (x - x0) / (x1 - x0), v = (z - z0) / (z1 - z0), from = Height(x0, z0), to = Height(x1, z1);
        return u > v ? from + u * (Height(x1, z0) - from) + v * (to - Height(x1, z0)) : from + v * (Height(x0, z1) - from) + u * (to - Height(x0, z1));

        static (float From, float To) Piece(float[] lines, float at)
        {
            int next = Math.Clamp(Array.FindIndex(lines, line => line > at), 1, lines.Length - 1);
            float from = lines[next - 1], length = lines[next] - from, part = length / Parts(length);
            from += part * MathF.Floor((at - from) / part);
            return (from, from + part);
        }
    }

    /// <summary>Trees close together where the ground is painted as wood, and a few that stand alone.</summary>
    void Woods()
    {
        const int size = 256, trees = 5200;
        byte[] noise = Textures.Noise(size);
        float Field(Vector3 p, float scale, int channel)
        {
            int x = (int)MathF.Floor(p.X * scale * size) & size - 1, z = (int)MathF.Floor(p.Z * scale * size) & size - 1;
            return noise[(z * size + x) * 4 + channel] / 255f;
        }
        int left = trees;
        foreach (var p in Places(trees * 9, 900))
        {
            bool isWood = Field(p, 0.0021f, 1) * 0.7f + Field(p, 0.013f, 2) * 0.3f > 0.48f;
            // Elsewhere they stand in the hedges between the fields.
            if (!isWood && (Parcels.ToBorder(new(p.X, p.Z)) > 4 || dice.Next(3) == 0)) continue;
            site.Props.Add(FarThings.Tree, p, dice.NextSingle() * 6, 0.8f + 0.8f * dice.NextSingle(), (isWood ? shades : greens)[dice.Next(greens.Length)]);
            if (--left == 0) break;
        }
    }

    /// <summary>Streets and houses as in the town, fewer the farther one looks.</summary>
    void Suburbs()
    {
        const float lot = 31, reach = 850;
        HashSet<(int, int)> taken = [], lots = [];
        foreach (var p in Places(plan.Beyond.Suburbs, reach))
        {
            var (x, z) = ((int)MathF.Round(p.X / lot), (int)MathF.Round(p.Z / lot));
            if (IsStreet(x, z) || dice.NextSingle() < Outside(p.X, p.Z) / reach || !taken.Add((x, z))) continue;
            Vector2 at = new(x * lot, z * lot);
            if (Outside(at.X, at.Y) < 20) continue;
            if (Outside(at.X, at.Y) < Paved) lots.Add((x, z));
            int kind = (int)(FarThings.Blocks.Length * MathF.Pow(dice.NextSingle(), 2.2f));
            site.Props.Add(FarThings.Blocks[kind], new(at.X, Outside(at.X, at.Y) < Paved ? Height(at.X, at.Y) : Drawn(at.X, at.Y), at.Y), 0, 1, FarThings.Bricks[dice.Next(FarThings.Bricks.Length)]);
        }
        Pave(lots, lot);
    }

    /// <summary>Every fourth row of lots one way, and every third the other.</summary>
    static bool IsStreet(int x, int z) => x % 4 == 0 || z % 3 == 0;

    /// <summary>Houses near the border stand at paved streets with kerbs, lamps and trees.</summary>
    void Pave(HashSet<(int X, int Z)> lots, float lot)
    {
        const float above = 0.35f, walk = 9;
        Facing slabs = Facing.Plain(0x8E887C, 0, 0.07f), asphalt = Facing.Plain(0x56575A, 0, 0.12f), kerb = Facing.Plain(0xA8A296, 0, 0.07f), paint = Facing.Plain(0xC8C6BE, 0, 0.1f);
        HashSet<(int X, int Z)> streets = [];
        foreach (var (x, z) in lots)
            for (int i = -1; i <= 1; i++)
                for (int k = -1; k <= 1; k++)
                    if (IsStreet(x + i, z + k) && Outside((x + i) * lot, (z + k) * lot) > lot / 2) streets.Add((x + i, z + k));
        foreach (var (x, z) in lots.Order())
        {
            Sheet(x * lot, z * lot, lot / 2, lot / 2, slabs, above);
            // Towards open land stand lamps and trees.
            foreach (var (i, k) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
                if (!lots.Contains((x + i, z + k)) && !streets.Contains((x + i, z + k)))
                {
                    const float edge = 14.6f, aside = 8;
                    site.Props.Add(FarThings.Lamp, At(x * lot + i * edge, z * lot + k * edge), MathF.Atan2(-i, -k));
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                        site.Props.Add(FarThings.Tree, At(x * lot + i * (edge + 3) + k * aside * side, z * lot + k * (edge + 3) + i * aside * side), x + z + side, 0.7f, greens[(x + side & 3) % greens.Length]);
                }
        }
        foreach (var (x, z) in streets.Order())
        {
            bool alongZ = x % 4 == 0, alongX = z % 3 == 0;
            Sheet(x * lot, z * lot, lot / 2, lot / 2, slabs, above);
            float half = lot / 2 - walk;
            if (alongZ) Road(x * lot, z * lot, half, lot / 2);
            if (alongX) Road(x * lot, z * lot, lot / 2, half);
            if (alongX && alongZ) continue;
            for (int side = -1; side <= 1; side += 2)
            {
                float off = (half + 1.2f) * side, px = x * lot + (alongZ ? off : 0), pz = z * lot + (alongZ ? 0 : off);
                if ((x + z) % 2 == 0 == side > 0) site.Props.Add(FarThings.Lamp, At(px, pz), alongZ ? -side * MathF.PI / 2 : side > 0 ? MathF.PI : 0);
                else site.Props.Add(FarThings.Tree, At(px + (alongZ ? side * 2 : 6), pz + (alongZ ? 6 : side * 2)), x + z, 0.8f, greens[(x + z & 3) % greens.Length]);
            }
            if (alongZ) Sheet(x * lot, z * lot, 0.12f, 5, paint, above + 0.1f); else Sheet(x * lot, z * lot, 5, 0.12f, paint, above + 0.1f);
        }

        Vector3 At(float x, float z) => new(x, Height(x, z) + above, z);

        void Road(float x, float z, float halfX, float halfZ)
        {
            Sheet(x, z, halfX + (halfX < lot / 2 ? 0.35f : 0), halfZ + (halfZ < lot / 2 ? 0.35f : 0), kerb, above + 0.04f);
            Sheet(x, z, halfX, halfZ, asphalt, above + 0.07f);
        }

        // It follows the land, and its sides reach down into it.
        void Sheet(float x, float z, float halfX, float halfZ, Facing look, float up)
        {
            Vector3 P(int i, int k) => new(x + i * halfX, Height(x + i * halfX, z + k * halfZ) + up, z + k * halfZ);
            for (int i = -1; i < 1; i++)
                for (int k = -1; k < 1; k++) mesh.Quad(P(i, k), P(i + 1, k), P(i + 1, k + 1), P(i, k + 1), look);
            if (up > above) return;
            Vector3 deep = new(0, -1.5f, 0);
            foreach (var (a, b) in (ReadOnlySpan<(Vector3, Vector3)>)[(P(-1, -1), P(1, -1)), (P(1, -1), P(1, 1)), (P(1, 1), P(-1, 1)), (P(-1, 1), P(-1, -1))])
                mesh.Quad(a + deep, b + deep, b, a, kerb);
        }
    }

    /// <summary>Hangs down from the edge towards the town, whose ground bends at other points.</summary>
    void Hem(Vector3 left, Vector3 right) =>
        mesh.Quad(left - 2 * Vector3.UnitY, right - 2 * Vector3.UnitY, right, left, Vector3.UnitY, Vector3.UnitY,
        Vector3.UnitY, Vector3.UnitY, grass, soil, soil, soil, soil);

    /// <summary>They stand all round, the farther the larger, and one at each end of the straight road.</summary>
    void FarMesas()
    {
        var mesas = new Mesas(mesh);
        const int count = 30;
        for (int i = 0; i < count; i++)
        {
            float turn = i * MathF.Tau / count, away = (i * 7 % 5 + 1) / 5f;
            Vector2 towards = new(MathF.Cos(turn), MathF.Sin(turn)), at = towards * new Vector2(halfX + 300 + 1500 * away, halfZ + 300 + 1500 * away);
            if (Outside(at.X, at.Y) < 220) at *= 1.25f;
            float wide = 70 + 170 * away * (0.4f + 0.6f * dice.NextSingle()), foot = Height(at.X, at.Y);
            Vector2[] outline = [.. Enumerable.Range(0, 22).Select(k => k * MathF.Tau / 22).Select(a =>
                at + wide * (1 + 0.2f * MathF.Sin(2 * a + i) + 0.12f * MathF.Sin(5 * a + 2 * i)) * new Vector2(MathF.Cos(a), (i % 3 == 0 ? 0.45f : 0.75f) * MathF.Sin(a)))];
            float high = 50 + 120 * away * (0.6f + 0.4f * dice.NextSingle());
            mesas.Stand(outline, foot - 3, foot + high, 9 + 9 * away, high * 0.8f, p => Height(p.X, p.Y));
        }
    }

    /// <summary>Earth below the whole land: where pieces of the town do not quite meet no sky shines through.</summary>
    void Underground()
    {
        const float cell = 40, step = 8, deep = 0.9f;
        var earth = new Facing(Matter.Grass, Facing.Rgb(plan.IsBarren ? 0xD9A06E : 0x4E5238));
        for (float x = -halfX; x < halfX; x += cell)
            for (float z = -halfZ; z < halfZ; z += cell)
            {
                float low = float.MaxValue;
                bool dry = true, rises = false, isCut = site.Network.IsCut(new(x + cell / 2, z + cell / 2), cell);
                for (float u = 0; u <= cell; u += step)
                    for (float v = 0; v <= cell; v += step)
                    {
                        Vector2 p = new(x + u, z + v);
                        float ground = site.Network.Layout.Ground(p);
                        low = MathF.Min(low, ground);
                        rises |= ground > WorldPlan.WaterLevel;
                        dry &= plan.IsLand(p) || MathF.Max(MathF.Abs(p.X) - halfX, MathF.Abs(p.Y) - halfZ) > -1;
                    }
                if (isCut) low -= RoadSizes.DeckHeight + 1;
                if (dry && rises) site.Earth.Quad(new(x, low - deep, z), new(x + cell, low - deep, z), new(x + cell, low - deep, z + cell),
                    new(x, low - deep, z + cell), earth);
            }
    }

    /// <summary>Under water as far as one sees.</summary>
    bool IsDeep(float x, float z) => Height(x, z) < -8.9f;

    IEnumerable<Vector3> Places(int count, float reach)
    {
        while (count-- > 0)
        {
            float x = (dice.NextSingle() * 2 - 1) * (halfX + reach), z = (dice.NextSingle() * 2 - 1) * (halfZ + reach);
            if (Outside(x, z) > 12 && Height(x, z) > 2) yield return new(x, Drawn(x, z), z);
        }
    }
}
