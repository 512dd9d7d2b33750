using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Darkens what other parts keep the light from: skin in a sleeve, trousers under a hem, the neck under a chin.</summary>
static class Shade
{
    /// <summary>How far round a point one looks, in metres, and how much it tells.</summary>
    static readonly (float Far, float Share)[] looks = [(0.012f, 0.34f), (0.032f, 0.36f), (0.075f, 0.30f)];

    /// <summary>Fingers take little light from each other, or hands would be darker than the face.</summary>
    const float MostOfSkin = 0.62f;

    /// <summary>Only in the narrow grooves between them it is dark, so that one can tell them apart.</summary>
    const float Groove = 0.85f, Finger = 0.006f;

    public static List<FigurePart> Throw(List<FigurePart> parts, IReadOnlyList<BodyPiece> pieces)
    {
        BodyPiece[] solid = [.. pieces.Where(piece => piece.Laid is null)];
        Workshop.For(parts.Count, i =>
        {
            Dictionary<SurfacePoint, float> known = [];
            parts[i] = parts[i] with
            {
                Patch = parts[i].Patch.Map(point =>
                {
                    if (!known.TryGetValue(point, out float dark)) known[point] = dark = At(point, solid, parts[i].Slot == BodySlot.Skin) * (parts[i].Slot == BodySlot.Hair ? 0.5f : parts[i].Slot is BodySlot.Top or BodySlot.Collar ? 0.75f : 1)
                        + (parts[i].Narrow is { } hand ? Groove * Math.Clamp(0.8f - hand(point.Position + point.Normal * Finger) / Finger, 0, 1) : 0);
                    return parts[i].Lit is { } lit ? point with { Chart = new(0.6f * dark + (parts[i].Under?.Invoke(point) ?? 0), 0), Normal = lit(point) } : point with { Chart = new(dark, 0) };
                }),
            };
        });
        return parts;
    }

    /// <summary>Under a dashboard it is dark: white shoes would shine there.</summary>
    public static List<FigurePart> Sink(List<FigurePart> parts, PersonForm form)
    {
        float knee = form.Bones[PersonSkeleton.Leg(1, 1)].Y;
        return [.. parts.Select(part => part with { Patch = part.Patch.Map(p => p with { Chart = new(MathF.Max(p.Chart.X, 1.1f * Distances.Step(knee, 0.4f * knee, p.Position.Y)), 0) }) })];
    }

    static float At(SurfacePoint point, BodyPiece[] solid, bool skin)
    {
        float dark = 0;
        // Where two pieces of skin run into each other, there would be a dark line.
        if (skin) solid = [.. solid.Where(piece => piece.Slot != BodySlot.Skin || Vector3.Clamp(point.Position, piece.Low, piece.High) != point.Position || piece.Field(point.Position) > -0.0005f)];
        foreach (var (far, share) in looks)
        {
            var p = point.Position + point.Normal * far;
            float free = far;
            foreach (var piece in solid)
                if (Vector3.Clamp(p, piece.Low, piece.High) == p)
                    free = MathF.Min(free, skin && piece.Slot == BodySlot.Skin ? MathF.Max(piece.Field(p), MostOfSkin * far) : piece.Field(p));
            // Fields of round forms tell a little too little: that is no shade.
            dark += share * (1 - Math.Clamp(free / far * (skin ? 1.18f : 1), 0, 1));
        }
        return MathF.Round(Math.Clamp(dark, 0, 0.72f) * 64) / 64;
    }
}
