using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// The shapes of a car, sorted into pieces and thinned for distance.
sealed class CarMeshes
{
    readonly string id;
    readonly Vector3 origin;
    readonly Dictionary<string, Shape> shapes = [];

    CarMeshes(string id, CarShape car, Vector3 origin, Vector3[] wheels)
    {
        (this.id, this.origin) = (id, origin);
        CarModel fine = CarBuilder.Build(car, true).Thinned(16000, 0.004), rough = CarBuilder.Build(car, false).Closed(900, 0.1);
        CarModel wheel = WheelBuilder.Build(car, true), light = WheelBuilder.Build(car, false);
        AddPieces("near", fine.Closed(int.MaxValue, 0).Parts, CarPiece.Body, CarPiece.Tail, CarPiece.Windows, CarPiece.Plates);
        Add("near", CarPiece.Wheel, wheel.Parts, default);
        Add("near", CarPiece.Caliper, WheelBuilder.Caliper(car).Parts, default);
        Add("near", CarPiece.Cabin, CabinBuilder.Build(car).Reduced(7000, 0.004).Parts, origin);
        AddPieces("middle", Outside(fine.Plain().Closed(3600, 0.03).Parts), CarPiece.Body, CarPiece.Tail);
        Add("middle", CarPiece.Wheel, wheel.Reduced(480, 0.012).Parts, default);
        Dictionary<CarSlot, Patch> far = Outside(rough.Parts);
        Add("steering", CarPiece.Cabin, CabinBuilder.SteeringWheel(car).Parts, default);
        Add("shadow", CarPiece.Body, WithWheels(far.ToDictionary(part => part.Key, part => part.Value.Map(p => p.Moved(p.Normal * -0.04f))), light, wheels), origin);
        Add("far", CarPiece.Body, WithWheels(far, light, wheels), origin);
    }

    /// By distance and piece. Made once and kept in a folder that may be deleted; changed code makes them anew.
    public static IReadOnlyDictionary<string, Shape> Of(string id, CarShape car, Vector3 origin, Vector3[] wheels) =>
        ShapeCache.LoadAll("cars", id, () => new CarMeshes(id, car, origin, wheels).shapes);

    public static string Name(string distance, CarPiece piece) => $"{distance} {piece}";

    /// From farther off windows are dark and nobody sees in.
    static Dictionary<CarSlot, Patch> Outside(Dictionary<CarSlot, Patch> parts)
    {
        Dictionary<CarSlot, Patch> seen = [];
        foreach (var (slot, patch) in parts)
            if (slot is not (CarSlot.Interior or CarSlot.Lining or CarSlot.LampGlass))
                (seen.TryGetValue(slot == CarSlot.Glass ? CarSlot.DarkGlass : slot, out Patch? known) ? known : seen[slot == CarSlot.Glass ? CarSlot.DarkGlass : slot] = new()).Add(patch);
        return seen;
    }

    static Dictionary<CarSlot, Patch> WithWheels(Dictionary<CarSlot, Patch> body, CarModel wheel, Vector3[] places)
    {
        Dictionary<CarSlot, Patch> whole = body.ToDictionary(part => part.Key, part => new Patch().Add(part.Value));
        foreach (Vector3 place in places)
            foreach (var (slot, patch) in wheel.Parts)
                (whole.TryGetValue(slot == CarSlot.Rim ? CarSlot.Chrome : slot, out Patch? known) ? known : whole[slot == CarSlot.Rim ? CarSlot.Chrome : slot] = new()).Add((place.X < 0 ? patch.Mirrored() : patch).Moved(place));
        return whole;
    }

    void AddPieces(string distance, Dictionary<CarSlot, Patch> parts, params ReadOnlySpan<CarPiece> pieces)
    {
        foreach (CarPiece piece in pieces) Add(distance, piece, parts.Where(part => CarRows.PieceOf(part.Key) == piece), origin);
    }

    void Add(string distance, CarPiece piece, IEnumerable<KeyValuePair<CarSlot, Patch>> parts, Vector3 origin)
    {
        CarSlot[] rows = CarRows.Of(piece, id);
        int RowOf(CarSlot slot) => Array.IndexOf(rows, slot) is >= 0 and var row ? row : slot == CarSlot.TailLamp ? Array.IndexOf(rows, CarSlot.BeaconRed) : Array.IndexOf(rows, CarSlot.Trim);
        Shape shape = Shape.Of(parts.SelectMany(part => part.Value.Points.Select(point => (Row: RowOf(part.Key), Point: point))), corner => new Vertex
        {
            Position = corner.Point.Position - origin, Normal = corner.Point.Normal, Texture = new(corner.Row, 0), Parameters = new(corner.Point.Chart, 0, 0),
        });
        if (shape.Triangles > 0) shapes[Name(distance, piece)] = shape;
    }
}
