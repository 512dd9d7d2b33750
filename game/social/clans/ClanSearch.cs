using Quarv.Engine;

namespace Quarv;

/// <summary>Clans for those who have none. The lists are nothing when nobody answers.</summary>
public static class ClanSearch
{
    /// <summary>Those that have room, or all when none has.</summary>
    public static async Task<IReadOnlyList<Clan>?> GetRandomClans() =>
        await API.EmitGetRandomCLans().OrNone() is not { Success: true } reply ? null
        : reply.clans.Count > 0 ? reply.clans
        : await API.EmitShowOtherClans().OrNone() is { Success: true } others ? others.clans : null;

    public static async Task<IReadOnlyList<Clan>?> FindClans(string text) =>
        string.IsNullOrWhiteSpace(text) ? await GetRandomClans() : await API.EmitFindCLans(new(text)).OrNone() is { Success: true } reply ? reply.clans : null;
}

/// <summary>Invitations: those that the player has, and those that he sends.</summary>
public static class ClanRequest
{
    const int HasClan = 1, IsFull = 2;
    const double Pause = 10;

    static bool isAsking;

    /// <summary>A clan that can't take him stays on his list, and he reads why.</summary>
    public static async void Reply(Clan clan, bool accept)
    {
        if (isAsking) return;
        isAsking = true;
        var reply = await API.EmitReplyClanInvite(new(clan.clanId, accept)).OrNone();
        isAsking = false;
        if (reply is { Success: true } or { code: not IsFull })
            ClanSystemController.Invitations = [.. ClanSystemController.Invitations.Where(other => other.clanId != clan.clanId)];
        if (reply is { Success: true } && accept) ClanSystemController.Enter(clan.clanId);
        else if (reply is not { Success: true })
            ClanPopupManager.ShowInfoPopup(reply?.code switch
            {
                null => "Nobody answers. Try again in a moment.",
                IsFull => (Phrase)$"{PlainText.Of(clan.clanName)} is full. The invitation stays until there is room.",
                HasClan => "You are in a clan already.",
                _ => "This invitation does not hold any more.",
            });
    }

    static readonly Recently<(string Clan, string Player)> asked = new(Pause);

    /// <summary>A moment ago. Whoever has refused or left can be asked again.</summary>
    public static bool IsAsked(string idnumber) => asked.Has((ExternalDatabase.Instance.clanId, idnumber));

    /// <summary>Asks somebody into the player's clan, from every list of players.</summary>
    public static async void Invite(string idnumber, string username)
    {
        string clan = ExternalDatabase.Instance.clanId, name = PlainText.Of(username);
        if (asked.Has((clan, idnumber))) return;
        asked.Note((clan, idnumber));
        var reply = await API.EmitInviteClanRequest(new(clan, idnumber)).OrNone();
        if (reply is not { Success: true }) asked.Forget((clan, idnumber));
        ClanPopupManager.ShowInfoPopup(reply switch
        {
            null => "Nobody answers. Try again in a moment.",
            { Success: true } => (Phrase)$"{name} is asked into your clan.",
            { code: HasClan } => $"{name} is in a clan already.",
            _ => $"{name} can't be asked now.",
        });
    }
}

/// <summary>Clans that ask the player to come, as cards where he is.</summary>
public sealed class ClanInvitations : CallCards<Clan>
{
    protected override IReadOnlyList<Clan> Waiting => ExternalDatabase.Instance.clanId == "" ? ClanSystemController.Invitations : [];
    protected override string IdOf(Clan caller) => caller.clanId;

    public void OnClick_Join()
    {
        if (Head is not { } clan) return;
        PutAside();
        ClanRequest.Reply(clan, true);
    }
}

/// <summary>The clans of others.</summary>
public static class ClanView
{
    /// <summary>Opens the page of any clan, for every place where its name stands.</summary>
    public static void ViewOtherClan(string clanId)
    {
        if (clanId == "" || MenuRotationController.Instance is null || Scenes.Find<ProfileHandler>() is not { } place) return;
        // Made anew each time: another one may lie open below a card.
        var page = Assets.Load<Template>("Blueprints/ClanView")!.Create(place.Object);
        page.Get<ShowOtherClan>()!.ShowClanProfile(clanId);
    }
}

/// <summary>The page of a clan that is not the player's, and the way into it.</summary>
public sealed class ShowOtherClan : Component
{
    string asked = "";

    public Clan? Shown { get; private set; }

    public bool HasFailed { get; private set; }

    /// <summary>Its members tell strangers nothing.</summary>
    public bool IsClosed => Shown is { clanVisibility: false, players.Count: 0 };

    public bool IsApplying { get; private set; }

    /// <summary>Since the page opened.</summary>
    public bool HasApplied { get; private set; }

    public async void ShowClanProfile(string clanId)
    {
        (asked, HasFailed) = (clanId, false);
        var reply = await API.EmitGetClanInfo(new(clanId)).OrNone();
        if (reply is { Success: true, clan: { } clan }) Take(clan);
        else HasFailed = true;
    }

    public void Take(Clan clan) => Shown = ClanProfile.Ordered(clan);

    public void AskAgain() => ShowClanProfile(asked);

    public async void Apply()
    {
        if (IsApplying || HasApplied) return;
        IsApplying = true;
        var reply = await API.EmitApplyJoinClan(new(asked)).OrNone();
        (IsApplying, HasApplied) = (false, reply is { Success: true });
        if (!HasApplied)
            ClanPopupManager.ShowInfoPopup(reply switch
            {
                null => "Nobody answers. Try again in a moment.",
                { code: 1 } => "You are in a clan already.",
                _ => "Too many wait at this clan's door. Try another one.",
            });
    }
}
