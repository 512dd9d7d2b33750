using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The tray of a pickup: pressed steel in the colour of the car between dark rails.</summary>
sealed partial class CarBuilder
{
    void CutBed()
    {
        List<(SurfacePoint, SurfacePoint)> rim = [];
        float front = cabin.OutlineAt(0).Back - 0.07f, back = car.Tail + 0.09f, side = HalfWidth - 0.13f, ground = car.BeltHeight - 0.46f;
        Region open = p => Regions.Both(0.04f, p.Position.Z - front, back - p.Position.Z, p.Position.X - side);
        if (near) Refine(p => p.Y > ground && MathF.Abs(open(new(p, default))) < 0.05f, 0.05f);
        top.Cut(open, rim);
        // Lacquer would mirror the road through the cab.
        var steel = near ? CarSlot.SeamEdge : CarSlot.Trim;
        // The gate is thinner at its foot.
        float foot = back + 0.08f;
        model.AddBothSides(steel, rim.Walls(p => p.Position with { Y = ground, Z = MathF.Max(p.Position.Z, foot) }));
        Patch bed = new();
        SurfacePoint At(float x, float z) => new(new(x, ground, z), Vector3.UnitY);
        bed.Quad(At(0, front), At(side, front), At(side, foot), At(0, foot));
        model.AddBothSides(steel, bed);
        if (!near) return;
        var rails = top.Cut(p => MathF.Max(MathF.Max(side - p.Position.X - 0.001f, p.Position.X - HalfWidth + 0.035f),
            MathF.Max(p.Position.Z - front, back - p.Position.Z)));
        model.AddBothSides(CarSlot.Trim, rails.Moved(new(0, 0.010f, 0)));
        float length = front - foot, middle = (front + foot) / 2, high = car.BeltHeight - 0.07f - ground;
        for (float x = 0.08f; x < side - 0.05f; x += 0.16f)
        {
            model.AddBothSides(steel, Solids.Box(new(x, ground + 0.010f, middle), new(0.07f, 0.020f, length - 0.04f), 0.006f));
            model.AddBothSides(steel, Solids.Box(new(x, ground + high / 2, front - 0.008f), new(0.07f, high, 0.022f), 0.006f));
        }
        for (float z = foot + 0.12f; z < front - 0.05f; z += 0.24f)
            model.AddBothSides(steel, Solids.Box(new(side - 0.006f, ground + high / 2, z), new(0.022f, high, 0.07f), 0.006f));
        model.AddBothSides(steel, Solids.Box(new(side - 0.10f, ground + 0.12f, car.RearAxle), new(0.22f, 0.24f, car.ArchRadius * 1.9f), 0.05f));
    }
}
