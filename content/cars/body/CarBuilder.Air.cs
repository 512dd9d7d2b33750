using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What lets warm air out of the hood: two slits, rows of louvres, one wide mouth, a raised scoop, or long gills.</summary>
enum Vents { Slits, Louvres, Mouth, Scoop, Gills }

/// <summary>Wings on stilts, low over the boot, or high above it.</summary>
enum WingKind { Stilts, Low, High }

sealed partial class CarBuilder
{
    void AddHoodVents()
    {
        float z = car.FrontAxle + 0.18f;
        Refine(p => MathF.Abs(p.Z - z) < 0.55f && p.X < HalfWidth * 0.75f && p.Y > body.Top(p.X, p.Z) - 0.01f, 0.06f);
        switch (car.Vents)
        {
            case Vents.Slits:
                Open(p => Regions.Both(0.02f, 0.14f - p.X, p.X - 0.56f, MathF.Abs(p.Z - z - 0.24f + p.X * 0.35f) - 0.075f + p.X * 0.05f));
                break;
            case Vents.Louvres:
                for (int i = 0; i < 5; i++)
                {
                    float at = z + 0.10f - i * 0.062f, back = 0.02f * i;
                    Open(p => Regions.Both(0.01f, HalfWidth * 0.30f + back - p.X, p.X - HalfWidth * 0.60f - back, MathF.Abs(p.Z - at) - 0.015f));
                }
                break;
            case Vents.Mouth:
                Open(p => Regions.Both(0.05f, p.X - HalfWidth * (0.42f - 0.35f * (z + 0.26f - p.Z)), MathF.Abs(p.Z - z - 0.15f) - 0.10f), 0.06f);
                break;
            case Vents.Gills:
                Open(p => Regions.Both(0.02f, MathF.Abs(p.X - HalfWidth * 0.46f + (z - p.Z) * 0.10f) - 0.032f * (1 - (z - p.Z)),
                    MathF.Abs(p.Z - z + 0.02f) - 0.30f));
                break;
            default:
                float foot = z - 0.12f;
                Vector3 Raised(float x, float part) =>
                    new(x * 0.27f, body.Top(x * 0.27f, foot + 0.30f - part * 0.62f) - 0.004f
                    + 0.062f * (1 - MathF.Pow(MathF.Abs(x), 5)) * MathF.Min(1, (1 - part) * 1.8f), foot + 0.30f - part * 0.62f);
                float[] across = [.. Enumerable.Range(0, 13).Select(i => 1 - i / 6f)], along = [0, 0.2f, 0.4f, 0.6f, 0.8f, 1];
                model.Add(car.Stripes ? CarSlot.SecondPaint : CarSlot.Paint, Skin.Of((x, part) => Raised(-x, part), across, along).Reversed());
                var mouth = Skin.Of((x, up) => Raised(-x, 0) with { Y = float.Lerp(body.Top(x * 0.27f, foot + 0.3f) - 0.01f, Raised(x, 0).Y, up) },
                    across, [0, 1]);
                model.Add(CarSlot.Gap, mouth);
                model.Add(CarSlot.Gap, mouth.Reversed());
                break;
        }

        void Open(Func<Vector3, float> region, float deep = 0.03f)
        {
            List<(SurfacePoint, SurfacePoint)> rim = [];
            model.AddBothSides(CarSlot.Gap, top.Cut(p => region(p.Position), rim).Moved(new(0, -deep, 0)));
            model.AddBothSides(CarSlot.Paint, rim.Walls(p => p.Position - new Vector3(0, deep, 0)));
        }
    }

    void AddWing()
    {
        bool onRoof = car.Rear == Rear.Hatch;
        var (rise, wide, plate) = car.WingKind switch {
            WingKind.Low => (0.085f, 0.76f, 0.05f), WingKind.High => (0.27f, 0.90f, 0.19f), _ => (0.17f, 0.84f, 0.13f) };
        float y = car.TailHeight + rise, z = car.Tail + 0.2f;
        if (onRoof) (y, z, wide, plate) = (car.Height + 0.05f, cabin.OutlineAt(1).Back - 0.02f, 0.62f, 0.08f);
        (float Z, float Y)[] blade = [(0.13f, -0.006f), (0.10f, 0.010f), (0, 0.018f), (-0.10f, 0.030f), (-0.14f, 0.044f), (-0.13f, 0.030f),
            (0, 0.000f), (0.10f, -0.010f), (0.13f, -0.006f)];
        Vector3 At(float x, float part) =>
            new(-x * HalfWidth * wide, y + blade[(int)part].Y - 0.012f * x * x, z + blade[(int)part].Z - 0.04f * x * x);
        model.Add(car.WingKind == WingKind.Low ? CarSlot.Paint : CarSlot.Gloss,
            Skin.Of(At, [.. Enumerable.Range(0, 13).Select(i => i / 6f - 1)], [.. Enumerable.Range(0, blade.Length).Select(i => (float)i)])
            .Reversed(), CarPiece.Wing);
        model.AddBothSides(CarSlot.Gloss, Solids.Box(new(HalfWidth * wide, y + 0.01f, z - 0.04f), new(0.014f, plate, 0.30f), 0.005f), CarPiece.Wing);
        float stilt = onRoof ? 0.12f : rise + 0.05f;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(car.Width * 0.27f, y - stilt / 2, z + 0.02f), new(0.02f, stilt, 0.14f), 0.008f),
            CarPiece.Wing);
    }

    /// <summary>Over the engine behind the seats, with a fin that runs down from it.</summary>
    void AddRoofScoop()
    {
        var edge = cabin.OutlineAt(1);
        float front = edge.Back + 0.34f, back = edge.Back - 0.16f;
        Vector3 At(float x, float part)
        {
            float z = front + (back - front) * part, wide = 0.17f - 0.06f * part;
            return new(x * wide, cabin.RoofTop(x * wide, z) - 0.006f + 0.075f * (1 - MathF.Pow(MathF.Abs(x), 4)) * (1 - part * part), z);
        }
        float[] across = [.. Enumerable.Range(0, 11).Select(i => i / 5f - 1)];
        model.Add(car.TwoTone || car.Stripes ? CarSlot.SecondPaint : CarSlot.Paint,
            Skin.Of((x, part) => At(-x, part), across, [0, 0.25f, 0.5f, 0.75f, 1]).Reversed());
        var mouth = Skin.Of((x, up) => At(x, 0) with { Y = float.Lerp(cabin.RoofTop(0, front) - 0.01f, At(x, 0).Y, up) }, across, [0, 1]);
        model.Add(CarSlot.Gap, mouth);
        model.Add(CarSlot.Gap, mouth.Reversed());
    }
}
