using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>One line that somebody of the room has said.</summary>
public sealed record ChatMessageInfo(string senderName, string idnumber, string messageText, string color, bool isLocal, bool isSubs, int id);

/// <summary>What the players of a shared city say to each other, and who is not heard.</summary>
public sealed class QVRealtimeChatManager : SingletonBehaviour<QVRealtimeChatManager>
{
    const int messageLimit = 20;
    const double closeLastPopuptime = 8;

    double heardAt = double.MinValue;
    bool isTyping;

    /// <summary>Somebody else has said something.</summary>
    public Signal Heard = new();

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<ChatMessageInfo> messages { get; private set; } = [];

    public int UnseenCount { get; private set; }

    /// <summary>What was told beside the chat, and is no line of it.</summary>
    ChatMessageInfo? told;

    /// <summary>Shown for a while where the panel is closed.</summary>
    public ChatMessageInfo? LastMessage => !IsOpen && Clock.RealTime - heardAt < closeLastPopuptime ? told ?? messages.LastOrDefault() : null;

    public void LastMessageUpdate(string sender, string text) => (told, heardAt) = (new(sender, "", text, "", false, false, 0), Clock.RealTime);

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            if (value) UnseenCount = 0;
            else IsTyping = false;
        }
    }

    /// <summary>The others see it over the car.</summary>
    public bool IsTyping
    {
        get => isTyping;
        set
        {
            if (isTyping == value) return;
            isTyping = value;
            Client.Raise(value ? CityEvents.TypingBegan : CityEvents.TypingEnded);
        }
    }

    static RoomClient Client => RoomSession.Instance.Client;

    public static bool IsMuted(RoomPlayer player) => Database.Instance.MutedPlayers.Contains(player.Get<string>("idnumber") ?? "");

    public void SendMessage(string text)
    {
        text = PlainText.Of(text);
        if (text != "" && RLobbyChat.MayWrite) Client.Raise(CityEvents.Chat, text, Database.Instance.Subscription);
    }

    /// <summary>The player himself is always heard.</summary>
    public static void MutePlayer(string playerIdnumber, bool isMute)
    {
        var save = Database.Instance;
        var muted = save.MutedPlayers;
        if (playerIdnumber is "" || playerIdnumber == save.IdNumber || muted.Contains(playerIdnumber) == isMute) return;
        save.MutedPlayers = isMute ? [.. muted, playerIdnumber] : [.. muted.Where(number => number != playerIdnumber)];
        save.Save(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.On(CityEvents.Chat, Hear);
    }

    void Hear(RoomPlayer player, object?[] content)
    {
        if (Read(player, content) is not { } said) return;
        messages = [.. messages.Skip(messages.Count - messageLimit + 1), said];
        (told, heardAt) = (null, Clock.RealTime);
        if (said.isLocal) return;
        if (!IsOpen) UnseenCount++;
        Heard.Raise();
    }

    /// <summary>None when nothing was said, or by somebody whom the player does not want to hear.</summary>
    public static ChatMessageInfo? Read(RoomPlayer player, object?[] content) =>
        content is [string text, bool club] && PlainText.Of(text) is { Length: > 0 } line && !IsMuted(player)
            ? new(player.Name, player.Get<string>("idnumber") ?? "", line, player.Get<string>("ColorInfo") ?? "", player == Client.Me, club, player.Actor) : null;
}
