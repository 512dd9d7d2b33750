using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Friends who ask the player into their rooms. The menu shows one after another.</summary>
public sealed class RJoinRequestManager : SingletonBehaviour<RJoinRequestManager>
{
    static readonly List<GameRequestInfo> FrQue = [];

    bool answering;

    /// <summary>Who is next; none while the player is in a room.</summary>
    public GameRequestInfo? Head => Rooms.Inside ? null : FrQue.FirstOrDefault();

    public static void PopUpRequest(GameRequestInfo inf)
    {
        if (Instance is null || Rooms.Inside || inf.room == "") return;
        if (inf.region != Prefstore.GetString(RoomnetRegionSelector.BestRegion)) Log.Warning("regions are different!");
        // The last word counts: he may have made another room meanwhile.
        FrQue.RemoveAll(waiting => waiting.idnumber == inf.idnumber);
        FrQue.Add(inf);
    }

    /// <summary>Those into the arena come with it.</summary>
    public static void PopUpObrRequest(ObrRequestInfo info) { }

    /// <summary>When the connection fails the invitation stays, to be answered again.</summary>
    public async void OnClick_Reply(bool accept)
    {
        if (answering || FrQue.FirstOrDefault() is not { } head) return;
        if (!accept)
        {
            FrQue.Remove(head);
            return;
        }
        answering = true;
        try
        {
            if (AuthenticationRoomnet.Instance is not { } way || !await way.LoginToRoomnetIfNetworkAvailable()) return;
        }
        finally { answering = false; }
        API.Emit(FriendEvents.FreeRoomReply, new(head.idnumber, true, head.username));
        FrQue.Clear();
        ModeSwitcher.Instance?.SwitchMode(PlayMode.Realtime);
        QVLobbyHandler.Rides?.Join(head.room);
    }
}
