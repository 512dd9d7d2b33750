namespace Quarv.Content;

/// <summary>All words that are written in a world: on shops, on street plates, on the boards over avenues. Their place picks the picture.</summary>
public sealed class SignBook
{
    public enum Style { Shop, Street, Board, Neon }

    static readonly string[] shops =
    [
        "PANETTERIA LUME", "Café Marisol", "NORTE BOOKS", "Harbour Deli", "OPTICA VELA", "Flores Ana", "TABAC 21", "La Barca",
        "PHARMACY", "Gelato Blu", "CASA VERDE", "Moda Lira", "MERCATO", "Sol & Sal", "BICI PORTO", "Atelier 9",
        "HOTEL AZUL", "Trattoria Remo", "SURF SHACK", "Vino e Pane", "KIOSK", "Bar Central", "ZAPATOS RIO", "Nuvola Spa",
        "FOTO LUX", "El Faro", "TEA HOUSE", "Perla Gems", "DISCO VOLTA", "Old Anchor", "RAMEN ICHI", "Piccola Posta",
        "CINEMA ODEON", "Bloom", "AUTO VITO", "Mirador", "RECORDS 45", "Salon Iris", "TOY BOX", "Pesce Vivo",
    ];

    readonly List<(string Text, Style Style)> words = [.. shops.Select(name => (name, Style.Shop))];
    readonly Dictionary<string, int> places = [];

    public IReadOnlyList<(string Text, Style Style)> Words => words;

    public SignBook(WorldPlan plan)
    {
        foreach (string name in Premises.Names) Add(name, Style.Neon);
        foreach (var street in plan.Ways.DistinctBy(way => way.Name))
        {
            Add(street.Name, Style.Street);
            if (street.Kind > RoadKind.Street) continue;
            foreach (string board in (string[])[Ahead(street.Name), Left(street.Name), Right(street.Name)]) Add(board, Style.Board);
        }
    }

    public static string Ahead(string street) => "↑  " + street;
    public static string Left(string street) => "←  " + street;
    public static string Right(string street) => street + "  →";

    void Add(string text, Style style)
    {
        places[text] = words.Count;
        words.Add((text, style));
    }

    /// <summary>What a copy carries to show this word; unknown ones show the first shop.</summary>
    public float Variant(string text) => -1 - places.GetValueOrDefault(text);

    public float Shop(Random dice) => -1 - dice.Next(shops.Length);
}
