using Quarv.Engine;

namespace Quarv;

/// <summary>Watches in a level whether the player earns an achievement.</summary>
public abstract class AchievementTracker : Component
{
    public bool isFailed { get; private set; }

    public void Failed()
    {
        isFailed = true;
        Enabled = false;
    }
}

/// <summary>To end a level without having touched anything.</summary>
public sealed class AchTracker_CarpmadanBitir : AchievementTracker
{
    public static AchTracker_CarpmadanBitir? Instance { get => field.Live(); private set; }

    protected override void OnCreated() => Instance ??= this;
}
