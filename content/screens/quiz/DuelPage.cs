using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Friends who are online, to be asked for a quiz.</summary>
sealed class DuelPage : MenuPage
{
    const float RowHeight = 92;

    public DuelPage() : this(new()) { }

    DuelPage(RLobbyFRPanelGrid friends) : base("Whom do you ask?", Overlay(
        List(() => friends.fps, RowHeight, Friend),
        Live(() => friends.fps.Count, count => count > 0 ? Gap()
            : Middle(Empty(Icons.Friends, "None of your friends is free now", "Whom you meet in a room can become one.", Button("Play with anybody")
                .Does(() => Top?.Close()))))).With(friends))
    {
    }

    static Widget Friend(Slot<QVFriendPlayerData> slot) => Card(Panes.Raised, Space.M, Space.S, Row(Space.M,
        RoomWords.Face(() => slot.Item.icon, () => slot.Item.idnumber, 64),
        Column(0, Strong("").AsWritten().Always(name => name.Text = slot.Item.username),
            Small("").Always(level => level.Text = $"Level {PlayerLevel.Instance?.CalculateLevel(slot.Item.Xp) ?? 1}")).Grow(),
        SmallButton("Challenge").Named("Challenge").Does(() =>
        {
            var friend = slot.Item;
            Top?.Close();
            Challenge(friend, () => { });
        })));

    /// <summary>Those with whom he is together stay behind, so he is asked first.</summary>
    public static void Challenge(QVFriendPlayerData friend, Action asked)
    {
        void Ask()
        {
            asked();
            (QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.QuizDuel) as DuelLobby)?.OnRequestDuel(friend.username, friend.idnumber);
        }
        if (!Rooms.Inside) Ask();
        else FriendRooms.Leave("The quiz has a room of its own.", "Ask", Ask);
    }
}
