using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public sealed partial class WorldView
{
    readonly List<(Matrix4x4 Pose, float Wide, float Front, float Back, float Dark)> blots = [];
    readonly Texture2D soft = SoftBox();

    /// <summary>The dark patch under a thing that stands on the ground; without it cars seem to float in the shade and at night.</summary>
    public void AddBlot(in Matrix4x4 pose, float wide, float front, float back, float dark = 0.88f) => blots.Add((pose, wide, front, back, dark));

    void DrawBlots()
    {
        Rlgl.SetTexture(soft.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (var (pose, wide, front, back, dark) in blots)
        {
            Rlgl.Color4ub(4, 5, 8, (byte)(255 * dark));
            foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(0, 0), (1, 0), (1, 1), (0, 1)])
            {
                var corner = Vector3.Transform(new((u * 2 - 1) * wide, 0.025f, back + (front - back) * v), pose);
                Rlgl.TexCoord2f(u, v);
                Rlgl.Vertex3f(corner.X, corner.Y, corner.Z);
            }
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    static Texture2D SoftBox()
    {
        const int size = 64;
        var image = Raylib.GenImageColor(size, size, Color.Blank);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                float u = MathF.Abs(x - 31.5f) / 32, v = MathF.Abs(y - 31.5f) / 32;
                float inside = Math.Clamp((1 - u) / 0.38f, 0, 1) * Math.Clamp((1 - v) / 0.22f, 0, 1);
                Raylib.ImageDrawPixel(ref image, x, y, new Color((byte)255, (byte)255, (byte)255, (byte)(255 * inside * inside * (3 - 2 * inside))));
            }
        var texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        return texture;
    }
}
