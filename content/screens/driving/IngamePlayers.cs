using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Everybody in the shared city, and what one can do about him: befriend, not hear, or drive through.</summary>
sealed class IngamePlayers : Widget
{
    const float Wide = 640, RowHeight = 76;

    public IngamePlayers() => Contains(new RoadSide(Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Space.S, Heading("").AsWritten().Always(name => name.Text = RLobbyGameSettings.RoomName).Grow(),
            Strong("").Firm().Always(count => count.Text = $"{Client.Players.Count}/{Client.Options.Size}"),
            IconButton(Icons.Close, 44).Named("ClosePlayers").Does(Close)),
        List(() => Members, RowHeight, Entry).High(0).Grow()))
            .Sized(Wide, 560).With(new Back(Close)).With(new Opening { From = new(40, 0) }), () => Close()));

    static RoomClient Client => RoomSession.Instance.Client;
    static IReadOnlyList<RLobbyPlayerInRoom> Members => IngamePlayerList.Instance?.players ?? [];

    void Close() => Object.Active = false;

    /// <summary>Nobody looks for others during a race, and the strip lies behind it.</summary>
    protected override void OnFrame()
    {
        if (DragRaceTest.instance is { isPlaying: true }) Close();
    }

    static Widget Entry(Slot<RLobbyPlayerInRoom> slot) => Card(Panes.Raised, Space.S, 6, Row(Space.S,
        new Drawing(8, 52, (painter, box) => painter.Fill(box, 4, PlayerSigns.ColourOf(slot.Item.Player))),
        RoomWords.Face(() => slot.Item.Icon, () => slot.Item.IdNumber, 52),
        Column(0,
            Strong("").AsWritten().Always(name => (name.Text, name.Colour) = (slot.Item.Name, slot.Item.IsClub ? Colours.Gold : Colours.Text)),
            Small("").Always(level => level.Text = slot.Item.Player == Client.Me ? (Phrase)$"Level {slot.Item.Level}, you" : $"Level {slot.Item.Level}")).Grow(),
        Act(slot, Icons.Clan, "AskIntoClan", "Invite to your clan", member => ClanRequest.Invite(member.IdNumber, member.Name),
            member => ExternalDatabase.Instance is { clanId: not "", clanRank: 1 or 2 } && member.Player.Get<string>("clanName") is null or "", member => ClanRequest.IsAsked(member.IdNumber)),
        Act(slot, Icons.Friends, "Befriend", "Become friends", member => RealtimeLobbyHandler.SendInvite(member),
            member => !member.IsFriend && member.IdNumber != "", member => member.IsAsked),
        Act(slot, Icons.Mute, "Mute", "Not hear", member => QVRealtimeChatManager.MutePlayer(member.IdNumber, !QVRealtimeChatManager.IsMuted(member.Player)),
            member => member.IdNumber != "", member => QVRealtimeChatManager.IsMuted(member.Player)),
        Act(slot, Icons.Car, "PassThrough", "Drive through each other", member => Pairs?.Ignore(member.Name, !Passes(member)), _ => true, Passes),
        Act(slot, Icons.Flag, "Challenge", "Drag race", Challenge, _ => true, member => DragRaceTest.instance?.Asked == member.Name),
        Act(slot, Icons.Warning, "Report", "Report", member => ReportDialog.Open(member.IdNumber, member.Name), member => member.IdNumber != "", _ => false)));

    static void Challenge(RLobbyPlayerInRoom member)
    {
        if (Refusal is var (title, text)) Scenes.Find<Toasts>()?.Show(Icons.Flag, title, text);
        else NetworkManager.Instance?.localCar?.Get<DragRaceCar>()?.SendRaceRequest(member.Name);
    }

    static (Phrase Title, Phrase Text)? Refusal =>
        DragRaceTest.instance is null ? ("No drag race here", "This place has no strip. Zadu City has one")
        : ThisPlayer.IsOut ? ("Get into your car first", "Then ask for a race")
        : !PlayerManagerInGame.IsSlow ? ("Slow down first", "Then ask for a race")
        : !PlayerManagerInGame.IsAvailable ? ("You are busy", "Finish what you have begun, then ask")
        : !PlayerManagerInGame.IsReadyForDragRace() ? ("Two race there now", "Ask when they are through") : null;

    static CollisionPreventionSystem? Pairs => CollisionPreventionSystem.Instance;
    static bool Passes(RLobbyPlayerInRoom member) => Pairs?.Ignores(Client.Name, member.Name) == true;

    /// <summary>Lit while it holds. Nobody needs it for himself.</summary>
    static Button Act(Slot<RLobbyPlayerInRoom> slot, Icon icon, string name, string hint, Action<RLobbyPlayerInRoom> press,
        Func<RLobbyPlayerInRoom, bool> fits, Func<RLobbyPlayerInRoom, bool> holds) =>
        IconButton(icon, 46).Named(name).Hinted(hint).Does(() => press(slot.Item)).Always(button =>
        {
            bool shown = slot.Item.Player != Client.Me && fits(slot.Item);
            (button.Interactable, button.Opacity) = (shown, shown ? 1 : 0);
            button.Pane = shown && holds(slot.Item) ? Panes.Chosen with { Corner = Corner.Round } : Panes.Pill;
        });
}
