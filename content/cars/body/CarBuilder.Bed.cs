using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The tray of a pickup: lined with ribbed rubber, between rails as thick as a hand.</summary>
sealed partial class CarBuilder
{
    void CutBed()
    {
        List<(SurfacePoint, SurfacePoint)> rim = [];
        float front = cabin.OutlineAt(0).Back - 0.07f, back = car.Tail + 0.09f, side = HalfWidth - 0.13f, ground = car.BeltHeight - 0.46f;
        Region open = p => Regions.Both(0.04f, p.Position.Z - front, back - p.Position.Z, p.Position.X - side);
        if (near) Refine(p => p.Y > ground && MathF.Abs(open(new(p, default))) < 0.05f, 0.05f);
        top.Cut(open, rim);
        void Line(Patch patch) => model.AddBothSides(CarSlot.Tyre, patch, CarPiece.Body);
        // The gate is thinner at its foot.
        float foot = back + 0.08f;
        Line(rim.Walls(p => p.Position with { Y = ground, Z = MathF.Max(p.Position.Z, foot) }));
        Patch bed = new();
        SurfacePoint At(float x, float z) => new(new(x, ground, z), Vector3.UnitY);
        bed.Quad(At(0, front), At(side, front), At(side, foot), At(0, foot));
        Line(bed);
        if (!near) return;
        // Closed all round and sunk into the body: a thin sheet would fray at its edges.
        (float Out, float Up)[] profile = [(-0.012f, -0.060f), (-0.014f, 0.014f), (-0.004f, 0.026f), (0.070f, 0.026f), (0.086f, 0.016f), (0.090f, -0.020f)];
        Curve outwards = new([.. profile.Select((point, i) => ((float)i, point.Out))]), up = new([.. profile.Select((point, i) => ((float)i, point.Up))]);
        float[] across = [0, 1, 2, 3, 4, 5];
        Vector3 Side(float z, float part) => new(side + outwards.At(part), body.Top(side + 0.04f, z) + up.At(part), z);
        Vector3 Gate(float x, float part) => new(x, body.Top(MathF.Min(x, side), car.Tail + 0.05f) + up.At(part) * 0.7f, back + 0.012f - (outwards.At(part) + 0.012f) * 0.75f);
        model.AddBothSides(CarSlot.Trim, Skin.Of(Side, [.. Enumerable.Range(0, 9).Select(i => float.Lerp(back - 0.03f, front + 0.02f, i / 8f))], across));
        model.AddBothSides(CarSlot.Trim, Skin.Of(Gate, [0, side * 0.33f, side * 0.66f, side + 0.03f], across));
        float length = front - foot, middle = (front + foot) / 2, high = car.BeltHeight - 0.07f - ground;
        for (float x = 0.08f; x < side - 0.05f; x += 0.16f)
        {
            Line(Solids.Box(new(x, ground + 0.010f, middle), new(0.07f, 0.020f, length - 0.04f), 0.006f));
            Line(Solids.Box(new(x, ground + high / 2, front - 0.008f), new(0.07f, high, 0.022f), 0.006f));
        }
        for (float z = foot + 0.12f; z < front - 0.05f; z += 0.24f)
            Line(Solids.Box(new(side - 0.006f, ground + high / 2, z), new(0.022f, high, 0.07f), 0.006f));
        Line(Solids.Box(new(side - 0.10f, ground + 0.12f, car.RearAxle), new(0.22f, 0.24f, car.ArchRadius * 1.9f), 0.05f));
    }
}
