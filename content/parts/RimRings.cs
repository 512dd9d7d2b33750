using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rings that lie on the edge of a rim, by number. They are built for a rim of one metre and scaled to each.</summary>
static class RimRings
{
    /// <summary>Height over the tyre's wall and width towards the hub, as shares of the rim; then what breaks the line.</summary>
    sealed record Plan(float High, float Wide, int Pieces = 0, float Gap = 0, uint Colour = 0xD8262B, bool Glows = false, bool Knobs = false);

    static readonly Plan[] plans =
    [
        new(0.045f, 0.13f), new(0.035f, 0.09f, Colour: 0xF2F2EE), new(0.045f, 0.15f, 12, 0.30f, 0xF5B90A), new(0.030f, 0.07f, Colour: 0xC9CDD2),
        new(0.045f, 0.13f, 2, 0.08f, 0x1C7ED6), new(0.040f, 0.10f, Colour: 0x15171A), new(0.035f, 0.08f, Colour: 0x3BF07A, Glows: true),
        new(0.040f, 0.17f, 24, 0.5f, 0xD9B25A, Knobs: true),
    ];

    static readonly Lazy<Shape>[] shapes = [.. plans.Select(plan => new Lazy<Shape>(() => Make(plan)))];

    public static int Count => plans.Length;

    public static void Fill()
    {
        for (int i = 0; i < plans.Length; i++)
        {
            int number = i;
            Assets.Add($"Rings/{number}", ring =>
            {
                Finishes finishes = new();
                foreach (var (row, finish) in Look(number).Index()) finishes.Set(row, finish);
                ring.Add(new Visible { Shape = Shape(number), Finishes = finishes, To = 14 });
                ring.Layer = GameLayers.Cars;
            });
        }
    }

    public static Shape Shape(int number) => shapes[number].Value;

    public static IReadOnlyList<Finish> Look(int number)
    {
        var colour = RoofForge.Colour(plans[number].Colour);
        return [new(colour, 0.8f, Glow: plans[number].Glows ? colour * 1.6f : default), new(new(0.5f), 0.7f, 0.9f, 0.12f)];
    }

    static Shape Make(Plan plan)
    {
        Patch ring = new(), knobs = new();
        int pieces = Math.Max(plan.Pieces, 1), steps = 72 / pieces;
        float piece = MathF.Tau / pieces, seen = piece * (1 - plan.Gap);
        // Up from the edge, over, and down towards the hub: radius and height.
        Vector2[] cut = [new(1.05f, 0), new(1.03f, plan.High), new(1 - plan.Wide * 0.6f, plan.High), new(1 - plan.Wide, -0.03f)];
        Vector3 At(int strip, float turn, float part)
        {
            var at = Vector2.Lerp(cut[strip], cut[strip + 1], part);
            return new(at.Y, at.X * MathF.Cos(turn), at.X * MathF.Sin(turn));
        }
        for (int i = 0; i < pieces; i++)
            for (int k = 0; k < 3; k++)
            {
                int strip = k;
                ring.Add(Skin.Of((turn, part) => At(strip, turn, part), [.. Enumerable.Range(0, steps + 1).Select(step => i * piece + seen * step / steps)], [0, 1]));
            }
        for (int i = 0; plan.Knobs && i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.75f) * MathF.Tau / 12);
            knobs.Add(Solids.Pebble(new(plan.High * 0.5f, cos * 0.97f, sin * 0.97f), new(0.04f, 0.03f, 0.03f), 2, 8, 4));
        }
        return PatchShapes.ToShape((ring, 0), (knobs, 1));
    }
}
