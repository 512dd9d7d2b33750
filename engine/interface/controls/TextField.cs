using Raylib_cs;

namespace Quarv.Engine;

/// <summary>One line or several to write in. While it has the focus it gets every key.</summary>
public sealed partial class TextField : Widget, ITranslated
{
    public Signal<string> Changed = new();
    /// <summary>Return was pressed.</summary>
    public Signal<string> Submitted = new();
    public Signal Left = new();
    /// <summary>Any key, before it does what it does in the line.</summary>
    public Signal<KeyboardKey> Struck = new();

    readonly Icon icon;
    readonly string said;
    string hint;
    readonly Pointer pointer = new() { TakesDrags = true };
    int caret, anchor;
    double blink;
    bool had;

    public TextField(Icon icon, string hint, string text = "")
    {
        (this.icon, said, this.hint, Text) = (icon, hint, Words.Say(hint), text);
        caret = anchor = text.Length;
        Accompany(pointer);
        pointer.Down += touch => caret = anchor = At(touch.At);
        pointer.Dragged += touch => caret = At(touch.At);
    }

    public string Text { get; private set; }
    public int Limit { get; set; } = 64;

    /// <summary>Lines in view. With more than one, Return begins a new line, and long ones go on in the next.</summary>
    public int Lines { get; init; } = 1;
    public bool IsFocused => Focus.Current == this;

    (int From, int To) Marked => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    /// <summary>Setting text from code tells the listeners, too; text that is the same tells nobody.</summary>
    public void Set(string text)
    {
        if (text.Length > Limit) text = text[..Limit];
        (caret, anchor) = (Math.Min(caret, text.Length), Math.Min(anchor, text.Length));
        if (text == Text) return;
        Text = text;
        Wrap();
        Changed.Raise(text);
    }

    void ITranslated.Translate() => hint = Words.Say(said);

    public override bool TakesFocus => true;

    protected internal override void OnTyped(string text)
    {
        blink = Clock.RealTime;
        var (from, to) = Marked;
        text = new([.. text.Where(letter => !char.IsControl(letter) || letter == '\n' && Lines > 1)]);
        text = text[..Math.Clamp(Limit - Text.Length + to - from, 0, text.Length)];
        string written = Text[..from] + text + Text[to..];
        caret = anchor = from + text.Length;
        Set(written);
    }

    protected internal override bool OnKey(KeyPress key)
    {
        blink = Clock.RealTime;
        Struck.Raise(key.Key);
        switch (key.Key)
        {
            case KeyboardKey.Tab: return false;
            case KeyboardKey.Escape: Focus.Set(null, byKeys: false); break;
            case KeyboardKey.Enter or KeyboardKey.KpEnter when Lines > 1: OnTyped("\n"); break;
            case KeyboardKey.Up when Lines > 1: Climb(-1, key.Shift); break;
            case KeyboardKey.Down when Lines > 1: Climb(1, key.Shift); break;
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

    void Climb(int by, bool marks)
    {
        int row = RowOf(caret) + by;
        Walk(row < 0 ? 0 : row >= rows.Count ? Text.Length : At(row, PlaceOf(caret) + 6), marks);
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
}
