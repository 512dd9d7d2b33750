using Quarv.Engine;

namespace Quarv;

/// <summary>What the members say to each other, while somebody looks: the last lines, the newest at the end, and one that is pinned.</summary>
public sealed class ClanChat : Component
{
    const int Most = 50, TooFast = 1, Muted = 2;

    public IReadOnlyList<ClanMessage> messages { get; private set; } = [];
    public ClanMessage? pinMessage { get; private set; }

    public bool IsSending { get; private set; }

    /// <summary>Why the last line did not go.</summary>
    public string Refused { get; private set; } = "";

    public static bool IsBanned => !RLobbyChat.MayWrite;

    protected override void OnCreated()
    {
        API.NewClanMessage += said => NewMessage(Of(said));
        API.OnUpdatePinMessage += pinned => pinMessage = Of(pinned);
        Managers.PlayerManager.UserDataReceived += ShowMessages;
    }

    protected override void OnEnabled() => ShowMessages();

    static ClanMessage Of(NewClanMessageResponse said) =>
        new() { playerId = said.playerId, playerName = said.playerName, message = said.message, messageId = said.messageId, rank = said.rank };

    /// <summary>Also after a lost connection: what was said meanwhile is there, too.</summary>
    public async void ShowMessages()
    {
        if (!Object.Shown || ExternalDatabase.Instance.clanId == "") return;
        var before = messages;
        if (await API.EmitGetClanMessages().OrNone() is not { Success: true } reply) return;
        // Something may have been said while the answer was on its way.
        var later = messages.Except(before);
        (messages, pinMessage) = ([], reply.pinMessage);
        foreach (var said in reply.clanMessages.Concat(later)) NewMessage(said);
    }

    public void DeleleAllMessages() => (messages, pinMessage) = ([], null);

    public void NewMessage(ClanMessage said)
    {
        if (Database.Instance.MutedPlayers.Contains(said.playerId)) return;
        if (said.messageId == "") said.messageId = GenerateMessageID();
        if (messages.All(known => known.messageId != said.messageId)) messages = [.. messages.Append(said).TakeLast(Most)];
    }

    /// <summary>Whether the server has the line; until then it stays in the field.</summary>
    public async Task<bool> SendMessage(string text)
    {
        if (string.IsNullOrWhiteSpace(text) || IsBanned || IsSending) return false;
        (IsSending, Refused) = (true, "");
        var reply = await API.EmitSendMessage(new(text.Trim(), GenerateMessageID())).OrNone();
        IsSending = false;
        Refused = reply switch
        {
            null => "Nobody answers. Try again in a moment.",
            { Success: true } => "",
            { code: TooFast } => "Not so fast. Send it again in a moment.",
            { code: Muted } => RLobbyChat.Muted,
            _ => "This can't be said here.",
        };
        return Refused == "";
    }

    /// <summary>Everybody sees it when the server says so.</summary>
    public static void Pin(ClanMessage said) => _ = API.EmitPinMessage(new(said)).OrNone();

    static string GenerateMessageID() => Guid.NewGuid().ToString("N");

    public static string GetMessageColor(int rank) => rank switch { ClanRank.Leader => "red", ClanRank.CoLeader => "green", _ => "aqua" };
}
