namespace Quarv.Content;

/// <summary>An invented maker. Its cars share a face and the kind of their names.</summary>
public sealed record Maker(string Name, string Character);

public static class Makers
{
    public static readonly Maker
        Okapi = new("Okapi", "Friendly cars for everyone: light, handy, bright colours."),
        Severa = new("Severa", "Simple and tough, made for long winters and mended at home."),
        Soraki = new("Soraki", "Light cars that love high revs and never break."),
        Tenkai = new("Tenkai", "Turbo power from the night roads, made to be tuned."),
        Brannor = new("Brannor", "Big engines, wide bodies, straight roads."),
        Norvik = new("Norvik", "Cool and exact from the far north; four driven wheels."),
        Varden = new("Varden", "Saloons and coupes for people who love to drive."),
        Kronberg = new("Kronberg", "Calm, heavy and stately; the fast ones hide it."),
        Aldwin = new("Aldwin", "Long bonnets, leather and wood, made by hand."),
        Monteva = new("Monteva", "Sports cars from a mountain road: small, low, precise."),
        Zaffiro = new("Zaffiro", "Loud jewels with the engine in the middle."),
        Solvane = new("Solvane", "A handful of cars a year, the fastest there are."),
        Lumen = new("Lumen", "Electric and silent, with a line of light for a face."),
        Gantor = new("Gantor", "Vans, buses and lorries that keep the city going.");
}
