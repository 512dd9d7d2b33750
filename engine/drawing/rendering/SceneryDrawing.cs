using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A chunk of scenery with what the graphics card has of it.</summary>
/// <param name="once">Made anew whenever it is needed again.</param>
sealed class Piece(Chunk chunk, bool once = false)
{
    public Chunk Chunk => chunk;
    public Shape Shape { get; } = new(chunk.Vertices, chunk.Indexes) { IsDrawnOnce = once };

    /// <summary>Without any bare soil, which takes longer to draw.</summary>
    public bool IsGreen { get; } = chunk.Matter == Matter.Grass && chunk.Vertices.TrueForAll(static corner => corner.Texture.X <= 0)
        || chunk.Matter == Matter.Track && chunk.Vertices.TrueForAll(static corner => corner.Parameters.W < 64);

    /// <summary>Whether its asphalt holds tram rails or the bays of a car park, which take longer to draw.</summary>
    public bool HasInlays { get; } = chunk.Matter is Matter.Road or Matter.Asphalt && chunk.Vertices.Exists(corner => corner.Parameters.W >= (chunk.Matter == Matter.Road ? 1024 : 64));

    /// <summary>Whether it lies below and beyond all that stands on tiles, which hides most of it.</summary>
    public bool IsBedrock { get; init; }

    /// <summary>From the eye to where it begins.</summary>
    public float Away { get; set; }

    /// <summary>Where there is water in it, triangle by triangle: what lies round them all is mostly land.</summary>
    public (Vector3 Low, Vector3 High)[] Waters { get; } = chunk.Matter != Matter.Water ? [] : [.. chunk.Indexes.Chunk(3).Select(corners =>
    {
        Vector3 a = chunk.Vertices[corners[0]].Position, b = chunk.Vertices[corners[1]].Position, c = chunk.Vertices[corners[2]].Position;
        return (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
    })];
}

/// <summary>What one scenery has on the graphics card.</summary>
sealed class SceneryDrawing : IDisposable
{
    /// <summary>From straight above, small things are drawn this far round.</summary>
    const float FlatReach = 90;

    const int MostComing = 3;

    /// <summary>How high water stands in the picture, at a metre, from where one sees what it mirrors.</summary>
    const float ThinWater = 0.01f;

    /// <summary>Metres that the eye may move before tiles are looked at again.</summary>
    const float Step = 10;

    readonly Horizon horizon;
    readonly Piece[] always;
    readonly TileDrawing[] tiles;
    Vector2 followed = new(float.MaxValue);
    int coming;

    public SceneryModel Model { get; }

    /// <summary>All that stand now.</summary>
    public List<Piece> Pieces { get; } = [];
    public uint Facades { get; }
    public uint Cutouts { get; }
    public uint GroundLight { get; }

    /// <summary>Metres along a side of the picture from above.</summary>
    public float GroundSide { get; }

    public CopyDrawing Copies { get; }

    /// <summary>Share of the sky that houses leave open over an eye.</summary>
    public float OpenSky(Vector3 eye) => horizon.Open(eye);

    /// <summary>Pieces in view, from near to far.</summary>
    public List<Piece> Seen { get; } = [];

    public SceneryDrawing(SceneryModel model)
    {
        Model = model;
        Facades = Textures.Load(model.Facades.Take(), TextureWrap.Clamp).Id;
        Cutouts = Textures.Load(model.Cutouts?.Take() ?? new([255, 255, 255, 255], 1, 1), TextureWrap.Clamp).Id;
        var ground = Textures.Load(model.GroundLight.Take(), TextureWrap.Clamp, blends: false);
        (GroundLight, GroundSide) = (ground.Id, ground.Width * SceneryModel.GroundStep);
        always = [.. model.Chunks.Select(chunk => new Piece(chunk) { IsBedrock = true })];
        IReadOnlyList<Chunk>[] simple = [.. model.Tiles.Select(tile => tile.Simple.Take())];
        horizon = new(model.Chunks.Concat(simple.SelectMany(chunks => chunks)), model);
        tiles = [.. model.Tiles.Zip(simple, (tile, chunks) => new TileDrawing(tile, chunks))];
        Copies = new(model.Copies, model.Undergrowth);
        Gather();
        // What was needed to load a world is several times as large as the world, and goes back to the system before one sees it.
        SpareMemory.ReturnThrice();
    }

    /// <summary>Gives tiles near this place their full form, the nearest first, and takes it from those that were left.</summary>
    public void Follow(Vector3 eye)
    {
        var at = new Vector2(eye.X, eye.Z);
        if (coming == 0 && Vector2.Distance(at, followed) < Step) return;
        followed = at;
        coming = tiles.Count(static tile => tile.IsComing);
        foreach (var tile in tiles.Where(tile => tile.Lacks(at)).OrderBy(tile => tile.Away(at)))
            if (coming++ < MostComing || tile.Away(at) < TileDrawing.AtOnce) tile.Begin();
        bool changed = false;
        foreach (var tile in tiles) changed |= tile.Follow(at);
        if (changed) Gather();
    }

    void Gather()
    {
        Pieces.Clear();
        Pieces.AddRange(always);
        foreach (var tile in tiles) Pieces.AddRange(tile.Pieces);
    }

    /// <param name="least">How far a piece must reach above or below the eye, at a metre, to be worth it.</param>
    public void Look(in Lens lens, float detail, float least = 0)
    {
        Seen.Clear();
        var eye = lens.Sight.Eye;
        bool flat = lens.FlatHalf is not null;
        // Sight reaches farther from above.
        float stretch = (1 + MathF.Max(eye.Y - Model.Ground(new(eye.X, eye.Z)) - 25, 0) / 12) * detail;
        if (flat) Copies.Around(eye with { Y = 0 }, FlatReach, 0);
        else
        {
            horizon.LookFrom(eye);
            Copies.Look(lens, stretch, detail, horizon);
        }
        foreach (var piece in Pieces)
        {
            float away = flat ? 0 : Vector3.Distance(piece.Chunk.Centre, eye with { Y = 0 }) / stretch;
            if (away < piece.Chunk.From || away >= piece.Chunk.To || !lens.Sees(piece.Shape.Low, piece.Shape.High)) continue;
            if (!flat && horizon.Hides(piece.Shape.Low, piece.Shape.High)) continue;
            piece.Away = Vector3.Distance(piece.Shape.Centre, eye) - piece.Shape.Radius;
            if (!piece.IsBedrock && MathF.Max(piece.Shape.High.Y - eye.Y, eye.Y - piece.Shape.Low.Y) < piece.Away * least) continue;
            Seen.Add(piece);
        }
        // Near before far, so that hidden points are never shaded.
        Seen.Sort(static (a, b) => a.IsBedrock == b.IsBedrock ? a.Away.CompareTo(b.Away) : a.IsBedrock.CompareTo(b.IsBedrock));
    }

    /// <summary>Whether one may see more of water than a thin line: houses and land hide most of it from streets.</summary>
    public bool ShowsWater(in Lens lens)
    {
        var eye = lens.Sight.Eye;
        horizon.LookFrom(eye);
        foreach (var piece in Pieces)
            foreach (var (low, high) in piece.Waters)
                if (Vector3.Distance(eye, Vector3.Clamp(eye, low, high)) * ThinWater < eye.Y - high.Y && lens.Sees(low, high)
                    && !horizon.Hides(low, high, ThinWater)) return true;
        return false;
    }

    public void Dispose()
    {
        foreach (uint picture in (ReadOnlySpan<uint>)[Facades, Cutouts, GroundLight]) Rlgl.UnloadTexture(picture);
        foreach (var piece in always) piece.Shape.Unload();
        foreach (var tile in tiles) tile.Dispose();
        Copies.Unload();
        SpareMemory.ReturnThrice();
    }
}
