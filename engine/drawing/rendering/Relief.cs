using System.Numerics;

namespace Quarv.Engine;

/// <summary>Hills hide what lies behind them. For rays all round an eye this keeps how steeply the land rises up to some distances.</summary>
sealed class Relief
{
    public const int Rays = 512;
    const int Steps = 30;
    const float Cell = 8, First = 16, Growth = 1.2f;

    /// <summary>Metres by which drawn land may lie lower than told.</summary>
    const float Slack = 1;

    static readonly Vector2[] ways = [.. Enumerable.Range(0, Rays).Select(ray => ray * MathF.Tau / Rays).Select(turn => new Vector2(MathF.Sin(turn), MathF.Cos(turn)))];
    static readonly float[] distances = [.. Enumerable.Range(0, Steps).Select(step => First * MathF.Pow(Growth, step))];

    readonly Vector2 low;
    readonly int columns, rows;

    /// <summary>In tenths of a metre.</summary>
    readonly short[] heights;
    readonly float[] risen = new float[Rays * Steps];

    /// <summary>The rays that were followed since the eye moved. Most directions are never asked for.</summary>
    readonly bool[] followed = new bool[Rays];
    Vector3 eye;
    bool hides;

    /// <param name="land">Its height, or none.</param>
    public Relief(Vector2 size, Func<Vector2, float> land)
    {
        low = -size / 2;
        (columns, rows) = ((int)(size.X / Cell) + 1, (int)(size.Y / Cell) + 1);
        heights = new short[columns * rows];
        for (int i = 0; i < heights.Length; i++) heights[i] = (short)(10 * (land(low + Cell * new Vector2(i % columns, i / columns)) - Slack));
    }

    /// <param name="above">Whether the eye is: under the land, it sees what is hollow.</param>
    public void LookFrom(Vector3 from, bool above)
    {
        (eye, hides) = (from, above);
        Array.Clear(followed);
    }

    void Follow(int ray)
    {
        followed[ray] = true;
        Vector2 at = new(eye.X, eye.Z);
        float most = float.MinValue;
        for (int step = 0; step < Steps; step++)
        {
            most = MathF.Max(most, (HeightAt(at + ways[ray] * distances[step]) - eye.Y) / distances[step]);
            risen[ray * Steps + step] = most;
        }
    }

    /// <summary>The last step before a distance; below 0 where nothing can hide.</summary>
    public int StepBefore(float away) => hides && away > First ? Math.Min((int)(MathF.Log(away / First) / MathF.Log(Growth)), Steps - 1) : -1;

    /// <summary>Whether whatever rises no steeper is hidden on a ray from a step on.</summary>
    public bool Hides(int ray, int step, float slope)
    {
        ray %= Rays;
        if (!followed[ray]) Follow(ray);
        return risen[ray * Steps + step] > slope;
    }

    float HeightAt(Vector2 place)
    {
        var at = (place - low) / Cell;
        int c = (int)at.X, r = (int)at.Y;
        if (at.X < 0 || at.Y < 0 || c + 1 >= columns || r + 1 >= rows) return -1000;
        int i = r * columns + c;
        float u = at.X - c, v = at.Y - r;
        return 0.1f * float.Lerp(float.Lerp(heights[i], heights[i + 1], u), float.Lerp(heights[i + columns], heights[i + columns + 1], u), v);
    }
}
