using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// Cars of the town's people, made from the forms that players drive.
static class ParkedCars
{
    const float Near = 16, Middle = 90, Far = 260;

    static readonly string[] ids = ["golf", "civic", "fiat", "q7", "clio", "doblo", "c180", "CHR"];
    static readonly int[] paints = [0xF2F2EF, 0xF2F2EF, 0xE4E6E6, 0x2A2D31, 0x3A3F45, 0x9EA4A8, 0x6B7278, 0xA82A22, 0x1F4E79, 0x2E5D50, 0xD9B34A, 0x7C2A30, 0x5F7F96, 0xC9C2B4];

    static readonly Lazy<PropKind[]> kinds = new(() => [.. ids.Select(id => CarList.All.FirstOrDefault(row => row.Id == id)).OfType<CarRow>().AsParallel().AsOrdered().Select(Make)]);

    public static IEnumerable<PropKind> All => kinds.Value;

    /// On sloping ground a car lies as its wheels do.
    public static void Park(this PropList props, Pose bay, Func<Vector2, float> ground, Random dice)
    {
        var kind = kinds.Value[dice.Next(kinds.Value.Length)];
        var place = bay.Position;
        Vector3 right = Vector3.Transform(Vector3.UnitX, bay.Rotation), forward = Vector3.Transform(Vector3.UnitZ, bay.Rotation);
        float Rise(Vector3 way) => (ground(new(place.X + way.X, place.Z + way.Z)) - ground(new(place.X - way.X, place.Z - way.Z))) / 2;
        right.Y = Rise(right);
        forward.Y = Rise(forward);
        (right, forward) = (Vector3.Normalize(right), Vector3.Normalize(forward));
        var up = Vector3.Cross(forward, right);
        props.Add(kind, new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, place.X, place.Y, place.Z, 1), paints[dice.Next(paints.Length)]);
    }

    static PropKind Make(CarRow row)
    {
        CarShape car = Shapes.Of(row);
        CarModel body = CarBuilder.Build(car, false);
        float wheelX = car.Width / 2 - car.TyreWidth / 2 - 0.018f, width = (float)row.Width, length = (float)row.Length;
        Vector3 middle = new(0, 0, (car.Nose + car.End) / 2);
        ModelFaces Skin(int triangles, double allowed, CarModel wheel)
        {
            var faces = new ModelFaces();
            foreach (var (slot, patch) in body.Thinned(triangles, allowed).Closed().All) Add(faces, row, slot, patch, Matrix4x4.CreateTranslation(-middle));
            foreach (float z in (ReadOnlySpan<float>)[car.FrontAxle, car.RearAxle])
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    foreach (var (slot, patch) in wheel.All)
                        Add(faces, row, slot, side < 0 ? patch.Mirrored() : patch, Matrix4x4.CreateTranslation(new Vector3(side * wheelX, car.WheelRadius, z) - middle));
            new PropPen(faces, default).Box(0, 0.01f, 0, width * 0.86f, 0.015f, length * 0.9f, Facing.Plain(0x141416));
            return faces;
        }
        return new("parked " + row.Model, [.. Skin(2600, 0.02, WheelBuilder.Build(car, true).Reduced(480, 0.012)).Parts(0, Near), .. Skin(900, 0.1, WheelBuilder.Build(car, false)).Parts(Near, Middle), .. Prop.Parts(new Form(Far, pen => Simple(pen, width, (float)row.Height, length))).Select(part => part with { From = Middle })])
            { Size = new(width * 0.96f, (float)row.Height, length * 0.98f), Mass = row.Mass };
    }

    /// Parked cars have no finishes of their own: their materials become colours of the corners, all but the paint.
    static void Add(ModelFaces faces, CarRow row, CarSlot slot, Patch patch, Matrix4x4 pose)
    {
        if (slot is CarSlot.Interior or CarSlot.Lining or CarSlot.LampGlass || patch.Points.Count == 0) return;
        var finish = CarFinishes.Stock(slot == CarSlot.Glass ? CarSlot.DarkGlass : slot, row);
        bool paint = slot == CarSlot.Paint;
        var seen = Vector3.SquareRoot(paint ? Vector3.One : Vector3.Min(finish.Colour, Vector3.One)) * 255;
        var facing = new Facing(Matter.Plain, new((byte)seen.X, (byte)seen.Y, (byte)seen.Z, (byte)255), 0, MathF.Min(0.8f, finish.Coat * 0.5f + finish.Metal * 0.3f));
        faces.Add(Shape.Of(patch.Points, point => new Vertex { Position = point.Position, Normal = point.Normal }), pose, _ => paint ? facing.Tinted : facing);
    }

    /// Seen from afar: a body, a cabin, lamps.
    static void Simple(PropPen pen, float wide, float high, float length)
    {
        Facing paint = Facing.Plain(0xFFFFFF, 0.5f).Tinted, glass = Facing.Plain(0x141A20, 0.9f), trim = Facing.Plain(0x202224);
        float belt = high * 0.63f;
        pen.Box(0, 0, 0, wide * 0.94f, 0.3f, length * 0.86f, trim);
        pen.Box(0, 0.25f, 0, wide, belt - 0.25f, length, paint, 0.95f, 0.95f);
        pen.Box(0, belt, -length * 0.06f, wide * 0.9f, high - belt - 0.05f, length * 0.64f, glass, 0.78f, 0.62f);
        pen.Box(0, high - 0.05f, -length * 0.06f, wide * 0.7f, 0.05f, length * 0.4f, paint);
    }
}
