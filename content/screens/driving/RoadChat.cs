using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the players of a shared city say to each other. Return writes and sends; while one writes, no key drives.</summary>
sealed class RoadChat : Widget
{
    const float Wide = 470, High = 460;

    readonly QVRealtimeChatManager chat;
    readonly IngamePlayers players = new();

    /// <summary>Made anew whenever the chat opens, as the panel is.</summary>
    TextField? Writing { get => field.Live(); set; }

    public RoadChat(QVRealtimeChatManager chat)
    {
        this.chat = chat;
        Contains(Live(() => chat.IsOpen, isOpen => isOpen ? new RoadSide(Panel(), Close) { Stays = true } : Gap()),
            Screen(TopRight(Column(0, Gap(86),
                Live(() => RoadSide.IsFree ? chat.LastMessage : null, last => last is { isLocal: false } said ? Last(said) : Gap())))),
            players.Hidden(), new EmoteRing().Hidden(), Overlay().Named("Cards").With(new ProfileHandler()));
        this.With(new HotKey(KeyboardKey.Enter, Open) { Rank = HotKey.Chat });
    }

    public void Toggle()
    {
        if (chat.IsOpen) Close();
        else Open();
    }

    public void ShowPlayers() => players.Object.Active = !players.Object.Active;

    void Open()
    {
        chat.IsOpen = true;
        AfterReal(0.05f, () => Focus.Set(Writing, byKeys: false));
    }

    /// <summary>Then one drives on.</summary>
    void Send()
    {
        chat.SendMessage(Writing!.Text);
        Close();
    }

    void Close()
    {
        Writing?.Set("");
        Focus.Set(null, byKeys: false);
        chat.IsOpen = false;
    }

    TextField NewField()
    {
        var line = Writing = new(Icons.Chat, "Say something") { Limit = PlainText.Longest };
        line.Submitted += _ => Send();
        line.Struck += key =>
        {
            if (key == KeyboardKey.Escape) Close();
        };
        line.Changed += text => chat.IsTyping = text != "";
        return line;
    }

    Widget Panel() => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Heading("Chat").Grow(), IconButton(Icons.Close, 44).Named("CloseChat").Does(Close)),
        Overlay(
            new ScrollView(false, Live(() => chat.messages, messages => Column(Space.XS,
                [.. messages.Select(Said)]))) { StaysAtEnd = true },
            Middle(Small("").Always(empty => empty.Text = chat.messages.Count == 0 ? "Nobody has said anything yet." : ""))).High(0).Grow(),
        RLobbyChat.MayWrite ? Row(Space.S, NewField().Named("ChatText").Wide(0).Grow(), IconButton(Icons.Next).Named("Send").Does(Send))
            : Small(RLobbyChat.Muted))).Sized(Wide, High).With(new Back(Close)).With(new Opening { From = new(40, 0) });

    static Widget Said(ChatMessageInfo said) => said.isLocal
        ? Bubble(said.senderName, said.messageText, own: true, isClub: said.isSubs) : Row(Space.XS,
        Bubble(said.senderName, said.messageText, colour: PlayerSigns.ColourOf(said.color), isClub: said.isSubs, number: said.idnumber).Grow(),
        new Button(Panes.Bare, 0, 0, Middle(Picture(Icons.Warning, 24, Colours.TextFaint))) { IsBodiless = true }.Sized(40, 40).Named("ReportWords").Hinted("Report")
            .Does(() => ReportDialog.Open(said.idnumber, said.senderName, said.messageText)));

    static Widget Last(ChatMessageInfo said) => Card(Panes.Panel with { Corner = Corner.M }, Space.M, Space.S, Column(0,
        Strong(said.senderName, PlayerSigns.ColourOf(said.color)).AsWritten(),
        new Paragraph(said.messageText, TextStyles.Small, Colours.Text, asWritten: true))).UpTo(Wide).With(new Opening { From = new(40, 0) });
}
