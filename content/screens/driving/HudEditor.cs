using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Lies over the driving display while the player arranges his controls: drag to move, sliders for size and opacity.</summary>
public sealed class HudEditor : Widget
{
    readonly Stack<(Movable Control, ControlPlace Place)> done = [];
    readonly List<(Movable Control, Pointer Pointer)> controls = [];
    readonly Slider size = new(1, 0.6f, 1.6f), clearness = new(1, 0.25f, 1);
    ControlPlace before;

    public HudEditor()
    {
        size.Changed += zoom => Change(place => place with { Zoom = zoom });
        clearness.Changed += opacity => Change(place => place with { Opacity = opacity });
        size.Released += _ => Remember();
        clearness.Released += _ => Remember();
        Contains(Screen(Centre(Sheet())));
        this.With(new Back(Finish));
    }

    public static bool IsOpen { get; private set; }

    public Movable? Chosen { get => field.Live(); private set; }

    /// <summary>It can be dragged aside when it covers what is being arranged.</summary>
    Widget Sheet() => Card(Panes.Float, Space.L, Space.M, Column(Space.M,
        Row(Heading("Arrange controls").Grow(), Strong("", Colours.Gold).Always(name => name.Text = Chosen?.Key ?? "Touch a control")),
        Row(Space.L,
            Column(0, Small("Size"), size).Wide(0).Grow(),
            Column(0, Small("Opacity"), clearness).Wide(0).Grow()),
        Row(
            QuietButton("Undo").Does(Undo).Always(undo => undo.Interactable = done.Count > 0).Grow(),
            QuietButton("Reset all").Does(Reset).Grow(),
            ActionButton("Done", Icons.Check).Does(Finish).Grow()))).Wide(680).Draggable();

    protected override void OnEnabled()
    {
        IsOpen = true;
        foreach (var control in Parent!.Object.All<Movable>().Where(control => control.Widget.Box.W > 1))
        {
            var pointer = new Pointer { TakesDrags = true };
            pointer.Down += _ => Choose(control);
            pointer.Dragged += touch => control.Widget.Moved += touch.Step * control.Widget.Zoom;
            pointer.DragEnded += _ => Drop(control);
            control.Widget.Sealed = true;
            control.Object.Add(pointer);
            controls.Add((control, pointer));
        }
    }

    protected override void OnDisabled()
    {
        IsOpen = false;
        foreach (var (control, pointer) in controls)
        {
            if (control.Live() is null) continue;
            control.Widget.Sealed = false;
            pointer.DestroyNow();
        }
        controls.Clear();
        done.Clear();
        Chosen = null;
    }

    void Choose(Movable control)
    {
        (Chosen, before) = (control, control.Place);
        size.SetSilently(before.Zoom);
        clearness.SetSilently(before.Opacity);
    }

    void Drop(Movable control)
    {
        if (control.IsOutside) control.Place = before;
        Remember();
    }

    void Change(Func<ControlPlace, ControlPlace> change)
    {
        if (Chosen is { } control) control.Place = change(control.Place);
    }

    void Remember()
    {
        if (Chosen is not { } control || control.Place == before) return;
        done.Push((control, before));
        before = control.Place;
    }

    void Undo()
    {
        if (!done.TryPop(out var last)) return;
        last.Control.Place = last.Place;
        Choose(last.Control);
    }

    void Reset()
    {
        foreach (var (control, _) in controls) control.Place = ControlPlace.Default;
        done.Clear();
        if (Chosen is { } chosen) Choose(chosen);
    }

    void Finish()
    {
        foreach (var (control, _) in controls) control.Save();
        ControlPlaces.Save();
        Object.Active = false;
    }

    protected override void Draw(Painter painter)
    {
        foreach (var (control, _) in controls)
        {
            var colour = control.IsOutside ? Colours.Danger : control == Chosen ? Colours.Gold : Colours.White.At(0.45f);
            var box = control.Widget.InWindow().Inset(-7);
            if (control == Chosen) painter.Fill(box, Corner.M, colour.At(0.12f));
            painter.Edge(box, Corner.M, colour, width: control == Chosen ? 3.5f : 2);
        }
        DrawParts(painter);
    }
}
