using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public enum Filling { Loading, Failed, Empty, Full }

/// <summary>Entries that come from somewhere else, and may not come.</summary>
public sealed class Fetched<T>(Func<Task<IReadOnlyList<T>?>> ask)
{
    int asked;

    public IReadOnlyList<T> Items { get; private set; } = [];
    public Filling State { get; private set; } = Filling.Empty;

    /// <summary>Asks anew. What was there stays in view until the answer comes; the answer is nothing when it failed.</summary>
    public async Task Load()
    {
        int mine = ++asked;
        if (Items.Count == 0) State = Filling.Loading;
        var found = await ask();
        if (mine != asked) return;
        Items = found ?? [];
        State = found is null ? Filling.Failed : Items.Count == 0 ? Filling.Empty : Filling.Full;
    }
}

public static partial class Kit
{
    /// <summary>Beyond this the eye loses the line between a name and what stands at its end.</summary>
    public const float WidestList = 1140;

    const float Patience = 1;

    /// <summary>
    /// A list with all that can be said in its place: what is being waited for, that it failed, that it is empty.
    /// </summary>
    public static Overlay Filled(Widget list, Func<Filling> state, Phrase waitsFor, Widget empty, Action? again = null) => Overlay(
        list.Always(all => all.Opacity = state() == Filling.Full ? 1 : 0),
        Middle(Live(state, now => now switch
        {
            Filling.Loading => Waits(waitsFor),
            Filling.Failed => Empty(Icons.Signal, "Nobody answers", "Look whether you are online, or try again in a moment.",
                again is null ? null : Button("Try again", Icons.Restart).Does(again)),
            _ => Gap(),
        })),
        // It may come back: a widget is built once.
        Middle(empty).Always(nothing => nothing.Opacity = state() == Filling.Empty ? 1 : 0));

    public static Overlay Filled<T>(Widget list, Fetched<T> source, Phrase waitsFor, Widget empty) =>
        Filled(list, () => source.State, waitsFor, empty, () => _ = source.Load());

    /// <summary>Why there is nothing here, and the way on.</summary>
    public static Line Empty(Icon icon, Phrase title, Phrase text, Button? wayOn = null) => Column(Space.S,
        At(0.5f, 0, Picture(icon, 72, Colours.TextFaint)),
        At(0.5f, 0, Heading(title)),
        new Paragraph(text, TextStyles.Body, Colours.TextSoft) { IsCentred = true },
        wayOn is null ? Gap() : At(0.5f, 0, wayOn));

    /// <summary>After a second it says what for.</summary>
    /// <param name="ground">Needed where the words lie over others.</param>
    public static Widget Waits(Phrase what, float side = 76, Pane? ground = null)
    {
        double since = 0, last = 0;
        Widget text = Text(what, Colours.TextSoft);
        if (ground is not null) text = Card(ground, Space.M, Space.XS, text);
        return Column(Space.M, At(0.5f, 0, Waiting.Spinner(side)), At(0.5f, 0, text).Faded(0).Always(words =>
        {
            // Shown anew it begins anew.
            if (Clock.RealTime - last > 0.5) since = Clock.RealTime;
            last = Clock.RealTime;
            words.Opacity = Ease.Out((float)(Clock.RealTime - since - Patience) / Pace.Arrive);
        }));
    }
}
