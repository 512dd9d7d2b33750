using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Hue, strength and brightness, each on a strip that shows what it would give.</summary>
public sealed class ColourPicker : Widget
{
    public Signal<Color> Changed = new();

    readonly Slider hue = new(), strength = new(), brightness = new();

    public ColourPicker(Color colour)
    {
        SetSilently(colour);
        hue.Colour = part => Raylib.ColorFromHSV(part * 360, 0.85f, 1);
        strength.Colour = part => Raylib.ColorFromHSV(hue.Value * 360, part, brightness.Value);
        brightness.Colour = part => Raylib.ColorFromHSV(hue.Value * 360, strength.Value, part);
        foreach (var slider in new[] { hue, strength, brightness }) slider.Changed += _ => Changed.Raise(Colour);
        Contains(Build.Column(0, hue, strength, brightness));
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
