using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One of 240 countries by its first letters. Return takes the first one.</summary>
sealed class CountryDialog
{
    const float LineHigh = 52;

    readonly TextField letters = new(Icons.Search, "The first letters");
    readonly Action<string> choose;
    readonly SceneObject place;
    IReadOnlyList<string> found = Constants.CountryNames;

    CountryDialog(string now, Action<string> choose)
    {
        this.choose = choose;
        letters.Changed += text => found = Find(text);
        letters.Submitted += _ => Take(found.Count > 0 ? found[0] : now);
        place = Dialogs.Open(Dialog("Where is your clan at home?", "International is at home everywhere.", Column(Space.S,
            letters.Named("Country"),
            List(() => found, LineHigh, slot => new Button(Panes.Bare, Space.M, 0, Row(Text("").Always(name => name.Text = slot.Item).Grow(),
                    Picture(Icons.Check, 24).Always(tick => tick.Opacity = slot.Item == now ? 1 : 0)))
                .Always(line => line.Object.Name = slot.Item).Does(() => Take(slot.Item))).High(6.5f * (LineHigh + Space.XS))),
            QuietButton("Not now").Does(Close)), Close);
        Focus.Set(letters, byKeys: false);
    }

    public static void Open(string now, Action<string> choose) => _ = new CountryDialog(now, choose);

    /// <summary>Those that begin so, then those with a later word that does; in the player's language, too.</summary>
    public static IReadOnlyList<string> Find(string text)
    {
        string letters = text.Trim();
        if (letters == "") return Constants.CountryNames;
        bool Begins(string name) => name.StartsWith(letters, StringComparison.CurrentCultureIgnoreCase);
        return [.. Constants.CountryNames
            .Select(name => (Name: name, Rank: Begins(name) || Begins(Words.Say(name)) ? 0 : $"{name} {Words.Say(name)}".Split(' ', ',', '(').Any(Begins) ? 1 : 2))
            .Where(country => country.Rank < 2).OrderBy(country => country.Rank).Select(country => country.Name)];
    }

    void Close() => place.Destroy();

    void Take(string country)
    {
        choose(country);
        Close();
    }
}
