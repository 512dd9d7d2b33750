namespace Quarv;

/// <summary>What stands on a number plate.</summary>
/// <param name="Style">0 has a background, the others a flag.</param>
/// <param name="Image">The name of the background or the flag; none for the plain one.</param>
/// <param name="Text">None for the car's own number.</param>
public readonly record struct PlateLook(int Style, string Image, string Text)
{
    public const int LongestText = 10, LastStyle = 4;
    public const string Plain = "platetexture_default";

    /// <summary>What the workshop offers.</summary>
    public static readonly IReadOnlyList<string>
        Backgrounds = [Plain, "coast", "dunes", "forest", "harbour", "night", "sunset", "summit", "checkered", "carbon"],
        Flags = [Plain, "aurelia", "borland", "cassia", "dorne", "estmark", "farholm", "gavra", "hestia", "isola", "jorvia", "kaldera", "lumora"];

    public static PlateLook Of(CarProperty record) => new(Math.Clamp(record.carCurrentPlateType, 0, LastStyle),
        Known(record.carCurrentPlateType, record.carCurrentPlate), Sound(record.carCurrentPlateName ?? ""));

    static string Known(int style, string? image) => image is not null && (style == 0 ? Backgrounds : Flags).Contains(image) ? image : Plain;

    /// <summary>Capital letters, digits, blanks and hyphens; what can't stand on a plate is left out.</summary>
    public static string Sound(string text) =>
        new([.. text.Where(letter => char.IsAsciiLetterOrDigit(letter) || letter is ' ' or '-').Take(LongestText).Select(char.ToUpperInvariant)]);
}
