using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class Cottage
{
    /// <summary>How far a roof hangs over: at the eaves, and at the gables.</summary>
    const float Eaves = 0.5f, Verge = 0.3f;

    static readonly Facing boards = Facing.Plain(0xB8A488);

    float Pitch => quarter.Style.Pitch;
    Facing Window => Facing.Picture(CellRow.Entrance, 6, wall, 0.45f, seed);

    void Roof()
    {
        // The ridge runs along the longer side.
        bool turned = deep > wide;
        float half = MathF.Max(deep, wide) / 2, across = MathF.Min(deep, wide) / 2, low = top - Eaves * Pitch, high = top + across * Pitch,
            ridge = hasGables ? half + Verge : half - across, end = hasGables ? ridge : half + Eaves;
        for (int side = turned ? 1 : 0; side < 4; side += 2)
        {
            Slope(side, end, across + Eaves, ridge, 0, low, high);
            if (hasGables) Gable(side + 1, across, half, high);
            else Slope(side + 1, across + Eaves, half + Eaves, 0, ridge, low, high);
        }
        if (!hasUpper && Pitch > 0.6f && !turned && (hasGables || wide > 10))
            foreach (float x in (float[])(wide > 10.5f ? [-0.22f * wide, 0.22f * wide] : [0])) Dormer(x, across);
        float along = MathF.Max(ridge - 0.6f, 0) * (seed < 0.5f ? -0.6f : 0.6f);
        site.Props.Add(HouseParts.Chimney, turned ? walls.At(0, high - 0.25f, along) : walls.At(along, high - 0.25f, 0), walls.Heading, 0.85f);
    }

    /// <summary>From the eaves, so far out and so wide to both sides, up to the ridge; below it boards.</summary>
    void Slope(int side, float half, float out_, float ridge, float ridgeOut, float low, float high)
    {
        const float board = 0.16f;
        var (pen, edge, under, _, _) = Face(side);
        float up = new Vector2(out_ - ridgeOut, high - low).Length() / 2;
        Vector3 a = new(-half, low, -out_), b = a with { X = half }, c = new(ridge, high, -ridgeOut), d = c with { X = -ridge }, down = new(0, board, 0);
        site.Mesh.Quad(At(a), At(b), At(c), At(d), tiles, default, new(half, 0), new((half + ridge) / 2, up), new((half - ridge) / 2, up));
        under.Quad(b, a, d, c, boards);
        edge.Quad(a - down, b - down, b, a, white);
        under.Quad(b - down, a - down, a, b, white);
        site.Props.Row(SnowCaps.Eaves, At(a), At(b), 5);

        Vector3 At(Vector3 p) => pen.At(p.X, p.Y, p.Z);
    }

    /// <summary>A wall under the ridge with a window for the attic, and boards along the slopes.</summary>
    void Gable(int side, float half, float out_, float high)
    {
        const float window = 0.55f;
        var (pen, edge, _, _, _) = Face(side);
        Vector3 peak = new(0, high, -out_), tip = peak with { Z = peak.Z - Verge }, down = new(0, 0.24f, 0);
        pen.Quad(new(-half, top, -out_), new(half, top, -out_), peak, peak, Facing.Picture(CellRow.Blank, 0, wall), default, Vector2.One);
        if (high > top + 2) Upright(edge, -window, window, top + 0.35f, top + 1.6f, -out_ - 0.03f, Window, new(0.29f, 0.27f), new(0.71f, 0.75f));
        Vector3 left = new(-half - Eaves, top - Eaves * Pitch, tip.Z), right = left with { X = -left.X };
        edge.Quad(left - down, tip - down, tip, left, white);
        edge.Quad(tip - down, right - down, right, tip, white);
    }

    void Dormer(float x, float across)
    {
        const float half = 0.75f, tall = 1.3f, peak = 0.5f, back = 0.7f, brim = 0.18f;
        float z = back - across, low = top + back * Pitch, high = low + tall;
        Upright(trim, x - half, x + half, low, high, z, Window, new(0.24f, 0.24f), new(0.76f, 0.78f));
        trim.Triangle(new(x - half, high, z), new(x + half, high, z), new(x, high + peak, z), white);
        Facing cheek = new(Matter.Plain, wall);
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 a = new(x + hand * half, low, z), b = a with { Y = high }, c = Meet(b),
                eave = new(x + hand * (half + brim), high - brim * peak / half, z - brim), ridge = new(x, high + peak, z - brim);
            if (hand < 0)
            {
                trim.Triangle(c, a, b, cheek);
                trim.Quad(Meet(eave), eave, ridge, Meet(ridge), tiles, default, new(1, 0.5f));
            }
            else
            {
                trim.Triangle(a, c, b, cheek);
                trim.Quad(eave, Meet(eave), Meet(ridge), ridge, tiles, default, new(1, 0.5f));
            }
        }

        // Straight back onto the roof.
        Vector3 Meet(Vector3 p) => p with { Z = (p.Y - top) / Pitch - across };
    }
}
