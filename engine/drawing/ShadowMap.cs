using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A depth picture of a square of the world as the sun sees it.</summary>
/// <param name="reach">How far the sun's eye stands off. Small things want a short reach: depth gets finer.</param>
public sealed unsafe class ShadowMap
{
    readonly int size;
    readonly float reach;
    readonly uint target, depth;

    public Matrix4x4 FromWorld { get; private set; }

    public ShadowMap(int size, float reach)
    {
        (this.size, this.reach) = (size, reach);
        target = Rlgl.LoadFramebuffer();
        depth = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.FramebufferAttach(target, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public void Draw(Vector3 centre, float half, Vector3 sun, Action draw)
    {
        var camera = new Sight(centre + sun * reach, centre);
        var view = camera.View;
        // Moving in whole points keeps the edges of shadows from crawling.
        float point = 2 * half / size;
        view.M14 = MathF.Round(view.M14 / point) * point;
        view.M24 = MathF.Round(view.M24 / point) * point;
        var projection = new Matrix4x4(1 / half, 0, 0, 0, 0, 1 / half, 0, 0, 0, 0, -1 / reach, -1, 0, 0, 0, 1);
        FromWorld = projection * view;

        Raylib.BeginTextureMode(new RenderTexture2D { Id = target, Texture = new Texture2D { Width = size, Height = size } });
        Rlgl.ClearScreenBuffers();
        Raylib.BeginMode3D(new Camera3D(camera.Eye, centre, Vector3.UnitY, 45, CameraProjection.Perspective));
        Rlgl.SetMatrixProjection(projection);
        Rlgl.SetMatrixModelView(view);
        draw();
        Raylib.EndMode3D();
        Raylib.EndTextureMode();
    }

    public void Bind(Brush brush, string name, string matrix, int slot)
    {
        Rlgl.EnableShader(brush.Shader.Id);
        Rlgl.SetUniform(brush.Find(name), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(depth);
        Rlgl.ActiveTextureSlot(0);
        brush.Set(matrix, FromWorld);
    }
}
