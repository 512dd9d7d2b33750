using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Cables, spokes and railings: from afar they are thinner than a point, and half clear.</summary>
sealed partial class Renderer
{
    readonly Brush threadDepth = new(Shaders.With(Shaders.ThreadCorners, "CASTS"), Shaders.Depth),
        threadCopyDepth = new(Shaders.With(Shaders.With(Shaders.ThreadCorners, "COPIES"), "CASTS"), Shaders.Depth);

    /// <param name="tall">Points from top to bottom of the picture.</param>
    void DrawThreads(in Lens lens, int tall)
    {
        if (lens.FlatHalf is not null) return;
        float point = 2 * lens.Reading.W / tall;
        Rlgl.DisableBackfaceCulling();
        // Lit windows behind a cable would glow through it.
        if (!effort.Plain) Blend(SourceAlpha, glow: LessAlpha);
        foreach (var part in sceneries) DrawCopies(part, Matter.Lattice, near: false);
        // Fog behind cables may not cover them.
        Rlgl.EnableDepthMask();
        paint.Threads.Set("point", point);
        paint.Copies(Matter.Thread).Set("point", point);
        foreach (var part in sceneries)
        {
            DrawPieces(part, Matter.Thread, near: false);
            DrawCopies(part, Matter.Thread, near: false);
        }
        Rlgl.DisableDepthMask();
        Blend(SourceAlpha);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>For the shadow of threads: they are turned to the sun, and wide enough for the points of the map.</summary>
    void AimThreads(ShadowMap map, Vector3 centre, float half)
    {
        const float off = 20000;
        foreach (var brush in (ReadOnlySpan<Brush>)[threadDepth, threadCopyDepth])
        {
            brush.Set("eye", centre + look.Sun * off);
            brush.Set("point", half / map.Size / off);
        }
    }
}
