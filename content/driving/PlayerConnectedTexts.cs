using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Says who has come into the shared street and who has left it, in the one line of all news, and lets one hear who speaks.</summary>
sealed class PlayerConnectedTexts : Component
{
    protected override void OnStarted()
    {
        var client = RoomSession.Instance.Client;
        client.PlayerEntered += player => Tell("comes", player.Name, "has joined the game");
        client.PlayerLeft += player => Tell("goes", player.Name, "has left the game");
        DriverMovementInfoSystem.instance?.PassengerChanged += rider =>
            Tell(rider.RidesWithPlayer ? "comes" : "goes", rider.playerName, rider.RidesWithPlayer ? "rides with you now" : "has got out of your car");
        Scenes.Find<ReturnToLobby>()?.Returning += () => Scenes.Find<Toasts>()?.Show(Icons.Friends, "One moment", "You are on your way back to the others");
        QVRealtimeChatManager.Instance?.Heard += () => Play("message");
    }

    void Tell(string sound, string name, Phrase what)
    {
        if (!Enabled) return;
        Scenes.Find<Toasts>()?.Show(Icons.Friends, $"{name}", what);
        Play(sound);
    }

    static void Play(string sound) => Sound.Play(Assets.Load<Clip>("Sounds/menu/" + sound));
}
