using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>One line of text. Where room is short it becomes two, or a little smaller where there is no height for that, and is cut only then.</summary>
public sealed class Label : Widget, ITranslated
{
    const float Smallest = 0.78f;

    /// <summary>Below this size one has to guess.</summary>
    const float Readable = 21;

    float Least => Math.Clamp(Readable / style.Size, Smallest, 1);

    readonly TextStyle style;
    readonly float align;
    List<Run> runs = [], shown = [];
    List<TextPiece> halves = [];
    float natural, start;
    bool firm, asWritten;

    public Label(Phrase text, TextStyle style, Color colour, float align = 0)
    {
        (this.style, this.align, Colour) = (style, align, colour);
        Text = text;
    }

    public Phrase Text
    {
        get;
        set
        {
            if (field.Equals(value)) return;
            field = value;
            Write();
        }
    }

    void Write()
    {
        runs = asWritten ? [new(Fonts.Shown(Text.ToString(), style), style, null)] : TextRuns.Of(Text, style);
        float before = natural;
        natural = runs.Sum(run => Fonts.Width(run.Text, run.Style));
        // A text in a fixed place moves nothing but itself.
        if (width is null && natural != before) Layout.Refit();
        else Arrange(Box);
    }

    void ITranslated.Translate()
    {
        if (!asWritten) Write();
    }

    public Color Colour { get; set; }

    protected internal override bool IsRead => natural > 0;

    /// <summary>The part of its size that it may have at most, for texts that shrink together.</summary>
    internal float Most { get; set; } = 1;

    /// <summary>The part of its size at which it fits.</summary>
    internal float Fit => natural > Box.W + 1 && !firm ? Math.Clamp((Box.W + 1) / natural, Least, 1) : 1;

    public override bool Gives => width is null && !firm;

    /// <summary>Even at its smallest it ends too early.</summary>
    public bool IsCut => !asWritten && !firm && Box.W > 0 && halves.Count == 0 && natural * Least > Box.W + 3;

    /// <summary>For amounts: a number that is cut would lie.</summary>
    public Label Firm()
    {
        firm = true;
        return this;
    }

    /// <summary>For what players write, such as names: neither translated nor searched for tags.</summary>
    public Label AsWritten()
    {
        asWritten = true;
        var text = Text;
        Words.IsName(text.Key);
        Text = "";
        Text = text;
        return this;
    }

    float LineHeight => MathF.Ceiling(style.Size * 1.22f);

    protected override Vector2 Measure(Vector2 room) => Halves(room.X) is { Count: > 0 } two
        ? new(MathF.Ceiling(TextLines.WidthOf(two)), 2 * LineHeight) : new(MathF.Ceiling(natural), LineHeight);

    /// <summary>Both lines of what would be too small in one; none where one or two are not the answer.</summary>
    List<TextPiece> Halves(float room)
    {
        if (firm || asWritten || natural * Least <= room + 1 || !TextLines.HasRoom(runs, room + 1)) return [];
        var found = TextLines.Wrap(runs, room + 1);
        return found.Count > 1 && found[^1].Line == 1 ? found : [];
    }

    protected override void Arrange(Box box)
    {
        float room = box.W + 1;
        halves = box.H < 2 * LineHeight - 2 ? [] : Halves(box.W);
        shown = runs;
        float length = natural;
        if ((natural > room || Most < 1) && !firm) (shown, length) = Squeeze(room);
        start = box.X + (box.W - length) * align;
    }

    (List<Run>, float) Squeeze(float room)
    {
        float part = MathF.Min(Most, Math.Clamp(room / natural, Least, 1));
        List<Run> fitted = [];
        float length = 0f;
        foreach (var run in runs)
        {
            var smaller = run.Style with { Size = MathF.Floor(run.Style.Size * part) };
            string text = Fonts.Shorten(run.Text, smaller, room - length);
            fitted.Add(new(text, smaller, run.Colour));
            length += Fonts.Width(text, smaller);
            if (text != run.Text) break;
        }
        return (fitted, length);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var (run, x, line) in halves)
        {
            float wide = align == 0 ? 0 : TextLines.WidthOf(halves.Where(other => other.Line == line));
            painter.Text(run.Text, Box.X + (Box.W - wide) * align + x, Box.Centre.Y + (line - 0.5f) * LineHeight, run.Style, run.Colour ?? Colour);
        }
        if (halves.Count > 0) return;
        float pen = start;
        foreach (var run in shown) pen = painter.Text(run.Text, pen, Box.Centre.Y, run.Style, run.Colour ?? Colour);
    }
}

/// <summary>Text over several lines.</summary>
public sealed class Paragraph(Phrase text, TextStyle style, Color colour, bool asWritten = false) : Widget, ITranslated
{
    List<Run> runs = RunsOf(text, style, asWritten);
    List<TextPiece> pieces = [];

    public Phrase Text
    {
        get;
        set
        {
            field = value;
            runs = RunsOf(value, style, asWritten);
            Layout.Refit();
        }
    } = text;

    void ITranslated.Translate() => Text = Text;

    static List<Run> RunsOf(Phrase text, TextStyle style, bool asWritten) =>
        asWritten ? [new(Fonts.Shown(text.ToString(), style), style, null)] : TextRuns.Of(text, style);

    /// <summary>Each line in the middle.</summary>
    public bool IsCentred { get; init; }

    protected internal override bool IsRead => pieces.Count > 0;

    float LineHeight => style.Size * 1.35f;

    public override bool Gives => true;

    protected override Vector2 Measure(Vector2 room)
    {
        var found = TextLines.Wrap(runs, room.X);
        return new(TextLines.WidthOf(found), (found.Count == 0 ? 1 : found[^1].Line + 1) * LineHeight);
    }

    protected override void Arrange(Box box)
    {
        pieces = TextLines.Wrap(runs, box.W + 1);
        if (IsCentred)
            pieces = [.. pieces.GroupBy(piece => piece.Line).SelectMany(line =>
            {
                float free = box.W - TextLines.WidthOf(line);
                return line.Select(piece => piece with { X = piece.X + free / 2 });
            })];
    }

    protected override void Draw(Painter painter)
    {
        foreach (var (run, x, line) in pieces)
            painter.Text(run.Text, Box.X + x, Box.Y + (line + 0.5f) * LineHeight, run.Style, run.Colour ?? colour);
    }
}
