using Raylib_cs;

namespace Quarv.Engine;

/// <summary>What colours are for. The game's theme gives them their values before the first screen is built.</summary>
public static class Colours
{
    public static readonly Color White = Hex(0xFFFFFF);
    public static readonly Color Black = Hex(0x000000);
    public static readonly Color None = Hex(0x000000, 0);

    public static Color Night { get; set; } = Black;
    public static Color Glass { get; set; } = Black;
    public static Color GlassDeep { get; set; } = Black;

    public static Color Accent { get; set; } = White;
    public static Color AccentDeep { get; set; } = White;
    public static Color AccentText { get; set; } = White;

    public static Color Text { get; set; } = White;
    public static Color TextSoft { get; set; } = White;
    public static Color TextFaint { get; set; } = White;

    public static Color Cash { get; set; } = White;
    public static Color Gold { get; set; } = White;
    public static Color Warning { get; set; } = White;
    public static Color Danger { get; set; } = White;

    public static Color Hex(int rgb, float alpha = 1) =>
        new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)MathF.Round(alpha * 255));

    public static Color At(this Color colour, float alpha) =>
        new(colour.R, colour.G, colour.B, (byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));

    public static Color Towards(this Color from, Color to, float amount)
    {
        byte Mix(byte a, byte b) => (byte)MathF.Round(a + (b - a) * Math.Clamp(amount, 0, 1));
        return new(Mix(from.R, to.R), Mix(from.G, to.G), Mix(from.B, to.B), Mix(from.A, to.A));
    }
}
