using System.Numerics;

namespace Quarv.Content;

/// <summary>All words that are written in a world: on shops, on street plates, on the boards over avenues. Their place picks the picture.</summary>
public sealed class SignBook
{
    public enum Style { Shop, Street, Board, Neon, Poster, Tube }

    /// <summary>Shops between two of one name.</summary>
    const int Apart = 8;

    readonly int shops;
    readonly Wares[] wares;
    readonly List<(string Text, Style Style)> words;
    readonly Dictionary<string, int> places = [];

    public IReadOnlyList<(string Text, Style Style)> Words => words;
    public int Shops => shops;

    public SignBook(WorldPlan plan)
    {
        words = [.. plan.Shops.Select(name => (name, Style.Shop))];
        shops = words.Count;
        wares = [.. plan.Shops.Select(Trades.Of)];
        foreach (string name in Premises.Names(plan)) Add(name, Style.Neon);
        foreach (string line in DesertMarks.Words(plan)) Add(line, Style.Poster);
        foreach (var place in plan.Anchors) if (place.Kind == "Stadium") Add(place.Name ?? "STADIUM", Style.Neon);
        foreach (string word in plan.Neons) Add(word, Style.Tube);
        foreach (var (name, _) in plan.Railway?.Stations ?? []) Add(name, Style.Street);
        foreach (var street in plan.Ways.DistinctBy(way => way.Name))
        {
            Add(street.Name, Style.Street);
            if (street.Kind > RoadKind.Street) continue;
            foreach (string board in (string[])[Ahead(street.Name), Left(street.Name), Right(street.Name), Both(street.Name)]) Add(board, Style.Board);
        }
    }

    public static string Ahead(string street) => "↑  " + street;
    public static string Left(string street) => "←  " + street;
    public static string Right(string street) => street + "  →";
    public static string Both(string street) => "←  " + street + "  →";

    void Add(string text, Style style)
    {
        places[text] = words.Count;
        words.Add((text, style));
    }

    /// <summary>What a copy carries to show this word; unknown ones show the first shop.</summary>
    public float Variant(string text) => -1 - places.GetValueOrDefault(text);

    /// <summary>What the shop of this variant sells.</summary>
    public Wares WaresOf(float variant) => wares[(int)(-1 - variant)];

    /// <summary>
    /// Along a street all names follow one another, and over the way half the list lies between them; none was among the last ones or sells what the very last does.
    /// </summary>
    /// <param name="outwards">The way it faces.</param>
    public float Shop(Vector2 at, Vector2 outwards, Random dice, Queue<int> last)
    {
        const int street = 40, leap = 3;
        bool isAlongX = MathF.Abs(outwards.Y) > MathF.Abs(outwards.X);
        var (along, across) = isAlongX ? (at.X, at.Y) : (at.Y, at.X);
        int first = (int)MathF.Floor(along / HouseStyle.ShopWidth) + leap * (int)MathF.Floor(across / street) + (outwards.X + outwards.Y > 0 ? shops / 2 : 0) + dice.Next(2),
            name = (first % shops + shops) % shops;
        for (int tries = 0; tries < shops && (shops > Apart && last.Contains(name) || last.Count > 0 && wares[last.Last()] == wares[name]); tries++)
            name = (name + 1) % shops;
        last.Enqueue(name);
        if (last.Count > Apart) last.Dequeue();
        return -1 - name;
    }
}
