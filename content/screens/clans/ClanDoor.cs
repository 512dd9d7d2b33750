using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>For who has no clan: those that look for people, those that have asked him, and one of his own.</summary>
sealed class ClanDoor : Widget
{
    const float RowHigh = 80, SideWide = 560;
    const string Leads = "You lead it, choose its emblem and colour, and all its members drive under them.";

    readonly TextField search = new(Icons.Search, "The name of a clan") { Limit = CreateClan.LongestName };
    readonly TextField name = new(Icons.Pencil, "Its name") { Limit = CreateClan.LongestName };
    readonly Fetched<Clan> clans;
    Phrase result = "";

    public ClanDoor()
    {
        clans = new(() => ClanSearch.FindClans(search.Text));
        search.Submitted += _ => Search();
        Contains(Row(Space.M,
            Panel(
                Row(Space.S, search.Named("ClanSearch").Grow(), Button("Search", Icons.Search).Does(Search)),
                Filled(List(() => clans.Items, RowHigh, ClanLook.Row), clans, "Looking for clans",
                    Live(() => search.Text == "", all => all ? Empty(Icons.Clan, "There is no clan yet", "Whoever founds the first one leads this board.")
                        : Empty(Icons.Clan, "There is none of this name", "Look for a part of it, or found it yourself."))).Grow()).Wide(0).Grow(),
            Column(Space.M,
                Live(() => ClanSystemController.Invitations, invited => invited.Count == 0 ? Gap() : Panel(
                    Row(Space.S, Heading("They want you"), Count(invited.Count)),
                    List(() => invited, RowHigh, Invitation).High(MathF.Min(3, invited.Count) * (RowHigh + Space.XS)))),
                Founding()).Wide(SideWide)).Even());
    }

    protected override void OnEnabled() => Search();

    void Search() => _ = clans.Load();

    static Widget Invitation(Slot<Clan> slot) => Card(Panes.Ready, Space.S, Space.XS, Row(Space.S,
        new Button(Panes.Bare, 0, 0, Row(Space.S, ClanLook.Emblem(() => slot.Item, 52),
            Column(0, Strong("").AsWritten().Always(clan => clan.Text = PlainText.Of(slot.Item.clanName)),
                Small("").Always(members => members.Text = $"{slot.Item.playerCount} of {slot.Item.maxplayerCount} members")).Grow())) { IsBodiless = true }
            .Named("ClanRow").Does(() => ClanView.ViewOtherClan(slot.Item.clanId)).Wide(0).Grow(),
        SmallButton("No").Named("RefuseClan").Does(() => ClanRequest.Reply(slot.Item, false)),
        SmallButton("Join").Named("JoinClan").Does(() => ClanRequest.Reply(slot.Item, true))));

    Widget Founding() => Panel(
        Heading("Found your own"),
        Story(Leads),
        name.Named("ClanName"),
        Live(() => result, why => why.Key == "" ? Gap() : new Paragraph(why, TextStyles.Body, Colours.Warning)),
        Row(Space.M, Gold(CreateClan.Price).Grow(), ActionButton("Found it", Icons.Clan).Named("FoundClan").Does(Ask)
            .Always(found => found.Interactable = !ClanPurchase.IsAsking)));

    /// <summary>Without a name there is nothing to buy yet.</summary>
    void Ask()
    {
        if (string.IsNullOrWhiteSpace(name.Text)) Found();
        else CarPurchasePanelInfo.PriceInfo(CreateClan.Price, true, Found, thing: "a clan of your own", lasts: Leads);
    }

    async void Found()
    {
        (bool done, result) = await CreateClan.SendCreateClan(name.Text);
        if (!done) return;
        Cues.Heard(Cue.Coin);
        ClanPopupManager.ShowInfoPopup(result);
    }
}
