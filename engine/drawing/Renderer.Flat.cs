using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

sealed partial class Renderer
{
    readonly Texture2D soft = SoftBox();

    /// What lies on the ground: dark patches under things, and marks.
    void DrawFlat()
    {
        Rlgl.SetTexture(soft.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (var blot in Blot.Shown)
        {
            var pose = blot.Object.DrawnPose.ToMatrix();
            Rlgl.Color4ub(4, 5, 8, (byte)(255 * blot.Dark));
            foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(0, 0), (1, 0), (1, 1), (0, 1)])
                Put(Vector3.Transform(new((u * 2 - 1) * blot.Wide, blot.Height + 0.025f, blot.Back + (blot.Front - blot.Back) * v), pose), u, v);
        }
        Rlgl.End();
        Rlgl.SetTexture(white.Id);
        foreach (var marks in GroundMarks.Shown) DrawMarks(marks);
        Rlgl.SetTexture(0);
    }

    static void DrawMarks(GroundMarks marks)
    {
        int oldest = Math.Max(marks.Newest - marks.Marks.Length + 1, 0);
        if (marks.Newest < 1) return;
        Rlgl.Begin(DrawMode.Quads);
        for (int i = oldest; i <= marks.Newest; i++)
        {
            var to = marks.At(i);
            if (!marks.Holds(to.Last)) continue;
            var from = marks.At(to.Last);
            Rlgl.Color4ub(from.Colour.R, from.Colour.G, from.Colour.B, from.Colour.A);
            Put(from.Left, 0, 0); Put(from.Right, 0, 0);
            Rlgl.Color4ub(to.Colour.R, to.Colour.G, to.Colour.B, to.Colour.A);
            Put(to.Right, 0, 0); Put(to.Left, 0, 0);
        }
        Rlgl.End();
    }

    static void Put(Vector3 place, float u, float v)
    {
        Rlgl.TexCoord2f(u, v);
        Rlgl.Vertex3f(place.X, place.Y, place.Z);
    }

    static Texture2D SoftBox()
    {
        const int size = 64;
        var rgba = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            float u = MathF.Abs(i % size - 31.5f) / 32, v = MathF.Abs(i / size - 31.5f) / 32;
            float inside = Math.Clamp((1 - u) / 0.38f, 0, 1) * Math.Clamp((1 - v) / 0.22f, 0, 1);
            rgba.AsSpan(i * 4, 3).Fill(255);
            rgba[i * 4 + 3] = (byte)(255 * inside * inside * (3 - 2 * inside));
        }
        return Textures.Load(rgba, size, size, TextureWrap.Clamp);
    }
}
