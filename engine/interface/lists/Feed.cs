using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Entries of any height, the newest last, as in a chat. Each has a row of its own as long as it is in the list,
/// so it is meant for hundreds, not for thousands.
/// </summary>
public sealed class Feed<T>(Func<IReadOnlyList<T>> items, float gap, Func<T, Widget> build) : Widget where T : class
{
    readonly List<(T Item, Widget Row)> rows = [];

    protected override void OnCreated() => Follow(items());

    protected override void OnFrame()
    {
        var now = items();
        if (now.Count != rows.Count || now.Count > 0 && (now[0] != rows[0].Item || now[^1] != rows[^1].Item)) Follow(now);
    }

    void Follow(IReadOnlyList<T> now)
    {
        int gone = now.Count == 0 ? rows.Count : rows.FindIndex(row => row.Item == now[0]);
        if (gone < 0) gone = rows.Count;
        // Whoever reads further up keeps his line when the oldest ones leave.
        float height = rows.Take(gone).Sum(row => row.Row.Box.H + gap);
        Drop(0, gone);
        (Parent as ScrollView)?.Lose(height);
        int same = 0;
        while (same < rows.Count && same < now.Count && rows[same].Item == now[same]) same++;
        Drop(same, rows.Count - same);
        for (int i = same; i < now.Count; i++) rows.Add((now[i], Object.Put(build(now[i]))));
    }

    void Drop(int from, int count)
    {
        foreach (var (_, row) in rows.GetRange(from, count))
        {
            row.Object.Active = false;
            row.Object.Destroy();
        }
        rows.RemoveRange(from, count);
    }

    protected override Vector2 Measure(Vector2 room) => new(room.X, MathF.Max(0, Parts.Sum(part => part.Wants(room).Y + gap) - gap));

    protected override void Arrange(Box box)
    {
        float y = box.Y;
        foreach (var part in Parts)
        {
            float height = part.Wants(box.Size).Y;
            part.Place(new(box.X, y, box.W, height));
            y += height + gap;
        }
    }
}
