using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The chat of a room, newest below. Return sends.</summary>
sealed class RoomChat : Widget
{
    readonly RLobbyChat chat;
    readonly TextField field = new(Icons.Chat, "Say something") { Limit = PlainText.Longest };

    public RoomChat(RLobbyChat chat)
    {
        this.chat = chat;
        field.Submitted += _ => Send();
        Contains(Panel(
            Heading("Chat"),
            new ScrollView(false, Live(() => chat.messages, messages => Column(6, [.. messages.Reverse().Select(line => Line(line.Type, line.Message))])))
                { StaysAtEnd = true }.High(0).Grow(),
            RLobbyChat.MayWrite ? Row(Space.S, field.Named("ChatText").Wide(0).Grow(), IconButton(Icons.Next).Named("Send").Hinted("Send").Does(Send))
                : Small(RLobbyChat.Muted)));
    }

    void Send()
    {
        chat.SendChatMessage(field.Text);
        field.Set("");
    }

    static Widget Line(ChatMessageType type, LobbyChatMessage said) => type == ChatMessageType.info
        ? Small($"{said.sender} {(Phrase)said.message}", Colours.TextFaint)
        : new Paragraph($"<b>{said.sender}</b>  {said.message}", TextStyles.Small, said.isSubs ? Colours.Gold : Colours.Text);
}
