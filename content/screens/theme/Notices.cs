using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>News that asks for nothing.</summary>
    public static Card Toast(Widget sign, Widget words, Widget? more = null) =>
        Card(Panes.Float with { Corner = Corner.M }, Space.M, Space.M, Row(Space.M, sign, words, more ?? Gap()));

    /// <summary>An icon on a soft ground of its colour, or alone where there is no room for one.</summary>
    public static Widget Sign(Icon icon, float side, Color colour) =>
        side < 50 ? Picture(icon, side * 0.8f, colour) : Card(new Pane(colour.At(0.2f)), 12, 12, Picture(icon, side - 32, colour));

    /// <summary>Says what a control is for, right above or below it.</summary>
    public static Line Tooltip(Phrase text, bool below = false)
    {
        var card = Card(new Pane(Colours.Text, Shadow: 24) { Corner = Corner.S }, 16, 10, Say(text, TextStyles.Small, Colours.Night));
        var tip = new Drawing(20, 9, (painter, box) =>
        {
            using (painter.Clip(box.Inset(-20, 0)))
            using (painter.Turn(new(box.Centre.X, below ? box.Bottom : box.Y), 45))
                painter.Fill(Box.Around(new(box.Centre.X, below ? box.Bottom : box.Y), 7), 2, Colours.Text);
        });
        return below ? Column(0, tip, card) : Column(0, card, tip);
    }

    /// <summary>A question with its answers; the one way forward stands last.</summary>
    public static Card Dialog(Phrase title, Phrase text, Widget? content, params Button[] answers) =>
        Card(Panes.Float, Space.XL, Space.XL, Column(Space.M,
            Column(Space.S, At(0, 0, Dash()), Title(title)),
            Story(text),
            content ?? Gap(),
            Gap(Space.XS),
            Row(Space.M, [.. answers.Select(answer => answer.Grow())]))).Wide(760);

    public static Card Dialog(Phrase title, Phrase text, params Button[] answers) => Dialog(title, text, null, answers);
}
