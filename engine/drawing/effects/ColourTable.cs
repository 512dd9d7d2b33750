using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Gives all colours of the camera on the same object another mood, by a table of 16 squares side by side, one for each level of blue: red to the right,
/// green down.
/// </summary>
public sealed class ColourTable : ShownComponent<ColourTable>
{
    public const int Levels = 16;

    public Pixels? Picture { get; set; }

    /// <summary>From 0, untouched, to 1.</summary>
    public float Share { get; set; } = 1;

    /// <summary>Tables with a lower number come first.</summary>
    public int Order { get; set; }

    /// <summary>A table of what becomes of each colour, from 0 to 1.</summary>
    public static Pixels Paint(Func<Vector3, Vector3> becomes)
    {
        byte[] rgba = new byte[Levels * Levels * Levels * 4];
        for (int i = 0; i < rgba.Length / 4; i++)
        {
            var colour = becomes(new Vector3(i % Levels, i / (Levels * Levels), i / Levels % Levels) / (Levels - 1));
            for (int part = 0; part < 3; part++) rgba[i * 4 + part] = (byte)MathF.Round(Math.Clamp(colour[part], 0, 1) * 255);
            rgba[i * 4 + 3] = 255;
        }
        return new(rgba, Levels * Levels, Levels);
    }

    /// <summary>What a table makes of a colour.</summary>
    public static Vector3 Read(Pixels table, Vector3 colour)
    {
        var at = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * (Levels - 1);
        int r = Math.Min((int)at.X, Levels - 2), g = Math.Min((int)at.Y, Levels - 2), b = Math.Min((int)at.Z, Levels - 2);
        var sum = Vector3.Zero;
        for (int corner = 0; corner < 8; corner++)
        {
            int x = r + (corner & 1), y = g + (corner >> 1 & 1), z = b + (corner >> 2), i = (y * Levels * Levels + z * Levels + x) * 4;
            float near = (1 - MathF.Abs(at.X - x)) * (1 - MathF.Abs(at.Y - y)) * (1 - MathF.Abs(at.Z - z));
            sum += near * new Vector3(table.Rgba[i], table.Rgba[i + 1], table.Rgba[i + 2]) / 255;
        }
        return sum;
    }
}
