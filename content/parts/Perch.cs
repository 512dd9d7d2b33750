using System.Collections.Concurrent;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Where parts sit on a car: how high its skin is at each place, and where boot and roof end. In the space of the car.</summary>
sealed class Perch
{
    static readonly ConcurrentDictionary<string, Perch> all = new();

    readonly CarShape car;
    readonly BodyForm body;
    readonly CabinForm cabin;
    readonly Vector3 origin;

    Perch(CarRow row)
    {
        car = Shapes.Of(row);
        body = new(car);
        cabin = new(car, body);
        origin = new(0, CarDrive.RootHeight, (car.Nose + car.End) / 2);
        OnRoof = car.Rear is Rear.Hatch or Rear.Box or Rear.Bed;
        Edge = OnRoof ? cabin.OutlineAt(1) : body.TopOutline;
        Roof = cabin.OutlineAt(1);
        WheelRoom = RoomForWheels();
    }

    public static Perch Of(string car) => all.GetOrAdd(car, id => new(CarList.Find(id)));

    public CarShape Car => car;
    public bool TakesSpoilers => !car.Rows && car.Rear is not (Rear.Cargo or Rear.FreeWheels or Rear.Track);
    public bool TakesRoofParts => !car.Open && car.Rear is not (Rear.FreeWheels or Rear.Track);

    /// <summary>Spoilers of short tails sit on the roof.</summary>
    public bool OnRoof { get; }

    /// <summary>Seen from above: what ends in the edge for spoilers, and the roof.</summary>
    Outline Edge { get; }
    Outline Roof { get; }

    public float SpoilerWidth => Edge.HalfWidth;
    public float RoofHalf => Roof.HalfWidth;
    public float RoofFront => Roof.Front - origin.Z;
    public float RoofBack => Roof.Back - origin.Z;
    public float RoofLength => Roof.Front - Roof.Back;

    /// <summary>Metres that a wheel may move out before it meets the wing over it, also on a lowered car.</summary>
    public float WheelRoom { get; }

    float RoomForWheels() => new[] { car.FrontAxle, car.RearAxle }.Min(axle =>
    {
        const float tucked = 0.05f, skin = 0.008f;
        float high = car.WheelRadius * 2 + tucked, room = car.Width;
        for (float turn = 0.3f; turn < 1.8f; turn += 0.01f)
            for (float up = 0.4f; up <= 1; up += 0.04f)
                if (body.Wall(turn, up) is var at && MathF.Abs(at.Z - axle) < 0.06f && MathF.Abs(at.Y - high) < 0.03f) room = MathF.Min(room, at.X);
        // A tyre's shoulder is round: its widest place lies lower.
        return Math.Clamp((room == car.Width ? 0 : room) - skin - (car.Width / 2 - 0.018f) + 0.012f, 0.008f, 0.05f);
    });

    /// <summary>The rounded rear edge.</summary>
    public float EdgeAt(float x) => Edge.Back + Edge.SetbackAt(MathF.Abs(x), false) - origin.Z;

    /// <summary>The height of the outer skin, be it boot, rear window or roof.</summary>
    public float HeightAt(float x, float z)
    {
        x = MathF.Abs(x);
        z = MathF.Max(z + origin.Z, Edge.Back + Edge.SetbackAt(x, false));
        float low = body.Top(x, z);
        if (car.Open || cabin.OutlineAt(0).Distance(x, z) > 0) return low - origin.Y;
        float from = 0, to = 1;
        for (int i = 0; i < 9; i++)
        {
            float middle = (from + to) / 2;
            if (cabin.OutlineAt(middle).Distance(x, z) < 0) from = middle;
            else to = middle;
        }
        return low + (cabin.RoofTop(x, z) - low) * to - origin.Y;
    }
}
