using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Trailers for the truck by their numbers, and "m1" and "m2" behind cars on missions.</summary>
public static class Trailers
{
    static readonly (string Name, TrailerKind Kind, FactoryPaint Paint, FactoryPaint Second)[] all =
    [
        ("0", TrailerKind.Box, FactoryPaint.Blue, FactoryPaint.White), ("1", TrailerKind.Tank, FactoryPaint.Red, FactoryPaint.White),
        ("2", TrailerKind.Container, FactoryPaint.Teal, FactoryPaint.White),
        ("3", TrailerKind.Timber, FactoryPaint.Amber, FactoryPaint.White), ("m1", TrailerKind.Stable, FactoryPaint.Forest, FactoryPaint.Cream),
        ("m2", TrailerKind.Cargo, FactoryPaint.Graphite, FactoryPaint.Sand),
    ];

    public static void Fill()
    {
        foreach (var (name, kind, paint, second) in all) Assets.Add($"Trailers/{name}", trailer => Build(trailer, kind, paint, second));
    }

    internal static void Build(SceneObject trailer, TrailerKind kind, FactoryPaint paint, FactoryPaint second)
    {
        var size = kind < TrailerKind.Stable ? TrailerSize.Semi : TrailerSize.Small;
        var shapes = ShapesOf(kind, size);
        Finishes finishes = CarFinishes.Of(CarPiece.Body, CarList.Find("truck")), wheels = CarFinishes.Of(CarPiece.Wheel, CarList.Find("truck"));
        var rows = CarRows.Of(CarPiece.Body, "truck");
        finishes.Set(Array.IndexOf(rows, CarSlot.Paint), CarFinishes.Painted(paint.Colour()));
        finishes.Set(Array.IndexOf(rows, CarSlot.SecondPaint), CarFinishes.Painted(second.Colour()));

        var com = CarExtras.At(trailer, "COM", new(0, size.Deck, (size.Axles[0] + size.Axles[^1]) / 2 + (size.Long ? 1.6f : 0.25f)));
        trailer.Add(new RigidBody { Mass = size.Mass, CenterOfMass = com.LocalPosition });
        var hull = trailer.AddChild("Hull");
        float high = size.Long ? 2.6f : 1.5f;
        hull.Add(new BoxCollider { Center = new(0, size.Deck + high / 2, (size.Front + size.Back) / 2),
            Size = new(size.Width, high, size.Front - size.Back) });
        Show(trailer, "ColorObject", shapes["body"], finishes);
        // What it stands on goes with its legs.
        float foot = size.Deck - 0.1f + CarDrive.RootHeight;
        Show(trailer, "legs", shapes["legs"], finishes)
            .Add(new BoxCollider { Center = new(0, foot / 2 - CarDrive.RootHeight, size.Legs), Size = new(size.Long ? 1.5f : 0.3f, foot, 0.3f) });
        CarExtras.At(trailer, "Coupling", size.Coupling);
        foreach (float z in size.Axles)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                AddWheel(trailer, size, new(side * (size.Width / 2 + (size.Long ? -0.17f : 0.10f)), size.Radius - CarDrive.RootHeight, z),
                shapes["wheel"], wheels);
        TrailerRig.FitTrailer(trailer, size.Lamp);
    }

    /// <summary>What one sees of a trailer that is for sale.</summary>
    internal static IEnumerable<PhotoPiece> Picture(int number)
    {
        var (_, kind, paint, second) = all[number];
        var size = TrailerSize.Semi;
        var shapes = ShapesOf(kind, size);
        var truck = CarList.Find("truck");
        IReadOnlyList<Finish> look = [.. CarRows.Of(CarPiece.Body, truck.Id).Select(slot => slot switch
            {
                CarSlot.Paint => CarFinishes.Painted(paint.Colour()), CarSlot.SecondPaint => CarFinishes.Painted(second.Colour()),
                _ => CarFinishes.Stock(slot, truck),
            })];
        yield return new(shapes["body"], Matrix4x4.Identity, look);
        yield return new(shapes["legs"], Matrix4x4.Identity, look);
        foreach (float z in size.Axles)
            foreach (int side in (int[])[-1, 1])
                yield return new(shapes["wheel"], Matrix4x4.CreateRotationY(side < 0 ? MathF.PI : 0)
                    * Matrix4x4.CreateTranslation(side * (size.Width / 2 - 0.17f), size.Radius - CarDrive.RootHeight, z),
                    [.. CarRows.Of(CarPiece.Wheel, truck.Id).Select(slot => CarFinishes.Stock(slot, truck))]);
    }

    static IReadOnlyDictionary<string, Shape> ShapesOf(TrailerKind kind, TrailerSize size) =>
        ShapeCache.LoadAll("cars", $"trailer {kind}", () => new Dictionary<string, Shape>
        {
            ["body"] = CarMeshes.ToShape(TrailerBuilder.Build(kind, size).All), ["legs"] = CarMeshes.ToShape(TrailerBuilder.Legs(size).All),
            ["wheel"] = CarMeshes.ToShape(WheelBuilder.Build(BaseShapes.Truck with { WheelRadius = size.Radius,
                TyreWidth = size.Long ? 0.30f : 0.17f, Rim = new(Spokes.Star, 8, 0.9f, 0.02f) }, true).Reduced(700, 0.01).All, CarPiece.Wheel),
        });

    static void AddWheel(SceneObject trailer, TrailerSize size, Vector3 at, Shape shape, Finishes finishes)
    {
        const float travel = 0.2f, rest = 0.6f, swings = 1.5f * MathF.Tau;
        float load = size.Mass * (size.Long ? 0.7f : 0.95f) / (size.Axles.Length * 2);
        CarExtras.At(trailer, "Wheel", at + new Vector3(0, travel * rest, 0))
            .Add(new Wheel { Radius = size.Radius, Travel = travel, Rest = rest, Spring = load * swings * swings, Damper = load * swings,
            Mass = size.Long ? 60 : 16 });
        var model = Show(trailer, "Wheel Model", shape, finishes);
        model.LocalPosition = at;
        if (at.X < 0) model.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
    }

    static SceneObject Show(SceneObject parent, string name, Shape shape, Finishes finishes)
    {
        var place = parent.AddChild(name);
        place.Add(new Visible { Shape = shape, Shadow = shape, Finishes = finishes });
        return place;
    }
}
