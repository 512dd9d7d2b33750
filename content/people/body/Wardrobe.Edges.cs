using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Hems, waistbands, collars and cuffs.</summary>
public sealed partial class Wardrobe
{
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
}
