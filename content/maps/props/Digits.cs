namespace Quarv.Content;

/// <summary>Figures as they are painted on the ground with a stencil.</summary>
static class Digits
{
    const float Thick = 0.26f, Thin = 0.15f;

    /// <summary>Top, upper right, lower right, bottom, lower left, upper left, middle.</summary>
    static readonly int[] shown = [0b0111111, 0b0000110, 0b1011011, 0b1001111, 0b1100110, 0b1101101, 0b1111101, 0b0000111, 0b1111111, 0b1101111];

    /// <summary>Middles and sizes of the strokes in a field that reaches from -0.5 to 0.5 both ways.</summary>
    public static IEnumerable<(float X, float Y, float Width, float Height)> Strokes(char digit)
    {
        (float, float, float, float)[] all = [(0, 0.5f - Thin / 2, 1, Thin), (0.5f - Thick / 2, 0.25f, Thick, 0.42f), (0.5f - Thick / 2, -0.25f, Thick, 0.42f),
            (0, Thin / 2 - 0.5f, 1, Thin), (Thick / 2 - 0.5f, -0.25f, Thick, 0.42f), (Thick / 2 - 0.5f, 0.25f, Thick, 0.42f), (0, 0, 0.9f, Thin)];
        return all.Where((_, i) => (shown[digit - '0'] >> i & 1) != 0);
    }
}
