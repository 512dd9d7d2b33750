using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A mood of the whole picture, told by a few curves. White stays nearly white, so that sky and skin remain believable.</summary>
sealed record ColourLook(string Name)
{
    /// <summary>How strong colours are, and how much of that pale ones get on top.</summary>
    public float Strong { get; init; } = 1;
    public float Pale { get; init; }

    /// <summary>Steepens the middle; below 0 it flattens it.</summary>
    public float Contrast { get; init; }
    public float Bright { get; init; }

    /// <summary>Black becomes this grey, as on old paper.</summary>
    public float Fade { get; init; }

    /// <summary>Added to the dark and to the light parts.</summary>
    public Vector3 Shade { get; init; }
    public Vector3 Light { get; init; }

    /// <summary>Added to what is green, and to what is blue: leaves turn to straw, the sky to violet.</summary>
    public Vector3 Green { get; init; }
    public Vector3 Blue { get; init; }

    public Pixels Paint() => ColourTable.Paint(Of);

    public Vector3 Of(Vector3 colour)
    {
        var c = Vector3.Lerp(colour, colour * colour * (new Vector3(3) - 2 * colour), Contrast);
        float grey = Vector3.Dot(c, new(0.3f, 0.59f, 0.11f)), vivid = MathF.Max(c.X, MathF.Max(c.Y, c.Z)) - MathF.Min(c.X, MathF.Min(c.Y, c.Z));
        c = Vector3.Lerp(new(grey), c, Strong + Pale * (1 - vivid));
        c += Green * MathF.Max(0, c.Y - MathF.Max(c.X, c.Z)) + Blue * MathF.Max(0, c.Z - MathF.Max(c.X, c.Y));
        c += Shade * (1 - grey) * (1 - grey) * MathF.Min(1, grey * 8) + Light * grey;
        c = Vector3.Clamp(c, Vector3.Zero, Vector3.One);
        float bend = MathF.Exp(-Bright);
        c = new(MathF.Pow(c.X, bend), MathF.Pow(c.Y, bend), MathF.Pow(c.Z, bend));
        return new Vector3(Fade) + c * (1 - 1.3f * Fade);
    }
}
