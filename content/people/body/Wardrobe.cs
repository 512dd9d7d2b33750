using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Clothes: the body with some room inside, cut at hems. A new piece is one more method and one line in PersonBuilder.</summary>
/// <param name="cell">Cloth that hangs freely is at least so thick, or it would come out torn.</param>
public sealed class Wardrobe(PersonForm form, PersonWeights weights, float cell)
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

    /// <summary>Half as wide as a jacket stands open: a V down to its button, and again below the waist, where no shirt looks out.</summary>
    float Gap(Vector3 p, float button)
    {
        float share = (p.Y - form.Hip) / (form.Shoulder - form.Hip);
        return (share > button ? 0.064f * (share - button) / (0.96f - button) : MathF.Min(0.11f * (0.12f - share), 0.030f)) * size;
    }

    /// <summary>Its edge lies on the shirt, or one would look into a dark gap.</summary>
    float Open(Vector3 p, float d, float button)
    {
        if (p.Z <= 0 || Gap(p, button) is not (> 0 and var gap)) return d;
        float across = MathF.Abs(p.X) - gap;
        return Both(d + (p.Y > float.Lerp(form.Hip, form.Shoulder, button) ? Lies(across) : 0), -across, Edge(Tailored));
    }

    /// <summary>From afar a shirt is seen in the opening alone: behind it would come through the jacket.</summary>
    float InFront(Vector3 p, float d) => cell > 0.02f && (MathF.Abs(p.X) < 0.15f * size || p.Y < form.Hip + 0.22f * size)
        ? MathF.Max(d, MathF.Max(0.02f * size - p.Z, MathF.Abs(p.X) - (Gap(p, 0.30f) is > 0 and var gap ? gap + 0.018f * size : -0.02f * size))) : d;

    /// <summary>How round the edge of thick cloth is: sharper than its cells it would be jagged.</summary>
    float Edge(float fine) => MathF.Max(0.004f * size, cell * fine);

    /// <summary>Turned over round the neck, down to the notch above the lapels.</summary>
    /// <param name="across">How far a point lies from the opening in front.</param>
    /// <param name="notch">How high over the hips it ends there.</param>
    BodyPiece JacketCollar(float over, Func<Vector3, float> across, float notch)
    {
        float neck = bones[PersonSkeleton.Neck].Y;
        return new(BodySlot.Collar, p =>
        {
            float up = Slant(p), front = Step(0, 0.05f, p.Z / size), round = new Vector2(p.X, p.Z + 0.015f * size).Length(), off = across(p);
            float edge = MathF.Max(float.Lerp(round - 0.112f * size, off - 0.046f * size, front), (up - 0.020f + 0.006f * front) * size);
            edge = MathF.Max(edge, p.Z > 0 ? MathF.Max(-0.003f * size - off, notch + 0.28f * off - 0.010f * size * Step(0.018f, 0.008f, off / size) + 0.35f * MathF.Max(0, off - 0.016f * size) - (p.Y - form.Hip)) : (-0.040f - up) * size);
            return Both(MathF.Max(form.Trunk(p, over, 0.5f, 0, 0.3f), 0.004f * size - form.Neck(p)), edge, Edge(0.4f));
        }, new(-0.16f * size, neck - 0.15f * size, -0.18f * size), new(0.16f * size, neck + 0.06f * size, 0.18f * size), weights.Body, 0.4f);
    }

    float Lies(float fromEdge) => 0.0030f * size * Step(0.022f * size, 0, fromEdge);

    /// <summary>What is turned over along the V, with a notch below the collar, and the button where it ends.</summary>
    IEnumerable<BodyPiece> Lapels(float room, float button)
    {
        float low = float.Lerp(form.Hip, form.Shoulder, button), tall = form.Shoulder - form.Hip, neck = bones[PersonSkeleton.Neck].Y;
        float over = (room + 0.0090f) * size + MathF.Max(0, 0.5f * (cell - FigureDetail.Close.Cell));
        float Across(Vector3 p) => MathF.Abs(p.X) - MathF.Max(0, Gap(p, button));
        if (cell < FigureDetail.Light.Cell) yield return new(BodySlot.Collar, p =>
        {
            float share = (p.Y - form.Hip) / tall, across = Across(p),
                wide = 0.056f * Math.Clamp((share - button) / (0.78f - button), 0, 1) * size;
            // Its upper edge climbs a little towards the shoulder.
            float edge = MathF.Max(MathF.Max(across - wide, -0.003f * size - across), (share - 0.830f) * tall - 0.28f * across);
            return Both(form.Trunk(p, over, form.Straight, 0, 0.2f), edge, Edge(0.4f));
        }, new(-0.16f * size, low - 0.01f, 0), new(0.16f * size, neck, 0.26f * size), weights.Body, 0.4f);
        yield return JacketCollar(over, Across, 0.828f * tall);
        if (cell < FigureDetail.Light.Cell) yield return LapelEdge(over, low, button);
        if (cell > 0.02f) yield break;
        float front = 0.10f * size;
        while (form.Trunk(new(0.012f * size, low - 0.012f * size, front), room * size, form.Straight, 0, 0.2f) < 0) front += 0.002f * size;
        Vector3 at = new(0.012f * size, low - 0.012f * size, front + 0.001f * size), round = new(0.016f * size);
        yield return new(BodySlot.Metal, p => Ball(p, at, new Vector3(0.0095f, 0.0095f, 0.0045f) * size), at - round, at + round, weights.Body, 0.25f);
    }

    /// <summary>Runs down the V over the inner edge of collar and lapels, which cut from cells would look torn.</summary>
    BodyPiece LapelEdge(float over, float low, float button) => new(BodySlot.Collar, _ => 1, default, default, weights.Body)
    {
        Laid = () =>
        {
            // Away from the opening, and off the cloth: from the lapel over the edge down to the shirt.
            ReadOnlySpan<(float Away, float Off)> section = [(0.0110f, -0.0085f), (0.0080f, -0.0014f), (0.0040f, 0.0004f), (-0.0025f, 0.0002f), (-0.0048f, -0.0026f), (-0.0055f, -0.0080f), (-0.0050f, -0.0220f)];
            int steps = cell < 0.012f ? 40 : cell < 0.02f ? 24 : 12;
            float high = bones[PersonSkeleton.Neck].Y;
            float Cloth(Vector3 p) => MathF.Min(form.Trunk(p, over, form.Straight, 0, 0.2f), form.Trunk(p, over, 0.5f, 0, 0.3f));
            Vector3 At(float y)
            {
                Vector3 p = new(Gap(new(0, y, 0), button) + 0.002f * size, y, 0.30f * size);
                for (int i = 0; i < 40 && p.Z > 0 && Cloth(p) is > 0.0003f and var left; i++) p.Z -= 0.7f * left;
                return p;
            }
            Patch patch = new();
            SurfacePoint[]? before = null;
            for (int i = 0; i <= steps; i++)
            {
                float y = float.Lerp(low, high, (float)i / steps), step = 0.004f * size;
                var at = At(y);
                if (at.Z < 0.02f * size || Slant(at) > 0.010f) break;
                var along = Vector3.Normalize(At(y + step) - At(y - step));
                var off = Vector3.Normalize(new Vector3(Cloth(at + Vector3.UnitX * step), Cloth(at + Vector3.UnitY * step), Cloth(at + Vector3.UnitZ * step)) - new Vector3(Cloth(at)));
                var away = Vector3.Normalize(Vector3.Cross(along, off));
                if (away.X < 0) away = -away;
                // Above, it runs out into the collar.
                at += (away * 0.008f - off * 0.003f) * size * Step(-0.045f, 0.005f, Slant(at));
                var now = new SurfacePoint[section.Length];
                for (int k = 0; k < now.Length; k++)
                {
                    var (a, b) = (section[Math.Max(k - 1, 0)], section[Math.Min(k + 1, now.Length - 1)]);
                    var place = at + (away * section[k].Away + off * section[k].Off) * size;
                    now[k] = new(place with { X = MathF.Max(place.X, 0) }, Vector3.Normalize(off * (a.Away - b.Away) + away * (b.Off - a.Off)));
                }
                for (int k = 0; before is not null && k < now.Length - 1; k++)
                {
                    patch.Quad(before[k], now[k], now[k + 1], before[k + 1]);
                    patch.Quad(Other(before[k + 1]), Other(now[k + 1]), Other(now[k]), Other(before[k]));
                }
                before = now;
            }
            return patch;

            static SurfacePoint Other(SurfacePoint point) => new(point.Position with { X = -point.Position.X }, point.Normal with { X = -point.Normal.X });
        },
    };

    // Off the cloth and up from its edge: a hem goes over it, from above round to the inside, a waistband lies on it.
    static readonly (float Off, float Up)[] hemmed = [(-0.0015f, 0.0210f), (0.0020f, 0.0190f), (0.0032f, 0.0120f), (0.0028f, 0.0010f), (0.0005f, -0.0040f), (-0.0040f, -0.0058f), (-0.0085f, -0.0045f), (-0.0115f, 0.0000f), (-0.0120f, 0.0120f)],
        banded = [(-0.0040f, 0.0180f), (0.0030f, 0.0165f), (0.0045f, 0.0130f), (0.0065f, -0.0130f), (0.0050f, -0.0170f), (-0.0080f, -0.0185f)];

    /// <summary>The hem of a jacket or a shirt as a flat roll.</summary>
    /// <param name="cloth">As if it were closed.</param>
    /// <param name="button">Below it the cloth is open in front.</param>
    BodyPiece TurnedOver(Func<Vector3, float> cloth, float hem, float? button, Func<Vector3, Weights> weigh) =>
        Around(BodySlot.Top, p => cloth(p with { Y = hem + 0.016f * size }), hem, button is { } at ? Gap(new(0, hem, 0), at) + 0.001f * size : 0, hemmed, weigh);

    /// <summary>Over the line where a shirt goes into trousers or a skirt.</summary>
    public IEnumerable<BodyPiece> Waistband(Outfit outfit)
    {
        if (!outfit.HasWaistband) return [];
        Func<Vector3, float> shirt = Tops(outfit.Top, true, false).First().Field, below = Bottoms(outfit.Bottom, true, true).First().Field;
        return [Around(outfit.HasSkirt ? BodySlot.Legs : BodySlot.Belt, p => MathF.Min(shirt(p), below(p)), form.Hip + 0.070f * size, 0, banded, weights.Body)];
    }

    /// <summary>Laid round the body by hand: cut from cells such an edge would be ragged.</summary>
    /// <param name="gap">Half as wide as it is open in front.</param>
    BodyPiece Around(BodySlot slot, Func<Vector3, float> cloth, float height, float gap, (float Off, float Up)[] section, Func<Vector3, Weights> weigh) => new(slot, _ => 1, default, default, weigh)
    {
        Laid = () =>
        {
            int steps = cell < 0.012f ? 72 : cell < 0.02f ? 36 : 20;
            float over = MathF.Max(0, 0.4f * (cell - FigureDetail.Near.Cell));
            float Far(float turn)
            {
                var (sin, cos) = MathF.SinCos(turn);
                float far = 0.34f * size;
                for (int i = 0; i < 40 && cloth(new(sin * far, height, cos * far)) is > 0.0003f and var left; i++) far -= 0.7f * left;
                return far;
            }
            float open = gap > 0 ? MathF.Asin(gap / Far(0)) : 0;
            Patch patch = new();
            SurfacePoint[]? before = null;
            for (int i = 0; i <= steps; i++)
            {
                float turn = float.Lerp(open, MathF.Tau - open, (float)i / steps), far = Far(turn), slope = (Far(turn + 0.03f) - Far(turn - 0.03f)) / (0.06f * far);
                var (sin, cos) = MathF.SinCos(turn);
                var away = Vector3.Normalize(new(sin - slope * cos, 0, cos + slope * sin));
                // Its ends are closed.
                bool ends = gap > 0 && (i == 0 || i == steps);
                var now = section.Select((at, k) =>
                {
                    var (a, b) = (section[Math.Max(k - 1, 0)], section[Math.Min(k + 1, section.Length - 1)]);
                    var normal = Vector3.Normalize(away * (a.Up - b.Up) + Vector3.UnitY * (b.Off - a.Off));
                    return new SurfacePoint(new Vector3(sin * far, height, cos * far) + away * over + (away * (ends ? -0.005f : at.Off) + Vector3.UnitY * at.Up) * size, normal);
                }).ToArray();
                for (int k = 0; before is not null && k < section.Length - 1; k++) patch.Quad(before[k], before[k + 1], now[k + 1], now[k]);
                before = now;
            }
            return patch;
        },
    };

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

    /// <summary>Lies round the neck, turned over, and ends in two points.</summary>
    BodyPiece ShirtCollar(BodySlot slot)
    {
        float neck = bones[PersonSkeleton.Neck].Y, over = 0.0175f * size + MathF.Max(0, 0.5f * (cell - FigureDetail.Close.Cell));
        return new(slot, p =>
        {
            float up = Slant(p), front = Step(0, 0.05f, p.Z / size);
            float d = form.Trunk(p, over, 0.5f, 0, 0.3f);
            d = MathF.Max(d, MathF.Max(0.004f * size - form.Neck(p), form.Neck(p) - (0.038f + 0.012f * front) * size));
            d = Both(d, (up - 0.020f + 0.010f * front + 0.25f * MathF.Max(0, -p.Z / size)) * size, 0.008f * size);
            return p.Z > 0 ? MathF.Max(d, (0.0015f + 0.40f * MathF.Max(0, up + 0.030f)) * size - MathF.Abs(p.X)) : d;
        }, new(-0.16f * size, neck - 0.13f * size, -0.16f * size), new(0.16f * size, neck + 0.06f * size, 0.18f * size), weights.Body, 0.5f);
    }

    /// <summary>Knitted, and narrower than the sleeve that it ends.</summary>
    BodyPiece Wristband(BodySlot slot, float sleeve, float room, float loose)
    {
        float arm = bones.ArmLength, low = bones[PersonSkeleton.Arm(1, 2)].Y;
        return Worn(slot, p =>
        {
            float along = form.AlongArm(p);
            // Within the sleeve it is much narrower, or it would come through in crumbs.
            float d = form.Arm(p, (room - 0.010f * Step(sleeve + 0.004f, sleeve - 0.012f, along)) * size, loose * size);
            return Both(d, MathF.Max(sleeve - 0.03f - along, along - sleeve - 0.070f) * arm, 0.005f * size);
        }, low - 0.06f * size, low + 0.20f * size, 0.6f);
    }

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

    /// <summary>A band that stands round the neck, lower in front.</summary>
    BodyPiece Collar(BodySlot slot, float room, float height, float flare)
    {
        float neck = bones[PersonSkeleton.Neck].Y;
        return Worn(slot, p =>
        {
            float y = Slant(p);
            float d = form.Trunk(p, (room + flare * Math.Clamp(1 - MathF.Abs(y) / height, 0, 1)) * size, 0.7f, 0, 0.3f);
            d = MathF.Max(d, MathF.Max(-form.Neck(p, 0.004f * size), form.Neck(p, 0.050f * size)));
            return MathF.Max(d, (MathF.Abs(y) - height) * size);
        }, neck - 0.12f * size, neck + 0.08f * size, 0.5f);
    }

    /// <summary>Tops that hang over them are cut round the same form.</summary>
    float Trousers(Vector3 p, float room, float loose, bool hang = false) => Join(Both(form.Torso(p, 0.006f * size + room), p.Y - form.Hip - 0.085f * size - room, 0.01f * size),
        hang ? form.Trouser(p, 0.007f * size + room, loose * size) : form.Leg(p, 0.007f * size + room, loose * size), 0.030f * size);

    /// <param name="high">No top hangs over them.</param>
    /// <param name="low">They end under a belt, or under a hem that comes down no farther.</param>
    public IEnumerable<BodyPiece> Bottoms(Bottom kind, bool high = false, bool low = false)
    {
        float hip = form.Hip, knee = bones[PersonSkeleton.Leg(1, 1)].Y, waist = hip + 0.085f * size;
        if (kind is Bottom.Trousers or Bottom.Shorts or Bottom.Leggings)
        {
            float hem = HemOf(form, kind),
                loose = kind switch { Bottom.Shorts => size < 0.8f ? 0.012f : 0.026f, Bottom.Leggings => 0, _ => 0.009f * MathF.Sin(form.Shape.Height * 97 + form.Shape.Jaw * 31) };
            bool hangs = kind == Bottom.Trousers;
            float top = low ? hip + 0.062f * size : high || cell < 0.02f ? waist : hip + 0.020f * size;
            yield return Worn(BodySlot.Legs, p =>
            {
                float d = MathF.Max(Trousers(p, 0, loose, hangs), p.Y - top);
                if (hangs)
                {
                    // Long ones break over the shoe, each leg in its own way, and lie in folds behind the knee, which shows in front.
                    float own = p.X > 0 ? 2 : 0, low = (p.Y - hem) / size, bend = (p.Y - knee) / size, ahead = Step(-0.02f, 0.04f, p.Z / size);
                    d += 0.0066f * Step(0.17f, 0.03f, low) * size * (MathF.Sin((p.Y + p.Z * 0.55f + p.X * 0.35f) / size * 70 + own) - 0.75f);
                    d -= (0.0036f * ahead * Step(0.085f, 0.01f, MathF.Abs(bend + 0.005f)) + 0.0080f * ahead * Step(0.075f, 0.02f, low)) * size;
                    d += 0.0026f * Step(0.12f, 0.03f, MathF.Abs(bend + 0.03f)) * size * MathF.Sin((p.Y - p.Z * 0.7f + p.X * 0.5f) / size * 88 + own);
                }
                // However coarse they are, each leg has cloth of its own, or a step would stretch a web between both.
                float apart = 0.6f * cell - MathF.Max(0, p.Y - hip + 0.17f * size) - MathF.Abs(p.X);
                return MathF.Max(MathF.Max(d, apart), hem - p.Y);
            }, hem - 0.02f, waist);
            yield break;
        }
        float end = kind == Bottom.Skirt ? knee + 0.05f * size : 0.24f * size;
        yield return Worn(BodySlot.Legs, p =>
        {
            float down = Math.Clamp((waist - p.Y) / (waist - end), 0, 1),
                wide = (0.118f + 0.068f * Step(0, 0.10f, (waist - p.Y) / size) + 0.050f * down) * size * form.Shape.Hips;
            float pleats = MathF.Cos(MathF.Atan2(p.X, p.Z) * 10) * 0.011f * down * size;
            float d = Join(Oval(p.X, p.Z + 0.008f * size, wide + pleats, wide * 0.80f + pleats), form.Torso(p, 0.0125f * size, 0.25f), 0.03f * size);
            return MathF.Max(d, MathF.Max(end - p.Y, p.Y - waist));
        }, end, waist, 1, p => weights.Skirt(p));
    }

    /// <param name="covered">Trousers fall over boots.</param>
    public IEnumerable<BodyPiece> Footwear(Shoes kind, bool covered)
    {
        if (kind == Shoes.None)
        {
            // Bare feet: four grooves tell the toes apart.
            yield return Worn(BodySlot.Skin, p =>
            {
                var foot = (form.Mirror(p) - bones[PersonSkeleton.Leg(1, 2)]) / size;
                float toes = Step(0.125f, 0.150f, foot.Z) * 0.0050f * MathF.Pow(MathF.Abs(MathF.Sin((foot.X + 0.042f) * 175)), 6);
                return MathF.Max(Join(form.Foot(p, 0) + toes * size, form.Leg(p, 0), 0.02f * size), p.Y - 0.15f * size);
            }, 0, 0.15f * size, 0.45f);
            yield break;
        }
        float top = (kind == Shoes.Boots ? covered ? 0.13f : 0.21f : 0.088f) * size, ankle = bones[PersonSkeleton.Leg(1, 2)].Z;
        yield return Worn(BodySlot.Shoes, p =>
        {
            float d = form.Foot(p, 0.008f * size);
            // From afar cloth is coarse, and boots must be wider to hold it.
            if (kind == Shoes.Boots) d = Join(d, form.Leg(p, (covered ? 0.006f : 0.0115f) * size + MathF.Max(0, 0.5f * (cell - 0.010f)), 0), 0.03f * size);
            // Leather creases where the foot bends.
            if (kind == Shoes.Boots) d += 0.0022f * size * Step(0.055f, 0.085f, p.Y / size) * Step(0.165f, 0.125f, p.Y / size) * MathF.Sin((p.Y - 0.5f * (p.Z - ankle)) / size * 190);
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
        // Sleeves of whoever drives end higher: so do his gloves.
        float cuff = form.Grips ? 0.875f : 0.985f, from = form.Grips ? 0.82f : 0.91f;
        // A knitted cuff tells that they are gloves and no other skin.
        if (cell < FigureDetail.Light.Cell) yield return Worn(BodySlot.Trim, p => Both(form.Arm(p, 0.0165f * size, 0), MathF.Abs(form.AlongArm(p) - cuff) * bones.ArmLength - 0.021f * size, 0.006f * size),
            bones[PersonSkeleton.Arm(1, 2)].Y - 0.06f * size, bones[PersonSkeleton.Arm(1, 2)].Y + 0.12f * size, 0.5f);
        yield return Worn(BodySlot.Gloves, p => Both(Join(Hand(p), form.Arm(p, 0.008f * size, 0.002f), 0.01f * size),
            (from - form.AlongArm(p)) * bones.ArmLength, 0.006f * size), bones[PersonSkeleton.Arm(1, 2)].Y - 0.22f * size,
                bones[PersonSkeleton.Arm(1, 2)].Y + 0.12f * size, 0.5f);
    }

    /// <summary>How far a top stands off the body.</summary>
    static float RoomOf(Top kind) => kind switch { Top.Tank => 0.007f, Top.Shirt or Top.Polo => 0.009f, Top.Sweater => 0.016f, Top.Suit => 0.014f, Top.Hooded or Top.Bomber => 0.018f, _ => 0.023f };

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
