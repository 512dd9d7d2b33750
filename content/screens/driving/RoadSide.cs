using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// The place at the right of the road, below the buttons of the corner and above the pedals. It holds one panel. What the game asks waits
/// in line, and what runs out by itself goes first; what the player opens closes what he had opened. Beside the chat there is room for both.
/// </summary>
sealed class RoadSide : Widget
{
    const float Buttons = 74, Pedals = 278;

    static readonly List<RoadSide> open = [];

    /// <summary>He has opened something since he was asked.</summary>
    static bool isOpenedLast;

    readonly Widget panel;
    readonly Action? close;

    /// <param name="close">For what the player opens himself.</param>
    public RoadSide(Widget panel, Action? close = null) : base(panel) => (this.panel, this.close) = (panel, close);

    /// <summary>Whoever writes goes on.</summary>
    public bool Stays { get; init; }

    /// <summary>Nobody's answer counts as one after a while.</summary>
    public bool HasClock { get; init; }

    public static bool IsFree => open.Count == 0;

    /// <summary>Something lies there that the player has opened, and wants to click.</summary>
    public static bool IsClicked => open.Exists(static side => side.close is not null);

    /// <summary>He has what the road asks before him, and writes nothing meanwhile.</summary>
    public static bool IsLookedAt => LevelLoader.IsRideSeen && !Cover.IsAnyOpen && !open.Exists(static side => side.Stays);

    static RoadSide? Asked => open.Find(static side => side is { close: null, Stays: false, HasClock: true })
        ?? open.Find(static side => side is { close: null, Stays: false });
    static RoadSide? Opened => open.Find(static side => side is { close: not null, Stays: false });

    protected override void OnEnabled()
    {
        if (close is not null)
            foreach (var other in open.Where(other => other.close is not null).ToArray()) other.close!();
        open.Add(this);
        if (Stays) return;
        if (close is not null) isOpenedLast = true;
        else if (Asked == this) isOpenedLast = false;
    }

    protected override void OnDisabled() => open.Remove(this);

    protected override void OnFrame()
    {
        // Who takes a photograph has his dials there.
        panel.Object.Active = !PhotoModeController.IsOn && (Stays || ((isOpenedLast ? Opened : null) ?? Asked ?? Opened) == this);
        Opacity = Cover.IsAnyOpen ? 0 : 1;
    }

    protected override void Arrange(Box box)
    {
        float beside = Stays ? 0 : open.Find(other => other.Stays) is { } chat ? chat.panel.Wants(box.Size).X + Space.M : 0;
        Box room = new(box.X + Space.Edge, box.Y + Space.Edge + Buttons, box.W - 2 * Space.Edge - beside, box.H - 2 * Space.Edge - Buttons - Pedals);
        var wanted = panel.Wants(room.Size);
        float w = MathF.Min(wanted.X, room.W);
        panel.Place(new(room.Right - w, room.Y, w, MathF.Min(wanted.Y, room.H)));
    }
}
