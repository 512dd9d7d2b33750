using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>A room whose ride has not begun: who is in it, and whom the player sends away or asks in.</summary>
public sealed partial class RealtimeLobbyHandler : SingletonBehaviour<RealtimeLobbyHandler>
{
    /// <summary>The player wants to see his friends, to ask them in.</summary>
    public Signal FriendsWanted = new();

    /// <summary>All but the player himself, in order of coming.</summary>
    public IReadOnlyList<RLobbyPlayerInRoom> activePlayers { get; private set; } = [];

    static RoomClient Client => RoomSession.Instance.Client;

    /// <summary>Whoever said no may be asked again.</summary>
    void OnReply(ReplyInfo reply)
    {
        if (!reply.reply && activePlayers.FirstOrDefault(player => player.Name == reply.username) is { } refused) SearchAddPlayer.sendeds.Remove(refused.IdNumber);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LobbyHandler.OnReplyArrived += OnReply;
        Client.Joined += _ => CreateSlots();
        Client.Left += _ => CreateSlots();
        Client.Disconnected += _ => CreateSlots();
        Client.PlayerEntered += _ => CreateSlots();
        Client.PlayerLeft += _ => CreateSlots();
        Client.PlayerChanged += (_, changed) =>
        {
            if (changed.ContainsKey("data")) CreateSlots();
        };
        Client.On(RoomScreenEvents.CarChanged, (player, _) => ChangedMaterial(player));
        Client.On(RoomScreenEvents.MemberShown, (player, _) => Car(player));
    }

    void CreateSlots()
    {
        activePlayers = [.. Client.Players.Where(player => player != Client.Me).Select(player => new RLobbyPlayerInRoom(player))];
        PlaceCars();
    }

    public void OnClick_Kick(RoomPlayer player)
    {
        if (Rooms.IsMaster && Client.Players.Contains(player)) Client.Kick(player);
    }

    /// <summary>Asks a member to become a friend.</summary>
    public static void SendInvite(RLobbyPlayerInRoom member) => SearchAddPlayer.SendInvite(member.IdNumber, member.Name);

    /// <summary>Opens a room unless the player is in one, and shows whom he can ask in.</summary>
    public void OpenRoomByFriends()
    {
        Run(OpenRoomAndCheckRoomnet);
        FriendsWanted.Raise();
    }

    /// <summary>Whoever asks a friend in waits for the room then.</summary>
    public static async Routine OpenRoomAndCheckRoomnet()
    {
        if (Rooms.Inside) return;
        ModeSwitcher.Instance?.SwitchMode(PlayMode.Realtime);
        QVLobbyHandler.Rides?.CreateRoom();
        await Wait.Frame;
    }
}
