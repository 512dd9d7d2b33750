namespace Quarv.Content;

/// <summary>What lies in a shop's windows. Shops far away show the first eight.</summary>
public enum Wares { Books, Clothes, Meals, Pictures, Bread, Toys, Flowers, Drinks, Tea, Wheels, Fruit, Shoes, Music, Lamps, Fish, Tools, Care, Glasses }

static class Trades
{
    static readonly (Wares Sold, string[] Words)[] trades =
    [
        (Wares.Meals, ["noodle", "diner", "ramen"]),
        (Wares.Glasses, ["opti", "foto", "camera", "clock", "phone", "gems", "mirror", "pawn"]),
        (Wares.Tools, ["hardware", "tools", "iron", "lock", "key", "tyre", "radiator", "auto", "rivet", "smith"]),
        (Wares.Wheels, ["bike", "bici", "bicy"]),
        (Wares.Flowers, ["flower", "flor", "bloom", "verde", "seeds", "garden"]),
        (Wares.Music, ["record", "vinyl", "disco", "jazz", "music", "bell", "karaoke", "danc"]),
        (Wares.Toys, ["toy", "kites", "arcade", "pixel", "puppet"]),
        (Wares.Shoes, ["shoe", "zapato", "cobbler", "boot", "saddl"]),
        (Wares.Clothes, ["hat", "tailor", "moda", "wool", "yarn", "thimble", "laund", "press", "surf shack", "umbrella"]),
        (Wares.Fish, ["fish", "oyster", "pesce", "crab", "sushi"]),
        (Wares.Care, ["pharma", "apothe", "salon", "barber", "spa", "soap"]),
        (Wares.Lamps, ["lantern", "candle", "harbor light"]),
        (Wares.Tea, ["tea", "coffee", "café", "steep", "foam", "jug"]),
        (Wares.Books, ["book", "edition", "print", "map", "quill", "post", "paper", "kiosk", "edicola", "station", "ticket"]),
        (Wares.Pictures, ["gallery", "atelier", "cinema", "travel", "viajes", "painted", "atrium", "frames", "mirage", "palace"]),
        (Wares.Bread, ["bak", "panett", "dough", "bagel", "donut", "pie", "bread", "pane", "rye", "honey", "flour", "oven", "candy", "forno", "miller"]),
        (Wares.Fruit, ["mercato", "village shop", "apple", "pears", "orchard", "grocer", "deli", "salad"]),
        (Wares.Drinks, ["bar", "ale", "cellar", "anchor", "vino", "vine", "swan", "raven", "goose", "owl", "pit", "stop", "plough", "green man", "barca", "mint", "last chance", "cocktail", "sake"]),
    ];

    /// <summary>By what its name says; who says nothing serves meals.</summary>
    public static Wares Of(string name) =>
        trades.FirstOrDefault(kind => Array.Exists(kind.Words, word => name.Contains(word, StringComparison.OrdinalIgnoreCase)), (Wares.Meals, [])).Sold;
}
