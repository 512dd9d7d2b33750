using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>One wheel round the origin, its face towards +x.</summary>
public static class WheelBuilder
{
    public static CarModel Build(CarShape car, bool near = true)
    {
        var model = new CarModel();
        float radius = car.WheelRadius, rim = radius * car.RimShare, half = car.TyreWidth / 2;
        int around = near ? 22 : 12;
        model.Add(CarSlot.Tyre, Solids.Lathe(around, true,
            (rim - 0.004f, half - 0.012f), (rim + (radius - rim) * 0.45f, half + 0.006f),
            (radius - 0.014f, half - 0.006f), (radius, half - 0.03f), (radius, 0.03f - half), (rim, -half)));
        if (!near)
        {
            model.Add(CarSlot.Rim, Solids.Lathe(around, false, (0.01f, half - 0.05f), (rim, half - 0.02f)));
            return model;
        }
        model.Add(CarSlot.Rim, Solids.Lathe(around, true,
            (rim - 0.022f, half - 0.03f), (rim - 0.012f, half - 0.006f), (rim + 0.002f, half - 0.008f)));
        model.Add(CarSlot.Trim, Solids.Lathe(around, false, (0.02f, -half * 0.7f), (rim - 0.025f, -half * 0.7f), (rim - 0.02f, half - 0.028f)));
        model.Add(CarSlot.Brake, Solids.Lathe(around, false, (0.07f, -0.01f), (rim * 0.78f, -0.01f)));
        model.Add(car.RimShare > 0.75f ? CarSlot.Caliper : CarSlot.Brake, Solids.Box(new(0.012f, rim * 0.2f, rim * 0.58f), new(0.07f, rim * 0.62f, rim * 0.26f), 0.02f));
        float hub = half - 0.045f;
        model.Add(CarSlot.Rim, Solids.Lathe(10, true, (0.012f, hub + 0.012f), (0.045f, hub + 0.008f), (0.06f, hub - 0.005f), (0.064f, hub - 0.05f)));
        for (int i = 0; i < car.Spokes; i++)
            foreach (float aside in car.TwinSpokes ? (float[])[-0.17f, 0.17f] : [0])
                model.Add(CarSlot.Rim, Spoke(i * MathF.Tau / car.Spokes + aside, rim, half, car.TwinSpokes ? 0.42f : MathF.Min(0.9f, 4.2f / car.Spokes)));
        return model;
    }

    private static Patch Spoke(float angle, float rim, float half, float wide)
    {
        var patch = new Patch();
        var turn = Matrix4x4.CreateRotationX(angle);
        float hub = half - 0.048f;
        (float Radius, float Width, float CarFace)[] line = [(0.04f, 0.034f * wide + 0.008f, hub), (rim * 0.55f, 0.030f * wide + 0.006f, hub + 0.014f), (rim - 0.014f, 0.044f * wide + 0.008f, half - 0.016f)];
        for (int k = 0; k < 2; k++)
        {
            var (a, b) = (line[k], line[k + 1]);
            Strip(a, b, -0.62f, 0, 0.62f, 0, new(1, 0, 0));
            Strip(a, b, 0.62f, 0, 1, -0.012f, Vector3.Normalize(new(0.7f, 0, 0.7f)));
            Strip(a, b, 1, -0.012f, 1, -0.05f, new(0, 0, 1));
            Strip(a, b, -1, -0.012f, -0.62f, 0, Vector3.Normalize(new(0.7f, 0, -0.7f)));
            Strip(a, b, -1, -0.05f, -1, -0.012f, new(0, 0, -1));
        }
        return patch.Map(p => new(Vector3.Transform(p.Position, turn), Vector3.TransformNormal(p.Normal, turn)));

        void Strip((float Radius, float Width, float CarFace) a, (float Radius, float Width, float CarFace) b, float side0, float back0, float side1, float back1, Vector3 normal)
        {
            SurfacePoint At((float Radius, float Width, float CarFace) p, float side, float back) => new(new(p.CarFace + back, p.Radius, p.Width * side), normal);
            patch.Quad(At(a, side0, back0), At(b, side0, back0), At(b, side1, back1), At(a, side1, back1));
        }
    }
}
