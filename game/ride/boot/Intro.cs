using Quarv.Engine;

namespace Quarv;

/// <summary>The first thing that runs: it hands over to the loading screen at once, which cuts the clip.</summary>
public sealed class Intro : Component
{
    public static bool AlreadyWatched { get; private set; }

    /// <summary>The first scene after it.</summary>
    public static string Next { get; set; } = Constants.Menu;

    public Signal IntroFinished = new();

    public Film? videoPlayer { get => field.Live(); init; }

    /// <summary>Covers the clip until it runs.</summary>
    public SceneObject? blackImage { get => field.Live(); init; }
    public float imageCloseTime { get; init; } = 1;

    public void Play() => PlayStreamingClip("intro_quarv_1_4", false);

    public void PlayStreamingClip(string videoFile, bool looping)
    {
        Log.Info("Playing " + videoFile);
        videoPlayer?.Looping = looping;
        Run(PlayVideo);
    }

    protected override void OnCreated()
    {
        Prefstore.DeleteKey("KelvoGraphicsQuality");
        Log.Least = LogLevel.Info;
        if (videoPlayer is not null) Run(PlayVideo);
        GC.Collect();
        Bitti();
        SceneSaves.Watch();
    }

    async Routine PlayVideo()
    {
        if (videoPlayer is not { } clip) return;
        clip.Play();
        while (clip.Playing)
        {
            if (clip.Time > imageCloseTime) blackImage?.CloseIfOpen();
            await Wait.Frame;
        }
        Bitti();
    }

    void Bitti()
    {
        Log.Info("bitti");
        AlreadyWatched = true;
        IntroFinished.Raise();
        kq_SceneLoaderUtils.GetLoader?.LoadLevel(Constants.LoadingSc, false, Next, false, true);
    }
}
