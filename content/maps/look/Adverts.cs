/*
 * Picks a poster picture for a shop by comparing the words of its name with the word lists in
 * trades.
 */
namespace Quarv.Content;

/// <summary>What the picture on a poster shows.</summary>
public enum Advert { Journey, Ring, Loaf, Cup, Car, Paper, Flower, Tools, Ticket, Record, Apple }

static class Adverts
{
    /// <summary>
    /// Order matters, as the first trade that fits wins: "Mercato Coffee" gets Cup, which stands
    /// before Apple.
    /// </summary>
    static readonly (Advert Shown, string[] Words)[] trades =
    [
        (Advert.Journey, ["travel", "viajes", "maps"]),
        (Advert.Ring, ["donuts", "bagels"]),
        (Advert.Loaf, ["bakery", "panetteria", "forno", "sourdough", "bread", "oven", "pane", "flour", "miller"]),
        (Advert.Cup, ["coffee", "café", "tea"]),
        (Advert.Car, ["auto", "tyres", "radiators"]),
        (Advert.Paper, ["edicola", "kiosk", "edition"]),
        (Advert.Flower, ["flores", "flower", "flowers", "bloom", "verde"]),
        (Advert.Tools, ["hardware", "ironmonger", "tools", "smithy"]),
        (Advert.Ticket, ["cinema", "ticket", "puppets", "arcade"]),
        (Advert.Record, ["records", "vinyl", "disco", "jazz"]),
        (Advert.Apple, ["greengrocer", "orchard", "mercato", "apple"]),
    ];

    /// <summary>By the words of its name. Whoever sells nothing that one could draw has no posters.</summary>
    public static Advert? Of(string shop)
    {
        // Only whole words count, so "Minster Tea" gives Cup but "Teahouse" nothing.
        string[] words = shop.Split(' ');
        // The outer loop runs over trades, so the order of words in the name doesn't matter.
        foreach (var (shown, known) in trades)
            if (Array.Exists(words, word => known.Contains(word, StringComparer.OrdinalIgnoreCase))) return shown;
        return null;
    }
}
