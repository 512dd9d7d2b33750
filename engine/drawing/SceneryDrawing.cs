using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// What one scenery has on the graphics card.
sealed class SceneryDrawing : IDisposable
{
    internal sealed record Piece(Shape Shape, Chunk Chunk)
    {
        public bool IsSeen(in Sight sight, float aspect, float detail)
        {
            float away = Away(Chunk.Centre, sight, detail);
            return away >= Chunk.From && away < Chunk.To && sight.Sees(Shape.Centre, Shape.Radius, aspect);
        }
    }

    /// From straight above, small things are drawn this far round.
    const float FlatReach = 90;

    readonly List<Piece> pieces = [];
    readonly Horizon horizon;

    public SceneryModel Model { get; }
    public IReadOnlyList<Piece> Pieces => pieces;
    public Texture2D Facades { get; }
    public Texture2D Cutouts { get; }
    public Texture2D GroundLight { get; }

    public CopyDrawing Copies { get; }

    /// Pieces in view, from near to far.
    public List<Piece> Seen { get; } = [];

    public SceneryDrawing(SceneryModel model)
    {
        Model = model;
        horizon = new(model.Chunks);
        Facades = Textures.Load(model.Facades, TextureWrap.Clamp);
        Cutouts = Textures.Load(model.Cutouts ?? new([255, 255, 255, 255], 1, 1), TextureWrap.Clamp);
        GroundLight = Textures.Load(model.GroundLight, TextureWrap.Clamp);
        foreach (var chunk in model.Chunks)
            pieces.Add(new(new(chunk.Vertices, chunk.Indexes), chunk));
        Copies = new(model.Copies);
    }

    /// Sight reaches farther from above.
    static float Away(Vector3 centre, in Sight sight, float detail) => Vector3.Distance(centre, sight.Eye with { Y = 0 }) / Stretch(sight, detail);

    static float Stretch(in Sight sight, float detail) => (1 + MathF.Max(sight.Eye.Y - 25, 0) / 12) * detail;

    public void Look(Sight sight, float aspect, float detail, bool flat)
    {
        Seen.Clear();
        if (!flat) horizon.LookFrom(sight.Eye);
        if (flat) Copies.Around(sight.Eye with { Y = 0 }, FlatReach, 0); else Copies.Look(sight, aspect, Stretch(sight, detail), horizon);
        foreach (var piece in pieces)
            if (flat ? piece.Chunk.From == 0 : piece.IsSeen(sight, aspect, detail) && !horizon.Hides(piece.Shape.Low, piece.Shape.High)) Seen.Add(piece);
        // Near before far, so that hidden points are never shaded.
        var eye = sight.Eye;
        Seen.Sort((a, b) => (Vector3.Distance(a.Shape.Centre, eye) - a.Shape.Radius).CompareTo(Vector3.Distance(b.Shape.Centre, eye) - b.Shape.Radius));
    }

    public void Dispose()
    {
        Raylib.UnloadTexture(Facades);
        Raylib.UnloadTexture(Cutouts);
        Raylib.UnloadTexture(GroundLight);
        foreach (var piece in pieces) piece.Shape.Unload();
        Copies.Unload();
    }
}
