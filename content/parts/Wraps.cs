using System.Collections.Concurrent;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The wraps of the workshop, by number. Each is painted once for a car of usual size.</summary>
static partial class Wraps
{
    const float Length = 4.6f, Width = 1.88f, Height = 1.40f;

    static readonly ConcurrentDictionary<int, WeakReference<Task<Pixels>>> painted = new();

    public static int Count => designs.Length;

    /// <summary>Kept as long as a car wears it.</summary>
    public static Task<Pixels> Picture(int wrap)
    {
        if (painted.TryGetValue(wrap, out var known) && known.TryGetTarget(out var picture)) return picture;
        picture = Workshop.Run(() => Foil.Paint(Length, Width, Height, designs[wrap]).Picture);
        painted[wrap] = new(picture);
        return picture;
    }
}
