using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Bench;

/// <summary>
/// What the game shows of a street, in a bare loop: the same meshes with the same shaders and passes, but nothing is looked for, sorted or chosen
/// any more.
/// </summary>
sealed class BareStreet
{
    readonly Renderer game = WorldPicture.Renderer!;
    readonly RenderTarget target;
    readonly Camera camera;
    readonly Lens lens;
    readonly List<(Brush Brush, Shape Shape, Matrix4x4[] Copies, bool Thin)> town = [];
    readonly Thing[] things;

    public int Draws => town.Count + things.Length;
    public int Triangles => town.Sum(part => part.Shape.Triangles * Math.Max(part.Copies.Length, 1)) + things.Sum(thing => thing.Shape.Triangles);

    /// <param name="walls">In place of the game's brush for them.</param>
    public BareStreet(Camera camera, int width, int height, Brush? walls = null)
    {
        (this.camera, target) = (camera, new(width, height));
        lens = new(camera.Sight, (float)width / height, camera.Near, Horizon.Farthest);
        game.Gather(lens, camera);
        things = [.. game.Solids];
        foreach (var scenery in game.Sceneries)
        {
            scenery.Look(lens, Effort.Of(WorldPicture.Quality, false).Detail);
            for (var matter = Matter.Plain; matter <= Matter.Leaves; matter++)
            {
                bool thin = matter == Matter.Leaves;
                foreach (var piece in scenery.Seen)
                    if (piece.Chunk.Matter == matter)
                        town.Add((matter == Matter.Cell && walls is not null ? walls : game.Paint[piece], piece.Shape, [], thin));
                foreach (var batch in scenery.Copies.Batches)
                    if (batch.Part.Matter == matter && batch.Count > 0)
                        town.Add((game.Paint.Copies(matter), batch.Part.Shape, batch.Copies[..batch.Count], thin));
            }
        }
    }

    public void Draw()
    {
        var negative = game.DarkRoom.NegativeOf(target.Width, target.Height);
        Renderer.Begin();
        game.DrawMoving(lens.Sight);
        Renderer.Onto(negative.Whole, target.Width, target.Height, lens);
        foreach (ref readonly var thing in things.AsSpan()) game.Draw(thing);
        foreach (var (brush, shape, copies, thin) in town)
        {
            if (thin) Rlgl.DisableBackfaceCulling();
            if (copies.Length == 0) brush.Draw(shape);
            else brush.Draw<Matrix4x4>(shape, copies);
        }
        Rlgl.EnableBackfaceCulling();
        game.DrawSky(lens);
        game.Finish(lens, camera, negative, target.Made);
        Renderer.End();
        BareThings.Seen(target.Made);
    }
}
