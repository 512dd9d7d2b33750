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

    static (Patch, Finish)[] TrunkLid()
    {
        Patch slats = new(), ends = new(), straps = new();
        const int Count = 11, Steps = 9;
        const float Radius = Deep / 2;
        for (int i = 0; i < Count; i++)
        {
            float angle = (i + 0.5f) * MathF.PI / Count, across = Radius * MathF.PI / Count;
            Patch Slat(float x, float wide, float radius, float thick) => Solids.Box(new(x, radius * MathF.Sin(angle), radius * MathF.Cos(angle) - Radius),
                new(wide, thick, across * 1.12f), 0.006f, Matrix4x4.CreateRotationX(MathF.PI / 2 - angle));
            slats.Add(Slat(0, Wide - 0.02f, Radius - 0.015f, 0.03f));
            foreach (float x in (ReadOnlySpan<float>)[-Strap, Strap, -Wide / 2 + 0.03f, Wide / 2 - 0.03f]) straps.Add(Slat(x, 0.07f, Radius + 0.004f, 0.022f));
        }
        for (int i = 0; i < Steps; i++)
        {
            float low = i * Radius / Steps, half = MathF.Sqrt(Radius * Radius - low * low) - 0.02f;
            ends.Add(Both(x => Solids.Box(new(x * (Wide / 2 - 0.025f), low + Radius / Steps / 2, -Radius), new(0.025f, Radius / Steps * 1.04f, 2 * half), 0.003f)));
        }
        return [(slats.Add(ends), lacquer), (straps, steel), (Solids.Box(new(0, 0.03f, -Deep - 0.012f), new(0.15f, 0.17f, 0.02f), 0.02f), brass)];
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
            holes.Add(Facing(Solids.Lathe(18, false, (0, 0.015f), (0.032f, 0.015f), (0.032f, 0)), 0).Map(p => p with { Position = p.Position + new Vector3(sin, cos, 0) * 0.072f }));
        }
        Patch At(Patch patch) => patch.Map(p => p with { Position = p.Position + new Vector3(0, High * 0.46f, -Deep / 2) });
        return
        [
            (Walls(High), shell), (Lining(High), velvet), (Heap(), Silver),
            (Rim(0.02f, 0.04f).Add(Rim(High - 0.02f, 0.04f)).Add(Posts(High)).Add(Balls(0.02f)).Add(Balls(High - 0.03f)).Add(At(reel))
                .Add(Both(x => Solids.Box(new(x * 0.33f, High - 0.07f, -Deep / 2 - 0.012f), new(0.09f, 0.13f, 0.03f), 0.01f))), steel),
            (At(holes), shell),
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
        Patch Moved(Patch patch) => patch.Map(p => p with { Position = p.Position - new Vector3(0, 0, Deep / 2) });
        return [(dark, shell), (pale, white), (Moved(Rim(0.015f, 0.03f).Add(Rim(High - 0.015f, 0.035f)).Add(Balls(High - 0.02f))), steel)];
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
            heap.Add(Coin.Map(p => new(Vector3.Transform(p.Position, turn) + new Vector3(x, y, z), Vector3.TransformNormal(p.Normal, turn))));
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
    static Patch Facing(Patch turned, float y)
    {
        var turn = Matrix4x4.CreateRotationY(MathF.PI / 2);
        return turned.Map(p => new(Vector3.Transform(p.Position, turn) + new Vector3(0, y, 0), Vector3.TransformNormal(p.Normal, turn)));
    }

    static Patch Both(Func<float, Patch> side) => side(-1).Add(side(1));
}
