using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Arrows before crossings, and lines in them: where one gives way, the middle of the road that goes first, a ring on roundabouts, a hatched island where six roads meet.
/// </summary>
public sealed class JunctionPaint(Site site)
{
    const float Above = 0.03f, Width = 0.13f;

    /// <summary>Metres before a crossing at which arrows begin. Drivers see them so flat that short ones would be scraps.</summary>
    static readonly float[] arrowsFrom = [15, 48.6f];

    const float ArrowLength = 6.8f;

    /// <summary>Wheels wear it off.</summary>
    static readonly Facing White = Facing.Plain(0xCFCDC6) with { P3 = 0.5f };
    public static readonly Facing Yellow = Facing.Plain(0xC8A032) with { P3 = 0.5f };

    public void Build()
    {
        var layout = site.Network.Layout;
        LaneNet net = new(layout);
        foreach (var arm in layout.Approaches)
            foreach (float from in ArrowsOn(arm.Strip, arm.Way))
                foreach (int lane in net.Arriving(arm)) Arrow(arm, net.Lanes[lane], from);
        foreach (var arm in layout.Approaches)
            if (arm.Node.Control == Control.Stop && arm.LanesIn > 0 && arm.Strip.Edge.Kind < RoadKind.Slip
                && !arm.IsCrossed && layout.PriorityOf(arm) == Priority.Last) StopLine(arm);
        foreach (var node in layout.Graph.Nodes.Where(node => site.Network.IsFork(node.Name)))
            RunOn([.. layout.Approaches.Where(arm => arm.Node == node && arm.Strip.Edge.Kind.IsOpenRoad())]);
        foreach (var arms in layout.Approaches.Where(arm => arm.Node.Control == Control.Stop && arm.IsCrossed && layout.PriorityOf(arm) == Priority.First).GroupBy(arm => arm.Node))
            RunOn([.. arms]);
        foreach (var node in layout.Graph.Nodes)
            if (node.Control == Control.Roundabout) Ring(node.Position, [.. layout.Approaches.Where(arm => arm.Node == node)]);
            else if (node.Control == Control.Lights && layout.Graph.Meeting(node.Name).Count() > 4) Island(node.Position);
    }

    /// <summary>Metres before the crossing at which the arrows of those who drive that way begin.</summary>
    static IEnumerable<float> ArrowsOn(Strip strip, int way) =>
        (way > 0 ? strip.CrossingAtEnd : strip.CrossingAtStart) && strip.Lanes(way) > 1 ? arrowsFrom.Where(from => strip.Length > 2 * from) : [];

    /// <summary>Where arrows lie, in metres driven along the strip.</summary>
    public static IEnumerable<(float From, float To)> Arrows(Strip strip, int way) =>
        ArrowsOn(strip, way).Select(from => (strip.Length - from, strip.Length - from + ArrowLength));

    /// <summary>Points wherever this lane leads.</summary>
    void Arrow(Approach arm, TrafficLane lane, float from)
    {
        const float stem = 0.085f, neck = 4.8f, wide = 0.36f, aside = 0.6f, tip = 1.1f, rise = 1.3f, thick = 0.38f, barb = 1;
        const int pieces = 8;
        bool Leads(Turn turn) => lane.Connectors.Exists(way => way.Turn == turn);
        bool ahead = Leads(Turn.Straight);
        // Heads keep so far from each other and from the shaft that they stay apart when seen from the next lane.
        float fork = ahead ? 1.3f : 2.8f, end = ahead ? neck : fork;
        Face(new(-stem, 0), new(stem, 0), new(stem, end), new(-stem, end));
        if (ahead) Face(new(-wide, neck), new(wide, neck), new(0, ArrowLength));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            if (Leads(side > 0 ? Turn.Right : Turn.Left))
            {
                for (int i = 0; i < pieces; i++) Face(Bend(i, 1), Bend(i + 1, 1), Bend(i + 1, -1), Bend(i, -1));
                Face(new(side * aside, fork + rise - barb), new(side * aside, fork + rise + barb), new(side * tip, fork + rise));

                // From the shaft, along which it begins, to the head; seen flat its strokes look equally thick.
                Vector2 Bend(int piece, int edge)
                {
                    var (sin, cos) = MathF.SinCos(piece * MathF.PI / 2 / pieces);
                    return new(side * (aside - (aside - edge * stem) * cos), fork + (rise - edge * thick) * sin);
                }
            }

        // Metres to the right and ahead.
        void Face(params ReadOnlySpan<Vector2> corners)
        {
            for (int i = 2; i < corners.Length; i++)
            {
                Vector3 a = On(corners[0]), b = On(corners[i - 1]), c = On(corners[i]);
                if (Vector3.Cross(c - a, b - a).Y > 0) site.Detail.Triangle(a, b, c, White); else site.Detail.Triangle(a, c, b, White);
            }
        }

        Vector3 On(Vector2 p) => site.Mesh.On(arm.Strip, arm.Before(from - p.Y), arm.Strip.Lane(lane.Number, arm.Way) + arm.Way * p.X, Above);
    }

    /// <summary>Whole before a stop sign, else broken.</summary>
    void StopLine(Approach arm)
    {
        const float before = 0.7f, wide = 0.4f;
        var strip = arm.Strip;
        float from = RoadSizes.Median(strip.Edge) + 0.15f, to = strip.Lane(arm.LanesIn - 1, 1) + RoadSizes.Lane(strip.Edge.Kind) / 2 - 0.1f,
            piece = strip.Edge.Kind == RoadKind.Street ? to - from : 0.55f;
        for (float x = from; x < to - 0.1f; x += piece * 1.6f)
            Stroke(strip.At(arm.Before(before), arm.Way * x).Position,
                strip.At(arm.Before(before), arm.Way * MathF.Min(x + piece, to)).Position, wide);
    }

    /// <summary>The middle line of the road that goes first runs on.</summary>
    void RunOn(Approach[] arms)
    {
        foreach (var a in arms)
            if (arms.FirstOrDefault(b => b != a && (arms.Length == 2 || b.Strip.Edge.Street == a.Strip.Edge.Street)) is { } b)
            {
                const float dash = 3, apart = 9;
                if (a.Strip.Edge.Kind == RoadKind.Highway) { RunOnWide(a, b); return; }
                Vector2[] line = [a.Strip.At(a.Before(0), 0).Position, a.Node.Position, b.Strip.At(b.Before(0), 0).Position];
                for (float s = apart - dash; s + dash < Lines.Length(line) - 1; s += apart)
                    Stroke(Lines.At(line, s).Position, Lines.At(line, s + dash).Position, Width);
                return;
            }
    }

    /// <summary>Two yellow lines in the middle, and dashes between the lanes.</summary>
    void RunOnWide(Approach a, Approach b)
    {
        Vector2 from = a.Strip.At(a.Before(0), 0).Position, to = b.Strip.At(b.Before(0), 0).Position, along = Vector2.Normalize(to - from), side = new(along.Y, -along.X);
        float lane = RoadSizes.Lane(RoadKind.Highway), length = Vector2.Distance(from, to);
        foreach (int way in (ReadOnlySpan<int>)[-1, 1])
        {
            // Hardly over the road, or the lines that it goes on from would seem to have a kink there.
            Stroke(from + 0.14f * way * side, to + 0.14f * way * side, 0.12f, Yellow, 0.01f);
            for (float s = 2; s + 3 < length; s += 9) Stroke(from + along * s + lane * way * side, from + along * (s + 3) + lane * way * side, 0.12f);
        }
    }

    void Stroke(Vector2 a, Vector2 b, float width, Facing? paint = null, float above = Above)
    {
        var mesh = site.Detail;
        var across = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X)) * width / 2;
        mesh.Quad(mesh.On(a - across, above), mesh.On(a + across, above), mesh.On(b + across, above), mesh.On(b - across, above), paint ?? White);
    }

    /// <summary>A line that bends. Its pieces share their ends and are so short that, seen from a car, it has no corner.</summary>
    void Arc(Vector2 middle, float radius, float from, float to, float width)
    {
        const float piece = 0.42f;
        int pieces = Math.Max(1, (int)MathF.Round(radius * (to - from) / piece));
        for (int i = 0; i < pieces; i++)
        {
            float a = float.Lerp(from, to, i / (float)pieces), b = float.Lerp(from, to, (i + 1f) / pieces);
            site.Detail.Quad(On(a, -1), On(a, 1), On(b, 1), On(b, -1), White);
        }

        Vector3 On(float turn, int side) => site.Mesh.On(middle + (radius + side * width / 2) * new Vector2(MathF.Cos(turn), MathF.Sin(turn)), Above);
    }

    /// <summary>One lane leads round a roundabout: a line at its island, dashes where roads open into it, and arrows.</summary>
    void Ring(Vector2 middle, Approach[] arms)
    {
        const int dashes = 72;
        const float outer = RoadSizes.RoundaboutOuter - 0.7f, lane = (RoadSizes.RoundaboutIsland + RoadSizes.RoundaboutOuter) / 2, open = 0.42f;
        static Vector2 Way(float turn) => new(MathF.Cos(turn), MathF.Sin(turn));
        Wear(middle, lane);
        Arc(middle, RoadSizes.RoundaboutIsland + 0.5f, 0, MathF.Tau, Width);
        float[] mouths = [.. arms.Select(arm => MathF.Atan2(-arm.Forward.Y, -arm.Forward.X)).Order()];
        for (int i = 0; i < dashes; i++)
        {
            float turn = i * MathF.Tau / dashes;
            bool isOpen = Array.Exists(mouths, mouth => MathF.Abs(MathF.IEEERemainder(turn - mouth, MathF.Tau)) < open);
            Arc(middle, outer, turn, turn + MathF.Tau / dashes * (isOpen ? 0.5f : 1), isOpen ? 0.3f : Width);
        }
        for (int i = 0; i < mouths.Length; i++)
        {
            float next = i + 1 < mouths.Length ? mouths[i + 1] : mouths[0] + MathF.Tau;
            // Half-way between two roads: whoever waits at one would see an arrow before him from its side, as a crooked thing.
            Round((mouths[i] + next) / 2);
        }

        // Against the clock, bent like the road.
        void Round(float at)
        {
            const float stem = 2.8f, tip = 1.7f, piece = 0.28f;
            for (float s = -stem; s < -0.01f; s += piece) Piece(s, 0.14f, s + piece, 0.14f);
            for (float s = 0; s < tip - 0.01f; s += tip / 6) Piece(s, 0.5f * (1 - s / tip), s + tip / 6, MathF.Max(0.005f, 0.5f * (1 - (s + tip / 6) / tip)));

            // Metres along the lane, and half as wide as it is there.
            void Piece(float from, float wide, float to, float then)
            {
                Vector3 On(float s, float off) => site.Detail.On(middle + (lane + off) * Way(at + s / lane), Above);
                site.Detail.Quad(On(from, -wide), On(from, wide), On(to, then), On(to, -then), White);
            }
        }
    }

    /// <summary>Rubber where all turn the same way, and asphalt that was mended.</summary>
    void Wear(Vector2 middle, float lane)
    {
        Random own = new((int)(middle.X * 7 + middle.Y * 3));
        (RoadPicture Picture, float Wide, float Long)[] marks = [(RoadPicture.Mended, 2.6f, 6.5f), (RoadPicture.Mended, 1.8f, 3.4f), (RoadPicture.Sealed, 1.1f, 17), (RoadPicture.Sealed, 1.1f, 13),
            (RoadPicture.Split, 1.2f, 3.6f), (RoadPicture.Split, 1.2f, 2.8f), (RoadPicture.Cover, 0.64f, 0.64f), (RoadPicture.Skids, 1.75f, 16), (RoadPicture.Skids, 1.75f, 13), (RoadPicture.Skids, 1.75f, 15)];
        foreach (var (i, (picture, wide, length)) in marks.Index())
        {
            float from = (i * 0.62f + 0.1f * own.NextSingle()) * MathF.Tau, away = lane + 2.2f * (own.NextSingle() - 0.5f);
            int pieces = (int)MathF.Ceiling(length / 1.3f);
            Facing look = new(Matter.Lattice, Facing.Rgb(picture == RoadPicture.Mended ? 0xCFCFCF : 0xFFFFFF), P3: 1);
            for (int k = 0; k < pieces; k++)
            {
                float near = 1 - k / (float)pieces, far = 1 - (k + 1f) / pieces;
                site.Detail.Quad(On(0, near), On(1, near), On(1, far), On(0, far), look,
                    CutoutSheet.At(picture, 0, near), CutoutSheet.At(picture, 1, near), CutoutSheet.At(picture, 1, far), CutoutSheet.At(picture, 0, far));
            }

            Vector3 On(float x, float y)
            {
                var (sin, cos) = MathF.SinCos(from + length * (1 - y) / away);
                return site.Mesh.On(middle + (away + wide * (x - 0.5f)) * new Vector2(cos, sin), Above);
            }
        }
    }

    void Island(Vector2 middle)
    {
        const float radius = 7;
        Arc(middle, radius, 0, MathF.Tau, 0.18f);
        Vector2 along = new(0.8f, 0.6f), across = new(-along.Y, along.X);
        for (float x = -radius + 1; x < radius; x += 1.5f)
        {
            float half = MathF.Sqrt(radius * radius - x * x) - 0.3f;
            Stroke(middle + across * x - along * half, middle + across * x + along * half, 0.35f);
        }
    }
}
