using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The player's friends who are online, and whom of them he has asked into his room.</summary>
public sealed class RLobbyFRPanelGrid : Component
{
    const float Every = 5, Patience = 12;

    /// <summary>A friend follows the invitation.</summary>
    public static Signal<ReplyInfo> OnReplyArrived = new();

    static readonly Dictionary<string, double> asked = [];

    public IReadOnlyList<QVFriendPlayerData> fps { get; private set; } = [];

    /// <summary>He may be asked again when he has not come after a while.</summary>
    public static bool IsAsked(QVFriendPlayerData friend) => asked.TryGetValue(friend.idnumber, out double time) && Clock.RealTime - time < Patience;

    protected override void OnEnabled()
    {
        FriendRequestsManager.RefreshFriends();
        Run(CreateAndRefreshUI);
    }

    async Routine CreateAndRefreshUI()
    {
        while (true)
        {
            var online = API.EmitOnlineFriends().OrNone();
            await Wait.Until(() => online.IsCompleted);
            if (online.Result is { } reply) QVClientCallbacks.onlineFriendsFromSocket = reply.onlineFriends;
            fps = [.. QVClientCallbacks.friendInfos.Where(friend => QVClientCallbacks.IsFriendReallyOnline(friend.idnumber))];
            await Wait.RealSeconds(Every);
        }
    }

    /// <summary>He gets in without the password.</summary>
    public static void SendDuelByCheck(QVFriendPlayerData friend)
    {
        if (!Rooms.Inside || IsAsked(friend)) return;
        asked[friend.idnumber] = Clock.RealTime;
        var (client, save) = (RoomSession.Instance.Client, Database.Instance);
        client.Invite(friend.idnumber);
        API.Emit(FriendEvents.FreeRoom, new(new(client.RoomName, friend.username, friend.idnumber, save.CurrentIcon, save.Xp, false)
            { region = Prefstore.GetString(RoomnetRegionSelector.BestRegion) }));
    }
}
