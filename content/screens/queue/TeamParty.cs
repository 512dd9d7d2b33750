using Quarv.Engine;
using Quarv.Wire;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Two for the team arena: whom to ask, and what one writes to the other before both look for rivals.</summary>
sealed class TeamParty : Widget
{
    const float Side = 500, Face = 84;

    readonly MenuMatchmakingHelper menu;
    readonly FriendsPanelGrid friends = new() { forMatchmakingSystem = true };

    static MatchmakingSystem Queue => MatchmakingSystem.Instance!;

    public TeamParty(MenuMatchmakingHelper menu, OBRMenuChat chat)
    {
        this.menu = menu;
        this.With(friends);
        Contains(Row(Space.L, Column(Rest(), Team().Wide(Side)), Rest(), Live(() => menu.Mate is not null, isPair => isPair ? new QueueTalk(chat) : Friends()).Wide(Side + 60)).Even());
    }

    Widget Team() => Panel(
        Row(Heading("Your team").Grow(), Say("", TextStyles.Heading, Colours.TextSoft).AsWritten().Always(count => count.Text = menu.playerCount)),
        Place(Database.Instance.Username, Database.Instance.CurrentIcon, "You"),
        Live(() => menu.Mate is { } mate ? (mate.username, mate.icon) : default, mate => mate.username is null
            ? Row(Space.M, Picture(Icons.Person, Face, Colours.TextFaint), Column(2, Strong("Nobody yet", Colours.TextSoft), new Paragraph("Ask a friend, or get a mate from those who wait.", TextStyles.Small, Colours.TextSoft).Wide(Side - 200)))
            : Place(PlainText.Of(mate.username), mate.icon, "Drives with you").With(new Opening { From = new(-60, 0) })),
        ActionButton("Look for rivals", Icons.Search).Named("Start").First().Does(Queue.TakeToTheNextStep));

    static Line Place(string name, string icon, Phrase what) => Row(Space.M, RoomWords.Face(() => icon, Face), Column(2, Strong(name).AsWritten(), Small(what)));

    Widget Friends() => Panel(
        Heading("Ask a friend"),
        Filled(List(() => friends.fps, FriendRow.High, Friend), () => friends.fps.Count > 0 ? Filling.Full : friends.IsLoading ? Filling.Loading : friends.HasFailed ? Filling.Failed : Filling.Empty,
            "Looking where your friends are", Empty(Icons.Friends, "None of your friends is online", "You can look for rivals all the same: somebody will drive with you."),
            friends.GetFriendsFromServer).High(0).Grow());

    static Widget Friend(Slot<FriendPanel> slot) => Card(Panes.Bare, Space.M, Space.S, Row(Space.M,
        RoomWords.Face(() => slot.Item.PlayerData.icon, () => slot.Item.PlayerData.idnumber, 60),
        FriendRow.Words(() => slot.Item.PlayerData, () => slot.Item.IsAsked ? "Is asked" : slot.Item.Place).Grow(),
        SmallButton("Ask").Named("AskFriend").Does(() => Ask(slot.Item)).Always(ask => ask.Interactable = slot.Item.CanBeInvited && !slot.Item.IsAsked)));

    static void Ask(FriendPanel friend)
    {
        friend.Asked();
        API.Emit(QueueEvents.Invite, new(friend.PlayerData.idnumber));
    }
}

/// <summary>What those who wait together write to each other.</summary>
sealed class QueueTalk : Widget
{
    readonly OBRMenuChat chat;
    readonly TextField field = new(Icons.Chat, "Say something") { Limit = PlainText.Longest };

    public QueueTalk(OBRMenuChat chat)
    {
        this.chat = chat;
        field.Submitted += _ => Send();
        Contains(Panel(
            Heading("Chat"),
            new ScrollView(false, Live(() => chat.messages, lines => Column(Space.XS, [.. lines.Reverse().Select(line =>
                (Widget)Bubble(PlainText.Of(line.senderUsername), line.message, own: line.senderId == Database.Instance.IdNumber))]))) { StaysAtEnd = true }.High(0).Grow(),
            RLobbyChat.MayWrite ? Row(Space.S, field.Named("ChatText").Wide(0).Grow(), IconButton(Icons.Next).Named("Send").Hinted("Send").Does(Send))
                : Small(RLobbyChat.Muted)));
    }

    void Send()
    {
        chat.OnClick_ToSendMessage(field.Text);
        field.Set("");
    }
}
