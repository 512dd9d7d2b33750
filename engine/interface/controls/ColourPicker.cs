using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Hue, strength and brightness, each on a strip that shows what it would give.</summary>
public sealed class ColourPicker : Widget
{
    public Signal<Color> Changed = new();

    /// <summary>The hand let go of another colour.</summary>
    public Signal<Color> Released = new();

    readonly Slider hue = new(), strength = new(), brightness = new();
    bool chosen;

    public ColourPicker(Color colour)
    {
        SetSilently(colour);
        hue.Colour = part => Raylib.ColorFromHSV(part * 360, 0.85f, 1);
        strength.Colour = part => Raylib.ColorFromHSV(hue.Value * 360, part, brightness.Value);
        brightness.Colour = part => Raylib.ColorFromHSV(hue.Value * 360, strength.Value, part);
        hue.Changed += _ => ShowHue();
        foreach (var slider in new[] { hue, strength, brightness })
        {
            slider.Changed += _ =>
            {
                chosen = true;
                Changed.Raise(Colour);
            };
            slider.Released += _ =>
            {
                if (chosen) Released.Raise(Colour);
                chosen = false;
            };
        }
        Contains(Build.Column(0, hue, strength, brightness));
    }

    /// <summary>Who chooses a hue for something white or black wants to see it.</summary>
    void ShowHue()
    {
        if (strength.Value < 0.08f) strength.SetSilently(0.8f);
        if (brightness.Value < 0.15f) brightness.SetSilently(0.7f);
    }

    public Color Colour => Raylib.ColorFromHSV(hue.Value * 360, strength.Value, brightness.Value);

    public void SetSilently(Color colour)
    {
        var parts = Raylib.ColorToHSV(colour);
        hue.SetSilently(parts.X / 360);
        strength.SetSilently(parts.Y);
        brightness.SetSilently(parts.Z);
    }
}
