using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The clan of others, and the way into it. It is made for one showing only: a second one may open over it.</summary>
sealed class OtherClanPage(ShowOtherClan clan) : MenuPage("Clan", Live(() => (clan.Shown, clan.HasFailed), now =>
    now.Shown is { } shown ? Row(Space.M,
        ClanLook.Poster(shown, ExternalDatabase.Instance.clanId != "" ? Gap() : Door(clan, shown)).Wide(0).Grow(0.5f),
        Panel(Heading("Members"), clan.IsClosed
            ? Middle(Empty(Icons.Lock, "Closed doors", "Guards won't let us in. They want to keep the clan information as a secret!")).Grow()
            : List(() => shown.players, RowHigh, Member, columns: 2).High(0).Grow()).Wide(0).Grow()).Even()
    : now.HasFailed ? Middle(Empty(Icons.Signal, "Nobody answers", "The clan may be gone. Look whether you are online, or try again in a moment.",
        Button("Try again", Icons.Restart).Does(clan.AskAgain)))
    : Middle(Waits("Looking at the clan"))))
{
    const float RowHigh = 74;

    public static void Open(SceneObject place)
    {
        ShowOtherClan clan = new();
        new OtherClanPage(clan).With(clan).BuildOn(place);
    }

    static Widget Door(ShowOtherClan clan, Clan shown) => shown.playerCount >= shown.maxplayerCount ? Middle(Text("There is no room at the moment"))
        : Live(() => clan.HasApplied, hasApplied => hasApplied ? Middle(Text("Your application lies with its leaders"))
            : ActionButton("Apply", Icons.Clan).Named("ApplyToClan").First().Does(clan.Apply).Always(apply => apply.Interactable = !clan.IsApplying));

    static Widget Member(Slot<PlayerOfClan> slot) => Card(Panes.Bare, Space.S, Space.XS, Row(Space.S,
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 52),
        Column(0, Strong("").AsWritten().Always(name => name.Text = PlainText.Of(slot.Item.username)), ClanLook.Rank(() => slot.Item.rank)).Wide(0).Grow(),
        Small("").Always(level => level.Text = $"Level {PlayerLevel.Instance?.CalculateLevel(slot.Item.xp) ?? 1}"),
        IconButton(Icons.Friends, 48).Named("Befriend").Hinted("Become friends").Does(() => SearchAddPlayer.SendInvite(slot.Item.idnumber, slot.Item.username))
            .Always(ask => (ask.Interactable, ask.Opacity) = slot.Item.idnumber == Database.Instance.IdNumber || QVClientCallbacks.IsFriend(slot.Item.idnumber) ? (false, 0)
                : SearchAddPlayer.sendeds.Contains(slot.Item.idnumber) ? (false, 0.4f) : (true, 1))));

    public override void Close()
    {
        Cues.Heard(Cue.Back);
        MenuRotationController.Instance?.CloseObject(Object);
        Object.Destroy();
    }
}
