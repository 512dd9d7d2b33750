using System.Numerics;

namespace Quarv.Content;

/// <summary>All words that are written in a world: on shops, on street plates, on the boards over avenues. Their place picks the picture.</summary>
public sealed class SignBook
{
    public enum Style { Shop, Street, Board, Neon, Poster, Tube }

    /// <summary>Metres between two of one name, and between two that sell the same.</summary>
    const float Apart = 36, Beside = 6.5f;

    readonly int shops;
    readonly Wares[] wares;
    readonly List<(string Text, Style Style)> words;
    readonly Dictionary<string, int> places = [];

    public IReadOnlyList<(string Text, Style Style)> Words => words;
    public int Shops => shops;

    /// <summary>Whose posters hang in the town: the variant of their name, and what the picture shows.</summary>
    public IReadOnlyList<(float Variant, Advert Advert)> Advertisers { get; }

    public SignBook(WorldPlan plan)
    {
        words = [.. plan.Shops.Select(name => (name, Style.Shop))];
        shops = words.Count;
        wares = [.. plan.Shops.Select(Trades.Of)];
        Advertisers = [.. plan.Shops.Select((name, i) => (-1f - i, Adverts.Of(name))).Where(shop => shop.Item2 is not null).Select(shop => (shop.Item1, shop.Item2!.Value))];
        foreach (string name in Premises.Names(plan)) Add(name, Style.Neon);
        foreach (string line in DesertMarks.Words(plan)) Add(line, Style.Poster);
        foreach (var place in plan.Anchors) if (place.Kind == "Stadium") Add(place.Name ?? "STADIUM", Style.Neon);
        foreach (string word in plan.Neons) Add(word, Style.Tube);
        if (plan.Ways.Any(way => way.Over == Over.Tunnel)) Add(Tunnels.Exit, Style.Board);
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

    /// <summary>Along a street all names follow one another, and over the way half the list lies between them; none is near another of its kind.</summary>
    /// <param name="outwards">The way it faces.</param>
    /// <param name="others">Those that have a name already.</param>
    public float Shop(Vector2 at, Vector2 outwards, Random dice, List<(Vector2 At, int Name)> others)
    {
        const int street = 40, leap = 3;
        bool isAlongX = MathF.Abs(outwards.Y) > MathF.Abs(outwards.X);
        var (along, across) = isAlongX ? (at.X, at.Y) : (at.Y, at.X);
        int first = (int)MathF.Floor(along / HouseStyle.ShopWidth) + leap * (int)MathF.Floor(across / street) + (outwards.X + outwards.Y > 0 ? shops / 2 : 0) + dice.Next(2),
            name = Free(first);
        others.Add((at, name));
        return -1 - name;

        int Free(int from)
        {
            // Small towns have few names.
            for (float apart = Apart; apart > Beside; apart *= 0.6f)
                for (int i = 0; i < shops; i++)
                {
                    int next = ((from + i) % shops + shops) % shops;
                    if (!others.Exists(other => Vector2.Distance(other.At, at) is var far && (far < apart && other.Name == next || far < Beside && wares[other.Name] == wares[next]))) return next;
                }
            return (from % shops + shops) % shops;
        }
    }
}
