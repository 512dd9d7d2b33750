using Quarv.Engine;

namespace Quarv;

/// <summary>Everybody in the shared city, the player included.</summary>
public sealed class IngamePlayerList : SingletonBehaviour<IngamePlayerList>
{
    /// <summary>Somebody has answered a friend request of the player.</summary>
    public static Signal<ReplyInfo> OnReplyArrived = new();

    public IReadOnlyList<RLobbyPlayerInRoom> players { get; private set; } = [];

    static RoomClient Client => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.PlayerEntered += _ => Refresh();
        Client.PlayerLeft += _ => Refresh();
        Client.PlayerChanged += (_, _) => Refresh();
        OnReplyArrived += OnReply;
        Refresh();
    }

    /// <summary>Whoever said no may be asked again.</summary>
    void OnReply(ReplyInfo reply)
    {
        if (!reply.reply && players.FirstOrDefault(player => player.Name == reply.username) is { } refused) SearchAddPlayer.sendeds.Remove(refused.IdNumber);
        Refresh();
    }

    void Refresh() => players = [.. Client.Players.Select(player => new RLobbyPlayerInRoom(player))];
}
