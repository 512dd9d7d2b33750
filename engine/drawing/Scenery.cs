namespace Quarv.Engine;

/// Colours of a picture, four bytes a point, made by code before there is a window.
public sealed record Pixels(byte[] Rgba, int Width, int Height);

/// What the world's generator hands to drawing: merged pieces, lamps, the light they bake onto the ground, and the sheet of facades and signs.
public sealed record SceneryModel(IReadOnlyList<Chunk> Chunks, IReadOnlyList<Lamp> Lamps, Pixels GroundLight, Pixels Facades);

/// Shows standing scenery while its object is shown.
public sealed class Scenery(SceneryModel model) : Component
{
    public SceneryModel Model => model;
}
