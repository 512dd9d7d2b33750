using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Finds what stands near a place and is hard, or hides what lies behind it.</summary>
public sealed class PropSquares(Copy[] copies)
{
    const float Side = 16;

    readonly Dictionary<(int, int), int[]> squares = Enumerable.Range(0, copies.Length)
        .Where(i => copies[i].Model is PropKind kind && (kind.Size.Y > 0 || kind.Veil is not null))
        .GroupBy(i => Of(copies[i].Position)).ToDictionary(square => square.Key, square => square.ToArray());

    public static (int X, int Z) Of(Vector3 place) => ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Z / Side));

    /// <summary>Numbers of the copies in a square.</summary>
    public int[] this[(int, int) square] => squares.GetValueOrDefault(square, []);
}
