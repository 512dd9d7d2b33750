using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a chest is made of. Both stand on the floor, look towards -z, and turn their lid round the upper edge behind.</summary>
static class ChestForms
{
    /// <summary>One piece that moves as a whole, made beside the game.</summary>
    public sealed class Form(Func<(Patch Patch, Finish Finish)[]> build)
    {
        readonly Lazy<Task<(Shape Shape, Finishes Finishes)>> made = new(() => Workshop.Run(() =>
        {
            Finishes finishes = new();
            var parts = build();
            for (int i = 0; i < parts.Length; i++) finishes.Set(i, parts[i].Finish);
            return (PatchShapes.ToShape([.. parts.Select((part, i) => (part.Patch, i))]), finishes);
        }));

        public Task<(Shape Shape, Finishes Finishes)> Made => made.Value;
    }

    public static readonly Form FreeBody = new(Trunk), FreeLid = new(TrunkLid), Padlock = new(Lock), FilmBody = new(Case), FilmLid = new(CaseLid),
        GoldCoin = new(() => [(Coin, Gold!)]), SilverCoin = new(() => [(Coin, Silver!)]);

    /// <summary>Before somebody wants to see them.</summary>
    public static Task Prepare() => Task.WhenAll([.. new[] { FreeBody, FreeLid, Padlock, FilmBody, FilmLid, GoldCoin, SilverCoin }.Select(form => form.Made)]);

    public const float Wide = 1, Deep = 0.62f, High = 0.4f;

    const float Wall = 0.03f, Strap = 0.27f;

    static readonly Finish lacquer = new(new(0.22f, 0.006f, 0.022f), Coat: 0.7f), steel = new(new(0.26f, 0.28f, 0.32f), Metal: 0.85f, Blur: 0.3f),
        brass = new(new(0.80f, 0.52f, 0.16f), Metal: 0.9f, Blur: 0.2f), velvet = new(new(0.03f, 0.008f, 0.02f)),
        shell = new(new(0.012f, 0.014f, 0.02f), Coat: 0.35f), white = new(new(0.75f, 0.76f, 0.78f), Coat: 0.3f);

    static readonly Finish Gold = new(new(0.95f, 0.62f, 0.13f), Metal: 0.95f, Blur: 0.18f), Silver = new(new(0.74f, 0.80f, 0.86f), Metal: 0.95f, Blur: 0.2f);

    static Patch Coin => Solids.Lathe(20, false, (0, 0.007f), (0.042f, 0.007f), (0.048f, 0.004f), (0.048f, -0.004f), (0.042f, -0.007f), (0, -0.007f));

    /// <summary>Red lacquer and steel, with a lid like a barrel.</summary>
    static (Patch, Finish)[] Trunk() =>
    [
        (Walls(High), lacquer), (Lining(High), velvet), (Heap(), Gold),
        (Rim(0.035f, 0.07f).Add(Rim(High - 0.03f, 0.06f)).Add(Posts(High)).Add(Both(x => Solids.Box(new(x * Strap, High / 2, -Deep / 2 - 0.008f), new(0.075f, High, 0.02f), 0.006f))), steel),
        (Both(x => Bolts(x * Strap, High)), brass),
    ];

    /// <summary>Planks between two walls, and bands that lie on them.</summary>
    static (Patch, Finish)[] TrunkLid()
    {
        const int Planks = 9, Round = 28;
        const float Radius = Deep / 2, Groove = 0.022f, Half = Wide / 2;
        List<(float Angle, float Out)> planks = [];
        for (int i = 0; i < Planks; i++)
        {
            float from = i * MathF.PI / Planks, to = (i + 1) * MathF.PI / Planks;
            planks.AddRange([(from, Radius - 0.008f), (from + Groove, Radius), ((from + to) / 2, Radius + 0.002f), (to - Groove, Radius)]);
        }
        planks.Add((MathF.PI, Radius - 0.008f));
        (float, float)[] Even(float radius) => [.. Enumerable.Range(0, Round + 1).Select(i => (i * MathF.PI / Round, radius))];
        Patch wood = Vault(-Half + 0.01f, Half - 0.01f, [.. planks], Radius - Wall), bands = new();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            wood.Add(Vault(side * (Half - 0.025f) - 0.012f, side * (Half - 0.025f) + 0.012f, Even(Radius - 0.012f), 0.001f));
            foreach (float x in (ReadOnlySpan<float>)[Strap, Half - 0.03f]) bands.Add(Vault(side * x - 0.037f, side * x + 0.037f, Even(Radius + 0.018f), Radius - 0.02f));
        }
        return [(wood, lacquer), (bands, steel), (Solids.Box(new(0, 0.03f, -Deep - 0.022f), new(0.15f, 0.17f, 0.02f), 0.02f), brass)];
    }

    /// <summary>Half a pipe along x over the lid's hinge, with a thickness of its own.</summary>
    static Patch Vault(float left, float right, (float Angle, float Out)[] profile, float inner)
    {
        Patch vault = new();
        static Vector3 At(float x, float angle, float radius) => new(x, radius * MathF.Sin(angle), radius * MathF.Cos(angle) - Deep / 2);
        void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 towards)
        {
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            if (Vector3.Dot(normal, towards) < 0) (b, d, normal) = (d, b, -normal);
            vault.Quad(new(a, normal), new(b, normal), new(c, normal), new(d, normal));
        }
        for (int i = 0; i + 1 < profile.Length; i++)
        {
            var ((from, low), (to, high)) = (profile[i], profile[i + 1]);
            var way = At(0, (from + to) / 2, 1) - At(0, 0, 0);
            Face(At(left, from, low), At(right, from, low), At(right, to, high), At(left, to, high), way);
            Face(At(left, from, inner), At(right, from, inner), At(right, to, inner), At(left, to, inner), -way);
            foreach (var (x, side) in ((float, int)[])[(left, -1), (right, 1)])
                Face(At(x, from, inner), At(x, from, low), At(x, to, high), At(x, to, inner), new(side, 0, 0));
        }
        return vault;
    }

    /// <summary>Falls off when it gives way.</summary>
    static (Patch, Finish)[] Lock() =>
    [
        (Solids.Box(new(0, -0.06f, 0), new(0.13f, 0.12f, 0.05f), 0.025f), brass),
        (Both(x => Solids.Box(new(x * 0.038f, 0.02f, 0), new(0.018f, 0.08f, 0.018f), 0.008f)).Add(Solids.Box(new(0, 0.055f, 0), new(0.094f, 0.018f, 0.018f), 0.008f)), steel),
        (Solids.Box(new(0, -0.055f, -0.027f), new(0.016f, 0.04f, 0.004f), 0.002f), velvet),
    ];

    /// <summary>A case as films travel in: black, with balls on its corners and a reel on its front.</summary>
    static (Patch, Finish)[] Case()
    {
        Patch reel = Facing(Solids.Lathe(40, false, (0, 0.012f), (0.125f, 0.012f), (0.125f, 0)), 0), holes = new();
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            holes.Add(Facing(Solids.Lathe(18, false, (0, 0.015f), (0.032f, 0.015f), (0.032f, 0)), 0).Moved(0.072f * new Vector3(sin, cos, 0)));
        }
        Vector3 front = new(0, High * 0.46f, -Deep / 2);
        return
        [
            (Walls(High), shell), (Lining(High), velvet), (Heap(), Silver),
            (Rim(0.02f, 0.04f).Add(Rim(High - 0.02f, 0.04f)).Add(Posts(High)).Add(Balls(0.02f)).Add(Balls(High - 0.03f)).Add(reel.Moved(front))
                .Add(Both(x => Solids.Box(new(x * 0.33f, High - 0.07f, -Deep / 2 - 0.012f), new(0.09f, 0.13f, 0.03f), 0.01f))), steel),
            (holes.Moved(front), shell),
        ];
    }

    /// <summary>Flat, with the stripes of a clapper along its front.</summary>
    static (Patch, Finish)[] CaseLid()
    {
        const float High = 0.17f;
        Patch pale = new(), dark = Solids.Box(new(0, High / 2, -Deep / 2), new(Wide, High, Deep), 0.02f);
        for (int i = 0; i < 6; i++)
            pale.Add(Solids.Box(new(-0.42f + i * 0.155f, High / 2, -Deep - 0.004f), new(0.075f, High - 0.05f, 0.014f), 0.002f)
                .Map(p => p with { Position = p.Position + new Vector3((p.Position.Y - High / 2) * 0.6f, 0, 0) }));
        return [(dark, shell), (pale, white), (Rim(0.015f, 0.03f).Add(Rim(High - 0.015f, 0.035f)).Add(Balls(High - 0.02f)).Moved(new(0, 0, -Deep / 2)), steel)];
    }

    static Patch Walls(float high) => Both(x => Solids.Box(new(x * (Wide - Wall) / 2, high / 2, 0), new(Wall, high, Deep), 0.01f))
        .Add(Solids.Box(new(0, high / 2, -(Deep - Wall) / 2), new(Wide, high, Wall), 0.01f)).Add(Solids.Box(new(0, high / 2, (Deep - Wall) / 2), new(Wide, high, Wall), 0.01f));

    static Patch Lining(float high) => Solids.Box(new(0, high * 0.28f, 0), new(Wide - 2 * Wall, 0.02f, Deep - 2 * Wall), 0.002f);

    /// <summary>Coins on coins.</summary>
    static Patch Heap()
    {
        var heap = Solids.Pebble(new(0, High * 0.58f, 0), new(Wide - 0.08f, High * 0.8f, Deep - 0.08f), 2.6f, 24, 10);
        var dice = new Random(5);
        for (int i = 0; i < 70; i++)
        {
            float x = (dice.NextSingle() - 0.5f) * (Wide - 0.2f), z = (dice.NextSingle() - 0.5f) * (Deep - 0.2f);
            float y = High * (0.99f - 0.55f * (x * x * 2.6f + z * z * 5));
            var turn = Matrix4x4.CreateRotationZ(MathF.PI / 2 + dice.NextSingle() - 0.5f) * Matrix4x4.CreateRotationX(dice.NextSingle() - 0.5f);
            heap.Add(Coin.Turned(turn).Moved(new(x, y, z)));
        }
        return heap;
    }

    /// <summary>All round at one height.</summary>
    static Patch Rim(float y, float high) => Both(x => Solids.Box(new(x * Wide / 2, y, 0), new(0.03f, high, Deep + 0.03f), 0.006f))
        .Add(Solids.Box(new(0, y, -Deep / 2), new(Wide + 0.03f, high, 0.03f), 0.006f)).Add(Solids.Box(new(0, y, Deep / 2), new(Wide + 0.03f, high, 0.03f), 0.006f));

    static Patch Posts(float high) => Both(x => Solids.Box(new(x * Wide / 2, high / 2, -Deep / 2), new(0.05f, high, 0.05f), 0.01f)
        .Add(Solids.Box(new(x * Wide / 2, high / 2, Deep / 2), new(0.05f, high, 0.05f), 0.01f)));

    static Patch Balls(float y) => Both(x => Solids.Pebble(new(x * Wide / 2, y, -Deep / 2), new(0.1f), 2).Add(Solids.Pebble(new(x * Wide / 2, y, Deep / 2), new(0.1f), 2)));

    static Patch Bolts(float x, float high)
    {
        Patch bolts = new();
        for (int i = 0; i < 3; i++) bolts.Add(Solids.Pebble(new(x, high * (0.25f + 0.25f * i), -Deep / 2 - 0.018f), new(0.026f, 0.026f, 0.016f), 2, 8, 4));
        return bolts;
    }

    /// <summary>What was turned round x looks to the front.</summary>
    static Patch Facing(Patch turned, float y) => turned.Turned(Matrix4x4.CreateRotationY(MathF.PI / 2)).Moved(new(0, y, 0));

    static Patch Both(Func<float, Patch> side) => side(-1).Add(side(1));
}
