using System.Numerics;

namespace Quarv;

/// <summary>A round line above the streets. On its two tracks trains run against each other.</summary>
/// <param name="Corners">Of the round; the last one leads back to the first.</param>
/// <param name="Stations">Where trains stop, in the order in which one passes them from the first corner on.</param>
public sealed record Railway(Vector2[] Corners, params (string Name, Vector2 At)[] Stations)
{
    /// <summary>The rails over the street, half of the bed on which they lie, and how far each track lies from the middle.</summary>
    public const float Height = 7.6f, HalfWidth = 3.9f, Track = 1.95f;

    const float Bend = 24;

    /// <summary>Begins and ends midway between the last corner and the first.</summary>
    public Vector2[] Path { get; } = Lines.Rounded([(Corners[^1] + Corners[0]) / 2, .. Corners, (Corners[^1] + Corners[0]) / 2], Bend);

    /// <summary>A place on the round, however often one has passed its beginning.</summary>
    public (Vector2 Position, Vector2 Forward) At(float along)
    {
        along %= Length;
        return Lines.At(Path, along < 0 ? along + Length : along);
    }

    public float Length => field > 0 ? field : field = Lines.Length(Path);

    /// <summary>Whether it passes over a place.</summary>
    public bool Covers(Vector2 at) => around.Contains(at) && Lines.Nearest(Path, at).Away < HalfWidth;

    Bounds around => field == default ? field = new(Corners.Aggregate(Vector2.Min) - new Vector2(HalfWidth), Corners.Aggregate(Vector2.Max) + new Vector2(HalfWidth)) : field;
}
