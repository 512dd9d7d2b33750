using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>News that asks for nothing.</summary>
    public static Card Toast(Icon icon, Phrase title, Phrase text, Color? colour = null, Widget? more = null) =>
        Toast(Card(new Pane((colour ?? Colours.Accent).At(0.2f)), 12, 12, Picture(icon, 34, colour ?? Colours.Accent)),
            Column(2, Strong(title), Small(text)), more);

    /// <summary>News of something reached: its picture, and a bar that fills up.</summary>
    public static Card Toast(Artwork? picture, Phrase title, Phrase text, float part) =>
        Toast(new ImageBox(picture, 66, 66), Column(2, Strong(title), Small(text, Colours.Text), Gap(4), new Bar(() => part, Colours.White, 7)));

    static Card Toast(Widget picture, Widget words, Widget? more = null) =>
        Card(Panes.Float with { Corner = Corner.M }, Space.M, Space.M, Row(Space.M, picture, words, more ?? Gap()));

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
