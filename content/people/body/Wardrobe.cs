using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Clothes: the body with some room inside, cut at hems. A new piece is one more method and one line in PersonBuilder.</summary>
/// <param name="cell">Cloth that hangs freely is at least so thick, or it would come out torn.</param>
public sealed class Wardrobe(PersonForm form, PersonWeights weights, float cell)
{
    /// <summary>Where sleeves end from which a narrower cuff looks out: as wide as they, it would come through them in crumbs.</summary>
    const float Sleeve = 0.928f;

    readonly float size = form.Size;
    readonly PersonSkeleton bones = form.Bones;
    Vector3 Wide => new(0.62f * size, form.Shape.Height, 0.36f * size);

    BodyPiece Worn(BodySlot slot, Func<Vector3, float> field, float low, float high, float fine = 1, Func<Vector3, Weights>? weigh = null) =>
        new(slot, field, new(-Wide.X, low - 0.03f, -Wide.Z), new(Wide.X, high + 0.03f, Wide.Z), weigh ?? weights.Body, fine);

    /// <summary>Who drives pushes long sleeves up.</summary>
    float Long(float end) => form.Grips ? end - 0.14f : end;

    /// <param name="tucked">Skirts go over the hem of the top.</param>
    public IEnumerable<BodyPiece> Tops(Top kind, bool tucked)
    {
        float hip = tucked ? form.Hip + 0.065f * size : form.Hip, neck = bones[PersonSkeleton.Neck].Y;
        switch (kind)
        {
            case Top.Shirt:
                yield return Worn(BodySlot.Top, p => Shirt(p, 0.009f, 0.40f, hip - 0.015f * size, 0.014f, tucked), hip - 0.05f, neck);
                break;
            case Top.Polo:
                yield return Worn(BodySlot.Top, p => Shirt(p, 0.009f, 0.36f, hip - 0.01f * size, 0.014f, tucked, -0.002f), hip - 0.05f, neck);
                yield return Collar(BodySlot.Trim, 0.014f, 0.017f, 0.004f);
                yield return Worn(BodySlot.Trim, p => Cuff(p, 0.013f, 0.36f, 0.03f, 0.014f), hip, neck, 0.8f);
                break;
            case Top.Sweater:
                yield return Worn(BodySlot.Top, p => Shirt(p, tucked ? 0.011f : 0.015f, Long(Sleeve), hip - 0.01f * size, 0.010f, tucked, -0.002f),
                    hip - 0.05f, neck);
                yield return Collar(BodySlot.Trim, 0.018f, 0.012f, 0);
                yield return Worn(BodySlot.Trim, p => Cuff(p, 0.0090f, Long(0.995f), 0.055f, 0.005f), hip - 0.2f, neck, 0.8f);
                break;
            case Top.Tank:
                yield return Worn(BodySlot.Top, p => MathF.Max(Shirt(p, 0.007f, 0.02f, hip - 0.015f * size, 0.010f, tucked, 0.10f),
                    Neckline(p)), hip - 0.05f, neck + 0.03f);
                break;
            case Top.Hooded:
                yield return Worn(BodySlot.Top, p => Shirt(p, tucked ? 0.012f : 0.018f, Long(Sleeve), hip - 0.02f * size, 0.014f, tucked, 0.010f),
                    hip - 0.06f, neck);
                yield return Hood();
                yield return Worn(BodySlot.Trim, p => Cuff(p, 0.0105f, Long(0.995f), 0.055f, 0.006f), hip - 0.2f, neck, 0.6f);
                break;
            case Top.Bomber:
                float band = 0.018f * size + MathF.Max(0, cell - FigureDetail.Near.Cell);
                yield return Worn(BodySlot.Top, p => Shirt(p, 0.024f, Long(0.96f), hip + 0.01f * size, 0.020f, false, 0.020f), hip - 0.06f,
                    neck, 0.8f);
                yield return Collar(BodySlot.Trim, 0.024f, 0.022f, 0.003f);
                yield return Worn(BodySlot.Trim, p => Cuff(p, 0.0190f, Long(0.995f), 0.055f, 0.010f), hip - 0.2f, neck, 0.6f);
                yield return Worn(BodySlot.Trim, p => Both(Join(form.Torso(p, band, 0.4f), form.Leg(p, band), 0.03f * size),
                    MathF.Abs(p.Y - hip + 0.018f * size) - 0.030f * size, 0.006f * size), hip - 0.06f, hip + 0.04f, 0.8f);
                break;
            case Top.Coat:
                yield return Worn(BodySlot.Under, p => Shirt(p, 0.008f, 0.2f, hip - 0.02f * size, 0.014f), hip - 0.05f, neck);
                // Of one piece, or there would be a step at the hips.
                yield return Worn(BodySlot.Top, p =>
                {
                    float above = Open(p, Shirt(p, 0.022f, Long(0.96f), hip + 0.005f * size, 0.014f, false, 0.022f));
                    if (p.Y > hip + 0.09f * size) return above;
                    float down = Math.Clamp((hip + 0.06f * size - p.Y) / (0.40f * size), 0, 1),
                        wide = (0.194f + 0.052f * down) * size * form.Shape.Hips, deep = wide * (0.69f + 0.09f * MathF.Sqrt(down));
                    float thick = MathF.Max(0.006f * size, 0.6f * cell);
                    float d = MathF.Abs(Oval(p.X, p.Z + 0.008f * size, wide, deep) + thick - 0.006f * size) - thick;
                    d = MathF.Max(d, MathF.Max(hip - 0.34f * size - p.Y, p.Y - hip - 0.035f * size));
                    return Join(above, MathF.Max(d, p.Z > 0 ? (0.032f + 0.04f * down) * size - MathF.Abs(p.X) : -1), 0.030f * size);
                }, hip - 0.36f, neck, 0.8f, p => p.Y < hip + 0.04f * size && MathF.Abs(p.X) < 0.3f * size ? weights.Skirt(p) : weights.Body(p));
                yield return Collar(BodySlot.Top, 0.026f, 0.032f, 0.010f, true);
                break;
            default:
                float sleeve = kind == Top.Jacket ? Long(0.96f) : 0.02f;
                yield return Worn(BodySlot.Under, p => Shirt(p, 0.008f, kind == Top.Jacket ? 0.2f : 0.42f, hip - 0.02f * size, 0.014f), hip - 0.05f,
                    neck);
                // A vest ends where the arm begins.
                float side = kind == Top.Jacket ? float.MaxValue : 0.166f * size * form.Shape.Shoulders;
                yield return Worn(BodySlot.Top, p => MathF.Max(Open(p, Shirt(p, 0.021f, sleeve, hip - 0.035f * size, 0.014f, false, 0.022f)),
                    p.Y > form.Shoulder - 0.13f * size ? MathF.Abs(p.X) - side : -1), hip - 0.12f, neck, 0.8f);
                yield return Collar(BodySlot.Top, 0.024f, 0.026f, 0.006f, true);
                break;
        }
    }

    float Shirt(Vector3 p, float room, float sleeve, float hem, float loose, bool tucked = false, float high = 0)
    {
        room *= size;
        float d = form.Trunk(p, room, form.Shape.Bust > 0 ? 0.25f : 0.55f, form.Grips ? loose * size * 0.3f : loose * size, sleeve);
        if (!tucked) d = Join(d, Trousers(p, MathF.Max(room - 0.004f * size, 0.006f * size), 0), 0.012f * size);
        // Coarse cloth stands off at its hem, or trousers would come through.
        if (!tucked && MathF.Abs(p.X) < 0.25f * size) d -= MathF.Max(0, 0.5f * (cell - FigureDetail.Near.Cell)) * Step(0.14f, 0.04f, (p.Y - hem) / size);
        float along = form.AlongArm(p);
        // Cloth folds a little where it is pressed together.
        float crease = (Step(0.11f, 0.02f, MathF.Abs(along - 0.54f)) * 0.0013f
            + Step(0.09f, 0.0f, MathF.Abs(p.Y - hem - 0.10f * size)) * Step(0.2f, 0.1f, along) * 0.0009f) * size;
        // Whoever drives has his sleeves right before his eyes.
        if (form.Grips && along > 0.14f)
            crease += (0.0016f + 0.0030f * Step(0.20f, 0.04f, MathF.Abs(along - 0.52f))) * Step(0.14f, 0.24f, along) * size;
        if (crease > 0) d += crease * MathF.Sin((p.Y + p.Z * 0.7f + MathF.Abs(p.X) * 0.5f) / size * 105);
        float neck = p.Y - bones[PersonSkeleton.Neck].Y + (0.004f - high) * size + (p.Z + 0.012f * size) * 0.5f;
        return MathF.Max(d, MathF.Max(MathF.Abs(p.X) < 0.3f * size ? hem - p.Y : -1, neck));
    }

    /// <summary>Wide open round the neck and under the arms, with a strap over each shoulder.</summary>
    float Neckline(Vector3 p)
    {
        float neck = bones[PersonSkeleton.Neck].Y, wide = MathF.Abs(MathF.Abs(p.X) - 0.080f * size) - 0.017f * size;
        return p.Y > neck - 0.165f * size ? MathF.Max(wide, -1) : -1;
    }

    /// <summary>Lies folded on the back and shoulders, and runs together at the throat.</summary>
    BodyPiece Hood()
    {
        float neck = bones[PersonSkeleton.Neck].Y;
        return Worn(BodySlot.Top, p =>
        {
            var q = (p - new Vector3(0, neck - 0.020f * size, -0.030f * size)) / size;
            float back = Step(0.075f, -0.05f, q.Z), around = MathF.Sqrt(q.X * q.X * 0.92f + q.Z * q.Z * 1.1f) - 0.088f - 0.008f * back;
            float ring = new Vector2(around, (q.Y + q.Z * (q.Z > 0 ? 0.72f : 0.36f)) * 0.86f).Length() - 0.014f - 0.017f * back;
            // A fold where it is turned over.
            ring += 0.004f * back * Step(0.010f, 0, MathF.Abs(around - 0.012f));
            float bag = Ball(q, new(0, -0.040f, -0.098f), new(0.104f, 0.076f, 0.038f));
            return Join(ring, bag, 0.022f) * size;
        }, neck - 0.20f, neck + 0.09f, 0.6f, weights.Chest);
    }

    /// <summary>Pouches on a harness.</summary>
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
        }, hip - 0.38f, hip + 0.04f, 0.8f, weights.Skirt);
    }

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

    float Cuff(Vector3 p, float room, float end, float length, float loose)
    {
        float arm = bones.UpperArm + bones.LowerArm, along = (form.AlongArm(p) - end) * arm;
        return Both(form.Arm(p, room * size, loose * size), MathF.Abs(along + length * size / 2) - length * size / 2, 0.008f * size);
    }

    float Open(Vector3 p, float d)
    {
        float share = (p.Y - form.Hip) / (form.Shoulder - form.Hip);
        float gap = (0.020f + 0.035f * Step(0.35f, 1.1f, share) + 0.02f * Step(0.2f, -0.1f, share)) * size;
        return Both(d, p.Z > 0 ? gap - MathF.Abs(p.X) : -1, 0.008f * size);
    }

    /// <summary>A band that stands round the neck, lower in front.</summary>
    BodyPiece Collar(BodySlot slot, float room, float height, float flare, bool open = false)
    {
        float neck = bones[PersonSkeleton.Neck].Y;
        return Worn(slot, p =>
        {
            float y = (p.Y - neck + 0.010f * size + (p.Z + 0.012f * size) * 0.5f) / size;
            float d = form.Trunk(p, (room + flare * Math.Clamp(1 - MathF.Abs(y) / height, 0, 1)) * size, 0.7f, 0, 0.3f);
            d = MathF.Max(d, MathF.Max(-form.Neck(p, 0.004f * size), form.Neck(p, 0.034f * size)));
            d = MathF.Max(d, (MathF.Abs(y) - height) * size);
            return open && p.Z > 0 ? Both(d, (0.060f + 0.5f * y) * size - MathF.Abs(p.X), 0.006f * size) : d;
        }, neck - 0.12f * size, neck + 0.08f * size, 0.5f);
    }

    /// <summary>Tops that hang over them are cut round the same form.</summary>
    float Trousers(Vector3 p, float room, float loose) => Join(Both(form.Torso(p, 0.006f * size + room), p.Y - form.Hip - 0.085f * size - room, 0.01f * size),
        form.Leg(p, 0.007f * size + room, loose * size), 0.030f * size);

    public IEnumerable<BodyPiece> Bottoms(Bottom kind)
    {
        float hip = form.Hip, knee = bones[PersonSkeleton.Leg(1, 1)].Y, waist = hip + 0.085f * size;
        if (kind is Bottom.Trousers or Bottom.Shorts or Bottom.Leggings)
        {
            float hem = kind == Bottom.Shorts ? knee + 0.03f * size : 0.050f * size,
                loose = kind switch { Bottom.Shorts => 0.026f, Bottom.Leggings => 0, _ => 0.012f };
            float top = cell < 0.02f ? waist : hip + 0.020f * size;
            yield return Worn(BodySlot.Legs, p =>
            {
                float d = MathF.Max(Trousers(p, 0, loose), p.Y - top);
                float crease = Step(0.10f, 0.02f, MathF.Abs(p.Y - knee) / size) * 0.0011f + (kind == Bottom.Shorts ? 0 : Step(0.12f, 0.0f, (p.Y - hem) / size) * 0.0020f);
                d += crease * size * MathF.Sin((p.Y + p.Z * 0.6f + p.X * 0.5f) / size * 95);
                return MathF.Max(d, hem - p.Y);
            }, hem - 0.02f, waist);
            yield break;
        }
        float end = kind == Bottom.Skirt ? knee + 0.05f * size : 0.24f * size;
        yield return Worn(BodySlot.Legs, p =>
        {
            float down = Math.Clamp((waist - p.Y) / (waist - end), 0, 1),
                wide = (0.145f + 0.055f * MathF.Sqrt(down) + 0.035f * down) * size * form.Shape.Hips;
            float pleats = MathF.Cos(MathF.Atan2(p.X, p.Z) * 14) * 0.007f * down * size;
            float d = Join(Oval(p.X, p.Z + 0.008f * size, wide + pleats, wide * 0.80f + pleats), form.Torso(p, 0.016f * size, 0.3f), 0.03f * size);
            return MathF.Max(d, MathF.Max(end - p.Y, p.Y - waist));
        }, end, waist, 1, weights.Skirt);
    }

    public IEnumerable<BodyPiece> Footwear(Shoes kind)
    {
        float top = (kind == Shoes.Boots ? 0.21f : 0.088f) * size, ankle = bones[PersonSkeleton.Leg(1, 2)].Z;
        yield return Worn(BodySlot.Shoes, p =>
        {
            float d = form.Foot(p, 0.008f * size);
            // From afar cloth is coarse, and boots must be wider to hold it.
            if (kind == Shoes.Boots) d = Join(d, form.Leg(p, 0.016f * size + MathF.Max(0, 0.5f * (cell - 0.013f)), 0.006f * size), 0.03f * size);
            float rim = top + (p.Z - ankle) * 0.30f;
            return Both(d, MathF.Max(0.012f * size - p.Y, p.Y - rim), 0.008f * size);
        }, 0, top + 0.03f, 0.62f);
        yield return Worn(BodySlot.Sole, p =>
        {
            float outline = form.Foot(p with { Y = 0.030f * size }, 0.0125f * size); // a little wider than the shoe all round
            return MathF.Max(outline, MathF.Abs(p.Y - 0.0135f * size) - 0.0135f * size);
        }, 0, 0.03f, 0.62f);
    }

    public IEnumerable<BodyPiece> Gloves()
    {
        float Hand(Vector3 p) => cell < 0.02f ? form.Hand(p, 0.004f * size) : cell < 0.03f && !form.Grips ? 1 : form.Mitten(p) - 0.006f * size;
        yield return Worn(BodySlot.Gloves, p => Both(Join(Hand(p), form.Arm(p, 0.008f * size, 0.002f), 0.01f * size),
            (0.91f - form.AlongArm(p)) * 0.54f * size, 0.006f * size), bones[PersonSkeleton.Arm(1, 2)].Y - 0.22f * size,
                bones[PersonSkeleton.Arm(1, 2)].Y + 0.08f * size, 0.5f);
    }

    /// <summary>How far a top stands off the body.</summary>
    static float RoomOf(Top kind) => kind switch { Top.Tank => 0.007f, Top.Shirt or Top.Polo => 0.009f, Top.Sweater => 0.015f, Top.Hooded => 0.018f, _ => 0.023f };

    /// <summary>From afar cloth is coarse, and would come through thin straps.</summary>
    public float StrapOver(Top kind) => (RoomOf(kind) + 0.007f) * size + MathF.Max(0, 0.6f * (cell - FigureDetail.Close.Cell));

    public IEnumerable<BodyPiece> Pack(Top over)
    {
        float strap = StrapOver(over), sinks = (cell < 0.02f ? 0.002f : 0.016f) * size;
        float y = float.Lerp(form.Hip, form.Shoulder, 0.66f), back = -0.195f * size;
        yield return Worn(BodySlot.Pack, p =>
        {
            float d = Box(p, new(0, y, back), new Vector3(0.138f, 0.205f, 0.080f) * size, 0.055f * size);
            return Join(d, Box(p, new(0, y - 0.075f * size, back - 0.075f * size), new Vector3(0.105f, 0.095f, 0.040f) * size, 0.03f * size),
                0.012f * size);
        }, y - 0.25f * size, y + 0.25f * size, 1, weights.Chest);
        yield return Worn(BodySlot.Belt, p =>
        {
            // Over the shoulder and down, then in a bend under the arm and back to the pack.
            const float bend = 0.07f;
            float x = MathF.Abs(p.X) / size - 0.088f, up = (p.Y - y) / size + 0.085f,
                off = x > bend || p.Z < 0 && up < bend ? MathF.Abs(up) : up > bend ? MathF.Abs(x) : MathF.Abs(new Vector2(x - bend, up - bend).Length() - bend);
            // Under the arm it lies close, or from the front it would end in a hook; and it ends on the shoulder, not up the neck.
            return MathF.Max(MathF.Max(p.Y - bones[PersonSkeleton.Neck].Y - 0.006f * size - strap, form.Trunk(p, strap - sinks * Step(0.10f, 0.15f, MathF.Abs(p.X) / size), form.Shape.Bust > 0 ? 0.25f : 0.55f, 0, 0.3f)),
                (off - 0.018f) * size);
        }, y - 0.13f * size, form.Shoulder + 0.12f * size, 0.6f);
    }
}
