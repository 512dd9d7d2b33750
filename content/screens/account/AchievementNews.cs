using Quarv.Engine;
using Quarv.Objects;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Achievements and missions that were just reached slide in at the upper edge, over whatever is shown: also over the end of a level.</summary>
sealed class AchievementNews : Component
{
    const float Stays = 4, Between = 0.4f;

    readonly Queue<Func<Shine, Widget>> waiting = new();

    bool isShowing;

    static Canvas? Shown { get => field.Live(); set; }

    /// <summary>Other news wait until it has gone.</summary>
    public static bool IsInView => Shown is not null;

    protected override void OnEnabled()
    {
        AchievementManager.AchievementCompleted += Tell;
        GameMissionManager.Reached += Tell;
    }

    protected override void OnDisabled()
    {
        AchievementManager.AchievementCompleted -= Tell;
        GameMissionManager.Reached -= Tell;
    }

    void Tell(Achievement earned) => Tell(shine => Build(earned.Image, "Achieved", earned.Title, Small(earned.Description), shine));

    void Tell(MissionInfo reached) => Tell(shine => Build(reached.Picture, "Mission reached", reached.missionText,
        Row(Space.M, new Bar(() => 1, Colours.White, 8).Grow(), Kit.Gold(reached.rewardCount, 24)), shine));

    void Tell(Func<Shine, Widget> news)
    {
        waiting.Enqueue(news);
        if (!isShowing) Run(Show);
    }

    /// <summary>One after the other, and none where nobody would see it.</summary>
    async Routine Show()
    {
        isShowing = true;
        while (waiting.Count > 0)
        {
            while (!MaySee) await Wait.Frame;
            var opening = new Opening { From = new(0, -90), FromZoom = 0.92f, Duration = 0.45f };
            var shine = new Shine { Width = 0.3f };
            Shown = Object.Put(new Canvas(Depth.Notice, waiting.Dequeue()(shine).With(opening)
                .Anchored(Anchor.At(0.5f, 0) with { Offset = new(0, Toasts.Above) })));
            Sound.Play(Assets.Load<Clip>("Sounds/menu/earned"));
            for (float since = 0; since < Stays; since += Clock.RealDelta)
            {
                shine.Time = (since - 0.5f) / 0.9f;
                await Wait.Frame;
            }
            opening.Close();
            await Wait.RealSeconds(opening.Duration + Between);
            Shown?.Object.Destroy();
        }
        isShowing = false;
    }

    static bool MaySee => !MainMenu.Celebrates && !AdInterstitialManager.IsOnTheWay && AdnexoManager.instance is not ({ isAdReady: false } or { adInterstitialManager.adIsShowing: true })
        && Scenes.Find<Toasts>() is not { IsBusy: true };

    static Widget Build(Artwork? picture, Phrase kind, Phrase title, Widget more, Shine shine) =>
        Overlay(Card(Panes.Float, Space.L, Space.M, Row(Space.L,
        new ImageBox(picture, 104, 104), Column(2, Tag(kind, Colours.Gold), Heading(title), more), Gap(Space.S))), shine).Named("Achieved");
}
