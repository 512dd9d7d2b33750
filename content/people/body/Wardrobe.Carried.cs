using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>What is worn over clothes.</summary>
public sealed partial class Wardrobe
{
    public IEnumerable<BodyPiece> Apron()
    {
        float hip = form.Hip, bib = float.Lerp(hip, form.Shoulder, 0.74f);
        // The bib lies on the chest and is narrower than what is tied round the waist.
        yield return Worn(BodySlot.Pack, p =>
        {
            float wide = float.Lerp(0.19f, 0.095f, Math.Clamp((p.Y - hip) / (bib - hip), 0, 1)) * size;
            return Both(form.Trunk(p, 0.026f * size, 0.7f, 0, 0.2f),
                MathF.Max(MathF.Max(p.Y - bib, hip - 0.01f * size - p.Y), MathF.Max(MathF.Abs(p.X) - wide, -p.Z)), 0.004f * size);
        }, hip - 0.02f, bib + 0.02f, 0.7f);
        yield return Worn(BodySlot.Pack, p =>
        {
            float down = Math.Clamp((hip + 0.02f * size - p.Y) / (0.42f * size), 0, 1), wide = (0.176f + 0.035f * down) * size * form.Shape.Hips;
            float thick = MathF.Max(0.005f * size, 0.6f * cell);
            float d = MathF.Abs(Oval(p.X, p.Z + 0.008f * size, wide, wide * 0.82f) + thick - 0.005f * size) - thick;
            return MathF.Max(d, MathF.Max(MathF.Max(hip - 0.36f * size - p.Y, p.Y - hip - 0.03f * size), 0.03f * size - p.Z));
        }, hip - 0.38f, hip + 0.04f, 0.8f, p => weights.Skirt(p));
    }

    /// <summary>Pouches on a harness.</summary>
    public IEnumerable<BodyPiece> Rig()
    {
        float chest = float.Lerp(form.Hip, form.Shoulder, 0.50f), front = 0.150f * size;
        yield return Worn(BodySlot.Rig, p =>
        {
            float d = Both(form.Trunk(p, 0.030f * size, 0.7f, 0, 0.2f), MathF.Abs(p.Y - chest) - 0.070f * size, 0.01f * size);
            float strap = Both(form.Trunk(p, 0.030f * size, 0.7f, 0, 0.3f),
                MathF.Max(MathF.Abs(MathF.Abs(p.X) - 0.095f * size) - 0.021f * size, chest - p.Y), 0.004f * size);
            return MathF.Min(d, strap);
        }, chest - 0.10f * size, form.Shoulder + 0.13f * size, 0.7f);
        yield return Worn(BodySlot.Rig, p =>
        {
            float x = MathF.Abs(p.X) < 0.045f * size ? MathF.Abs(p.X) : MathF.Abs(MathF.Abs(p.X) - 0.086f * size);
            return Box(new(x, p.Y, p.Z), new(0, chest - 0.008f * size, front + 0.004f * size), new Vector3(0.037f, 0.056f, 0.030f) * size,
                0.012f * size);
        }, chest - 0.08f * size, chest + 0.06f * size, 0.6f, weights.Chest);
    }

    /// <summary>From afar cloth is coarse, and would come through thin straps.</summary>
    public float StrapOver(Top kind) => (RoomOf(kind) + 0.007f) * size + MathF.Max(0, 0.6f * (cell - FigureDetail.Close.Cell));

    public IEnumerable<BodyPiece> Pack(Top over)
    {
        float strap = StrapOver(over);
        float y = float.Lerp(form.Hip, form.Shoulder, 0.66f), back = -0.195f * size;
        yield return Worn(BodySlot.Pack, p =>
        {
            float d = Box(p, new(0, y, back), new Vector3(0.138f, 0.205f, 0.080f) * size, 0.055f * size);
            return Join(d, Box(p, new(0, y - 0.075f * size, back - 0.075f * size), new Vector3(0.105f, 0.095f, 0.040f) * size, 0.03f * size),
                0.012f * size);
        }, y - 0.25f * size, y + 0.25f * size, 1, weights.Chest);
        yield return Worn(BodySlot.Belt, p =>
        {
            // Over the shoulder and down before the arm, then level round the side and back to the pack.
            const float Bend = 0.050f;
            float up = (p.Y - y) / size + 0.055f, side = MathF.Abs(p.X) / size;
            Vector2 corner = new(p.Z < 0 && up < 0.12f ? 0 : Bend - side + 0.092f + 0.020f * Step(0.16f, 0, up), Bend - up);
            float off = MathF.Abs(Vector2.Max(corner, default).Length() + MathF.Min(MathF.Max(corner.X, corner.Y), 0) - Bend);
            float d = form.Trunk(p, strap + 0.003f * size * Step(0.10f, 0.16f, side), over == Top.Bomber ? Slim : form.Straight, 0.014f * size, 0.6f);
            // It ends on the shoulder, not up the neck.
            return Both(MathF.Max(d, MathF.Max(p.Y - bones[PersonSkeleton.Neck].Y - 0.006f * size - strap, (side - 0.215f) * size)), (off - 0.0165f) * size, 0.004f * size);
        }, y - 0.13f * size, form.Shoulder + 0.12f * size, 0.45f, p => weights.Body(p with { X = Math.Clamp(p.X, -0.09f * size, 0.09f * size) })); // arms don't carry it
    }
}
