
using Quarv.Engine;
namespace Quarv.Content;

/// <summary>Rims that suit the maker and the age of a car.</summary>
public static class Wheels
{
    public static CarShape Fit(CarShape shape, CarRow car)
    {
        if (car.Year < 1992) return shape with { RimShare = 0.60f, Spokes = car.TrimLevel == TrimLevel.Tuned ? 4 : 8, TwinSpokes = false };
        if (car.Type is BodyType.Truck or BodyType.Bus or BodyType.Van) return shape with { Spokes = 8 };
        float rim = shape.RimShare + (car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? 0.03f : 0);
        var (spokes, twin) = Spokes(car.Maker, car.TrimLevel);
        return shape with { RimShare = MathF.Min(rim, 0.80f), Spokes = spokes, TwinSpokes = twin };
    }

    private static (int, bool) Spokes(Maker maker, TrimLevel style) => maker.Name switch
    {
        "Okapi" => style == TrimLevel.Plain ? (8, false) : (5, true),
        "Soraki" => (6, false),
        "Tenkai" => (6, style != TrimLevel.Tuned),
        "Brannor" => (5, false),
        "Norvik" => (5, true),
        "Varden" => style == TrimLevel.Tuned ? (10, false) : (6, true),
        "Kronberg" => style == TrimLevel.Smart ? (12, false) : (7, true),
        "Aldwin" => (9, false),
        "Monteva" => (5, style == TrimLevel.Tuned),
        "Zaffiro" => (5, true),
        "Solvane" => (9, false),
        "Lumen" => (4, true),
        _ => (8, false),
    };
}
