namespace Quarv.Engine;

public sealed record TextStyle(Face Face, float Size, float Tracking = 0, bool Capitals = false, bool EvenDigits = false);

/// <summary>What texts are for, from the loudest to the quietest. The theme sets them.</summary>
public static class TextStyles
{
    static readonly TextStyle plain = new(Face.Text, 24);

    public static TextStyle Hero { get; set; } = plain;
    public static TextStyle Display { get; set; } = plain;
    public static TextStyle Title { get; set; } = plain;
    public static TextStyle Heading { get; set; } = plain;
    public static TextStyle Action { get; set; } = plain;
    public static TextStyle Number { get; set; } = plain;
    public static TextStyle Strong { get; set; } = plain;
    public static TextStyle Body { get; set; } = plain;
    public static TextStyle Small { get; set; } = plain;
    public static TextStyle Tag { get; set; } = plain;
}
