using System.Globalization;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Capital letters of straight strokes, for the name on tyres and the signs of cabs.</summary>
static class Letters
{
    // "x,y,x,y": each stroke in a square of its letter.
    static readonly Dictionary<char, string> strokes = new()
    {
        ['A'] = "0,0,.5,1 .5,1,1,0 .25,.4,.75,.4",
        ['I'] = ".5,0,.5,1",
        ['Q'] = "0,0,0,1 0,1,1,1 1,1,1,0 1,0,0,0 .6,.4,1.1,-.1",
        ['R'] = "0,0,0,1 0,1,1,1 1,1,1,.5 1,.5,0,.5 .4,.5,1,0",
        ['T'] = "0,1,1,1 .5,1,.5,0",
        ['U'] = "0,1,0,0 0,0,1,0 1,0,1,1",
        ['V'] = "0,1,.5,0 .5,0,1,1",
        ['X'] = "0,0,1,1 0,1,1,0",
    };

    /// <param name="at">Where a place in the square of the letter with that number lies; to the right and up as one reads.</param>
    public static Patch Write(string word, Func<int, Vector2, SurfacePoint> at, float half = 0.09f)
    {
        Patch written = new();
        for (int i = 0; i < word.Length; i++)
            foreach (string stroke in strokes[word[i]].Split(' '))
            {
                float[] to = [.. stroke.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
                Vector2 a = new(to[0], to[1]), b = new(to[2], to[3]), along = Vector2.Normalize(b - a) * half, across = new(-along.Y, along.X);
                written.Quad(At(a - along + across), At(b + along + across), At(b + along - across), At(a - along - across));

                // Slanting strokes end level with upright ones.
                SurfacePoint At(Vector2 p) => at(i, p with { Y = Math.Clamp(p.Y, -half, 1 + half) });
            }
        return written;
    }
}
