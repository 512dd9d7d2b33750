using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A car in the dark: a lamp glides over it, then the whole room lights up.</summary>
static class CarFilm
{
    const float Wide = 1240, High = Wide * 9 / 16, Begins = 0.1f, Lights = 2.1f;

    public static ShortFilm Of(CarRow car)
    {
        var picture = ResourceHandler.Get<Artwork>(RT.CarSpr, car.Id)!;
        var (price, isGold) = CarInfoUIManager.PriceOf(car.Id);
        return new(CarWords.Kind(CarInfoUIManager.GetCarBasicInfo(car.Id, "Category")), car.Name,
            isGold ? $"{car.Power} hp, and yours for {Words.Number(price)} gold" : (Phrase)$"{car.Power} hp, and yours for {Words.Number(price)} cash",
            "film/car", (painter, box, time) => Draw(painter, box, time, picture));
    }

    static void Draw(Painter painter, Box box, float time, Artwork car)
    {
        float lit = Ease.Out((time - Lights) / 0.7f), flicker = time is > Lights + 0.06f and < Lights + 0.14f ? 0.3f : 1;
        Vector2 middle = new(box.Centre.X + box.W * 0.06f, box.Y + box.H * 0.42f), size = new(Wide, High);
        var floor = middle + new Vector2(0, High * 0.27f);
        painter.Fill(box, 0, Colours.Black);
        painter.Fill(box, 0, Colours.Night.Towards(Colours.Hex(0x2B3B66), lit * flicker), Colours.Night.Towards(Colours.Hex(0x0B1022), lit));
        // The lamps above shine on the floor.
        foreach (float blur in (ReadOnlySpan<float>)[90, 170])
            painter.Shadow(new(floor.X - 380, floor.Y - 6, 760, 12), Corner.Round, blur, Colours.Hex(0xA9BDF2).At(0.2f * lit * flicker));
        float zoom = 1 + 0.05f * time / ShortFilm.Seconds;
        painter.Moving(car, middle, size, zoom, tint: Colours.Black.Towards(Colours.White, 0.07f + 0.93f * lit * flicker));
        if (lit < 1) Glide(painter, middle, size, zoom, time, car, 1 - lit);
    }

    /// <summary>Only what lies under the lamp is seen, brightest in its middle.</summary>
    static void Glide(Painter painter, Vector2 middle, Vector2 size, float zoom, float time, Artwork car, float strength)
    {
        const float Brightest = 0.86f, Half = 0.24f;
        float at = 0.5f + (0.5f - (time - Begins) / (Lights - Begins)) / zoom, half = Half / zoom;
        painter.Moving(car, middle, size, zoom, seen: across =>
        {
            float near = MathF.Max(0, 1 - MathF.Abs(across - at) / half);
            return Brightest * strength * near * near * (3 - 2 * near);
        });
    }
}
