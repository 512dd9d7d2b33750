namespace Quarv.Content;

/// <summary>What lies in a shop's windows; places of the pictures in their row.</summary>
public enum Wares { Books, Clothes, Meals, Pictures, Bread, Wheels, Flowers, Drinks }

static class Trades
{
    static readonly (Wares Sold, string[] Words)[] trades =
    [
        (Wares.Wheels, ["bike", "bici", "hardware", "tools", "iron", "lock", "keys", "tyre", "radiator", "auto", "rivet", "smith", "clock", "saddl", "pipes"]),
        (Wares.Flowers, ["flower", "flor", "bloom", "verde", "seeds", "garden"]),
        (Wares.Books, ["book", "edition", "print", "map", "quill", "post", "paper", "kiosk", "tabac", "typewriter", "pharma", "apothe", "pawn"]),
        (Wares.Clothes, ["shoe", "zapato", "cobbler", "hat", "boot", "tailor", "moda", "wool", "yarn", "thimble", "laund", "press", "surf shack", "needle"]),
        (Wares.Pictures, ["gallery", "atelier", "foto", "camera", "record", "vinyl", "disco", "cinema", "arcade", "opti", "salon", "barber", "gym", "yoga", "spa", "hotel", "ticket",
            "phone", "pixel", "toy", "kites", "gems", "mirror", "painted", "fossil", "candle", "brass", "lantern", "pets"]),
        (Wares.Bread, ["bak", "panett", "dough", "bagel", "donut", "pie", "bread", "pane", "rye", "honey", "flour", "oven", "candy", "cheese", "dairy", "deli", "butcher",
            "mercato", "village shop", "apple", "gelato", "oyster", "fish", "pesce"]),
        (Wares.Drinks, ["bar", "ale", "cellar", "anchor", "vino", "vine", "swan", "raven", "goose", "owl", "pit", "stop", "plough", "green man", "barca", "mint", "last chance"]),
    ];

    /// <summary>By what its name says; who says nothing serves meals.</summary>
    public static Wares Of(string name) =>
        trades.FirstOrDefault(kind => Array.Exists(kind.Words, word => name.Contains(word, StringComparison.OrdinalIgnoreCase)), (Wares.Meals, [])).Sold;
}
