using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>What stands open in front: collar, lapels and the shirt behind them.</summary>
public sealed partial class Wardrobe
{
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
}
