using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public static class CarForms
{
    /// <summary>So many stay in memory for whoever asks next; others only as long as someone holds them.</summary>
    const int Kept = 32;

    static readonly ConcurrentDictionary<string, Entry> entries = new();
    static readonly Lock keeping = new();
    static readonly LinkedList<CarForm> kept = new();
    static readonly Shape nothing = new([], []);

    sealed class Entry
    {
        public WeakReference<CarForm>? Form { get; set; }
    }

    /// <summary>May be called beside the game; the first call for a car ever takes a second.</summary>
    public static CarForm Get(string id)
    {
        var entry = entries.GetOrAdd(id, _ => new());
        lock (entry)
        {
            if (entry.Form?.TryGetTarget(out var form) != true) entry.Form = new(form = Make(CarList.Find(id)));
            Keep(form!);
            return form!;
        }
    }

    static void Keep(CarForm form)
    {
        lock (keeping)
        {
            kept.Remove(form);
            kept.AddFirst(form);
            if (kept.Count > Kept) kept.RemoveLast();
        }
    }

    /// <param name="shapes">Shows these instead of the car's own.</param>
    internal static CarForm Make(CarRow row, IReadOnlyDictionary<string, Shape>? shapes = null)
    {
        var car = Shapes.Of(row);
        Seating at = new(car);
        Vector3 origin = new(0, CarDrive.RootHeight, (car.Nose + car.End) / 2);
        float wheelX = car.Width / 2 - car.TyreWidth / 2 - 0.018f;
        Vector3[] wheels = [.. from z in (float[])[car.FrontAxle, car.RearAxle] from side in (int[])[-1, 1]
            select new Vector3(side * wheelX, car.WheelRadius, z)];
        shapes ??= CarMeshes.Of(row.Id, car, origin, wheels);
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        CarPanels panels = new(row.Id, car, body, cabin, origin);
        foreach (string distance in (ReadOnlySpan<string>)["near", "middle", "seat"])
            foreach (var piece in Enum.GetValues<CarPiece>())
                if (piece is not (CarPiece.Wheel or CarPiece.Caliper or CarPiece.Cabin) && shapes.GetValueOrDefault(CarMeshes.Name(distance, piece)) is { } bends)
                    panels.Fold(bends, piece);
        if (shapes.GetValueOrDefault(CarMeshes.Name("near", CarPiece.Cabin)) is { } trim) panels.FoldCabin(trim);
        var roof = cabin.OutlineAt(1);
        float bar = MathF.Max(roof.Front - (car.Height > 2 ? 0.25f : 0.50f), roof.Middle);
        Vector3 OnRoof(float z) => new Vector3(0, cabin.RoofTop(0, z), z) - origin;
        Shape Whole(string name, CarPiece piece = CarPiece.Body) => shapes.GetValueOrDefault(CarMeshes.Name(name, piece), nothing);
        return new(row)
        {
            Near = new(shapes, "near"), Middle = new(shapes, "middle"), Far = Whole("far"), Speck = Whole("speck"), SpunWheel = Whole("spun", CarPiece.Wheel), Shadow = Whole("shadow"), GlazedShadow = Whole("glazed shadow"),
            SteeringWheel = car.Rear == Rear.Track || CarCabin.IsWheelless(row) ? null : Whole("steering", CarPiece.Cabin), FromSeat = new(shapes, "seat"),
            Wheels = [.. wheels.Select(wheel => wheel - origin)], WheelRadius = car.WheelRadius,
            Seat = at.Seat - origin, Eye = at.Eye - origin, SteeringWheelPlace = at.SteeringWheel - origin, CabinFloor = at.Floor - origin.Y,
            Dials = at.Dials - origin, Screen = CabinBuilder.ScreenOf(car) is { } screen ? screen with { Middle = screen.Middle - origin } : null,
            HeadLamp = HeadLamp(car, body) - origin,
            TailLamp = TailLamp(car, body) - origin,
            Mirror = new Vector3(car.Width / 2 + 0.1f, car.BeltHeight + 0.1f, car.CowlZ - 0.62f) - origin,
            InnerMirror = CabinBuilder.HasMirror(car) ? CabinBuilder.MirrorOf(car) - origin : null,
            OuterMirror = car.Old && !CarBuilder.IsHigh(car) || car.Rear is Rear.FreeWheels or Rear.Track ? null
                : CarBuilder.MirrorPlace(car, body, cabin) * new Vector3(-1, 1, 1) - origin,
            Roof = OnRoof(bar), RoofWidth = roof.WidthAt(bar) * 2, RoofEdge = OnRoof(roof.Back + 0.04f),
            Deck = new Vector3(0, body.Top(0, car.Tail + 0.16f), car.Tail + 0.16f) - origin,
            Floor = car.Clearance - origin.Y, PopUpHinge = CarBuilder.PopUpHinge(car, body) - origin,
            Exhaust = Pipe(car, body) - origin, HasOnePipe = car.Exhaust == Exhaust.Single,
        };
    }

    static Vector3 HeadLamp(CarShape car, BodyForm body) => car.Rear switch
    {
        Rear.FreeWheels => FormulaBuilder.HeadLamp(car),
        Rear.Track => SnowmobileBuilder.HeadLamp(car),
        _ => Drawn(car, body, car.Face.Lamp, false),
    };

    static Vector3 TailLamp(CarShape car, BodyForm body) => car.Rear switch
    {
        Rear.Cargo => CarBuilder.CargoLamp(car),
        Rear.FreeWheels => FormulaBuilder.TailLamp(car),
        Rear.Track => SnowmobileBuilder.TailLamp(car),
        _ => Drawn(car, body, car.Face.Tail, true),
    };

    /// <summary>In the middle of a lamp as it is drawn, or near the ends of a band: beside it the shine would hang in the air.</summary>
    static Vector3 Drawn(CarShape car, BodyForm body, LampShape lamp, bool tail)
    {
        Contour drawn = new(lamp.Path, Vector2.One, 0);
        float x = drawn.Left > 0 ? (drawn.Left + MathF.Min(drawn.Right, 1)) / 2 : 0.76f;
        var (under, over) = drawn.SpanAt(x);
        return body.OnEnd(car.Width / 2 * x, (under + over) / 2, tail);
    }

    /// <summary>Of several on one side the outer one.</summary>
    static Vector3 Pipe(CarShape car, BodyForm body)
    {
        float across = CarBuilder.PipesOf(car).Places.LastOrDefault(0.45f) * car.Width / 2,
            low = body.Bottom(car.Tail);
        return new(across, low + (body.Shoulder(car.Tail) - low) * CarBuilder.PipeHeight(car),
            body.Wall(2, 0.2f).Z + body.OutlineAt(0.2f).SetbackAt(across, false) - 0.02f);
    }
}
