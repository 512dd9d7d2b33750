using System.Numerics;

namespace Quarv.Engine;

/// <summary>Lies over the whole canvas while something is open, closes at a click beside it, and keeps the keys.</summary>
public sealed class Floating : Widget
{
    readonly Widget owner, content;
    readonly bool wide;

    /// <summary>As wide as its owner, or wide enough for its content.</summary>
    public Floating(Widget owner, Widget content, bool wide = false) : base(content)
    {
        (this.owner, this.content, this.wide) = (owner, content, wide);
        var pointer = new Pointer();
        pointer.Clicked += _ => Close();
        Covers = true;
        this.With(pointer).With(new Back(Close));
    }

    public void Close()
    {
        if (Object.Live() is not { Shown: true } place) return;
        place.Active = false;
        place.Destroy();
        Focus.Set(owner.Live(), Focus.IsSeen);
    }

    protected override void Arrange(Box box)
    {
        var place = owner.InWindow();
        // What is wider than its owner ends at the same right edge.
        var wanted = content.Wants(box.Size);
        var size = new Vector2(wide ? MathF.Max(place.W, wanted.X) : place.W, wanted.Y);
        float below = place.Bottom + Space.XS;
        content.Place(new(MathF.Max(Space.S, place.Right - size.X), below + size.Y < box.Bottom - Space.S ? below : place.Y - size.Y - Space.XS,
            size.X, size.Y));
    }
}

public static partial class Build
{
    const float LineHigh = 50;

    /// <summary>So many lines of a list are seen; half a line says that there are more.</summary>
    const float MostLines = 7.5f;

    /// <summary>Shows the chosen option and opens the list of all.</summary>
    public static Button DropDown(Choice choice)
    {
        var text = Strong(choice.Chosen).Always(label => label.Text = choice.Chosen);
        var button = new Button(Panes.Sunken, Space.M, 0, Row(text.Grow(), Picture(Signs.Down, 22, Colours.TextSoft))).High(54).UpTo(270)
            .Named("DropDown").With(choice);
        return button.Does(() => Open(button, choice));
    }

    static void Open(Button owner, Choice choice) =>
        OpenBelow(owner, false, [.. choice.Options.Select((name, i) => new MenuLine(name, () => choice.Index = i, IsChosen: i == choice.Index))]);

    /// <summary>Opens a short list of ways to go at the button that asks for it.</summary>
    public static void OpenBelow(Button owner, bool wide, params MenuLine[] ways)
    {
        if (owner.Object.GetAbove<Canvas>() is not { } canvas) return;
        Button[] lines = [.. ways.Select(Option)];
        Widget all = Column(2, lines);
        if (lines.Length > MostLines) all = Scroll(all).High(MostLines * (LineHigh + 2));
        var list = canvas.Object.Put(new Floating(owner,
            Card(Panes.Float with { Corner = Corner.M }, 6, 6, all).With(new Opening { From = new(0, -14), Duration = Pace.Move }), wide));
        for (int i = 0; i < lines.Length; i++)
        {
            var way = ways[i];
            lines[i].Does(() =>
            {
                list.Close();
                way.Go();
            });
        }
        var first = lines[Math.Max(0, Array.FindIndex(ways, way => way.IsChosen))];
        if (Focus.IsSeen) Focus.Set(first);
        if (all is ScrollView view) view.AfterReal(0, () => view.Reveal(first));
    }

    static Button Option(MenuLine way) => new Button(way.IsChosen ? Panes.Raised : Panes.Bare, Space.S, 0, Row(
        way.Icon is { } icon ? Picture(icon, 26, Colours.TextSoft) : Gap(),
        Strong(way.Text).Grow(),
        way.IsChosen ? Picture(Signs.Check, 22) : Gap())).High(LineHigh).Named(way.Text.ToString());
}

/// <summary>One line of a list that opens at a button.</summary>
public sealed record MenuLine(Phrase Text, Action Go, Icon? Icon = null, bool IsChosen = false);
