using System.Numerics;

namespace Quarv.Engine;

/// <summary>Pose, colour and variant of a copy in little room: a world has hundreds of thousands.</summary>
public readonly struct Standing
{
    public const int AllGone = 16;
    const float Unit = short.MaxValue;

    /// <summary>The largest number of the turn; the others are parts of it.</summary>
    readonly float size;
    readonly short xx, xy, xz, yx, yy, yz, zx, zy, zz, variant;
    readonly byte red, green, blue, gone;

    public Vector3 Position { get; }

    /// <param name="tint">Multiplies the colours of those corners that take it.</param>
    /// <param name="variant">A whole number.</param>
    /// <param name="gone">How much of it is left out of the picture, in dots, up to <see cref="AllGone"/>.</param>
    public Standing(in Matrix4x4 pose, Vector3 tint, float variant, int gone = 0)
    {
        this.gone = (byte)gone;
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
    public int Gone => gone;
    public Vector3 Tint => new Vector3(red, green, blue) / 255;

    /// <summary>
    /// As it travels to the graphics card: the last column, which no pose needs, carries the colour and the variant. What is gone is counted in twos over the red.
    /// </summary>
    public Matrix4x4 Matrix
    {
        get
        {
            float part = size / Unit;
            var tint = Tint;
            return new(xx * part, xy * part, xz * part, tint.X + 2 * gone, yx * part, yy * part, yz * part, tint.Y, zx * part, zy * part, zz * part, tint.Z,
                Position.X, Position.Y, Position.Z, variant);
        }
    }
}
