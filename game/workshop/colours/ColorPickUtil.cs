using System.Globalization;
using System.Numerics;

namespace Quarv;

/// <summary>Colours as pickers and records hold them: red, green, blue and alpha from 0 to 1.</summary>
public static class ColorPickUtil
{
    public static HsvColor ConvertRgbToHsv(Vector4 color) =>
        ConvertRgbToHsv((int)(color.X * 255), (int)(color.Y * 255), (int)(color.Z * 255));

    /// <summary>Channels from 0 to 255.</summary>
    public static HsvColor ConvertRgbToHsv(double r, double g, double b)
    {
        double max = Math.Max(r, Math.Max(g, b)), delta = max - Math.Min(r, Math.Min(g, b));
        if (delta == 0) return new(0, 0, max / 255);
        double hue = 60 * (r == max ? (g - b) / delta : b == max ? 4 + (r - g) / delta : 2 + (b - r) / delta);
        return new(hue < 0 ? hue + 360 : hue, delta / max, max / 255);
    }

    /// <param name="h">In degrees.</param>
    public static Vector4 ConvertHsvToRgb(double h, double s, double v, float alpha)
    {
        double x = h == 360 ? 0 : h / 60;
        int sector = s == 0 ? -1 : (int)x;
        double part = x - sector, p = v * (1 - s), q = v * (1 - s * part), t = v * (1 - s * (1 - part));
        var (r, g, b) = sector switch
        {
            _ when s == 0 => (v, v, v),
            0 => (v, t, p),
            1 => (q, v, p),
            2 => (p, v, t),
            3 => (p, q, v),
            4 => (t, p, v),
            _ => (v, p, q),
        };
        return new((float)r, (float)g, (float)b, alpha);
    }

    /// <summary>Saved colours may hold a finish behind their alpha.</summary>
    public static Vector4 ArrayToColor(float[] color) => new(color[0], color[1], color[2], color[3]);

    public static float[] ColorToArray(Vector4 color) => [color.X, color.Y, color.Z, color.W];
}

/// <param name="H">In degrees, below 360.</param>
public record struct HsvColor(double H, double S, double V)
{
    public float normalizedH { readonly get => (float)H / 360; set => H = value * 360.0; }
    public float normalizedS { readonly get => (float)S; set => S = value; }
    public float normalizedV { readonly get => (float)V; set => V = value; }

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"{{{H:f2},{S:f2},{V:f2}}}");
}
