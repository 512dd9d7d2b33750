using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// What lies over the road. It only lists the panels, from back to front: a new one is a file beside this one and a line here.
/// The keys drive, so nothing here takes them but what is written in.
/// </summary>
public sealed class DrivingDisplay : Widget
{
    public DrivingDisplay(MinimapZoom map)
    {
        var (editor, sprint, radio) = (new HudEditor(), new SprintPanel(), new CarRadio());
        KeysDrive = true;
        ControlPlaces.Load();
        Contains(
            new SnowOnGlass(),
            new ViewHand(),
            new DrivingPanel(),
            new WalkingPanel(),
            new CornerPanel(editor, sprint, radio),
            radio,
            sprint.Hidden(),
            new Minimap(map),
            new MissionPanels(),
            new DriftPanels(),
            new Toasts(),
            new PhotoKey(),
            editor.Hidden());
    }
}
