using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What the driver of one car says, and whether he is writing, for the bubble over it.</summary>
public sealed class ChatSyncer(RoomPlayer driver) : Component
{
    const double Shortest = 4, EachLetter = 0.05;

    double until;

    public string ChatText { get; private set; } = "";

    /// <summary>He writes something.</summary>
    public bool Writing { get; private set; }

    protected override void OnCreated()
    {
        var client = RoomSession.Instance.Client;
        client.On(CityEvents.Chat, (player, content) =>
        {
            if (player == driver && QVRealtimeChatManager.Read(player, content) is { } said) ShowChatText(said);
        });
        client.On(CityEvents.TypingBegan, (player, _) => Writing |= player == driver && !QVRealtimeChatManager.IsMuted(player));
        client.On(CityEvents.TypingEnded, (player, _) => Writing &= player != driver);
    }

    /// <summary>Long ones stay longer.</summary>
    void ShowChatText(ChatMessageInfo info)
    {
        (ChatText, Writing) = (info.messageText, false);
        until = Clock.RealTime + Shortest + info.messageText.Length * EachLetter;
    }

    protected override void OnFrame()
    {
        if (Clock.RealTime > until) ChatText = "";
    }
}
