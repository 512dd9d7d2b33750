using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Urgent news go before all others, and the one that is shown makes room for them. Late ones wait until the player has time.</summary>
public enum NewsRank { Late, Usual, Urgent }

/// <summary>
/// Short news, one at a time. Each stays its time, the next one waits; the same again is only counted.
/// Over the road they take a free place near the upper middle, in the menu a line of its bar; below a question they wait.
/// </summary>
public sealed class Toasts : Widget
{
    const float Seconds = 3, Looks = 0.3f, LineHeight = 60;

    /// <summary>What a line needs beside its words.</summary>
    const float Around = 100;

    sealed class News(Phrase title, Phrase text, NewsRank rank, Func<float, Widget> sign, float? part, Func<bool>? isSeen = null)
    {
        Phrase Title => title;
        Phrase Text => text;
        public NewsRank Rank => rank;
        public bool IsSeen => isSeen?.Invoke() == true;
        public int Times { get; set; } = 1;
        public float Left { get; set; } = Seconds;

        public bool Says(News other) => Title.Equals(other.Title) && Text.Equals(other.Text);

        Widget Counted => Live(() => Times, times => times > 1 ? Kit.Chip($"{times + " x"}", Colours.Text) : Gap());

        public Card Build() => Kit.Toast(sign(66), part is { } reached
            ? Column(2, Strong(title), Small(text, Colours.Text), Gap(4), new Bar(() => reached, Colours.White, 7)) : Column(2, Strong(title), Small(text)), Counted);

        /// <summary>Room for its sign and the longer half.</summary>
        public float Least { get; } = Around + MathF.Max(Strong(title).Wants(default).X, Small(text).Wants(default).X);

        /// <summary>Where the line has no room for both, what it is about goes first, and the rest follows.</summary>
        public Card Line(Func<float> room)
        {
            float needs = Around + Space.S + Strong(title).Wants(default).X + Small(text).Wants(default).X;
            bool isShort = false;
            int Half()
            {
                bool wasShort = isShort;
                isShort = room() < needs;
                // The bar changes with the page below it, and each half needs its time.
                if (isShort && !wasShort) Left = MathF.Min(Left + Seconds, 2 * Seconds);
                return !isShort ? 0 : Left > Seconds ? 1 : 2;
            }
            return Card(Panes.Pill, Space.M, 0, Row(Space.S, sign(36),
                Live(Half, half => half switch
                {
                    1 => Strong(title),
                    2 => Small(text, Colours.Text),
                    _ => Row(Space.S, Strong(title), Small(text)),
                }), Counted)).High(LineHeight);
        }
    }

    readonly List<News> waiting = [];
    News? shown;
    MenuPage? page { get => field.Live(); set; }

    /// <summary>Stands in the bar of the menu, between the title of the page and the money.</summary>
    public bool IsLine { get; init; }

    /// <summary>Something else has its place.</summary>
    public bool IsHeld { get; set; }

    public bool IsBusy => shown is not null;

    /// <summary>What stands before the line makes room for it meanwhile.</summary>
    public bool IsCramped { get; private set; }

    /// <summary>Something lies over its place.</summary>
    bool IsCovered => IsHeld || (IsLine ? MainMenu.Celebrates || Cover.AllOpen.Any(cover => cover is not MenuPage) : Cover.IsAnyOpen);

    /// <summary>He writes nothing, nothing is asked of him, and he isn't busy with what has a result.</summary>
    public bool FindsTime => shown is null && !IsCovered && Focus.Current is not TextField && (IsLine || ThisPlayer.IsFree && !RideMode.Now.IsMatch);

    /// <param name="isSeen">Whether he looks at what it is about: then nobody has to tell him.</param>
    public void Show(Icon icon, Phrase title, Phrase text, Color? colour = null, NewsRank rank = NewsRank.Usual, Func<bool>? isSeen = null) =>
        Show(new(title, text, rank, side => Kit.Sign(icon, side, colour ?? Colours.Accent), null, isSeen));

    /// <summary>Something that the player has worked for: its picture, and a bar that fills up to the part that he has.</summary>
    public void Show(Artwork? picture, Phrase title, Phrase text, float part, NewsRank rank = NewsRank.Usual) =>
        Show(new(title, text, rank, side => new ImageBox(picture, side, side), part));

    void Show(News news)
    {
        if ((shown?.Says(news) == true ? shown : waiting.Find(news.Says)) is { } same)
        {
            same.Times++;
            same.Left = MathF.Max(same.Left, Seconds);
            return;
        }
        int before = waiting.FindIndex(other => other.Rank < news.Rank);
        waiting.Insert(before < 0 ? waiting.Count : before, news);
        if (shown?.Rank < news.Rank) shown.Left = 0;
    }

    Card? Toasted { get => field.Live(); set; }

    protected override void OnDisabled()
    {
        (shown, IsCramped) = (null, false);
        Toasted?.Object.Destroy();
    }

    protected override void OnFrame()
    {
        Opacity = IsCovered ? 0 : 1;
        waiting.RemoveAll(news => news.IsSeen);
        if (shown is { IsSeen: true }) shown.Left = 0;
        // Each page has a title of its own length.
        if (page != MenuPage.Top) (page, IsCramped) = (MenuPage.Top, false);
        else IsCramped |= IsLine && shown?.Least > Box.W;
        if (shown is not null || waiting.Count == 0 || IsCovered || waiting[0].Rank == NewsRank.Late && !FindsTime) return;
        shown = waiting[0];
        waiting.RemoveAt(0);
        Run(Pass(shown));
    }

    async Routine Pass(News news)
    {
        var opening = new Opening { From = new(0, IsLine ? -20 : -60), FromZoom = 0.94f };
        var card = Toasted = Object.Put((IsLine ? news.Line(() => Box.W).Anchored(Anchor.At(1, 0.5f)) : news.Build()).With(opening));
        if (!IsLine) Settle(card);
        for (float look = Looks; news.Left > 0; look -= Clock.RealDelta)
        {
            await Wait.Frame;
            if (!IsCovered) news.Left -= Clock.RealDelta;
            if (look > 0 || IsLine) continue;
            // Something may have opened where it lies.
            look = Looks;
            Settle(card);
        }
        opening.Close();
        await Wait.RealSeconds(opening.Duration + 0.1f);
        Toasted?.Object.Destroy();
        (shown, IsCramped) = (null, false);
    }

    void Settle(Card card)
    {
        if (card.Anchor is null) Canvas.FitAll();
        Vector2? now = card.Anchor is null ? null : new(card.Box.X, card.Box.Y);
        var size = card.Wants(Canvas.Window);
        var place = FreePlace.Find(size, this, now) ?? now ?? new((Canvas.Window.X - size.X) / 2, Space.Edge);
        if (place != now) card.Anchor = Anchor.At(0, 0) with { Offset = place };
    }

    /// <summary>In the bar it takes what the others leave.</summary>
    protected override Vector2 Measure(Vector2 room) => IsLine ? new(0, LineHeight) : base.Measure(room);
}
