using Quarv.Engine;

namespace Quarv;

/// <summary>Something that is only seen where the machine has time for it.</summary>
public abstract class QualityEffect : Component
{
    const int Fine = 4;

    bool? isOn;

    public static bool Ultra => LevelLoader.Instance?.ultraMode ?? false;

    /// <summary>The quality that is drawn.</summary>
    public static int Index => WorldPicture.Quality;

    protected abstract void EnableEffect();
    protected abstract void DisableEffect();

    protected override void OnFrame()
    {
        bool fits = Index >= Fine && !WorldPicture.IsPlain;
        if (fits == isOn) return;
        isOn = fits;
        if (fits) EnableEffect();
        else DisableEffect();
    }
}
