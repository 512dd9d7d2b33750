using Quarv.Engine;

namespace Quarv;

/// <summary>Plays how a chest opens, and hands over what lies in it when that has ended, or at once when the player leaves.</summary>
public sealed class PackVideoController : Component
{
    public required ChestTimer chest { get; init; }

    /// <summary>Seconds from the touch until the gift is there.</summary>
    public required float videoLength { get; init; }

    /// <summary>The chest without a film.</summary>
    public bool isFree { get; private set; }

    /// <summary>Seconds since it began; none while nothing opens.</summary>
    public float? Time { get; private set; }

    /// <summary>Whether it may open is asked before the film, not after it.</summary>
    public void AdsWatchPack()
    {
        if (AdnexoManager.instance is not { isAdReady: true } films || Time is not null || !chest.Promise(isFree: false)) return;
        isFree = false;
        films.ShowAdWithDelegate(Begin, chest.TakeBack);
    }

    public void VideoStart()
    {
        if (Time is not null || !chest.Promise(isFree: true)) return;
        isFree = true;
        Begin();
    }

    void Begin() => Time = 0;

    protected override void OnFrame()
    {
        if (Time is not { } time) return;
        Time = time + Clock.RealDelta;
        if (Time >= videoLength) VideoEnded();
    }

    public void VideoEnded()
    {
        if (Time is null) return;
        Time = null;
        if (isFree) chest.FreePackKullan();
        else chest.ReklamPackKullan();
    }

    protected override void OnDisabled() => VideoEnded();
}
