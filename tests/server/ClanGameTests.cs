using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The game's own side of a clan: what it pays, and what it knows while no page is open.</summary>
public sealed class ClanGameTests : GameTest
{
    readonly List<string> told = [];

    static ExternalDatabase Mirror => ExternalDatabase.Instance;

    /// <summary>In any scene, with so much gold.</summary>
    void Play(int gold)
    {
        ClanPopupManager.Shows = info => told.Add(info.ToString());
        Install('a', () => Save.Gold = gold);
        new SceneObject("Clans").Add(new ClanSystemController());
    }

    static T Ask<TRequest, T>(Player player, Ask<TRequest, T> ask, TRequest request) where T : Response, new() => Wait(Task.Run(() => player.Ask(ask, request)));

    Player Enter(char id, string name)
    {
        var player = Wait(Task.Run(() => Room.Enter(id, name)));
        Wait(Task.Run(() => player.Save(1)));
        return player;
    }

    [Fact]
    public void Two_quick_clicks_found_one_clan_and_its_founder_leads_it_at_once()
    {
        Play(8000);
        int number = Save.LocalKayitVersiyon;
        var (first, second) = (CreateClan.SendCreateClan("Night Shift"), CreateClan.SendCreateClan("Night Shift"));
        Assert.Equal((true, "", false), (Wait(first).Done, Wait(second).Result.Key, Wait(second).Done));
        Assert.Equal((4500, "Night Shift", ClanRank.Leader, number + 1), (Save.Gold, Mirror.clanName, Mirror.clanRank, Save.LocalKayitVersiyon));
        Assert.Equal(ClubPanelSelection.ownClan, ClanSystemController.Instance!.currentType);
    }

    [Theory]
    [InlineData("  ", 9000, "Clan name can't be empty!")]
    [InlineData("A name of 21 letters.", 3499, "You have not enough money for creating clan!")]
    [InlineData("A name of 21 letters.", 3500, "Clan name can't exceed 20 characters!")]
    [InlineData("taken", 3500, "The name you specified is already being used.")]
    public void What_can_not_be_founded_says_why_and_costs_nothing(string name, int gold, string why)
    {
        Play(gold);
        using var bert = Enter('b', "Bert");
        Ask(bert, ClanEvents.Create, new("Taken"));
        Assert.Equal((false, why), Wait(CreateClan.SendCreateClan(name)) is var (done, result) ? (done, result.ToString()) : default);
        Assert.Equal((gold, ""), (Save.Gold, Mirror.clanId));
    }

    [Fact]
    public void Who_drives_hears_that_he_is_taken_in_promoted_renamed_and_sent_away()
    {
        Play(0);
        using var bert = Enter('b', "Bert");
        string clan = Ask(bert, ClanEvents.Create, new("Old Iron")).clan!.clanId;
        Assert.True(Wait(API.EmitApplyJoinClan(new(clan))).Success);
        Ask(bert, ClanEvents.ReplyApplication, new(Save.IdNumber, clan, true));
        Until(() => Mirror is { clanName: "Old Iron", clanRank: 0 });
        Ask(bert, ClanEvents.ChangeRank, new(clan, Save.IdNumber, 1));
        Until(() => Mirror.clanRank == 1);
        // He looks the clan up when he hears that: an answer that is still on its way would tell of the old name.
        Wait(ClanSystemController.Load());
        Ask(bert, ClanEvents.ChangeName, new(clan, "New Iron"));
        Ask(bert, ClanEvents.ModifyIcon, new(clan, 7, [0.5f, 0, 1]));
        Until(() => Mirror is { clanName: "New Iron", clanRank: 1, clanIcon: "7" });
        Assert.Equal("0.5/0/1", VxPlayerData.Signs()["clanColor"]);
        Ask(bert, ClanEvents.Kick, new(clan, Save.IdNumber));
        Until(() => Mirror.clanId == "");
        Assert.Equal(("", -1, "You are not in New Iron any more."), (VxPlayerData.Signs()["clanName"], Mirror.clanRank, told[^1]));
    }

    [Fact]
    public void What_a_change_has_brought_is_there_with_the_answer_and_paid_once()
    {
        Play(6000);
        Assert.True(Wait(CreateClan.SendCreateClan("Night Shift")).Done);
        ClanSettings settings = new() { description = "We <b>never</b> sleep", country = "Peru" };
        settings.PriavteClan();
        Assert.True(Wait(settings.SaveClanStettings()).Done);
        // Without the right the doors stay open.
        Assert.Equal(("We bnever/b sleep", "Peru", true), (Mirror.clanDescription, Mirror.clanCountry, Mirror.clanVisibility));
        var (first, second) = (settings.BoostPrivate(), settings.BoostPrivate());
        Assert.Equal((true, false, 2000), (Wait(first).Done, Wait(second).Done, Save.Gold));
        ClanSettings opened = new();
        Assert.Equal((true, "We bnever/b sleep", false), (opened.hasPrivate, opened.description, opened.isVisible));
        Assert.True(Wait(opened.BoostMemmberCount(opened.NextLevel)).Done);
        Assert.Equal((40, 2, 1500), (Mirror.clanMaxCount, opened.NextLevel, Save.Gold));

        ClanEmblemManager emblem = new();
        emblem.ShowIcon(5);
        Assert.True(Wait(emblem.SaveAndExit()).Done);
        Assert.Equal(("5", 1200), (Mirror.clanIcon, Save.Gold));
        Assert.Equal([1, 1, 1], Mirror.clanColor);
    }

    [Fact]
    public void What_came_through_without_an_answer_is_not_sold_again_on_the_open_page()
    {
        Play(6000);
        Assert.True(Wait(CreateClan.SendCreateClan("Night Shift")).Done);
        ClanSettings opened = new();
        ClanEmblemManager emblem = new();
        emblem.ShowIcon(5);
        // The line broke before it could say so.
        Wait(API.EmitSaveClanSettings(new(Mirror.clanId, "We", "Peru", true, true)));
        Wait(API.EmitBoostClan(new(1)));
        Wait(API.EmitChangeClanIcon(new(Mirror.clanId, 5, ClanColorPickMain.tempColor)));
        Wait(ClanSystemController.Load());
        Assert.Equal((true, 2), (opened.hasPrivate, opened.NextLevel));
        Assert.False(Wait(opened.BoostPrivate()).Done);
        Assert.False(Wait(ClanNameChanger.SaveName(" Night Shift")).Done);
        Assert.False(Wait(emblem.SaveAndExit()).Done);
        Assert.Equal(2500, Save.Gold);
    }

    [Fact]
    public void Whoever_is_asked_into_a_clan_sees_it_wherever_he_is()
    {
        Play(0);
        var cards = new SceneObject("Cards").Add(new ClanInvitations());
        using var bert = Enter('b', "Bert");
        string clan = Ask(bert, ClanEvents.Create, new("Old Iron")).clan!.clanId;
        Ask(bert, ClanEvents.Invite, new(clan, Save.IdNumber));
        Until(() => cards.Head?.clanName == "Old Iron");
        cards.PutAside();
        Assert.Single(ClanSystemController.Invitations);
        // The same once more brings no second card.
        Ask(bert, ClanEvents.Invite, new(clan, Save.IdNumber));
        _ = Wait(ClanSystemController.Load());
        Assert.Null(cards.Head);
        ClanRequest.Reply(ClanSystemController.Invitations[0], accept: true);
        Until(() => told.Contains("You belong to Old Iron now!"));
    }

    [Fact]
    public void An_invitation_to_a_full_clan_stays_and_one_to_a_member_of_another_says_so()
    {
        Play(5000);
        using var bert = Enter('b', "Bert");
        string clan = Ask(bert, ClanEvents.Create, new("Old Iron")).clan!.clanId;
        Ask(bert, ClanEvents.Invite, new(clan, Save.IdNumber));
        Wait(ClanSystemController.Load());
        Assert.Equal(1, ClanSystemController.Waiting);
        Room.Support("UPDATE clan SET max = 1");
        ClanRequest.Reply(ClanSystemController.Invitations[0], accept: true);
        Until(() => told.Count == 1);
        Assert.Equal(("Old Iron is full. The invitation stays until there is room.", 1), (told[0], ClanSystemController.Waiting));

        Assert.True(Wait(CreateClan.SendCreateClan("Night Shift")).Done);
        ClanRequest.Invite(bert.Id, "Bert");
        Until(() => told.Count == 2);
        Assert.Equal("Bert is in a clan already.", told[1]);
    }

    [Fact]
    public void A_line_leaves_only_when_the_server_has_it_and_is_shown_once()
    {
        Play(5000);
        Assert.True(Wait(CreateClan.SendCreateClan("Night Shift")).Done);
        var chat = new SceneObject("Chat").Add(new ClanChat());
        for (int i = 0; i < 3; i++) Assert.True(Wait(chat.SendMessage($"{{message}} {i}")));
        Assert.False(Wait(chat.SendMessage("too fast")));
        Assert.StartsWith("Not so fast", chat.Refused);
        Until(() => chat.messages.Count == 3);
        chat.ShowMessages();
        ClanChat.Pin(chat.messages[1]);
        Until(() => chat.pinMessage is not null);
        Assert.Equal((3, "{message} 1"), (chat.messages.Count, chat.pinMessage!.message));
    }

    [Theory]
    [InlineData(ClanRank.Member, ClanRank.Member, ClanRights.None)]
    [InlineData(ClanRank.CoLeader, ClanRank.Member, ClanRights.Kick)]
    [InlineData(ClanRank.CoLeader, ClanRank.CoLeader, ClanRights.None)]
    [InlineData(ClanRank.Leader, ClanRank.Member, ClanRights.Kick | ClanRights.PromoteToCoLead)]
    [InlineData(ClanRank.Leader, ClanRank.CoLeader, ClanRights.Kick | ClanRights.PromoteToLead | ClanRights.DemoteToMember)]
    public void Ranks_decide_what_one_can_do_about_others(int viewer, int member, ClanRights rights) =>
        Assert.Equal(rights, PlayerInCLan.PlayerEditpermissions(viewer, member));
}
