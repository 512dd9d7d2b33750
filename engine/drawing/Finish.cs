using System.Numerics;

namespace Quarv.Engine;

/// <summary>How one part of a shape takes light: a paint, a glass, a rubber. Found by path, and shared by all that wear it.</summary>
/// <param name="Coat">Clear coat: mirrors sharply at flat angles.</param>
/// <param name="Metal">Mirrors everywhere, with the given blur.</param>
/// <param name="Picture">Row of the picture sheet, from 1; 0 for none.</param>
public sealed record Finish(Vector3 Colour, float Coat = 0, float Metal = 0, float Blur = 0.3f, float Cover = 1,
    Vector3 Glow = default, int Picture = 0);

public static class FinishWords
{
    /// <summary>None leaves the part bare black.</summary>
    public static void Set(this Finishes finishes, int part, Finish? finish)
    {
        var look = finish ?? new Finish(Vector3.Zero);
        finishes.Set(part, look.Colour, look.Coat, look.Metal, look.Blur, look.Cover, look.Glow, look.Picture);
    }
}
