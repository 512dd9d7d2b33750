using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What stands in a valley.</summary>
public static partial class Landmarks
{
    /// <summary>Red boards, white corners, a gate that a tractor fits through, and a silo.</summary>
    static void Barn(Site site, PropPen pen)
    {
        Facing boards = Facing.Plain(0x9A3A2C), white = Facing.Plain(0xEFE9DC), roof = Facing.Plain(0x5C5650);
        const float wide = 13, deep = 22, eaves = 5.4f;
        pen.Box(0, 0, 0, wide, eaves, deep, boards);
        // A roof with two slopes on each side.
        pen.Box(0, eaves, 0, wide + 0.9f, 3, deep + 1, roof, 0.62f, 1);
        pen.Box(0, eaves + 3, 0, (wide + 0.9f) * 0.62f, 2, deep + 1, roof, 0.02f, 1);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            var front = pen.Turned(end > 0 ? MathF.PI : 0).Soft;
            float z = -deep / 2 - 0.06f;
            front.Box(0, 0, z, 4.6f, 4.2f, 0.12f, Facing.Plain(0x7E2E24));
            foreach (float x in (ReadOnlySpan<float>)[-2.3f, 0, 2.3f]) front.Box(x, 0, z - 0.04f, 0.2f, 4.2f, 0.12f, white);
            front.Box(0, 4.1f, z - 0.04f, 4.8f, 0.2f, 0.12f, white);
            front.Bar(new(-2.2f, 0.2f, z - 0.1f), new(-0.1f, 4, z - 0.1f), 0.16f, white);
            front.Bar(new(2.2f, 0.2f, z - 0.1f), new(0.1f, 4, z - 0.1f), 0.16f, white);
            foreach (float x in (ReadOnlySpan<float>)[-wide / 2, wide / 2]) front.Box(x, 0, z, 0.35f, eaves, 0.3f, white);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (float z = -8; z <= 8; z += 4) pen.Soft.Box(side * wide / 2, 2.4f, z, 0.12f, 1.2f, 1.3f, DarkGlass);
        pen.Lathe(wide / 2 + 4.2f, -deep / 2 + 5, 16, Facing.Plain(0xB8BEC0, 0.3f), (2.7f, 0), (2.7f, 11), (1.6f, 12.6f), (0, 13));
        site.Lamps.Add(new(pen.At(0, 0, -deep / 2 - 2), new(0.7f, 0.55f, 0.32f), 8, Halo: false));
        for (int i = 0; i < 7; i++) site.Props.Add(CountryThings.Bale, pen.At(-wide / 2 - 2.5f - i % 2 * 1.5f, 0, -6 + i / 2 * 1.7f), pen.Heading + MathF.PI / 2);
    }

    /// <summary>How many lamps run round the gate of the festival.</summary>
    internal const int GateLights = 22;

    const float GateHalf = 7.4f, GateHigh = 6.2f;

    /// <summary>Up one post, over the arch, and down the other.</summary>
    internal static Vector3 GateLight(int i)
    {
        float t = i / (GateLights - 1f) * 3 - 1;
        return t < 0 ? new(-GateHalf, GateHigh * (1 + t), 0.8f) : t > 1 ? new(GateHalf, GateHigh * (2 - t), 0.8f)
            : new(-GateHalf * MathF.Cos(t * MathF.PI), GateHigh + 3.4f * MathF.Sin(t * MathF.PI), 0.8f);
    }

    /// <summary>Two painted posts and an arch over the way in.</summary>
    static void FestivalGate(PropPen pen, float name)
    {
        Facing post = Facing.Plain(0x6E3B8A, 0.2f), band = Facing.Plain(0xF0B840, 0.2f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * GateHalf, 0, 0, 1.2f, GateHigh, 1.2f, post);
            for (int i = 0; i < 3; i++) pen.Soft.Box(side * GateHalf, 1 + i * 1.8f, 0, 1.28f, 0.5f, 1.28f, band);
        }
        // The lamps that run over it by night light it as they do the posts.
        GateArch(pen.Soft, post.Floodlit(0.5f), band.Floodlit(0.5f));
        foreach (float turn in (ReadOnlySpan<float>)[0, MathF.PI])
            pen.Turned(turn).Board(0, GateHigh + 0.7f, -0.3f, 9, 1.7f, Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = name });
        // A tube of light frames the name.
        Facing tube = Facing.Plain(0xFF6AAA, 0, 2.2f);
        foreach (float z in (ReadOnlySpan<float>)[-0.34f, 0.34f])
        {
            foreach (float y in (ReadOnlySpan<float>)[0.66f, 2.44f]) pen.Soft.Bar(new(-4.6f, GateHigh + y, z), new(4.6f, GateHigh + y, z), 0.12f, tube);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Soft.Bar(new(side * 4.6f, GateHigh + 0.66f, z), new(side * 4.6f, GateHigh + 2.44f, z), 0.12f, tube);
        }
    }

    /// <summary>As thick as the posts that it leads on, and cut into purple and yellow slices of the same length all the way.</summary>
    static void GateArch(PropPen pen, Facing purple, Facing band)
    {
        const int fine = 400, bands = 10, cuts = 4;
        const float half = 0.6f, yellow = 0.5f, rise = 3.4f;
        static Vector3 On(float turn) => new(-GateHalf * MathF.Cos(turn), GateHigh + rise * MathF.Sin(turn), 0);
        float[] far = new float[fine + 1];
        for (int i = 1; i <= fine; i++) far[i] = far[i - 1] + Vector3.Distance(On((i - 1) * MathF.PI / fine), On(i * MathF.PI / fine));
        float step = (far[fine] - yellow) / bands;
        for (int i = 0; i <= bands; i++)
        {
            Slice(i * step, i * step + yellow, band);
            for (int k = 0; k < cuts && i < bands; k++) Slice(i * step + yellow + (step - yellow) * k / cuts, i * step + yellow + (step - yellow) * (k + 1) / cuts, purple);
        }

        (Vector3 Middle, Vector3 Out) At(float along)
        {
            int found = Array.BinarySearch(far, along), i = Math.Clamp(found < 0 ? ~found : found, 1, fine);
            float turn = (i - 1 + (along - far[i - 1]) / (far[i] - far[i - 1])) * MathF.PI / fine;
            return (On(turn), Vector3.Normalize(new(-rise * MathF.Cos(turn), GateHalf * MathF.Sin(turn), 0)));
        }

        void Slice(float from, float to, Facing s)
        {
            var (p, up) = At(from);
            var (q, on) = At(to);
            Vector3 a = p - up * half, b = q - on * half, c = q + on * half, d = p + up * half, deep = new(0, 0, half);
            pen.Quad(a - deep, b - deep, c - deep, d - deep, s); pen.Quad(b + deep, a + deep, d + deep, c + deep, s);
            pen.Quad(d - deep, c - deep, c + deep, d + deep, s); pen.Quad(b - deep, a - deep, a + deep, b + deep, s);
        }
    }

    /// <summary>Booths where guests show their tickets, and along the road stalls, banners and strings of lamps that light the ground below them.</summary>
    static void WayIn(Site site, PropPen pen)
    {
        const float apart = 13, row = 9.4f, stalls = 14.2f;
        int[] cloths = [0xF0509A, 0xFFC83A, 0x3AA0E8, 0x8A50E0];
        PropKind[] trades = [MarketThings.Bakery, MarketThings.Flowers, MarketThings.Stall];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float inwards = pen.Heading - side * MathF.PI / 2;
            foreach (float z in (ReadOnlySpan<float>)[-5, 6]) site.Props.Add(FestivalThings.Booth, Ground(side * (GateHalf + 5.2f), z), inwards, 1, cloths[z < 0 ? 0 : 2]);
            for (int i = -4; i <= 4; i++)
            {
                if (i != 0) site.Props.Add(FestivalThings.Flag, Ground(side * (row - 1.9f), i * apart), pen.Heading, 1, cloths[(i + 8 + side) % 4]);
                // The road takes the colours of what burns beside it.
                site.Lamps.Add(new(Ground(side * 2.4f, (i + 0.25f * side) * apart), ((Vector3[])[new(1.3f, 0.35f, 0.8f), new(0.3f, 0.6f, 1.4f), new(1.4f, 0.8f, 0.3f)])[(i + 9 + side) % 3], 6.5f, Halo: false));
                if (i == 4) continue;
                float middle = (i + 0.5f) * apart;
                site.Props.Add(FestivalThings.Pole, Ground(side * row, middle));
                if (i < 3) site.Props.Hang(Top(side, i), Top(side, i + 1), 0.8f, k => FestivalThings.Bulbs[(k + i + 4) % 4]);
                site.Lamps.Add(new(Ground(side * (row - 1.5f), middle), (i + side & 1) == 0 ? new Vector3(1.3f, 0.85f, 0.45f) : new(1.1f, 0.55f, 0.7f), 5.5f, Halo: false));
                if (MathF.Abs(middle) < apart) continue;
                foreach (int next in (ReadOnlySpan<int>)[0, 1])
                {
                    var foot = Ground(side * stalls, middle + 3.2f - 6.4f * next);
                    site.Props.Add(trades[(i + 5 + side + next) % trades.Length], foot, inwards, 1, cloths[(i + 9 + next) % 4]);
                    site.Props.Add(FestivalThings.Lanterns, foot, inwards);
                    // Whoever stands before it stands in its light.
                    site.Lamps.Add(new(Ground(side * (stalls - 3.4f), middle + 3.2f - 6.4f * next), new(2.3f, 1.5f, 0.75f), 3.4f, Halo: false));
                }
                site.Lamps.Add(new(Ground(side * stalls, middle), new(1.8f, 1.2f, 0.6f), 4.5f, Halo: false));
            }
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) site.Lamps.Add(new(Ground(side * GateHalf, 0), new(1.6f, 1, 0.9f), 4, Halo: false));
        site.Lamps.Add(new(Ground(0, 0), new(1.2f, 0.7f, 0.9f), 6, Halo: false));

        Vector3 Top(int side, int i) => Ground(side * row, (i + 0.5f) * apart) + FestivalThings.PoleHeight * Vector3.UnitY;
        Vector3 Ground(float x, float z) => pen.At(x, 0, z) is var at ? site.Mesh.On(new(at.X, at.Z), RoadSizes.KerbHeight) : default;
    }

    /// <summary>Round the gate of a festival no farmer has land.</summary>
    public static bool IsFestive(WorldPlan plan, Vector2 at, float room = 0) => plan.Anchors.Any(place => place.Kind == "FestivalGate" && Vector2.Distance(place.Position, at) < 66 + room);
}
