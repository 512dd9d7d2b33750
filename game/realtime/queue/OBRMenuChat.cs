using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What those who wait together write to each other. The game server carries it, so a line is shown when it comes back.</summary>
public sealed class OBRMenuChat : Component
{
    const int Most = 50;

    /// <summary>Newest first.</summary>
    public IReadOnlyList<OnRoomMsg> messages { get; private set; } = [];

    protected override void OnEnabled()
    {
        messages = [];
        API.OnRoomMsg += NewMessage;
    }

    protected override void OnDisabled() => API.OnRoomMsg -= NewMessage;

    void NewMessage(OnRoomMsg said)
    {
        if (Database.Instance.MutedPlayers.Contains(said.senderId)) return;
        said.message = PlainText.Of(said.message);
        if (said.message != "") messages = [said, .. messages.Where(line => line.messageId != said.messageId).Take(Most - 1)];
    }

    public void OnClick_ToSendMessage(string text)
    {
        text = PlainText.Of(text);
        if (text != "" && RLobbyChat.MayWrite && MatchmakingSystem.Instance is { } queue)
            API.Emit(QueueEvents.SendMessage, new(queue.roomName, text, Guid.NewGuid().ToString("N")));
    }
}
