using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Controls for the hand. Whoever drives by keys sees the road in their place until he moves the mouse; touches always find them.</summary>
/// <param name="stays">What else they are seen for.</param>
sealed class AtHand(Widget content, Func<bool>? stays = null) : Overlay(0, 0, content)
{
    /// <summary>Seconds until they are gone.</summary>
    public static float Fades => Pace.Arrive * 2;

    Glide seen;

    /// <summary>While controls are arranged all of them are there.</summary>
    public static bool IsEmpty => TouchButton.AreKeyed && !UIPropertiesSystem.IsOpen;

    bool Goes => IsEmpty && stays?.Invoke() != true;

    protected override void OnEnabled() => seen.Jump(Goes ? 0 : 1);

    protected override void OnFrame()
    {
        // They come when the gauge has left their place.
        if (Goes || !IntoCorner.IsAway) seen.Follow(Goes ? 0 : 1, Goes ? Fades : Pace.Touch, Clock.RealDelta);
        // Until then the lamp that lies under them takes the hand.
        Sealed = seen.Value < 0.01f && IntoCorner.IsAsked;
        // The hand that frames a picture is not at the wheel.
        Opacity = PhotoModeSystem.Instance is { isPhotoMode: true } && !TouchButton.AreHandled ? 0 : 1;
    }

    protected override void Draw(Painter painter)
    {
        if (seen.Value < 0.01f) return;
        using var faded = painter.Fade(seen.Value);
        DrawParts(painter);
    }
}

/// <summary>Moves into the lower right corner while the controls there are not needed, but not away from where the player has put it.</summary>
sealed class IntoCorner(string key, Widget content) : Overlay(0, 0, content)
{
    /// <summary>Seconds.</summary>
    const float Waits = 5;

    static IntoCorner? away { get => field.Live(); set; }

    /// <summary>While this is seen on it, it lets the mouse come near and stay there.</summary>
    public Button? Asks { get => field.Live(); init; }

    Glide aside;
    float waited, sought;
    bool holdsStill;

    /// <summary>It lies where others want to be.</summary>
    public static bool IsAway => away is not null;

    /// <summary>The mouse is on what it stays for.</summary>
    public static bool IsAsked => away is { holdsStill: true, Asks: { } lamp } && lamp.InWindow().Holds(Hand.At);

    bool Goes => AtHand.IsEmpty && !UIProperty.Saved.ContainsKey(key);

    protected override void OnEnabled() => aside.Jump(Goes ? 1 : 0);

    protected override void OnDisabled() => away = away == this ? null : away;

    protected override void OnFrame()
    {
        waited = Goes ? waited + Clock.RealDelta : 0;
        sought = Goes ? 0 : sought + Clock.RealDelta;
        holdsStill = !Goes && !UIPropertiesSystem.IsOpen && aside.Value > 0.99f
            && Asks is { Object.Active: true } lamp && (sought < Waits || lamp.IsOver);
        if (!Goes && !holdsStill) aside.Follow(0, Pace.Touch, Clock.RealDelta);
        else if (Goes && (waited > AtHand.Fades || aside.Value > 0.5f)) aside.Follow(1, Pace.Arrive, Clock.RealDelta);
        away = aside.Value > 0.05f ? this : away == this ? null : away;
        Moved = (Canvas.Window - new Vector2(Space.Edge + Box.Right, Space.Edge + Box.Bottom)) * aside.Value;
    }
}
