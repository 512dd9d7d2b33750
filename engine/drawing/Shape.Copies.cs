using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public sealed unsafe partial class Shape
{
    const uint PoseAt = 9;

    uint places;
    int room;

    /// With the current shader. The poses travel in a buffer of the shape's own, four vectors each.
    internal void DrawCopies(ReadOnlySpan<Matrix4x4> copies)
    {
        Rlgl.EnableVertexArray(Mesh.VaoId);
        if (copies.Length > room) Grow(copies.Length);
        fixed (Matrix4x4* first = copies) Rlgl.UpdateVertexBuffer(places, first, copies.Length * sizeof(Matrix4x4), 0);
        Rlgl.DrawVertexArrayElementsInstanced(0, order.Count, null, copies.Length);
        Rlgl.DisableVertexArray();
    }

    void Grow(int least)
    {
        if (places != 0) Rlgl.UnloadVertexBuffer(places);
        room = Math.Max(least, room * 2);
        places = Rlgl.LoadVertexBuffer(null, room * sizeof(Matrix4x4), true);
        for (uint i = 0; i < 4; i++)
        {
            Rlgl.SetVertexAttribute(PoseAt + i, 4, Rlgl.FLOAT, false, sizeof(Matrix4x4), (int)i * sizeof(Vector4));
            Rlgl.EnableVertexAttribute(PoseAt + i);
            Rlgl.SetVertexAttributeDivisor(PoseAt + i, 1);
        }
    }

    /// What a shape that stands once is drawn with: no pose, white.
    internal static void StandOnce()
    {
        ReadOnlySpan<Vector4> rows = [new(1, 0, 0, 1), new(0, 1, 0, 1), new(0, 0, 1, 1), default];
        const int vec4 = 3;
        fixed (Vector4* row = rows)
            for (int i = 0; i < 4; i++) Rlgl.SetVertexAttributeDefault((int)PoseAt + i, row + i, vec4, 4);
    }
}
