using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;
using Kind = Quarv.VHC_UIDashboardButton.ButtonType;

namespace Quarv.Content;

/// <summary>The lever of the automatic or that of the manual gearbox, and the switch between them.</summary>
sealed class GearBox : Widget
{
    readonly SoundSource click = new() { InSpace = false };
    readonly TripGear box;
    readonly VHC_UIDashboardButton lever = new() { _buttonType = Kind.Gear }, up = new() { _buttonType = Kind.GearUp },
        down = new() { _buttonType = Kind.GearDown };

    public GearBox()
    {
        GearShiftSound sound = new() { source = click, sound = Assets.Load<Clip>("Sounds/car/gear") };
        box = new() { otoGearScroll = () => lever.LeverPlace / 2f };
        void Pull(float place)
        {
            if (RacingManager.IsCounting || ThisPlayer.Car is { IsOnMark: true }) return;
            if ((int)MathF.Round(place * 2) != lever.LeverPlace) sound.SoundGear();
            lever.ChangeGear(place);
        }
        Widget automatic = new GearLever(() => lever.LeverPlace, Pull).With(lever);
        Widget manual = Column(0,
            Step(Signs.Up, up, sound), new ShiftKnob(sound), Step(Signs.Down, down, sound)).High(190);
        Contains(Column(Space.XS,
            Overlay(automatic.Always(shown => Show(shown, !box.IsManual)), manual.Always(shown => Show(shown, box.IsManual))),
            new Button(Panes.Hud, 0, 0, Middle(Say("", TextStyles.Tag, align: 0.5f).Always(name => name.Text = box.IsManual ? "Man" : "Auto"))) {
                PressedSize = 0.8f }.Sized(62, 44).Named("Gearbox").Does(ChangeBox).Keyed("Gearbox", "Y")));
        this.With(click).With(sound).With(box).With(new HotKey(KeyboardKey.Y, ChangeBox));
        void Move(int way, VHC_UIDashboardButton gear)
        {
            if (box.IsManual) Shift(gear, sound);
            // Past neutral, which has a key of its own.
            else Pull(way > 0 ? 0 : 1);
        }
        this.With(new HotKey(KeyboardKey.LeftShift, () => Move(1, up))).With(new HotKey(KeyboardKey.LeftControl, () => Move(-1, down)));
    }

    void ChangeBox()
    {
        if (box.IsManual) box.toOto();
        else box.toMan();
    }

    void Shift(VHC_UIDashboardButton way, GearShiftSound sound)
    {
        if (!box.IsManual) return;
        sound.SoundGear();
        way.OnClicked();
    }

    /// <summary>One that is hidden keeps its place but takes no touch.</summary>
    static void Show(Widget lever, bool shown) => lever.Opacity = shown ? 1 : 0;

    Button Step(Icon icon, VHC_UIDashboardButton way, GearShiftSound sound) =>
        new Button(Panes.Hud, 0, 0, Middle(Picture(icon, 26))) { PressedSize = 0.8f }.Sized(62, 50).Does(() => Shift(way, sound)).With(way)
            .Named(way._buttonType.ToString());
}

/// <summary>Pushed up or pulled down it shifts by one gear and springs back.</summary>
sealed class ShiftKnob : Widget
{
    readonly ManuelGear lever = new();
    Glide place;

    public ShiftKnob(GearShiftSound sound)
    {
        Pointer pointer = new() { TakesDrags = true };
        pointer.Dragged += touch => lever.Drag(-touch.Way.Y);
        pointer.DragEnded += _ =>
        {
            if (lever.difY != 0) sound.SoundGear();
            lever.EndDrag();
        };
        this.With(pointer).With(lever);
    }

    protected override Vector2 Measure(Vector2 room) => new(62, 90);

    protected override void OnFrame() => place.Follow(lever.difY, Pace.Touch, Clock.RealDelta);

    protected override void Draw(Painter painter)
    {
        painter.Fill(new Box(Box.Centre.X - 4, Box.Y + 8, 8, Box.H - 16), Corner.Round, Colours.White.At(0.25f));
        var knob = Box.Centre - new Vector2(0, place.Value * 0.6f);
        painter.Shadow(Box.Around(knob, 22), Corner.Round, 16, Colours.Black.At(0.5f));
        painter.Fill(Box.Around(knob, 22), Corner.Round, Colours.White, Colours.Hex(0xD5DCEE));
    }
}
