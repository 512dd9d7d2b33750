using System.Text.RegularExpressions;
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;
using static Quarv.LanguageHandler;

namespace Quarv.Tests;

public sealed partial class LanguageTests : InterfaceTest
{
    public LanguageTests() => Prefstore.Store = new();

    public override void Dispose()
    {
        Database.Instance.Lang = 0;
        Languages.Fill();
        Forget();
        Words.Say = text => text;
        Words.Manner = Manner.Usual;
        base.Dispose();
    }

    static void Table(string text)
    {
        LanguageDataText = () => [text];
        Forget();
    }

    [Fact]
    public void The_first_row_counts_and_an_empty_cell_leaves_the_English_text()
    {
        Table("Garage@Garaj\r\nGarage@Ahir\r\n\r\nStore@@Boutique@Laden");
        Database.Instance.Lang = (int)Language.Turkish;
        Assert.Equal(["Garaj", "Store", "Anna"], new[] { "Garage", "Store", "Anna" }.Select(GetString));
        Database.Instance.Lang = 99;
        Assert.Equal((Language.English, "Store"), (CurrentLanguage, GetString("Store")));
    }

    [Fact]
    public void All_that_is_open_follows_a_change_but_names_stay()
    {
        Table("Options@Seçenekler\n{0} gives {1} gold@{0} {1} altın veriyor");
        Label menu = Text("Options"), name = Text("Options").AsWritten(), said = Text($"{"Ida"} gives {2500} gold");
        Show(Column(menu, name, said));
        float before = menu.Wants(new(900, 900)).X;
        ChangeLanguage(Language.Turkish);
        Assert.NotEqual(before, menu.Wants(new(900, 900)).X);
        Assert.Equal(before, name.Wants(new(900, 900)).X);
        Assert.Equal("Ida 2500 altın veriyor", TextRuns.Of(said.Text, TextStyles.Body)[0].Text);
        Assert.Equal(("IŞIK İLE", "%22"), (Words.Capitals("ışık ile"), Words.Share(0.22f)));
        ChangeLanguage(Language.English);
        Assert.Equal(before, menu.Wants(new(900, 900)).X);
    }

    [Fact]
    public void A_date_reads_the_way_of_its_language()
    {
        DateTime end = new(2027, 1, 5, 19, 48, 0);
        string In(Language language)
        {
            ChangeLanguage(language);
            return Words.Date(end);
        }
        Assert.Equal(["5 January 2027, 19:48", "5.1.2027, 19:48", "5/1/2027, 19:48", "2027/1/5 19:48"],
            new[] { Language.English, Language.German, Language.Italian, Language.Japanese }.Select(In));
    }

    /// <summary>Whoever translates keeps the gaps and tags of each text, and writes letters that a font has.</summary>
    [Fact]
    public void Every_row_has_twelve_cells_with_the_same_gaps()
    {
        List<string> wrong = [];
        foreach (var (key, cells) in SortedData)
        {
            if (cells.Length != 12) wrong.Add($"{cells.Length} cells: {key}");
            foreach (string cell in cells.Where(cell => cell != ""))
            {
                if (!Gaps(cell).SequenceEqual(Gaps(key))) wrong.Add($"other gaps: {cell}");
                if (cell.EnumerateRunes().FirstOrDefault(rune => !char.IsControl((char)rune.Value) && Fonts.For(Face.Text, rune.Value).GetGlyphs($"{rune}")[0] == 0) is { Value: > 0 } unknown)
                    wrong.Add($"no font has '{unknown}': {cell}");
            }
        }
        Assert.Empty(wrong);
    }

    /// <summary>From Mexico to Argentina the usual word for taking something is an obscenity.</summary>
    [Fact]
    public void Spanish_takes_nothing_with_a_word_that_is_rude_in_America() =>
        Assert.DoesNotContain(SortedData.Values.Select(cells => cells[(int)Language.Spanish]), text => Rude().IsMatch(text));

    /// <summary>"Aspetta finché è verde" is to wait while the light is green: only "finché non" is until.</summary>
    [Fact]
    public void Italian_says_until_and_not_as_long_as() =>
        Assert.DoesNotContain(SortedData.Where(row => row.Key.Contains("until")).Select(row => row.Value[(int)Language.Italian]),
            text => text.Contains("finché") && !Until().IsMatch(text));

    static IEnumerable<string> Gaps(string text) => Gap().Matches(text).Select(gap => gap.Value).Order();

    [GeneratedRegex(@"\{\d\}|</?(b|i|color|size)[^>]*>")]
    private static partial Regex Gap();

    [GeneratedRegex(@"\bco(g[eií]|j[aáo])", RegexOptions.IgnoreCase)]
    private static partial Regex Rude();

    [GeneratedRegex(@"finché [^.]*\bnon\b")]
    private static partial Regex Until();
}
