using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Melts a body together along the joints.</summary>
public sealed class AnimalBuilder(AnimalSkeleton bones)
{
    readonly AnimalShape shape = bones.Shape;
    readonly float s = bones.Size;

    public static List<FigurePart> Build(AnimalSkeleton bones, FigureDetail detail) => Tailor.Make([.. new AnimalBuilder(bones).Pieces()], detail);

    IEnumerable<BodyPiece> Pieces()
    {
        float fine = s / 1.2f;
        Vector3 low = new(-0.50f * s, -0.02f, MathF.Min(bones.TailTip.Z, bones[AnimalSkeleton.Hips].Z) - 0.3f * s),
            high = new(0.50f * s, MathF.Max(bones[AnimalSkeleton.Head].Y, bones.TailTip.Y) + 0.45f * s, bones.MuzzleEnd.Z + 0.1f * s);
        BodyPiece Whole(BodySlot slot, Func<Vector3, float> field, float size = 1) => new(slot, field, low, high, Weigh, fine * size);
        BodyPiece Face(BodySlot slot, Func<Vector3, float> field, float size) =>
            new(slot, field, bones[AnimalSkeleton.Head] - new Vector3(0.36f * s),
            bones[AnimalSkeleton.Head] + new Vector3(0.40f * s), _ => Weights.On(AnimalSkeleton.Head), fine * size);

        if (shape.Coat == Coat.Wool)
        {
            yield return Whole(BodySlot.Coat, p => Trunk(p)
                + 0.016f * s * MathF.Sin(p.X / s * 34 + 2 * MathF.Sin(p.Z / s * 11)) * MathF.Sin(p.Y / s * 34 + 1) * MathF.Sin(p.Z / s * 34 + 2 * MathF.Sin(p.Y / s * 13)));
            yield return Whole(BodySlot.Muzzle, p => MathF.Min(Legs(p), Head(p)), 0.8f);
        }
        else yield return Whole(BodySlot.Coat, p => Join(Join(Trunk(p), Legs(p), 0.10f * s), Head(p), 0.06f * s), 0.85f);

        yield return Face(BodySlot.Ear, Ear, 0.42f);
        yield return Face(BodySlot.Nose, Nose, 0.4f);
        yield return Face(BodySlot.Lens, p => Eyes(p, 1), 0.25f);
        if (shape.Iris is not null) yield return Face(BodySlot.Under, p => Eyes(p, 0), 0.25f);
        if (shape.Hoofs) yield return new(BodySlot.Hoof, Hoofs, low, high with { Y = 0.1f * s }, Weigh, fine * 0.6f);
        if (shape.Horns) yield return Face(BodySlot.Trim, Horns, 0.5f);
        if (shape.Mane is not null) yield return Whole(BodySlot.Hair, Mane, 0.5f);
        if (shape.Collar is not null) yield return Whole(BodySlot.Collar, Collar, 0.4f);
        if (shape.Udder)
            yield return Whole(BodySlot.Nose,
            p => Ball(p, new Vector3(0, 0.525f, -shape.Length * 0.5f + 0.17f) * s, new Vector3(0.085f, 0.075f, 0.105f) * s), 0.8f);
    }

    float Trunk(Vector3 p)
    {
        Vector3 hips = bones[AnimalSkeleton.Hips], chest = bones[AnimalSkeleton.Chest], neck = bones[AnimalSkeleton.Neck],
            head = bones[AnimalSkeleton.Head];
        var q = p with { X = p.X * 1.12f }; // ribs are higher than wide
        var belly = new Vector3(0, chest.Y - (shape.Chest - shape.Waist) * 0.35f * s, -0.10f * s);
        float d = Join(Cone(q, hips, belly, shape.Rump * s, shape.Waist * s),
            Cone(q, belly, chest + new Vector3(0, 0, 0.08f * s), shape.Waist * s, shape.Chest * s), 0.08f * s);
        d = Join(d, Cone(p, neck - new Vector3(0, 0.05f * s, 0.05f * s), head, shape.Neck * 1.12f * s, shape.Neck * 0.80f * s), 0.12f * s);
        if (shape.Ruff > 0)
        {
            // Long hair on throat and chest, and behind the thighs, lies in tufts.
            float ruff = Join(Ball(p, Vector3.Lerp(neck, head, 0.35f) + new Vector3(0, -0.06f, 0.05f) * s, new Vector3(0.115f, 0.165f, 0.105f) * s * shape.Ruff),
                Ball(p, hips + new Vector3(0, -0.14f, -0.10f) * s, new Vector3(0.135f, 0.135f, 0.075f) * s * shape.Ruff), 0.01f * s);
            d = Join(d, ruff + 0.009f * s * MathF.Sin(p.X / s * 60 + 3 * MathF.Sin(p.Y / s * 14)) * MathF.Sin(p.Y / s * 26), 0.05f * s);
        }
        Vector3 tail = bones[AnimalSkeleton.Tail], middle = bones[AnimalSkeleton.TailEnd];
        float tails = float.MaxValue;
        var bend = middle * 2 - (tail + bones.TailTip) / 2; // the curve goes through the middle joint
        var from = tail;
        for (int i = 1; i <= 5; i++)
        {
            float t = i / 5f;
            var to = Vector3.Lerp(Vector3.Lerp(tail, bend, t), Vector3.Lerp(bend, bones.TailTip, t), t);
            float Width(float at) => shape.TailWidth * (0.70f + 0.6f * MathF.Sin(at * 2.6f) - 0.68f * at) * s;
            tails = Join(tails, Cone(p, from, to, Width(t - 0.2f), Width(t)), 0.01f * s);
            from = to;
        }
        if (shape.Hoofs) tails = MathF.Min(tails, Ball(p, bones.TailTip, new Vector3(0.032f, 0.07f, 0.032f) * s));
        return Join(d, tails, 0.05f * s);
    }

    float Legs(Vector3 p)
    {
        float all = float.MaxValue, w = shape.Legs * s;
        for (int leg = p.X < 0 ? 0 : 1; leg < 4; leg += 2)
        {
            bool front = leg < 2;
            Vector3 a = bones[AnimalSkeleton.Leg(leg, 0)], b = bones[AnimalSkeleton.Leg(leg, 1)],
                c = bones[AnimalSkeleton.Leg(leg, 2)], paw = bones.Paws[leg];
            float thigh = shape.Coat == Coat.Wool ? 0.055f : front ? 0.066f : 0.120f; // wool hides it
            float d = Join(Cone(p, a, b, thigh * w, (front ? 0.048f : 0.070f) * w),
                Cone(p, b, c, (front ? 0.043f : 0.058f) * w, 0.031f * w), 0.05f * s);
            d = Join(d, Cone(p, c, paw + new Vector3(0, 0.05f * s, 0), 0.032f * w, 0.030f * w), 0.03f * s);
            d = Join(d, Ball(p, paw + new Vector3(0, 0.028f, shape.Hoofs ? 0 : 0.022f) * s,
                new Vector3(0.042f, 0.034f, shape.Hoofs ? 0.042f : 0.060f) * w), 0.025f * s);
            all = MathF.Min(all, d);
        }
        return MathF.Max(all, -p.Y);
    }

    /// <summary>Head measure: x outwards, y up, z along the muzzle, from the middle of the skull.</summary>
    Vector3 ToHead(Vector3 p)
    {
        var z = Vector3.Normalize(bones.MuzzleEnd - bones[AnimalSkeleton.Head]);
        var q = p - bones[AnimalSkeleton.Head];
        return new Vector3(MathF.Abs(q.X), q.Y * z.Z - q.Z * z.Y, q.Y * z.Y + q.Z * z.Z) / (shape.Skull * s);
    }

    float Length => 0.55f + shape.Muzzle / shape.Skull;
    float Wide => shape.MuzzleWidth / shape.Skull;

    float Head(Vector3 p)
    {
        var q = ToHead(p);
        float d = Ball(q, Vector3.Zero, shape.Hoofs ? new(0.80f, 0.86f, 1.0f) : new(0.86f, 0.82f, 0.92f));
        var tip = new Vector3(0, -0.16f, Length - Wide);
        d = Join(d, Cone(q, new(0, -0.12f, 0.35f), tip, MathF.Min(0.62f, Wide * 1.35f), Wide), 0.42f);
        d = Join(d, Cone(q, new(0, -0.38f, 0.25f), tip - new Vector3(0, Wide * 0.55f, 0.12f), 0.38f, Wide * 0.62f), 0.12f); // jaw
        // lips
        if (!shape.Hoofs) d = Join(d, Ball(q, new(Wide * 0.5f, -0.24f, Length - Wide * 0.85f), new(Wide * 0.72f, Wide * 0.62f, Wide * 0.8f)), 0.06f);
        return d * shape.Skull * s;
    }

    float Ear(Vector3 p)
    {
        var q = ToHead(p);
        float e = shape.EarSize;
        float ear = shape.Ears switch
        {
            Ears.Pointed => Both(Cone(q, new(0.48f, 0.50f, -0.18f), new(0.66f, 0.50f + 0.86f * e, -0.22f), 0.34f * e, 0.03f),
                MathF.Abs(q.Z + 0.20f - (q.X - 0.5f) * 0.3f) - 0.085f, 0.08f),
            Ears.Hanging => Ball(q - new Vector3(0.10f * (0.3f - q.Y), 0, 0), new(0.84f, -0.10f, -0.10f), new(0.13f, 0.62f * e, 0.36f * e)),
            _ => Ball(q - new Vector3(0, (q.X - 0.9f) * -0.30f, 0), new(1.22f, 0.34f, -0.40f), new(0.66f * e, 0.27f * e, 0.12f)),
        };
        if (shape.Ears == Ears.Pointed) ear = Both(ear, -Ball(q, new(0.56f, 0.78f, -0.05f), new(0.18f * e, 0.42f * e, 0.11f)), 0.05f);
        return ear * shape.Skull * s;
    }

    float Nose(Vector3 p)
    {
        var q = ToHead(p);
        float d = shape.Hoofs ? Both(Cone(q, new(0, -0.14f, 0.5f), new(0, -0.18f, Length - Wide), Wide * 1.2f, Wide * 1.06f),
            Length - Wide * 0.62f - q.Z, 0.08f)
            : Ball(q, new(0, -0.16f + Wide * 0.62f, Length - Wide * 0.22f), new(Wide * 0.44f, Wide * 0.32f, Wide * 0.30f));
        return d * shape.Skull * s;
    }

    /// <summary>Dark balls; cats have coloured ones with a narrow pupil in front.</summary>
    float Eyes(Vector3 p, int pupil)
    {
        float size = shape.Hoofs ? 0.20f : shape.Skull > 0.18f ? 0.19f : 0.17f;
        var at = shape.Hoofs ? new Vector3(0.74f, 0.26f, 0.44f) : shape.Ears == Ears.Pointed && shape.Muzzle < 0.1f
            ? new Vector3(0.40f, 0.14f, 0.665f) : new Vector3(0.385f, 0.22f, 0.745f);
        if (shape.Iris is null) return Ball(ToHead(p), at, new(size)) * shape.Skull * s;
        var way = Vector3.Normalize(new Vector3(0.42f, 0.08f, 1));
        return (pupil == 0 ? Ball(ToHead(p), at, new(0.215f)) : Ball(ToHead(p), at + way * 0.175f, new(0.060f, 0.135f, 0.055f))) * shape.Skull * s;
    }

    float Horns(Vector3 p)
    {
        var q = ToHead(p);
        return Join(Cone(q, new(0.42f, 0.70f, -0.40f), new(1.0f, 0.95f, -0.42f), 0.15f, 0.11f),
            Cone(q, new(1.0f, 0.95f, -0.42f), new(1.22f, 1.42f, -0.25f), 0.11f, 0.03f), 0.1f) * shape.Skull * s;
    }

    float Hoofs(Vector3 p)
    {
        float all = float.MaxValue;
        foreach (var paw in bones.Paws)
            all = MathF.Min(all, Cone(p, paw + new Vector3(0, -0.02f, 0.010f) * s, paw + new Vector3(0, 0.06f, 0) * s, 0.064f * shape.Legs * s,
            0.052f * shape.Legs * s));
        return Both(all, MathF.Max(p.Y - 0.060f * s, -p.Y), 0.01f * s);
    }

    /// <summary>Locks that fall to both sides of the neck, a tuft between the ears, and the tail.</summary>
    float Mane(Vector3 p)
    {
        Vector3 neck = bones[AnimalSkeleton.Neck], head = bones[AnimalSkeleton.Head], way = Vector3.Normalize(head - neck), up = new(0, way.Z, -way.Y);
        float all = float.MaxValue;
        var side = p with { X = MathF.Abs(p.X) };
        const int locks = 12;
        for (int i = 0; i < locks; i++)
        {
            float t = i / (locks - 1f), thick = float.Lerp(1.14f, 0.82f, t) * shape.Neck * s, long_ = (1.25f - 0.45f * t + 0.22f * MathF.Sin(i * 2.3f)) * thick;
            var root = Vector3.Lerp(neck, head, -0.10f + 0.95f * t) + up * thick * 1.02f;
            Vector3 over = root + new Vector3(thick * 0.78f, -thick * 0.26f, 0), tip = root + new Vector3(thick * 1.10f, -long_, -0.035f * s);
            all = Join(all, Join(Cone(side, root, over, 0.034f * s, 0.030f * s), Cone(side, over, tip, 0.030f * s, 0.007f * s), 0.012f * s), 0.005f * s);
        }
        var crown = head + up * shape.Skull * 0.80f * s;
        all = Join(all, Cone(p, crown, crown + (Vector3.Normalize(bones.MuzzleEnd - head) * 0.14f + up * 0.012f) * s, 0.036f * s, 0.008f * s), 0.01f * s);
        Vector3 tail = bones[AnimalSkeleton.Tail], middle = bones[AnimalSkeleton.TailEnd];
        float width = shape.TailWidth * s;
        return MathF.Min(all, Join(Cone(p, Vector3.Lerp(tail, middle, 0.3f), middle, width * 1.05f, width * 1.6f),
            Cone(p, middle, bones.TailTip - new Vector3(0, 0.10f * s, 0), width * 1.6f, width * 0.5f), 0.03f * s)
            + 0.006f * s * MathF.Sin(MathF.Atan2(p.X, p.Z - middle.Z) * 7));
    }

    float Collar(Vector3 p)
    {
        Vector3 neck = bones[AnimalSkeleton.Neck], head = bones[AnimalSkeleton.Head], way = Vector3.Normalize(head - neck);
        float along = Vector3.Dot(p - Vector3.Lerp(neck, head, 0.46f), way);
        return Both(Trunk(p) - 0.014f * s, MathF.Abs(along) - 0.024f * s, 0.01f * s);
    }

    /// <summary>The nearest bones share a point; how sharply is a matter of size.</summary>
    Weights Weigh(Vector3 p)
    {
        Span<float> away = stackalloc float[19];
        float Bone(Vector3 a, Vector3 b, float width) => Cone(p, a, b, width * s, width * s);
        away[0] = Bone(bones[0], bones[1], shape.Rump);
        away[1] = Bone(bones[1], bones[2], shape.Waist);
        away[2] = Bone(bones[2], bones[3], shape.Chest);
        away[3] = Bone(bones[3], Vector3.Lerp(bones[3], bones[4], 0.75f), shape.Neck * 0.9f);
        away[4] = Bone(bones[4], bones.MuzzleEnd, shape.Skull * 0.9f);
        away[5] = Bone(bones[5], bones[6], shape.TailWidth);
        away[6] = Bone(bones[6], bones.TailTip, shape.TailWidth);
        for (int leg = 0; leg < 4; leg++)
        {
            bool other = p.X < 0 != (leg % 2 == 0);
            int a = AnimalSkeleton.Leg(leg, 0);
            away[a] = other ? 9 : Bone(bones[a], bones[a + 1], 0.07f);
            away[a + 1] = other ? 9 : Bone(bones[a + 1], bones[a + 2], 0.05f);
            away[a + 2] = other ? 9 : Bone(bones[a + 2], bones.Paws[leg], 0.04f);
        }
        float nearest = float.MaxValue;
        foreach (float d in away) nearest = MathF.Min(nearest, d);
        var result = new Weights();
        for (int i = 0; i < away.Length; i++) result.Add(i, MathF.Exp(-(away[i] - nearest) / (0.022f * s)));
        return result.Whole();
    }
}
