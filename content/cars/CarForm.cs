using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// What is seen of a car, and where its things sit. The origin is in the middle of its length, 0.75 above the road.
public sealed class CarForm(CarRow row)
{
    public CarRow Row => row;

    /// A caliper sits so far behind the top of its disc, as an angle about the axle.
    public const float CaliperAngle = 1.75f;

    /// From near one sees all pieces, from farther off body, tail lamps and wheels, from far away only a body that has its wheels in it.
    public required CarLook Near { get; init; }
    public required CarLook Middle { get; init; }
    public required Shape Far { get; init; }

    /// A little smaller than the car, or its skin would shade itself in patches.
    public required Shape Shadow { get; init; }
    public required Shape SteeringWheel { get; init; }

    /// Middles of the wheels: front left, front right, rear left, rear right. Their shape looks towards +x.
    public required IReadOnlyList<Vector3> Wheels { get; init; }
    public required float WheelRadius { get; init; }

    public required Vector3 Seat { get; init; }
    public required Vector3 Eye { get; init; }
    public required Vector3 SteeringWheelPlace { get; init; }

    public required float CabinFloor { get; init; }

    /// The middle between the two dials, which lean away from the driver.
    public required Vector3 Dials { get; init; }
    public const float DialLean = 12.6f;

    /// Right-hand ones; their left twins are mirrored.
    public required Vector3 HeadLamp { get; init; }
    public required Vector3 TailLamp { get; init; }
    public required Vector3 Mirror { get; init; }

    /// The one inside, if there is one.
    public required Vector3? InnerMirror { get; init; }

    /// The end of the right pipe; some cars have no left one.
    public required Vector3 Exhaust { get; init; }
    public required bool HasOnePipe { get; init; }

    /// Where a light bar stands, and how wide the roof is there; where roof parts and spoilers go; the underside.
    public required Vector3 Roof { get; init; }
    public required float RoofWidth { get; init; }
    public required Vector3 RoofEdge { get; init; }
    public required Vector3 Deck { get; init; }
    public required float Floor { get; init; }

    /// The axis of lamps that rise out of the hood.
    public required Vector3 PopUpHinge { get; init; }

    /// In factory colours; every call gives a table of its own.
    public Finishes Finishes(CarPiece piece) => CarFinishes.Of(piece, Row);
}

/// The pieces of a car as they look from one distance. Some cars lack some pieces.
public sealed class CarLook(IReadOnlyDictionary<string, Shape> shapes, string distance)
{
    public Shape? this[CarPiece piece] => shapes.GetValueOrDefault(CarMeshes.Name(distance, piece));
}
