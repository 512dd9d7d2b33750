using System.Numerics;

namespace Quarv.Content;

/// <summary>
/// Half a car seen from above: a rounded shape from the middle of the front (turn 0) over the side (1) to the middle of the back (2).
/// </summary>
readonly record struct Outline(float HalfWidth, float Front, float Back, float FrontFlat, float BackFlat, float FrontSquare, float BackSquare)
{
    // Up to this share of the width the line is stepped across, from there on along the car.
    const float Corner = 0.86f;

    public float Middle => (Front + Back) / 2;

    public Vector2 At(float turn)
    {
        bool front = turn <= 1;
        float part = (front ? turn : 2 - turn) * 2, square = front ? FrontSquare : BackSquare, flat = front ? FrontFlat : BackFlat, across, along;
        if (part <= 1)
        {
            across = part * Corner;
            along = MathF.Pow(1 - MathF.Pow(across, flat), 1 / square);
        }
        else
        {
            along = (2 - part) * MathF.Pow(1 - MathF.Pow(Corner, flat), 1 / square);
            across = MathF.Pow(1 - MathF.Pow(along, square), 1 / flat);
        }
        return new(across * HalfWidth, Middle + along * ((front ? Front : Back) - Middle));
    }

    public float WidthAt(float z)
    {
        bool front = z > Middle;
        float share = Math.Clamp((z - Middle) / ((front ? Front : Back) - Middle), 0, 1);
        return HalfWidth * MathF.Pow(1 - MathF.Pow(share, front ? FrontSquare : BackSquare), 1 / (front ? FrontFlat : BackFlat));
    }

    /// <summary>How far the line lies from its foremost or hindmost point at a distance from the middle.</summary>
    public float SetbackAt(float x, bool front)
    {
        float along = MathF.Pow(1 - MathF.Pow(Math.Clamp(x / HalfWidth, 0, 1), front ? FrontFlat : BackFlat),
            1 / (front ? FrontSquare : BackSquare));
        return (1 - along) * MathF.Abs((front ? Front : Back) - Middle);
    }

    /// <summary>About how far a place lies outside the line; good near the line.</summary>
    public float Distance(float x, float z)
    {
        bool front = z > Middle;
        float reach = (front ? Front : Back) - Middle, square = front ? FrontSquare : BackSquare, flat = front ? FrontFlat : BackFlat;
        float across = MathF.Max(x / HalfWidth, 1e-3f), along = MathF.Max((z - Middle) / reach, 1e-3f);
        float level = MathF.Pow(across, flat) + MathF.Pow(along, square) - 1;
        Vector2 slope = new(flat * MathF.Pow(across, flat - 1) / HalfWidth, square * MathF.Pow(along, square - 1) / reach);
        return Math.Clamp(level / MathF.Max(slope.Length(), 0.2f), -1, 1);
    }

    /// <summary>Turns that divide the line into equal steps, finer round the ends where lamps and grille sit.</summary>
    public float[] Steps(int count, float fineEnds)
    {
        const int samples = 1000;
        float[] length = new float[samples + 1];
        var last = At(0);
        for (int i = 1; i <= samples; i++)
        {
            var here = At(2f * i / samples);
            bool end = MathF.Min(Front - here.Y, here.Y - Back) < 0.45f;
            length[i] = length[i - 1] + Vector2.Distance(last, here) * (end ? fineEnds : 1);
            last = here;
        }
        float[] steps = new float[count + 1];
        for (int i = 0, k = 0; i <= count; i++)
        {
            while (k < samples && length[k] < length[samples] * i / count) k++;
            steps[i] = 2f * k / samples;
        }
        steps[count] = 2;
        return steps;
    }
}
