using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Engine speed as an arc, road speed as the largest number on the screen, and lamps for what is switched on.</summary>
public sealed class SpeedGauge(Func<float> speed, Func<string> gear, Func<float> revs) : Widget
{
    public const float Side = 240;

    const float From = -128, To = 128, Red = 0.84f, Rim = 105, Thick = 11;

    Glide needle;
    int shown = -1;
    string number = "0";

    protected override Vector2 Measure(Vector2 room) => new(Side, Side);

    protected override void OnFrame()
    {
        needle.Follow(revs(), Pace.Touch, Clock.RealDelta);
        if (shown != (int)speed()) number = $"{shown = (int)speed()}";
    }

    protected override void Draw(Painter painter)
    {
        var centre = Box.Centre;
        painter.Shadow(Box.Inset(20), Corner.Round, 44, Colours.Black.At(0.5f));
        painter.Glass(Box, Corner.Round, Colours.Glass.At(0.78f));
        painter.Arc(centre, Rim, Thick, At(0), At(Red) - 1, Colours.White.At(0.2f));
        painter.Arc(centre, Rim, Thick, At(Red) + 1, At(1), Colours.Accent.At(0.45f));
        painter.Arc(centre, Rim, Thick, At(0), At(MathF.Min(needle.Value, Red) - 0.004f), Colours.White.At(0.75f), Colours.White);
        if (needle.Value > Red) painter.Arc(centre, Rim, Thick, At(Red) + 1, At(needle.Value), Colours.Accent);
        for (int mark = 1; mark < 8; mark++)
            painter.Arc(centre, Rim - 14, 7, At(mark / 8f) - 0.8f, At(mark / 8f) + 0.8f, mark > 6 ? Colours.Accent : Colours.White.At(0.55f));
        painter.TextIn(new(centre.X - 90, centre.Y - 46, 177, 72), number, large, Colours.Text, 0.5f);
        painter.TextIn(new(centre.X - 40, centre.Y + 25, 80, 24), "km/h", small, Colours.TextSoft, 0.5f);
        var shift = new Box(centre.X - 25, centre.Y + 60, 50, 40);
        painter.Fill(shift, Corner.S, Colours.White.At(0.95f), leans: true);
        painter.TextIn(shift, gear(), low, Colours.Night, 0.5f);
        if (ThisPlayer.Car is { } car) DrawLamps(painter, centre, car);
    }

    /// <summary>Whoever drives by keys does not see the switches.</summary>
    static void DrawLamps(Painter painter, Vector2 centre, VHC_CarControllerV3 car)
    {
        void Lamp(Icon icon, float x, float y, bool on, Color? colour = null)
        {
            if (on) painter.Icon(icon, Box.Around(centre + new Vector2(x, y), colour is null ? 13 : 17), colour ?? Colours.Text);
        }
        bool blinks = car.indicatorTimer < 0.5f;
        Lamp(Icons.BlinkLeft, -46, -60, blinks && car.indicatorsOn is VHC_CarControllerV3.IndicatorsOn.Left or VHC_CarControllerV3.IndicatorsOn.All, Colours.Cash);
        Lamp(Icons.BlinkRight, 46, -60, blinks && car.indicatorsOn is VHC_CarControllerV3.IndicatorsOn.Right or VHC_CarControllerV3.IndicatorsOn.All, Colours.Cash);
        Lamp(car.highBeamHeadLightsOn ? Icons.HighBeam : Icons.LowBeam, -58, 37, car.lowBeamHeadLightsOn || car.highBeamHeadLightsOn);
        Lamp(Icons.Cruise, 58, 37, car.cruiseControlEnabled);
    }

    static readonly TextStyle small = TextStyles.Small with { Size = 21 }, low = TextStyles.Heading with { Size = 27 },
        large = TextStyles.Hero with { Size = 80 };

    static float At(float part) => From + (To - From) * part;
}

public static partial class Kit
{
    /// <summary>A switch of the car. What is on is lit like a lamp.</summary>
    public static Button CarSwitch(Icon icon, Func<bool> on, Action press) => CarSwitch(() => icon, on, press);

    public static Button CarSwitch(Func<Icon> icon, Func<bool> on, Action press)
    {
        var picture = Picture(icon(), 33);
        return new Button(Panes.Hud, 0, 0, Middle(picture)) { PressedSize = 0.7f }.Sized(62, 62).Does(press).Always(button =>
        {
            button.Pane = on() ? Panes.Lit : Panes.Hud;
            (picture.Icon, picture.Colour) = (icon(), on() ? Colours.Night : Colours.Text);
        });
    }

    public static Button HudButton(Icon icon) => new Button(Panes.Hud, 0, 0, Middle(Picture(icon, 33))) { PressedSize = 0.7f }.Sized(62, 62);
}
