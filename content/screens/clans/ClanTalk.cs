using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the members say, newest below, and what all should know above it.</summary>
sealed class ClanTalk : Widget
{
    const int Longest = 200;

    readonly ClanChat chat = new();
    readonly TextField field = new(Icons.Chat, "Say something") { Limit = Longest };

    public ClanTalk()
    {
        this.With(chat);
        field.Submitted += _ => Send();
        Contains(Column(Space.S,
            Live(() => chat.pinMessage, pinned => pinned is null ? Heading("Chat") : Card(Panes.Own, Space.M, Space.S, Row(Space.S,
                Picture(Icons.Pin, 26, Colours.Gold), Line(pinned).Grow())).Named("PinnedLine")),
            Overlay(Live(() => ExternalDatabase.Instance.clanRank >= ClanRank.CoLeader, mayPin => Feed(() => chat.messages, said => mayPin ? Pinnable(said) : Line(said))),
                Middle(Small("").Always(empty => empty.Text = chat.messages.Count == 0 ? "Nobody has said anything yet." : ""))).High(0).Grow(),
            Live(() => chat.Refused, why => why == "" ? Gap() : Small(why, Colours.Warning)),
            new Pages(() => ClanChat.IsBanned ? 1 : 0,
                Row(Space.S, field.Named("ClanText").Wide(0).Grow(), IconButton(Icons.Next).Named("SendClanText").Hinted("Send").Does(Send)),
                Small(RLobbyChat.Muted))));
    }

    /// <summary>The line leaves the field when the server has it.</summary>
    async void Send()
    {
        string text = field.Text;
        if (await chat.SendMessage(text) && field.Live() is not null && field.Text == text) field.Set("");
        if (field.Live() is not null) Focus.Set(field, byKeys: false);
    }

    /// <summary>Name and words are plain text beside each other, whatever stands in them.</summary>
    static Line Line(ClanMessage said) => Column(0,
        Small(PlainText.Of(said.playerName), ClanLook.ColourOf(said.rank)).AsWritten(),
        new Paragraph(PlainText.Of(said.message), TextStyles.Body, Colours.Text, asWritten: true));

    static Widget Pinnable(ClanMessage said) => Row(Space.XS,
        Line(said).Grow(),
        new Button(Panes.Bare, 0, 0, Middle(Picture(Icons.Pin, 22, Colours.TextFaint))) { IsBodiless = true }.Sized(40, 40).Named("PinText").Hinted("Pin it above the chat")
            .Does(() => ClanChat.Pin(said)));
}
