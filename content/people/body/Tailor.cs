using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A form still to be turned into triangles. Fine is the share of the usual cell size; it suits small or detailed forms.</summary>
public sealed record BodyPiece(BodySlot Slot, Func<Vector3, float> Field, Vector3 Low, Vector3 High, Func<Vector3, Weights> Weigh, float Fine = 1)
{
    /// <summary>Tells pieces of one body apart.</summary>
    public string Name { get; init; } = "";

    /// <summary>What lies under it is left out. A beard ends at once behind the jaw, and from afar one would look through the neck there.</summary>
    public bool Covers { get; init; } = true;

    /// <summary>Which way a point seems to look, where light would draw every small dent as a smudge.</summary>
    public Func<SurfacePoint, Vector3>? Lit { get; init; }

    /// <summary>Shade that it throws on itself.</summary>
    public Func<SurfacePoint, float>? Under { get; init; }

    /// <summary>What throws shade between its own fingers, where it is skin.</summary>
    public Func<Vector3, float>? Narrow { get; init; }

    /// <summary>Its triangles, if they were laid by hand; it covers nothing.</summary>
    public Func<Patch>? Laid { get; init; }
}

/// <summary>How fine a figure is made, in metres: the size of a cell and how far thinning may leave the form.</summary>
public sealed record FigureDetail(float Cell, float Error)
{
    /// <summary>Close is for menus and portraits, near for the player, middle for who stands across the street, light for crowds, far for those who stand still.</summary>
    public static readonly FigureDetail Close = new(0.010f, 0.0022f), Near = new(0.013f, 0.006f), Middle = new(0.024f, 0.055f), Light = new(0.034f, 0.080f), Far = new(0.036f, 0.30f);

    /// <summary>Fingers and small folds only pay off near the eye.</summary>
    public bool Fine => Cell < 0.02f;

    /// <summary>From across the street one still sees that there are some.</summary>
    public bool HasFingers => Cell < 0.03f;
}

/// <summary>Turns forms into thinned parts and leaves out what others cover.</summary>
public static class Tailor
{
    const float Covered = -0.0045f;

    /// <param name="sewn">Keeps whole pieces, so that a change of clothes costs only the new one. They are cut after they were thinned,
    /// which leaves a few triangles more.</param>
    public static List<FigurePart> Make(IReadOnlyList<BodyPiece> pieces, FigureDetail detail,
        ConcurrentDictionary<(string, FigureDetail), Lazy<Patch>>? sewn = null)
    {
        var made = new FigurePart[pieces.Count];
        Workshop.For(pieces.Count, i =>
        {
            var piece = pieces[i];
            var patch = sewn is null ? Thin(Cut(Sew(piece, detail), piece, pieces, detail), piece, detail)
                : Cut(sewn.GetOrAdd((piece.Name, detail), _ => new(() => Thin(Sew(piece, detail), piece, detail))).Value, piece, pieces, detail);
            made[i] = new(piece.Slot, Loose(patch, piece.Slot, detail), piece.Weigh) { Lit = piece.Lit, Under = piece.Under, Narrow = piece.Narrow };
        });
        return [.. made.Where(p => p.Patch.Triangles > 0)];
    }

    /// <summary>Coarse skin would come through coarse cloth, so that stands off a little.</summary>
    static Patch Loose(Patch patch, BodySlot slot, FigureDetail detail)
    {
        float off = 0.5f * (detail.Cell - FigureDetail.Near.Cell);
        return off > 0 && slot is (BodySlot.Top or BodySlot.Trim or BodySlot.Under or BodySlot.Legs or BodySlot.Collar)
            ? patch.Map(point => point with { Position = point.Position + off * point.Normal }) : patch;
    }

    static Patch Sew(BodyPiece piece, FigureDetail detail) => piece.Laid is { } laid ? laid() :
        SurfaceNet.Build(piece.Field, piece.Low, piece.High, detail.Cell * piece.Fine, detail.Fine);

    static Patch Thin(Patch patch, BodyPiece piece, FigureDetail detail) => piece.Laid is not null ? patch : Simplifier.Thin([patch], 60, detail.Error * piece.Fine)[0];

    /// <summary>Without what others cover.</summary>
    static Patch Cut(Patch full, BodyPiece piece, IReadOnlyList<BodyPiece> all, FigureDetail detail)
    {
        // The coarser skin and tight clothes are, the more they cross each other.
        float skin = piece.Slot == BodySlot.Skin ? 0.4f * (detail.Cell - FigureDetail.Close.Cell) : 0;
        bool Hides(BodyPiece other, in SurfacePoint point)
        {
            var p = point.Position;
            return Vector3.Clamp(p, other.Low, other.High) == p && other.Field(p) < Covered + (other.Slot == BodySlot.Skin ? 0 : skin);
        }
        // What covers a face turns with it, and collars would show holes.
        bool Stays(BodyPiece other) => other.Slot == BodySlot.Mask && piece.Slot is BodySlot.Top or BodySlot.Trim or BodySlot.Under or BodySlot.Collar;
        var seen = new Patch();
        for (int k = 0; k < full.Points.Count; k += 3)
        {
            var (a, b, c) = (full.Points[k], full.Points[k + 1], full.Points[k + 2]);
            if (!all.Any(other => other != piece && other.Covers && !Stays(other) && Hides(other, a) && Hides(other, b) && Hides(other, c))) seen.Add(a, b, c);
        }
        return seen;
    }
}
