using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>One marked bay of a car park; its kind says what makes it hard.</summary>
/// <param name="Taken">Somebody of the town has parked there.</param>
public readonly record struct ParkingBay(string Kind, Pose Pose, Vector2 Size, bool Taken);

/// <summary>Parking bays side by side; kinds differ in size and in what stands around them.</summary>
public sealed record BayRow(string Kind, Vector2 First, float Heading, int Count)
{
    /// <summary>Width and length of one bay.</summary>
    public Vector2 Size => SizeOf(Kind);

    public static Vector2 SizeOf(string kind) =>
        kind switch { "kerb" or "alley" => new(6.4f, 2.5f), "dock" => new(4, 12), "garage" => new(3.2f, 6),
        "yard" => new(3, 5.4f), "meadow" => new(3.6f, 5.9f), _ => new(2.7f, 5.2f) };

    /// <summary>Metres above the ground on which the cars of this row stand.</summary>
    public float Raised => Kind switch { "deck" => 3.2f, "ramp" => 0.5f, "upper" => 4.8f, _ => 0 };

    /// <summary>In a kerb or an alley one stands along the row.</summary>
    public bool AlongRow => Size.X > Size.Y;

    /// <summary>On open ground no lines are painted.</summary>
    public bool IsMarked => Kind is not ("meadow" or "glade");

    /// <summary>Those where one manoeuvres between walls stay empty.</summary>
    public static bool Fills(string kind) => kind is not ("ramp" or "dock" or "garage" or "glade");

    public IEnumerable<ParkingBay> Bays(Func<Vector2, float> ground)
    {
        float turn = Heading * MathF.PI / 180;
        Vector2 right = new(MathF.Cos(turn), -MathF.Sin(turn));
        for (int i = 0; i < Count; i++)
        {
            var at = First + right * (i + 0.5f) * Size.X;
            yield return new(Kind, new(new(at.X, ground(IsMarked ? First : at) + RoadSizes.KerbHeight + Raised, at.Y),
                Quaternion.CreateFromYawPitchRoll(turn + (AlongRow ? MathF.PI / 2 : 0), 0, 0), Vector3.One), Size,
                Fills(Kind) && (Kind == "meadow" ? OnGrass[(i + (int)MathF.Abs(First.X + First.Y)) % OnGrass.Length] == 'x' : (i * 7 + (int)MathF.Abs(First.X * First.Y)) % 5 is 1 or 3));
        }
    }

    /// <summary>Without lines one stops beside the last car, or leaves a gap.</summary>
    const string OnGrass = "xxx.xxxx..x.xxxxx.xx...xxx.x..xxxx...x.xx....";
}
