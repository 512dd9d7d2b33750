using Quarv.Engine;

namespace Quarv;

/// <summary>Something that is only seen where the machine has time for it.</summary>
public abstract class QualityEffect : Component
{
    public static bool Ultra => LevelLoader.Instance?.ultraMode ?? false;

    /// <summary>The quality that was applied last.</summary>
    public static int Index => LevelLoader.Instance?.indexForEffet ?? 0;

    protected virtual void EnableEffect() { }
    protected virtual void DisableEffect() { }
}
