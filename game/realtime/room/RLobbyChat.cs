using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public sealed record LobbyChatMessage(string message, string sender, bool isSubs);

public enum ChatMessageType { chat, info }

/// <summary>What the players of a room say to each other before their ride.</summary>
public sealed class RLobbyChat : Component
{
    const int maxMessageLimit = 30;

    /// <summary>Somebody else has said something.</summary>
    public Signal Heard = new();

    /// <summary>Newest first.</summary>
    public IReadOnlyList<(ChatMessageType Type, LobbyChatMessage Message)> messages { get; private set; } = [];

    public const string Muted = "You cannot write while you are banned.";

    public static bool MayWrite => Database.Instance.BanType is not (1 or 2);

    static RoomClient Client => RoomSession.Instance.Client;

    public void SendChatMessage(string text)
    {
        if (string.IsNullOrWhiteSpace(text) || !MayWrite) return;
        Client.Raise(RoomScreenEvents.Chat, new LobbyChatMessage(text, Client.Name, Database.Instance.Subscription).ToJson());
    }

    protected override void OnCreated()
    {
        Client.Joined += _ => messages = [(ChatMessageType.info, new("has joined", Client.Name, false))];
        Client.PlayerEntered += player => AddNewMessageOnUI(new("has joined", player.Name, false), ChatMessageType.info);
        Client.PlayerLeft += player => AddNewMessageOnUI(new("has left", player.Name, false), ChatMessageType.info);
        Client.On(RoomScreenEvents.Chat, Hear);
    }

    void AddNewMessageOnUI(LobbyChatMessage message, ChatMessageType type) => messages = [(type, message), .. messages.Take(maxMessageLimit - 1)];

    /// <summary>Whoever sent it is the one who says it, whatever the message tells.</summary>
    void Hear(RoomPlayer player, object?[] content)
    {
        if (QVRealtimeChatManager.IsMuted(player) || content is not [string json] || Utils.FromOthers<LobbyChatMessage>(json) is not { } said
            || PlainText.Of(said.message) is not { Length: > 0 } text) return;
        AddNewMessageOnUI(new(text, player.Name, said.isSubs), ChatMessageType.chat);
        if (player != Client.Me) Heard.Raise();
    }
}
