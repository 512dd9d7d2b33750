using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One column: its head, its width, and what stands in it. One without a width shares the rest; numbers end at the right.</summary>
public sealed record Head<T>(Phrase Title, Func<T, Phrase> Text, float Width = 0, bool IsNumber = false);

/// <summary>
/// Lines under heads, such as a ranking. It opens where the player's own line is, and that line stays in view
/// at the edge behind which it lies.
/// </summary>
public sealed class Table<T> : Widget where T : class
{
    const float LineHeight = 58, Gap = 4;

    static readonly Pane ground = new(Colours.Night.At(0.94f)) { Corner = Corner.S };

    readonly Func<IReadOnlyList<T>> items;
    readonly Func<T, bool> isOwn;
    readonly Head<T>[] heads;
    readonly ScrollView list;
    IReadOnlyList<T>? seen;
    int own = -1, frames;

    public Table(Func<IReadOnlyList<T>> items, Func<T, bool> isOwn, params Head<T>[] heads)
    {
        (this.items, this.isOwn, this.heads) = (items, isOwn, heads);
        list = List(items, LineHeight, slot => Line(() => slot.Item), gap: Gap);
        Contains(Column(Space.S,
            Row(Space.M, [Build.Gap(0), .. heads.Select(head => Place(head, Say(head.Title, TextStyles.Tag, Colours.TextFaint, head.IsNumber ? 1 : 0))), Build.Gap(0)]),
            Overlay(list, Pinned(0), Pinned(1)).Grow()));
    }

    /// <summary>Begins at 0, -1 without one.</summary>
    public int Own => own;

    protected override void OnFrame()
    {
        if (!ReferenceEquals(seen, items()))
        {
            seen = items();
            own = seen.ToList().FindIndex(item => isOwn(item));
            frames = 0;
        }
        // The list needs its place before it can be moved.
        if (frames++ == 2 && own >= 0) list.Jump(own * (LineHeight + Gap) - (list.Box.H - LineHeight) / 2);
    }

    Widget Pinned(float edge) => Live(() => own, at => at < 0 ? Build.Gap() : Card(ground, 0, 0, Line(() => items()[Math.Min(at, items().Count - 1)]).High(LineHeight)))
        .Anchored(new(new(0, edge), new(1, edge), new(0, edge)))
        .Always(line => line.Opacity = own >= 0 && IsBeyond(edge == 0) ? 1 : 0);

    bool IsBeyond(bool above)
    {
        float top = own * (LineHeight + Gap) - list.Offset;
        return above ? top < 0 : top + LineHeight > list.Box.H;
    }

    Card Line(Func<T> item) => Card(Panes.Raised, 0, 0, Row(Space.M, [Build.Gap(0), .. heads.Select(head => Place(head, Cell(head, item))), Build.Gap(0)]))
        .Always(line => line.Pane = isOwn(item()) ? Panes.Own with { Corner = Corner.S } : Panes.Raised with { Corner = Corner.S });

    static Label Cell(Head<T> head, Func<T> item) =>
        Say("", head.IsNumber ? TextStyles.Number with { Size = 24 } : TextStyles.Strong, align: head.IsNumber ? 1 : 0).AsWritten()
            .Always(cell => cell.Text = head.Text(item()));

    static Widget Place(Head<T> head, Label label) => head.Width > 0 ? label.Wide(head.Width) : label.Wide(0).Grow();
}
