using System.Globalization;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>
/// The emblems that clans paint on their garage doors. They are white, as each clan has a colour of its own, and plain enough for a sign over a car.
/// The first is for clans that have not chosen yet.
/// </summary>
static class ClanEmblems
{
    /// <summary>
    /// Layers on a 100 x 100 grid: + fills, - cuts out, # fills with a gap around it, ~6 draws a line and !6 cuts one of that width.
    /// Before it | adds the mirrored half, and @45 turns it.
    /// </summary>
    static readonly string[][] emblems =
    [
        /* shield */ ["+M50 4L90 17V50C90 75 73 88 50 97C27 88 10 75 10 50V17Z", "!9M26 50L50 32L74 50", "!9M26 70L50 52L74 70"],
        /* winged wheel */ ["~11O 50 52 20", "+O 50 52 6", "|+M74 34L100 14C100 30 92 42 77 46Z", "|+M79 51L97 42C96 55 88 62 77 62Z", "|+M75 67L90 62C88 74 78 80 66 76Z"],
        /* skull */ ["+M50 6C26 6 10 23 10 44C10 57 16 65 26 70V84C26 89 29 92 34 92H66C71 92 74 89 74 84V70C84 65 90 57 90 44C90 23 74 6 50 6Z",
            "|-O 33 46 12", "-M50 57L43 70H57Z", "!5M42 80V94M50 80V94M58 80V94"],
        /* crossed pistons */ ["|@45+R 33 0 34 27 5", "|@45!4M30 9H70M30 17H70", "|@45+M44 27H56V72H44Z", "|@45+O 50 82 14", "|@45-O 50 82 6"],
        /* flame */ ["+M54 2C57 22 85 36 85 64C85 84 69 98 50 98C31 98 15 84 15 64C15 47 26 38 29 24C37 30 41 37 42 45C51 34 56 18 54 2Z",
            "-M51 88C40 88 32 80 32 70C32 58 45 54 48 40C58 50 69 58 69 70C69 80 62 88 51 88Z", "+M51 84C45 84 42 80 42 75C42 69 49 66 51 59C56 65 60 69 60 75C60 80 57 84 51 84Z"],
        /* bolt */ ["+M62 0L16 57H43L34 100L84 40H55Z"],
        /* wolf */ ["|+M50 98L39 88L35 76L22 74L24 64L10 58L16 48L8 38L12 2L34 22L50 20Z", "|-M22 44L43 54L42 61L31 58Z", "-M42 82H58L50 91Z", "|-M18 14L28 26L19 34Z"],
        /* bull */ ["|+M50 40L32 38C15 36 2 24 4 4C14 18 24 21 36 21L50 19Z", "|+M50 98C38 98 33 90 34 80L28 56L14 52C16 42 24 36 34 34H50Z", "|-M34 52L46 58L44 63L36 60Z", "|-O 43 86 3.6"],
        /* wings and star */ ["|+M46 72C24 72 4 54 0 20C12 30 24 32 36 30L46 40Z", "|!4M6 38C18 48 30 50 42 48M14 54C24 60 34 61 42 59", "#M50 8L57 27H77L61 39L67 58L50 46L33 58L39 39L23 27H43Z"],
        /* crown */ ["+M12 76L3 28L28 48L50 12L72 48L97 28L88 76Z", "+R 12 82 76 12 3", "|+O 5 22 5", "+O 50 7 6", "-M50 46L58 58L50 70L42 58Z"],
        /* star */ ["+M50 3L62 38H99L69 60L80 96L50 74L20 96L31 60L1 38H38Z", "-M50 30L55 46H72L58 56L63 72L50 62L37 72L42 56L28 46H45Z"],
        /* spade */ ["+M50 2C58 20 94 38 94 63C94 77 84 85 73 85C64 85 58 81 55 76L63 98H37L45 76C42 81 36 85 27 85C16 85 6 77 6 63C6 38 42 20 50 2Z"],
        /* anchor */ ["~8O 50 13 9", "~11M50 24V90", "~9M31 36H69", "~11M11 62C14 81 30 91 50 91C70 91 86 81 89 62", "|+M0 68L10 44L25 63Z"],
        /* chequered flag */ ["+R 8 2 9 96 3", "~5M22 10H95V70H22Z", "+M22 10H40V30H22ZM59 10H77V30H59ZM40 30H59V50H40ZM77 30H95V50H77ZM22 50H40V70H22ZM59 50H77V70H59Z"],
        /* horseshoe */ ["+M20 96H38V84C28 66 28 28 50 28C72 28 72 66 62 84V96H80V88C96 62 92 6 50 6C8 6 4 62 20 88Z", "|-O 24 70 3.6", "|-O 20 50 3.6", "|-O 25 31 3.6"],
        /* gear */ ["+R 41 2 18 96 4", "@45+R 41 2 18 96 4", "@90+R 41 2 18 96 4", "@135+R 41 2 18 96 4", "+O 50 50 35", "-O 50 50 19", "+M53 34L40 54H49L46 67L60 47H51Z"],
        /* spark plug */ ["@30+R 43 0 14 14 4", "@30+R 38 17 24 7 3", "@30+R 38 27 24 7 3", "@30+R 36 37 28 9 3", "@30+R 26 49 48 14 4", "@30+R 37 66 26 6 2", "@30+R 37 75 26 6 2",
            "@30+R 46 82 8 9 1", "@30~6M66 78V96H48"],
        /* mountains */ ["+M0 88L34 20L50 48L63 30L100 88Z", "!5M22 46L30 54L37 44L46 54", "-M44 90L56 70L48 62L54 56L60 62L66 72L58 90Z"],
        /* setting sun */ ["+O 50 50 46", "-M0 50H100V55H0ZM0 63H100V69.5H0ZM0 77H100V85H0Z"],
        /* moon */ ["+O 45 50 44", "-O 64 37 38", "+M76 8L80 24L96 28L80 32L76 48L72 32L56 28L72 24Z", "+M84 52L86.5 61.5L96 64L86.5 66.5L84 76L81.5 66.5L72 64L81.5 61.5Z"],
        /* clover */ ["@45+M50 50C26 36 22 6 40 5C46 5 50 10 50 15C50 10 54 5 60 5C78 6 74 36 50 50Z", "@135+M50 50C26 36 22 6 40 5C46 5 50 10 50 15C50 10 54 5 60 5C78 6 74 36 50 50Z",
            "@225+M50 50C26 36 22 6 40 5C46 5 50 10 50 15C50 10 54 5 60 5C78 6 74 36 50 50Z", "@315+M50 50C26 36 22 6 40 5C46 5 50 10 50 15C50 10 54 5 60 5C78 6 74 36 50 50Z",
            "!4M22 22L78 78M78 22L22 78", "~7M50 54C50 74 54 88 62 97"],
        /* heart with a spark */ ["+M50 95C18 70 3 52 3 32C3 15 16 6 28 6C39 6 46 13 50 21C54 13 61 6 72 6C84 6 97 15 97 32C97 52 82 70 50 95Z", "-M58 20L32 52H47L41 80L69 43H53Z"],
        /* dice */ ["@14+R 12 12 76 76 16", "@14-O 32 32 8.5", "@14-O 68 32 8.5", "@14-O 50 50 8.5", "@14-O 32 68 8.5", "@14-O 68 68 8.5"],
        /* fox */ ["|+M50 98L34 78L4 58L8 2L34 30L50 32Z", "|-M14 62L38 66L47 88L34 74Z", "|-M26 47L42 55L33 59Z", "|-M15 16L26 30L16 40Z"],
        /* diamond */ ["+M24 10H76L100 38L50 96L0 38Z", "!5M-4 38H104M31 38L50 96L69 38L50 6L31 38"],
        /* ghost */ ["+M50 4C27 4 14 21 14 44V97L28 84L39 97L50 84L61 97L72 84L86 97V44C86 21 73 4 50 4Z", "|-O 37 40 8", "-M42 58C44 53 56 53 58 58V64C56 69 44 69 42 64Z"],
        /* rocket */ ["@40+M50 -4C68 10 70 36 66 64H34C30 36 32 10 50 -4Z", "@40|+M32 42L15 66V82L35 70Z", "@40-O 50 30 9", "@40+M41 69H59L50 100Z"],
        /* hornet */ ["+M50 100C40 90 31 78 31 62C31 50 39 44 50 44C61 44 69 50 69 62C69 78 60 90 50 100Z", "!6M26 60H74M28 74H72", "+O 50 30 12",
            "|~5M46 20C43 9 37 4 28 4", "|+M37 44C26 22 6 20 2 36C-1 52 16 62 32 54Z"],
        /* trident */ ["~10M50 98V16", "~10M15 22V34C15 54 30 60 50 60C70 60 85 54 85 34V22", "+M50 0L64 22H36Z", "|+M15 6L28 27H2Z"],
        /* turbo */ ["~12O 46 56 32", "+M46 18H98V4H90V10H50Z", "+M46 16H92V36H70Z", "+R 88 8 10 36 3", "+O 46 56 8", "~7M46 56C50 48 58 46 64 50M46 56C52 62 52 70 46 76M46 56C38 60 30 56 28 50M46 56C40 50 40 42 44 37"],
        /* steering wheel */ ["~12O 50 50 42", "+M10 42H90V56H65L57 92H43L35 56H10Z", "-O 50 50 8"],
        /* helmet */ ["+M4 56C4 24 26 6 52 6C80 6 96 26 96 52L94 82C94 89 89 93 82 93H52C24 93 4 82 4 56Z", "-M44 34H94C97 44 97 54 95 63H54C45 63 41 50 44 34Z", "+M53 42H86V50H54Z", "!5M4 46C14 30 24 22 40 18"],
        /* spider */ ["+O 50 62 19", "+O 50 36 12", "|~6.5M58 36L78 20L90 2", "|~6.5M60 44L82 36L98 42", "|~6.5M62 58L84 62L94 80", "|~6.5M60 70L74 80L76 98", "-M50 52L57 62L50 72L43 62Z"],
        /* fin */ ["+M16 68C26 40 46 10 80 2C68 24 70 50 86 68Z", "~9M3 84C13 72 24 72 34 84C44 95 56 95 66 84C76 72 87 72 97 84"],
        /* paw */ ["+M50 46C32 46 17 66 17 81C17 97 38 92 50 92C62 92 83 97 83 81C83 66 68 46 50 46Z", "|+M20 30C29 30 33 40 32 49C31 56 26 59 21 58C12 57 7 46 9 38C11 33 15 30 20 30Z",
            "|+M38 4C47 4 49 15 48 26C47 35 43 39 38 39C30 39 26 29 27 18C28 9 32 4 38 4Z"],
        /* crossed spanners */ ["|@45+M43 24H57V80H43Z", "|@45+O 50 12 19", "|@45-M42 -12H58V12L50 17L42 12Z", "|@45+O 50 90 13", "|@45-O 50 90 5.5"],
        /* owl */ ["|+M50 14C40 14 30 12 18 2C16 14 10 26 10 46C10 78 28 98 50 98Z", "|-O 32 42 15", "|+O 33 43 7", "-M42 54H58L50 70Z", "!4.5M34 78L42 84L50 78L58 84L66 78"],
        /* ram */ ["|~13M38 26C18 6 2 26 7 46C11 62 28 62 28 48", "+M30 22C42 16 58 16 70 22L62 66L58 90C56 98 44 98 42 90L38 66Z", "|-M38 44L47 50L45 55L39 52Z", "|-O 46 86 2.8"],
        /* compass */ ["@45+M50 12L58 42L88 50L58 58L50 88L42 58L12 50L42 42Z", "#M50 -2L61 39L102 50L61 61L50 102L39 61L-2 50L39 39Z", "-O 50 50 7"],
        /* lighthouse */ ["+M37 38H63L72 98H28Z", "-M35.5 50H66L67.5 61H33.5ZM31 74H70L72 85H29Z", "+R 32 30 36 7 2", "+R 40 14 20 15 2", "+M36 13L50 0L64 13Z", "|+M68 16L100 4V40L68 27Z"],
        /* tread */ ["~14M8 14L50 42L92 14", "~14M8 41L50 69L92 41", "~14M8 68L50 96L92 68"],
    ];

    public static int Count => emblems.Length;

    public static void Fill()
    {
        for (int i = 0; i < Count; i++)
        {
            string[] layers = emblems[i];
            Assets.Add($"Sprites/ClanIconSprites/{i}", () => new Artwork((canvas, w, h) => Paint(canvas, Math.Min(w, h), layers)));
        }
    }

    static void Paint(SKCanvas canvas, float side, string[] layers)
    {
        // What is cut out must not reach into the picture behind.
        canvas.SaveLayer();
        canvas.Scale(side / 104);
        canvas.Translate(2, 2);
        foreach (string layer in layers) Paint(canvas, layer);
        canvas.Restore();
    }

    static void Paint(SKCanvas canvas, string layer)
    {
        int at = layer.IndexOfAny(['+', '-', '#', '~', '!']), data = layer.IndexOfAny(['M', 'O', 'R']);
        string place = layer[..at];
        float width = data > at + 1 ? float.Parse(layer[(at + 1)..data], CultureInfo.InvariantCulture) : 0;
        using var shape = Icon.Parse(layer[data..]);
        SKMatrix turned = SKMatrix.CreateRotationDegrees(place.Contains('@') ? float.Parse(place.Trim('|', '@'), CultureInfo.InvariantCulture) : 0, 50, 50),
            mirrored = SKMatrix.CreateScale(-1, 1, 50, 0);
        shape.Transform(in turned);
        Draw(canvas, shape, layer[at], width);
        if (!place.Contains('|')) return;
        shape.Transform(in mirrored);
        Draw(canvas, shape, layer[at], width);
    }

    static void Draw(SKCanvas canvas, SKPath shape, char how, float width)
    {
        using SKPaint ink = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
        if (how == '#')
        {
            (ink.Style, ink.StrokeWidth, ink.BlendMode) = (SKPaintStyle.StrokeAndFill, 9, SKBlendMode.Clear);
            canvas.DrawPath(shape, ink);
        }
        (ink.Style, ink.StrokeWidth) = (width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill, width);
        ink.BlendMode = how is '-' or '!' ? SKBlendMode.Clear : SKBlendMode.SrcOver;
        canvas.DrawPath(shape, ink);
    }
}
