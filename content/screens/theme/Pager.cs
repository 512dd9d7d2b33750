using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Pages of one size side by side. One drags them, clicks a dot, or waits for them to move on.</summary>
sealed class Pager : Widget
{
    const float Dot = 10;

    readonly ScrollView strip;
    readonly int count;
    readonly float wide, every;
    float waits;
    int? opens;

    /// <param name="every">Seconds after which the next one comes; 0 for pages that are read.</param>
    /// <param name="edge">At both sides of each page.</param>
    public Pager(float wide, float high, float every, Widget[] pages, float edge = 8)
    {
        (this.wide, this.every, count) = (wide, every, pages.Length);
        strip = new(true, Row(0, [.. pages.Select(page => new Overlay(edge, 0, page).Sized(wide, high))])) { Snap = wide, HasBar = false };
        Contains(Column(Space.S, strip.Sized(wide, high), count < 2 ? Gap() : Row(Space.S, [Rest(), .. Enumerable.Range(0, count).Select(Mark), Rest()])));
    }

    public int Index => count == 0 ? 0 : Math.Clamp((int)MathF.Round(strip.Offset / wide), 0, count - 1);

    public bool IsFirst => Index == 0;
    public bool IsLast => Index >= count - 1;

    public void Show(int page)
    {
        waits = 0;
        if (count > 0) strip.MoveTo(wide * ((page + count) % count));
    }

    /// <summary>Shown anew, it begins with this one.</summary>
    public void Open(int page) => opens = page;

    public void Next() => Show(Index + 1);
    public void Prev() => Show(Index - 1);

    protected override void OnFrame()
    {
        // Only then is it known how long the strip is.
        if (opens is { } first && strip.Box.W > 0)
        {
            strip.Jump(wide * first);
            opens = null;
        }
        if (every == 0 || count < 2) return;
        // Whoever looks at one closely keeps it.
        waits = Hand.IsOnWidget && InWindow().Holds(Hand.At) ? 0 : waits + Clock.RealDelta;
        if (waits >= every) Next();
    }

    Widget Mark(int page) => new Button(new Pane(Colours.White) { Corner = Corner.Round }, 0, 0, Gap()).Sized(Dot, Dot).Named($"Page{page}")
        .Always(dot => dot.Opacity = Index == page ? 1 : 0.35f).Does(() => Show(page));
}
