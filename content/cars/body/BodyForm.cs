using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The lower body: walls that run round the car up to the shoulder, a rounded edge, and hood and boot lid over it.</summary>
sealed class BodyForm
{
    // How far walls stand back from the outermost line, by the share of their height.
    static readonly Curve soft = new((0, .10f), (.05f, .06f), (.12f, .025f), (.25f, .006f), (.42f, 0), (.6f, .004f), (.8f, .016f), (1, .040f));
    static readonly Curve belowLine = new((0, .10f), (.07f, .055f), (.16f, .014f), (.24f, .010f), (.45f, .024f), (.72f, .022f), (.9f, .010f), (1, 0));
    static readonly Curve aboveLine = new((0, 0), (.12f, .010f), (.35f, .020f), (1, .052f));
    static readonly Curve belowLowLine = new((0, .11f), (.15f, .07f), (.4f, .028f), (1, 0));
    static readonly Curve aboveLowLine = new((0, 0), (.12f, .022f), (.35f, .030f), (.6f, .020f), (.75f, .018f), (1, .045f));
    static readonly Curve slab = new((0, .075f), (.06f, .03f), (.14f, .008f), (.4f, .002f), (.7f, 0), (1, .022f));

    static readonly Dictionary<NoseKind, Curve> noses = new()
    {
        [NoseKind.Blunt] = new((0, .17f), (.04f, .10f), (.10f, .035f), (.20f, .006f), (.30f, 0), (.42f, .010f), (.52f, .026f), (.72f, .040f), (.88f, .062f), (1, .10f)),
        [NoseKind.Shark] = new((0, .20f), (.06f, .10f), (.14f, .045f), (.28f, .022f), (.45f, .022f), (.70f, .008f), (.88f, 0), (1, .018f)),
        [NoseKind.Soft] = new((0, .16f), (.07f, .07f), (.16f, .03f), (.32f, 0), (.5f, .005f), (.6f, .02f), (.7f, .038f), (.82f, .07f), (.92f, .11f), (1, .17f)),
        [NoseKind.Upright] = new((0, .10f), (.05f, .035f), (.14f, .004f), (.30f, 0), (.38f, .012f), (.7f, .014f), (.92f, .024f), (1, .045f)),
        [NoseKind.Wedge] = new((0, .12f), (.06f, .035f), (.14f, 0), (.26f, .012f), (.45f, .075f), (.65f, .16f), (.84f, .25f), (1, .36f)),
    };
    static readonly Dictionary<TailKind, Curve> tails = new()
    {
        [TailKind.Lip] = new((0, .24f), (.08f, .13f), (.18f, .045f), (.27f, .006f), (.335f, 0), (.352f, .004f), (.395f, .046f), (.412f, .052f), (.50f, .050f), (.60f, .052f), (.72f, .060f), (.86f, .079f), (.875f, .078f), (.93f, .034f), (.95f, .026f), (1, .028f)),
        [TailKind.Hatch] = new((0, .20f), (.08f, .10f), (.18f, .03f), (.28f, .003f), (.335f, 0), (.352f, .004f), (.395f, .044f), (.412f, .050f), (.50f, .050f), (.60f, .047f), (.70f, .037f), (.715f, .0375f), (.74f, .047f), (.82f, .060f), (1, .090f)),
        [TailKind.Soft] = new((0, .17f), (.07f, .09f), (.18f, .03f), (.28f, .003f), (.335f, 0), (.355f, .005f), (.395f, .040f), (.415f, .046f), (.50f, .044f), (.60f, .045f), (.72f, .051f), (.86f, .062f), (1, .088f)),
        [TailKind.Upright] = new((0, .12f), (.06f, .05f), (.16f, .008f), (.335f, 0), (.352f, .003f), (.385f, .026f), (.40f, .030f), (.7f, .034f), (1, .052f)),
        [TailKind.Wedge] = new((0, .34f), (.12f, .22f), (.30f, .10f), (.46f, .055f), (.62f, .040f), (.80f, .020f), (.93f, 0), (1, .010f)),
    };

    /// <summary>Where the edges of the hood lie, as a share of its half width.</summary>
    const float HoodEdge = 0.56f;

    readonly CarShape car;
    readonly Curve shoulder, bottom, line;
    readonly float[] girth = new float[201];

    public BodyForm(CarShape car)
    {
        this.car = car;
        // Low cars lift their wings over the wheels.
        float over = car.WheelRadius + car.ArchRadius + 0.055f;
        float wing = MathF.Max(car.NoseHeight + (car.CowlHeight - car.NoseHeight) * 0.70f, over), cowl = MathF.Min(car.CowlZ, car.FrontAxle - 0.2f);
        // Behind them the line falls to the doors.
        float door = wing - car.WingRise;
        shoulder = new((car.Nose, car.NoseHeight - 0.012f), (car.Nose - 0.22f, car.NoseHeight + (wing - car.NoseHeight) * 0.34f),
            (car.FrontAxle, wing), (cowl, MathF.Max(car.CowlHeight, door + car.WingRise * 0.4f)),
            ((cowl + car.RearAxle) / 2, MathF.Max(car.BeltHeight, door)),
            (MathF.Min(car.RearAxle + 0.12f, (cowl + car.RearAxle) / 2 - 0.1f), MathF.Max(car.BeltHeight + car.Haunch, over)),
            (MathF.Min(car.Tail, car.RearAxle - 0.1f), car.TailHeight));
        bottom = new((car.Nose, car.Clearance + 0.015f), (car.FrontAxle, car.Clearance), (car.RearAxle, car.Clearance + 0.01f),
            (MathF.Min(car.Tail, car.RearAxle - 0.1f), car.Clearance + 0.09f));
        var round = OutlineAt(0.55f);
        for (int i = 1; i < girth.Length; i++) girth[i] = girth[i - 1] + Vector2.Distance(round.At((i - 1) / 100f), round.At(i / 100f));
        line = new((car.RearAxle - 0.6f, car.LineHeight + car.LineRise), (car.FrontAxle, car.LineHeight));
    }

    /// <summary>The way round half the car, and how far along it a turn lies.</summary>
    public float Girth => girth[^1];
    float Along(float turn)
    {
        float at = Math.Clamp(turn * 100, 0, 199.99f);
        return girth[(int)at] + (girth[(int)at + 1] - girth[(int)at]) * (at - (int)at);
    }

    /// <summary>A point of a drawing of the nose or of the tail: so many metres along the wall from its middle, at a share of the height.</summary>
    public Vector3 OnEnd(float along, float up, bool tail)
    {
        float way = Math.Clamp(tail ? Girth - along : along, 0, Girth - 0.001f);
        int next = Array.FindIndex(girth, far => far > way);
        var wall = Wall((next - (girth[next] - way) / (girth[next] - girth[next - 1])) / 100, up);
        return wall with { Y = float.Lerp(Bottom(wall.Z), Top(wall.X, wall.Z), up) };
    }

    float Wide => car.Width / 2;
    public float Shoulder(float z) => shoulder.At(z);
    public float Bottom(float z) => bottom.At(z);

    /// <summary>The outermost line at a share of the height, without what swells over the wheels.</summary>
    public Outline OutlineAt(float up) => new(
        Wide - soft.At(up) * car.SideCurve, car.Nose - noses[car.NoseKind].At(up) * car.NoseSlope,
        car.Tail + tails[car.TailKind].At(up) * car.TailSlope,
        car.FaceFlat, car.BackFlat, car.NoseSquare * (1.3f - 0.5f * up), car.TailSquare * (1.2f - 0.35f * up));

    /// <summary>The height of hood, boot lid and shoulder over a place.</summary>
    public float Top(float x, float z)
    {
        float share = MathF.Min(MathF.Abs(x) / Wide, 1.1f), high = Shoulder(z) + car.HoodCrown * (1 - MathF.Pow(share, 2.4f));
        if (car.HoodBulge == 0 || z < car.CowlZ - 0.3f) return high;
        // Two edges run from the screen towards the grille, and end before the nose: its lines are straight.
        var plan = TopOutline;
        float along = Math.Clamp((plan.Front - z) / (plan.Front - car.CowlZ), 0, 1), beside = MathF.Abs(x) / MathF.Max(plan.WidthAt(z), 0.1f);
        return high + car.HoodBulge * Smooth((HoodEdge + 0.045f - beside) / 0.09f) * Smooth((along - 0.16f) * 4);
    }

    static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The height of the sharp line along the side, as a share; it is lost towards both ends.</summary>
    float LineAt(float z) => Math.Clamp(line.At(z), 0.15f, 0.92f);

    float SideInset(float up, float z)
    {
        if (car.Flank == Flank.Round) return soft.At(up);
        if (car.Flank == Flank.Slab) return slab.At(up);
        float at = LineAt(z), share = up < at ? up / at : (up - at) / (1 - at);
        float lined = car.Flank == Flank.Low ? (up < at ? belowLowLine : aboveLowLine).At(share) : (up < at ? belowLine : aboveLine).At(share);
        float lost = Smooth((z - car.Nose + 0.50f) / 0.45f) + Smooth((car.Tail + 0.50f - z) / 0.45f);
        return lined + (soft.At(up) - lined) * MathF.Min(lost, 1);
    }

    /// <summary>The wall between two places of its height; across is the turn, up runs from 0 to 1.</summary>
    public Vector3 Wall(float turn, float up)
    {
        var outline = OutlineAt(up);
        var plan = outline.At(turn);
        float x = plan.X, z = plan.Y, side = Smooth((x / outline.HalfWidth - 0.66f) / 0.24f);
        float lined = side * (SideInset(up, z) - soft.At(up)) * car.SideCurve;
        x -= lined;
        x -= side * car.Waist * (1 - MathF.Max(Swell(z - car.FrontAxle, 0.75f), Swell(z - car.RearAxle, 0.95f))) * (0.5f + 0.5f * up);
        // Round noses would leave the wheels outside: wings swell to cover them.
        foreach (float axle in (ReadOnlySpan<float>)[car.FrontAxle, car.RearAxle])
            if (Swell(MathF.Max(MathF.Abs(z - axle) - car.ArchRadius - 0.02f, 0), 0.55f) is > 0 and var swell && axle > car.Tail)
                x += side * swell * OverZero(outline.HalfWidth * 0.992f - lined - x);
        float low = Bottom(z), y = low + (Top(x, z) - car.EdgeRound - low) * up;
        foreach (float axle in (ReadOnlySpan<float>)[car.FrontAxle, car.RearAxle])
        {
            float away = MathF.Max(Vector2.Distance(new(z, y), new(axle, car.WheelRadius)) - car.ArchRadius, 0);
            x += car.Flare * side * MathF.Exp(-MathF.Pow(away / car.FlareReach, 2)) * Smooth((y - car.WheelRadius * 0.5f) / 0.3f);
        }
        return new(x, y, z);
    }

    /// <summary>What is over zero, without a crease there: reflections would break in it.</summary>
    static float OverZero(float x) => (x + MathF.Sqrt(x * x + 0.0004f)) / 2;

    static float Swell(float away, float reach) => Smooth(1 - MathF.Abs(away) / reach);

    /// <summary>The rounded edge between wall and top; share runs from 0 to 1.</summary>
    Vector3 Edge(float turn, float share)
    {
        Vector3 foot = Wall(turn, 1), ahead = Wall(MathF.Max(turn - 0.004f, 0), 1), behind = Wall(MathF.Min(turn + 0.004f, 2), 1);
        Vector2 along = new(behind.X - ahead.X, behind.Z - ahead.Z), inwards = Vector2.Normalize(new(along.Y, -along.X));
        if (turn is 0 or 2) inwards.X = 0;
        var (sin, cos) = MathF.SinCos(share * MathF.PI / 2);
        float x = MathF.Max(foot.X + inwards.X * car.EdgeRound * (1 - cos), 0), z = foot.Z + inwards.Y * car.EdgeRound * (1 - cos);
        // Flared walls end a little off the height that is meant: the edge takes that up, or a crack would open.
        float off = foot.Y - Top(foot.X, foot.Z) + car.EdgeRound;
        return new(x, Top(x, z) - car.EdgeRound * (1 - sin) + off * (1 - share), z);
    }

    /// <summary>Half the width of hood, boot or shoulder inside the rounded edge.</summary>
    public Outline TopOutline { get { var edge = OutlineAt(1);
        return edge with { HalfWidth = edge.HalfWidth - car.EdgeRound - car.Waist * 0.5f, Front = edge.Front - car.EdgeRound,
        Back = edge.Back + car.EdgeRound }; } }

    /// <summary>Chart: x is the way along the wall from the middle of the nose, y the share of the height.</summary>
    public (Patch Wall, Patch Top, Patch Floor) Build(int steps, bool fine)
    {
        float[] turns = OutlineAt(0.4f).Steps(steps, 1.7f);
        float[] rows = fine ? [0, .03f, .07f, .12f, .17f, .22f, .28f, .34f, .40f, .46f, .52f, .58f, .64f, .70f, .76f, .82f, .88f, .94f, 1]
            : [0, .08f, .2f, .4f, .6f, .8f, 1];
        // Where the bumper ends and the lid has its lip or an edge from lamp to lamp, the tail bends sharply.
        float[] edges = !fine ? [] : car.TailKind == TailKind.Lip ? [.335f, .352f, .374f, .395f, .412f, .86f, .875f, .90f, .93f, .95f] : car.TailKind == TailKind.Wedge ? [] : car.TailKind == TailKind.Hatch ? [.335f, .352f, .374f, .395f, .412f, .695f, .707f, .72f]
            : [.335f, .352f, .374f, .395f, .412f];
        rows = [.. rows.Concat(edges).Order()];
        Vector2 Chart(Vector3 p, float turn) => new(Along(turn), (p.Y - Bottom(p.Z)) / (Top(p.X, p.Z) - Bottom(p.Z)));
        bool lined = car.Flank is Flank.Line or Flank.Low;
        Patch wall = new();
        if (lined)
        {
            // Two sheets meet in the line, so that it is sharp.
            float[] half = fine ? [0, .05f, .1f, .16f, .22f, .3f, .4f, .5f, .6f, .7f, .8f, .9f, 1] : [0, .15f, .4f, .7f, 1];
            float back = AtLine(2);
            float[] lower = [.. half.Concat(edges.Where(up => up < back - 0.01f).Select(up => up / back)).Order()],
                upper = [.. half.Concat(edges.Where(up => up > back + 0.01f).Select(up => (up - back) / (1 - back))).Order()];
            Vector3 Below(float turn, float part) => Wall(turn, part * AtLine(turn));
            Vector3 Above(float turn, float part) => Wall(turn, AtLine(turn) + part * (1 - AtLine(turn)));
            wall.Add(Sheet(Below, lower));
            wall.Add(Sheet(Above, upper));
        }
        else wall.Add(Sheet(Wall, rows));
        wall.Add(Skin.Of(Edge, turns, fine ? [0, .25f, .5f, .75f, 1] : [0, .5f, 1], (turn, share) => Chart(Edge(turn, share), turn)));

        Vector3 Over(float turn, float part)
        {
            var edge = Edge(turn, 1);
            float x = edge.X * (1 - part);
            return new(x, Top(x, edge.Z), edge.Z);
        }
        var top = Skin.Of(Over, turns, fine ? [0, .06f, .16f, .3f, 1 - HoodEdge - .05f, 1 - HoodEdge - .02f, 1 - HoodEdge + .02f, 1 - HoodEdge + .05f, .62f, .8f, 1] : [0, .3f, 1],
            (turn, part) => new(Over(turn, part).X, Over(turn, part).Z));
        Vector3 Under(float turn, float part)
        {
            var edge = Wall(turn, 0);
            return edge with { X = edge.X * part };
        }
        return (wall, top.Map(p => p with { Normal = TopNormal(p.Position.X, p.Position.Z) }), Skin.Of(Under, turns, [0, .5f, 1]));

        float AtLine(float turn) => LineAt(OutlineAt(0.6f).At(turn).Y);

        // What a flank mirrors runs along it as straight as on the door: over each wheel arch the horizon would climb and fall.
        Patch Sheet(Func<float, float, Vector3> at, float[] parts) => Skin.Of(at, turns, parts).Map(p =>
        {
            var (turn, part) = (p.Chart.X, p.Chart.Y);
            p = p with { Chart = Chart(p.Position, turn) };
            float side = 0.93f * Smooth((p.Normal.X - 0.55f) / 0.3f), own = p.Normal.Y;
            if (side == 0) return p;
            Vector3 under = at(1, MathF.Max(part - 0.01f, 0)), over = at(1, MathF.Min(part + 0.01f, 1));
            float door = (under.X - over.X) / Vector2.Distance(new(under.X, under.Y), new(over.X, over.Y)), rise = float.Lerp(own, door, side),
                level = MathF.Sqrt((1 - rise * rise) / (1 - own * own));
            return p with { Normal = new(p.Normal.X * level, rise, p.Normal.Z * level) };
        });
    }

    public Vector3 TopNormal(float x, float z)
    {
        const float step = 0.01f;
        float across = x < 1e-4f ? 0 : (Top(x - step, z) - Top(x + step, z)) / 2;
        return Vector3.Normalize(new(across, step, (Top(x, z - step) - Top(x, z + step)) / 2));
    }
}
