using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public static class CarForms
{
    static readonly ConcurrentDictionary<string, Lazy<CarForm>> made = new();

    /// May be called beside the game; the first call for a car takes half a second.
    public static CarForm Get(string id) => made.GetOrAdd(id, _ => new(() => Make(CarList.Find(id)))).Value;

    static CarForm Make(CarRow row)
    {
        CarShape car = Shapes.Of(row);
        Vector3 origin = new(0, CarDrive.RootHeight, (car.Nose + car.End) / 2);
        float wheelX = car.Width / 2 - car.TyreWidth / 2 - 0.018f, seatX = -car.Width * 0.21f, dash = car.CowlZ - 0.42f, belt = MathF.Min(car.BeltHeight, car.Height - 0.42f);
        return new(row)
        {
            Near = Look(car, true, origin), Far = Look(car, false, origin), Caliper = ToShape(WheelBuilder.Caliper(car).Parts, default),
            Wheels = [.. from z in (float[])[car.FrontAxle, car.RearAxle] from side in (int[])[-1, 1] select new Vector3(side * wheelX, car.WheelRadius, z) - origin],
            WheelRadius = car.WheelRadius,
            Seat = new Vector3(seatX, car.Clearance + 0.4f, dash - 0.72f) - origin,
            Eye = new Vector3(seatX, belt + 0.24f, dash - 0.62f) - origin,
            SteeringWheel = new Vector3(seatX, belt - 0.06f, dash - 0.24f) - origin,
            HeadLamp = new Vector3(car.Width * 0.38f, car.Clearance + (car.NoseHeight - car.Clearance) * 0.74f, car.Nose - 0.1f) - origin,
            TailLamp = new Vector3(car.Width * 0.38f, car.Clearance + (car.TailHeight - car.Clearance) * 0.74f, car.End) - origin,
            Mirror = new Vector3(car.Width / 2 + 0.1f, car.BeltHeight + 0.1f, car.CowlZ - 0.62f) - origin,
            Exhaust = new Vector3(car.Width * 0.27f, car.Clearance + 0.1f, car.End) - origin,
        };
    }

    static CarLook Look(CarShape car, bool near, Vector3 origin)
    {
        CarModel body = CarBuilder.Build(car, near);
        if (!near) return new(ToShape(body.Parts, origin), ToShape([], origin), ToShape(WheelBuilder.Build(car, near).Parts, default)) { Shadow = ToShape(Shrunk(body.Parts), origin) };
        return new(
            ToShape(body.Parts.Where(part => part.Key < CarSlot.LampGlass), origin),
            ToShape(body.Parts.Where(part => part.Key >= CarSlot.LampGlass), origin),
            ToShape(WheelBuilder.Build(car, near).Parts, default));
    }

    /// What throws the shadow lies under the skin, or the skin would shade itself in patches.
    static Dictionary<CarSlot, Patch> Shrunk(Dictionary<CarSlot, Patch> parts) =>
        parts.Where(part => part.Key != CarSlot.Interior).ToDictionary(part => part.Key, part => part.Value.Map(p => p.Moved(p.Normal * -0.04f)));

    static Shape ToShape(IEnumerable<KeyValuePair<CarSlot, Patch>> parts, Vector3 origin) =>
        Shape.Of(parts.SelectMany(part => part.Value.Points.Select(point => (Slot: (int)part.Key, Point: point))), corner => new Vertex
        {
            Position = corner.Point.Position - origin, Normal = corner.Point.Normal, Texture = new(corner.Slot, 0), Parameters = new(corner.Point.Chart, 0, 0),
        });
}
