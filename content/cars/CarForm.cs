using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// What is seen of a car, and where its things sit. The origin is in the middle of its length, 0.75 above the road.
public sealed record CarForm(CarRow Row)
{
    public required CarLook Near { get; init; }

    /// For distance and shadows.
    public required CarLook Far { get; init; }

    /// From the top backwards, about the axle.
    public const float CaliperAngle = 1.75f;

    /// Stands like a wheel but does not roll. Seen from near only.
    public required Shape Caliper { get; init; }

    /// Middles of the wheels: front left, front right, rear left, rear right.
    public required IReadOnlyList<Vector3> Wheels { get; init; }
    public required float WheelRadius { get; init; }

    public required Vector3 Seat { get; init; }
    public required Vector3 Eye { get; init; }
    public required Vector3 SteeringWheel { get; init; }

    /// Right-hand ones; their left twins are mirrored.
    public required Vector3 HeadLamp { get; init; }
    public required Vector3 TailLamp { get; init; }
    public required Vector3 Mirror { get; init; }
    public required Vector3 Exhaust { get; init; }

    /// In factory colours; every call gives a table of its own.
    public Finishes Finishes()
    {
        Finishes finishes = CarFinishes.Of(Row.FactoryPaint.Colour(), SecondColour.Of(Row));
        if (Row.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned) finishes.Set((int)CarSlot.Caliper, calipers[Shapes.Hash(Row.Id, 30) % calipers.Length], 0.7f);
        return finishes;
    }

    static readonly Vector3[] calipers = [new(0.55f, 0.02f, 0.015f), new(0.62f, 0.40f, 0.01f), new(0.01f, 0.07f, 0.36f), new(0.50f, 0.10f, 0.01f), new(0.55f, 0.02f, 0.015f)];
}

/// Wheel stands round its own middle with its face towards +x.
public sealed record CarLook(Shape Body, Shape Glass, Shape Wheel)
{
    public Shape? Shadow { get; init; }
}
