using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Plain standing cars (4.4 x 1.8 x 1.45 m), there to fill kerbs and to show the scale.</summary>
public sealed class Vehicles(CityMesh mesh, CityMesh far, Random dice)
{
    static readonly int[] Paints = [0xF2F2EF, 0xF2F2EF, 0x23262A, 0x9EA4A8, 0x6B7278, 0xA82A22, 0x1F4E79, 0x2E5D50, 0xD9B34A, 0xC9C2B4];
    static readonly Facing Glass = Facing.Plain(0x141A20, 0.9f), Tyre = Facing.Plain(0x1C1C1E), Rim = Facing.Plain(0xB9BDC0, 0.3f),
        Trim = Facing.Plain(0x202224), Plate = Facing.Plain(0xE8E8E0);

    // Back to front: place, half width, underside, shoulder.
    static readonly (float Z, float Wide, float Low, float High)[] Body =
        [(-2.2f, 0.8f, 0.28f, 0.88f), (-2.05f, 0.87f, 0.22f, 0.96f), (-0.9f, 0.9f, 0.2f, 0.98f), (1.1f, 0.89f, 0.2f, 0.92f), (1.95f, 0.85f, 0.22f, 0.79f), (2.2f, 0.72f, 0.28f, 0.64f)];

    // Place, half width at the shoulder and at the roof, roof height.
    static readonly (float Z, float Wide, float Roof, float High)[] Cabin =
        [(-1.85f, 0.74f, 0.7f, 0.95f), (-1.2f, 0.8f, 0.62f, 1.38f), (0.3f, 0.82f, 0.63f, 1.43f), (1.2f, 0.76f, 0.7f, 0.9f)];

    static readonly Vector3[][] BodyRibs = [.. Body.Select(r => new Vector3[]
        { new(r.Wide * 0.92f, r.Low, r.Z), new(r.Wide, r.Low + 0.2f, r.Z), new(r.Wide, r.High - 0.12f, r.Z), new(r.Wide * 0.9f, r.High, r.Z), new(0, r.High + 0.03f, r.Z) })];

    static readonly Vector3[][] CabinRibs = [.. Cabin.Select(r => new Vector3[]
        { new(r.Wide, 0.9f, r.Z), new(r.Roof, MathF.Max(r.High - 0.04f, 0.9f), r.Z), new(0, r.High, r.Z) })];

    public void Car(Vector3 place, float heading, bool lit = false)
    {
        var (sin, cos) = MathF.SinCos(heading);
        float Rise(Vector2 way) { var p = new Vector2(place.X, place.Z); return (mesh.Ground(p + way) - mesh.Ground(p - way)) / 2; }
        var pen = new PropPen(mesh, place, heading, Rise(new(cos, -sin)), Rise(new(sin, cos)));
        var paint = Facing.Plain(Paints[dice.Next(Paints.Length)], 0.5f);
        Simple(new PropPen(far, place, heading, Rise(new(cos, -sin)), Rise(new(sin, cos))), paint, lit);
        pen.Box(0, 0, 0, 1.6f, 0.015f, 3.9f, Facing.Plain(0x1A1A1C));
        pen.Skin(BodyRibs, (_, k) => k == 0 ? Trim : paint);
        pen.Skin(CabinRibs, (i, k) => k == 1 && i == 1 ? paint : Glass);
        pen.Box(0, 0.3f, 2.13f, 1.4f, 0.32f, 0.14f, paint); pen.Box(0, 0.3f, -2.14f, 1.5f, 0.55f, 0.14f, paint);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            Wheel(pen, x * 0.82f, 1.35f, x); Wheel(pen, x * 0.82f, -1.35f, x);
            pen.Box(x * 0.55f, 0.52f, 2.13f, 0.34f, 0.1f, 0.16f, Facing.Plain(0xF4F4EE, 0.5f, lit ? 3 : 0));
            pen.Box(x * 0.56f, 0.66f, -2.15f, 0.36f, 0.12f, 0.15f, Facing.Plain(0x9A1512, 0.4f, lit ? 2.5f : 0));
            pen.Box(x * 0.95f, 0.93f, 0.72f, 0.16f, 0.12f, 0.09f, paint);
        }
        pen.Board(0, 0.46f, -2.22f, 0.5f, 0.11f, Plate);
        pen.Box(0, 0.34f, 2.2f, 0.5f, 0.11f, 0.04f, Plate);
    }

    static void Simple(PropPen pen, Facing paint, bool lit)
    {
        pen.Box(0, 0, 0, 1.7f, 0.3f, 3.7f, Trim);
        pen.Box(0, 0.25f, 0, 1.8f, 0.68f, 4.4f, paint, 0.95f, 0.95f);
        pen.Box(0, 0.93f, -0.3f, 1.64f, 0.44f, 2.9f, Glass, 0.78f, 0.6f);
        pen.Box(0, 1.37f, -0.3f, 1.28f, 0.05f, 1.74f, paint);
        if (!lit) return;
        pen.Box(0, 0.66f, -2.16f, 1.5f, 0.12f, 0.1f, Facing.Plain(0x9A1512, 0.4f, 2.5f));
        pen.Box(0, 0.55f, 2.16f, 1.4f, 0.1f, 0.1f, Facing.Plain(0xF4F4EE, 0.5f, 3));
    }

    void Wheel(PropPen pen, float x, float z, int side)
    {
        const float radius = 0.32f; const int corners = 8;
        Vector3 hub = pen.At(x + side * 0.1f, radius, z);
        for (int i = 0; i < corners; i++)
        {
            var (s0, c0) = MathF.SinCos(i * MathF.Tau / corners); var (s1, c1) = MathF.SinCos((i + 1) * MathF.Tau / corners);
            Vector3 P(float s, float c, float r, float out_) => pen.At(x + side * out_, radius + s * r, z + c * r * side);
            mesh.Triangle(hub, P(s0, c0, 0.2f, 0.1f), P(s1, c1, 0.2f, 0.1f), Rim);
            mesh.Triangle(pen.At(x + side * 0.09f, radius, z), P(s0, c0, radius, 0.09f), P(s1, c1, radius, 0.09f), Tyre);
            mesh.Quad(P(s0, c0, radius, 0.09f), P(s0, c0, radius, -0.1f), P(s1, c1, radius, -0.1f), P(s1, c1, radius, 0.09f), Tyre);
        }
    }
}
