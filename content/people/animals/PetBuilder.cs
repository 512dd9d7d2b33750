using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Melts dogs and cats together: deep chests, full thighs, and tails that go on from the spine.</summary>
sealed class PetBuilder(AnimalSkeleton bones, FigureDetail detail)
{
    readonly AnimalShape shape = bones.Shape;
    readonly float s = bones.Size, front = bones.Shape.Length * 0.5f, skull = bones.Shape.Skull * bones.Size;

    /// <summary>Coarse cells would lose the thin end of a tail.</summary>
    readonly float thinnest = detail.Fine ? 0 : detail.Cell * bones.Size * 0.45f;

    public IEnumerable<BodyPiece> Pieces()
    {
        bool near = detail.Fine;
        float fine = s / 1.2f;
        Vector3 head = bones[AnimalSkeleton.Head];
        Vector3 low = new(-0.40f * s, -0.02f, MathF.Min(bones.TailTip.Z, bones[AnimalSkeleton.Hips].Z - 0.2f * s) - 0.12f * s),
            high = new(0.40f * s, MathF.Max(head.Y + 0.3f * s, bones.TailTip.Y + 0.1f * s), bones.MuzzleEnd.Z + 0.1f * s);
        BodyPiece Face(BodySlot slot, Func<Vector3, float> field, float size) =>
            new(slot, field, head - new Vector3(0.40f * s), head + new Vector3(0.44f * s), _ => Weights.On(AnimalSkeleton.Head), fine * size);

        yield return new(BodySlot.Coat, p => Join(Join(Trunk(p) + Pressed(p), Legs(p), Grown(p.Z / s) * s), Head(p), 0.05f * s), low, high,
            bones.Weigh, fine * 0.88f);
        yield return Face(BodySlot.Ear, p => Ear(p, false), 0.48f);
        if (near && shape.Ears != Ears.Hanging) yield return Face(BodySlot.Skin, p => Ear(p, true), 0.48f);
        if (near)
        {
            yield return Face(BodySlot.Nose, Lips, 0.35f);
            yield return Face(BodySlot.Coat, Lids, 0.33f) with { Covers = false };
            yield return Face(BodySlot.Metal, Glint, 0.14f);
        }
        yield return Face(BodySlot.Nose, Nose, 0.4f);
        // From across the street a dog's eyes are dark.
        bool coloured = near || !shape.IsDog;
        yield return Face(BodySlot.Lens, coloured ? Pupils : Eyes, 0.29f);
        if (coloured) yield return Face(BodySlot.Under, Eyes, 0.29f);
        if (shape.Collar is not null) yield return new(BodySlot.Collar, Collar, low, high, bones.Weigh, fine * 0.4f);
    }

    Vector3 At(float x, float y, float z) => new Vector3(x, y, z) * s;

    float Trunk(Vector3 p)
    {
        float depth = shape.Depth, wide = shape.Chest, loins = shape.Waist;
        var side = p with { X = MathF.Abs(p.X) };
        Vector3 neck = bones[AnimalSkeleton.Neck], head = bones[AnimalSkeleton.Head];
        // The ribs reach down to the elbows and far back; from there the belly rises.
        float d = Ball(p, At(0, 0.965f - depth * 0.5f, front * 0.40f), At(wide, depth * 0.5f, 0.20f + front * 0.42f));
        d = Join(d, Cone(p with { X = p.X * 1.12f }, At(0, 0.945f - loins, front * 0.2f), At(0, 0.940f - loins, -front * 0.85f), loins * s,
            loins * s), 0.12f * s);
        d = Join(d, Cone(p, At(0, 0.930f - shape.Rump, -front + 0.10f), At(0, 0.880f - shape.Rump, -front - 0.055f), shape.Rump * 0.98f * s,
            shape.Rump * 0.86f * s), 0.08f * s);
        // Shoulder blades lean from the withers to the breast.
        d = Join(d, Cone(side, At(wide * 0.25f, 0.915f, front * 0.72f), At(wide * 0.66f, 0.70f, front + 0.035f), 0.060f * s, 0.082f * s), 0.06f * s);
        d = Join(d, Ball(p, At(0, 0.72f, front + 0.045f), At(wide * 0.72f, 0.14f, 0.095f)), 0.08f * s);
        // A neck is deep where it leaves the shoulders, and its nape runs into the skull.
        var thin = p with { X = p.X * 1.12f };
        d = Join(d, Cone(thin, neck - At(0, 0.070f, 0.085f), Vector3.Lerp(neck, head, 0.88f) - At(0, 0.01f, 0.02f), shape.Neck * 1.45f * s,
            shape.Neck * s), 0.11f * s);
        if (shape.Ruff > 0) d = Join(d, Tufts(p, side), 0.05f * s);
        return Join(d, Tail(p), 0.07f * s);
    }

    /// <summary>Long hair on throat and breast, and behind the thighs.</summary>
    float Tufts(Vector3 p, Vector3 side)
    {
        Vector3 neck = bones[AnimalSkeleton.Neck], hips = bones[AnimalSkeleton.Hips];
        float hair = Join(Ball(p, neck + At(0, -0.085f, 0.035f), At(0.120f, 0.190f, 0.105f) * shape.Ruff),
            Cone(side, hips + At(shape.Rump * 0.50f, -0.06f, -0.15f), hips + At(shape.Rump * 0.62f, -0.32f, -0.12f), 0.080f * s * shape.Ruff,
                0.030f * s), 0.01f * s);
        return hair + 0.008f * s * MathF.Sin(p.X / s * 60 + 3 * MathF.Sin(p.Y / s * 14)) * MathF.Sin(p.Y / s * 26);
    }

    /// <summary>Begins within the croup, as thick as it needs, and thins out to its tip; long hair makes its middle full.</summary>
    float Tail(Vector3 p)
    {
        Vector3 root = bones[AnimalSkeleton.Tail], middle = bones[AnimalSkeleton.TailEnd], bend = middle * 2 - (root + bones.TailTip) / 2;
        float Width(float at) => MathF.Max(thinnest, shape.TailWidth * (1.15f - 0.62f * at + 0.55f * shape.Ruff * MathF.Sin(at * 2.9f)) * s);
        float d = Cone(p, At(0, 0.89f - shape.TailWidth * 1.3f + 0.0003f * shape.TailUp, 0.02f - front), root, shape.TailWidth * 1.3f * s, Width(0));
        var from = root;
        for (int i = 1; i <= 5; i++)
        {
            float t = i / 5f;
            var to = Vector3.Lerp(Vector3.Lerp(root, bend, t), Vector3.Lerp(bend, bones.TailTip, t), t);
            d = Join(d, Cone(p, from, to, Width(t - 0.2f), Width(t)), 0.015f * s);
            from = to;
        }
        return d;
    }

    /// <summary>Thighs grow out of the croup without a furrow.</summary>
    static float Grown(float z) => float.Lerp(0.11f, 0.05f, Step(-0.25f, 0.05f, z));

    float Legs(Vector3 p)
    {
        float w = shape.Legs * s, all = float.MaxValue;
        for (int leg = p.X < 0 ? 0 : 1; leg < 4; leg += 2)
        {
            bool ahead = leg < 2;
            Vector3 a = bones[AnimalSkeleton.Leg(leg, 0)], b = bones[AnimalSkeleton.Leg(leg, 1)], c = bones[AnimalSkeleton.Leg(leg, 2)],
                paw = bones.Paws[leg];
            float d;
            if (ahead)
            {
                d = Join(Cone(p, a, b, 0.085f * w, 0.064f * w), Cone(p, b, Vector3.Lerp(b, c, 0.35f), 0.060f * w, 0.054f * w), 0.04f * s);
                d = Join(d, Cone(p, Vector3.Lerp(b, c, 0.35f), c, 0.054f * w, 0.039f * w), 0.02f * s);
            }
            else
            {
                // Thighs are broad from the side and flat from behind; a sinew runs down to the heel.
                var flat = p with { X = a.X + (p.X - a.X) * 1.5f };
                d = Join(Cone(flat, a + At(0, -0.075f, -0.01f), b + At(0, 0.015f, -0.02f), 0.145f * w, 0.098f * w),
                    Cone(flat, a + At(0, -0.03f, -0.085f), Vector3.Lerp(b, c, 0.62f) - At(0, 0, 0.012f), 0.100f * w, 0.046f * w), 0.05f * s) * 0.85f;
                d = Join(d, Cone(p, b, c, 0.066f * w, 0.036f * w), 0.04f * s);
                d = Join(d, Ball(p, c + At(0, 0.008f, -0.010f), new Vector3(0.036f, 0.044f, 0.042f) * w), 0.02f * s);
            }
            d = Join(d, Cone(p, c, paw + At(0, 0.05f, 0), 0.039f * w, 0.040f * w), 0.02f * s);
            d = Join(d, Ball(p, paw + At(0, 0.034f, 0.014f), new Vector3(0.053f, 0.042f, 0.060f) * w), 0.02f * s);
            for (int toe = 0; toe < 4; toe++)
            {
                float off = toe - 1.5f;
                d = Join(d, Ball(p, paw + new Vector3(off * 0.0270f, 0.022f, 0.066f - 0.008f * off * off) * w,
                    new Vector3(0.0190f, 0.026f, 0.030f) * w), 0.006f * s);
            }
            all = MathF.Min(all, d);
        }
        return MathF.Max(all, -p.Y);
    }

    /// <summary>Head measure: x outwards, y up, z along the muzzle, from the middle of the skull.</summary>
    Vector3 ToHead(Vector3 p)
    {
        var z = Vector3.Normalize(bones.MuzzleEnd - bones[AnimalSkeleton.Head]);
        var q = p - bones[AnimalSkeleton.Head];
        return new Vector3(MathF.Abs(q.X), q.Y * z.Z - q.Z * z.Y, q.Y * z.Y + q.Z * z.Z) / skull;
    }

    float Length => 0.55f + shape.Muzzle / shape.Skull;
    float Wide => shape.MuzzleWidth / shape.Skull;

    float Head(Vector3 p)
    {
        var q = ToHead(p);
        return (shape.IsDog ? DogHead(q) : CatHead(q)) * skull;
    }

    float DogHead(Vector3 q)
    {
        float d = Ball(q, new(0, 0.02f, -0.05f), new(0.84f, 0.74f, 0.95f));
        d = Join(d, Ball(q, new(0.42f, -0.26f, 0.16f), new(0.40f, 0.42f, 0.52f)), 0.16f);
        d = Join(d, Ball(q, new(0.32f, 0.42f, 0.44f), new(0.24f, 0.15f, 0.22f)), 0.16f);
        // A muzzle is a box with round edges, as deep at the nose as before the eyes; its lips hang over the jaw.
        float t = Math.Clamp((q.Z - 0.4f) / (Length - 0.4f), 0, 1), half = (Length - 0.3f) / 2;
        float wide = Wide * float.Lerp(1.22f, 0.88f, t), high = Wide * float.Lerp(1.16f, 0.93f, t);
        d = Join(d, Box(q, new(0, -0.15f, Length - Wide * 0.12f - half), new(wide, high, half), Wide * 0.66f), 0.20f);
        d = Join(d, Cone(q, new(0, -0.50f, 0.20f), new(0, -0.15f - Wide * 0.92f, Length - Wide * 1.10f), 0.34f, Wide * 0.44f), 0.04f);
        return d;
    }

    float CatHead(Vector3 q)
    {
        float d = Ball(q, Vector3.Zero, new(0.92f, 0.84f, 0.90f));
        d = Join(d, Ball(q, new(0.50f, -0.26f, 0.22f), new(0.42f, 0.38f, 0.44f)), 0.20f);
        d = Join(d, Cone(q, new(0, 0.10f, 0.62f), new(0, -0.10f, Length - 0.16f), 0.26f, 0.13f), 0.14f);
        d = Join(d, Ball(q, new(0.15f, -0.27f, Length - 0.23f), new(0.22f, 0.17f, 0.20f)), 0.07f);
        return Join(d, Ball(q, new(0, -0.46f, Length - 0.33f), new(0.22f, 0.15f, 0.20f)), 0.06f);
    }

    /// <summary>How high the mouth runs: from under the nose down to both sides, and up again to its corners.</summary>
    float Lip(float aside, float back) => shape.IsDog ? -0.15f - Wide * (0.46f + 0.42f * MathF.Min(1,
        aside * aside / (Wide * Wide * 0.5f))) + 0.12f * back * back
        : -0.37f - 0.05f * MathF.Sin(MathF.Min(aside * 12, 4)) + 0.05f * back;

    float Lips(Vector3 p)
    {
        var q = ToHead(p);
        float from = shape.IsDog ? 0.80f : 0.86f, ends = Length - Wide * 0.8f, back = Math.Clamp((ends - q.Z) / (ends - from), 0, 1);
        float line = Both(MathF.Abs(q.Y - Lip(q.X, back)) - 0.024f, from - q.Z, 0.03f);
        float cleft = MathF.Max(MathF.Max(q.X - 0.020f, ends - q.Z), MathF.Max(q.Y + 0.12f, Lip(0, 0) - q.Y));
        return Both(Head(p) - 0.020f * skull, MathF.Min(line, cleft) * skull, 0.01f * skull);
    }

    /// <param name="inside">Only the bare skin within.</param>
    float Ear(Vector3 p, bool inside)
    {
        var q = ToHead(p);
        float e = shape.EarSize;
        if (shape.Ears == Ears.Hanging)
        {
            // A leather triangle: it rises a little from the skull, folds and lies along the cheek.
            float leaf = Cone(q with { X = 0 }, new(0, 0.24f, -0.20f), new(0, 0.24f - 0.80f * e, 0.12f), 0.40f, 0.17f * e);
            float rise = MathF.Max(0, q.Y + 0.05f);
            return Both(leaf, MathF.Abs(q.X - 0.89f + 0.95f * rise * rise) - 0.085f, 0.10f) * skull;
        }
        // A leaf rolled into a cup that opens ahead and outwards.
        var (wide, high) = shape.IsDog ? (0.50f, 0.86f) : (0.46f, 0.80f);
        var d = q - (shape.IsDog ? new Vector3(0.47f, 0.40f, -0.16f) : new(0.50f, 0.42f, -0.08f));
        float across = d.X * 0.82f - d.Z * 0.57f, ahead = d.X * 0.57f + d.Z * 0.82f, less = inside ? 0.085f * e : 0;
        float cup = Cone(new(across, d.Y, 0), Vector3.Zero, new(0.10f * e, high * e, 0), wide * e - less, 0.05f - less * 0.4f);
        float ear = Both(cup, MathF.Abs(ahead - 1.0f / e * across * across + 0.10f * d.Y - (inside ? 0.055f : 0)) - (inside ? 0.035f : 0.066f),
            0.05f);
        if (shape.Ears != Ears.Tipped) return ear * skull;
        // The upper half falls over ahead.
        float fold = 0.46f * e, up = d.Y - fold, flap = 0.62f * ahead - 0.78f * up;
        ear = Both(ear, up, 0.05f);
        if (inside) return ear * skull;
        return Join(ear, Both(Cone(new(across, flap, 0), new(0.05f * e, 0, 0), new(0.12f * e, 0.46f * e, 0), 0.30f * e, 0.07f),
            MathF.Max(MathF.Abs(0.78f * ahead + 0.62f * up) - 0.060f, -flap - 0.05f), 0.04f), 0.04f) * skull;
    }

    float Nose(Vector3 p)
    {
        var q = ToHead(p);
        if (!shape.IsDog) return Ball(q, new(0, -0.12f, Length - 0.04f), new(0.10f, 0.065f, 0.07f)) * skull;
        return Join(Ball(q, new(0, -0.17f + Wide * 0.62f, Length - Wide * 0.36f), new(Wide * 0.52f, Wide * 0.34f, Wide * 0.36f)),
            Ball(q, new(Wide * 0.24f, -0.17f + Wide * 0.50f, Length - Wide * 0.24f), new(Wide * 0.30f, Wide * 0.29f, Wide * 0.24f)), 0.04f) * skull;
    }

    Vector3 EyeAt => shape.IsDog ? new(0.48f, 0.18f, 0.655f) : new(0.40f, 0.10f, 0.66f);
    float EyeSize => shape.IsDog ? 0.188f : 0.245f;
    Vector3 Gaze => Vector3.Normalize(shape.IsDog ? new(0.80f, 0.06f, 1) : new(0.42f, 0.04f, 1));

    float Eyes(Vector3 p) => Ball(ToHead(p), EyeAt, new(EyeSize)) * skull;

    /// <summary>Lie in the eyeballs; those of cats are upright.</summary>
    float Pupils(Vector3 p)
    {
        var q = ToHead(p) - EyeAt;
        float along = Vector3.Dot(q, Gaze);
        var off = (q - Gaze * along) * (shape.IsDog ? Vector3.One : new(1.35f, 1, 1.35f));
        return Both(q.Length() - EyeSize - 0.010f, MathF.Max(off.Length() - 0.150f, -along), 0.01f) * skull;
    }

    /// <summary>Cover the upper third of the eyes and a little below: bare balls stare.</summary>
    float Lids(Vector3 p)
    {
        var q = ToHead(p) - EyeAt;
        float upper = EyeSize * (shape.IsDog ? 0.74f : 0.82f) - (shape.IsDog ? 0.10f : 0) * q.X, lower = -EyeSize * (shape.IsDog ? 0.88f : 1);
        return Both(q.Length() - EyeSize - 0.020f, MathF.Min(upper - q.Y, q.Y - lower), 0.015f) * skull;
    }

    /// <summary>The spark of light without which eyes are buttons.</summary>
    float Glint(Vector3 p) => Ball(ToHead(p), EyeAt + Vector3.Normalize(Gaze + new Vector3(0.12f, 0.30f, 0)) * (EyeSize + 0.005f),
        new(0.036f)) * skull;

    float AlongNeck(Vector3 p)
    {
        Vector3 neck = bones[AnimalSkeleton.Neck], head = bones[AnimalSkeleton.Head];
        return Vector3.Dot(p - Vector3.Lerp(neck, head, AnimalSkeleton.CollarAt), Vector3.Normalize(head - neck)) / s;
    }

    /// <summary>A collar lies in the hair, which stands up on both sides of it.</summary>
    float Pressed(Vector3 p)
    {
        if (shape.Collar is null) return 0;
        float along = AlongNeck(p) / 0.030f;
        return MathF.Abs(along) > 3 ? 0 : (0.012f * MathF.Exp(-along * along) - 0.008f * MathF.Exp(-(MathF.Abs(along) - 1.5f) * (MathF.Abs(along) - 1.5f) * 3)) * s;
    }

    /// <summary>Single hairs hang over its edges.</summary>
    float Collar(Vector3 p) => Both(Trunk(p) + (thinnest > 0 ? 0.001f : 0.004f) * s,
        (MathF.Abs(AlongNeck(p)) - 0.018f + 0.003f * MathF.Sin((p.X * 90 + p.Z * 40) / s)) * s, 0.010f * s);
}
