using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A level field with boards round it, on which cars play.</summary>
/// <param name="Middle">The goals stand before and behind it.</param>
/// <param name="Cars">On both sides of the ball, looking at it.</param>
public sealed record FootballField(Pose Middle, IReadOnlyList<Pose> Cars)
{
    /// <summary>Metres from goal to goal, and across.</summary>
    public const float Length = 90, Width = 60;

    /// <summary>From the lines to the boards.</summary>
    public const float Aside = 3, Behind = 7;

    const float FromBall = 20;

    public static IReadOnlyList<FootballField> In(WorldLayout world) =>
        [.. world.Plan.Anchors.Where(place => place.Kind == "Pitch").Select(place => On(world.PoseOf(place)))];

    public static FootballField On(Pose middle) => new(middle, [.. ((int[])[-1, 1]).Select(side =>
        middle.Outward(new(new(0, 0, side * FromBall), Euler.ToRotation(new(0, side < 0 ? 0 : 180, 0)), Vector3.One)))]);
}
