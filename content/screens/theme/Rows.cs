using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How far one is with something that ends in a reward.</summary>
public enum Claim { Waits, Ready, Done }

/// <summary>The rows that lists are made of. In a list of slots their texts follow the slot with Always.</summary>
public static partial class Kit
{
    /// <summary>A picture, words, at most one button that stands out, and all else behind three dots.</summary>
    public static Card Entry(Widget picture, Widget words, Button? main = null, Func<MenuLine[]>? more = null) =>
        Card(Panes.Raised, Space.M, Space.S,
            Row(Space.M, [.. new[] { picture, words.Grow(), main, more is null ? null : More(more) }.OfType<Widget>()]));

    /// <summary>Two lines of a row: what it is, and what one should know of it.</summary>
    public static Line TwoLines(Phrase name, Phrase note) => Column(2, Strong(name), Small(note));

    /// <summary>Three dots that open what else one can do here. It is asked when they are touched.</summary>
    public static Button More(Func<MenuLine[]> ways)
    {
        var dots = new Button(Panes.Bare, 0, 0, Middle(Picture(Icons.More, 28, Colours.TextSoft))).Sized(48, 48).Named("More");
        return dots.Does(() => OpenBelow(dots, true, ways()));
    }

    /// <summary>What to do, how far one is, what it brings, and the button that hands it over.</summary>
    public static Card Reward(Widget picture, Widget sentence, Func<float> part, Widget reward, Func<Claim> state, Action claim) =>
        Card(Panes.Raised, Space.M, Space.S, Row(Space.M,
            picture,
            Column(10, sentence, new Bar(part, Colours.White, 8)).Grow(),
            At(1, 0.5f, reward).Wide(112),
            Live(state, now => now switch
            {
                Claim.Ready => new Button(Panes.Accent with { Corner = Corner.S }, 20, 0, Middle(Strong("Claim"))).High(48).Does(claim).Named("Claim"),
                Claim.Done => Middle(Row(Space.XS, Picture(Icons.Check, 24, Colours.TextSoft), Small("Yours"))),
                _ => Middle(Small("Not yet")),
            }).Sized(132, 48)))
        .Always(row => row.Pane = state() == Claim.Ready ? Panes.Ready : Panes.Raised);
}
