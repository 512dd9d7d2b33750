using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Says for a while who has come into the shared street, or has left it.</summary>
sealed class PlayerActivities : Widget
{
    const float Seconds = 5;

    readonly Label name = Strong("").AsWritten(), what = Text("");
    readonly Opening opening = new(open: false) { From = new(0, -30) };

    public PlayerActivities() => Contains(Screen(Top(Card(Panes.Pill, Space.L, Space.S, Row(Space.S, name, what)).With(opening))));

    public void ChangePlayerActivityText(string Name, bool IsJoined)
    {
        (name.Text, what.Text) = (Name, IsJoined ? "has joined the game" : "has left the game");
        opening.Open();
        Cancel(opening.Close);
        AfterReal(Seconds, opening.Close);
    }

    protected override void OnCreated()
    {
        if (RoomSession.Current is not { } room) return;
        room.PlayerEntered += Greet;
        room.PlayerLeft += Miss;
    }

    protected override void OnDestroyed()
    {
        if (RoomSession.Current is not { } room) return;
        room.PlayerEntered -= Greet;
        room.PlayerLeft -= Miss;
    }

    void Greet(RoomPlayer player) => ChangePlayerActivityText(player.Name, true);
    void Miss(RoomPlayer player) => ChangePlayerActivityText(player.Name, false);
}
