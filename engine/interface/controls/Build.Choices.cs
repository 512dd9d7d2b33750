using Raylib_cs;

namespace Quarv.Engine;

/// <summary>The looks of a choice.</summary>
public static partial class Build
{
    /// <summary>A row of pages. The chosen one is white and underlined.</summary>
    public static Line Tabs(Choice choice, params int[] news) =>
        Row(Space.L, choice.Options.Select((name, i) => (Widget)Tab(choice, i, i < news.Length ? news[i] : 0)).ToArray()).With(choice).Named("Tabs");

    static Button Tab(Choice choice, int i, int news)
    {
        var name = Say(choice.Options[i], TextStyles.Heading with { Size = 28 });
        var dash = Dash().Anchored(Anchor.At(0, 1));
        return new Button(Panes.Bare, 0, 0, Middle(news > 0 ? Row(10, name, Count(news)) : name), dash) { IsBodiless = true }.High(60)
            .Named(choice.Options[i].ToString())
            .Does(() => choice.Index = i)
            .Always(tab =>
            {
                name.Colour = choice.Index == i || tab.IsOver ? Colours.Text : Colours.TextSoft;
                dash.Opacity = choice.Index == i ? 1 : 0;
            });
    }

    /// <summary>Shows the page of the chosen tab and hides all others.</summary>
    public static Pages Pages(Choice choice, params Widget[] pages) => new(() => choice.Index, pages);

    /// <summary>Options side by side, for a few short ones.</summary>
    public static Line Chips(Choice choice, params Icon[] icons) => Row(choice.Options.Select((name, i) =>
        (Widget)new Button(Panes.Raised, 20, 0, Middle(WithIcon(i < icons.Length ? icons[i] : null, 26, Strong(name)))).High(54).Grow().Named(name.ToString())
            .Does(() => choice.Index = i)
            .Always(button => button.Pane = choice.Index == i ? Panes.Chosen : Panes.Raised)).ToArray()).With(choice);

    /// <summary>Steps through the options with two arrows, round and round.</summary>
    public static Card Stepper(Choice choice) => Card(Panes.Sunken, 5, 5, Row(0,
        Arrow(Signs.Back).Does(() => choice.Walk(-1)),
        Say("", TextStyles.Strong, align: 0.5f).Grow().Always(label => label.Text = choice.Chosen),
        Arrow(Signs.Next).Does(() => choice.Walk(1)))).UpTo(270).With(choice);

    static Button Arrow(Icon icon) => new Button(Panes.Bare with { Corner = Corner.S }, 0, 0, Middle(Picture(icon, 24))).Sized(44, 44);

    /// <summary>Sections of which one is open. A click on the open one closes it.</summary>
    public static Line Folding(Choice choice, params Widget[] sections) => Column(Space.XS, sections.Select((section, i) => (Widget)Column(Space.XS,
        new Button(Panes.Raised, Space.M, 0,
            Row(Strong(choice.Options[i]).Grow(),
            Picture(Signs.Down, 22, Colours.TextSoft).Always(arrow => arrow.Icon = choice.Index == i ? Signs.Up : Signs.Down))).High(54)
            .Named(choice.Options[i].ToString())
            .Does(() => choice.Index = choice.Index == i ? -1 : i),
        new Pages(() => choice.Index == i ? 0 : -1, new Overlay(Space.M, Space.XS, section)))).ToArray()).With(choice);

    /// <summary>The mark of what is chosen or leads on: a leaning dash, like paint on the road.</summary>
    public static Widget Dash(float length = 54, Color? colour = null) =>
        new Drawing(length, 6, (painter, box) => painter.Fill(box, 2, colour ?? Colours.White, leans: true));
}
