using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// What lies over the road. It only lists the panels, from back to front: a new one is a file beside this one and a line here.
/// The keys drive, so nothing here takes them but what is written in.
/// </summary>
public sealed class DrivingDisplay : Widget
{
    readonly UIPropertiesSystem arranging = new();
    readonly HudEditor editor;

    public DrivingDisplay(MinimapZoom map)
    {
        var (sprint, radio) = (new SprintPanel(), new CarRadio());
        editor = new(arranging);
        Phone phone = new(sprint, radio, arranging);
        KeysDrive = true;
        this.With(arranging);
        UIPropertiesSystem.Load();
        Contains(
            new SnowOnGlass(),
            new ViewHand(),
            new DrivingPanel().WhileDriving(() => TutorialAudioManager.Instance is { isStart: true } || DragStart.IsFilming),
            new WalkingPanel(),
            new CornerPanel(phone).WhileDriving(() => DragStart.IsFilming),
            radio,
            phone.WhileDriving(() => DragStart.IsFilming),
            sprint.Hidden(),
            new Minimap(map).WhileDriving(() => DragStart.IsFilming || OBRManager.Instance is not null),
            new MissionPanels().WhileDriving(),
            new DriftPanels().WhileDriving(),
            new ShopPanels().WhileDriving(),
            new ShopSum().WhileDriving(() => ThisPlayer.IsMeasured),
            new DragRacePanel().WhileDriving(),
            new StreetRacePanel().WhileDriving(),
            new Toasts().With(new WayBackNews()),
            new PhotoKey(),
            editor.Hidden());
    }

    protected override void OnCreated() => arranging.uiPropertyPanel = editor.Object;
}

static class Road
{
    /// <summary>Pages over the road, the end of a level and whoever frames a picture want its place.</summary>
    /// <param name="waits">Who else may want it.</param>
    public static T WhileDriving<T>(this T panel, Func<bool>? waits = null) where T : Widget
    {
        panel.KeysDrive = true;
        return panel.Always(all => all.Opacity = IsTaken || waits?.Invoke() == true ? 0 : 1);
    }

    static bool IsTaken => Cover.IsAnyOpen || StartPointScript.Instance is { IsOver: true } || PhotoModeController.IsOn;
}
