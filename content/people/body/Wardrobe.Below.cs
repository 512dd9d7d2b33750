using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>From the hips down, and gloves.</summary>
public sealed partial class Wardrobe
{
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
}
