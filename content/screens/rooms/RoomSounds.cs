using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Lets one hear who comes, who goes, who speaks and when the ride begins, also while one looks at something else.</summary>
sealed class RoomSounds : Component
{
    protected override void OnStarted()
    {
        var client = RoomSession.Instance.Client;
        client.PlayerEntered += _ => Play("comes");
        client.PlayerLeft += _ => Play("goes");
        Scenes.Find<RLobbyChat>()?.Heard += () => Play("message");
        RStartGame.Instance?.Starting += () => Play("sets");
    }

    void Play(string name)
    {
        if (Enabled) Sound.Play(Assets.Load<Clip>("Sounds/menu/" + name));
    }
}
