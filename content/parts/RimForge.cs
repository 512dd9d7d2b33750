using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Forges rims and puts them into the tyres of a car. Their face looks towards +x.</summary>
static class RimForge
{
    const float Hub = 0.056f, Thick = 0.040f, Bevel = 0.006f;

    /// <summary>Deeper ones would cut into the brakes.</summary>
    const float DeepestLip = 0.022f;

    /// <summary>The tyre, the disc and a rim from the list, as one shape for each distance.</summary>
    public static WheelShapes Mount(CarShape car, int rim)
    {
        CarModel own = WheelBuilder.Build(car, true), wheel = new(CarPiece.Wheel);
        foreach (var (slot, patch) in own.All)
            if (slot is CarSlot.Tyre or CarSlot.WhiteWall or CarSlot.Gap or CarSlot.Disc) wheel.Add(slot, patch);
        Add(wheel, RimList.Of(rim, car.Maker!), car.WheelRadius * car.RimShare, car.TyreWidth / 2);
        WheelBuilder.AddName(wheel, car);
        var plan = RimList.Of(rim, car.Maker!);
        return new(Shape(wheel), Shape(Light(car, plan)), Shape(WheelBuilder.Spun(car, plan.Face, plan.Count, MathF.Min(plan.Lip / 1000f, DeepestLip))));

        Shape Shape(CarModel model) => CarMeshes.ToShape(model.All, CarPiece.Wheel, car.Name);
    }

    /// <summary>From farther off one sees the tyre, the edge and the faces of the bars before a dark ground.</summary>
    static CarModel Light(CarShape car, RimPlan plan)
    {
        const int round = 20;
        float tyre = car.WheelRadius, radius = tyre * car.RimShare, half = car.TyreWidth / 2, face = half - 0.008f - MathF.Min(plan.Lip / 1000f, DeepestLip);
        CarModel wheel = new(CarPiece.Wheel);
        wheel.Add(CarSlot.Tyre, Solids.Lathe(round, true, (radius, half - 0.006f), (float.Lerp(radius, tyre, 0.5f), half + 0.005f), (tyre, half - 0.030f), (tyre, 0.030f - half)));
        wheel.Add(plan.Lip > 8 ? CarSlot.Chrome : plan.Face, Solids.Lathe(round, false, (radius - 0.020f, face - 0.004f), (radius + 0.003f, half - 0.005f)));
        wheel.Add(plan.Face, Solids.Lathe(10, false, (0.001f, face - 0.016f), (Hub + 0.010f, face - 0.024f)));
        wheel.Add(CarSlot.Trim, Solids.Lathe(round, false, (0.001f, face - 0.075f), (radius - 0.018f, face - 0.05f)));
        wheel.Add(CarSlot.Gap, WheelBuilder.Back(round, radius, half));
        foreach (var line in plan.Lines)
            for (int i = 0; i < plan.Count; i++)
                wheel.Add(plan.Face, Bar([.. line.Select(stop => Place(stop, i, plan.Count, radius - 0.016f, face))], frontOnly: true));
        return wheel;
    }

    /// <param name="radius">Where the tyre begins.</param>
    /// <param name="half">Half the width of the tyre.</param>
    public static void Add(CarModel model, RimPlan plan, float radius, float half)
    {
        float lip = MathF.Min(plan.Lip / 1000f, DeepestLip), face = half - 0.008f - lip, reach = radius - 0.016f;
        // A wide edge of polished metal where the face lies deep.
        var edge = plan.Lip > 8 ? CarSlot.Chrome : plan.Face;
        model.Add(edge, Solids.Lathe(40, true, (reach - 0.006f, face - 0.012f), (reach + 0.001f, face - 0.002f), (radius - 0.010f, half - 0.010f),
            (radius - 0.003f, half - 0.003f), (radius + 0.005f, half - 0.007f)));
        model.Add(CarSlot.Trim, Solids.Lathe(30, false, (radius - 0.045f, -half), (reach - 0.006f, face - 0.012f)));
        AddHub(model, plan, face - 0.026f);
        foreach (var line in plan.Lines)
            for (int i = 0; i < plan.Count; i++)
                model.Add(plan.Face, Bar([.. line.Select(stop => Place(stop, i, plan.Count, reach, face))]));
        for (int i = 0; i < plan.Bolts; i++)
            model.Add(CarSlot.Chrome, Round(Solids.Lathe(6, false, (0.001f, 0.005f), (0.0035f, 0.004f), (0.0045f, -0.004f)),
                reach - 0.004f, (i + 0.5f) / plan.Bolts, face + 0.001f));
    }

    static void AddHub(CarModel model, RimPlan plan, float x)
    {
        float cap = plan.Cap / 1000f;
        model.Add(plan.Face, Solids.Lathe(28, true, (cap, x + 0.008f), (Hub + 0.004f, x + 0.004f), (Hub + 0.010f, x - 0.006f), (Hub + 0.012f, x - 0.045f)));
        model.Add(CarSlot.Trim, Solids.Lathe(24, true, (0.001f, x + 0.013f), (cap - 0.010f, x + 0.012f), (cap - 0.004f, x + 0.010f), (cap, x + 0.006f)));
        model.Add(CarSlot.Chrome, Solids.Lathe(20, false, (cap - 0.007f, x + 0.0125f), (cap - 0.004f, x + 0.0110f)));
        // The middle of the brake disc.
        model.Add(CarSlot.Trim, Solids.Lathe(20, false, (Hub, x - 0.046f), (0.125f, x - 0.052f)));
        if (cap > 0.042f) return;
        for (int i = 0; i < 5; i++)
            model.Add(CarSlot.Chrome, Round(Solids.Lathe(6, false, (0.001f, 0.006f), (0.0065f, 0.005f), (0.0075f, -0.006f)), 0.048f, (i + 0.5f) / 5, x + 0.006f));
    }

    static Patch Round(Patch patch, float radius, float turn, float x) =>
        patch.Turned(Matrix4x4.CreateTranslation(x, radius, 0) * Matrix4x4.CreateRotationX(turn * MathF.Tau));

    /// <summary>A place along a bar: where it lies on the face, how wide it is there, and how far out.</summary>
    readonly record struct Stop(Vector2 At, float Wide, float Face);

    static Stop Place(RimPlan.Stop stop, int repeat, int count, float reach, float face)
    {
        float out_ = float.Lerp(Hub - 0.012f, reach, stop.Out), turn = (repeat + stop.Round) * MathF.Tau / count;
        return new(new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * out_, stop.Wide, face - stop.Deep);
    }

    /// <summary>The cut through a bar, from its left wall over its front to the right one: a share of its width, a step inwards, and how far back.</summary>
    static readonly (float Share, float Step, float Back)[] cut =
        [(-1, 0, Thick), (-1, 0, Bevel), (-1, Bevel, 0), (1, -Bevel, 0), (1, 0, Bevel), (1, 0, Thick)];

    /// <summary>The same for a viewer who stands farther off: a little wider, or thin bars would get lost.</summary>
    static readonly (float Share, float Step, float Back)[] flat = [(-1, -0.002f, 0), (1, 0.002f, 0)];

    /// <summary>A bar with cut edges that bends through its places without a break.</summary>
    static Patch Bar(Stop[] stops, bool frontOnly = false)
    {
        var cut = frontOnly ? flat : RimForge.cut;
        Vector2 Aside(int i)
        {
            var along = Vector2.Normalize(stops[Math.Min(i + 1, stops.Length - 1)].At - stops[Math.Max(i - 1, 0)].At);
            return new(-along.Y, along.X);
        }
        Vector3 At(int i, int k)
        {
            var place = stops[i].At + Aside(i) * (cut[k].Share * stops[i].Wide + cut[k].Step);
            return new(stops[i].Face - cut[k].Back, place.X, place.Y);
        }
        Patch bar = new();
        for (int i = 0; i + 1 < stops.Length; i++)
            for (int k = 0; k + 1 < cut.Length; k++)
            {
                Vector3 a = At(i, k), b = At(i + 1, k), c = At(i + 1, k + 1), d = At(i, k + 1), normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
                bar.Quad(new(a, normal), new(b, normal), new(c, normal), new(d, normal));
            }
        return bar;
    }
}
