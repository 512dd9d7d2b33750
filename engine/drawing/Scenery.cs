using System.Numerics;

namespace Quarv.Engine;

/// What the world's generator hands to drawing: merged pieces, the sheet of facades and signs, and a picture from above,
/// round the origin, of the light that lamps throw and of how near houses stand.
/// <param name="Chunks">Those that always stand.</param>
/// <param name="Size">Of the built land; beyond it the ground turns into woods.</param>
public sealed record SceneryModel(IReadOnlyList<Chunk> Chunks, Supply<Pixels> GroundLight, Supply<Pixels> Facades, Vector2 Size)
{
    /// Metres to the point of the picture from above.
    public const float GroundStep = 2;

    /// Land that stands in a simple form until somebody comes near.
    public IReadOnlyList<Tile> Tiles { get; init; } = [];

    /// Pictures with holes, for leaves and railings.
    public Supply<Pixels>? Cutouts { get; init; }

    /// What stands at many places; a picture follows when one of them changes.
    public Copy[] Copies { get; init; } = [];
}

/// A square of land with all that stands on it.
/// <param name="Simple">Without what nobody can make out from afar.</param>
/// <param name="Full">Called beside the game.</param>
public sealed record Tile(Vector2 Low, Vector2 High, Supply<IReadOnlyList<Chunk>> Simple, Func<IReadOnlyList<Chunk>> Full);

/// Shows standing scenery while its object is shown.
public sealed class Scenery(SceneryModel model) : ShownComponent<Scenery>
{
    public SceneryModel Model => model;
}
