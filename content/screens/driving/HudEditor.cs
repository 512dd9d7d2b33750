using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Lies over the driving display while the player arranges his controls: drag to move, sliders for size and opacity.</summary>
public sealed class HudEditor : Widget
{
    readonly Dictionary<UIProperty, Pointer> handles = [];
    readonly Slider size = new(100, 60, 160), clearness = new(1, 0.25f, 1);
    readonly UIPropertiesSystem system;

    public HudEditor(UIPropertiesSystem system)
    {
        this.system = system;
        size.Changed += system.SetCurrentUIScale;
        clearness.Changed += system.SetCurrentUIColorTransparent;
        size.Released += _ => system.SaveProperty();
        clearness.Released += _ => system.SaveProperty();
        Contains(Screen(Centre(Sheet())));
        this.With(new Back(Leave));
    }

    /// <summary>It can be dragged aside when it covers what is being arranged.</summary>
    Widget Sheet() => Card(Panes.Float, Space.L, Space.M, Column(Space.M,
        Row(Space.M, Column(0, Heading("Arrange controls"),
            Small("").Always(chosen => chosen.Text = system.currentReference is { } control ? NameOf(control.Key) : "Touch a control")).Grow(),
            IconButton(Icons.Close, 44).Named("CloseArranging").Does(Leave)),
        Row(Space.L,
            Told("Size", size, () => size.Value / 100),
            Told("Opacity", clearness, () => clearness.Value))
            .Always(sliders => (sliders.Opacity, sliders.Sealed) = system.currentReference is null ? (0.4f, true) : (1, false)),
        Row(
            QuietButton("Undo").Does(system.BackProperty).Always(undo => undo.Interactable = system.isChanging).Grow(),
            QuietButton("Reset all").Does(system.Reset).Grow(),
            ActionButton("Save", Icons.Check).Does(system.Save).Always(save => save.Interactable = system.isChanging).Grow()))).Wide(700).Draggable();

    static Line Told(string name, Slider slider, Func<float> part) =>
        Column(0, Row(Small(name).Grow(), Small("").Always(share => share.Text = Words.Share(part()))), slider.Named(name)).Wide(0).Grow();

    static Phrase NameOf(string key) => key switch
    {
        "Steering" => "Arrows to steer", "Lever" => "Gear lever", "Corner" => "Menu", "Speed" => "Gauges", "Handbrake" => "Handbrake and nitro",
        "DragRace" => "Drag race", "Wheel" => "Steering wheel", "Gas" => "Accelerator", "Joystick" => "Stick to walk with", "OwnEyes" => "View",
        "Minimap" => "Map", _ => key,
    };

    void Leave()
    {
        if (!system.isChanging) system.StopUIPropertySystem();
        else Dialogs.Ask("Keep what you have arranged?", "What isn't saved goes back to where it was.",
            QuietButton("Go on arranging"), QuietButton("Leave it").Does(system.StopUIPropertySystem), ActionButton("Save").First().Does(() =>
            {
                system.Save();
                system.StopUIPropertySystem();
            }));
    }

    protected override void OnFrame()
    {
        foreach (var control in UIProperty.Shown)
            if (control.HasSize && !handles.ContainsKey(control)) Take(control);
        if (system.currentReference is not { } chosen) return;
        size.SetSilently(chosen.Place.Zoom * 100);
        clearness.SetSilently(chosen.Place.Opacity);
    }

    void Take(UIProperty control)
    {
        var handle = new Pointer { TakesDrags = true };
        handle.Down += _ => control.SelectUI();
        handle.Dragged += control.DragUI;
        handle.DragEnded += _ => control.EndDrag();
        control.Widget.Sealed = true;
        control.Object.Add(handle);
        handles.Add(control, handle);
    }

    protected override void OnDisabled()
    {
        foreach (var (control, handle) in handles)
        {
            if (control.Live() is null) continue;
            control.Widget.Sealed = false;
            handle.DestroyNow();
        }
        handles.Clear();
        system.StopUIPropertySystem();
    }

    protected override void Draw(Painter painter)
    {
        foreach (var control in handles.Keys.Where(control => control.Live() is { Object.Shown: true, HasSize: true }))
        {
            bool isChosen = control == system.currentReference;
            var colour = !control.UIInCanvas() ? Colours.Danger : isChosen ? Colours.Gold : Colours.White.At(0.45f);
            var box = control.Widget.InWindow().Inset(-7);
            if (isChosen) painter.Fill(box, Corner.M, colour.At(0.12f));
            painter.Edge(box, Corner.M, colour, width: isChosen ? 3.5f : 2);
        }
        DrawParts(painter);
    }
}
