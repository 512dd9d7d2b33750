using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A door or lid as it is hung.</summary>
sealed record OpenedLeaf(Leaf Leaf, Vector3 Hinge, IReadOnlyDictionary<CarPiece, Shape> Shapes);

/// <summary>A car that is cut apart where it opens.</summary>
sealed record OpenedForm(IReadOnlyDictionary<CarPiece, Shape> Rest, IReadOnlyList<OpenedLeaf> Leaves)
{
    /// <summary>Takes a second the first time; kept like the shapes of the closed car.</summary>
    public static OpenedForm Of(CarForm form)
    {
        var car = Shapes.Of(form.Row);
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        var leaves = new CarLeaves(car, body, cabin).All;
        if (leaves.Count == 0) return new(new Dictionary<CarPiece, Shape>(), []);
        Vector3 origin = new(0, CarDrive.RootHeight, (car.Nose + car.End) / 2);
        var shapes = CarMeshes.Opened(form.Row.Id, car, origin);
        // A dented car stays dented while somebody gets out.
        CarPanels panels = new(form.Row.Id, car, body, cabin, origin);
        foreach (var piece in Enum.GetValues<CarPiece>())
            foreach (string name in leaves.Select(leaf => leaf.Name).Append("rest"))
                if (!shapes.TryGetValue(CarMeshes.Name(name, piece), out var shape)) continue;
                else if (piece == CarPiece.Cabin) panels.FoldCabin(shape);
                else panels.Fold(shape, piece, hasBay: true);
        Dictionary<CarPiece, Shape> Part(string name) => Enum.GetValues<CarPiece>().Where(piece => shapes.ContainsKey(CarMeshes.Name(name, piece)))
            .ToDictionary(piece => piece, piece => shapes[CarMeshes.Name(name, piece)]);
        return new(Part("rest"), [.. leaves.Select(leaf => new OpenedLeaf(leaf, leaf.Hinge - origin, Part(leaf.Name)))]);
    }
}
