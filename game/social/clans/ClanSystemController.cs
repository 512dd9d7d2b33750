using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

public enum ClubPanelSelection { create, ownClan, rankings, gift }

/// <summary>
/// The player's own clan, heard of from the first scene to the last: what others change in it is in <see cref="ExternalDatabase"/> at once,
/// and over the player's car.
/// </summary>
public sealed class ClanSystemController : SingletonBehaviour<ClanSystemController>
{
    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    public ClubPanelSelection currentType { get; private set; } = ClubPanelSelection.gift;

    /// <summary>The game server does not know who asks, so the pages have nothing to show.</summary>
    public bool IsSignedOut { get; private set; }

    /// <summary>Clans that ask the player to come.</summary>
    public static IReadOnlyList<Clan> Invitations { get; internal set; } = [];

    /// <summary>Players who ask to come into his.</summary>
    public static int Applicants { get; private set; }

    /// <summary>What waits for his answer.</summary>
    public static int Waiting => Mirror.clanId == "" ? Invitations.Count : Mirror.clanRank >= ClanRank.CoLeader ? Applicants : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        API.OnKickOutClan += OnMemberLeft;
        API.OnReplyClanApplication += accepted => Enter(accepted.clanId);
        API.OnChangeMyClanRank += changed =>
        {
            Mirror.clanRank = changed.rank;
            PlayerManager.SaveUserData();
            ClanPopupManager.ShowInfoPopup(changed.rank switch
            {
                ClanRank.Leader => "You lead your clan now!", ClanRank.CoLeader => "You are co-leader of your clan now!", _ => "You are a member of your clan now.",
            });
            _ = Load();
        };
        API.OnClanInvitation += Hear;
        API.OnClanNameModified += changed => Write(() => Mirror.clanName = changed.clanName);
        API.OnClanIconModified += changed => Write(() => (Mirror.clanIcon, Mirror.clanColor) = ($"{changed.icon}", changed.color));
        API.OnClanSettingsChanged += changed => (Mirror.clanDescription, Mirror.clanCountry) = (changed.clanDescription, changed.clanLocation);
    }

    void Hear() => _ = Load();

    void OnMemberLeft(OnKickOutClanResponse gone)
    {
        if (gone.clanId != Mirror.clanId || gone.memberId != Database.Instance.IdNumber) return;
        string name = Mirror.clanName;
        Leave();
        if (!ClanProfile.IsLeaving) ClanPopupManager.ShowInfoPopup($"You are not in {name} any more.");
    }

    /// <summary>Into a clan that has said yes.</summary>
    internal static async void Enter(string clanId)
    {
        Mirror.clanId = clanId;
        Invitations = [];
        Instance?.ChagePanel((int)ClubPanelSelection.create);
        if (await Load() is { } clan) ClanPopupManager.ShowInfoPopup($"You belong to {PlainText.Of(clan.clanName)} now!");
    }

    internal static void Leave()
    {
        if (Mirror.clanId == "") return;
        Write(Mirror.ResetClanInfos);
        Applicants = 0;
        PlayerManager.SaveUserData();
        _ = Load();
        Instance?.ChagePanel((int)ClubPanelSelection.create);
    }

    /// <summary>What the others read over the car follows.</summary>
    internal static void Write(Action change)
    {
        change();
        if (Rooms.Inside) RoomSession.Current!.SetMe(VxPlayerData.Signs());
    }

    /// <summary>Asks for the own clan, or without one for those who want the player. None when there is nothing new.</summary>
    public static async Task<Clan?> Load()
    {
        string asked = Mirror.clanId;
        if (asked == "")
        {
            ClanPurchase.Settle();
            if (await API.EmitGetMyClanInvites().OrNone() is { Success: true } invited && Mirror.clanId == "") Invitations = invited.clans;
            return null;
        }
        var reply = await API.EmitGetClanInfo(new(asked)).OrNone();
        // He may have gone meanwhile.
        if (reply is not { Success: true, clan: { } clan } || Mirror.clanId != asked) return null;
        if (reply.myClanRank < ClanRank.Member)
        {
            Leave();
            return null;
        }
        string before = Signs();
        Mirror.SetClanInfos(clan);
        (Mirror.clanRank, Applicants) = (reply.myClanRank, reply.applicantCount);
        if (Signs() != before) Write(() => { });
        ClanPurchase.Settle();
        return clan;
    }

    static string Signs() => $"{Mirror.clanName} {Mirror.clanIcon} {string.Join(' ', Mirror.clanColor)}";

    /// <summary>The page of clans opens.</summary>
    public async void OpenClanPanel()
    {
        IsSignedOut = !QVSocketManager.alreadyConnected;
        ChagePanel((int)ClubPanelSelection.create);
        if (!IsSignedOut) IsSignedOut = await API.EmitCheckSession().OrNone() is not { Success: true };
    }

    /// <summary>One is either looking for a clan or at home in one.</summary>
    public void ChagePanel(int typeNum) => currentType = (ClubPanelSelection)typeNum switch
    {
        ClubPanelSelection.create or ClubPanelSelection.ownClan => Mirror.clanId == "" ? ClubPanelSelection.create : ClubPanelSelection.ownClan,
        var other => other,
    };
}

public static class ClanRank
{
    public const int Member = 0, CoLeader = 1, Leader = 2;

    public static string LabelOf(int rank) => rank switch { Leader => "LEADER", CoLeader => "CO-LEADER", _ => "MEMBER" };
}

/// <summary>What the clan has to say to the player, wherever he is.</summary>
public static class ClanPopupManager
{
    public static Action<Phrase>? Shows { get; set; }

    public static void ShowInfoPopup(Phrase info) => Shows?.Invoke(info);
}
