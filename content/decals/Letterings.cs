/*
 * Gives painted words their fonts, keeping one typeface per face for all callers and making a new
 * font of the wanted size on each call.
 */
using System.Collections.Concurrent;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Faces for painted words; the game itself writes with others.</summary>
enum Lettering { Headline, Narrow, Bangers, Bungee, Creepster, Monoton, Pacifico, PermanentMarker, PressStart2P, Rye }

static class Letterings
{
    static readonly ConcurrentDictionary<Lettering, SKTypeface> known = new();

    public static SKFont Font(Lettering face, float size) => new(known.GetOrAdd(face, Load), size) { Hinting = SKFontHinting.None, Subpixel = true };

    static SKTypeface Load(Lettering face) => face switch
    {
        Lettering.Headline => Fonts.For(Face.Headline, 'A'),
        Lettering.Narrow => Fonts.For(Face.Bold, 'A'),
        _ => SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"{face}.ttf")) ?? Fonts.For(Face.Headline, 'A'),
    };
}
