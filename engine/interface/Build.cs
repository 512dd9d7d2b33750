using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

/// <summary>The words that screens are written with.</summary>
public static partial class Build
{
    public static Screen Screen(params Pin[] pins) => new(Space.Edge, pins);

    public static Pin TopLeft(Widget content) => new(0, 0, content);
    public static Pin Top(Widget content) => new(0.5f, 0, content);
    public static Pin TopBar(Widget content) => new(0.5f, 0, content, fillsX: true);
    public static Pin TopRight(Widget content) => new(1, 0, content);
    public static Pin Left(Widget content) => new(0, 0.5f, content);
    public static Pin Centre(Widget content) => new(0.5f, 0.5f, content);
    public static Pin Right(Widget content) => new(1, 0.5f, content);
    public static Pin Bottom(Widget content) => new(0.5f, 1, content);
    public static Pin BottomBar(Widget content) => new(0.5f, 1, content, fillsX: true);
    /// <summary>All the room between the bars.</summary>
    public static Pin Body(Widget content) => new(0.5f, 0.5f, content, true, true);

    public static Line Row(params Widget[] items) => new(true, Space.S, items) { Name = "Row" };
    public static Line Row(float gap, params Widget[] items) => new(true, gap, items) { Name = "Row" };
    public static Line Column(params Widget[] items) => new(false, Space.S, items) { Name = "Column" };
    public static Line Column(float gap, params Widget[] items) => new(false, gap, items) { Name = "Column" };
    /// <summary>Side by side, and on in the next line where the room ends.</summary>
    public static Flow Wrap(params Widget[] items) => new(Space.S, items);

    /// <summary>Texts in it shrink together where one has too little room.</summary>
    public static Alike Alike(Widget content) => new(content);
    public static Grid Grid(int columns, params Widget[] cells) => new(columns, Space.S, cells);
    public static Overlay Overlay(params Widget[] layers) => new(0, 0, layers);
    public static Widget Gap(float length = 0) => new Drawing(length, length, (_, _) => { }) { Name = "Gap" };
    public static Widget Rest() => Gap().Grow();

    public static Card Card(Pane surface, Widget content) => new(surface, Space.M, Space.M, content);
    public static Card Card(Pane surface, float x, float y, Widget content) => new(surface, x, y, content);
    public static Card Panel(params Widget[] items) => new(Panes.Panel, Space.L, Space.L, Column(Space.M, items)) { Name = "Panel" };

    /// <summary>Keeps its own size within a larger place: 0 is left or top, 1 right or bottom.</summary>
    public static Overlay At(float x, float y, Widget content) => Overlay(content.Anchored(Anchor.At(x, y)));
    public static Overlay Middle(Widget content) => At(0.5f, 0.5f, content);

    public static ScrollView Scroll(Widget content) => new(false, content);
    public static ScrollView Strip(Widget content) => new(true, content);

    /// <summary>A list of any length. The row is written once and says what it shows of its slot's entry.</summary>
    public static ScrollView List<T>(Func<IReadOnlyList<T>> items, float height, Func<Slot<T>, Widget> row, int columns = 1, float? gap = null) =>
        new(false, new Rows<T>(items, height, columns, gap ?? Space.XS, row));

    /// <summary>The same from left to right, each entry as high as the list.</summary>
    public static ScrollView Shelf<T>(Func<IReadOnlyList<T>> items, float width, Func<Slot<T>, Widget> card, float? gap = null) =>
        new(true, new Rows<T>(items, width, 1, gap ?? Space.S, card) { Across = true });

    /// <summary>Entries of any height that stays at the newest, which is the last.</summary>
    public static ScrollView Feed<T>(Func<IReadOnlyList<T>> items, Func<T, Widget> row, float? gap = null) where T : class =>
        new(false, new Feed<T>(items, gap ?? Space.S, row)) { StaysAtEnd = true };

    public static Live<T> Live<T>(Func<T> watch, Func<T, Widget> build) => new(watch, build);

    public static Label Text(Phrase text, Color? colour = null) => Say(text, TextStyles.Body, colour);
    public static Label Strong(Phrase text, Color? colour = null) => Say(text, TextStyles.Strong, colour);
    public static Label Small(Phrase text, Color? colour = null) => Say(text, TextStyles.Small, colour ?? Colours.TextSoft);
    public static Label Tag(Phrase text, Color? colour = null) => Say(text, TextStyles.Tag, colour ?? Colours.TextFaint);
    public static Label Title(Phrase text) => Say(text, TextStyles.Title);
    public static Label Heading(Phrase text) => Say(text, TextStyles.Heading);
    public static Label Say(Phrase text, TextStyle style, Color? colour = null, float align = 0) => new(text, style, colour ?? Colours.Text, align);
    public static Paragraph Story(Phrase text, Color? colour = null) => new(text, TextStyles.Body, colour ?? Colours.TextSoft);

    public static Picture Picture(Icon icon, float side = 30, Color? colour = null) => new(icon, side, colour ?? Colours.Text);

    /// <summary>A picture painted by code. All with the same key share it.</summary>
    public static ImageBox Painting(object key, float w, float h, Action<SKCanvas, int, int> paint) => new(Artwork.Shared(key, paint), w, h);
}
