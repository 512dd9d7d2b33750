namespace Quarv.Content;

/// <summary>All words that are written in a world: on shops, on street plates, on the boards over avenues. Their place picks the picture.</summary>
public sealed class SignBook
{
    public enum Style { Shop, Street, Board, Neon }

    readonly int shops;
    readonly List<(string Text, Style Style)> words;
    readonly Dictionary<string, int> places = [];

    public IReadOnlyList<(string Text, Style Style)> Words => words;

    public SignBook(WorldPlan plan)
    {
        words = [.. plan.Shops.Select(name => (name, Style.Shop))];
        shops = words.Count;
        foreach (string name in Premises.Names(plan)) Add(name, Style.Neon);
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

    public float Shop(Random dice) => -1 - dice.Next(shops);
}
