using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The friends whom the player can ask to drive or play with him, and those who sit in his room already.</summary>
public sealed class RLobbyFRPanelGrid : Component
{
    const float Patience = 12;

    /// <summary>A friend follows the invitation.</summary>
    public static Signal<ReplyInfo> OnReplyArrived = new();

    static readonly Recently<string> asked = new(Patience);

    public IReadOnlyList<QVFriendPlayerData> fps { get; private set; } = [];

    /// <summary>He may be asked again when he has not come after a while.</summary>
    public static bool IsAsked(QVFriendPlayerData friend) => asked.Has(friend.idnumber);

    protected override void OnEnabled()
    {
        QVClientCallbacks.Changed += Refresh;
        Refresh();
        FriendRequestsManager.RefreshFriends();
    }

    protected override void OnDisabled() => QVClientCallbacks.Changed -= Refresh;

    void Refresh()
    {
        QVFriendPlayerData[] found = [.. QVClientCallbacks.friendInfos.Where(friend =>
            QVClientCallbacks.onlineFriendsFromSocket.GetValueOrDefault(friend.idnumber) is { } place && (PlayerStateSystem.Hears(place) || IsHere(place)))];
        if (!found.SequenceEqual(fps)) fps = found;
    }

    static bool IsHere(PlayerStatus friend) => Rooms.Inside && friend.roomInfo?.roomName == RoomSession.Instance.Client.RoomName;

    /// <summary>He gets in without the password.</summary>
    public static void SendDuelByCheck(QVFriendPlayerData friend)
    {
        if (!Rooms.IsFreeRide || IsAsked(friend)) return;
        asked.Note(friend.idnumber);
        var (client, save) = (RoomSession.Instance.Client, Database.Instance);
        client.Invite(friend.idnumber);
        API.Emit(FriendEvents.FreeRoom, new(new(client.RoomName, friend.username, friend.idnumber, save.CurrentIcon, save.Xp, false)
            { region = Prefstore.GetString(RoomnetRegionSelector.BestRegion) }));
    }
}
