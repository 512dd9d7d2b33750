using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>The shapes of one figure for near and far. They are made beside the game when first wanted.</summary>
public sealed class FigureForm(string name, Func<FigureDetail, List<FigurePart>> build)
{
    Task<Shape>? middle, light, far;

    /// <summary>They are large, and stay only as long as somebody is seen so.</summary>
    readonly MadeOnce<FigureDetail, Shape> seenFromNear = new(detail => Load(name, detail == FigureDetail.Close ? "close" : "near", detail, build), Count);

    /// <summary>For whoever is looked at from an arm's length: menus and portraits.</summary>
    public Task<Shape> Close => seenFromNear[FigureDetail.Close];
    public Task<Shape> Near => seenFromNear[FigureDetail.Near];
    public Task<Shape> Middle => middle ??= Make("middle", FigureDetail.Middle);
    public Task<Shape> Light => light ??= Make("light", FigureDetail.Light);

    /// <summary>For many who are seen at once from across a street.</summary>
    public Task<Shape> Far => far ??= Make("far", FigureDetail.Far);

    /// <summary>Makes what the cache lacks, without keeping it in memory.</summary>
    public void Prepare()
    {
        foreach (var (kind, detail) in (ReadOnlySpan<(string, FigureDetail)>)[("light", FigureDetail.Light), ("middle", FigureDetail.Middle), ("near", FigureDetail.Near)])
            if (!ShapeCache.HasPerson($"{name}-{kind}")) Make(kind, detail).Wait();
    }

    /// <summary>How many are being made.</summary>
    public static int Making => making;

    static int making;

    Task<Shape> Make(string kind, FigureDetail detail) => Count(() => Load(name, kind, detail, build));

    static Shape Load(string name, string kind, FigureDetail detail, Func<FigureDetail, List<FigurePart>> build) =>
        ShapeCache.Load($"{name}-{kind}", () => ToShape(build(detail)));

    static Task<Shape> Count(Func<Shape> make)
    {
        Interlocked.Increment(ref making);
        return Workshop.Run(() =>
        {
            try { return make(); }
            finally { Interlocked.Decrement(ref making); }
        });
    }

    /// <summary>Joints travel as parameters and their shares as colours, the shade beside the number of the part.</summary>
    static Shape ToShape(List<FigurePart> parts) => Shape.Of(
        parts.SelectMany((part, i) => part.Patch.Points.Select(point => (point.Position, point.Normal, Dark: point.Chart.X, Part: i))),
        corner =>
        {
            var weights = parts[corner.Part].Weigh(corner.Position);
            // The shares must add up to one exactly, or the corner is drawn towards the ground.
            int y = Share(weights.Shares.Y), z = Share(weights.Shares.Z), w = Share(weights.Shares.W);
            return new() { Position = corner.Position, Normal = corner.Normal, Texture = new((int)parts[corner.Part].Slot, corner.Dark),
                Parameters = weights.Joints, Colour = new Color(255 - y - z - w, y, z, w) };
        });

    static int Share(float share) => (int)MathF.Round(share * 255);
}
