using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Screens, side windows, pillars and roof: a second shell that grows out of the lower body.</summary>
sealed class CabinForm
{
    // The lean at each share of the height; above one it runs on into the roof.
    static readonly Curve screenLean = new((0, 0), (.5f, .48f), (.9f, .9f), (.965f, 1), (1, 1.11f));
    static readonly Curve sideLean = new((0, 0), (.5f, .38f), (.88f, .78f), (.96f, 1), (1, 1.3f));

    readonly CarShape car;
    readonly BodyForm body;
    readonly Outline ledge;
    readonly float halfBase, halfRoof;

    public CabinForm(CarShape car, BodyForm body)
    {
        (this.car, this.body, ledge) = (car, body, body.TopOutline);
        halfBase = ledge.HalfWidth - car.Ledge;
        halfRoof = car.Width / 2 * car.RoofShare;
    }

    public float Glass => car.Height - car.BeltHeight;

    public Outline OutlineAt(float up)
    {
        float arch = MathF.Sin(MathF.PI * up);
        return new(
            halfBase + (halfRoof - halfBase) * sideLean.At(up),
            car.CowlZ - car.ScreenRun * screenLean.At(up),
            car.BackZ + car.BackRun * (screenLean.At(up) - arch * car.BackArch),
            car.ScreenFlat, car.ScreenFlat + 0.2f, car.ScreenSquare, car.BackSquare);
    }

    /// <summary>How far a place of hood or shoulder lies outside the foot of the cabin.</summary>
    public float Distance(float x, float z) =>
        MathF.Max(OutlineAt(0).Distance(x, z), x - ledge.WidthAt(Math.Clamp(z, ledge.Back + 0.01f, ledge.Front - 0.01f)));

    /// <summary>How far its hind corners would stand out over the shoulder.</summary>
    public float Overhang
    {
        get
        {
            float most = 0;
            var foot = OutlineAt(0);
            for (float turn = 1.2f; turn < 1.9f; turn += 0.01f) most = MathF.Max(most, foot.At(turn).X - Shell(turn, 0).X);
            return most;
        }
    }

    public Vector3 Shell(float turn, float up)
    {
        var plan = OutlineAt(up).At(turn);
        // Rear pillars flow out of the shoulder.
        float foot = car.PillarFoot * MathF.Pow(MathF.Max(1 - up / 0.30f, 0), 2) * Smooth((turn - 1.12f) / 0.25f) * Smooth((1.9f - turn) / 0.2f);
        float x = plan.X + foot, most = ledge.WidthAt(Math.Clamp(plan.Y, ledge.Back + 0.01f, ledge.Front - 0.01f));
        x = MathF.Min(x, most);
        float low = body.Top(x, plan.Y) - 0.006f;
        return new(x, low + (RoofTop(x, plan.Y) - low) * up, plan.Y);
    }

    static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    public float RoofTop(float x, float z)
    {
        var edge = OutlineAt(1);
        float peak = edge.Front + (edge.Back - edge.Front) * (0.35f + car.RoofPeak);
        float share = z > peak ? (z - peak) / (edge.Front - peak) : (peak - z) / (peak - edge.Back);
        float drop = z > peak ? 0.025f : car.RoofDrop;
        return car.Height - drop * (share < 1 ? share * share : 2 * share - 1) - car.RoofCrown * x * x / (halfRoof * halfRoof);
    }

    public Vector3 RoofNormal(float x, float z)
    {
        const float step = 0.01f;
        float across = x < 1e-4f ? 0 : (RoofTop(x - step, z) - RoofTop(x + step, z)) / 2;
        return Vector3.Normalize(new(across, step, (RoofTop(x, z - step) - RoofTop(x, z + step)) / 2));
    }

    /// <summary>Chart: x is the turn along the outline, y the share of the height.</summary>
    public (Patch Shell, Patch Roof) Build(int steps, bool fine)
    {
        float[] turns = OutlineAt(0.5f).Steps(steps, 1.5f);
        float[] rows = fine ? [0, .04f, .09f, .15f, .22f, .30f, .4f, .5f, .6f, .7f, .78f, .84f, .89f, .93f, .96f, .985f, 1]
            : [0, .15f, .4f, .65f, .85f, .95f, 1];
        Vector3 Roof(float turn, float part)
        {
            var edge = Shell(turn, 1);
            float x = edge.X * (1 - part);
            return new(x, RoofTop(x, edge.Z), edge.Z);
        }
        Patch shell = Skin.Of(Shell, turns, rows, alike: 0.8f), roof = Skin.Of(Roof, turns, fine ? [0, .08f, .2f, .4f, .7f, 1] : [0, .4f, 1]);
        return (shell.Map(SoftEdge), roof.Map(p =>
            p with { Normal = RoofNormal(p.Position.X, p.Position.Z), Chart = new(p.Position.X, p.Position.Z) }));
    }

    /// <summary>The last centimetres before the roof take its light.</summary>
    SurfacePoint SoftEdge(SurfacePoint p) =>
        p.Chart.Y < 0.93f ? p : p with { Normal =
            Vector3.Normalize(Vector3.Lerp(p.Normal, RoofNormal(p.Position.X, p.Position.Z), Smooth((p.Chart.Y - 0.93f) / 0.07f))) };
}
