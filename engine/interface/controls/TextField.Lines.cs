using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where the letters stand, and how they are drawn.</summary>
public sealed partial class TextField
{
    const float LineHeight = 34, Above = 14;

    readonly record struct Row(int From, int To);

    List<Row> rows = [new(0, 0)];
    int firstRow;
    float scrolled;

    static TextStyle Style => TextStyles.Body;
    float Start => Box.X + 58;
    float Room => Box.W - 58 - Space.M;
    float Middle(int row) => Lines == 1 ? Box.Centre.Y : Box.Y + Above + (row - firstRow + 0.5f) * LineHeight;

    int RowOf(int letter) => rows.FindLastIndex(row => row.From <= letter);

    float PlaceOf(int letter) => Start - scrolled + Fonts.Width(Text[rows[RowOf(letter)].From..letter], Style);

    int At(Vector2 point) => At(Math.Clamp(firstRow + (int)((point.Y - Box.Y - Above) / LineHeight), 0, rows.Count - 1), point.X);

    int At(int row, float x)
    {
        var (from, to) = rows[Lines == 1 ? 0 : row];
        // Behind a line that was broken without a space stands the next one.
        if (row + 1 < rows.Count && rows[row + 1].From == to && to > from) to--;
        int letter = from;
        while (letter < to && Start - scrolled + Fonts.Width(Text[from..(letter + 1)], Style) - 6 < x) letter++;
        return letter;
    }

    void Wrap()
    {
        rows = [];
        int from = 0;
        foreach (string line in Lines == 1 ? [Text] : Text.Split('\n'))
        {
            int end = from;
            foreach (string word in Words.Split(line))
            {
                if (Lines > 1 && end > from && Fonts.Width(Text[from..(end + word.Length)], Style) > Room)
                {
                    rows.Add(new(from, end));
                    from = Text[end] == ' ' ? end + 1 : end;
                }
                end += word.Length;
            }
            rows.Add(new(from, end));
            from = end + 1;
        }
    }

    protected override Vector2 Measure(Vector2 room) => new(MathF.Min(room.X, 320), Lines == 1 ? 60 : 2 * Above + Lines * LineHeight);

    protected override void Arrange(Box box) => Wrap();

    protected override void OnFrame()
    {
        if (had && !IsFocused) Left.Raise();
        had = IsFocused;
        int row = RowOf(caret);
        firstRow = Math.Clamp(firstRow, Math.Max(0, row - Lines + 1), row);
        if (Lines > 1) return;
        // Left alone, a text begins at its beginning.
        float at = IsFocused ? Fonts.Width(Text[..caret], Style) : 0;
        scrolled = MathF.Min(MathF.Min(MathF.Max(scrolled, at + 4 - Room), at), MathF.Max(0, Fonts.Width(Text, Style) + 4 - Room));
    }

    protected override void Draw(Painter painter)
    {
        painter.On(IsFocused ? Panes.Sunken with { Edge = Colours.White } : Panes.Sunken, Box);
        if (pointer.Over && !IsFocused) painter.Fill(Box, Panes.Sunken.Corner, Colours.White.At(0.05f));
        painter.Icon(icon, new(Box.X + Space.M, Middle(firstRow) - 13, 26, 26), IsFocused ? Colours.Text : Colours.TextFaint);
        using var cut = painter.Clip(new(Start - 2, Box.Y + 2, Room + 4, Box.H - 4));
        if (Text.Length == 0) painter.TextIn(new(Start, Middle(0) - 20, Room, 40), hint, Style, Colours.TextFaint);
        for (int i = firstRow; i < Math.Min(rows.Count, firstRow + Lines); i++)
        {
            if (IsFocused) DrawMarked(painter, i);
            painter.Text(Text[rows[i].From..rows[i].To], Start - scrolled, Middle(i), Style, Colours.Text);
        }
        if (IsFocused && (Clock.RealTime - blink) % 1.1 < 0.65)
            painter.Fill(new(PlaceOf(caret), Middle(RowOf(caret)) - 15, 2.5f, 30), 0, Colours.White);
    }

    void DrawMarked(Painter painter, int row)
    {
        int from = Math.Max(Marked.From, rows[row].From), to = Math.Min(Marked.To, rows[row].To);
        if (from >= to) return;
        float left = Start - scrolled + Fonts.Width(Text[rows[row].From..from], Style);
        painter.Fill(new(left, Middle(row) - 17, Fonts.Width(Text[from..to], Style), 34), 4, Colours.White.At(0.28f));
    }
}
