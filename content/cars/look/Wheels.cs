using static Quarv.Content.Spokes;

namespace Quarv.Content;

/// <summary>Rims that suit the maker and the age of a car; cars of one maker wear different ones.</summary>
static class Wheels
{
    public static CarShape Fit(CarShape shape, CarRow car)
    {
        if (car.Year < 1975) return shape with { RimShare = 0.60f, Rim = new(Star, 8, 0.9f, 0.016f) };
        if (car.Year < 1998)
            return shape with { RimShare = car.TrimLevel == TrimLevel.Tuned ? 0.68f : 0.62f, Rim = car.TrimLevel == TrimLevel.Tuned
            ? new(Star, 5, 1.2f, 0.03f) : car.TrimLevel == TrimLevel.Plain ? new(Star, 10, 0.7f, 0.012f) : new(Star, 8, 0.8f, 0.014f) };
        if (car.Type is BodyType.Truck or BodyType.Bus or BodyType.Van) return shape with { Rim = new(Star, 6, 1.1f, 0.02f) };
        float rim = shape.RimShare + (car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? 0.03f : 0);
        var choice = Of(car.Maker, car.TrimLevel);
        return shape with { RimShare = MathF.Min(rim, 0.81f), Rim = choice[Shapes.Hash(car.Id, 20) % choice.Length] };
    }

    static RimDesign[] Of(Maker maker, TrimLevel trim) => (maker.Name, trim is TrimLevel.Sport or TrimLevel.Tuned) switch
    {
        ("Okapi", false) => [new(Star, 8, 0.75f), new(Fork, 5), new(Blade, 9, 0.8f), new(Star, 5, 1.1f)],
        ("Okapi", true) => [new(Twin, 5, 1.2f), new(Fork, 5, 1.1f, Dark: true), new(Blade, 5, 1.2f)],
        ("Soraki", false) => [new(Star, 6), new(Blade, 8, 0.8f), new(Fork, 7, 0.8f)],
        ("Soraki", true) => [new(Star, 6, 0.9f, 0.016f), new(Twin, 6), new(Fork, 5, 1.1f, Dark: true)],
        ("Tenkai", _) => [new(Star, 6, 0.9f, 0.022f), new(Twin, 6, 1, 0.014f), new(Fork, 7, 0.8f, 0.018f, true), new(Star, 5, 1.1f, 0.026f, true)],
        ("Brannor", _) => [new(Star, 5, 1.35f, 0.02f), new(Twin, 5, 1.3f), new(Fork, 5, 1.3f, Dark: true), new(Star, 7, 1f)],
        ("Norvik", _) => [new(Twin, 5, 1.2f), new(Aero, 5), new(Star, 10, 0.6f), new(Blade, 5, 1.4f)],
        ("Varden", false) => [new(Twin, 7, 0.8f), new(Fork, 7, 0.8f), new(Star, 10, 0.6f)],
        ("Varden", true) => [new(Fork, 7, 0.9f, Dark: true), new(Twin, 7), new(Fork, 10, 0.6f), new(Blade, 10, 0.7f)],
        ("Kronberg", false) => [new(Star, 14, 0.45f), new(Twin, 7, 0.9f), new(Blade, 16, 0.5f), new(Star, 10, 0.7f)],
        ("Kronberg", true) => [new(Twin, 5, 1.3f), new(Fork, 10, 0.6f), new(Twin, 7, 0.9f, Dark: true)],
        ("Aldwin", _) => [new(Star, 9, 0.7f), new(Fork, 10, 0.6f), new(Blade, 12, 0.6f), new(Twin, 10, 0.6f)],
        ("Monteva", _) => [new(Star, 5, 1.2f), new(Twin, 5, 1.1f), new(Fork, 10, 0.7f), new(Star, 10, 0.6f)],
        ("Zaffiro", _) => [new(Fork, 5, 1.1f), new(Twin, 5), new(Star, 5, 1.2f), new(Fork, 7, 0.8f, Dark: true), new(Blade, 7)],
        ("Solvane", _) => [new(Blade, 9, 0.8f), new(Fork, 7, 0.9f), new(Star, 10, 0.7f), new(Twin, 8, 0.8f, Dark: true)],
        ("Lumen", _) => [new(Aero, 5), new(Aero, 7), new(Twin, 5, 1.2f), new(Blade, 5, 1.5f)],
        _ => [new(Star, 8, 0.8f), new(Star, 6, 1.1f)],
    };
}
