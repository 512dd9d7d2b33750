using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What levels put onto the road, all of light in the colour of the series.</summary>
static class LevelShapes
{
    public const int Solid = 0, Film = 1, White = 2, Black = 3, Faded = 4, Fades = 10;

    const float RingSize = 4.7f, Post = 5.6f, BannerLow = 4.6f, BannerHigh = 5.9f, BeamHigh = 60;

    static readonly Matrix4x4 facing = Matrix4x4.CreateRotationY(MathF.PI / 2), upright = Matrix4x4.CreateRotationZ(MathF.PI / 2);

    /// <summary>One drives through it along its z. A thin film closes it, and dark edges tell it from an evening sky of its own colour.</summary>
    public static readonly Lazy<Shape> Ring = new(() =>
        PatchShapes.ToShape((Hoop(RingSize, 0.17f), Solid), (Disc(RingSize), Film), (Hoop(RingSize + 0.26f, 0.09f), Black), (Hoop(RingSize - 0.26f, 0.09f), Black)));

    /// <summary>Strokes that turn within the ring.</summary>
    public static readonly Lazy<Shape> Strokes = new(() =>
    {
        Patch strokes = new();
        for (int i = 0; i < 12; i++)
            strokes.Add(Solids.Box(new(0, RingSize - 0.75f, 0), new(1.3f, 0.16f, 0.1f), 0.04f).Turned(Matrix4x4.CreateRotationZ(i * MathF.Tau / 12)));
        return strokes.ToShape(Solid);
    });

    /// <summary>Two posts with a banner of squares.</summary>
    public static readonly Lazy<Shape> Finish = new(() =>
    {
        const int columns = 18;
        Patch posts = new(), white = new(), black = new();
        foreach (int side in (int[])[-1, 1]) posts.Add(Solids.Box(new(side * Post, BannerHigh / 2, 0), new(0.28f, BannerHigh + 0.3f, 0.28f), 0.08f));
        float wide = 2 * Post / columns, high = (BannerHigh - BannerLow) / 2;
        for (int i = 0; i < columns; i++)
            for (int row = 0; row < 2; row++)
                ((i + row) % 2 == 0 ? white : black).Add(Solids.Box(new(-Post + (i + 0.5f) * wide, BannerLow + (row + 0.5f) * high, 0),
                    new(wide, high, 0.12f), 0.004f));
        return PatchShapes.ToShape((posts, Solid), (white, White), (black, Black));
    });

    /// <summary>What lies between its posts.</summary>
    public static readonly Lazy<Shape> FinishFilm = new(() =>
        Solids.Box(new(0, BannerLow / 2, 0), new(2 * Post, BannerLow, 0.02f), 0.001f).ToShape(Film));

    /// <summary>A frame round a parking bay, with a film on the ground.</summary>
    public static readonly Lazy<Shape> Bay = new(() =>
    {
        const float wide = 2.5f, length = 5.1f, thick = 0.13f, high = 0.05f;
        Patch frame = new();
        foreach (int side in (int[])[-1, 1])
        {
            frame.Add(Solids.Box(new(side * wide / 2, high / 2, 0), new(thick, high, length), 0.01f));
            frame.Add(Solids.Box(new(0, high / 2, side * length / 2), new(wide, high, thick), 0.01f));
        }
        return PatchShapes.ToShape((frame, Solid), (Solids.Box(new(0, 0.025f, 0), new(wide, 0.01f, length), 0.001f), Film));
    });

    /// <summary>Points down to where the car belongs.</summary>
    public static readonly Lazy<Shape> Pointer = new(() =>
        Solids.Lathe(4, false, (0.01f, 0), (0.55f, 0.85f), (0.55f, 1.05f), (0.01f, 1.05f)).Turned(upright).ToShape(Solid));

    /// <summary>A beam of light that stands over the houses and thins out above them: one that ends would be a mast.</summary>
    public static readonly Lazy<Shape> Beam = new(() => PatchShapes.ToShape([.. Enumerable.Range(0, Fades).Select(i =>
        (Solids.Lathe(16, true, (0.7f, BeamHigh * i / Fades), (0.7f, BeamHigh * (i + 1) / Fades)).Turned(upright), Faded + i))]));

    /// <summary>Points along its z: the way to go.</summary>
    public static readonly Lazy<Shape> Arrow = new(() =>
    {
        Patch arrow = new();
        foreach (int side in (int[])[-1, 1])
            arrow.Add(Solids.Box(default, new(0.09f, 0.05f, 0.42f), 0.02f,
                Matrix4x4.CreateRotationY(-side * 0.72f) * Matrix4x4.CreateTranslation(side * 0.125f, 0, 0.02f)));
        return arrow.ToShape(Solid);
    });

    /// <summary>A slim arrow on the ground before a car whose middle is its own.</summary>
    public static readonly Lazy<Shape> Marker = new(() =>
    {
        const float near = 3, neck = 6, tip = 8, half = 0.24f, head = 0.8f;
        static SurfacePoint At(float x, float z) => new(new(x, 0, z), Vector3.UnitY);
        Patch marker = new();
        marker.Quad(At(-half, neck), At(half, neck), At(half, near), At(-half, near));
        marker.Add(At(0, tip), At(head, neck), At(-head, neck));
        return marker.ToShape(Solid);
    });

    /// <summary>A finish that one sees from afar.</summary>
    public static void AddGate(SceneObject place, Color colour)
    {
        var finishes = Light(colour);
        place.Add(new Visible { Shape = Finish.Value, Finishes = finishes, Shadow = Finish.Value });
        place.Add(new Visible { Shape = FinishFilm.Value, Finishes = finishes, Glass = true, Mirrors = false });
    }

    public static Finishes Light(Color colour, float strength = 1)
    {
        Finishes finishes = new();
        Paint(finishes, colour, strength);
        return finishes;
    }

    /// <param name="strength">1 for what counts now, less for what comes later.</param>
    public static void Paint(Finishes finishes, Color colour, float strength)
    {
        var light = new Vector3(colour.R, colour.G, colour.B) / 255;
        light *= light * light;
        finishes.Set(Solid, light * 0.6f, cover: 0.95f * strength, glow: light * 0.75f * strength);
        finishes.Set(Film, light * 0.2f, cover: 0.16f * strength, glow: light * 0.9f * strength);
        // Light itself takes no shade.
        for (int i = 0; i < Fades; i++) finishes.Set(Faded + i, default, cover: 0.16f * (Fades - i) / Fades * strength, glow: light * 2.5f * strength);
        finishes.Set(White, new(0.8f), cover: strength, glow: new(0.35f * strength));
        finishes.Set(Black, new(0.02f), cover: strength);
    }

    static Patch Hoop(float radius, float thick) => Solids.Lathe(64, true, [.. Enumerable.Range(0, 11).Select(i => i * MathF.Tau / 10)
        .Select(turn => (radius + thick * MathF.Cos(turn), thick * MathF.Sin(turn)))]).Turned(facing);

    /// <summary>Seen from both sides.</summary>
    static Patch Disc(float radius) => Solids.Lathe(48, false, (radius, 0), (0.01f, -0.01f), (0.01f, 0.01f), (radius, 0)).Turned(facing);
}
