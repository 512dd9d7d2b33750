using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The looks that a player can lay over a map.</summary>
static class ColourLooks
{
    public static readonly ColourLook[] All =
    [
        new("Ocean") { Strong = 1.05f, Contrast = 0.12f, Shade = new(-0.03f, 0.035f, 0.06f), Light = new(-0.07f, 0.01f, 0.02f), Green = new(-0.2f, 0, 0.45f) },
        new("Living In Color") { Strong = 1.12f, Pale = 0.55f, Contrast = 0.15f, Bright = 0.06f },
        new("Cold Pop") { Strong = 1.25f, Pale = 0.1f, Contrast = 0.3f, Shade = new(0.015f, -0.02f, 0.07f), Light = new(-0.10f, 0, 0.06f) },
        new("Lo-Fi") { Strong = 1.3f, Contrast = 0.7f, Light = new(0.02f, 0, -0.05f) },
        new("Sunset") { Strong = 1.08f, Contrast = 0.1f, Shade = new(0.055f, 0, 0.03f), Light = new(0.06f, -0.05f, -0.17f), Blue = new(0.35f, 0, 0) },
        new("Vintage") { Strong = 0.8f, Fade = 0.1f, Shade = new(-0.02f, 0.02f, 0.08f), Light = new(0.05f, 0, -0.10f) },
        new("Moonlight") { Strong = 0.5f, Contrast = 0.15f, Bright = -0.16f, Shade = new(-0.02f, 0.01f, 0.09f), Light = new(-0.17f, -0.06f, 0.05f) },
        new("Blockbuster") { Strong = 1.08f, Contrast = 0.35f, Shade = new(-0.06f, 0.03f, 0.065f), Light = new(0.09f, 0, -0.12f) },
        new("Mexico") { Contrast = 0.25f, Bright = 0.06f, Shade = new(0.05f, 0.02f, -0.05f), Light = new(0.06f, -0.01f, -0.27f), Green = new(0.6f, 0, 0) },
        new("Draught") { Strong = 0.95f, Contrast = 0.1f, Bright = 0.04f, Light = new(0.04f, 0.01f, -0.10f), Green = new(1.6f, 0.15f, 0.1f), Blue = new(0.2f, 0.1f, -0.2f) },
        new("Dry") { Strong = 0.5f, Contrast = 0.6f, Bright = 0.2f, Light = new(0.03f, 0.01f, -0.05f) },
        new("Dust") { Strong = 0.7f, Contrast = -0.2f, Fade = 0.06f, Shade = new(0.10f, 0.05f, -0.01f), Light = new(0.05f, -0.05f, -0.20f) },
        new("Play Time") { Strong = 1.2f, Pale = 0.4f, Bright = 0.18f, Fade = 0.04f, Shade = new(0.03f, 0, 0.03f), Light = new(0.03f, 0, -0.03f) },
        new("Tin Man") { Strong = 0.3f, Contrast = 0.45f, Shade = new(-0.01f, 0.015f, 0.04f), Light = new(-0.04f, -0.01f, 0.01f) },
        new("Old Chap") { Strong = 0.16f, Contrast = 0.25f, Fade = 0.05f, Shade = new(0.07f, 0.03f, -0.03f), Light = new(0.03f, -0.05f, -0.18f) },
        new("Hefe") { Strong = 1.15f, Contrast = 0.5f, Bright = -0.04f, Shade = new(0.03f, 0.005f, -0.03f), Light = new(0.05f, -0.04f, -0.19f) },
        new("Optimus") { Strong = 1.25f, Contrast = 0.3f, Shade = new(0, -0.01f, 0.035f), Light = new(0.05f, -0.02f, 0), Green = new(0.15f, -0.6f, 0.15f), Blue = new(-0.2f, -0.05f, 0.2f) },
    ];

    /// <summary>What the highest quality lays over every map, before the player's own choice.</summary>
    static readonly ColourLook[] films =
    [
        new("CityDay") { Pale = 0.12f, Contrast = 0.10f, Shade = new(-0.01f, 0, 0.025f), Light = new(0.012f, 0, -0.025f) },
        new("CityNight") { Pale = 0.15f, Contrast = 0.08f, Shade = new(-0.015f, 0, 0.04f), Light = new(0.02f, 0, -0.03f) },
    ];

    public static void Fill()
    {
        foreach (var look in All.Concat(films)) Assets.Add($"Filters/{look.Name}", look.Paint);
    }
}
