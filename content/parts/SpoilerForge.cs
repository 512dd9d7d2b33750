using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A blade over the edge of the boot or the roof; lengths in metres.</summary>
/// <param name="Rise">Over the skin.</param>
/// <param name="Back">Behind the edge.</param>
/// <param name="Wide">As a share of the car's width there.</param>
/// <param name="Tilt">Degrees that its end is raised.</param>
/// <param name="Bend">How far its ends hang down.</param>
readonly record struct WingBlade(float Rise, float Back, float Chord, float Wide, float Tilt = 8, float Bend = 0.01f);

/// <param name="Lip">Height of a lip that follows the edge; then there are no blades.</param>
/// <param name="Stilt">Where the feet stand, as a share of the width; 1 joins the ends of the blade to the skin.</param>
/// <param name="Swan">The feet hold the blade from above.</param>
/// <param name="Plate">Height of the plates at its ends.</param>
sealed record SpoilerPlan(WingBlade[] Blades, float Lip = 0, float Stilt = 0.55f, bool Swan = false, float Plate = 0, SpoilerSkin Skin = SpoilerSkin.Gloss);

enum SpoilerSkin { Body, Gloss, Carbon, Silver }

/// <summary>Builds spoilers onto the car that they are for.</summary>
static class SpoilerForge
{
    const int Main = 0, Foot = 1;

    static readonly SpoilerPlan[] plans =
    [
        new([], Lip: 0.045f, Skin: SpoilerSkin.Body),
        new([new(0.14f, -0.02f, 0.20f, 0.80f)], Stilt: 0.58f, Skin: SpoilerSkin.Body),
        new([new(0.17f, -0.02f, 0.24f, 0.86f, 10)], Stilt: 0.50f, Plate: 0.10f),
        new([new(0.30f, 0.02f, 0.28f, 0.96f, 12)], Stilt: 0.42f, Plate: 0.20f, Skin: SpoilerSkin.Carbon),
        new([new(0.13f, -0.03f, 0.20f, 0.88f, 6), new(0.25f, 0.03f, 0.18f, 0.88f, 14)], Stilt: 0.60f, Plate: 0.19f),
        new([new(0.27f, 0.06f, 0.26f, 0.92f, 10)], Stilt: 0.38f, Swan: true, Plate: 0.13f, Skin: SpoilerSkin.Carbon),
        new([], Lip: 0.028f),
        new([], Lip: 0.105f, Skin: SpoilerSkin.Body),
        new([new(0.15f, 0, 0.20f, 0.90f, 6, 0.10f)], Stilt: 1, Skin: SpoilerSkin.Body),
        new([new(0.10f, 0.06f, 0.36f, 0.86f, 4)], Stilt: 0.62f, Plate: 0.07f, Skin: SpoilerSkin.Silver),
        new([new(0.22f, 0.02f, 0.22f, 0.90f, 9, 0.03f), new(0.24f, 0.16f, 0.09f, 0.90f, 26, 0.03f)], Stilt: 0.46f, Plate: 0.17f, Skin: SpoilerSkin.Carbon),
        new([new(0.40f, 0.08f, 0.34f, 1.08f, 13)], Stilt: 0.50f, Swan: true, Plate: 0.30f, Skin: SpoilerSkin.Carbon),
    ];

    static readonly MadeOnce<(string Car, int Number), Shape> lighter = new(part => PartForms.Thinned(Patches(Perch.Of(part.Car), plans[part.Number])));

    public static int Count => plans.Length;

    public static void Fill()
    {
        for (int i = 0; i < plans.Length; i++)
        {
            int number = i;
            Assets.Add($"CarSpoiler/{number}", place => Build(place, number));
        }
    }

    static void Build(SceneObject place, int number)
    {
        var plan = plans[number];
        string car = place.GetAbove<CarCustomization>()!.currentCarName;
        Finishes finishes = new();
        finishes.Set(Main, LookOf(plan.Skin));
        finishes.Set(Foot, foot);
        PartForms.Show(place, Shape(number, Perch.Of(car)), lighter[(car, number)], finishes);
        place.Add(new SpoilerSpec { WearsBodyPaint = plan.Skin == SpoilerSkin.Body, IsOfCarbon = plan.Skin == SpoilerSkin.Carbon });
    }

    static readonly Finish foot = new(new(0.012f), 0.5f);

    static Finish LookOf(SpoilerSkin skin) => skin switch
    {
        SpoilerSkin.Carbon => new(new(0.05f), 1) { Inlay = Inlay.Weave },
        SpoilerSkin.Silver => new(new(0.42f), 0.6f, 0.7f, 0.22f),
        _ => new(new(0.006f), 1),
    };

    /// <param name="paint">What those wear that have the colour of the car.</param>
    public static IReadOnlyList<Finish> Look(int number, Finish paint) => [plans[number].Skin == SpoilerSkin.Body ? paint : LookOf(plans[number].Skin), foot];

    public static Shape Shape(int number, Perch perch) => PartForms.Joined(Patches(perch, plans[number]));

    static Patch[] Patches(Perch perch, SpoilerPlan plan)
    {
        Patch main = new(), foot = new();
        if (plan.Lip > 0) main.Add(Lip(perch, plan.Lip));
        foreach (var blade in plan.Blades) main.Add(Wing(perch, blade));
        if (plan.Blades is [var low, ..])
        {
            float half = perch.SpoilerWidth * low.Wide, top = plan.Blades.Max(blade => blade.Rise);
            if (plan.Plate > 0)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    main.Add(Solids.Box(new(side * half, perch.HeightAt(half * 0.6f, perch.EdgeAt(0)) + top - plan.Plate * 0.32f - low.Bend,
                        perch.EdgeAt(0) - low.Back), new(0.012f, plan.Plate, plan.Blades.Max(blade => blade.Chord) + 0.07f), 0.005f));
            if (plan.Stilt == 1) main.Add(Ends(perch, low));
            else
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) foot.Add(Stilt(perch, low, side * plan.Stilt * half, plan.Swan));
        }
        return [main, foot];
    }

    /// <summary>The cut through a blade, from its front over its upper side and back below, for a chord of 1.</summary>
    static readonly Vector2[] wing =
        [new(0, 0), new(0.06f, 0.045f), new(0.30f, 0.075f), new(0.65f, 0.055f), new(1, 0.012f), new(1, -0.004f), new(0.6f, 0.008f), new(0.2f, -0.018f),
        new(0.04f, -0.016f), new(0, 0)];

    static Vector3 OnBlade(Perch perch, WingBlade blade, float x, float part)
    {
        int i = Math.Min((int)part, wing.Length - 2);
        var at = Vector2.Lerp(wing[i], wing[i + 1], part - i) * blade.Chord;
        var (sin, cos) = MathF.SinCos(blade.Tilt * MathF.PI / 180);
        float edge = perch.EdgeAt(0), share = x * x;
        float back = at.X * cos - at.Y * sin - blade.Chord / 2, up = at.X * sin + at.Y * cos;
        return new(x * perch.SpoilerWidth * blade.Wide, perch.HeightAt(0, edge) + blade.Rise + up - blade.Bend * share * share,
            edge - blade.Back - back + 0.03f * share);
    }

    static Patch Wing(Perch perch, WingBlade blade)
    {
        float[] across = [.. Enumerable.Range(0, 17).Select(i => i / 8f - 1)], round = [.. Enumerable.Range(0, wing.Length).Select(i => (float)i)];
        var skin = Skin.Of((x, part) => OnBlade(perch, blade, -x, part), across, round).Reversed();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Patch end = new();
            SurfacePoint At(int i) => new(OnBlade(perch, blade, side, i), new(side, 0, 0));
            for (int i = 1; i + 2 < wing.Length; i++) end.Add(At(0), At(i), At(i + 1));
            skin.Add(side > 0 ? end : end.Reversed().Map(p => p with { Normal = new(side, 0, 0) }));
        }
        return skin;
    }

    /// <summary>From the blade down into the skin; a swan's neck goes round its front edge.</summary>
    static Patch Stilt(Perch perch, WingBlade blade, float x, bool swan)
    {
        float edge = perch.EdgeAt(0), share = x / (perch.SpoilerWidth * blade.Wide), z = edge - blade.Back + (swan ? blade.Chord * 0.32f : 0.01f);
        float top = OnBlade(perch, blade, share, 2).Y, wide = blade.Chord * 0.55f;
        float footZ = MathF.Max(z, perch.EdgeAt(x) + 0.05f), low = MathF.Min(perch.HeightAt(x, footZ + wide / 2), perch.HeightAt(x, footZ - wide / 2)) - 0.012f;
        Patch stilt = new();
        const float half = 0.007f;
        Vector3 Below(int part) => OnBlade(perch, blade, share, part) with { X = 0 };
        Vector3[] outline = swan
            ? [new(0, low, footZ + wide * 0.7f), new(0, low, footZ - wide * 0.1f), new(0, top - 0.05f, z + wide * 0.30f), new(0, top + 0.016f, z - wide * 0.45f),
                new(0, top + 0.034f, z - wide * 0.30f), new(0, top + 0.030f, z + wide * 0.35f), new(0, top - 0.03f, z + wide * 0.75f)]
            : [new(0, low, footZ + wide * 0.55f), new(0, low, footZ - wide * 0.45f), Below(6), Below(7)];
        for (int i = 0; i < outline.Length; i++)
        {
            Vector3 a = outline[i], b = outline[(i + 1) % outline.Length], way = Vector3.Normalize(b - a), normal = new(0, way.Z, -way.Y);
            SurfacePoint At(Vector3 p, float side) => new(p + new Vector3(x + side, 0, 0), normal);
            stilt.Quad(At(a, half), At(a, -half), At(b, -half), At(b, half));
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Patch face = new();
            var middle = outline.Aggregate(Vector3.Zero, (sum, p) => sum + p) / outline.Length;
            SurfacePoint At(Vector3 p) => new(p + new Vector3(x + side * half, 0, 0), new(side, 0, 0));
            for (int i = 0; i < outline.Length; i++) face.Add(At(middle), At(outline[i]), At(outline[(i + 1) % outline.Length]));
            stilt.Add(side > 0 ? face : face.Reversed().Map(p => p with { Normal = new(side, 0, 0) }));
        }
        return stilt;
    }

    /// <summary>A blade whose ends bend down into the skin.</summary>
    static Patch Ends(Perch perch, WingBlade blade)
    {
        Patch ends = new();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 top = OnBlade(perch, blade, side, 2) with { X = side * (perch.SpoilerWidth * blade.Wide - 0.02f) };
            float x = top.X * 0.86f, z = MathF.Max(top.Z, perch.EdgeAt(x) + 0.07f);
            Vector3 foot = new(x, perch.HeightAt(x, z) - 0.03f, z);
            Vector3 At(float turn, float up)
            {
                var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
                // It stands upright below and bends over above.
                Vector3 middle = Vector3.Lerp(foot, top, up) with { X = float.Lerp(foot.X, top.X, MathF.Sqrt(up)) };
                return middle + new Vector3(side * cos * 0.018f, 0, sin * blade.Chord * (0.62f - 0.12f * up));
            }
            var leg = Skin.Of(At, [.. Enumerable.Range(0, 17).Select(i => i / 16f)], [0, 0.25f, 0.5f, 0.75f, 1]);
            ends.Add(side > 0 ? leg.Reversed() : leg);
        }
        return ends;
    }

    /// <summary>Grows out of the edge and follows its bend.</summary>
    static Patch Lip(Perch perch, float high)
    {
        // Before the edge, and over the skin.
        (float Before, float Up)[] profile = [(0.06f + high * 1.4f, -0.006f), (0.04f + high * 0.5f, high * 0.45f), (-0.012f, high), (-0.022f, high * 0.92f),
            (-0.010f, -0.02f)];
        float half = perch.SpoilerWidth * 0.84f;
        Vector3 At(float share, float part)
        {
            int i = Math.Min((int)part, profile.Length - 2);
            float t = part - i, before = float.Lerp(profile[i].Before, profile[i + 1].Before, t), up = float.Lerp(profile[i].Up, profile[i + 1].Up, t);
            float x = -share * half, fade = 1 - MathF.Pow(MathF.Abs(share), 8), z = perch.EdgeAt(x) + before;
            return new(x, perch.HeightAt(x, z) + up * fade - 0.004f * (1 - fade), z);
        }
        return Skin.Of(At, [.. Enumerable.Range(0, 25).Select(i => i / 12f - 1)], [0, 1, 2, 3, 4]).Reversed();
    }
}
