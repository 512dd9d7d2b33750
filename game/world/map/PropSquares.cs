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

    /// <summary>Those that lie within so many metres of a place.</summary>
    public static IEnumerable<(int X, int Z)> Around(Vector3 place, float reach)
    {
        var (x0, z0) = Of(place - new Vector3(reach));
        var (x1, z1) = Of(place + new Vector3(reach));
        for (int x = x0; x <= x1; x++)
            for (int z = z0; z <= z1; z++) yield return (x, z);
    }

    /// <summary>The place itself, or beside what stands there if that is slim and hard.</summary>
    public Vector2 Beside(Vector2 place, float room)
    {
        const float slim = 2;
        foreach (int number in this[Of(new(place.X, 0, place.Y))])
        {
            var size = ((PropKind)copies[number].Model).Size;
            Vector2 away = place - new Vector2(copies[number].Position.X, copies[number].Position.Z);
            float reach = MathF.Max(size.X, size.Z) / 2 + room;
            if (size.Y > 0 && reach < slim && away.LengthSquared() < reach * reach) place += Vector2.Normalize(away + new Vector2(0.01f, 0)) * (reach - away.Length());
        }
        return place;
    }

    /// <summary>Whether a lamp post stands beside the way from a car to whoever looks at it from behind: it would be as thick as a man.</summary>
    public bool IsLampBehind(Pose car)
    {
        const float behind = 5.5f, ahead = 0.5f, aside = 4;
        foreach (var square in Around(car.Position, behind))
            foreach (int number in this[square])
                if (copies[number].Model is PropKind { Lamp: not null } && car.Inward(Pose.Identity with { Position = copies[number].Position }).Position is var at
                    && at.Z is > -behind and < ahead && MathF.Abs(at.X) < aside) return true;
        return false;
    }

    /// <summary>Numbers of the copies in a square.</summary>
    public int[] this[(int, int) square] => squares.GetValueOrDefault(square, []);
}
