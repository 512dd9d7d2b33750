using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>An amount that counts to its new value instead of jumping there.</summary>
public sealed class Counter(Func<long> amount, TextStyle style, Color colour) : Widget, ITranslated
{
    const float Seconds = 1.43f;

    long from, to = amount(), shown = amount();
    float since = Seconds;
    string text = Words.Number(amount());

    public Signal Began = new();

    /// <summary>1 while it rises, -1 while it falls.</summary>
    public int Way => Math.Sign(to - shown);

    /// <summary>Shown at least, the first ones as zeros.</summary>
    public int Digits { get; init; } = 1;

    /// <summary>Holds the number still, for example until a reward has flown in.</summary>
    public bool Waits { get; set; }

    void ITranslated.Translate()
    {
        text = Words.Number(shown).PadLeft(Digits, '0');
        Layout.Refit();
    }

    protected override Vector2 Measure(Vector2 room) => new(MathF.Ceiling(Fonts.Width(text, style)), MathF.Ceiling(style.Size * 1.22f));

    protected override void OnFrame()
    {
        long now = amount();
        if (now != to && !Waits)
        {
            (from, to, since) = (shown, now, 0);
            Began.Raise();
        }
        if (shown == to && text.Length >= Digits) return;
        since += Clock.RealDelta;
        shown = from + (long)((to - from) * Ease.Out(since / Seconds));
        int digits = text.Length;
        text = Words.Number(shown).PadLeft(Digits, '0');
        if (text.Length != digits) Layout.Refit();
    }

    protected override void Draw(Painter painter) => painter.Text(text, Box.X, Box.Centre.Y, style, colour);
}
