/*
 * Builds wheels that roll along z, so their axles lie along x. Bogie turns its wheels from lathe
 * profiles and hangs them in a frame, while Wheel sets tyre and faces together corner by corner.
 * Both only add shapes to the pen they are given and keep nothing between calls.
 */
using System.Numerics;

namespace Quarv.Content;

static class WheelPen
{
    /// <summary>Two pairs of flanged wheels under a frame, as railway cars have them at both ends; they roll along z.</summary>
    /// <param name="corners">Of each wheel; from afar few are enough.</param>
    public static void Bogie(this PropPen pen, float z, float between, Facing frame, Facing steel, int corners)
    {
        const float radius = 0.46f, tread = 0.34f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.98f, 0.66f, z, 0.1f, 0.16f, between + 0.5f, frame, bottom: true);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            {
                // The hub sits one radius up, so the rim touches y = 0.
                Vector3 hub = new(side * 0.78f, radius, z + end * between / 2);
                // The axis points outwards on either side, so one profile serves both. It begins
                // where the steel one ends, and its tip at 0.78 + 0.14 = 0.92 stays just short of
                // the beam, whose inner face is at 0.93.
                pen.Lathe(hub, side * Vector3.UnitX, corners, frame, (tread, 0.06f), (0.1f, 0.03f), (0.08f, 0.14f), (0.01f, 0.14f));
                pen.Lathe(hub, side * Vector3.UnitX, corners, steel, (radius, -0.07f), (radius, 0.05f), (tread, 0.06f));
            }
        }
        pen.Box(0, 0.5f, z, 1.5f, 0.4f, 0.6f, frame, bottom: true);
    }

    /// <summary>A wheel that rolls along z.</summary>
    public static void Wheel(this PropPen pen, Vector3 hub, float radius, float width, Facing tyre, Facing side)
    {
        const int corners = 12;
        for (int i = 0; i < corners; i++)
        {
            // k may reach 12, a full turn, which lands on corner 0 again and closes the ring.
            Vector3 At(int k, float x, float r) => hub + new Vector3(x, r * MathF.Cos(k * MathF.Tau / corners), r * MathF.Sin(k * MathF.Tau / corners));
            pen.Quad(At(i, width / 2, radius), At(i, -width / 2, radius), At(i + 1, -width / 2, radius), At(i + 1, width / 2, radius), tyre);
            foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            {
                // The two faces look opposite ways, so the corners swap at negative x to keep the
                // winding outwards.
                int a = x > 0 ? i : i + 1, b = x > 0 ? i + 1 : i;
                pen.Quad(At(a, x * width / 2, radius), At(b, x * width / 2, radius), At(b, x * width / 2, radius * 0.78f), At(a, x * width / 2, radius * 0.78f), tyre);
                pen.Triangle(At(a, x * width / 2, radius * 0.78f), At(b, x * width / 2, radius * 0.78f), hub + new Vector3(x * width / 2, 0, 0), side);
            }
        }
    }
}
