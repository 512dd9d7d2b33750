using Raylib_cs;

namespace Quarv.Engine;

/// <summary>What an element stands on.</summary>
public sealed record Pane(
    Color Fill,
    Color? FillBelow = null,
    Color? Edge = null,
    bool Glass = false,
    bool Leans = false,
    float Shadow = 0,
    Color? Glow = null)
{
    public float Corner { get; init; } = Quarv.Engine.Corner.M;

    /// <summary>Has the sign of what is chosen on its upper right corner.</summary>
    public bool Ticked { get; init; }
}

/// <summary>The few surfaces that everything is made of. The theme sets them.</summary>
public static class Panes
{
    static readonly Pane plain = new(Colours.Black);

    public static readonly Pane Bare = new(Colours.None);

    /// <summary>Glass that lies directly on the world.</summary>
    public static Pane Panel { get; set; } = plain;
    public static Pane Pill { get; set; } = plain;
    public static Pane Hud { get; set; } = plain;

    /// <summary>Above all else: dialogs, open lists.</summary>
    public static Pane Float { get; set; } = plain;

    /// <summary>Fills inside glass.</summary>
    public static Pane Raised { get; set; } = plain;
    public static Pane Sunken { get; set; } = plain;

    public static Pane Chosen { get; set; } = plain;

    /// <summary>Looked at or tried on, but not taken yet.</summary>
    public static Pane Tried { get; set; } = plain;

    /// <summary>Waits to be earned.</summary>
    public static Pane Gilded { get; set; } = plain;

    /// <summary>The chosen one of those that lie directly on the world.</summary>
    public static Pane Picked { get; set; } = plain;

    /// <summary>The player's own line among those of others.</summary>
    public static Pane Own { get; set; } = plain;

    /// <summary>Waits to be claimed.</summary>
    public static Pane Ready { get; set; } = plain;

    /// <summary>Switched on, like a lamp.</summary>
    public static Pane Lit { get; set; } = plain;

    /// <summary>Buttons with words: the one way forward, another one, a quiet one, a risky one.</summary>
    public static Pane Accent { get; set; } = plain;
    public static Pane Light { get; set; } = plain;
    public static Pane Line { get; set; } = plain;
    public static Pane Warning { get; set; } = plain;
}
