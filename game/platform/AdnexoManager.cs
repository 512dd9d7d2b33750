using Quarv.Engine;

namespace Quarv;

/// <summary>Videos that pay a reward. Without them nothing offers one.</summary>
public sealed class AdnexoManager : Component
{
    public static AdnexoManager? instance { get => field.Live(); private set; }

    public bool isAdReady { get; private set; }

    /// <param name="reward">Called when the video pays out.</param>
    public void ShowAdWithDelegate(Action reward) { }
}
