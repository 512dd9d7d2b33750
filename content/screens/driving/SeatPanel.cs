using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Where the eye and the steering wheel are, seen from the seat. One can drive on while it is open.</summary>
sealed class SeatPanel : Widget
{
    static readonly SeatPosition eye = new HoodPositionController(), wheel = new SwheelPositionController();

    readonly Choice part = new Choice("Eye", "Steering wheel").Does(_ => Leave());

    public SeatPanel() => Contains(new RoadSide(Card(Panes.Panel, Space.L, Space.M, Column(Space.S,
        Row(Space.S, Live(() => SwheelPositionController.HasWheel, has => has ? Row(Tabs(part)) : Heading(part.Options[0])).Grow(), IconButton(Icons.Close, 44).Named("CloseSeat").Does(Close)),
        Live(() => part.Index, which => which == 0 ? Sliders(eye, "Left and right", "Height", "Forward") : Sliders(wheel, "Tilt", "Height", "Forward"))))
        .Wide(480).With(new Back(Close)).With(new Opening { From = new(40, 0) }), Close));

    public void Toggle() => Object.Active = !Object.Active;

    void Close() => Object.Active = false;

    static void Leave()
    {
        eye.CloseHoodConfig();
        wheel.CloseHoodConfig();
    }

    protected override void OnDisabled()
    {
        Leave();
        base.OnDisabled();
    }

    /// <summary>Another view has nothing to show of it.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (!SeatPosition.ButtonCont()) Close();
        if (!SwheelPositionController.HasWheel) part.Index = 0;
    }

    static Widget Sliders(SeatPosition seat, params string[] names)
    {
        seat.GetValues();
        return Column(Space.S, [.. names.Select((name, axis) => Setting(name, Axis(seat, axis).Wide(250).Named(name))), Row(Space.M,
            QuietButton("As built").Does(seat.ResetHoodConfig).Grow(), Button("Keep").Does(seat.SaveHoodConfig).Grow())]);
    }

    static Slider Axis(SeatPosition seat, int axis)
    {
        Slider slider = new(seat.Now[axis], seat.Range.From[axis], seat.Range.To[axis]);
        slider.Changed += value =>
        {
            var to = seat.Now;
            to[axis] = value;
            seat.Move(to);
        };
        return slider.Always(now => now.SetSilently(seat.Now[axis]));
    }
}
