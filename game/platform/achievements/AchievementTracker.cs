using Quarv.Engine;
using Quarv.Objects;

namespace Quarv;

/// <summary>Whether it counts when a level is won, or as long as it is switched on.</summary>
public enum TrackMethod { EveryChapter, WhileOpen }

/// <summary>Watches in a level whether the player earns an achievement.</summary>
public abstract class AchievementTracker : Component
{
    public required string AchevementName { get; init; }
    public TrackMethod Method { get; init; }
    public float IncreaseProgressWhenPassed { get; init; } = 100;

    /// <summary>Passed by not failing; otherwise by being completed.</summary>
    public bool IsFailable { get; init; } = true;

    public bool IsTracking { get; private set; }
    public bool isCompleted { get; private set; }
    public bool isFailed { get; private set; }
    public bool IsCompleted => IsFailable ? !isFailed : isCompleted;

    public Achievement? LinkedAchievement => AchievementManager.Instance.Find(AchevementName);

    public void Failed()
    {
        if (!isFailed) Log.Info(" Achievement Failed " + AchevementName);
        isFailed = true;
        Stop();
    }

    public void Completed()
    {
        isCompleted = true;
        Stop();
    }

    void Stop() => IsTracking = Enabled = false;

    /// <summary>Another level, perhaps in the same scene.</summary>
    internal void Begin()
    {
        isCompleted = isFailed = false;
        if (Method == TrackMethod.EveryChapter) Enabled = true;
    }

    /// <summary>The level is won.</summary>
    internal void Pay()
    {
        if (LinkedAchievement is not { } earned) return;
        if (Method == TrackMethod.EveryChapter && IsCompleted) AchievementManager.Instance.AddValue(earned, IncreaseProgressWhenPassed);
        Stop();
        if (earned.IsCompleted) Destroy();
    }

    protected override void OnEnabled()
    {
        if (LinkedAchievement is { IsCompleted: false }) IsTracking = true;
        else Destroy();
    }

    protected override void OnStarted() => AchievementManager.Instance.Trackers.Add(this);
    protected override void OnDestroyed() => AchievementManager.Instance.Trackers.Remove(this);
}

/// <summary>To end a level without having touched anything.</summary>
public sealed class AchTracker_CarpmadanBitir : AchievementTracker
{
    public static AchTracker_CarpmadanBitir? Instance { get => field.Live(); private set; }

    protected override void OnCreated() => Instance ??= this;
}

/// <summary>To end it without ever having been faster.</summary>
public sealed class AchTracker_Under30km : AchievementTracker
{
    const float Most = 30;

    protected override void OnFrame()
    {
        if (VHC_SceneManager.Instance?.activePlayerVehicle is { speed: > Most }) Failed();
    }
}
