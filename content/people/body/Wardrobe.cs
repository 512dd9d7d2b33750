using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Clothes: the body with some room inside, cut at hems. A new piece is one more method and one line in PersonBuilder.</summary>
/// <param name="cell">Cloth that hangs freely is at least so thick, or it would come out torn.</param>
public sealed partial class Wardrobe(PersonForm form, PersonWeights weights, float cell)
{
    readonly float size = form.Size;
    readonly PersonSkeleton bones = form.Bones;
    Vector3 Wide => new(0.62f * size, form.Shape.Height, 0.36f * size);

    /// <summary>Where one looks closely, the long edges of jackets are straight.</summary>
    float Tailored => cell < 0.012f ? 0.55f : 0.8f;

    BodyPiece Worn(BodySlot slot, Func<Vector3, float> field, float low, float high, float fine = 1, Func<Vector3, Weights>? weigh = null) =>
        new(slot, field, new(-Wide.X, low - 0.03f, -Wide.Z), new(Wide.X, high + 0.03f, Wide.Z), weigh ?? weights.Body, fine);

    /// <summary>Who drives stretches his arms, and long sleeves slip back a little.</summary>
    static float SleeveOf(PersonForm form, float end) => form.Grips && end > 0.5f ? end - 0.075f : end;

    static float HemOf(PersonForm form, Bottom kind) => kind == Bottom.Shorts ? form.Bones[PersonSkeleton.Leg(1, 1)].Y + 0.03f * form.Size : 0.050f * form.Size;

    /// <summary>How far down the arm sleeves go, and how far from the hips a top ends.</summary>
    static (float Sleeve, float Hem) EndsOf(Top kind) => kind switch
    {
        Top.Shirt => (0.40f, -0.015f), Top.Polo => (0.38f, -0.015f), Top.Sweater => (0.985f, -0.020f), Top.Tank => (0.02f, -0.015f), Top.Hooded => (0.985f, -0.030f),
        Top.Bomber => (0.96f, 0.010f), Top.Suit => (0.95f, 0.055f), Top.Coat => (0.96f, -0.340f), Top.Jacket => (0.95f, -0.050f), _ => (0.02f, -0.030f),
    };

    /// <summary>How much thicker than a shirt a top lies on the hips, in body sizes.</summary>
    public static float Thick(Top kind) => kind switch
    {
        Top.Coat => 0.034f, Top.Bomber => 0.026f, Top.Jacket or Top.Vest => 0.022f, Top.Hooded => 0.014f, Top.Sweater => 0.010f, _ => 0.002f,
    };

    /// <summary>How a hand lies on the hip over what is worn there.</summary>
    public static Lazy<(Hold Wrist, float Curl)> Hip(PersonForm form, Outfit outfit) => new(() =>
    {
        var top = new Wardrobe(form, new(form), FigureDetail.Near.Cell).Tops(outfit.Top, outfit.Tucked || outfit.HasSkirt, false).FirstOrDefault(piece => piece.Slot == BodySlot.Top);
        float skin = (outfit.HasSkirt ? 0.0125f : 0.008f) * form.Size;
        return OnHip.Of(form, p => MathF.Min(form.Torso(p, skin), top?.Field(p) ?? 9));
    });

    /// <summary>Where seams run along the hems, and how the cloth falls.</summary>
    public static Vector4 Hems(PersonForm form, Outfit outfit)
    {
        var (shape, bones, size) = (form.Shape, form.Bones, form.Size);
        var (sleeve, hem) = EndsOf(outfit.Top);
        var shoulder = bones[PersonSkeleton.Arm(1, 0)];
        float falls = shape.Height * 57.3f + shape.Nose * 11.1f + shape.Jaw * 23.7f + (int)outfit.Top * 0.37f + (int)outfit.Bottom * 0.21f;
        return new(form.Hip + hem * size, Vector3.Dot(shoulder, PersonSkeleton.ArmWay) + SleeveOf(form, sleeve) * bones.ArmLength,
            HemOf(form, outfit.Bottom), falls - MathF.Floor(falls));
    }

    /// <param name="tucked">Skirts go over the hem of the top.</param>
    /// <param name="buttoned">With a collar, and open at the top.</param>
    public IEnumerable<BodyPiece> Tops(Top kind, bool tucked, bool buttoned)
    {
        float hip = tucked ? form.Hip + 0.075f * size : form.Hip, neck = bones[PersonSkeleton.Neck].Y;
        var (sleeve, down) = EndsOf(kind);
        float hem = hip + down * size, end = SleeveOf(form, sleeve);
        // Below jackets and coats shirts are tucked in, or a white corner would hang out under the button.
        float within = form.Hip + 0.072f * size;
        bool hangs = !tucked && cell < 0.02f;
        switch (kind)
        {
            case Top.None:
                break;
            case Top.Shirt:
                yield return Worn(BodySlot.Top, p => Unbuttoned(p, Shirt(p, 0.010f, end, hem, 0.016f, tucked), buttoned), hip - 0.05f, neck);
                if (buttoned) yield return ShirtCollar(BodySlot.Top);
                if (hangs) yield return TurnedOver(p => Shirt(p, 0.010f, end, hem, 0.016f, tucked), hem, null, weights.Body);
                break;
            case Top.Polo:
                yield return Worn(BodySlot.Top, p => Unbuttoned(p, Shirt(p, 0.010f, end, hem, 0.016f, tucked, -0.002f), true), hip - 0.05f, neck);
                yield return ShirtCollar(BodySlot.Trim);
                if (hangs) yield return TurnedOver(p => Shirt(p, 0.010f, end, hem, 0.016f, tucked), hem, null, weights.Body);
                break;
            case Top.Sweater:
                yield return Worn(BodySlot.Top, p => Knitted(p, end, hem, Shirt(p, tucked ? 0.011f : 0.016f, end, hem, 0.012f, tucked, -0.002f)), hip - 0.05f, neck);
                yield return Collar(BodySlot.Trim, 0.018f, 0.012f, 0);
                if (hangs) yield return TurnedOver(p => Knitted(p, end, hem, Shirt(p, tucked ? 0.011f : 0.016f, end, hem, 0.012f, tucked)), hem, null, weights.Body);
                break;
            case Top.Tank:
                yield return Worn(BodySlot.Top, p => MathF.Max(Shirt(p, 0.007f, end, hem, 0.010f, tucked, 0.10f), Neckline(p)), hip - 0.05f, neck + 0.03f, 0.6f);
                if (hangs) yield return TurnedOver(p => Shirt(p, 0.007f, end, hem, 0.010f, tucked), hem, null, weights.Body);
                break;
            case Top.Hooded:
                yield return Worn(BodySlot.Top, p => Knitted(p, end, hem, Shirt(p, tucked ? 0.016f : 0.018f, end, hem, 0.014f, tucked, 0.010f)), hip - 0.07f, neck);
                yield return Hood();
                if (tucked || hangs) yield return TurnedOver(p => Knitted(p, end, hem, Shirt(p, tucked ? 0.016f : 0.018f, end, hem, 0.014f, tucked)), hem, null, weights.Body);
                break;
            case Top.Bomber:
                float band = 0.018f * size + MathF.Max(0, cell - FigureDetail.Near.Cell);
                yield return Worn(BodySlot.Top, p => Shirt(p, 0.017f, end, hem, 0.014f, false, 0.020f, Slim) + DrawnIn(p, hem), hip - 0.06f, neck, 0.8f);
                yield return Collar(BodySlot.Trim, 0.024f, 0.022f, 0.003f);
                yield return Wristband(BodySlot.Trim, end, 0.0150f, 0.008f);
                yield return Worn(BodySlot.Trim, p => Both(Join(form.Torso(p, band, Slim), form.Leg(p, band), 0.03f * size),
                    MathF.Abs(p.Y - hip + 0.013f * size) - 0.035f * size, 0.006f * size), hip - 0.06f, hip + 0.05f, 0.8f);
                break;
            case Top.Suit:
                // Of one piece with the trousers: a belt lies over where they meet.
                yield return Worn(BodySlot.Top, p => Shirt(p, 0.013f, end, hem, 0.007f, true, 0.002f), hip, neck, 0.8f);
                yield return Collar(BodySlot.Trim, 0.019f, 0.030f, 0);
                float belt = hip + 0.074f * size;
                yield return Worn(BodySlot.Trim, p => Both(form.Torso(p, 0.019f * size, 0.3f), MathF.Abs(p.Y - belt) - 0.017f * size, 0.004f * size), belt - 0.03f, belt + 0.03f, 0.7f);
                break;
            case Top.Coat:
                yield return Worn(BodySlot.Under, p => InFront(p, Shirt(p, 0.008f, 0.2f, within, 0.014f)), hip - 0.05f, neck);
                if (cell < 0.02f) yield return Collar(BodySlot.Under, 0.0115f, 0.011f, 0);
                // Of one piece, or there would be a step at the hips.
                float Coat(Vector3 p, bool closed)
                {
                    float above = Shirt(p, 0.022f, end, hip + 0.005f * size, 0.007f, false, 0.022f);
                    if (p.Y > hip + 0.20f * size) return Open(p, above, 0.34f);
                    float fall = Math.Clamp((hip + 0.14f * size - p.Y) / (0.48f * size), 0, 1),
                        wide = (0.158f + 0.036f * Step(0, 0.35f, fall) + 0.046f * fall) * size * form.Shape.Hips, deep = wide * (0.72f + 0.08f * MathF.Sqrt(fall));
                    // It falls in a few broad folds.
                    float turn = MathF.Atan2(p.X, p.Z),
                        folds = (0.0075f * MathF.Cos(turn * 7 + 0.5f * MathF.Sin(turn * 2)) + 0.0045f * MathF.Cos(turn * 11 + 1)) * fall * size;
                    float thick = MathF.Max(0.006f * size, 0.6f * cell);
                    float d = MathF.Abs(Oval(p.X, p.Z + 0.008f * size, wide + folds, deep + folds) + thick - 0.006f * size) - thick;
                    // At the waist it runs into what is above, without a ledge.
                    d += 0.040f * size * Step(0.04f, 0.15f, (p.Y - hip) / size);
                    d = MathF.Max(d, MathF.Max(hem - p.Y, p.Y - hip - 0.15f * size));
                    return closed ? d : Open(p, Join(above, d, 0.035f * size), 0.34f);
                }
                Weights Falls(Vector3 p) => p.Y < hip + 0.04f * size && MathF.Abs(p.X) < 0.3f * size ? weights.Skirt(p, 0.70f) : weights.Body(p);
                yield return Worn(BodySlot.Top, p => Coat(p, false), hip - 0.36f, neck, Tailored, Falls);
                if (cell < 0.02f) yield return TurnedOver(p => Coat(p, true), hem, 0.34f, Falls);
                foreach (var piece in Lapels(0.022f, 0.34f)) yield return piece;
                break;
            default:
                const float button = 0.30f;
                yield return Worn(BodySlot.Under, p => InFront(p, Shirt(p, 0.008f, kind == Top.Jacket ? 0.2f : 0.42f, within, 0.014f)), hip - 0.05f,
                    neck);
                // Cloth cut from cells as coarse as a shirt's would look torn against the neck.
                if (cell < 0.02f) yield return Collar(BodySlot.Under, 0.0115f, 0.011f, 0);
                // A vest ends where the arm begins.
                float side = kind == Top.Jacket ? float.MaxValue : 0.166f * size * form.Shape.Shoulders;
                yield return Worn(BodySlot.Top, p => MathF.Max(Open(p, Shirt(p, 0.020f, end, hem, 0.012f, false, 0.022f), button),
                    p.Y > form.Shoulder - 0.13f * size ? MathF.Abs(p.X) - side : -1), hip - 0.13f, neck, Tailored);
                if (cell < 0.02f) yield return TurnedOver(p => Shirt(p, 0.020f, end, hem, 0.012f, false, 0.022f), hem, button, weights.Body);
                foreach (var piece in Lapels(0.020f, button)) yield return piece;
                // Of the shirt below one sees a finger's breadth at the wrist.
                if (form.Grips && kind == Top.Jacket)
                    yield return Worn(BodySlot.Under, p => Both(form.Arm(p, 0.0055f * size), MathF.Abs(form.AlongArm(p) - SleeveOf(form, 0.962f)) * bones.ArmLength - 0.018f * size, 0.004f * size),
                        hip - 0.2f, neck, 0.4f);
                break;
        }
    }

    /// <summary>Who drives has his sleeves right before his eyes: they are made finer than the rest.</summary>
    public IEnumerable<BodyPiece> Sleeved(BodyPiece piece)
    {
        if (!form.Grips || cell > 0.02f || piece.Slot != BodySlot.Top || piece.High.X < 0.5f * size) return [piece];
        const float seam = 0.34f;
        float arm = bones.ArmLength;
        Vector3 shoulder = bones[PersonSkeleton.Arm(1, 0)], upper = shoulder + PersonSkeleton.ArmWay * arm * seam, lower = shoulder + PersonSkeleton.ArmWay * arm, room = new Vector3(0.085f, 0.085f, 0.10f) * size;
        BodyPiece Sleeve(int side)
        {
            Vector3 a = upper with { X = upper.X * side }, b = lower with { X = lower.X * side };
            return piece with
            {
                Field = p => MathF.Max(piece.Field(p) + Dives(p, seam + 0.03f, seam), (seam - form.AlongArm(p)) * arm), Low = Vector3.Min(a, b) - room, High = Vector3.Max(a, b) + room, Fine = 0.32f,
            };
        }
        // Where they meet each dives under the other.
        float Dives(Vector3 p, float from, float to) => 0.005f * size * Step(from, to, form.AlongArm(p));
        return [piece with { Field = p => MathF.Abs(p.X) < 0.2f * size ? piece.Field(p)
            : MathF.Max(piece.Field(p) + Dives(p, seam, seam + 0.03f), (form.AlongArm(p) - seam - 0.035f) * arm) }, Sleeve(-1), Sleeve(1)];
    }

    /// <summary>Round ridges with sharp valleys: many where the elbow presses the cloth together, a few long ones that wind round the arm below it.</summary>
    float Creased(Vector3 p, float along, float sleeve)
    {
        var q = form.Mirror(p) - bones[PersonSkeleton.Arm(1, 0)];
        float turn = MathF.Atan2(q.Z, -Vector3.Dot(q, PersonSkeleton.Palm)), s = along * bones.ArmLength / size, own = p.X < 0 ? 1.7f : 0;
        float elbow = Step(0.17f, 0.02f, MathF.Abs(along - 0.53f)), ends = Step(0.16f, 0.26f, along) * Step(sleeve, sleeve - 0.10f, along);
        float across = MathF.Abs(MathF.Sin(s * 105 + 1.5f * MathF.Sin(turn + own) + 0.5f * MathF.Sin(turn * 2 + s * 40))) - 0.45f,
            winding = MathF.Abs(MathF.Sin(s * 34 + turn * 0.5f + own + 0.6f * MathF.Sin(turn - s * 21))) - 0.45f;
        // Where the sleeve slips back from the hand it lies in two or three rings.
        float pushed = (sleeve - along) * bones.ArmLength / size, rings = (MathF.Abs(MathF.Sin(pushed * 118 + 0.7f * MathF.Sin(turn + own) + 0.4f)) - 0.5f) * Step(0.010f, 0.022f, pushed) * Step(0.085f, 0.050f, pushed);
        return -rings * 0.0085f * size - (across * 0.0062f * elbow * (0.65f + 0.35f * MathF.Sin(turn + own)) + winding * 0.0072f) * ends * size;
    }

    /// <summary>How round the edge of thick cloth is: sharper than its cells it would be jagged.</summary>
    float Edge(float fine) => MathF.Max(0.004f * size, cell * fine);

    /// <summary>The uppermost button stays open.</summary>
    float Unbuttoned(Vector3 p, float d, bool opens) => opens && p.Z > 0 ? MathF.Max(d, (Slant(p) + 0.038f) * size - 1.7f * MathF.Abs(p.X)) : d;

    /// <summary>Ribs draw it together at hem and wrists.</summary>
    float Knitted(Vector3 p, float sleeve, float hem, float d)
    {
        float wrist = (sleeve - form.AlongArm(p)) * bones.ArmLength / size, low = (p.Y - hem) / size;
        bool arm = MathF.Abs(p.X) > 0.26f * size;
        return d + (arm ? 0.0150f * Step(0.075f, 0.048f, wrist) : 0.0040f * Step(0.066f, 0.048f, low)) * size;
    }

    /// <summary>How high over the edge of a neckline, which lies lower in front, in body sizes.</summary>
    float Slant(Vector3 p) => (p.Y - bones[PersonSkeleton.Neck].Y + 0.010f * size + Rise(p)) / size;

    /// <summary>Necklines lie low in front and a little higher behind.</summary>
    float Rise(Vector3 p) => (p.Z + 0.012f * size) * (p.Z > -0.012f * size ? 0.5f : 0.2f);

    /// <summary>Padded jackets follow the waist, or they would be balloons.</summary>
    const float Slim = 0.10f;

    /// <summary>An elastic band holds the hem together.</summary>
    float DrawnIn(Vector3 p, float hem) => MathF.Abs(p.X) < 0.26f * size ? 0.007f * size * Step(0.085f, 0.015f, (p.Y - hem) / size) : 0;

    float Shirt(Vector3 p, float room, float sleeve, float hem, float loose, bool tucked = false, float high = 0, float straight = -1)
    {
        room *= size;
        float d = form.Trunk(p, room, straight < 0 ? form.Straight : straight, form.Grips ? loose * size * 0.3f : loose * size, sleeve);
        if (!tucked) d = Join(d, Trousers(p, MathF.Max(room - 0.004f * size, 0.009f * size), 0), 0.012f * size);
        // Coarse cloth stands off at its hem, or trousers would come through.
        if (!tucked && MathF.Abs(p.X) < 0.25f * size) d -= MathF.Max(0, 0.5f * (cell - FigureDetail.Near.Cell)) * Step(0.14f, 0.04f, (p.Y - hem) / size);
        float along = form.AlongArm(p);
        // Cloth folds a little where it is pressed together.
        float crease = (Step(0.11f, 0.02f, MathF.Abs(along - 0.54f)) * 0.0013f
            + Step(0.09f, 0.0f, MathF.Abs(p.Y - hem - 0.10f * size)) * Step(0.2f, 0.1f, along) * 0.0009f) * size;
        // Sleeves of whoever drives taper to the wrist.
        if (form.Grips && sleeve > 0.5f)
        {
            d += Step(0.22f, 0.28f, MathF.Abs(p.X) / size) * ((0.0035f * Step(0.2f, 0.4f, along) + 0.0075f * Step(0.45f, sleeve, along)) * size + Creased(p, along, sleeve));
            // However thin and creased, no arm comes through; a jacket is thick enough, and has a cuff below.
            return Trimmed(room > 0.018f * size ? d : MathF.Min(d, MathF.Max(form.Arm(p, 0.0055f * size), (along - sleeve) * bones.ArmLength)));
        }
        if (crease > 0) d += crease * MathF.Sin((p.Y + p.Z * 0.7f + MathF.Abs(p.X) * 0.5f) / size * 105);
        return Trimmed(d);

        float Trimmed(float d)
        {
            float neck = p.Y - bones[PersonSkeleton.Neck].Y + (0.004f - high) * size + Rise(p);
            return MathF.Max(d, MathF.Max(MathF.Abs(p.X) < 0.3f * size ? hem - p.Y : -1, neck));
        }
    }

    /// <summary>Wide open round the neck and under the arms, with a strap over each shoulder.</summary>
    float Neckline(Vector3 p)
    {
        float neck = bones[PersonSkeleton.Neck].Y, wide = MathF.Abs(MathF.Abs(p.X) - 0.080f * size) - 0.017f * size;
        return p.Y > neck - 0.165f * size ? MathF.Max(wide, -1) : -1;
    }

    /// <summary>How far a top stands off the body.</summary>
    static float RoomOf(Top kind) => kind switch { Top.Tank => 0.007f, Top.Shirt or Top.Polo => 0.009f, Top.Sweater => 0.016f, Top.Suit => 0.014f, Top.Hooded or Top.Bomber => 0.018f, _ => 0.023f };
}
