using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Dresses a place for Halloween, as soon as the game server has told that it is time.</summary>
public sealed class HalloweenObjects : Component
{
    /// <summary>What is put there.</summary>
    public required string Props { get; init; }

    bool dressed;

    public static bool IsOn => ExternalDatabase.Instance.infosFromServer.GetValueOrDefault("HalloweenStatus") == "1";

    protected override void OnCreated()
    {
        PlayerManager.UserDataReceived += Dress;
        Dress();
    }

    protected override void OnDestroyed() => PlayerManager.UserDataReceived -= Dress;

    void Dress()
    {
        if (dressed || !IsOn) return;
        dressed = true;
        Assets.Load<Template>(Props)?.Create(Object);
    }
}
