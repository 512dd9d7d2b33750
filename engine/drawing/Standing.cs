using System.Numerics;

namespace Quarv.Engine;

/// <summary>Pose, colour and variant of a copy in little room: a world has hundreds of thousands.</summary>
public readonly struct Standing
{
    public const int AllGone = 16;
    const float Unit = short.MaxValue;

    /// <summary>In such steps light needs to know how high above the street something hangs.</summary>
    const float Rung = 3.5f;
    const int Rungs = 7, GoneBits = 5;

    /// <summary>The largest number of the turn; the others are parts of it.</summary>
    readonly float size;
    readonly short xx, xy, xz, yx, yy, yz, zx, zy, zz, variant;
    readonly byte red, green, blue;

    /// <summary>What is gone in the lower five bits, how high it hangs in the upper ones.</summary>
    readonly byte state;

    public Vector3 Position { get; }

    /// <param name="tint">Multiplies the colours of those corners that take it.</param>
    /// <param name="variant">A whole number.</param>
    /// <param name="gone">How much of it is left out of the picture, in dots, up to <see cref="AllGone"/>.</param>
    /// <param name="hangs">Metres from the ground to its foot, where it is part of a house.</param>
    public Standing(in Matrix4x4 pose, Vector3 tint, float variant, int gone = 0, float hangs = 0)
    {
        state = (byte)(gone | Math.Clamp((int)MathF.Round(hangs / Rung), 0, Rungs) << GoneBits);
        Position = pose.Translation;
        Vector3 x = new(pose.M11, pose.M12, pose.M13), y = new(pose.M21, pose.M22, pose.M23), z = new(pose.M31, pose.M32, pose.M33),
            most = Vector3.Max(Vector3.Abs(x), Vector3.Max(Vector3.Abs(y), Vector3.Abs(z)));
        size = MathF.Max(MathF.Max(most.X, most.Y), MathF.Max(most.Z, float.Epsilon));
        (xx, xy, xz, yx, yy, yz, zx, zy, zz) = (Part(x.X), Part(x.Y), Part(x.Z), Part(y.X), Part(y.Y), Part(y.Z), Part(z.X), Part(z.Y), Part(z.Z));
        (red, green, blue) = (Shade(tint.X), Shade(tint.Y), Shade(tint.Z));
        this.variant = (short)variant;
    }

    short Part(float number) => (short)MathF.Round(number / size * Unit);

    static byte Shade(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    public float Variant => variant;
    public int Gone => state & (1 << GoneBits) - 1;
    public float Hangs => Rung * (state >> GoneBits);
    public Vector3 Tint => new Vector3(red, green, blue) / 255;

    /// <summary>
    /// As it travels to the graphics card: the last column, which no pose needs, carries the colour and the variant. Counted in twos, what is gone stands over the red
    /// and the steps up to where it hangs over the green.
    /// </summary>
    public Matrix4x4 Matrix
    {
        get
        {
            float part = size / Unit;
            var tint = Tint;
            return new(xx * part, xy * part, xz * part, tint.X + 2 * Gone, yx * part, yy * part, yz * part, tint.Y + 2 * (state >> GoneBits), zx * part, zy * part, zz * part, tint.Z,
                Position.X, Position.Y, Position.Z, variant);
        }
    }

    /// <summary>The same with at least so much gone.</summary>
    public Matrix4x4 Without(int gone)
    {
        var matrix = Matrix;
        matrix.M14 += 2 * Math.Max(gone - Gone, 0);
        return matrix;
    }
}
