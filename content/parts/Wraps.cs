using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The wraps of the workshop, by number. Each is painted once for a car of usual size.</summary>
static partial class Wraps
{
    const float Length = 4.6f, Width = 1.88f, Height = 1.40f;

    static readonly MadeOnce<int, Pixels> painted = new(Paint);

    static Pixels Paint(int wrap) => Foil.Paint(Length, Width, Height, designs[wrap]).Picture;

    public static int Count => designs.Length;

    public static Task<Pixels> Picture(int wrap) => painted[wrap];
}
