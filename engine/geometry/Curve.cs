namespace Quarv.Engine;

/// <summary>A smooth line through keys that never overshoots them, so a roof or a sill has no waves.</summary>
public sealed class Curve
{
    private readonly float[] x, y, slope;

    public Curve(params (float X, float Y)[] keys)
    {
        var sorted = keys.OrderBy(k => k.X).ToArray();
        x = [.. sorted.Select(k => k.X)];
        y = [.. sorted.Select(k => k.Y)];
        slope = new float[x.Length];
        float Secant(int i) => (y[i + 1] - y[i]) / (x[i + 1] - x[i]);
        slope[0] = Secant(0);
        slope[^1] = Secant(x.Length - 2);
        for (int i = 1; i < x.Length - 1; i++)
        {
            float a = Secant(i - 1), b = Secant(i);
            slope[i] = a * b <= 0 ? 0 : 2 * a * b / (a + b);
        }
    }

    public float At(float at)
    {
        if (at <= x[0]) return y[0];
        if (at >= x[^1]) return y[^1];
        int i = 0;
        while (at > x[i + 1]) i++;
        float width = x[i + 1] - x[i], t = (at - x[i]) / width, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * y[i] + (t3 - 2 * t2 + t) * width * slope[i]
             + (3 * t2 - 2 * t3) * y[i + 1] + (t3 - t2) * width * slope[i + 1];
    }
}
