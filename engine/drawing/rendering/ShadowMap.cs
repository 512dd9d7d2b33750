using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A depth picture of a square of the world as the sun sees it.</summary>
/// <param name="reach">How far the sun's eye stands off. Small things want a short reach: depth gets finer.</param>
sealed class ShadowMap(float reach)
{
    uint target, depth;

    public int Size { get; private set; }
    public Matrix4x4 FromWorld { get; private set; }

    /// <summary>True if all that was drawn is gone.</summary>
    public bool Resize(int size)
    {
        if (size == Size) return false;
        if (target != 0) Rlgl.UnloadFramebuffer(target);
        Size = size;
        depth = CardDepth.Load(size);
        target = CardDepth.TargetOf(depth);
        return true;
    }

    /// <summary>What is drawn from now on is drawn here.</summary>
    public void Begin(Vector3 centre, float half, Vector3 sun)
    {
        var view = new Sight(centre + sun * reach, centre).View;
        // Moving in whole points keeps the edges of shadows from crawling.
        float point = 2 * half / Size;
        view.M14 = MathF.Round(view.M14 / point) * point;
        view.M24 = MathF.Round(view.M24 / point) * point;
        Brush.Lens = FromWorld = new Matrix4x4(1 / half, 0, 0, 0, 0, 1 / half, 0, 0, 0, 0, -1 / reach, -1, 0, 0, 0, 1) * view;
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
    }

    public void Bind(int slot) => Brush.Bind(slot, depth);
}
