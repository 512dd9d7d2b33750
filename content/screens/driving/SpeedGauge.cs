using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Engine speed as an arc, road speed as the largest number on the screen.</summary>
public sealed class SpeedGauge(Func<float> speed, Func<string> gear, Func<float> revs) : Widget
{
    const float From = -128, To = 128, Red = 0.84f;
    static readonly string[] marks = [.. Enumerable.Range(0, 9).Select(mark => $"{mark}")];

    Glide needle;
    int shown = -1;
    string number = "0";

    protected override Vector2 Measure(Vector2 room) => new(330, 330);

    protected override void OnFrame()
    {
        needle.Follow(revs(), Pace.Touch, Clock.RealDelta);
        if (shown != (int)speed()) number = $"{shown = (int)speed()}";
    }

    protected override void Draw(Painter painter)
    {
        var centre = Box.Centre;
        painter.Shadow(Box.Around(centre, 120), Corner.Round, 60, Colours.Black.At(0.55f));
        painter.Glass(Box.Around(centre, 165), Corner.Round, Colours.Glass.At(0.78f));
        painter.Arc(centre, 148, 15, At(0), At(Red) - 1, Colours.White.At(0.2f));
        painter.Arc(centre, 148, 15, At(Red) + 1, At(1), Colours.Accent.At(0.45f));
        painter.Arc(centre, 148, 15, At(0), At(MathF.Min(needle.Value, Red) - 0.004f), Colours.White.At(0.75f), Colours.White);
        if (needle.Value > Red) painter.Arc(centre, 148, 15, At(Red) + 1, At(needle.Value), Colours.Accent);
        for (int mark = 0; mark <= 8; mark++)
            painter.TextIn(Box.Around(Painter.OnCircle(centre, 121, At(mark / 8f)), 16), marks[mark], small,
                mark > 6 ? Colours.Accent : Colours.TextSoft, 0.5f);
        painter.TextIn(new(centre.X - 120, centre.Y - 52, 236, 90), number, large, Colours.Text, 0.5f);
        painter.TextIn(new(centre.X - 80, centre.Y + 40, 160, 24), "km/h", TextStyles.Small, Colours.TextSoft, 0.5f);
        var shift = new Box(centre.X - 30, centre.Y + 76, 60, 48);
        painter.Fill(shift, Corner.S, Colours.White.At(0.95f), leans: true);
        painter.TextIn(shift, gear(), TextStyles.Heading, Colours.Night, 0.5f);
    }

    static readonly TextStyle small = TextStyles.Small with { Size = 19 }, large = TextStyles.Hero with { Size = 104, EvenDigits = false };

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
