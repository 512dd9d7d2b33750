using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What is seen of a car, and where its things sit. The origin is in the middle of its length, 0.75 above the road.</summary>
public sealed class CarForm(CarRow row)
{
    public CarRow Row => row;

    /// <summary>A caliper sits so far behind the top of its disc, as an angle about the axle.</summary>
    public const float CaliperAngle = 1.75f;

    /// <summary>
    /// From near one sees all pieces, from farther off body, tail lamps and wheels, from far away only a body that has its wheels in it.
    /// </summary>
    public required CarLook Near { get; init; }
    public required CarLook Middle { get; init; }
    public required Shape Far { get; init; }

    /// <summary>For the other end of a town: a few points of the picture.</summary>
    public required Shape Speck { get; init; }

    /// <summary>A wheel that turns fast.</summary>
    public required Shape SpunWheel { get; init; }

    /// <summary>A little smaller than the car, or its skin would shade itself in patches.</summary>
    public required Shape Shadow { get; init; }

    /// <summary>The same with open windows, through which the sun falls on the dashboard.</summary>
    public required Shape GlazedShadow { get; init; }

    /// <summary>None where there is a bar, or nothing to hold.</summary>
    public required Shape? SteeringWheel { get; init; }

    /// <summary>Body, roof and posts as the driver sees them, if not as those outside.</summary>
    public required CarLook FromSeat { get; init; }

    /// <summary>Middles of the wheels: front left, front right, rear left, rear right. Their shape looks towards +x.</summary>
    public required IReadOnlyList<Vector3> Wheels { get; init; }
    public required float WheelRadius { get; init; }

    public required Vector3 Seat { get; init; }
    public required Vector3 Eye { get; init; }
    public required Vector3 SteeringWheelPlace { get; init; }

    public required float CabinFloor { get; init; }

    /// <summary>The middle between the two dials, which lean away from the driver.</summary>
    public required Vector3 Dials { get; init; }
    public const float DialLean = 12.6f;

    /// <summary>In the middle of the dashboard, if it has one.</summary>
    public required CarScreen? Screen { get; init; }

    /// <summary>Right-hand ones; their left twins are mirrored.</summary>
    public required Vector3 HeadLamp { get; init; }
    public required Vector3 TailLamp { get; init; }
    public required Vector3 Mirror { get; init; }

    /// <summary>The one inside, if there is one.</summary>
    public required Vector3? InnerMirror { get; init; }

    /// <summary>The middle of the driver's own one outside, if its glass is flat.</summary>
    public required Vector3? OuterMirror { get; init; }

    /// <summary>The end of the right pipe; some cars have no left one.</summary>
    public required Vector3 Exhaust { get; init; }
    public required bool HasOnePipe { get; init; }

    /// <summary>Where a light bar stands, and how wide the roof is there; where roof parts and spoilers go; the underside.</summary>
    public required Vector3 Roof { get; init; }
    public required float RoofWidth { get; init; }
    public required Vector3 RoofEdge { get; init; }
    public required Vector3 Deck { get; init; }
    public required float Floor { get; init; }

    /// <summary>The axis of lamps that rise out of the hood.</summary>
    public required Vector3 PopUpHinge { get; init; }

    /// <summary>In factory colours; every call gives a table of its own.</summary>
    public Finishes Finishes(CarPiece piece) => CarFinishes.Of(piece, Row);

    /// <summary>The cabin as one sees it through the windows: what is bright and small in it would be white rings and dashes on the glass.</summary>
    /// <param name="isDark">Dials and screen are off: lit, they would seem to hang in the side windows.</param>
    public Finishes CabinFromOutside(bool isDark = false)
    {
        var seen = Finishes(CarPiece.Cabin);
        var slots = CarRows.Of(CarPiece.Cabin, Row.Id);
        seen.Sheltered = true;
        foreach (var slot in (ReadOnlySpan<CarSlot>)[CarSlot.Chrome, CarSlot.Accent, CarSlot.Gloss])
            seen.Set(Array.IndexOf(slots, slot), new(slot == CarSlot.Gloss ? 0.012f : 0.045f));
        if (isDark)
            foreach (var slot in (ReadOnlySpan<CarSlot>)[CarSlot.Screen, CarSlot.Dials]) seen.Set(Array.IndexOf(slots, slot), new(0.012f));
        return seen;
    }
}

/// <summary>The pieces of a car as they look from one distance. Some cars lack some pieces.</summary>
public sealed class CarLook(IReadOnlyDictionary<string, Shape> shapes, string distance)
{
    public Shape? this[CarPiece piece] => shapes.GetValueOrDefault(CarMeshes.Name(distance, piece));
}
