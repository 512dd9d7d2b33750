using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Draws one design onto an empty sheet.</summary>
delegate void Design(Sticker art);

/// <summary>The pictures of all decals, by key. New families go to the end of their set, since cars keep the numbers.</summary>
static class Decals
{
    const int Fine = 512;

    static readonly Dictionary<string, Design[]> sets = new()
    {
        ["Goriller/"] =
        [
            .. Smileys.All, .. Snacks.All, .. TeamFlags.All, .. RoadSigns.All, .. Crests.All, .. Mascots.All, .. Stars.All, .. RaceNumbers.All, .. Fires.All, .. Bolts.All,
            .. Bands.All, .. Luck.Charms, .. Comics.All, .. Luck.Games, .. Postcards.All, .. Garage.All,
        ],
        ["Siyah/"] =
        [
            .. Wings.Pair, .. Signets.Letters, .. Signets.Numerals, .. Signets.Arrows, .. Tribals.All, .. Signets.Stars, .. HoodStripes.All, .. Traces.All,
            .. Silhouettes.Wild, .. Tribals.Flames, .. Silhouettes.Stencils, .. Silhouettes.Tame, .. Wings.Emblems, .. Signets.Signs, .. Rosettes.All, .. Traces.Lines,
        ],
        ["Text/"] = Slogans.All,
    };

    static readonly Dictionary<string, Artwork> sprites = [];
    static readonly MadeOnce<string, Pixels> painted = new(key => Pixels.Paint(Fine, Fine, canvas => Draw(canvas, key, Fine)).CutOut());

    /// <summary>As it lies on cars.</summary>
    public static Task<Pixels> Picture(string key) => painted[key];

    /// <summary>For lists, in the size that they ask for.</summary>
    public static Artwork Sprite(string key) => sprites.TryGetValue(key, out var known) ? known
        : sprites[key] = new((canvas, wide, _) => Draw(canvas, key, wide)) { IsLarge = true };

    public static void Draw(SKCanvas canvas, string key, float size)
    {
        int slash = key.IndexOf('/') + 1;
        canvas.Save();
        canvas.Scale(size / 200);
        canvas.Translate(100, 100);
        sets[key[..slash]][int.Parse(key.AsSpan(slash)) - 1](new(canvas));
        canvas.Restore();
    }
}
