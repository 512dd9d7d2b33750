using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>The lower body: walls that run round the car up to the shoulder line, and the surface over them.</summary>
public sealed class BodyForm
{

    // How far the wall stands back from the widest outline at each share of its height.
    private static readonly Dictionary<Flank, Curve> Sides = new()
    {
        [Flank.Line] = new((0, .085f), (.06f, .045f), (.15f, .014f), (.19f, .013f), (.27f, .034f), (.38f, .030f), (.52f, .018f), (.62f, .007f),
            (.71f, 0), (.765f, .018f), (.85f, .026f), (.94f, .036f), (.985f, .05f), (1, .07f)),
        [Flank.Slab] = new((0, .07f), (.06f, .03f), (.13f, .008f), (.3f, .003f), (.6f, .001f), (.71f, 0), (.765f, .014f), (.9f, .020f), (.985f, .034f), (1, .05f)),
        [Flank.Low] = new((0, .10f), (.06f, .066f), (.15f, .038f), (.28f, .012f), (.36f, 0), (.45f, .014f), (.6f, .022f), (.765f, .028f), (.91f, .040f), (.985f, .056f), (1, .075f)),
        [Flank.Round] = new((0, .09f), (.06f, .055f), (.15f, .026f), (.3f, .007f), (.45f, 0), (.6f, .004f), (.765f, .018f), (.91f, .040f), (.985f, .062f), (1, .08f)),
    };
    private static readonly Curve Front = new((0, .15f), (.07f, .07f), (.16f, .03f), (.32f, 0), (.5f, .005f), (.6f, .02f), (.7f, .036f), (.82f, .062f), (.92f, .095f),
        (.98f, .14f), (1, .19f));
    private static readonly Curve Back = new((0, .17f), (.07f, .09f), (.2f, .03f), (.36f, 0), (.45f, .002f), (.5f, .035f), (.7f, .052f), (.85f, .046f), (.94f, .03f),
        (.98f, .045f), (1, .08f));
    private static readonly float[] Rows = [0, .05f, .11f, .15f, .19f, .23f, .28f, .36f, .45f, .5f, .60f, .71f, .765f, .85f, .91f, .955f, .985f, 1];

    private readonly CarShape car;
    /// <summary>The height of the sharp line along the side; 2 for none.</summary>
    private readonly float crease;
    private readonly Curve side;
    private readonly Curve shoulder, bottom;

    public BodyForm(CarShape car)
    {
        this.car = car;
        side = Sides[car.Flank];
        crease = car.Flank switch { Flank.Low => 0.36f, Flank.Round => 2, _ => 0.71f };
        // Low cars lift their wings over the wheels.
        float wing = MathF.Max(car.NoseHeight + (car.CowlHeight - car.NoseHeight) * 0.72f, car.WheelRadius + car.ArchRadius + 0.06f);
        shoulder = new((car.Nose - 0.1f, car.NoseHeight), (car.FrontAxle, wing), (MathF.Min(car.CowlZ, car.FrontAxle - 0.2f), MathF.Max(car.CowlHeight, wing)),
            (car.RearAxle + 0.3f, car.BeltHeight), (car.Tail, car.TailHeight));
        bottom = new((car.Nose, car.Clearance + 0.02f), (car.FrontAxle, car.Clearance), (car.RearAxle, car.Clearance + 0.01f), (car.Tail, car.Clearance + 0.1f));
    }

    public float Shoulder(float z) => shoulder.At(z);
    public float Bottom(float z) => bottom.At(z);

    private float Depth(float up) => up > crease ? car.ShoulderStep : car.SideCurve;

    public Outline OutlineAt(float up) => new(
        car.Width / 2 - side.At(up) * Depth(up),
        car.Nose - Front.At(up) * car.NoseSlope,
        car.Tail + Back.At(up) * (up > 0.71f ? car.TailSlope * car.ShoulderStep : car.TailSlope),
        car.FaceFlat, car.NoseSquare, car.TailSquare);

    /// <summary>The height of hood, boot lid and shoulder over a place.</summary>
    public float Top(float x, float z)
    {
        float share = MathF.Abs(x) / (car.Width / 2);
        return Shoulder(z) + car.HoodCrown * (1 - MathF.Pow(share, 2.4f));
    }

    /// <summary>Chart: x is the turn along the outline, y the share of the wall's height.</summary>
    public (Patch Wall, Patch Top, Patch Floor) Build(int steps)
    {
        var turns = OutlineAt(0.4f).Steps(steps, 1.6f);
        var wall = new SurfacePoint[turns.Length, Rows.Length];
        for (int i = 0; i < turns.Length; i++)
            for (int k = 0; k < Rows.Length; k++)
                wall[i, k] = new(Wall(turns[i], Rows[k]), default, new(turns[i], Rows[k]));

        float[] across = [1, .93f, .8f, .6f, .35f, 0];
        var top = Span(wall, Rows.Length - 1, across, (x, z) => Top(x, z));
        var floor = Span(wall, 0, [1, .5f, 0], (x, z) => Bottom(z));
        // Shaded apart, the two parts of the wall meet in a sharp line along the side.
        int split = Math.Max(0, Array.IndexOf(Rows, crease));
        var lower = Lattice.Patch(wall, 0, split);
        var upper = Lattice.Patch(wall, split, Rows.Length - 1);
        var topPatch = Lattice.Patch(top);
        Lattice.ShadeSmooth(lower);
        Lattice.ShadeSmooth(upper, topPatch);
        return (lower.Add(upper), topPatch.Map(p => Lattice.Follow(p, Top, OutlineAt(1).Distance(p.Position.X, p.Position.Z))),
            Lattice.ShadeSmooth(Lattice.Patch(floor).Reversed()));
    }

    private Vector3 Wall(float turn, float up)
    {
        var plan = OutlineAt(up).At(turn);
        float low = Bottom(plan.Y), y = low + (Top(plan.X, plan.Y) - low) * up;
        float x = plan.X;
        if (turn is > 0.1f and < 1.9f)
            foreach (float axle in (float[])[car.FrontAxle, car.RearAxle])
            {
                float away = Vector2.Distance(new(plan.Y, y), new(axle, car.WheelRadius)) - car.ArchRadius;
                x += car.Flare * MathF.Exp(-MathF.Pow(MathF.Max(away, 0) / 0.13f, 2)) * MathF.Min(1, plan.X / (car.Width * 0.4f))
                    * Math.Clamp((y - car.WheelRadius * 0.6f) / 0.3f, 0, 1);
            }
        return new(x, y, plan.Y);
    }

    private static SurfacePoint[,] Span(SurfacePoint[,] wall, int row, float[] across, Func<float, float, float> height)
    {
        var span = new SurfacePoint[wall.GetLength(0), across.Length];
        for (int i = 0; i < wall.GetLength(0); i++)
            for (int k = 0; k < across.Length; k++)
            {
                var edge = wall[i, row].Position;
                float x = edge.X * across[k];
                span[i, k] = new(k == 0 ? edge : new(x, height(x, edge.Z), edge.Z), default, new(x, edge.Z));
            }
        return span;
    }
}
