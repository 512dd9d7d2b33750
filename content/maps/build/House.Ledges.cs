using System.Numerics;

namespace Quarv.Content;

public sealed partial class House
{
    static readonly Facing Moulding = Facing.Plain(0xEDE6D8).OnWall;

    static (float Bottom, float Height, float Depth) SillLedge(float sill) => (sill - 0.14f, 0.28f, 0.22f);
    static (float Bottom, float Height, float Depth) EavesLedge(float top) => (top - 0.35f, 0.4f, 0.45f);

    /// <summary>Below the last floor.</summary>
    bool HasUpperLedge(int storeys) => storeys > 4 && style.Upper == CellRow.Stone;

    void Ledges(Vector2 a, Vector2 b, Vector2 outwards, int storeys)
    {
        int i = Array.IndexOf(outline, a), n = outline.Length;
        float? left = Turn(outline[(i + n - 1) % n], a, b, true), right = Turn(a, b, outline[(i + 2) % n], false);
        float sill = Ground + HouseStyle.GroundFloor, top = EavesOver(storeys);
        Ledge(SillLedge(sill));
        Ledge(EavesLedge(top));
        if (HasUpperLedge(storeys)) Ledge((top - style.FloorHeight - 0.1f, 0.2f, 0.25f));

        void Ledge((float Bottom, float Height, float Depth) shape)
        {
            var (bottom, height, depth) = shape;
            var s = Moulding;
            Vector2 along = Vector2.Normalize(b - a) * depth, c = a + outwards * depth - along * (left ?? 0), d = b + outwards * depth + along * (right ?? 0);
            detail.Wall(c, d, bottom, bottom + height, s);
            Slab(detail, c, d, b, a, bottom + height, s);
            // Its lower side slants down to the wall, as mouldings do: a level one, finer than the points of the picture, would be a row of dashes.
            float slant = MathF.Min(0.6f * depth, 0.16f);
            Vector3 low = CityMesh.Up(a, bottom - slant), lowEnd = CityMesh.Up(b, bottom - slant);
            detail.Quad(low, lowEnd, CityMesh.Up(d, bottom), CityMesh.Up(c, bottom), s);
            if (left == null)
            {
                detail.Wall(a, c, bottom, bottom + height, s);
                detail.Triangle(low, CityMesh.Up(c, bottom), CityMesh.Up(a, bottom), s);
            }
            if (right == null)
            {
                detail.Wall(d, b, bottom, bottom + height, s);
                detail.Triangle(CityMesh.Up(d, bottom), lowEnd, CityMesh.Up(b, bottom), s);
            }
        }
    }

    /// <summary>How far a ledge goes on to meet the one round the corner, in parts of its depth; nothing where it ends.</summary>
    float? Turn(Vector2 before, Vector2 corner, Vector2 after, bool isBefore) =>
        (isBefore ? HasLedges(before, corner) : HasLedges(corner, after)) ? Mitre(before, corner, after) : null;

    static float Mitre(Vector2 before, Vector2 corner, Vector2 after)
    {
        Vector2 from = Vector2.Normalize(corner - before), to = Vector2.Normalize(after - corner);
        return Math.Clamp((from.X * to.Y - from.Y * to.X) / MathF.Max(1 + Vector2.Dot(from, to), 0.1f), -1, 1.5f);
    }

    /// <summary>They lead from the street round every open side: seen from beside the house, they would be planks that somebody has stuck to its front.</summary>
    bool HasLedges(Vector2 a, Vector2 b)
    {
        if (StandsFree || IsFront(a, b)) return true;
        if (Meets(a, b)) return false;
        int at = Array.IndexOf(outline, a), n = outline.Length;
        foreach (int way in (ReadOnlySpan<int>)[1, n - 1])
            for (int k = 1, i = at; k < n; k++)
            {
                i = (i + way) % n;
                Vector2 from = outline[i], to = outline[(i + 1) % n];
                if (IsFront(from, to)) return true;
                if (Meets(from, to)) break;
            }
        return false;
    }
}
