/*
 * Builds the body of a hoofed animal from distance fields, which are negative inside and positive
 * outside. Build hands the pieces to Tailor.Make; Pieces pairs each field with a slot, a box,
 * joint weights and a fineness. Trunk, Legs and Mane measure in the animal's own space, with
 * lengths as shares of its size, while the parts of the head go through ToHead and are scaled back
 * at the end. Join melts shapes together, Min only sets them side by side, and Both keeps what two
 * have in common.
 */
using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Melts what has hoofs together along the joints; a PetBuilder does dogs and cats.</summary>
public sealed class AnimalBuilder(AnimalSkeleton bones)
{
    readonly AnimalShape shape = bones.Shape;
    readonly float s = bones.Size;

    /// <summary>Coarse cells would lose the thin middle of a tail and keep its tuft.</summary>
    float thinnest;

    /// <summary>
    /// The initializer sets the least tail width before Pieces runs. Fine detail needs none and
    /// gets 0; otherwise it is 0.45 of a cell, scaled by the animal's size.
    /// </summary>
    public static List<FigurePart> Build(AnimalSkeleton bones, FigureDetail detail) => Tailor.Make([.. bones.Shape.Hoofs
        ? new AnimalBuilder(bones) { thinnest = detail.Fine ? 0 : detail.Cell * bones.Size * 0.45f }.Pieces(detail.Fine) : new PetBuilder(bones, detail).Pieces()], detail);

    IEnumerable<BodyPiece> Pieces(bool near)
    {
        float fine = s / 1.2f;
        // The box has to hold the whole surface, so longer parts need wider margins. It starts a
        // little below the ground because legs and hoofs are cut off at y = 0 and must close
        // inside it.
        Vector3 low = new(-0.50f * s, -0.02f, MathF.Min(bones.TailTip.Z, bones[AnimalSkeleton.Hips].Z) - 0.3f * s),
            high = new(0.50f * s, MathF.Max(bones[AnimalSkeleton.Head].Y, bones.TailTip.Y) + 0.45f * s, bones.MuzzleEnd.Z + 0.1f * s);
        BodyPiece Whole(BodySlot slot, Func<Vector3, float> field, float size = 1) => new(slot, field, low, high, bones.Weigh, fine * size);
        // These pieces hang on the head joint alone and so stay rigid when the neck bends. Their
        // box goes with the head, and horns or ears must fit into it.
        BodyPiece Face(BodySlot slot, Func<Vector3, float> field, float size) =>
            new(slot, field, bones[AnimalSkeleton.Head] - new Vector3(0.36f * s),
            bones[AnimalSkeleton.Head] + new Vector3(0.40f * s), _ => Weights.On(AnimalSkeleton.Head), fine * size);

        if (shape.Coat == Coat.Wool)
        {
            // Dividing by the size keeps the number of curls the same on small and large animals.
            // The inner sines bend the rows, which would otherwise form a plain grid.
            yield return Whole(BodySlot.Coat, p => Trunk(p)
                + 0.016f * s * MathF.Sin(p.X / s * 34 + 2 * MathF.Sin(p.Z / s * 11)) * MathF.Sin(p.Y / s * 34 + 1) * MathF.Sin(p.Z / s * 34 + 2 * MathF.Sin(p.Y / s * 13)));
            yield return Whole(BodySlot.Muzzle, p => MathF.Min(Legs(p), Head(p)), 0.8f);
        }
        else yield return Whole(BodySlot.Coat, p => Join(Join(Trunk(p), Legs(p), 0.045f * s), Head(p), 0.045f * s), 0.85f);

        yield return Face(BodySlot.Ear, p => Ear(p, false), 0.42f);
        if (near && shape.Ears == Ears.Pointed) yield return Face(BodySlot.Skin, p => Ear(p, true), 0.42f);
        // Nostrils and mouth share the slot of the hoofs, so a change to its look shows in both
        // places.
        if (near) yield return Face(BodySlot.Hoof, Snout, 0.35f);
        if (near) yield return Face(BodySlot.Metal, Glint, 0.14f);
        yield return Face(BodySlot.Nose, Nose, 0.4f);
        yield return Face(BodySlot.Lens, Eyes, 0.25f);
        yield return new(BodySlot.Hoof, Hoofs, low, high with { Y = 0.1f * s }, bones.Weigh, fine * 0.6f);
        if (shape.Horns) yield return Face(BodySlot.Trim, Horns, 0.5f);
        if (shape.Mane is not null) yield return Whole(BodySlot.Hair, Mane, 0.5f);
        if (shape.Udder) yield return Whole(BodySlot.Nose, Udder, 0.6f);
    }

    /// <summary>With four teats.</summary>
    float Udder(Vector3 p)
    {
        Vector3 middle = new Vector3(0, 0.520f, -shape.Length * 0.5f + 0.19f) * s, side = p with { X = MathF.Abs(p.X) };
        float d = Ball(p, middle, new Vector3(0.100f, 0.095f, 0.135f) * s);
        foreach (float z in (ReadOnlySpan<float>)[-0.055f, 0.055f])
        {
            // The root lies just within the bag, as 0.23 + 0.54 + 0.17 = 0.94 of its ball, so no
            // gap can open. The mirrored x makes two teats of each cone.
            var root = middle + new Vector3(0.048f, -0.070f, z) * s;
            d = Join(d, Cone(side, root, root - new Vector3(0, 0.050f, 0) * s, 0.017f * s, 0.013f * s), 0.015f * s);
        }
        return d;
    }

    float Trunk(Vector3 p)
    {
        Vector3 hips = bones[AnimalSkeleton.Hips], chest = bones[AnimalSkeleton.Chest], neck = bones[AnimalSkeleton.Neck],
            head = bones[AnimalSkeleton.Head];
        // Height of the barrel's middle line. A chest of 0.25 puts it at 0.75, and the chest ball
        // below then reaches up to 0.725 + 0.275 = 1, the full size.
        float front = shape.Length * 0.5f, top = 1 - shape.Chest;
        var side = p with { X = MathF.Abs(p.X) };
        float d = Ball(p, new Vector3(0, top - 0.025f, front * 0.45f) * s, new Vector3(shape.Chest * 0.80f, shape.Chest * 1.10f, shape.Chest * 0.64f + front * 0.42f) * s);
        d = Join(d, Cone(p with { X = p.X * 1.10f }, new Vector3(0, top + 0.005f, front * 0.15f) * s, new Vector3(0, top + 0.005f, -front * 0.72f) * s, shape.Waist * s, shape.Waist * 0.94f * s), 0.10f * s);
        d = Join(d, Ball(p, hips + new Vector3(0, 0.005f, 0) * s, new Vector3(shape.Rump * 0.88f, shape.Rump * 0.95f, shape.Rump * 1.12f) * s), 0.10f * s);
        // Shoulder blades meet in the withers.
        d = Join(d, Cone(side, new Vector3(shape.Chest * 0.22f, 0.915f, front * 0.62f) * s, new Vector3(shape.Chest * 0.56f, top - 0.06f, front + 0.01f) * s, 0.062f * s, 0.088f * s), 0.05f * s);
        // Begins below and behind the neck joint, deep in the chest. Under wool it stops at 0.62
        // of the way, since the bare head is a piece of its own there.
        d = Join(d, Cone(p, neck - new Vector3(0, 0.075f, 0.075f) * s, Vector3.Lerp(neck, head, shape.Coat == Coat.Wool ? 0.62f : 0.94f), shape.Neck * 1.24f * s, shape.Neck * 0.78f * s), 0.10f * s);
        Vector3 tail = bones[AnimalSkeleton.Tail], middle = bones[AnimalSkeleton.TailEnd];
        float tails = float.MaxValue, hidden = shape.Mane is null ? 1 : 0.5f; // within the hair of a horse's tail
        // Halfway along, the curve is a quarter root, half bend and a quarter tip; solved for the
        // bend, this gives the line below.
        var bend = middle * 2 - (tail + bones.TailTip) / 2; // the curve goes through the middle joint
        var from = tail;
        for (int i = 1; i <= 5; i++)
        {
            float t = i / 5f;
            var to = Vector3.Lerp(Vector3.Lerp(tail, bend, t), Vector3.Lerp(bend, bones.TailTip, t), t);
            // The factor is 0.70 at the root, about 0.95 at 0.4 and 0.33 at the tip. The caller's
            // step of 0.2 belongs to the five parts of the loop, so that neighbouring cones meet
            // in equal width.
            float Width(float at) => MathF.Max(thinnest, shape.TailWidth * hidden * (0.70f + 0.6f * MathF.Sin(at * 2.6f) - 0.68f * at) * s);
            tails = Join(tails, Cone(p, from, to, Width(t - 0.2f), Width(t)), 0.01f * s);
            from = to;
        }
        if (shape.Mane is null) tails = MathF.Min(tails, Ball(p, bones.TailTip, new Vector3(0.032f, 0.07f, 0.032f) * s));
        return Join(d, tails, 0.05f * s);
    }

    float Legs(Vector3 p)
    {
        float all = float.MaxValue, w = shape.Legs * s;
        // Measures only the two legs on the point's own side: 0 and 2 for negative x, otherwise 1
        // and 3. Numbers below 2 are front legs.
        for (int leg = p.X < 0 ? 0 : 1; leg < 4; leg += 2)
        {
            bool front = leg < 2;
            Vector3 a = bones[AnimalSkeleton.Leg(leg, 0)], b = bones[AnimalSkeleton.Leg(leg, 1)],
                c = bones[AnimalSkeleton.Leg(leg, 2)], paw = bones.Paws[leg];
            float d;
            if (shape.Coat == Coat.Wool) d = Cone(p, a, b, 0.055f * w, 0.050f * w); // wool hides it
            else if (front) d = Join(Cone(p, a, b, 0.088f * w, 0.056f * w), Ball(p, b + new Vector3(0, -0.010f, -0.012f) * s, new(0.046f * w)), 0.02f * s);
            else
            {
                // Thighs are broad from the side and flat from behind.
                var flat = p with { X = a.X + (p.X - a.X) * 1.55f };
                // Stretching x by 1.55 makes the thigh about 0.65 as wide, but also lets the field
                // rise too steeply across; the factor 0.85 takes part of that back.
                d = Join(Cone(flat, a + new Vector3(0, 0.045f, -0.015f) * s, b + new Vector3(0, 0.015f, -0.01f) * s, 0.148f * w, 0.078f * w),
                    Cone(flat, a + new Vector3(0, 0.03f, -0.095f) * s,
                        Vector3.Lerp(b, c, 0.35f) - new Vector3(0, 0, 0.02f) * s, 0.085f * w, 0.042f * w), 0.05f * s) * 0.85f;
            }
            // The lower bones are thin, with a muscle above and a knot where they bend; behind, the heel stands out.
            var belly = Vector3.Lerp(b, c, front ? 0.25f : 0.22f);
            d = Join(d, Join(Cone(p, b, belly, (front ? 0.046f : 0.062f) * w, (front ? 0.045f : 0.054f) * w), Cone(p, belly, c, (front ? 0.045f : 0.054f) * w, 0.027f * w), 0.02f * s),
                0.03f * s);
            d = Join(d, Ball(p, c + new Vector3(0, 0.005f, front ? 0.004f : -0.014f) * s, new Vector3(0.031f, 0.038f, front ? 0.033f : 0.036f) * w), 0.02f * s);
            d = Join(d, Cone(p, c, paw + new Vector3(0, 0.05f * s, 0), 0.027f * w, 0.029f * w), 0.02f * s);
            d = Join(d, Ball(p, paw + new Vector3(0, 0.028f, 0) * s, new Vector3(0.042f, 0.034f, 0.042f) * w), 0.025f * s);
            all = MathF.Min(all, d);
        }
        // Cuts off all that is below the ground, where -p.Y is positive.
        return MathF.Max(all, -p.Y);
    }

    /// <summary>Head measure: x outwards, y up, z along the muzzle, from the middle of the skull.</summary>
    Vector3 ToHead(Vector3 p)
    {
        // Turns about the x axis only, so the muzzle must point straight ahead, up or down, not
        // sideways. For a direction of (0, -0.6, 0.8) a point one unit along it comes out as y = 0
        // and z = 0.36 + 0.64 = 1, before the division by the skull. Absolute x gives every ear,
        // eye and horn its twin.
        var z = Vector3.Normalize(bones.MuzzleEnd - bones[AnimalSkeleton.Head]);
        var q = p - bones[AnimalSkeleton.Head];
        return new Vector3(MathF.Abs(q.X), q.Y * z.Z - q.Z * z.Y, q.Y * z.Y + q.Z * z.Z) / (shape.Skull * s);
    }

    float Length => 0.55f + shape.Muzzle / shape.Skull;
    float Wide => shape.MuzzleWidth / shape.Skull;

    float Head(Vector3 p)
    {
        var q = ToHead(p);
        float d = Ball(q, Vector3.Zero, new(0.80f, 0.86f, 1.0f));
        // Set back by the radius of the cone's end, so that the rounded muzzle ends at Length.
        var tip = new Vector3(0, -0.16f, Length - Wide);
        d = Join(d, Cone(q, new(0, -0.12f, 0.35f), tip, MathF.Min(0.62f, Wide * 1.35f), Wide), 0.42f);
        return Join(d, Cone(q, new(0, -0.38f, 0.25f), tip - new Vector3(0, Wide * 0.55f, 0.12f), 0.38f, Wide * 0.62f), 0.12f) * shape.Skull * s;
    }

    /// <summary>Nostrils and mouth.</summary>
    float Snout(Vector3 p)
    {
        var q = ToHead(p) - new Vector3(0, -0.18f, Length - Wide);
        // Its distance of 1.06 is the radius of the nose's end, so the nostril sits right on that
        // surface.
        float nostril = Ball(q, Vector3.Normalize(new(0.50f, 0.22f, 0.85f)) * Wide * 1.06f, new(Wide * 0.20f, Wide * 0.13f, Wide * 0.20f));
        float mouth = MathF.Max(MathF.Abs(q.Y + Wide * 0.48f - 0.25f * q.X * q.X) - 0.022f, -q.Z - 0.25f);
        // Keeps a skin 0.02 thick over nose and head: the marks lie on the surface rather than
        // being cut into it, and would vanish beneath it without that margin.
        return Both(MathF.Min(Nose(p), Head(p)) - 0.02f * shape.Skull * s, MathF.Min(nostril, mouth) * shape.Skull * s, 0.01f * shape.Skull * s);
    }

    /// <param name="inside">Only the bare skin within.</param>
    float Ear(Vector3 p, bool inside)
    {
        var q = ToHead(p);
        float e = shape.EarSize;
        if (shape.Ears == Ears.Pointed)
        {
            // A leaf rolled into a cup that opens ahead and outwards.
            var d = q - new Vector3(0.50f, 0.46f, -0.16f);
            float across = d.X * 0.82f - d.Z * 0.57f, ahead = d.X * 0.57f + d.Z * 0.82f, less = inside ? 0.075f * e : 0;
            float leaf = Cone(new(across, d.Y, 0), Vector3.Zero, new(0.08f * e, 0.90f * e, 0), 0.37f * e - less, 0.035f - less * 0.4f);
            // A thin layer round a curved sheet, trimmed by the leaf's outline. The inner skin
            // reaches 0.055 + 0.035 = 0.090 ahead of the curve and the ear only 0.062, so the skin
            // shows in front.
            return Both(leaf, MathF.Abs(ahead - 1.1f / e * across * across + 0.10f * d.Y - (inside ? 0.055f : 0)) - (inside ? 0.035f : 0.062f), 0.05f) * shape.Skull * s;
        }
        // Shifting y with x makes the ear droop by 0.30 for each unit outwards.
        return Ball(q - new Vector3(0, (q.X - 0.9f) * -0.30f, 0), new(1.22f, 0.34f, -0.40f), new(0.66f * e, 0.27f * e, 0.12f)) * shape.Skull * s;
    }

    float Nose(Vector3 p)
    {
        var q = ToHead(p);
        // A little thicker than the muzzle in Head, so it covers the tip; the second term drops
        // all but the foremost part.
        return Both(Cone(q, new(0, -0.14f, 0.5f), new(0, -0.18f, Length - Wide), Wide * 1.2f, Wide * 1.06f), Length - Wide * 0.62f - q.Z, 0.08f) * shape.Skull * s;
    }

    /// <summary>
    /// Lies almost on the skull's surface, so about half of each eyeball stands out. Glint builds
    /// on the same spot and the eye's radius of 0.18.
    /// </summary>
    static readonly Vector3 eyeAt = new(0.71f, 0.24f, 0.44f);

    float Eyes(Vector3 p) => Ball(ToHead(p), eyeAt, new(0.18f)) * shape.Skull * s;

    /// <summary>The spark of light without which eyes are buttons.</summary>
    float Glint(Vector3 p) => Ball(ToHead(p), eyeAt + Vector3.Normalize(new(1, 0.65f, 0.5f)) * 0.18f, new(0.050f)) * shape.Skull * s;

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
        // The cones run past both limits, so these cuts make a flat sole at the ground and a level
        // upper edge.
        return Both(all, MathF.Max(p.Y - 0.060f * s, -p.Y), 0.01f * s);
    }

    /// <summary>Locks that fall to both sides of the neck, a tuft between the ears, and the tail.</summary>
    float Mane(Vector3 p)
    {
        // The way to the head turned a quarter round the x axis: it points out of the crest of the
        // neck, where the locks take root.
        Vector3 neck = bones[AnimalSkeleton.Neck], head = bones[AnimalSkeleton.Head], way = Vector3.Normalize(head - neck), up = new(0, way.Z, -way.Y);
        float all = float.MaxValue;
        var side = p with { X = MathF.Abs(p.X) };
        const int locks = 12;
        for (int i = 0; i < locks; i++)
        {
            // The last factor shortens only the first two locks, to 0.5 and about 0.77; from the
            // third on it is 1. The sine makes neighbours uneven in length.
            float t = i / (locks - 1f), thick = float.Lerp(1.32f, 0.88f, t) * shape.Neck * s, long_ = (1.25f - 0.45f * t + 0.22f * MathF.Sin(i * 2.3f)) * thick * MathF.Min(1, 0.5f + t * 3);
            var root = Vector3.Lerp(neck, head, -0.10f + 0.95f * t) + up * thick * 1.02f;
            Vector3 over = root + new Vector3(thick * 0.78f, -thick * 0.26f, 0), tip = root + new Vector3(thick * 1.10f, -long_, -0.035f * s);
            all = Join(all, Join(Cone(side, root, over, 0.034f * s, 0.030f * s), Cone(side, over, tip, 0.030f * s, 0.007f * s), 0.012f * s), 0.005f * s);
        }
        var crown = head + up * shape.Skull * 0.80f * s;
        all = Join(all, Cone(p, crown, crown + (Vector3.Normalize(bones.MuzzleEnd - head) * 0.14f + up * 0.012f) * s, 0.036f * s, 0.008f * s), 0.01f * s);
        Vector3 tail = bones[AnimalSkeleton.Tail], middle = bones[AnimalSkeleton.TailEnd];
        float width = shape.TailWidth * s;
        // The furrows run round the tail's middle joint. Their count must be whole, or the pattern
        // would break where the angle jumps from pi to -pi.
        return MathF.Min(all, Join(Cone(p, Vector3.Lerp(tail, middle, 0.3f), middle, width * 1.05f, width * 1.6f),
            Cone(p, middle, bones.TailTip - new Vector3(0, 0.10f * s, 0), width * 1.6f, width * 0.5f), 0.03f * s)
            + 0.006f * s * MathF.Sin(MathF.Atan2(p.X, p.Z - middle.Z) * 7));
    }
}
