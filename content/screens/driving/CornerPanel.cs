using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The upper right corner: what is not needed while driving on.</summary>
sealed class CornerPanel : Widget
{
    readonly UIOpenClose view = new();
    bool isOpen = true;

    public CornerPanel(HudEditor editor, SprintPanel sprint, CarRadio radio)
    {
        Contains(Screen(TopRight(new AtHand(Row([.. Others(),
            CarSwitch(Icons.Radio, () => radio.IsOpen, radio.Toggle).Named("Radio").Keyed("Radio", "R"),
            .. RideMode.Now.HasPhotos ? [HudButton(Icons.Photo).Named("Photo").Keyed("Photo mode", "P").Does(PhotoKey.Frame)] : (Widget[])[],
            HudButton(Icons.Stopwatch).Named("Sprint").Hinted("Time a sprint").Does(() => sprint.Object.Active = !sprint.Object.Active),
            HudButton(Icons.Eye).Named("ClearView").Hinted("Fewer controls").Does(ChangeView),
            HudButton(Icons.Pencil).Named("Arrange").Hinted("Arrange controls").Does(() => editor.Object.Active = true)
                .Always(arrange => arrange.Interactable = DragRaceTest.instance is not { IsStarting: true }),
            HudButton(Icons.Pause).Named("PauseButton").Keyed("Menu", "Esc")
                .Does(() => Scenes.Find<PauseMenu>()?.Open())]).With(new Movable("Corner"))))));
        this.With(view);
    }

    /// <summary>Only where there are some.</summary>
    static Widget[] Others()
    {
        if (!Rooms.Inside) return [];
        var emotes = HudButton(Icons.Smile).Named("Emotes").Hinted("Emotes").Does(() => Scenes.FindAll<EmoteRing>(hiddenToo: true).FirstOrDefault()?.Toggle());
        return !RideMode.Now.HasChat ? [emotes] :
        [
            Marked(HudButton(Icons.Chat).Named("Chat").Keyed("Chat", "Return").Does(() => Scenes.Find<RoadChat>()?.Toggle()),
                Live(() => QVRealtimeChatManager.Instance?.UnseenCount ?? 0, unseen => unseen > 0 ? Count(unseen) : Gap())),
            HudButton(Icons.Friends).Named("Players").Hinted("Players").Does(() => Scenes.Find<RoadChat>()?.ShowPlayers()),
            .. DragRaceTest.instance is null ? (Widget[])[] :
                [HudButton(Icons.Flag).Named("DragRace").Hinted("Drag race").Does(() => Scenes.Find<RoadChat>()?.ShowPlayers())],
            emotes,
        ];
    }

    /// <summary>In the driver's seat the car has gauges of its own.</summary>
    void ChangeView()
    {
        view.closingItems.Clear();
        view.closingItems.AddRange(Parent!.Object.All<Movable>(hiddenToo: true).Where(control => control.Key is "Speed" or "Lever")
            .Select(control => control.Object));
        view.OpenCloseObjects(isOpen = !isOpen);
    }
}
