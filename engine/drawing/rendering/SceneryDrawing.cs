using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// What one scenery has on the graphics card.
sealed class SceneryDrawing : IDisposable
{
    internal sealed class Piece(Chunk chunk)
    {
        public Chunk Chunk => chunk;
        public Shape Shape { get; } = new(chunk.Vertices, chunk.Indexes);

        /// From the eye to where it begins.
        public float Away { get; set; }
    }

    /// From straight above, small things are drawn this far round.
    const float FlatReach = 90;

    readonly Horizon horizon;

    public SceneryModel Model { get; }
    public Piece[] Pieces { get; }
    public uint Facades { get; }
    public uint Cutouts { get; }
    public uint GroundLight { get; }

    public CopyDrawing Copies { get; }

    /// Pieces in view, from near to far.
    public List<Piece> Seen { get; } = [];

    public SceneryDrawing(SceneryModel model)
    {
        Model = model;
        horizon = new(model.Chunks);
        Facades = Textures.Load(model.Facades, TextureWrap.Clamp).Id;
        Cutouts = Textures.Load(model.Cutouts ?? new([255, 255, 255, 255], 1, 1), TextureWrap.Clamp).Id;
        GroundLight = Textures.Load(model.GroundLight, TextureWrap.Clamp).Id;
        Pieces = [.. model.Chunks.Select(chunk => new Piece(chunk))];
        Copies = new(model.Copies);
    }

    public void Look(in Lens lens, float detail)
    {
        Seen.Clear();
        var eye = lens.Sight.Eye;
        bool flat = lens.FlatHalf is not null;
        // Sight reaches farther from above.
        float stretch = (1 + MathF.Max(eye.Y - 25, 0) / 12) * detail;
        if (flat) Copies.Around(eye with { Y = 0 }, FlatReach, 0);
        else
        {
            horizon.LookFrom(eye);
            Copies.Look(lens, stretch, horizon);
        }
        foreach (var piece in Pieces)
        {
            float away = flat ? 0 : Vector3.Distance(piece.Chunk.Centre, eye with { Y = 0 }) / stretch;
            if (away < piece.Chunk.From || away >= piece.Chunk.To || !lens.Sees(piece.Shape.Centre, piece.Shape.Radius)) continue;
            if (!flat && horizon.Hides(piece.Shape.Low, piece.Shape.High)) continue;
            piece.Away = Vector3.Distance(piece.Shape.Centre, eye) - piece.Shape.Radius;
            Seen.Add(piece);
        }
        // Near before far, so that hidden points are never shaded.
        Seen.Sort(static (a, b) => a.Away.CompareTo(b.Away));
    }

    public void Dispose()
    {
        foreach (uint picture in (ReadOnlySpan<uint>)[Facades, Cutouts, GroundLight]) Rlgl.UnloadTexture(picture);
        foreach (var piece in Pieces) piece.Shape.Unload();
        Copies.Unload();
    }
}
