using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// The words that this game's screens add to those of the engine.
public static partial class Kit
{
    public const float TileHeight = 142;

    /// A way into another part of the game.
    public static Button Tile(Icon icon, string name) =>
        new Button(Panes.Panel, Space.S, Space.M, Column(Space.S,
            Middle(Picture(icon, 58)),
            Say(name, TextStyles.Strong, align: 0.5f))).Sized(168, TileHeight).Named(name);

    /// What is set now, with the way to change it.
    public static Button Setup(Icon icon, string kind, string name, string more) =>
        new Button(Panes.Panel, Space.M, Space.M, Row(Space.M,
            Card(Panes.Chosen, Space.M, Space.M, Picture(icon, 58)),
            Column(Space.XS, Tag(kind), Heading(name), Small(more)).Grow(),
            Picture(Icons.Up, 26, Colours.TextFaint))).High(TileHeight).UpTo(480);

    public static Button PlayButton(string text) =>
        new Button(Panes.Accent with { Corner = Corner.L }, Space.XL, 0, Middle(Row(Space.M,
            Say(text, TextStyles.Display).Firm(),
            Picture(Icons.Play, 54)))).High(TileHeight).Named("Play");

    /// A balance in the top bar, with the way to more of it.
    public static Button Balance(Icon icon, Color colour, Func<long> amount) =>
        new Button(Panes.Pill, 0, 0, Row(Space.S, Gap(6), Picture(icon, 31, colour), new Counter(amount, TextStyles.Number, Colours.Text), Picture(Icons.Plus, 20, Colours.TextFaint), Gap(6))).High(60);
}
