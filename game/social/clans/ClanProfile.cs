using Quarv.Engine;

namespace Quarv;

/// <summary>The hall of the player's own clan: who belongs to it, who wants to, and what he may do about them.</summary>
public sealed class ClanProfile : Component
{
    const int HasClan = 1, IsFull = 2;

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    public Clan? Shown { get; private set; }
    public bool HasFailed { get; private set; }

    /// <summary>Those who want to come in.</summary>
    public IReadOnlyList<PlayerOfClan> Applicants { get; private set; } = [];

    /// <summary>One thing at a time.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>He goes by himself, and needs not be told.</summary>
    public static bool IsLeaving { get; private set; }

    protected override void OnCreated()
    {
        API.OnNewMemberInClan += ShowClanProfile;
        API.OnChangeMyClanRank += _ => ShowClanProfile();
        API.OnClanIconModified += _ => ShowClanProfile();
        API.OnClanNameModified += _ => ShowClanProfile();
        API.OnClanSettingsChanged += _ => ShowClanProfile();
        API.OnKickOutClan += _ => ShowClanProfile();
        Managers.PlayerManager.UserDataReceived += ShowClanProfile;
    }

    protected override void OnEnabled() => ShowClanProfile();

    public async void ShowClanProfile()
    {
        if (!Object.Shown || Mirror.clanId == "") return;
        var clan = await ClanSystemController.Load();
        HasFailed = clan is null && Shown is null;
        if (clan is null) return;
        Take(clan);
        if (Mirror.clanRank >= ClanRank.CoLeader) ShowClanRequest();
        else Applicants = [];
    }

    public void Take(Clan clan) => (Shown, HasFailed) = (Ordered(clan), false);

    /// <summary>Leader, co-leaders, members, each by experience.</summary>
    public static Clan Ordered(Clan clan)
    {
        clan.players = [.. clan.players.OrderByDescending(player => player.rank).ThenByDescending(player => player.xp)];
        return clan;
    }

    public async void ShowClanRequest()
    {
        if (await API.EmitGetClanRequests(new(Mirror.clanId)).OrNone() is { Success: true } reply) Applicants = reply.players;
    }

    public Task Kick(PlayerOfClan member) => Change(API.EmitKickMemberfromClan, new KickOutMemberRequest(Mirror.clanId, member.idnumber));
    public Task ChangeRank(PlayerOfClan member, int rank) => Change(API.EmitChangeMemberRank, new ChangeMemberRankRequest(Mirror.clanId, member.idnumber, rank));

    async Task Change<T>(Func<T, Task<Response>> ask, T request)
    {
        if (IsAsking) return;
        IsAsking = true;
        var reply = await ask(request).OrNone();
        IsAsking = false;
        if (reply is not { Success: true }) ClanPopupManager.ShowInfoPopup(reply is null ? "Nobody answers. Try again in a moment." : "That is not possible any more.");
        ShowClanProfile();
    }

    /// <summary>Whoever finds no room keeps his place in the list.</summary>
    public async void Reply(PlayerOfClan applicant, bool accept)
    {
        if (IsAsking) return;
        IsAsking = true;
        var reply = await API.EmitReplyClanRequest(new(applicant.idnumber, Mirror.clanId, accept)).OrNone();
        IsAsking = false;
        switch (reply)
        {
            case null: ClanPopupManager.ShowInfoPopup("Nobody answers. Try again in a moment."); break;
            case { Success: true, code: IsFull }:
                ClanPopupManager.ShowInfoPopup("Your clan is completely full. You must increase the maximum number of members in the clan settings.");
                break;
            case { Success: false } or { code: HasClan }:
                if (accept) ClanPopupManager.ShowInfoPopup("This member is already in a clan!");
                break;
        }
        ShowClanProfile();
    }

    public async void LeaveClan()
    {
        if (IsAsking) return;
        IsAsking = IsLeaving = true;
        var reply = await API.EmitLeaveClan().OrNone();
        IsAsking = IsLeaving = false;
        if (reply is { Success: true }) ClanSystemController.Leave();
        else ClanPopupManager.ShowInfoPopup(reply?.Desc ?? "Nobody answers. Try again in a moment.");
    }
}

/// <summary>What a member may do about another one.</summary>
[Flags]
public enum ClanRights { None = 0, Kick = 1, PromoteToCoLead = 2, PromoteToLead = 4, DemoteToMember = 8 }

public static class PlayerInCLan
{
    public static ClanRights PlayerEditpermissions(int viewer, int member) =>
        member >= viewer ? ClanRights.None
        : viewer != ClanRank.Leader ? ClanRights.Kick
        : ClanRights.Kick | (member == ClanRank.CoLeader ? ClanRights.PromoteToLead | ClanRights.DemoteToMember : ClanRights.PromoteToCoLead);
}
