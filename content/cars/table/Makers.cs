using Quarv.Engine;
namespace Quarv.Content;

/// <summary>An invented maker. Its cars share a face and the kind of their names.</summary>
public sealed record Maker(string Name, string Character, string Names);

public static class Makers
{
    public static readonly Maker
        Okapi = new("Okapi", "Friendly cars for everyone: light, handy, bright colours.", "dances"),
        Severa = new("Severa", "Simple and tough, made for long winters and mended at home.", "trees"),
        Soraki = new("Soraki", "LampKind cars that love high revs and never break.", "Japanese nature"),
        Tenkai = new("Tenkai", "Turbo power from the night roads, made to be tuned.", "Japanese legends"),
        Brannor = new("Brannor", "Big engines, wide bodies, straight roads.", "the Wild West"),
        Norvik = new("Norvik", "Cool and exact from the far north; four driven wheels.", "the North"),
        Varden = new("Varden", "Saloons and coupes for people who love to drive.", "musical terms"),
        Kronberg = new("Kronberg", "Calm, heavy and stately; the fast ones hide it.", "titles and ranks"),
        Aldwin = new("Aldwin", "Long bonnets, leather and wood, made by hand.", "birds"),
        Monteva = new("Monteva", "Sports cars from a mountain road: small, low, precise.", "the mountains"),
        Zaffiro = new("Zaffiro", "Loud jewels with the engine in the middle.", "gems"),
        Solvane = new("Solvane", "A handful of cars a year, the fastest there are.", "the stars"),
        Lumen = new("Lumen", "Electric and silent, with a line of light for a face.", "light"),
        Gantor = new("Gantor", "Vans, buses and lorries that keep the city going.", "hard workers");
}
