using Quarv.Engine;

namespace Quarv;

/// <summary>What the player's phone tells him, always as his save has it now, and what it opens.</summary>
public sealed class PhoneController : Component
{
    public string username => Save.Username;
    public string profileIcon => Save.CurrentIcon;
    public int expText => Save.Xp;
    public int levelText => OnlineLevelCounter.CalculateLevel(Save.Xp);
    public int cashCount => Save.Cash;
    public int goldCount => Save.Gold;

    /// <summary>In place of the main page.</summary>
    public bool walletPage { get; private set; }

    /// <summary>Radio and modes need a car.</summary>
    public bool RadioButton { get; private set; } = true;
    public bool ModeButton => RadioButton;

    static Database Save => Database.Instance;

    public void OpenWalletPage() => walletPage = true;
    public void OpenMainPage() => walletPage = false;

    /// <summary>The camera flies round the car or the player, whichever is out there.</summary>
    public void DroneButton() => Scenes.Find<PhotoModeController>()?.ChangeMode();

    public void OnCharacterActiveListener(bool isActive) => RadioButton = isActive;

    protected override void OnEnabled() => OpenMainPage();
    protected override void OnFrame() => OnCharacterActiveListener(!ThisPlayer.IsOut);
}

/// <summary>The thresholds stand once, in <see cref="PlayerLevel"/>.</summary>
public static class OnlineLevelCounter
{
    public static int CalculateLevel(int exp) => PlayerLevel.Instance?.CalculateLevel(exp) ?? 1;

    /// <summary>Missing for the next level, as calculated last.</summary>
    public static int requiredExp => PlayerLevel.Instance?.requiredExp ?? 0;

    public static void GiveXP(int count) => PlayerLevel.Instance?.GiveXP(count);
}
