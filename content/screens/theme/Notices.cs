using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    public static Widget Toast(Icon icon, string title, string text) =>
        Card(Panes.Float with { Corner = Corner.M }, Space.M, Space.M, Row(Space.M,
            Card(new Pane(Colours.Accent.At(0.2f)), 12, 12, Picture(icon, 34, Colours.Accent)),
            Column(2, Strong(title), Small(text)),
            Gap()));

    public static Card Dialog(string title, string text, params Button[] answers) =>
        Card(Panes.Float, Space.XL, Space.XL, Column(Space.M,
            Column(Space.S, At(0, 0, Dash()), Title(title)),
            Story(text),
            Gap(Space.XS),
            Row(Space.M, [.. answers.Select(answer => answer.Grow())]))).Wide(760);
}
