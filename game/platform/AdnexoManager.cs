using Quarv.Engine;

namespace Quarv;

/// <summary>Videos that pay a reward. Without them nothing offers one.</summary>
public sealed class AdnexoManager : Component
{
    public static AdnexoManager? instance { get => field.Live(); private set; }

    public bool isAdReady { get; private set; }

    /// <summary>A level has ended: after some of them comes an advert.</summary>
    public static void InterstitialControl() { }

    /// <param name="reward">Called when the video pays out.</param>
    public void ShowAdWithDelegate(Action reward) { }
}
