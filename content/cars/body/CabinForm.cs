using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Screens, side windows, pillars and roof: a second shell that stands on the lower body.</summary>
public sealed class CabinForm
{
    // The lean at each share of the height; above one it runs on into the roof.
    private static readonly Curve ScreenLean = new((0, 0), (.5f, .47f), (.9f, .9f), (.965f, 1), (1, 1.11f));
    private static readonly Curve SideLean = new((0, 0), (.5f, .38f), (.88f, .78f), (.96f, 1), (1, 1.3f));
    private static readonly float[] Rows = [0, .06f, .15f, .25f, .38f, .5f, .63f, .75f, .83f, .89f, .935f, .97f, 1];

    private const float Crown = 0.04f;

    private readonly CarShape car;
    private readonly BodyForm body;
    private readonly float halfBase, halfRoof;

    public CabinForm(CarShape car, BodyForm body)
    {
        this.car = car;
        this.body = body;
        halfBase = body.OutlineAt(1).HalfWidth - 0.004f;
        halfRoof = car.Width / 2 * car.RoofShare;
    }

    public float Glass => car.Height - car.BeltHeight;

    public Outline OutlineAt(float up)
    {
        float arch = MathF.Sin(MathF.PI * up);
        return new(
            halfBase + (halfRoof - halfBase) * SideLean.At(up),
            car.CowlZ - car.ScreenRun * ScreenLean.At(up),
            car.BackZ + car.BackRun * (ScreenLean.At(up) - arch * car.BackArch),
            MathF.Max(car.FaceFlat, 2.6f), car.NoseSquare, car.TailSquare);
    }

    /// <summary>Chart: x is the turn along the outline, y the share of the height.</summary>
    public (Patch Shell, Patch Roof) Build(int steps)
    {
        var turns = OutlineAt(0.5f).Steps(steps, 1.5f);
        var shell = new SurfacePoint[turns.Length, Rows.Length];
        for (int i = 0; i < turns.Length; i++)
            for (int k = 0; k < Rows.Length; k++)
                shell[i, k] = new(Point(turns[i], Rows[k]), default, new(turns[i], Rows[k]));
        float[] across = [1, .9f, .7f, .4f, 0];
        var roof = new SurfacePoint[turns.Length, across.Length];
        for (int i = 0; i < turns.Length; i++)
            for (int k = 0; k < across.Length; k++)
            {
                var edge = shell[i, Rows.Length - 1].Position;
                float x = edge.X * across[k];
                roof[i, k] = new(k == 0 ? edge : new(x, RoofTop(x, edge.Z), edge.Z), default, new(x, edge.Z));
            }
        var shellPatch = Lattice.Patch(shell);
        var roofPatch = Lattice.Patch(roof);
        Lattice.ShadeSmooth(shellPatch, roofPatch);
        return (shellPatch.Map(SoftFoot), roofPatch.Map(p => Lattice.Follow(p, RoofTop, OutlineAt(1).Distance(p.Position.X, p.Position.Z))));
    }

    /// <summary>Lets the rear pillars flow out of the shoulder: their foot takes the light as the body under it does.</summary>
    private SurfacePoint SoftFoot(SurfacePoint point)
    {
        float share = Math.Clamp(1 - point.Chart.Y / 0.3f, 0, 1) * Math.Clamp((point.Chart.X - 1) * 4, 0, 1) * MathF.Min(car.ShoulderStep, 1);
        var outward = Vector3.Normalize(point.Normal with { Y = 0 });
        return point with { Normal = Vector3.Normalize(Vector3.Lerp(point.Normal, outward * 0.6f + Vector3.UnitY * 0.8f, share * share)) };
    }

    public Vector3 Point(float turn, float up)
    {
        var plan = OutlineAt(up).At(turn);
        float x = MathF.Min(plan.X, body.OutlineAt(1).WidthAt(plan.Y) - 0.004f);
        float low = body.Top(x, plan.Y) - 0.006f;
        return new(x, low + (RoofTop(x, plan.Y) - low) * up, plan.Y);
    }

    public float RoofTop(float x, float z)
    {
        var edge = OutlineAt(1);
        float peak = edge.Front + (edge.Back - edge.Front) * (0.35f + car.RoofPeak);
        float share = z > peak ? (z - peak) / (edge.Front - peak) : (peak - z) / (peak - edge.Back);
        float drop = z > peak ? 0.025f : car.RoofDrop;
        return car.Height - drop * (share < 1 ? share * share : 2 * share - 1) - Crown * x * x / (halfRoof * halfRoof);
    }
}
