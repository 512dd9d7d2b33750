using Quarv.Engine;

namespace Quarv;

/// <summary>What the cards of the modes do.</summary>
public sealed class ModeButtonUI : Component
{
    public const string LastMode = "CurrentMode";

    /// <summary>It is chosen again at the next start.</summary>
    public void ChangeMode(int mode)
    {
        if (Rooms.Inside) Rooms.Leave();
        ModeSwitcher.Instance?.SwitchMode((PlayMode)mode);
        Prefstore.SetInt(LastMode, mode);
    }
}
