using Quarv.Engine;

namespace Quarv;

public enum InterstitialAdType { None, Menu, Level }

/// <summary>Counts levels and time in the menu for pictures. It shows none itself.</summary>
public sealed class InterstitialAdControl : Component
{
    const int ShowAdTotalLevel = 3;
    const float ShowAdTotalDuration = 600;

    int levels;

    public bool MenuInterstitialAdState { get; private set; } = true;
    public float MenuInterstitialAdTimer { get; private set; }

    public void LevelListener(string levelName)
    {
        if (++levels >= ShowAdTotalLevel) Log.Info($"[InterstitialAD] {levels} levels, {levelName} the last");
    }

    public void ResetAd(InterstitialAdType type)
    {
        if (type == InterstitialAdType.Level) levels = 0;
        if (type == InterstitialAdType.Menu) (MenuInterstitialAdState, MenuInterstitialAdTimer) = (true, 0);
    }

    protected override void OnFrame()
    {
        if (!MenuInterstitialAdState || Scenes.Active.Name != Constants.Menu || (MenuInterstitialAdTimer += Clock.Delta) <= ShowAdTotalDuration) return;
        MenuInterstitialAdState = false;
        Log.Info("[InterstitialAD] Enough time in the menu");
    }
}
