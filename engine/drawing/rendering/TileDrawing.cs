using System.Numerics;

namespace Quarv.Engine;

/// <summary>One tile of a scenery on the graphics card: in its simple form, or in full for as long as the eye is near.</summary>
sealed class TileDrawing
{
    readonly Tile tile;
    /// <summary>Metres from its edge. What the simple form lacks is smaller than a point of the picture from there.</summary>
    const float Near = 400, Left = 520;

    /// <summary>So near nobody may see how it changes.</summary>
    public static float AtOnce { get; set; } = 130;

    readonly Piece[] simple;
    Piece[]? full;
    Task<Piece[]>? coming;

    public TileDrawing(Tile tile, IReadOnlyList<Chunk> chunks)
    {
        this.tile = tile;
        simple = [.. chunks.Select(chunk => new Piece(chunk))];
        foreach (var piece in simple) piece.Shape.Settle();
    }

    public IReadOnlyList<Piece> Pieces => full ?? simple;
    public bool IsComing => coming is { IsCompleted: false };

    public float Away(Vector2 eye) => Vector2.Distance(eye, Vector2.Clamp(eye, tile.Low, tile.High));

    /// <summary>Whether its full form is wanted and nobody makes it yet.</summary>
    public bool Lacks(Vector2 eye) => coming is null && Away(eye) < Near;

    public void Begin() => coming ??= Task.Run(() => tile.Full().Select(chunk => new Piece(chunk, true)).ToArray());

    /// <summary>True if it has changed its form.</summary>
    public bool Follow(Vector2 eye)
    {
        float away = Away(eye);
        if (away > Left && coming is { IsCompleted: true })
        {
            if (full != simple) Free(full);
            (full, coming) = (null, null);
            return true;
        }
        if (full is not null || coming is null || !coming.IsCompleted && away > AtOnce) return false;
        try { full = coming.Result; }
        catch (AggregateException error)
        {
            Log.Error("A part of the scenery stays simple", error.InnerException!);
            full = simple;
            return false;
        }
        return true;
    }

    public void Dispose()
    {
        Free(simple);
        Free(full);
    }

    static void Free(Piece[]? pieces)
    {
        foreach (var piece in pieces ?? []) piece.Shape.Unload();
    }
}
