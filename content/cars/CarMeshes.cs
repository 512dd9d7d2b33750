using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// The shapes of a car, sorted into pieces and thinned for distance.
sealed class CarMeshes
{
    readonly string id;
    readonly Vector3 origin;

    public CarMeshes(string id, CarShape car, Vector3 origin, Vector3[] wheels)
    {
        (this.id, this.origin) = (id, origin);
        CarModel fine = CarBuilder.Build(car, true).Thinned(16000, 0.004), rough = CarBuilder.Build(car, false).Closed(900, 0.1);
        CarModel wheel = WheelBuilder.Build(car, true), light = WheelBuilder.Build(car, false);
        Near = new(Pieces(fine.Closed(int.MaxValue, 0).Parts, [CarPiece.Body, CarPiece.Tail, CarPiece.Windows, CarPiece.Plates])
            .Append(new(CarPiece.Wheel, Piece(CarPiece.Wheel, wheel.Parts, default)))
            .Append(new(CarPiece.Caliper, Piece(CarPiece.Caliper, WheelBuilder.Caliper(car).Parts, default)))
            .Append(new(CarPiece.Cabin, Piece(CarPiece.Cabin, CabinBuilder.Build(car).Reduced(7000, 0.004).Parts, origin))).ToDictionary());
        Middle = new(Pieces(Outside(fine.Plain().Closed(3600, 0.03).Parts), [CarPiece.Body, CarPiece.Tail])
            .Append(new(CarPiece.Wheel, Piece(CarPiece.Wheel, wheel.Reduced(480, 0.012).Parts, default))).ToDictionary());
        Dictionary<CarSlot, Patch> far = Outside(rough.Parts);
        SteeringWheel = Piece(CarPiece.Cabin, CabinBuilder.SteeringWheel(car).Parts, default);
        Shadow = Piece(CarPiece.Body, WithWheels(far.ToDictionary(part => part.Key, part => part.Value.Map(p => p.Moved(p.Normal * -0.04f))), light, wheels), origin);
        Far = Piece(CarPiece.Body, WithWheels(far, light, wheels), origin);
    }

    public CarLook Near { get; }
    public CarLook Middle { get; }
    public Shape Far { get; }
    public Shape Shadow { get; }
    public Shape SteeringWheel { get; }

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

    IEnumerable<KeyValuePair<CarPiece, Shape>> Pieces(Dictionary<CarSlot, Patch> parts, CarPiece[] pieces) =>
        from piece in pieces
        let own = parts.Where(part => CarRows.PieceOf(part.Key) == piece && part.Value.Points.Count > 0).ToList()
        where own.Count > 0
        select KeyValuePair.Create(piece, Piece(piece, own, origin));

    Shape Piece(CarPiece piece, IEnumerable<KeyValuePair<CarSlot, Patch>> parts, Vector3 origin)
    {
        CarSlot[] rows = CarRows.Of(piece, id);
        int RowOf(CarSlot slot) => Array.IndexOf(rows, slot) is >= 0 and var row ? row : slot == CarSlot.TailLamp ? Array.IndexOf(rows, CarSlot.BeaconRed) : Array.IndexOf(rows, CarSlot.Trim);
        return Shape.Of(parts.SelectMany(part => part.Value.Points.Select(point => (Row: RowOf(part.Key), Point: point))), corner => new Vertex
        {
            Position = corner.Point.Position - origin, Normal = corner.Point.Normal, Texture = new(corner.Row, 0), Parameters = new(corner.Point.Chart, 0, 0),
        });
    }
}
