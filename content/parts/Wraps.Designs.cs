using SkiaSharp;

namespace Quarv.Content;

static partial class Wraps
{
    static readonly Action<Foil>[] designs =
    [
        foil => foil.Fade(0xF0642D, 0x7B1FA2),
    ];
}
