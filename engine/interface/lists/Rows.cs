using System.Numerics;

namespace Quarv.Engine;

/// <summary>The place of one entry in a long list. The same place shows other entries as the list moves.</summary>
public sealed class Slot<T>
{
    public required T Item { get; set; }
    public int Index { get; internal set; }

    internal int Shows = -1;

    internal Widget Widget = null!;
    internal List<Always> Updates = [];
    internal readonly Action Update;

    public Slot() => Update = () => Updates.ForEach(update => update.Update());
}

/// <summary>
/// The rows of a long list, or the cells of a long grid. Only those in view have objects,
/// and an object that leaves at one end comes back at the other with the next entry.
/// </summary>
public sealed class Rows<T>(Func<IReadOnlyList<T>> items, float rowHeight, int columns, float gap, Func<Slot<T>, Widget> build) : Widget, IWindowed
{
    readonly List<Slot<T>> slots = [];
    IReadOnlyList<T> shown = [];
    int count;

    public int Objects => slots.Count;

    /// <summary>One entry beside the other, each as wide as a row is high.</summary>
    public bool Across { get; init; }

    /// <summary>After entries were exchanged within the same list.</summary>
    public void Renew()
    {
        foreach (var slot in slots) slot.Shows = -1;
        Layout.Refit();
    }

    protected override Vector2 Measure(Vector2 room)
    {
        float length = MathF.Max(0, (items().Count + columns - 1) / columns * (rowHeight + gap) - gap);
        return Across ? new(length, room.Y) : new(room.X, length);
    }

    protected override void Arrange(Box box)
    {
        foreach (var slot in slots) slot.Shows = -1;
    }

    protected override void OnFrame()
    {
        var now = items();
        if (ReferenceEquals(now, shown) && now.Count == count) return;
        (shown, count) = (now, now.Count);
        Renew();
    }

    public void ShowPart(float from, float to)
    {
        shown = items();
        count = shown.Count;
        // One row more at each end, for keys to walk to.
        int first = Math.Max(0, (int)(from / (rowHeight + gap)) - 1) * columns;
        int end = Math.Min(count, ((int)(to / (rowHeight + gap)) + 2) * columns);
        Provide(first, end - first);
        for (int i = first; i < end; i++) Fill(slots[i % slots.Count], i);
        // Others just out of view stay as they are: the view cuts them, and hiding would lay out all anew.
        foreach (var slot in slots)
            if (slot.Shows < 0 || slot.Shows >= count) Hide(slot);
    }

    void Provide(int first, int needed)
    {
        if (needed <= slots.Count) return;
        while (slots.Count < needed)
        {
            // What it will show: some parts are built for the entry that they find.
            int at = slots.Count;
            while (at < first) at += needed;
            var slot = new Slot<T> { Item = shown[at] };
            slot.Widget = Object.Put(build(slot));
            slot.Updates = slot.Widget.Object.All<Always>();
            slots.Add(slot);
        }
        // With another number of slots each entry has another one.
        foreach (var slot in slots) slot.Shows = -1;
    }

    void Fill(Slot<T> slot, int i)
    {
        if (slot.Shows == i) return;
        (slot.Shows, slot.Index, slot.Item) = (i, i, shown[i]);
        slot.Widget.Object.Active = true;
        float side = ((Across ? Box.H : Box.W) + gap) / columns - gap;
        var (beside, along) = (i % columns * (side + gap), i / columns * (rowHeight + gap));
        Layout.Within(slot.Widget, Across ? new(Box.X + along, Box.Y + beside, rowHeight, side) : new(Box.X + beside, Box.Y + along, side, rowHeight),
            slot.Update);
    }

    static void Hide(Slot<T> slot)
    {
        slot.Shows = -1;
        slot.Widget.Object.Active = false;
    }
}
