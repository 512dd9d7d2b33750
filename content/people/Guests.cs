using System.Numerics;

namespace Quarv.Content;

/// <summary>Who sits in cafés and burger shops, with a cup in hand.</summary>
static class Guests
{
    public static readonly Person[] All =
    [
        Of(1, "woman_5", new() { Hair = Hair.Bob, Top = Top.Shirt, Carried = Carried.Cup }, new(0.50f, 0.20f, 0.05f)),
        Of(2, "man_4", new() { Hair = Hair.Curls, Top = Top.Hooded, Cut = Cut.Hood, Carried = Carried.Cup }, new(0.07f, 0.20f, 0.26f)),
        Of(3, "woman_2", new() { Hair = Hair.Waves, Top = Top.Bomber, Cut = Cut.Zip, Carried = Carried.Cup }, new(0.06f, 0.16f, 0.10f)),
        Of(4, "man_6", new() { Hair = Hair.Short, Top = Top.Sweater, Glasses = Glasses.Clear, Carried = Carried.Cup }, new(0.26f, 0.045f, 0.050f)),
        Of(5, "man_2", new() { Hair = Hair.Short, Beard = Beard.Full }, new(0.40f, 0.05f, 0.04f)),
        Of(6, "woman_1", new() { Hair = Hair.Long, Top = Top.Polo }, new(0.50f, 0.44f, 0.34f)),
        Of(7, "man_1", new() { Hair = Hair.Short, Top = Top.Jacket, Carried = Carried.Cup }, new(0.05f, 0.07f, 0.12f)),
    ];

    static Person Of(int number, string like, Outfit outfit, Vector3 top)
    {
        var model = Cast.All.First(person => person.Name == like);
        // Between the legs of who sits a shirt would hang down in a point.
        outfit = outfit with { Tucked = outfit.Top is Top.Shirt or Top.Polo or Top.Sweater };
        return new($"guest_{number}", model.Shape, outfit, model.Colours with { Top = top, Under = outfit.Top == Top.Jacket ? top : top * 0.6f, Trim = outfit.Top == Top.Bomber ? top * 0.7f : model.Colours.Trim });
    }
}
