using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>The widget that gets the keys. Arrows and Tab walk from one to the next, Escape goes back.</summary>
public static class Focus
{
    public static Widget? Current { get => field.Live() is { Object.Shown: true } shown ? shown : null; private set; }

    /// <summary>Whether a frame shows it: not for those who point with the mouse.</summary>
    public static bool IsSeen { get; private set; }

    /// <summary>The page began there; the player has not walked yet.</summary>
    static bool isGiven;

    public static bool IsOn(Widget widget) => IsSeen && Current == widget;

    public static void Set(Widget? widget, bool byKeys = true)
    {
        (Current, IsSeen, isGiven) = (widget, byKeys, false);
        if (byKeys) widget?.Object.GetAbove<ScrollView>()?.Reveal(widget);
    }

    /// <returns>How many keys were heard: those after one that closes a page are for the road again.</returns>
    internal static int Play(InputFrame input)
    {
        // Whoever plays by keys always sees where he is, also after a page came or went.
        if (IsSeen && Current is null)
        {
            Canvas.FitAll();
            Next(1);
            isGiven = true;
        }
        // A page may bring its one action later than the bar above it.
        else if (isGiven && Current is { FocusFirst: false } && Reachable().Find(widget => widget.FocusFirst) is { } action) Set(action);
        if (input.Typed.Length == 0 && input.Keys is not { Count: > 0 }) return 0;
        if (Current is { } covered && !Reachable().Contains(covered)) Set(null, IsSeen);
        if (input.Typed.Length > 0) Current?.OnTyped(input.Typed);
        var (drove, heard) = (Hand.KeysDrive, 0);
        foreach (var key in input.Keys ?? [])
        {
            heard++;
            if (Current?.OnKey(key) != true) Walk(key);
            if (!drove && Hand.KeysDrive) break;
        }
        return heard;
    }

    static void Walk(KeyPress key)
    {
        switch (key.Key)
        {
            case KeyboardKey.Escape:
                Cues.Heard(Cue.Back);
                Back.Step();
                break;
            case KeyboardKey.Tab: Next(key.Shift ? -1 : 1); break;
            case KeyboardKey.Enter or KeyboardKey.KpEnter when Current is null:
                Next(1);
                // The one action of a page is meant; elsewhere the first press shows where the keys are.
                if (Current is { FocusFirst: true } action) action.OnKey(key);
                break;
            case KeyboardKey.Left: Towards(-Vector2.UnitX); break;
            case KeyboardKey.Right: Towards(Vector2.UnitX); break;
            case KeyboardKey.Up: Towards(-Vector2.UnitY); break;
            case KeyboardKey.Down: Towards(Vector2.UnitY); break;
        }
    }

    static void Next(int step)
    {
        var all = Reachable();
        if (all.Count == 0) return;
        if (Current is { } current) Set(all[(all.IndexOf(current) + step + all.Count) % all.Count]);
        else Set(all.Find(widget => widget.FocusFirst) ?? all.Find(widget => widget is not TextField) ?? all[0]);
    }

    static void Towards(Vector2 way)
    {
        if (Current is not { } current)
        {
            Next(1);
            return;
        }
        var from = current.InWindow().Centre;
        var ahead = Reachable().Where(widget => widget != current && Vector2.Dot(widget.InWindow().Centre - from, way) > 4);
        if (ahead.MinBy(widget => Cost(widget.InWindow().Centre - from, way)) is { } nearest) Set(nearest);
    }

    // What lies beside the way counts double, so that a row is walked before the next one.
    static float Cost(Vector2 step, Vector2 way) => MathF.Abs(Vector2.Dot(step, way)) + 2.5f * MathF.Abs(step.X * way.Y - step.Y * way.X);

    /// <summary>What a press of the hand gives the focus to.</summary>
    internal static bool Takes(Widget widget) => widget.TakesFocus && (widget is TextField || !Drives(widget));

    static bool Drives(Widget widget)
    {
        for (var place = widget; place is not null; place = place.Parent)
            if (place.KeysDrive) return true;
        return false;
    }

    internal static void Begin() => (Current, IsSeen) = (null, false);

    /// <summary>In drawing order, without what lies under a page or an open list.</summary>
    static List<Widget> Reachable()
    {
        List<Widget> found = [];
        foreach (var canvas in Canvas.Shown) Collect(canvas, found, false);
        return found;
    }

    static void Collect(Widget widget, List<Widget> found, bool drives)
    {
        if (widget.Covers) found.Clear();
        if (widget.Opacity <= 0) return;
        drives |= widget.KeysDrive;
        // A field is written in after a touch; the keys do not walk into it while they drive.
        if (widget.TakesFocus && (!drives || widget == Current)) found.Add(widget);
        if (widget.Sealed) return;
        foreach (var part in widget.Parts) Collect(part, found, drives);
    }
}
