using System.Numerics;

namespace Quarv.Engine;

/// What the world's generator hands to drawing: merged pieces, the sheet of facades and signs, and a picture from above,
/// a metre to the point round the origin, of the light that lamps throw and of how near houses stand.
/// <param name="Size">Of the built land; beyond it the ground turns into woods.</param>
public sealed record SceneryModel(IReadOnlyList<Chunk> Chunks, Pixels GroundLight, Pixels Facades, Vector2 Size)
{
    /// Pictures with holes, for leaves and railings.
    public Pixels? Cutouts { get; init; }

    /// What stands at many places; a picture follows when one of them changes.
    public Copy[] Copies { get; init; } = [];
}

/// Shows standing scenery while its object is shown.
public sealed class Scenery(SceneryModel model) : ShownComponent<Scenery>
{
    public SceneryModel Model => model;
}
