using System.Numerics;

namespace Quarv.Engine;

/// <summary>A band of light across what lies below it, leaning like the buttons.</summary>
public sealed class Shine : Widget
{
    /// <summary>0 before it enters at the left, 1 when it has left at the right.</summary>
    public float Time { get; set; } = 1;

    /// <summary>Its breadth as a part of the whole.</summary>
    public float Width { get; set; } = 0.2f;

    protected override Vector2 Measure(Vector2 room) => Vector2.Zero;

    protected override void Draw(Painter painter)
    {
        if (Time is <= 0 or >= 1 || Width <= 0) return;
        float middle = Time * (1 + Width) - Width / 2;
        // What leans is narrower than its box by the way that its edges lean.
        float lean = Box.H / 2 * Painter.LeanPerHeight;
        var seen = Box.Inset(lean, 2);
        // Many thin stripes make a soft band that stays within the corners.
        const int Stripes = 8;
        for (int i = 0; i < Stripes; i++)
        {
            float half = Width / 2 * (i + 1) / Stripes;
            var (from, to) = (Math.Clamp(middle - half, 0.045f, 0.955f), Math.Clamp(middle + half, 0.045f, 0.955f));
            if (to > from) painter.Fill(seen.Part(from, to).Inset(-lean, 0), 0, Colours.White.At(0.055f), leans: true);
        }
    }
}
