using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Urgent news go before all others, and the one that is shown makes room for them.</summary>
public enum NewsRank { Usual, Urgent }

/// <summary>Short news at the upper edge. Each stays its time, the next one waits; the same again is only counted.</summary>
public sealed class Toasts : Widget
{
    const float Seconds = 3, Looks = 0.3f;

    sealed class News(Phrase title, Phrase text, NewsRank rank, Func<Widget, Card> build)
    {
        Phrase Title => title;
        Phrase Text => text;
        public NewsRank Rank => rank;
        public int Times { get; set; } = 1;
        public float Left { get; set; } = Seconds;

        public bool Says(News other) => Title.Equals(other.Title) && Text.Equals(other.Text);

        public Card Build() => build(Live(() => Times, times => times > 1 ? Chip($"{times} x", Colours.Text) : Gap()));
    }

    readonly List<News> waiting = [];
    News? shown;

    /// <summary>How far beside the middle it appears: something else may stand in the upper left.</summary>
    public float Aside
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Toasted is { } card && Beside is var place && card.Anchor != place) card.Anchor = place;
        }
    }

    public bool IsBusy => shown is not null;

    /// <summary>Where news appear: below what a mode shows at the upper edge, and below each headline that they would hide.</summary>
    public static float Above
    {
        get
        {
            const float Half = 330, High = 100, Lowest = 0.4f;
            float first = Scenes.Find<SprintPanel>() is null ? 110 : 230, free = first, middle = Canvas.Window.X / 2;
            foreach (var line in Scenes.FindAll<Label>().Where(label => label.IsHeadline).Select(label => label.InWindow()).OrderBy(line => line.Y))
                if (line.Right > middle - Half && line.X < middle + Half && line.Y < free + High && line.Bottom > free) free = line.Bottom + Space.S;
            return free < Canvas.Window.Y * Lowest ? free : first;
        }
    }

    Anchor Beside => Anchor.At(0.5f, 0) with { Offset = new(Aside, Above) };

    public void Show(Icon icon, Phrase title, Phrase text, Color? colour = null, NewsRank rank = NewsRank.Usual) =>
        Show(new(title, text, rank, times => Toast(icon, title, text, colour, times)));

    /// <summary>Something that the player has worked for: its picture, and a bar that fills up to the part that he has.</summary>
    public void Show(Artwork? picture, Phrase title, Phrase text, float part, NewsRank rank = NewsRank.Usual) =>
        Show(new(title, text, rank, _ => Toast(picture, title, text, part)));

    void Show(News news)
    {
        if ((shown?.Says(news) == true ? shown : waiting.Find(news.Says)) is { } same)
        {
            same.Times++;
            same.Left = Seconds;
            return;
        }
        int before = waiting.FindIndex(other => other.Rank < news.Rank);
        waiting.Insert(before < 0 ? waiting.Count : before, news);
        if (shown?.Rank < news.Rank) shown.Left = 0;
    }

    Card? Toasted { get => field.Live(); set; }

    protected override void OnDisabled()
    {
        shown = null;
        Toasted?.Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (shown is not null || waiting.Count == 0 || AchievementNews.IsInView) return;
        shown = waiting[0];
        waiting.RemoveAt(0);
        Run(Pass(shown));
    }

    async Routine Pass(News news)
    {
        var opening = new Opening { From = new(0, -60), FromZoom = 0.94f };
        Toasted = Object.Put(news.Build().With(opening).Anchored(Beside));
        for (float look = Looks; news.Left > 0; news.Left -= Clock.RealDelta, look -= Clock.RealDelta)
        {
            await Wait.Frame;
            if (look > 0) continue;
            // Another page may have opened below.
            look = Looks;
            if (Toasted is { } card && Beside is var place && card.Anchor != place) card.Anchor = place;
        }
        opening.Close();
        await Wait.RealSeconds(opening.Duration + 0.1f);
        Toasted?.Object.Destroy();
        shown = null;
    }
}
