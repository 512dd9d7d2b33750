using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv;

public sealed partial class kq_SceneLoader
{
    const float TimeBetweenTips = 0.75f, LongestFrame = 0.05f;

    /// <summary>What is left behind has long been drawn: a slow machine needn't wait for many steps of it.</summary>
    const float LongestWhenLeaving = 0.125f;

    static int lastTip = -1;

    bool isTipFadeOut, canSkipWithKey;

    public SceneSkipType SkipType { get; init; } = SceneSkipType.Button;
    public float SceneSmoothLoad { get; init; } = 3;

    /// <summary>Per second, as all fading speeds.</summary>
    public float FadeInSpeed { get; init; } = 4;
    public float FadeOutSpeed { get; init; } = 2;
    public bool useTimeScale { get; init; }
    public bool useBackgrounds { get; init; } = true;
    public bool ShowDescription { get; init; } = true;
    public float TimePerBackground { get; init; } = 5;
    public float FadeBackgroundSpeed { get; init; } = 2;
    public float TimeBetweenBackground { get; init; } = 0.5f;
    public bool RandomTips { get; init; }
    public float TimePerTip { get; init; } = 5;
    public float FadeTipsSpeed { get; init; } = 2;
    public bool FadeLoadingBarOnFinish { get; init; }

    /// <summary>Degrees per second.</summary>
    public float LoadingCircleSpeed { get; init; } = 300;
    public string LoadingTextFormat { get; init; } = "{0}";
    public float AudioVolume { get; private set; } = 1;
    public float FadeAudioSpeed { get; init; } = 0.5f;
    public float FinishSoundVolume { get; init; } = 0.5f;
    public Clip? FinishSound { get; init; }
    public Clip? BackgroundAudio { get; init; }

    public Label? SceneNameText { get => field.Live(); init; }
    public Label? DescriptionText { get => field.Live(); init; }
    public Label? ProgressText { get => field.Live(); init; }
    public Label? TipText { get => field.Live(); init; }
    public Widget? BackgroundImage { get => field.Live(); init; }
    public ImageBox? FilledImage { get => field.Live(); init; }

    /// <summary>Draws lerpValue.</summary>
    public Widget? LoadBarSlider { get => field.Live(); init; }
    public Widget? RootUI { get => field.Live(); init; }
    public Widget? ContinueUI { get => field.Live(); init; }
    public Widget? FlashImage { get => field.Live(); init; }
    public Widget? SkipKeyText { get => field.Live(); init; }
    public Spinner? LoadingCircle { get => field.Live(); init; }
    public Widget? FadeImageCanvas { get => field.Live(); init; }

    /// <summary>Whether it belongs to the scene between two others, which goes on with the picture that one sees already.</summary>
    public bool IsBetween { get; init; }

    public int CurrentTip { get; private set; }
    public int CurrentBackground { get; private set; }

    SoundSource? Source { get => field.Live(); set; }

    float FrameTime => useTimeScale ? Clock.Delta : Clock.RealDelta;

    SceneSkipType EffectiveSkip =>
        CurrentLoadLevel is { SkipType: not SceneSkipType.None } level ? level.SkipType : SkipType != SceneSkipType.None
            ? SkipType : SceneSkipType.AnyKey;

    void SetUp()
    {
        AudioVolume = Volumes.Music;
        Source = Object.Add(new SoundSource { Clip = BackgroundAudio, Loops = true, Volume = 0, InSpace = false, Bus = Sound.Mixer.Music });
        foreach (var part in new[] { RootUI, ContinueUI, FlashImage, SkipKeyText }) part?.Object.CloseIfOpen();
        if (FilledImage is { } filled) (filled.Fill, filled.Amount) = (filled.Fill == Fill.None ? Fill.Across : filled.Fill, 0);
        if (IsBetween && nextSceneName != "" && Manager?.GetSceneInfo(nextSceneName) is { } goal) Caption(goal);
        if (FadeImageCanvas is not { } cover) return;
        cover.Opacity = 1;
        Run(Reveal(cover));
    }

    void SetupUI(kq_SceneLoaderInfo info)
    {
        Caption(info);
        if (useBackgrounds && info.Backgrounds.Count > 1) Run(BackgroundTransition(info.Backgrounds.Count));
        if (Manager is { HasTips: true } && TipText is not null)
        {
            // The loading scene goes on with the tip that one is reading; each way begins with another one.
            if (!IsBetween) ShowTip(NextTip());
            Run(TipsLoop);
        }
        Source?.Play();
        Run(FadeAudio(true));
    }

    void Caption(kq_SceneLoaderInfo info)
    {
        RootUI?.Object.Active = true;
        RootUI?.Opacity = IsBetween ? 1 : 0;
        // The scene between two others has no name of its own.
        if (info.DisplayName == "" && Manager?.GetSceneInfo(nextSceneName) is { } goal) info = goal;
        SceneNameText?.Text = info.Title;
        DescriptionText?.Text = ShowDescription ? info.Description : "";
        ShowProgress(0);
        if (IsBetween && Manager is { HasTips: true } && TipText is not null) ShowTip(Math.Max(0, lastTip));
    }

    protected override void OnFrame()
    {
        if (async is null) return;
        UpdateUI(async);
        if (LoadingCircle is { } circle) circle.Angle += FrameTime * LoadingCircleSpeed;
        if (canSkipWithKey && Hand.Struck) LoadNextScene();
    }

    void UpdateUI(SceneLoad load)
    {
        if (CurrentLoadLevel!.LoadingType == LoadingType.Async)
        {
            float target = load.Progress + (EffectiveSkip == SceneSkipType.InstantComplete ? 0 : 0.1f);
            lerpValue += (target - lerpValue) * Math.Clamp(FrameTime * SceneSmoothLoad, 0, 1);
        }
        if (!FinishLoad && (lerpValue > 0.99f || load.Done)) OnFinish();
        ShowProgress(lerpValue);
    }

    void ShowProgress(float part)
    {
        lerpValue = part;
        FilledImage?.Amount = part;
        ProgressText?.Text = string.Format(LoadingTextFormat, MathF.Round(part * 100));
    }

    void OnFinish()
    {
        Log.Info("Scene Loading Finished");
        FinishLoad = true;
        FlashImage?.Object.Active = true;
        if (EffectiveSkip == SceneSkipType.Button) ContinueUI?.Object.Active = true;
        if (EffectiveSkip == SceneSkipType.AnyKey)
        {
            canSkipWithKey = true;
            SkipKeyText?.Object.Active = true;
        }
        Source?.PlayOnce(FinishSound, FinishSoundVolume);
        Run(FadeOutCanvas(LoadingCircle, 0.5f));
        if (FadeLoadingBarOnFinish) Run(FadeOutCanvas(LoadBarSlider, 1));
    }

    async Routine BackgroundTransition(int count)
    {
        while (true)
        {
            await Fade(BackgroundImage, 1, FadeBackgroundSpeed * 0.8f);
            await Wait.Seconds(TimePerBackground);
            await Fade(BackgroundImage, 0, FadeBackgroundSpeed);
            CurrentBackground = (CurrentBackground + 1) % count;
            await Wait.Seconds(TimeBetweenBackground);
        }
    }

    async Routine TipsLoop()
    {
        await Wait.Seconds(TimePerTip);
        while (true)
        {
            isTipFadeOut = !isTipFadeOut;
            await Fade(TipText, isTipFadeOut ? 0 : 1, FadeTipsSpeed);
            if (isTipFadeOut) ShowTip(NextTip());
            await Wait.Seconds(isTipFadeOut ? TimeBetweenTips : TimePerTip);
        }
    }

    int NextTip()
    {
        int count = Manager!.TipsList.Count;
        if (lastTip < 0) return Random.Shared.Next(count);
        // One draw among the others: never the same tip twice.
        return RandomTips && count > 1 ? (lastTip + Random.Shared.Next(1, count)) % count : (lastTip + 1) % count;
    }

    void ShowTip(int index)
    {
        CurrentTip = lastTip = index;
        TipText?.Text = Manager!.TipsList[index];
    }

    async Routine FadeAudio(bool fadeIn)
    {
        if (BackgroundAudio is null) return;
        while (Source is { } source && source.Volume != (fadeIn ? AudioVolume : 0))
        {
            source.Volume = fadeIn ? MathF.Min(AudioVolume, source.Volume + FrameTime * FadeAudioSpeed)
                : MathF.Max(0, source.Volume - FrameTime * FadeAudioSpeed * 3);
            await Wait.Frame;
        }
    }

    /// <summary>A map is seen when its mode is there.</summary>
    async Routine Reveal(Widget cover)
    {
        await Wait.Frame;
        var mode = DriverMovementReferenceSystem.Instance?.loadAdditive;
        while (mode.Live()?.loadingCanvas is { Active: true }) await Wait.Frame;
        await Fade(cover, 0, FadeOutSpeed);
        if (!FinishLoad) cover.Object.Active = false;
    }

    async Routine FadeOutCanvas(Widget? group, float delay)
    {
        await Wait.Seconds(delay);
        await Fade(group, 0, FadeOutSpeed);
    }

    async Routine Fade(Widget? widget, float target, float speed, float longest = LongestFrame)
    {
        while (widget.Live() is { } part && part.Opacity != target)
        {
            // The first frames of a scene take long and must not swallow it.
            float step = MathF.Min(FrameTime, longest) * speed;
            part.Opacity = target > part.Opacity ? MathF.Min(target, part.Opacity + step) : MathF.Max(target, part.Opacity - step);
            await Wait.Frame;
        }
    }
}
