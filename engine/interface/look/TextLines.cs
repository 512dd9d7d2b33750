namespace Quarv.Engine;

/// <summary>A stretch of text in one line of several.</summary>
readonly record struct TextPiece(Run Run, float X, int Line);

static class TextLines
{
    /// <summary>Goes on in the next line at a word that has no room.</summary>
    public static List<TextPiece> Wrap(IReadOnlyList<Run> runs, float room)
    {
        List<TextPiece> found = [];
        var (x, line) = (0f, 0);
        foreach (var run in runs)
            foreach (string word in Words.Split(run.Text).SelectMany(word => Broken(word, run.Style, room)))
            {
                string shown = word;
                if (x > 0 && x + Fonts.Width(word, run.Style) > room) (x, line, shown) = (0, line + 1, word.TrimStart());
                found.Add(new(run with { Text = shown }, x, line));
                x += Fonts.Width(shown, run.Style);
            }
        return found;
    }

    /// <summary>For each word in one piece.</summary>
    public static bool HasRoom(IReadOnlyList<Run> runs, float room) =>
        runs.All(run => Words.Split(run.Text).All(word => Fonts.Width(word.TrimStart(), run.Style) <= room));

    public static float WidthOf(IEnumerable<TextPiece> pieces) => pieces.Select(piece => piece.X + Fonts.Width(piece.Run.Text, piece.Run.Style)).DefaultIfEmpty().Max();

    /// <summary>What is longer than a whole line goes on in the next.</summary>
    static IEnumerable<string> Broken(string word, TextStyle style, float room)
    {
        for (int end; room > 100 && Fonts.Width(word, style) > room; word = word[end..])
        {
            for (end = 1; Fonts.Width(word[..(end + 1)], style) <= room; end++) { }
            if (char.IsHighSurrogate(word[end - 1])) end++;
            yield return word[..end];
        }
        yield return word;
    }
}
