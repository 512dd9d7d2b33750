using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One player of the shared city, and what one can do about him: befriend, not hear, or drive through.</summary>
sealed class IngamePlayerListInfo : Widget
{
    /// <summary>Oneself, until a list says whom it shows.</summary>
    public RLobbyPlayerInRoom Member { get; set; } = new(Client.Me!);

    static RoomClient Client => RoomSession.Instance.Client;

    public IngamePlayerListInfo() => Contains(Card(Panes.Raised, Space.S, 6, Row(Space.S,
        new Drawing(8, 52, (painter, box) => painter.Fill(box, 4, PlayerSigns.ColourOf(Member.Player))),
        RoomWords.Face(() => Member.Icon, () => Member.IdNumber, 52),
        Column(0,
            Strong("").AsWritten().Always(name => (name.Text, name.Colour) = (Member.Name, Member.IsClub ? Colours.Gold : Colours.Text)),
            Small("").Always(level => level.Text = Member.Player == Client.Me ? (Phrase)$"Level {PlayerLevel.Instance?.level ?? Member.Level}, you" : $"Level {Member.Level}")).Grow(),
        Act(Icons.Clan, "AskIntoClan", "Invite to your clan", member => ClanRequest.Invite(member.IdNumber, member.Name),
            member => ExternalDatabase.Instance is { clanId: not "", clanRank: 1 or 2 } && member.Player.Get<string>("clanName") is null or "", member => ClanRequest.IsAsked(member.IdNumber)),
        Act(Icons.Friends, "Befriend", "Become friends", member => RealtimeLobbyHandler.SendInvite(member),
            member => !member.IsFriend && member.IdNumber != "", member => member.IsAsked),
        Act(Icons.Mute, "Mute", "Not hear", member => QVRealtimeChatManager.MutePlayer(member.IdNumber, !QVRealtimeChatManager.IsMuted(member.Player)),
            member => member.IdNumber != "", member => QVRealtimeChatManager.IsMuted(member.Player)),
        Act(Icons.Car, "PassThrough", "Drive through each other", member => Pairs?.Ignore(member.Name, !Passes(member)), _ => true, Passes),
        Act(Icons.Flag, "Challenge", "Drag race", Challenge, _ => true, member => DragRaceTest.instance?.Asked == member.Name),
        Act(Icons.Warning, "Report", "Report", member => ReportDialog.Open(member.IdNumber, member.Name), member => member.IdNumber != "", _ => false))));

    static void Challenge(RLobbyPlayerInRoom member)
    {
        // Who asks back says yes.
        if (DragRaceTest.instance is { loadUI: true } race && race.Rival == member.Name) race.DragRaceRequest(true);
        else if (Refusal(member) is var (title, text)) Scenes.Find<Toasts>()?.Show(Icons.Flag, title, text);
        else NetworkManager.Instance?.localCar?.Get<DragRaceCar>()?.SendRaceRequest(member.Name);
    }

    static (Phrase Title, Phrase Text)? Refusal(RLobbyPlayerInRoom member) =>
        DragRaceTest.instance is null ? ("No drag race here", "This place has no strip. Zadu City has one")
        : ThisPlayer.IsOut ? ("Get into your car first", "Then ask for a race")
        : !PlayerManagerInGame.IsSlow ? ("Slow down first", "Then ask for a race")
        : !PlayerManagerInGame.IsAvailable ? ("You are busy", "Finish what you have begun, then ask")
        : !PlayerManagerInGame.IsReadyForDragRace() ? ("Two race there now", "Ask when they are through")
        : DriverMovementInfoSystem.instance?.characterOnlineList.Find(info => info.Player == member.Player) is { IsOut: true } ? ($"{member.Name} is not at the wheel", "Ask again a little later")
        : DragRaceTest.instance is { loadUI: true, Rival: { } asks } ? ($"{asks} asks you for a race", "Answer first")
        : DragRaceTest.instance.Asked is { } asked ? ($"{asked} is asked", "Wait for the answer") : null;

    static CollisionPreventionSystem? Pairs => CollisionPreventionSystem.Instance;
    static bool Passes(RLobbyPlayerInRoom member) => Pairs?.Ignores(Client.Name, member.Name) == true;

    /// <summary>Lit while it holds. Nobody needs it for himself.</summary>
    Button Act(Icon icon, string name, string hint, Action<RLobbyPlayerInRoom> press,
        Func<RLobbyPlayerInRoom, bool> fits, Func<RLobbyPlayerInRoom, bool> holds) =>
        IconButton(icon, 46).Named(name).Hinted(hint).Does(() => press(Member)).Always(button =>
        {
            // While the line is lost nobody is there, and nobody is oneself.
            bool shown = Client.Players.Contains(Member.Player) && Member.Player != Client.Me && fits(Member);
            (button.Interactable, button.Opacity) = (shown, shown ? 1 : 0);
            button.Pane = shown && holds(Member) ? Panes.Chosen with { Corner = Corner.Round } : Panes.Pill;
        });
}
