using System.Numerics;

namespace Quarv;

/// <summary>
/// The part of a road between two junctions, where nothing crosses it. Places on it are metres along and metres to the right of its middle.
/// </summary>
/// <param name="Along">Where on the edge's own line it begins.</param>
public sealed record Strip(Edge Edge, Vector2[] Path, float Along, Control Start, Control End)
{
    /// <summary>Metres over which a road grows as wide as the wider one that it goes on as.</summary>
    const float Widens = 60;

    const float MoundReach = 9, MoundHeight = 1.15f;

    public float HalfWidth { get; } = RoadSizes.HalfWidth(Edge);
    public float Length { get; } = Lines.Length(Path);

    /// <summary>Where a bridge stands over water, measured along the strip; empty for roads on the ground.</summary>
    public (float From, float To) Span { get; init; }

    /// <summary>Height of the land at both ends of a bridge; it leads level from the one to the other.</summary>
    public (float From, float To) Banks { get; init; }

    /// <summary>How much wider it is on both sides at its ends.</summary>
    public (float Start, float End) Flares { get; init; }

    public float FlareAt(float along) => Flares == default ? 0 : Flares.Start * Smooth(1 - along / Widens) + Flares.End * Smooth(1 - (Length - along) / Widens);

    /// <summary>Where mounds of earth lie across a track, in metres along it.</summary>
    public float[] Mounds { get; init; } = [];

    /// <summary>Whether other roads only merge here, so that lines and the planted middle run on.</summary>
    public bool RunsOnAtStart { get; init; }
    public bool RunsOnAtEnd { get; init; }

    /// <summary>Where people cross it, and cars wait before them.</summary>
    public bool CrossingAtStart { get; init; }
    public bool CrossingAtEnd { get; init; }

    public bool IsOneWay => Edge.LanesBack == 0;
    public bool Parking => Edge.Kind == RoadKind.Street && Edge.Over == Over.Ground;

    /// <summary>A point beside the middle line, and the direction of travel there. Positive is right.</summary>
    public (Vector2 Position, Vector2 Forward) At(float along, float right)
    {
        var (p, forward) = Lines.At(Path, along);
        return (p + right * new Vector2(forward.Y, -forward.X), forward);
    }

    /// <summary>The direction of travel as an angle, in radians.</summary>
    public float Heading(float along)
    {
        var forward = Lines.At(Path, along).Forward;
        return MathF.Atan2(forward.X, forward.Y);
    }

    /// <summary>Middle of a lane, counted from the middle of the road; way 1 drives along the strip, -1 against it.</summary>
    public float Lane(int number, int way) => Edge.LanesBack == 0
        ? (number + 0.5f - Edge.LanesForth / 2f) * RoadSizes.Lane(Edge.Kind)
        : way * (RoadSizes.Median(Edge) + RoadSizes.Lane(Edge.Kind) * (number + 0.5f));

    public int Lanes(int way) => way > 0 ? Edge.LanesForth : Edge.LanesBack;

    /// <summary>Height of the road over ground that lies so high.</summary>
    public float Height(float along, float ground) => Rise(along) + (Edge.Over == Over.Bridge && along > Span.From && along < Span.To
        ? float.Lerp(Banks.From, Banks.To, (along - Span.From) / (Span.To - Span.From)) : ground);

    /// <summary>How high its arch, its deck or a mound stands above what lies below.</summary>
    public float Rise(float along)
    {
        var (from, to) = Span;
        foreach (float mound in Mounds)
            if (MathF.Abs(along - mound) < MoundReach) return MoundHeight * Smooth(1 - MathF.Abs(along - mound) / MoundReach);
        if (along <= from || along >= to) return 0;
        if (Edge.Over.Level() is not 0 and var way) return way * RoadSizes.DeckHeight * Smooth(MathF.Min(along, to - along) / MathF.Min(RoadSizes.Ramp, to * 0.42f));
        float s = MathF.Sin(MathF.PI * (along - from) / (to - from));
        // Short ones are flat, so that nobody takes off; so is what hangs on cables, or from the road before it the deck would look like a ramp.
        return (to - from) switch { > RoadSizes.Suspended => 2, > RoadSizes.LongSpan => 7, var span => MathF.Min(2.6f, 0.03f * span) } * s * s;
    }

    /// <summary>Whether the land goes on over it.</summary>
    public bool IsBuried(float along) => Edge.Over == Over.Tunnel && Rise(along) < -RoadSizes.TunnelDepth;

    // Each piece of road is itself, whatever its numbers.
    public bool Equals(Strip? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    static float Smooth(float t) { t = Math.Clamp(t, 0, 1); return t * t * (3 - 2 * t); }
}
