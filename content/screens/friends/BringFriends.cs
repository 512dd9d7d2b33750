using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The own code for those who don't play yet, that of a friend, and a gift for each who came.</summary>
sealed class BringFriends : Widget
{
    const int Columns = 5;

    readonly TextField friends = new(Icons.Gift, "The code of your friend") { Limit = 16 };
    Pixels? picture;
    bool isAsking;
    Phrase told = "", refused = "";

    public BringFriends() => Contains(Row(Space.L,
        Column(Space.M,
            Heading("For those who don't play yet"),
            Story("They type in your code when they begin, and get gold. You get a gift for each who has earned experience."),
            Live(() => picture, seen => seen is null ? Gap() : new ImageBox(Artwork.Of(seen), 470, 247)),
            ActionButton("Invite", Icons.Share).Does(Invite).Always(invite => invite.Interactable = !isAsking),
            new Paragraph("", TextStyles.Small, Colours.TextSoft).Always(text => text.Text = told),
            Rest(),
            Live(() => QVShare.OnPanelOpen, open => open ? Redeem() : Small("You have had the gold for the code of a friend"))).Wide(470),
        Column(Space.M,
            Row(Heading("A gift for each who came").Grow(), Live(() => ExternalDatabase.Instance.inviteCompleteFriendCount, count => Small(count == 1 ? (Phrase)"One friend came" : $"{count} friends came"))),
            Live(() => QVShare.Gifts, gifts => gifts.Count == 0 ? Middle(Text("The gifts come with the game server", Colours.TextSoft))
                : Grid(Columns, [.. gifts.Select((gift, i) => Step(new(i, gift)))]))).Grow()).Even());

    protected override void OnEnabled() => QVShare.UpdateInviteGUI();

    async void Invite()
    {
        isAsking = true;
        string? code = await QVShare.SendInvite();
        isAsking = false;
        if (code is null)
        {
            told = "Nobody answers. Try again in a moment.";
            return;
        }
        Raylib.SetClipboardText(QVShare.TextFor(code));
        picture = await InvitePicture.Of(code);
        _ = ScreenshotScript.Keep(picture);
        told = "Text and code are in your clipboard, a picture with the code lies among your screenshots. Send both to your friend.";
    }

    Widget Redeem()
    {
        friends.Submitted += _ => Claim();
        return Column(Space.S,
            Row(Strong("Did a friend bring you?").Grow(), Gold(QVShare.rewardGold)),
            Row(Space.S, friends.Named("FriendsCode").Grow(), SmallButton("Redeem").Does(Claim).Always(redeem => redeem.Interactable = !isAsking)),
            Small("", Colours.Warning).Always(text => text.Text = refused));
    }

    async void Claim()
    {
        (isAsking, refused) = (true, "");
        bool? taken = await QVShare.SendClaimInviteFromFriend(friends.Text);
        // The one that is for his friends lies in his clipboard.
        bool isOwn = taken == false && string.Equals(await QVShare.SendInvite(), friends.Text.Trim(), StringComparison.OrdinalIgnoreCase);
        (isAsking, refused) = (false, taken switch
        {
            null => "Nobody answers. Try again in a moment.", false => isOwn ? "This is your own code." : "Nobody has this code.", _ => "",
        });
        if (taken == true) Scenes.Find<Toasts>()?.Show(Icons.Gold, "It is yours", $"{QVShare.rewardGold} gold from your friend", Colours.Gold);
    }

    static Widget Step(InviteGiftObject step) => Live(() => (step.IsReached, step.IsRedeemed), now => new Card(now is (true, false) ? Panes.Ready : Panes.Raised, 8, Space.S,
        Column(Space.S,
            Middle(Tag(step.index == 0 ? (Phrase)"1 friend" : $"{step.index + 1} friends")),
            Middle(DailyRewards.Picture(GiftOf(step))).High(72),
            Middle(Strong(DailyRewards.TextOf(GiftOf(step)))),
            Middle(now switch
            {
                (true, false) => SmallButton("Claim").Named($"Claim{step.index}").Does(() => Claim(step)),
                (_, true) => Picture(Icons.Check, 34, Colours.TextSoft),
                _ => Small("Not yet"),
            }).High(52))));

    /// <summary>A car that he has comes as gold; the one that came stays a car.</summary>
    static Objects.Hediye GiftOf(InviteGiftObject step) => step.IsRedeemed ? step.gift : step.gift.ForPlayer;

    static void Claim(InviteGiftObject step)
    {
        if (step.Claim()) Cues.Heard(Cue.Coin);
    }
}
