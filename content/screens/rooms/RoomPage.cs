using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Where the players of a room gather before they drive: their cars beside the own one, their chat, and the master's settings.</summary>
sealed class RoomPage : HallPage
{
    /// <summary>In narrow windows the hall needs the room.</summary>
    static float Side => Math.Clamp(Canvas.Window.X * 0.235f, 345, 430);

    public RoomPage() : base("Your room", Row(Space.M,
        Column(Space.M, new RoomPeople().High(0).Grow(), new RoomChat(Scenes.Find<RLobbyChat>()!).High(0).Grow()).Wide(Side),
        Overlay(new FreePart(), At(0.5f, 1, QuietButton("Change car", Icons.Garage).Named("ChangeCar")
            .Does(() => Scenes.Find<MainMenu>()?.Open("Garage")))).Grow(),
        Column(Space.M, new RoomSettings(Scenes.Find<RLobbyGameSettings>()!), Rest(), Start()).Wide(Side)).Even(), StandPlates.All())
    {
    }

    static MenuCamera? Camera => GarageManager.Instance?.currentCamera?.Get<MenuCamera>();
    static RealtimeLobbyHandler? Room => RealtimeLobbyHandler.Instance;

    /// <summary>The master starts; the others see what they wait for.</summary>
    static Widget Start() => Live(() => (Rooms.IsMaster, Counting: RStartGame.Instance?.IsCounting == true), state =>
        state is (true, false) ? PlayButton(Say("PLAY", TextStyles.Display with { Size = Side / 6 })).First().Does(() => RStartGame.Instance?.StartCountdownForEveryone())
        : Card(Panes.Panel, Space.L, Space.M, Row(Space.M, Waiting.Spinner(54), state.Counting
            ? Story("The city opens. You follow in a moment.", Colours.Text).Grow()
            : Story($"{RoomSession.Instance.Client.Master?.Name} starts the ride when all are here.", Colours.Text).Grow())).High(TileHeight));

    /// <summary>A room that waits ends with its master, so he is asked first.</summary>
    public override void Close()
    {
        if (!Rooms.Inside) base.Close();
        else if (Rooms.IsMaster && Room?.activePlayers.Count > 0)
            Dialogs.Ask("Close the room?", "Those who are here leave it with you.", QuietButton("Stay"), ActionButton("Close the room").Does(Rooms.Leave));
        else Rooms.Leave();
    }

    /// <summary>Without its room it goes, whatever the hall is doing.</summary>
    public override bool MayClose => !Rooms.Inside || base.MayClose;

    protected override void OnCreated()
    {
        base.OnCreated();
        QVLobbyHandler.Rides?.Closed += base.Close;
        RoomSession.Instance.Client.Disconnected += _ => base.Close();
        // People talk here, and wait for long. Rivals who meet on the same places rev their engines.
        foreach (var place in Room?.spawnTransforms ?? [])
            place.Get<SpawnCarTest>()?.Arrived += guest =>
            {
                if (Object.Shown) guest.KillEngine();
            };
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Room?.ShowsCars = true;
        Run(GoHome(() => Camera?.StepBack(12)));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Room?.ShowsCars = false;
        Camera?.Return();
    }
}
