using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What stands between the menu and the other players: a moment of waiting, or a reason.</summary>
sealed class RoomNotices : Widget
{
    readonly Waiting waiting = new();
    readonly Notice unreachable = new("Unreachable", "Nobody answers", "The others cannot be reached now. Your city is there without them, too.",
        ActionButton("All right"));

    readonly Notice full = new("ServerFull", "Every place is taken", "More players are online than the game has places for. Try again in a few minutes.",
        ActionButton("All right"));

    readonly Notice signingIn = new("SigningIn", "One moment", "The game server is still looking for your account. Try again in a few seconds.",
        ActionButton("All right"));

    readonly Notice wrongKey = new("WrongKey", "The key doesn't fit", "The game server has another key. Ask whoever runs it, and start the game with that one.",
        ActionButton("All right"));

    public RoomNotices() => Contains(waiting, unreachable, full, signingIn, wrongKey);

    protected override void OnCreated()
    {
        Object.Add(new AuthenticationRoomnet
        {
            waitingPanel = waiting.Object, reconnectPanel = unreachable.Object, serverFullPanel = full.Object, loginPanel = signingIn.Object,
            wrongKeyPanel = wrongKey.Object,
        });
        RealtimeLobby.AsksPassword += AskPassword;
    }

    void AskPassword(string room, string said) => AskPassword(said, password => RealtimeJoinHandler.OnClick_JoinWithPassword(room, password));

    /// <summary>When a room has refused to open without one: to whom its members have invited it opens.</summary>
    /// <param name="said">Was wrong, and stays in the field.</param>
    public static void AskPassword(string said, Action<string> enter)
    {
        TextField password = new(Icons.Lock, "Password", said) { Limit = RLobbyGameSettings.LongestPassword };
        var join = ActionButton("Join").Does(() => enter(password.Text));
        password.Submitted += _ => join.Press();
        Dialogs.Ask(said == "" ? "This room is locked" : "Wrong password",
            said == "" ? "Whoever made it knows the password. With an invitation you need none." : "Ask whoever made the room for it. Small and large letters count.",
            password.Named("Password"), QuietButton("Not now"),
            join.Always(button => button.Interactable = !string.IsNullOrWhiteSpace(password.Text)));
        Background.Instance.AfterReal(0.1f, () => Focus.Set(password.Live(), byKeys: false));
    }
}
