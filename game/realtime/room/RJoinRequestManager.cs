using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Friends who ask the player into their rooms, or into their team for the arena. The menu shows one after another.</summary>
public sealed class RJoinRequestManager : SingletonBehaviour<RJoinRequestManager>
{
    public const string NotInMenu = "notInMenu";

    static readonly List<GameRequestInfo> FrQue = [];
    static readonly List<ObrRequestInfo> ObrQue = [];

    bool answering;

    /// <summary>Who is next; none while the player is in a room.</summary>
    public GameRequestInfo? Head => Rooms.Inside ? null : FrQue.FirstOrDefault();

    public static void Forget()
    {
        FrQue.Clear();
        ObrQue.Clear();
    }

    public static void PopUpRequest(GameRequestInfo inf)
    {
        if (Instance is null || Rooms.Inside || inf.room == "") return;
        if (inf.region != Prefstore.GetString(RoomnetRegionSelector.BestRegion)) Log.Warning("regions are different!");
        // The last word counts: he may have made another room meanwhile.
        FrQue.RemoveAll(waiting => waiting.idnumber == inf.idnumber);
        FrQue.Add(inf);
    }

    /// <summary>Whoever asks is told at once when the player can't come from where he is.</summary>
    public static void PopUpObrRequest(ObrRequestInfo info)
    {
        if (Instance is null || Rooms.Inside || MatchmakingSystem.Instance is not { roomTransition: false } || GarageManager.Instance?.carUIManager is { carType: not (CarPlatformType.Garage or CarPlatformType.Menu) })
        {
            Refuse(info, NotInMenu);
            return;
        }
        if (info.region != Prefstore.GetString(RoomnetRegionSelector.BestRegion)) Log.Warning($"regions are different! {info.region} {Prefstore.GetString(RoomnetRegionSelector.BestRegion)}");
        ObrQue.RemoveAll(waiting => waiting.sender.idnumber == info.sender.idnumber);
        ObrQue.Add(info);
    }

    /// <summary>Whoever has found another way into a room needs none of them any more, and later they lead nowhere.</summary>
    protected override void OnFrame()
    {
        if (!Rooms.Inside) return;
        foreach (var team in ObrQue) Refuse(team, NotInMenu);
        Forget();
    }

    public static void Refuse(ObrRequestInfo info, string reason) => _ = API.ReplyOnlineBattleRoyaleInvite(new(false, info.sender.idnumber, reason)).OrNone();

    /// <summary>Who is next to ask him into a team.</summary>
    public FriendReqInfo? TeamHead => Rooms.Inside ? null : ObrQue.FirstOrDefault()?.sender;

    public void ReplyToTeam(bool accept)
    {
        if (ObrQue.FirstOrDefault() is not { } head) return;
        ObrQue.Remove(head);
        if (!accept)
        {
            Refuse(head, "");
            return;
        }
        FrQue.Clear();
        foreach (var other in ObrQue) Refuse(other, "");
        ObrQue.Clear();
        MatchmakingSystem.Instance?.GetObrReady(head);
    }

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
