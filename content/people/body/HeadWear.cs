using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Hair, hats, masks. Places are in head measure: the face looks along z, the crown is at 0.118.</summary>
public sealed class HeadWear(PersonForm form, PersonWeights weights, float cell)
{
    /// <summary>Half the thickness of a brim in head measure: what is thinner than a cell would be made in shreds.</summary>
    readonly float brim = MathF.Max(0.005f, 0.36f * cell / form.HeadSize);

    BodyPiece On(BodySlot slot, Func<Vector3, float> field, float fine = 0.62f, float down = 0.14f)
    {
        float s = form.HeadSize;
        return new(slot, p => field((p - form.HeadMiddle) / s) * s, form.HeadMiddle - new Vector3(0.21f, down, 0.24f) * s,
            form.HeadMiddle + new Vector3(0.21f, 0.19f, 0.23f) * s, weights.Head, fine);
    }

    /// <summary>The skull with room, in head measure.</summary>
    float Skull(Vector3 q, float room) => form.Head(q * form.HeadSize + form.HeadMiddle, room * form.HeadSize) / form.HeadSize;

    static Vector3 Mirror(Vector3 q) => q with { X = MathF.Abs(q.X) };

    /// <summary>Far below a hat hair hangs as wide as without one.</summary>
    static float Pressed(float below) => 0.008f + MathF.Max(0, below) * (0.5f + 4 * MathF.Max(0, below));

    static float HatLine(Vector3 q) => 0.040f + q.Z * 0.16f;

    public IEnumerable<BodyPiece> Hairs(Hair style, bool underHat)
    {
        if (style == Hair.None) yield break;
        float Shape(Vector3 q)
        {
            float d = Style(q, style);
            // A hat presses the hair flat.
            return underHat ? Both(d, Skull(q, Pressed(HatLine(q) - q.Y)), 0.006f) : d;
        }
        bool layered = Falls(style) && cell <= 0.02f;
        // What lies under the locks is darker, and never comes through them.
        var whole = On(BodySlot.Hair, layered ? q => Shape(q) + 0.0014f : Shape, 0.62f, style is Hair.Long or Hair.Waves ? 0.36f : style == Hair.Tail ? 0.30f : 0.16f);
        yield return layered ? whole with { Lit = point => point.Normal, Under = _ => 0.10f } : Falls(style) || style == Hair.Curls ? whole : whole with { Lit = Cropped };
        if (cell > 0.02f) yield break;
        bool fine = cell < 0.012f;
        if (layered)
        {
            Locks locks = new(Shape, q => !underHat || q.Y < HatLine(q) + 0.020f, q => Falling(q, style), fine);
            // Long hair ends in the round tips of its form: what hung over them would be torn paper.
            Locks.Cut lies = new(style == Hair.Bob ? 0.012f : 0, fine ? 0.0085f : 0.0140f, 0.0026f);
            bool Ends(Vector3 at, Vector3 up) => style == Hair.Bob ? up.Y < -0.35f : at.Y < -0.075f + 0.025f * MathF.Sin(at.X * 170);
            yield return Laid(() => locks.Down(fine ? 28 : 15, lies, Ends));
            yield break;
        }
        var (count, cut) = style switch
        {
            Hair.Buzz => (0, default),
            Hair.Curls => (fine ? 340 : 130, new Locks.Cut(0.030f, 0.0085f, 0.0085f, 0.0030f, 3, 0.85f)),
            Hair.Slick or Hair.Tail or Hair.Bun => (fine ? 110 : 60, new Locks.Cut(0.070f, 0.0090f, 0.0022f, 0.0002f, 0.05f)),
            _ => (fine ? 260 : 90, new Locks.Cut(0.082f, 0.0068f, 0.0026f, 0.0010f, 0.12f)),
        };
        if (count == 0) yield break;
        bool tufted = style is Hair.Short or Hair.Swept or Hair.Crest && !underHat;
        yield return Grown(Shape, q => Comb(q, style), locks => locks.Around(count, cut, tufted && fine ? 150 : 0), underHat, style is Hair.Short or Hair.Swept or Hair.Crest ? 0.058f : -1);
    }

    /// <summary>Where short hair lies close it takes the light like the skin beside it, or there would be a dark line round ear and neck.</summary>
    Vector3 Cropped(SurfacePoint point)
    {
        const float near = 0.003f;
        var q = (point.Position - form.HeadMiddle) / form.HeadSize;
        float here = Skull(q, 0);
        Vector3 skin = new(Skull(q + near * Vector3.UnitX, 0) - here, Skull(q + near * Vector3.UnitY, 0) - here, Skull(q + near * Vector3.UnitZ, 0) - here);
        return Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(skin), point.Normal, Step(0.007f, 0.015f, here)));
    }

    static bool Falls(Hair style) => style is Hair.Bob or Hair.Long or Hair.Waves;

    BodyPiece Laid(Func<Patch> lay) => new(BodySlot.Hair, _ => 1, default, default, weights.Head)
    {
        Laid = () => lay().Map(point => point with { Position = point.Position * form.HeadSize + form.HeadMiddle }),
    };

    BodyPiece Grown(Func<Vector3, float> hair, Func<Vector3, Vector3> comb, Func<Locks, Patch> grow, bool underHat = false, float low = -1) => Laid(() =>
        grow(new(q => MathF.Min(hair(q), Skull(q, 0.0015f)), q => q.Y > low && hair(q) < Skull(q, 0.0005f) && !(underHat && q.Y > HatLine(q) - 0.012f), comb, cell < 0.012f)));

    /// <summary>From the parting to the sides, and from there down; it goes round the face.</summary>
    static Vector3 Falling(Vector3 q, Hair style)
    {
        float top = Step(-0.03f, 0.08f, q.Y), near = Step(0.020f, 0, Window(q, style));
        var down = Vector3.Normalize(new Vector3(8 * (q.X - Locks.Parting) * top, -0.8f, 1.5f * q.Z * top));
        if (style == Hair.Waves)
        {
            float wide = 0.088f + 0.08f * MathF.Max(0, -0.06f - q.Y), turn = Turn(q, wide);
            float aside = Sway * Swaying(q) * MathF.Sin(q.Y * Waves + turn);
            down += (1 - near) * aside * Vector3.Normalize(new(-(q.Z + 0.064f), 0, q.X + 1e-5f));
        }
        return down + 1.2f * near * Away(q, style);
    }

    /// <summary>The shortest way out of the face.</summary>
    static Vector3 Away(Vector3 q, Hair style)
    {
        if (style == Hair.Bob) return Vector3.Normalize(new(q.X, q.Y + 0.030f, 0));
        const float near = 0.003f;
        float here = Window(q, style);
        return Vector3.Normalize(new Vector3(Window(q + near * Vector3.UnitX, style) - here, Window(q + near * Vector3.UnitY, style) - here, Window(q + near * Vector3.UnitZ, style) - here)
            + new Vector3(0, 1e-6f, 0));
    }

    static Vector3 Comb(Vector3 q, Hair style)
    {
        float top = Step(0.040f, 0.080f, q.Y);
        return Vector3.Normalize(style switch
        {
            Hair.Short => Vector3.Lerp(new(q.X * 2, -1, 0.25f), new(-0.30f, 0.05f, 1), top),
            Hair.Swept or Hair.Crest => Vector3.Lerp(new(q.X * 2, -1, -0.35f), new(0.45f, 0.15f, 1), top),
            Hair.Slick => Vector3.Lerp(new(0, -0.35f, -1), -Vector3.UnitY, Step(-0.03f, -0.09f, q.Z)),
            Hair.Tail => new Vector3(0, 0.055f, -0.130f) - q,
            Hair.Bun => new Vector3(0, 0.105f, -0.085f) - q,
            Hair.Curls => new(MathF.Sin(q.Y * 310), MathF.Sin(q.Z * 290 + 1), MathF.Sin(q.X * 330 + 2)),
            _ => -Vector3.UnitY,
        });
    }

    float Style(Vector3 q, Hair style)
    {
        var m = Mirror(q);
        float sides = style switch { Hair.Buzz or Hair.Crest => 0.004f, Hair.Curls => 0.026f, Hair.Short or Hair.Swept => 0.006f,
            Hair.Tail or Hair.Bun or Hair.Slick => 0.009f, _ => 0.014f };
        float top = style switch { Hair.Buzz or Hair.Crest => 0.005f, Hair.Curls => 0.034f, Hair.Short => 0.018f, Hair.Swept => 0.020f,
            Hair.Tail or Hair.Bun => 0.017f, Hair.Slick => 0.012f, _ => 0.015f };
        float thick = float.Lerp(sides, top, Step(0.01f, 0.085f, q.Y));
        bool back = style is Hair.Tail or Hair.Bun or Hair.Slick; // combed from the forehead
        bool full = style is Hair.Bob or Hair.Long or Hair.Waves or Hair.Curls;
        float window = Window(q, style);
        float lockOf = Lock(q, style);
        float line = style == Hair.Bob ? 0.058f - (0.088f - q.Z) * 0.72f - MathF.Max(0, m.X - 0.034f) * 1.3f
            : full ? 0.076f - (0.088f - q.Z) * 0.72f - MathF.Max(0, m.X - 0.026f) * 1.4f + (style == Hair.Curls ? 0.034f * Step(0.03f, 0.07f, m.X) : 0) : Nape(q);
        // The skin is painted like hair up to its line; the form begins a little farther in, so that no edge of triangles is seen.
        float inside = full ? 1 : Step(-0.002f, 0.032f, MathF.Min(MathF.Min(window, EarRoom(m)), q.Y - line));
        thick = full ? thick : float.Lerp(MathF.Min(thick, 0.0014f), thick, inside);
        float cap = Skull(q, thick);
        if (style == Hair.Curls) cap += 0.0038f * MathF.Sin(q.X * 150 + 2 * MathF.Sin(q.Y * 40)) * MathF.Sin(q.Y * 150 + 1) * MathF.Sin(q.Z * 150 + 2 * MathF.Sin(q.X * 40));
        const float begins = 0.0045f;
        float d = full ? Both(cap, line - q.Y, 0.014f) : Both(cap, line + begins - q.Y, 0.003f);
        // Free the face and the ears.
        d = full ? Both(d, -window, 0.012f) : Both(Both(d, begins - window, 0.003f), begins - EarRoom(m), 0.003f);
        switch (style)
        {
            case Hair.Short:
                d = Join(d, Ball(q, new(0.010f, 0.090f, 0.048f), new(0.056f, 0.024f, 0.050f)), 0.04f);
                break;
            case Hair.Swept:
                d = Join(d, Ball(q, new(0.004f, 0.104f, 0.046f), new(0.056f, 0.024f, 0.050f)), 0.035f);
                d = Join(d, Ball(q, new(-0.012f, 0.106f, 0.070f), new(0.040f, 0.021f, 0.026f)), 0.02f);
                break;
            case Hair.Slick:
                d = Join(d, Ball(q, new(0, 0.072f, -0.050f), new(0.064f, 0.050f, 0.062f)), 0.03f);
                break;
            case Hair.Crest:
                d = Join(d, Ball(q, new(0, 0.088f, -0.002f), new(0.052f, 0.040f, 0.090f)), 0.012f);
                d = Join(d, Ball(q, new(0.006f, 0.108f, 0.058f), new(0.046f, 0.024f, 0.034f)), 0.020f);
                break;
            case Hair.Bob:
            case Hair.Long:
            case Hair.Waves:
                float fall = Ball(q, new(0, -0.005f, -0.018f), new(0.102f, 0.122f, 0.104f));
                fall = Join(fall, Cone(m, new(0.050f, -0.02f, -0.030f), new(0.056f, -0.13f, -0.034f), 0.048f, 0.040f), 0.03f);
                if (style == Hair.Bob)
                {
                    fall = Both(fall, -0.098f + 0.2f * MathF.Max(0, -q.Z) - q.Y, 0.02f);
                    // It is cut towards the neck: a tip beside the chin would be a beard.
                    fall = Both(fall, 0.53f * (q.Z - 0.020f - 1.6f * (q.Y + 0.030f)), 0.02f);
                }
                else fall = Hanging(q, fall, style == Hair.Waves ? Step(0, 0.045f, window) : 0); // Round the face its edge is even.
                d = Join(d, Both(fall, -window, 0.016f), 0.012f);
                break;
            case Hair.Tail:
                d = Join(d, Cone(q, new(0, 0.060f, -0.095f), new(0, 0.055f, -0.125f), 0.024f, 0.020f), 0.012f);
                d = Join(d, Cone(q, new(0, 0.050f, -0.135f), new(0, -0.070f, -0.155f), 0.031f, 0.034f), 0.02f);
                d = Join(d, Cone(q, new(0, -0.070f, -0.155f), new(0, -0.190f, -0.135f), 0.034f, 0.010f), 0.02f);
                break;
            case Hair.Bun:
                d = Join(d, Ball(q, new(0, 0.102f, -0.078f), new(0.042f, 0.038f, 0.042f)), 0.010f);
                break;
        }
        if (style is Hair.Buzz or Hair.Curls || Falls(style)) return d;
        float deep = back ? 0.004f * inside
            : 0.0030f * inside * Step(0.015f, 0.075f, q.Y) * Step(0.085f, 0.055f, m.X);
        return d - deep * (lockOf - 0.6f);
    }

    /// <summary>Over the back and one shoulder, in bundles that part towards their round ends, each as long as it grew.</summary>
    /// <param name="waves">How much of a wave there is.</param>
    float Hanging(Vector3 q, float head, float waves)
    {
        float wide = 0.088f + 0.08f * MathF.Max(0, -0.06f - q.Y), turn = Turn(q, wide);
        float back = cell > 0.02f ? 1 : MathF.Abs(MathF.Sin(float.Lerp(5 * turn + 0.5f * MathF.Sin(q.Y * 22), Bundle(q, turn, wide), waves)));
        float parted = (1 - back) * (1 - back);
        float fall = Both(Oval(q.X, q.Z + 0.064f, wide, 0.044f), q.Y - 0.02f, 0.03f);
        fall = Join(fall, Cone(q, new(0.066f, -0.07f, -0.030f), new(0.078f, -0.165f, 0.002f), 0.030f, 0.026f), 0.02f);
        fall = Join(head, fall, 0.04f) + 0.014f * parted * Step(0.0f, float.Lerp(-0.20f, -0.13f, waves), q.Y);
        fall += waves * 0.0025f * MathF.Sin(q.Y * Waves + 3 * turn) * Swaying(q);
        return Both(fall, -0.252f + 0.011f * MathF.Sin(3 * turn + 1) + 0.026f * (1 - back) - q.Y, 0.014f);
    }

    /// <summary>Of wavy hair: how steeply it runs aside, and how close its waves follow each other.</summary>
    const float Sway = 0.40f, Waves = 62;

    /// <summary>Half a turn for each bundle of wavy hair.</summary>
    static float Bundle(Vector3 q, float turn, float wide) => 5 * (turn - Sway * Swaying(q) / Waves * MathF.Cos(q.Y * Waves + turn) / wide);

    /// <summary>How far round to the side. What looks forward is like what looks back, or one would see the ends of other bundles between these.</summary>
    static float Turn(Vector3 q, float wide) => MathF.Atan2(q.X / wide, MathF.Abs(q.Z + 0.064f) / 0.044f);

    /// <summary>Close to the head it lies straight.</summary>
    static float Swaying(Vector3 q) => Step(0.03f, -0.06f, q.Y);

    /// <summary>Where the face looks out: short hair leaves an oval; long hair falls over its rim.</summary>
    static float Window(Vector3 q, Hair style)
    {
        if (style is not (Hair.Bob or Hair.Long or Hair.Waves or Hair.Curls)) return Ball(q, new(0, -0.010f, 0.105f), new(0.086f, Rise(style), 0.098f));
        if (style is Hair.Long or Hair.Waves)
        {
            // From the temple it goes behind the ear, and comes forward again over one shoulder.
            float edge = float.Lerp(-0.016f, 0.110f, Step(-0.005f, 0.085f, q.Y)) + 0.055f * Step(-0.080f, -0.170f, q.Y) * Step(0.030f, 0.055f, q.X);
            return Join(Ball(q, new(0.006f, -0.030f, 0.125f), new(0.080f, 0.126f, 0.088f)), 0.7f * (edge - q.Z), 0.012f);
        }
        float window = Ball(q, new(0, -0.040f, 0.125f), new(0.080f, 0.104f, style == Hair.Bob ? 0.099f : 0.085f));
        if (style == Hair.Bob) window = Both(window, q.Y - 0.047f, 0.012f);
        // What hangs ends behind the jaw: below a chin it would be a beard.
        return Join(window, Ball(q, new(0, -0.165f, 0.060f), new(0.088f, 0.105f, 0.088f)), 0.012f);
    }

    /// <summary>How high the oval of the face reaches.</summary>
    static float Rise(Hair style) => style is Hair.Tail or Hair.Bun or Hair.Slick ? 0.092f : 0.085f;

    static float Nape(Vector3 q) => -0.014f + 0.45f * MathF.Min(q.Z, 0);

    static float EarRoom(Vector3 mirrored) => Ball(mirrored, new(0.084f, -0.012f, 0.0f), new(0.03f, 0.036f, 0.030f));

    /// <summary>Up to where the skin is painted like hair: how high the oval of the face reaches, or 0 without hair.</summary>
    public static float Roots(Outfit outfit) => outfit.Hair == Hair.None || outfit.Hat == Hat.Helmet || outfit.Face == FaceCloth.Balaclava ? 0
        : outfit.Hair is Hair.Bob or Hair.Long or Hair.Waves or Hair.Curls ? 0.098f : Rise(outfit.Hair);

    /// <summary>Hair lies in locks the way it is combed: 1 on the back of each, 0 in the groove between two. Broad ones split into finer ones.</summary>
    static float Lock(Vector3 q, Hair style)
    {
        float around = MathF.Atan2(q.X, q.Z + 0.01f), along = style switch
        {
            Hair.Short => 84 * (q.X + 0.30f * q.Z + 0.1f * q.Y) + 0.5f,
            Hair.Swept or Hair.Crest => 78 * (q.X - 0.45f * q.Z + 0.25f * q.Y) + 0.9f,
            Hair.Slick or Hair.Tail or Hair.Bun => 7 * MathF.Atan2(q.X, q.Y + 0.03f),
            _ => 6 * around + 1.1f * MathF.Sin(q.Y * 22 + q.X * 9),
        };
        return 0.55f * MathF.Abs(MathF.Cos(along)) + 0.45f * MathF.Abs(MathF.Cos(along * 2.37f + 1.1f + 14 * q.Y));
    }

    public IEnumerable<BodyPiece> Beards(Beard kind)
    {
        Func<Vector3, float> hair = kind == Beard.Full ? FullBeard : q => SmallBeard(q, kind == Beard.Goatee);
        // Near by a small one is painted on the skin.
        if (kind == Beard.Full || cell > 0.02f) yield return On(BodySlot.Hair, hair, kind == Beard.Full ? 0.36f : 0.32f) with { Covers = false };
        if (kind != Beard.Full || cell > 0.02f) yield break;
        bool fine = cell < 0.012f;
        yield return Grown(hair, q => Vector3.Normalize(new(q.X * 5, -1, 0.1f)), locks => locks.Below(fine ? 15 : 8, fine ? 26 : 14, -0.115f, 0.03f, 2.0f, new(0.024f, 0.0058f, 0.0034f, 0.0022f, 0.35f, 0.85f)));
    }

    float SmallBeard(Vector3 q, bool chin)
    {
        // Over the lip, thinner towards its ends; a goatee adds the chin.
        float x = MathF.Abs(q.X), bend = -0.0480f - x * x * 5;
        float d = Both(Skull(q, 0.0100f), MathF.Max(MathF.Abs(q.Y - bend) - 0.0042f + x * 0.05f, x - 0.027f), 0.003f);
        if (chin)
        {
            // Skin is coarser from afar, and would come through.
            float round = new Vector2(q.X / Math.Clamp(-0.044f - 0.8f * q.Y, 0.006f, 0.024f), (q.Y + 0.092f) / 0.023f).Length(),
                over = 0.0008f + 0.3f * MathF.Max(0, cell - FigureDetail.Close.Cell);
            d = MathF.Min(d, Both(Skull(q, over + 0.0020f * Step(1, 0.50f, round)), (round - 1) * 0.022f, 0.003f));
        }
        return Both(d, 0.02f - q.Z, 0.01f);
    }

    float FullBeard(Vector3 q)
    {
        // It rises from the corners of the mouth to the ears, leaves the cheeks free, and begins thin.
        float x = MathF.Abs(q.X), line = -0.046f + MathF.Max(0, x - 0.034f) * 0.30f + 0.062f * Step(0.054f, 0.072f, x) * Step(0.056f, 0.024f, q.Z),
            d = Skull(q, 0.0012f + (0.0088f - 0.0050f * Step(0.040f, 0.064f, x)) * Step(0, 0.026f, line - q.Y) * Step(-0.005f, 0.040f, q.Z));
        d = Both(d, q.Y - line, 0.008f);
        d = Both(d, -0.002f - q.Z + MathF.Abs(q.Y + 0.03f) * 0.1f, 0.01f);
        return Both(d, -Ball(q, new(0, -0.0590f + 6 * q.X * q.X, 0.095f), new(0.0270f, 0.0095f, 0.03f)), 0.004f);
    }

    public IEnumerable<BodyPiece> Hats(Hat kind)
    {
        switch (kind)
        {
            case Hat.Cap:
                // Coarse hair would come through.
                float room = 0.0145f + 0.25f * MathF.Max(0, cell - FigureDetail.Close.Cell);
                yield return On(BodySlot.Hat, q => Both(Skull(q, room), HatLine(q) - q.Y, 0.006f));
                yield return On(BodySlot.Hat, q =>
                {
                    // It grows out of the cap's lower edge at the temples, and bends down at both sides.
                    float bend = q.Y - 0.053f + q.X * q.X * float.Lerp(0.9f, 3.4f, Step(0.05f, 0.13f, q.Z)) + MathF.Max(0, q.Z - 0.085f) * 0.28f;
                    return Both(Oval(q.X, q.Z - 0.038f, 0.079f, 0.138f), MathF.Max(MathF.Abs(bend) - brim, 0.036f - q.Z), 0.004f);
                }, 0.45f);
                break;
            case Hat.Beanie:
                // At the crown they meet, too fine for its points.
                static float Ribs(Vector3 q) => 0.0016f * Step(0.035f, 0.075f, new Vector2(q.X, q.Z + 0.01f).Length()) * MathF.Sin(MathF.Atan2(q.X, q.Z + 0.01f) * 44);
                yield return On(BodySlot.Hat, q =>
                    Both(Join(Skull(q, 0.020f), Ball(q, new(0, 0.110f, -0.02f), new(0.05f, 0.034f, 0.05f)), 0.04f)
                    + Ribs(q), HatLine(q) - q.Y, 0.01f));
                // Of the same wool: a white rim on red would be a costume.
                yield return On(BodySlot.Hat, q => Both(Skull(q, 0.028f) + Ribs(q),
                    MathF.Abs(q.Y - HatLine(q) - 0.012f) - 0.020f, 0.012f));
                break;
            case Hat.Bucket:
                foreach (var piece in Brimmed(new(cell, 0.036f, 0, 0.097f, 0, 0.80f))) yield return piece;
                break;
            case Hat.Rider:
                foreach (var piece in Brimmed(new(cell, 0.060f, 0.026f, 0.111f, 0.016f), BodySlot.Hat)) yield return piece;
                break;
            case Hat.Helmet:
                yield return On(BodySlot.Hat, q =>
                {
                    float d = Join(Ball(q, new(0, 0.018f, -0.010f), new(0.110f, 0.117f, 0.126f)), Ball(q, new(0, -0.062f, 0.044f), new(0.080f,
                        0.050f, 0.086f)), 0.035f);
                    d = Both(d, -Ball(q, new(0, 0.012f, 0.125f), new(0.078f, 0.032f, 0.065f)), 0.008f);
                    // It ends higher at the back, and the neck is seen under it.
                    return Both(d, -0.094f - 0.10f * q.Z - q.Y, 0.010f);
                }, 0.45f, 0.16f);
                // The visor spans the face from hinge to hinge, and narrows towards them.
                float over = MathF.Max(0, 0.8f * (cell - FigureDetail.Close.Cell));
                float Pane(Vector3 q, float wider) => Both(MathF.Abs(q.Y - 0.008f - 0.05f * MathF.Min(0, q.Z - 0.08f)) - float.Lerp(0.017f, 0.047f, Step(-0.025f, 0.085f, q.Z)) - wider, -0.016f - wider - q.Z, 0.012f);
                yield return On(BodySlot.Lens, q => Both(Ball(q, new(0, 0.018f, -0.009f), new Vector3(0.1135f, 0.1200f, 0.1300f) + new Vector3(over)), Pane(q, 0), 0.003f), 0.4f, 0.16f);
                if (cell < 0.02f)
                {
                    yield return On(BodySlot.Metal, q => Both(Ball(q, new(0, 0.018f, -0.009f), new(0.1122f, 0.1188f, 0.1287f)), Pane(q, 0.0045f), 0.002f), 0.4f, 0.16f);
                    yield return On(BodySlot.Metal, q => Ball(Mirror(q), new(0.1120f, 0.011f, -0.001f), new(0.0060f, 0.0125f, 0.0125f)), 0.3f, 0.16f);
                }
                yield return On(BodySlot.Trim, q => Both(Ball(q, new(0, 0.018f, -0.010f), new(0.1115f, 0.1185f, 0.1275f)),
                    MathF.Max(MathF.Abs(q.X) - 0.016f, 0.060f - q.Y), 0.002f), 0.6f, 0.16f);
                break;
            case Hat.Sun:
                foreach (var piece in Brimmed(new(cell, 0.050f, 0.007f, 0.101f, 0.010f), BodySlot.Belt)) yield return piece;
                break;
        }
    }

    /// <param name="ribbon">What it is made of. One of the hat's own cloth is darker: where a rolled brim hides half of it, a brown one would be hair.</param>
    IEnumerable<BodyPiece> Brimmed(BrimmedHat hat, BodySlot? ribbon = null)
    {
        BodyPiece Of(BodySlot slot, Func<Patch> laid) => new(slot, _ => 1, default, default, weights.Head)
        {
            Laid = () => laid().Map(point => point with { Position = point.Position * form.HeadSize + form.HeadMiddle }),
        };
        yield return Of(BodySlot.Hat, () => hat.Crown.Add(hat.Brim));
        if (ribbon is { } slot) yield return Of(slot, () => hat.Ribbon) with { Lit = slot == BodySlot.Hat ? point => point.Normal : null, Under = _ => 0.60f };
    }

    public IEnumerable<BodyPiece> Covers(FaceCloth kind)
    {
        switch (kind)
        {
            case FaceCloth.Mask:
                yield return On(BodySlot.Mask, q =>
                {
                    float d = Join(Skull(q, 0.008f), Ball(q, new(0, -0.036f, 0.092f), new(0.024f, 0.026f, 0.016f)), 0.03f);
                    return Both(d, MathF.Max(q.Y + 0.020f - MathF.Max(0, 0.03f - MathF.Abs(q.X)) * 0.25f, 0.005f - q.Z), 0.008f);
                }, 0.5f);
                break;
            case FaceCloth.Balaclava:
                yield return On(BodySlot.Mask, q =>
                {
                    float d = Join(Skull(q, 0.008f), Ball(q, new(0, -0.034f, 0.090f), new(0.018f, 0.024f, 0.014f)), 0.03f);
                    // Where the neck widens towards the shoulders, skin would come through.
                    d = Join(d, Neck(q, 0.0125f + 0.014f * Step(-0.095f, -0.145f, q.Y)), 0.03f);
                    return Both(Both(d, -Ball(q, new(0, 0.008f, 0.110f), new(0.062f, 0.022f, 0.05f)), 0.006f), -0.225f - q.Y, 0.01f);
                }, 0.45f, 0.26f);
                break;
            case FaceCloth.Scarf:
                yield return On(BodySlot.Mask, q =>
                {
                    float around = MathF.Atan2(q.X, q.Z), folds = 0.006f * MathF.Sin(q.Y * 130 + 2 * MathF.Sin(around * 2));
                    float d = Join(Neck(q, 0.0400f), Both(Skull(q, 0.014f), q.Y + 0.052f, 0.02f), 0.03f) + folds;
                    // Its last turn lies on collar and shoulders as a closed ring.
                    float ring = new Vector2(new Vector2(q.X, q.Z + 0.008f).Length() - 0.066f, q.Y + 0.132f + 0.35f * q.Z).Length() - 0.034f;
                    d = Join(d, ring + 0.5f * folds, 0.03f);
                    return Both(d, MathF.Max(q.Y + 0.050f, -0.225f - q.Y), 0.015f);
                }, 0.6f, 0.26f);
                break;
        }
    }

    float Neck(Vector3 q, float room) => form.Neck(q * form.HeadSize + form.HeadMiddle, room * form.HeadSize) / form.HeadSize;

    public IEnumerable<BodyPiece> Glass(Glasses kind)
    {
        if (kind == Glasses.None) yield break;
        if (kind == Glasses.Goggles)
        {
            yield return On(BodySlot.Lens, q => Both(Skull(q, 0.018f), MathF.Max(Ball(q, new(0, 0.006f, 0.100f), new(0.064f, 0.030f, 0.060f)),
                0.03f - q.Z),
                0.006f), 0.4f);
            yield return On(BodySlot.Trim, q => Both(Skull(q, 0.014f), MathF.Max(MathF.Abs(q.Y - 0.010f) - 0.012f, q.Z - 0.075f), 0.004f), 0.5f);
            yield break;
        }
        if (cell >= 0.02f)
        {
            yield return new(BodySlot.Lens, _ => 1, default, default, weights.Head) { Laid = () => CoarseGlass(kind == Glasses.Dark) };
            yield break;
        }
        yield return On(BodySlot.Lens, q =>
        {
            var m = Mirror(q);
            float slope = Bend(m.X), off = (m.Z - BeforeEyes(m.X)) / MathF.Sqrt(1 + slope * slope);
            float lens = kind == Glasses.Dark ? Both(Oval(m.X - 0.0360f, m.Y - 0.001f, 0.0290f, 0.0225f), MathF.Max(off - 0.0030f, -0.0080f - off), 0.002f)
                : new Vector2(Oval(m.X - 0.0350f, m.Y - 0.001f, 0.0260f, 0.0200f), off).Length() - 0.0026f;
            float bridge = Cone(m, new(0, 0.010f, 0.0895f), new(0.012f, 0.008f, 0.0885f), 0.003f, 0.003f);
            return MathF.Min(lens, MathF.Min(bridge, Cone(m, new(0.061f, 0.008f, BeforeEyes(0.061f)), new(0.086f, 0.004f, -0.002f), 0.003f, 0.003f)));
        }, 0.28f) with { Lit = kind == Glasses.Dark ? Shine : null };

        // Light runs over dark glass without a rib.
        Vector3 Shine(SurfacePoint point)
        {
            var q = (point.Position - form.HeadMiddle) / form.HeadSize;
            float x = MathF.Abs(q.X);
            return point.Normal.Z < 0.2f || x > 0.066f ? point.Normal
                : Vector3.Normalize(new(MathF.Sign(q.X) * (0.6f * Bend(x) + 12 * (x - 0.036f)), 14 * q.Y, 1));
        }
    }

    /// <summary>Glasses bend round the face, or eyes would be seen beside them: how far in front they sit, this far from the nose.</summary>
    static float BeforeEyes(float x) => 0.0885f - 2 * x * x - 700 * x * x * x * x;

    static float Bend(float x) => 4 * x + 2800 * x * x * x;

    /// <summary>From across the street: so thin a form would come out in shreds.</summary>
    Patch CoarseGlass(bool dark)
    {
        const int Steps = 8;
        const float Room = 0.007f; // coarse skin would come through
        float middle = dark ? 0.036f : 0.034f, half = dark ? 0.030f : 0.027f;
        Patch glass = new(), sides = new();
        var thick = -0.004f * form.HeadSize * Vector3.UnitZ;
        SurfacePoint At(float x, float y, float z, Vector3 normal) => new(new Vector3(x, y, z) * form.HeadSize + form.HeadMiddle, normal);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            SurfacePoint On(int step, float inside)
            {
                var (sin, cos) = MathF.SinCos((step + 0.5f) * MathF.Tau / Steps);
                float x = side * middle + cos * (half - inside);
                return At(x, 0.001f + sin * (0.022f - inside), BeforeEyes(x) + Room, Vector3.UnitZ);
            }
            for (int i = 0; i < Steps; i++)
                if (dark) glass.Add(At(side * middle, 0.001f, BeforeEyes(middle) + Room, Vector3.UnitZ), On(i, 0), On(i + 1, 0));
                else
                {
                    glass.Quad(On(i, 0.0055f), On(i, 0), On(i + 1, 0), On(i + 1, 0.0055f));
                    // Flat, it would be gone for whoever sees it from its edge.
                    glass.Quad(On(i, 0).Moved(thick), On(i + 1, 0).Moved(thick), On(i + 1, 0), On(i, 0));
                }
        }
        glass.Quad(At(-0.010f, 0.006f, 0.0955f, Vector3.UnitZ), At(0.010f, 0.006f, 0.0955f, Vector3.UnitZ), At(0.010f, 0.011f, 0.0955f, Vector3.UnitZ),
            At(-0.010f, 0.011f, 0.0955f, Vector3.UnitZ));
        sides.Quad(At(0.0610f, 0.011f, 0.078f, Vector3.UnitX), At(0.0610f, 0.005f, 0.078f, Vector3.UnitX), At(0.0880f, 0.002f, 0, Vector3.UnitX),
            At(0.0880f, 0.008f, 0, Vector3.UnitX));
        // From half behind one sees the far one from its back.
        return glass.Add(glass.Reversed()).Add(sides).Add(sides.Mirrored());
    }
}
