using System.Numerics;

namespace Quarv.Engine;

public enum CountdownLook { Digit, Ring, Clock, Bar }

/// <summary>Time that runs out: 3, 2, 1 and a word, a number in a closing ring, hours and minutes, or a bar that turns red.</summary>
public sealed class Countdown(Func<double> left, double whole, CountdownLook look) : Widget
{
    int shown = int.MinValue;
    string text = "";
    float age;

    /// <summary>What stands there when the time is up.</summary>
    public string End { get; init; } = "GO";

    double Left => Math.Max(0, left());
    float Part => (float)Math.Clamp(Left / whole, 0, 1);

    public override bool Gives => look == CountdownLook.Bar && width is null;

    protected override void OnFrame()
    {
        age += Clock.RealDelta;
        int seconds = (int)Math.Ceiling(Left - 1e-4);
        if (seconds == shown) return;
        (shown, age) = (seconds, 0);
        text = look == CountdownLook.Clock ? Hours(seconds) : seconds > 0 ? $"{seconds}" : Words.Say(End);
    }

    static string Hours(int seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    protected override Vector2 Measure(Vector2 room) => look switch
    {
        CountdownLook.Digit => new(420, 200),
        CountdownLook.Ring => new(170, 170),
        CountdownLook.Clock => new(Fonts.Width("00:00:00", TextStyles.Number), TextStyles.Number.Size * 1.22f),
        _ => new(MathF.Min(room.X, 260), 14),
    };

    protected override void Draw(Painter painter)
    {
        if (look == CountdownLook.Digit) DrawDigit(painter);
        else if (look == CountdownLook.Ring) DrawRing(painter);
        else if (look == CountdownLook.Clock) painter.TextIn(Box, text, TextStyles.Number, Colours.Text);
        else DrawBar(painter);
    }

    /// <summary>Each number lands large and settles.</summary>
    void DrawDigit(Painter painter)
    {
        float landed = Ease.Out(age / Pace.Arrive);
        using var zoomed = painter.Zoom(Box.Centre, 1.5f - 0.5f * landed);
        using var faded = painter.Fade(0.2f + 0.8f * landed);
        painter.TextIn(Box.Moved(0, 5), text, TextStyles.Hero, Colours.Black.At(0.35f), 0.5f);
        painter.TextIn(Box, text, TextStyles.Hero, shown > 0 ? Colours.Text : Colours.Accent, 0.5f);
    }

    void DrawRing(Painter painter)
    {
        painter.Glass(Box, Corner.Round, Colours.Glass.At(0.5f));
        float radius = Box.W / 2 - 9;
        painter.Arc(Box.Centre, radius, 10, 0, 360, Colours.White.At(0.18f));
        if (Part > 0.01f) painter.Arc(Box.Centre, radius, 10, 0, 360 * Part, Colours.White);
        painter.TextIn(Box.Inset(20, 0).Moved(-4, 0), text, TextStyles.Hero with { Size = Box.W * 0.56f }, Colours.Text, 0.5f);
    }

    void DrawBar(Painter painter)
    {
        var colour = Part > 0.5f ? Colours.Gold.Towards(Colours.Cash, Part * 2 - 1) : Colours.Danger.Towards(Colours.Gold, Part * 2);
        painter.Fill(Box, 4, Colours.White.At(0.13f), leans: true);
        if (Part > 0.01f) painter.Fill(Box.Part(0, Part), 4, colour, leans: true);
    }
}
