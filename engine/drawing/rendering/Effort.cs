namespace Quarv.Engine;

/// <summary>What a level of quality draws.</summary>
/// <param name="Detail">Below 1, small parts of the scenery give way to their simple forms earlier.</param>
/// <param name="Forms">Above 1, so do things that move.</param>
/// <param name="Plain">For machines without a graphics card: no soft edges of shadows, no real mirrors, no passes over the whole picture.</param>
/// <param name="Shadows">Points along a side of the shadow of the street.</param>
/// <param name="Shade">Darkens corners and the ground under things.</param>
/// <param name="Mirrored">Sides of the surroundings that are drawn anew in each picture, for paint to mirror; below 1, not in each.</param>
/// <param name="Fine">Times as wide and high as it is shown; above 1, cables and railings far away keep their lines.</param>
readonly record struct Effort(float Detail, float Forms, bool Plain, int Shadows, bool Shade, float Mirrored, float Fine = 1)
{
    static readonly Effort[] levels =
    [
        new(0.5f, 2.6f, true, 1024, false, 0),
        new(0.7f, 1.6f, true, 1024, false, 0),
        new(0.85f, 1, false, 1024, false, 0.25f),
        new(1, 1, false, 2048, true, 1),
        new(1.15f, 0.9f, false, 2048, true, 1),
        new(1.4f, 0.75f, false, 4096, true, 2, 1.5f),
    ];

    public static Effort Of(int quality, bool plain)
    {
        var wanted = levels[Math.Clamp(quality, 0, levels.Length - 1)];
        return plain && !wanted.Plain ? levels[0] : wanted;
    }
}
