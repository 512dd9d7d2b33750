using Quarv.Engine;

namespace Quarv;

/// <summary>Buttons and events of a screen that write a setting, and the note about what the game keeps.</summary>
public sealed class SetDatabaseValue : Component
{
    public string PrefsKey { get; init; } = "";

    public SceneObject? privacyPanel { get => field.Live(); set; }

    /// <summary>Shows the note until the player has read it.</summary>
    public void CheckPrivacy() => privacyPanel?.Active = !Database.Instance.IsPrivacyPolicyAccepted;

    public void SetPrivacy()
    {
        Database.Instance.IsPrivacyPolicyAccepted = true;
        Database.Instance.Save(false);
        CheckPrivacy();
    }

    public void SetInt(int v) => Prefstore.SetInt(PrefsKey, v);
    public void SetFloat(float v) => Prefstore.SetFloat(PrefsKey, v);
    public void SetString(string v) => Prefstore.SetString(PrefsKey, v);

    protected override void OnStarted() => CheckPrivacy();
}

/// <summary>Opens a scene as soon as it is there.</summary>
public sealed class AutoSceneLoader : Component
{
    public required string Scene { get; init; }
    public LoadMode Mode { get; init; }

    protected override void OnStarted() => Scenes.Load(Scene, Mode);
}

/// <summary>Opens the page of the achievements.</summary>
public sealed class AchievementButton : Component
{
    public void OpenAchievements() => AchievementManager.Instance.ShowAchievementsPage();
}

/// <summary>For a button that signs in again. The name in the top bar is that of the save, also without the server.</summary>
public sealed class ServisUI : Component
{
    public void GirisYap() => ServisKontrol.Instance?.GirisYap();
}
