using System.Numerics;

namespace Quarv.Engine;

/// <summary>How one part of a shape takes light: a paint, a glass, a rubber. Found by path, and shared by all that wear it.</summary>
/// <param name="Coat">Clear coat: mirrors sharply at flat angles.</param>
/// <param name="Metal">Mirrors everywhere, with the given blur.</param>
/// <param name="Picture">Row of the picture sheet, from 1; 0 for none.</param>
public sealed record Finish(Vector3 Colour, float Coat = 0, float Metal = 0, float Blur = 0.3f, float Cover = 1,
    Vector3 Glow = default, int Picture = 0)
{
    /// <summary>What the colour turns into where one looks along the surface.</summary>
    public Vector3? Edge { get; init; }

    public Inlay Inlay { get; init; }
}

/// <summary>What lies on the colour and under the clear coat: strands of carbon, or the print of the whole thing.</summary>
public enum Inlay { Nothing, Weave, Print }

public static class FinishWords
{
    /// <summary>None leaves the part bare black.</summary>
    public static void Set(this Finishes finishes, int part, Finish? finish) => finishes.Wear(part, finish ?? new Finish(Vector3.Zero));
}
