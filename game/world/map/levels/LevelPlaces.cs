using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where all of a level stands.</summary>
public sealed record LevelPlaces(Level Level, Course Course)
{
    const float FromJunction = 9;

    public Pose Start { get; } = Course.At(FromJunction);

    /// <summary>In driving order, each looking along the road.</summary>
    public IReadOnlyList<Pose> Rings { get; init; } = [];

    /// <summary>In driving order.</summary>
    public IReadOnlyList<LevelStop> Stops { get; init; } = [];

    /// <summary>Cars that make the stops hard to get into.</summary>
    public IReadOnlyList<Pose> ParkedCars { get; init; } = [];

    /// <summary>Seconds at the start, and those that each ring adds; 0 without a limit.</summary>
    public int Time { get; init; }
    public int TimeGain { get; init; }

    /// <summary>Where the opponent of a race begins: beside the player.</summary>
    public Pose RivalStart => Start with {
        Position = Start.Position + Vector3.Transform(Vector3.UnitX, Start.Rotation) * RoadSizes.Lane(RoadKind.Avenue) };
}

/// <summary>A bay to park in.</summary>
/// <param name="Car">How a car stands in it; the other way round is as good.</param>
/// <param name="Tolerance">Metres that it may be off, along x and z of the world.</param>
/// <param name="Angle">Degrees that it may be off.</param>
/// <param name="MaxSpeed">Metres a second at which it is caught.</param>
public sealed record LevelStop(string Kind, Pose Car, Vector2 Tolerance, float Angle, float MaxSpeed)
{
    /// <summary>The area looks across the car that stands in it.</summary>
    public Pose Area => Car with { Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.PI / 2) * Car.Rotation };

    /// <summary>As much as fits between the lines, and a little more for beginners.</summary>
    /// <param name="skill">0 to 1.</param>
    public static LevelStop In(string kind, Pose bay, float skill)
    {
        Vector2 off = new(float.Lerp(0.9f, 0.4f, skill), float.Lerp(1.4f, 0.6f, skill));
        bool across = MathF.Abs(bay.Forward.X) > 0.5f;
        return new(kind, bay, across ? new(off.Y, off.X) : off, float.Lerp(20, 7, skill), float.Lerp(3, 1.5f, skill));
    }
}
