using System.Numerics;

namespace Quarv.Content;

public sealed partial class House
{
    /// <summary>Metres of a side that only cuts a corner off.</summary>
    const float Chamfer = 7, FromCorner = 2.7f;

    /// <summary>Some houses between two streets wear something on their roof.</summary>
    void CrownCorner()
    {
        if (StandsFree || floors < 3 || Chance(0.29f) > 0.45f || Corner() is not { } corner) return;
        var (at, outwards) = corner;
        bool modern = style.Upper is CellRow.Modern or CellRow.Office, grand = style.Upper == CellRow.Stone;
        if (!modern && !grand && style.Upper != CellRow.Plaster) return;
        var kind = modern ? CornerParts.RoofSign : grand == Chance(0.83f) < 0.7f ? CornerParts.Dome : CornerParts.Clock;
        var foot = CityMesh.Up(at - outwards * FromCorner, Eaves + 0.6f);
        if (modern)
        {
            // So far back that all of the sign stands on the roof.
            var attic = style.Roof == Roof.Attic && Polygons.Inset(outline, 2.4f) is { } back && Clipper2Lib.Clipper.Area(Polygons.Path(back)) >= 40 ? back : null;
            var place = at - outwards * (attic is null ? 4.4f : 7.6f);
            if (!Lines.Encloses(attic ?? outline, place)) return;
            foot = CityMesh.Up(place, attic is null ? Eaves : Eaves + style.FloorHeight + 0.3f);
        }
        site.Props.Add(kind, foot, MathF.Atan2(-outwards.X, -outwards.Y), 1, wallColour,
            modern ? -1 - (int)(seed * 9973) % site.Signs.Shops : 0);
    }

    /// <summary>The first place where two fronts meet, and which way it looks.</summary>
    (Vector2 At, Vector2 Outwards)? Corner()
    {
        int n = outline.Length;
        for (int i = 0; i < n; i++)
        {
            var (a, b, before, after) = (outline[i], outline[(i + 1) % n], outline[(i + n - 1) % n], outline[(i + 2) % n]);
            if (!IsFront(before, a)) continue;
            bool cut = Vector2.Distance(a, b) < Chamfer;
            if (!IsFront(a, b) || cut && !IsFront(b, after)) continue;
            Vector2 left = Outwards(before, a), right = cut ? Outwards(b, after) : Outwards(a, b);
            if (Vector2.Dot(left, right) is > 0.5f or < -0.5f) continue;
            return (cut ? (a + b) / 2 : a, Vector2.Normalize(left + right));
        }
        return null;
    }

    static Vector2 Outwards(Vector2 a, Vector2 b) => Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X));

    /// <summary>Whether this side looks at a street.</summary>
    bool IsFront(Vector2 a, Vector2 b) => !block.Contains((a + b) / 2 + Outwards(a, b) * 0.4f);
}
