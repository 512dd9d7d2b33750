using Quarv.Engine;

namespace Quarv;

/// <summary>Snow over a map: on its ground, in its air and under its wheels.</summary>
public sealed class WinterSeasonController : SingletonBehaviour<WinterSeasonController>
{
    const float Wetness = 0.75f;

    /// <summary>The player has switched snow or wet roads.</summary>
    public static Signal SnowUpdateEvent = new();

    /// <summary>Snow lies there in every month, whatever the player has switched.</summary>
    public bool IsWhiteAllYear { get; init; }

    /// <summary>The flakes round the eye.</summary>
    public SceneObject? snowParticle { get => field.Live(); set; }

    public bool Lies { get; private set; }

    /// <summary>Where it does in winter. Whoever learns to drive sees his lanes.</summary>
    public static bool FallsNow => Season.IsWinter && LevelLoader.SnowOn && ModeManager.type != ModeType.Tutorial;

    /// <summary>Levels, races, drifts and chases were measured on dry roads, and keep their hold.</summary>
    public bool IsSlippery { get; private set; }

    protected override void OnFrame() => IsSlippery = Lies && ModeManager.type is ModeType.OfflineFree or ModeType.Online && !ThisPlayer.IsMeasured;

    protected override void OnCreated()
    {
        base.OnCreated();
        SnowUpdateEvent += UpdateStatus;
        UpdateStatus();
    }

    protected override void OnDestroyed()
    {
        SnowUpdateEvent -= UpdateStatus;
        base.OnDestroyed();
    }

    public void UpdateStatus()
    {
        bool falls = FallsNow || IsWhiteAllYear && LevelLoader.SnowOn;
        Lies = IsWhiteAllYear || falls;
        snowParticle?.Active = falls;
        (WorldPicture.Snow, WetRoads.Slush) = (Lies ? 1 : 0, falls && LevelLoader.WetOn ? Wetness : 0);
    }

    /// <summary>What a wheel meets: snow covers every ground, but not the things that stand on it.</summary>
    public static GroundKind Cover(Surface surface) =>
        surface is GroundKind && Instance is { Lies: true } ? GroundKind.Snow : GroundKind.Of(surface);
}
