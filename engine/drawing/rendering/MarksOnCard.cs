using System.Numerics;

namespace Quarv.Engine;

/// <summary>The stripes of one component on the graphics card. Only new ones travel there.</summary>
sealed class MarksOnCard
{
    const int Each = 4;

    readonly CardShape card;
    readonly Vertex[] corners;
    int known;

    public int Most { get; }
    public bool Lives => card.Lives;
    int Room => Math.Min(Most, Chunk.Most / Each);

    public MarksOnCard(int most)
    {
        Most = most;
        corners = new Vertex[Room * Each];
        ushort[] order = new ushort[Room * 6];
        for (int i = 0; i < Room; i++)
            for (int k = 0; k < 6; k++) order[i * 6 + k] = (ushort)(i * Each + "012023"[k] - '0');
        card = new(corners, order, changes: true);
    }

    public void Draw(GroundMarks marks, Brush brush)
    {
        if (marks.Added < known)
        {
            Array.Clear(corners);
            card.Change(corners, 0);
            known = 0;
        }
        for (int from = Math.Max(known, marks.Added - Room); from < marks.Added;)
        {
            // Up to the end of the ring in one go.
            int place = from % Room, to = Math.Min(marks.Added, from + Room - place);
            for (int i = from; i < to; i++)
            {
                Put(marks, i, isEnd: true);
                int last = marks.At(i).Last;
                if (!marks.Holds(last)) continue;
                Put(marks, last, isEnd: false);
                if (last < from) card.Change(corners.AsSpan(last % Room * Each, Each), last % Room * Each);
            }
            card.Change(corners.AsSpan(place * Each, (to - from) * Each), place * Each);
            from = to;
        }
        known = marks.Added;
        if (known > 0) brush.Draw(card, Math.Min(known, Room) * 6);
    }

    /// <summary>Stripes fade out at their ends: cut off, short ones would look like mats.</summary>
    void Put(GroundMarks marks, int point, bool isEnd)
    {
        var quad = corners.AsSpan(point % Room * Each, Each);
        quad.Clear();
        var to = marks.At(point);
        if (!marks.Holds(to.Last)) return;
        var from = marks.At(to.Last);
        quad[0] = Corner(from, from.Left, -1);
        quad[1] = Corner(from, from.Right, 1);
        quad[2] = Corner(to, to.Right, 1);
        quad[3] = Corner(to, to.Left, -1);
        if (isEnd) quad[2].Colour.A = quad[3].Colour.A = 0;
    }

    static Vertex Corner(in GroundMarks.Mark mark, Vector3 place, float side) =>
        new() { Position = place, Normal = mark.Normal, Texture = new(side, mark.Length), Colour = mark.Colour };

    ~MarksOnCard() => card.Retire();
}
