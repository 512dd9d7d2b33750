using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The shapes of a car, sorted into pieces and thinned for distance.</summary>
sealed class CarMeshes
{
    readonly string id;
    readonly Vector3 origin;
    readonly Dictionary<string, Shape> shapes = [];

    CarMeshes(string id, CarShape car, Vector3 origin, Vector3[] wheels)
    {
        (this.id, this.origin) = (id, origin);
        CarModel built = CarBuilder.Build(car, true), fine = Fine(built), simple = fine.Without(SeenFrom.Near).WithFlat(built).Seen(Outside),
            rough = CarBuilder.Build(car, false).Seen(Outside).Thinned(900, 0.1).Closed();
        CarModel wheel = WheelBuilder.Build(car, true), light = WheelBuilder.Build(car, false);
        Add("spun", WheelBuilder.Spun(car), default);
        var whole = fine.Closed();
        Add("near", whole, origin);
        Add("seat", CabinBuilder.BodyFromSeat(car, whole), origin);
        Add("seat", CabinBuilder.ThinFrame(car), origin);
        Add("near", WheelBuilder.Caliper(car), default);
        Add("near", CabinBuilder.Build(car), origin);
        Add("middle", simple.Thinned(3600, 0.06, mirrors: true).Closed(), origin);
        // Thinned sheet metal would close over plates that lie in a hollow.
        Add("middle", CarPiece.Plates, whole[CarPiece.Plates].Select(part => (part.Slot, part.Patch.Map(p => p.Moved(new(0, 0, MathF.CopySign(0.035f, p.Position.Z)))))), origin);
        Add("middle", WheelBuilder.Middle(car), default);
        WheelBuilder.AddName(wheel, car);
        Add("near", wheel, default);
        Add("steering", SteeringWheelBuilder.Build(car), default);
        (CarSlot Slot, Patch Patch)[] far = [.. rough.All],
            rolling = [.. from place in wheels from part in light.All
            select (part.Slot, (place.X < 0 ? part.Patch.Mirrored() : part.Patch).Moved(place))];
        // What throws the shadow lies under the skin, or the skin would shade itself in patches.
        var solid = car.Rear == Rear.Bed ? Folded(car) : fine.Seen(Outside).Thinned(1700, 0.04).Closed();
        Add("shadow", CarPiece.Body, solid.All.Select(part => (part.Slot, part.Patch.Map(p => p.Moved(p.Normal * -0.04f)))).Concat(rolling), origin);
        // Whoever sits inside sees the sun fall in.
        Add("glazed shadow", CarPiece.Body, far.Where(part => part.Slot != CarSlot.DarkGlass).Select(part => (part.Slot, part.Patch.Map(p => p.Moved(p.Normal * -0.01f)))), origin);
        Add("far", CarPiece.Body, far.Concat(rolling), origin);
        Add("speck", CarPiece.Body, car.Rear is Rear.Cargo or Rear.FreeWheels or Rear.Track ? far.Concat(rolling) : Speck(car).All, origin);
    }

    CarMeshes(string id, CarShape car, Vector3 origin)
    {
        (this.id, this.origin) = (id, origin);
        foreach (var (leaf, model) in OpenedCar.Cut(car, Fine(CarBuilder.Build(car, true)).Closed())) Add(leaf?.Name ?? "rest", model, origin);
    }

    /// <summary>Folded from paper, with a dark band in place of its wheels.</summary>
    static CarModel Speck(CarShape car)
    {
        var speck = Folded(car, CarSlot.DarkGlass);
        float low = car.Clearance + 0.14f;
        speck.Add(CarSlot.Trim, Solids.Box(new(0, low / 2 + 0.02f, (car.FrontAxle + car.RearAxle) / 2), new(car.Width - 0.1f, low, car.FrontAxle - car.RearAxle + 1.6f * car.WheelRadius), 0));
        return speck;
    }

    /// <summary>A car as one would fold it from paper: one knows the shadow of a pickup by straight edges, and the thin sides of its bed would fray.</summary>
    static CarModel Folded(CarShape car, CarSlot windows = CarSlot.Paint)
    {
        CarModel folded = new();
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        Outline around = body.OutlineAt(0.8f), foot = cabin.OutlineAt(0), roof = cabin.OutlineAt(1);
        float[] turns = [0, 0.3f, 0.5f, 0.7f, 1, 1.3f, 1.5f, 1.7f, 2], ends = [0, 1];
        Vector3 Side(float turn, float up) => around.At(turn) is var at ? new(at.X, float.Lerp(car.Clearance + 0.12f, body.Top(at.X, at.Y), up), at.Y) : default;
        Vector3 Cab(float turn, float up) => Vector2.Lerp(foot.At(turn), roof.At(turn), up) is var at
            ? new(at.X, float.Lerp(body.Top(at.X, at.Y) - 0.1f, cabin.RoofTop(at.X, at.Y), up), at.Y) : default;
        foreach (var (wall, slot) in ((Func<float, float, Vector3>, CarSlot)[])[(Side, CarSlot.Paint), (Cab, windows)])
        {
            folded.AddBothSides(slot, Skin.Of(wall, turns, ends));
            folded.AddBothSides(CarSlot.Paint, Skin.Of((turn, part) => wall(turn, 1) * new Vector3(1 - part, 1, 1), turns, ends));
        }
        return folded.Closed();
    }

    static CarModel Fine(CarModel built) => built.Without(SeenFrom.Afar).Thinned(20000, 0.006, mirrors: true);

    /// <summary>The car cut apart where it opens, by leaf and piece.</summary>
    public static IReadOnlyDictionary<string, Shape> Opened(string id, CarShape car, Vector3 origin) =>
        ShapeCache.LoadAll("cars", $"{id} opened", () => new CarMeshes(id, car, origin).shapes);

    /// <summary>By distance and piece. Made once and kept in a folder that may be deleted; changed code makes them anew.</summary>
    public static IReadOnlyDictionary<string, Shape> Of(string id, CarShape car, Vector3 origin, Vector3[] wheels) =>
        ShapeCache.LoadAll("cars", id, () => new CarMeshes(id, car, origin, wheels).shapes);

    public static string Name(string distance, CarPiece piece) => $"{distance} {piece}";

    /// <summary>From farther off windows are dark, nobody sees in, and the gaps between panels are too thin.</summary>
    static CarSlot? Outside(CarSlot slot) => slot switch
    {
        CarSlot.Interior or CarSlot.Lining or CarSlot.LampGlass => null,
        CarSlot.Glass => CarSlot.DarkGlass,
        CarSlot.BrightFrame or CarSlot.DarkFrame => CarSlot.DarkGlass,
        CarSlot.Seam or CarSlot.SeamEdge or CarSlot.SeamLight or CarSlot.BrightLine or CarSlot.DarkLine or CarSlot.Letter => CarSlot.Paint,
        CarSlot.SecondSeam => CarSlot.SecondPaint,
        CarSlot.Wiper => null,
        _ => slot,
    };

    void Add(string distance, CarModel model, Vector3 origin)
    {
        foreach (var piece in model.Pieces) Add(distance, piece, model[piece], origin);
    }

    void Add(string distance, CarPiece piece, IEnumerable<(CarSlot Slot, Patch Patch)> parts, Vector3 origin)
    {
        var shape = ToShape(parts, piece, id, origin);
        if (shape.Triangles > 0) shapes[Name(distance, piece)] = shape;
    }

    public static Shape ToShape(IEnumerable<(CarSlot Slot, Patch Patch)> parts, CarPiece piece = CarPiece.Body, string id = "",
        Vector3 origin = default)
    {
        var rows = CarRows.Of(piece, id);
        // The body takes over what is a piece of its own from near.
        int RowOf(CarSlot slot) => Array.IndexOf(rows, slot switch
        {
            _ when rows.Contains(slot) => slot,
            CarSlot.TailLens or CarSlot.TailLamp or CarSlot.BrakeLamp => CarSlot.BeaconRed,
            CarSlot.Rim or CarSlot.WhiteWall or CarSlot.BrightFrame or CarSlot.BrightLine => CarSlot.Chrome,
            _ => CarSlot.Trim,
        });
        return Shape.Of(parts.SelectMany(part => part.Patch.Points.Select(point => (Row: RowOf(part.Slot), Point: point))), corner => new Vertex
        {
            Position = corner.Point.Position - origin, Normal = corner.Point.Normal, Texture = new(corner.Row, 0),
            Parameters = new(corner.Point.Chart, 0, 0),
        });
    }
}
