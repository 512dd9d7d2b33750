using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The words that this game's screens add to those of the engine.</summary>
public static partial class Kit
{
    public const float TileHeight = 142;

    /// <summary>The window is hardly wider than high: what can be left out goes.</summary>
    public static bool IsNarrow => Canvas.Window.X < 1700;

    /// <summary>A way into another part of the game.</summary>
    public static Button Tile(Icon icon, string name, Widget? ground = null) =>
        new Button(Panes.Panel, 0, 0, ground ?? Gap(), new Overlay(Space.S, Space.M, Column(Space.S,
            Middle(Picture(icon, 58)),
            Say(name, TextStyles.Strong, align: 0.5f)))).Sized(168, TileHeight).Named(name);

    public static Button PlayButton(Label word) =>
        new Button(Panes.Accent with { Corner = Corner.L }, Space.XL, 0, Middle(Row(Space.M,
            word,
            Picture(Icons.Play, 54)))).High(TileHeight).Named("Play");

    /// <summary>A word on a soft ground of its own colour.</summary>
    public static Card Chip(Phrase text, Color? colour = null) =>
        Card(new Pane((colour ?? Colours.White).At(0.14f)) { Corner = Corner.S }, 11, 4, Tag(text, colour ?? Colours.TextSoft));

    /// <summary>A value of a car, with what a change would make of it.</summary>
    public static Line Figure(string name, string value, float part, float ghost = 0) => Column(Space.XS,
        Row(Small(name).Grow(), Strong(value)),
        new Bar(() => part, Colours.White, 8) { Ghost = () => ghost });
}
