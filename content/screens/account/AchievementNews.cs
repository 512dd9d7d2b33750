using Quarv.Engine;
using Quarv.Objects;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What was just achieved slides in at the upper edge, over whatever is shown: also over the end of a level.</summary>
sealed class AchievementNews : Component
{
    const float Stays = 4, Between = 0.4f;

    readonly Queue<Achievement> waiting = new();
    bool isShowing;

    protected override void OnEnabled() => AchievementManager.AchievementCompleted += Tell;
    protected override void OnDisabled() => AchievementManager.AchievementCompleted -= Tell;

    void Tell(Achievement earned)
    {
        waiting.Enqueue(earned);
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
            var canvas = Object.Put(new Canvas(Depth.Notice, Build(waiting.Dequeue(), shine).With(opening).Anchored(Anchor.At(0.5f, 0) with { Offset = new(0, Toasts.Above) })));
            Sound.Play(Assets.Load<Clip>("Sounds/menu/earned"));
            for (float since = 0; since < Stays; since += Clock.RealDelta)
            {
                shine.Time = (since - 0.5f) / 0.9f;
                await Wait.Frame;
            }
            opening.Close();
            await Wait.RealSeconds(opening.Duration + Between);
            canvas.Object.Destroy();
        }
        isShowing = false;
    }

    static bool MaySee => !AdInterstitialManager.IsOnTheWay && AdnexoManager.instance is not ({ isAdReady: false } or { adInterstitialManager.adIsShowing: true })
        && Scenes.Find<Toasts>() is not { IsBusy: true };

    static Widget Build(Achievement earned, Shine shine) => Overlay(Card(Panes.Float, Space.L, Space.M, Row(Space.L,
        new ImageBox(earned.Image, 104, 104), Column(2, Tag("Achieved", Colours.Gold), Heading(earned.Title), Small(earned.Description)), Gap(Space.S))), shine).Named("Achieved");
}
