using System.Globalization;

namespace Quarv.Content;

/// <summary>
/// Draws the face of a maker a little differently for each car: lamps flatter or taller, rising more or less, grilles higher or wider.
/// </summary>
static class FaceTouch
{
    public static CarFace Of(CarFace face, string car)
    {
        float Some(int salt, float reach) => (Shapes.Hash(car, salt) % 1000 / 499.5f - 1) * reach;
        float tall = 1 + Some(50, 0.20f), rise = Some(51, 0.07f), inner = Some(52, 4), tailTall = 1 + Some(53, 0.22f), tailRise = Some(54, 0.06f),
            tailInner = Some(55, 7);
        float mouth = Some(56, 6), wide = 1 + Some(57, 0.10f), ducts = Some(58, 5);
        return face with
        {
            Lamp = Lamp(face.Lamp, tall, rise, inner), Second = face.Second is { } second ? Lamp(second, tall, rise, inner) : null,
            Tail = Short(Lamp(face.Tail, tailTall, tailRise, tailInner)),
            SecondTail = face.SecondTail is { } secondTail ? Short(Lamp(secondTail, tailTall, tailRise, tailInner)) : null,
            TailPanel = face.TailPanel is { } panel ? Short(panel) : null,
            Intakes = [.. face.Intakes.Select(intake => intake with {
                Path = Changed(intake.Path, (x, y, middle) => Low(intake)
                ? (x * (x < 70 ? wide : 1), y > middle ? y + (x < 70 ? mouth : ducts) : y) : (x, y)) })],
        };
    }

    /// <summary>Upper grilles touch the lamps: they stay as drawn.</summary>
    static bool Low(Intake intake) => Points(intake.Path).Max(point => point.Y) < 52;

    static LampShape Lamp(LampShape lamp, float tall, float rise, float inner)
    {
        var points = Points(lamp.Path);
        float left = points.Min(point => point.X), right = points.Max(point => point.X);
        // Round lamps stay round, and what runs over the middle stays level there.
        if (lamp.Light == LampLight.Plain && lamp.Round > 0.1f || left == 0) return lamp;
        return lamp with { Path = Changed(lamp.Path,
            (x, y, middle) => (x + inner * (right - x) / (right - left), middle + (y - middle) * tall + rise * (x - left))) };
    }

    /// <summary>Lamps of the tail hardly reach round its corner: on the flank they would look like stickers.</summary>
    static LampShape Short(LampShape lamp) => lamp with { Path = Short(lamp.Path) };

    static string Short(string path) => Changed(path, (x, y, _) => (x > 100 ? 100 + (x - 100) * 0.45f : x, y));

    static (float X, float Y)[] Points(string path) =>
        [.. path.Split(' ').Select(point => point.Split(','))
        .Select(at => (float.Parse(at[0], CultureInfo.InvariantCulture), float.Parse(at[1], CultureInfo.InvariantCulture)))];

    static string Changed(string path, Func<float, float, float, (float X, float Y)> change)
    {
        var points = Points(path);
        float middle = (points.Min(point => point.Y) + points.Max(point => point.Y)) / 2;
        return string.Join(' ', points.Select(point => change(point.X, point.Y, middle))
            .Select(point => FormattableString.Invariant($"{point.X:0.##},{MathF.Min(point.Y, 95):0.##}")));
    }
}
