using System.Numerics;

namespace Quarv.Content;

static class WheelPen
{
    /// <summary>A wheel that rolls along z.</summary>
    public static void Wheel(this PropPen pen, Vector3 hub, float radius, float width, Facing tyre, Facing side)
    {
        const int corners = 12;
        for (int i = 0; i < corners; i++)
        {
            Vector3 At(int k, float x, float r) => hub + new Vector3(x, r * MathF.Cos(k * MathF.Tau / corners), r * MathF.Sin(k * MathF.Tau / corners));
            pen.Quad(At(i, width / 2, radius), At(i, -width / 2, radius), At(i + 1, -width / 2, radius), At(i + 1, width / 2, radius), tyre);
            foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            {
                int a = x > 0 ? i : i + 1, b = x > 0 ? i + 1 : i;
                pen.Quad(At(a, x * width / 2, radius), At(b, x * width / 2, radius), At(b, x * width / 2, radius * 0.78f), At(a, x * width / 2, radius * 0.78f), tyre);
                pen.Triangle(At(a, x * width / 2, radius * 0.78f), At(b, x * width / 2, radius * 0.78f), hub + new Vector3(x * width / 2, 0, 0), side);
            }
        }
    }
}
