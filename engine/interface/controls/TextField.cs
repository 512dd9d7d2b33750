using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>One line to write in. While it has the focus it gets every key.</summary>
public sealed class TextField : Widget
{
    public Signal<string> Changed = new();
    /// <summary>Return was pressed.</summary>
    public Signal<string> Submitted = new();
    public Signal Left = new();

    readonly Icon icon;
    readonly string hint;
    readonly Pointer pointer = new() { TakesDrags = true };
    int caret, anchor;
    float scrolled;
    double blink;
    bool had;

    public TextField(Icon icon, string hint, string text = "")
    {
        (this.icon, this.hint, Text) = (icon, Words.Say(hint), text);
        caret = anchor = text.Length;
        Accompany(pointer);
        pointer.Down += touch => caret = anchor = At(touch.At.X);
        pointer.Dragged += touch => caret = At(touch.At.X);
    }

    public string Text { get; private set; }
    public int Limit { get; set; } = 64;
    public bool IsFocused => Focus.Current == this;

    static TextStyle Style => TextStyles.Body;
    float Start => Box.X + 58;
    float Room => Box.W - 58 - (Text.Length > 0 ? 52 : Space.M);
    (int From, int To) Marked => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    /// <summary>Setting text from code tells the listeners, too; text that is the same tells nobody.</summary>
    public void Set(string text)
    {
        if (text.Length > Limit) text = text[..Limit];
        (caret, anchor) = (Math.Min(caret, text.Length), Math.Min(anchor, text.Length));
        if (text == Text) return;
        Text = text;
        Changed.Raise(text);
    }

    public override bool TakesFocus => true;

    protected internal override void OnTyped(string text)
    {
        blink = Clock.RealTime;
        var (from, to) = Marked;
        text = new([.. text.Where(letter => !char.IsControl(letter))]);
        text = text[..Math.Clamp(Limit - Text.Length + to - from, 0, text.Length)];
        string written = Text[..from] + text + Text[to..];
        caret = anchor = from + text.Length;
        Set(written);
    }

    protected internal override bool OnKey(KeyPress key)
    {
        blink = Clock.RealTime;
        switch (key.Key)
        {
            case KeyboardKey.Tab: return false;
            case KeyboardKey.Escape: Focus.Set(null, byKeys: false); break;
            case KeyboardKey.Enter or KeyboardKey.KpEnter: Submitted.Raise(Text); break;
            case KeyboardKey.Left: Walk(caret - 1, key.Shift); break;
            case KeyboardKey.Right: Walk(caret + 1, key.Shift); break;
            case KeyboardKey.Home: Walk(0, key.Shift); break;
            case KeyboardKey.End: Walk(Text.Length, key.Shift); break;
            case KeyboardKey.Backspace: Erase(-1); break;
            case KeyboardKey.Delete: Erase(1); break;
            case KeyboardKey.A when key.Control: (anchor, caret) = (0, Text.Length); break;
            case KeyboardKey.C when key.Control: Copy(); break;
            case KeyboardKey.X when key.Control: Copy(); Erase(0); break;
            case KeyboardKey.V when key.Control: OnTyped(Raylib.GetClipboardText_()); break;
        }
        return true;
    }

    void Walk(int to, bool marks)
    {
        caret = Math.Clamp(to, 0, Text.Length);
        if (!marks) anchor = caret;
    }

    void Erase(int beside)
    {
        if (caret == anchor) anchor = Math.Clamp(caret + beside, 0, Text.Length);
        OnTyped("");
    }

    void Copy()
    {
        if (caret != anchor) Raylib.SetClipboardText(Text[Marked.From..Marked.To]);
    }

    int At(float x)
    {
        int letter = 0;
        while (letter < Text.Length && Start - scrolled + Fonts.Width(Text[..(letter + 1)], Style) - 6 < x) letter++;
        return letter;
    }

    protected override void OnFrame()
    {
        if (had && !IsFocused) Left.Raise();
        had = IsFocused;
        float at = Fonts.Width(Text[..caret], Style);
        scrolled = MathF.Min(MathF.Max(scrolled, at + 4 - Room), MathF.Max(0, Fonts.Width(Text, Style) + 4 - Room));
    }

    protected override Vector2 Measure(Vector2 room) => new(MathF.Min(room.X, 320), 60);

    protected override void Draw(Painter painter)
    {
        painter.On(IsFocused ? Panes.Sunken with { Edge = Colours.White } : Panes.Sunken, Box);
        if (pointer.Over && !IsFocused) painter.Fill(Box, Panes.Sunken.Corner, Colours.White.At(0.05f));
        painter.Icon(icon, new(Box.X + Space.M, Box.Y, 26, Box.H), IsFocused ? Colours.Text : Colours.TextFaint);
        using var cut = painter.Clip(new(Start - 2, Box.Y, Room + 4, Box.H));
        if (Text.Length == 0) painter.TextIn(new(Start, Box.Y, Room, Box.H), hint, Style, Colours.TextFaint);
        if (IsFocused) DrawMarked(painter);
        painter.Text(Text, Start - scrolled, Box.Centre.Y, Style, Colours.Text);
        if (IsFocused && (Clock.RealTime - blink) % 1.1 < 0.65)
            painter.Fill(new(Start - scrolled + Fonts.Width(Text[..caret], Style), Box.Centre.Y - 15, 2.5f, 30), 0, Colours.White);
    }

    void DrawMarked(Painter painter)
    {
        var (from, to) = Marked;
        if (from == to) return;
        float left = Start - scrolled + Fonts.Width(Text[..from], Style);
        painter.Fill(new(left, Box.Centre.Y - 17, Fonts.Width(Text[from..to], Style), 34), 4, Colours.White.At(0.28f));
    }
}
