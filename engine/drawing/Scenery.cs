using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// What the world's generator hands to drawing: merged pieces, the sheet of facades and signs, and a picture from above,
/// round the origin, of the light that lamps throw and of how near houses stand.
/// </summary>
/// <param name="Chunks">Those that always stand.</param>
/// <param name="Size">Of the built land; beyond it the ground turns into woods.</param>
public sealed record SceneryModel(IReadOnlyList<Chunk> Chunks, Supply<Pixels> GroundLight, Supply<Pixels> Facades, Vector2 Size)
{
    /// <summary>Metres to the point of the picture from above.</summary>
    public const float GroundStep = 2;

    /// <summary>Land that stands in a simple form until somebody comes near.</summary>
    public IReadOnlyList<Tile> Tiles { get; init; } = [];

    /// <summary>Pictures with holes, for leaves and railings.</summary>
    public Supply<Pixels>? Cutouts { get; init; }

    /// <summary>Height of the land below an eye: whoever stands high above it sees farther.</summary>
    public Func<Vector2, float> Ground { get; init; } = _ => 0;

    /// <summary>The same where it hides what lies behind it, and far below all things where it doesn't: on water, over tunnels.</summary>
    public Func<Vector2, float>? Land { get; init; }

    /// <summary>What stands at many places; a picture follows when one of them changes.</summary>
    public Copy[] Copies { get; init; } = [];

    public Undergrowth? Undergrowth { get; init; }
}

/// <summary>A square of land with all that stands on it.</summary>
/// <param name="Simple">Without what nobody can make out from afar.</param>
/// <param name="Full">Called beside the game.</param>
public sealed record Tile(Vector2 Low, Vector2 High, Supply<IReadOnlyList<Chunk>> Simple, Func<IReadOnlyList<Chunk>> Full);

/// <summary>Shows standing scenery while its object is shown.</summary>
public sealed class Scenery(SceneryModel model) : ShownComponent<Scenery>
{
    public SceneryModel Model => model;
}
