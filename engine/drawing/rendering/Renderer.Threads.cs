using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Cables, spokes and rails: from afar they are thinner than a point, and half clear.</summary>
sealed partial class Renderer
{
    readonly Brush threadDepth = new(Shaders.ThreadCorners, Shaders.Depth);

    /// <param name="tall">Points from top to bottom of the picture.</param>
    void DrawThreads(in Lens lens, int tall)
    {
        if (lens.FlatHalf is not null) return;
        float point = 2 * lens.Reading.W / tall;
        Rlgl.DisableBackfaceCulling();
        // Fog behind them may not cover them.
        Rlgl.EnableDepthMask();
        paint.Threads.Set("point", point);
        paint.ThreadCopies.Set("point", point);
        foreach (var part in sceneries)
        {
            foreach (var piece in part.Seen)
            {
                if (piece.Chunk.Matter != Matter.Thread) continue;
                paint.Threads.Draw(piece.Shape);
                Count(piece.Shape);
            }
            foreach (var batch in part.Copies.Batches)
            {
                if (batch.Part.Matter != Matter.Thread || batch.Count == 0) continue;
                paint.ThreadCopies.Draw<Matrix4x4>(batch.Part.Shape, batch.Copies.AsSpan(0, batch.Count));
                Count(batch.Part.Shape, batch.Count);
            }
        }
        Rlgl.DisableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Turned to the sun, and wide enough for the shadow's points.</summary>
    void CastThread(Piece piece, ShadowMap map, Vector3 centre, float half)
    {
        const float off = 20000;
        threadDepth.Set("eye", centre + look.Sun * off);
        threadDepth.Set("point", half / map.Size / off);
        Rlgl.DisableBackfaceCulling();
        threadDepth.Draw(piece.Shape);
    }
}
