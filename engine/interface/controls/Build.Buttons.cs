namespace Quarv.Engine;

public static partial class Build
{
    public const float ButtonHeight = 66;

    /// <summary>The one way forward on a screen.</summary>
    public static Button ActionButton(Phrase text, Icon? icon = null) => WordButton(Panes.Accent, text, icon);
    public static Button Button(Phrase text, Icon? icon = null) => WordButton(Panes.Light, text, icon);
    public static Button QuietButton(Phrase text, Icon? icon = null) => WordButton(Panes.Line, text, icon);
    public static Button WarningButton(Phrase text, Icon? icon = null) => WordButton(Panes.Warning, text, icon);

    public static Button IconButton(Icon icon, float side = 60) =>
        new Button(Panes.Pill, 0, 0, Middle(Picture(icon, side * 0.5f))) { PressedSize = 0.7f }.Sized(side, side);

    public static Button SmallButton(Phrase text) =>
        new Button(Panes.Light with { Corner = Corner.S }, 20, 0, Middle(Say(text, TextStyles.Strong).Firm())).High(48);

    public static Button Press(Pane surface, Widget content) => new(surface, Space.M, Space.M, content);

    static Button WordButton(Pane surface, Phrase text, Icon? icon) =>
        new Button(surface, Space.L, 0, Middle(WithIcon(icon, 30, Say(text, TextStyles.Action)))).High(ButtonHeight).Named(text.ToString());

    static Widget WithIcon(Icon? icon, float side, Widget text) => icon is null ? text : Row(Space.S, Picture(icon, side), text);
}
