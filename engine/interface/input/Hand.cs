using System.Numerics;

namespace Quarv.Engine;

/// <summary>Turns what the player does into events of widgets. One hand for all canvases, the topmost first.</summary>
public static class Hand
{
    const float DragStart = 9, DoubleClick = 0.35f, LongestFrame = 0.05f;

    /// <summary>Seconds in which who brakes has not yet seen that a page came up.</summary>
    const float Surprise = 0.6f;

    static readonly HashSet<Raylib_cs.KeyboardKey> spent = [], driving = [];
    static IReadOnlyList<KeyPress> told = [];
    static bool down, dragging, drove;
    static Vector2 last, began;
    static Widget? clickedPage;
    static float sinceClick, sinceRoad;

    /// <summary>What lights up because the pointer is on it.</summary>
    internal static Widget? Lit => Over?.Widget;

    /// <summary>The button is down, or the wheel turns.</summary>
    internal static bool Works { get; private set; }

    static Pointer? Over { get => field.Live(); set; }
    static Pointer? Pressed { get => field.Live(); set; }
    static Pointer? Dragger { get => field.Live(); set; }

    /// <summary>Where the pointer is in the window, in design units.</summary>
    public static Vector2 At => last;

    /// <summary>Seconds since the mouse last did anything in the window; endless until it first does.</summary>
    public static float Rests { get; private set; } = float.PositiveInfinity;

    /// <summary>The other button is down: it does for a picture what two fingers do when they turn.</summary>
    public static bool IsTurning { get; private set; }

    /// <summary>True while a widget lies under the pointer: the world behind gets no clicks then.</summary>
    public static bool IsOnWidget { get; private set; }

    /// <summary>Whether a key or the button went down in this frame.</summary>
    public static bool Struck { get; private set; }

    /// <summary>Whether a key drives the game. A focused text field or an open page has all keys for itself.</summary>
    public static Func<Raylib_cs.KeyboardKey, bool> Holds { get; private set; } = _ => false;

    /// <summary>Whether it went down since the last frame. It may have been down then, too, and up between.</summary>
    public static bool WentDown(Raylib_cs.KeyboardKey key) => told.Any(press => press.Key == key);

    /// <summary>The same for an open page that keys steer, such as a map.</summary>
    public static Func<Raylib_cs.KeyboardKey, bool> HoldsOnPage { get; private set; } = _ => false;

    /// <summary>The game wants every move of the mouse for itself. It gets them while no page is open and nobody writes.</summary>
    public static bool Looks { get; set; }

    /// <summary>The pointer is hidden and held.</summary>
    public static bool IsLooking { get; private set; }

    /// <summary>How far the mouse went in this frame, in pixels, while it turns the view.</summary>
    public static Vector2 Turned { get; private set; }

    /// <summary>The button is down while the mouse turns the view.</summary>
    public static bool Strikes { get; private set; }

    public static void Play(InputFrame input)
    {
        bool looked = IsLooking;
        IsLooking = Looks && !Cover.IsAnyOpen && Focus.Current is not TextField;
        // The first move is that of the pointer to where it is held.
        (Turned, Strikes) = IsLooking && looked ? (input.Turned, input.Held) : default;
        if (IsLooking) input = input with { Pointer = new(-1, -1), Held = false };
        var at = input.Pointer / Canvas.Scale;
        Works = input.Held || input.Wheel != 0;
        Rests = Works || at != last && new Box(0, 0, Canvas.Window.X, Canvas.Window.Y).Holds(at) ? 0 : Rests + Clock.RealDelta;
        // Counted in frames that one could see: opening a page may take longer than a double click.
        sinceClick += MathF.Min(Clock.RealDelta, LongestFrame);
        var hit = Canvas.Topmost(at);
        IsOnWidget = hit is not null;
        told = input.Keys ?? [];
        Struck = input.Held && !down || told.Count > 0;
        // What a button does may fail like a component: the game goes on.
        try
        {
            Hover(Nearest(hit, _ => true));
            if (input.Held && !down) Press(hit, at);
            else if (input.Held) Drag(at);
            else if (down) Release(at);
            if (input.Wheel != 0) Nearest(hit, pointer => pointer.TakesWheel)?.Wheeled.Raise(input.Wheel);
        }
        catch (Exception error) { Log.Error("What the hand does", error); }
        (down, last, IsTurning) = (input.Held, at, input.Second);
        bool drives = KeysDrive;
        var held = input.IsHeld ?? (_ => false);
        var keys = drives ? input.Keys ?? [] : OnPage(input.Keys ?? [], held);
        int heard = keys.Count;
        try { heard = Focus.Play(input with { Keys = keys }); }
        catch (Exception error) { Log.Error("What a key does", error); }
        spent.RemoveWhere(key => !held(key));
        // The key that sends a text or closes a page is not for the road behind it, however long it stays down.
        if (!drives && KeysDrive) spent.UnionWith(keys.Take(heard).Select(press => press.Key));
        HoldsOnPage = Focus.Current is TextField ? _ => false : key => held(key) && !spent.Contains(key);
        Holds = Cover.IsAnyOpen ? _ => false : HoldsOnPage;
        drove = KeysDrive;
    }

    /// <summary>Without those that still drive: whoever steers and brakes when a page comes up has not answered it.</summary>
    static List<KeyPress> OnPage(IReadOnlyList<KeyPress> keys, Func<Raylib_cs.KeyboardKey, bool> held)
    {
        sinceRoad = drove ? 0 : sinceRoad + Clock.RealDelta;
        if (drove) driving.UnionWith(Enum.GetValues<Raylib_cs.KeyboardKey>().Where(held));
        driving.RemoveWhere(key => !held(key));
        return [.. keys.Where(press => !driving.Contains(press.Key) && (press.Key != Raylib_cs.KeyboardKey.Space || sinceRoad > Surprise))];
    }

    internal static bool KeysDrive => !Cover.IsAnyOpen && Focus.Current is not TextField;

    internal static void Begin()
    {
        spent.Clear();
        driving.Clear();
        (drove, sinceRoad) = (false, Surprise);
        (down, dragging, IsOnWidget, Holds, HoldsOnPage) = (false, false, false, _ => false, _ => false);
        (Over, Pressed, Dragger, clickedPage, sinceClick) = (null, null, null, null, DoubleClick);
        Looks = IsLooking = false;
        Rests = float.PositiveInfinity;
        Focus.Begin();
    }

    static void Hover(Pointer? now)
    {
        if (now == Over) return;
        if (Over is { } old)
        {
            old.Over = false;
            old.Left.Raise();
        }
        Over = now;
        if (now is null) return;
        now.Over = true;
        now.Entered.Raise();
    }

    static void Press(Widget? hit, Vector2 at)
    {
        // The second click of a double click is not for the page that the first one opened or uncovered.
        if (sinceClick < DoubleClick && Vector2.Distance(at, began) < DragStart && PageOf(hit) != clickedPage)
        {
            (Dragger, Pressed) = (null, null);
            return;
        }
        (began, last, dragging) = (at, at, false);
        Focus.Set(Above(hit, Focus.Takes), byKeys: false);
        Dragger = Nearest(hit, pointer => pointer.TakesDrags);
        Pressed = Nearest(hit, _ => true);
        if (Pressed is not { } pressed) return;
        pressed.Held = true;
        pressed.Down.Raise(TouchOn(pressed, at));
    }

    static void Drag(Vector2 at)
    {
        if (!dragging && Dragger is { } waiting && Vector2.Distance(at, began) > DragStart)
        {
            dragging = true;
            // A list that begins to move takes the press from the row under the hand.
            if (Pressed != waiting) LetGo(at);
            waiting.DragBegan.Raise(TouchOn(waiting, at));
        }
        if (dragging && at != last && Dragger is { } dragger) dragger.Dragged.Raise(TouchOn(dragger, at));
    }

    static void Release(Vector2 at)
    {
        if (dragging && Dragger is { } dragger) dragger.DragEnded.Raise(TouchOn(dragger, at));
        var clicked = !dragging && Pressed == Over ? Pressed : null;
        LetGo(at);
        (Dragger, dragging) = (null, false);
        if (clicked is not null) (clickedPage, sinceClick) = (PageOf(clicked.Widget), 0);
        clicked?.Clicked.Raise(TouchOn(clicked, at));
    }

    static void LetGo(Vector2 at)
    {
        if (Pressed is not { } pressed) return;
        pressed.Held = false;
        pressed.Up.Raise(TouchOn(pressed, at));
        Pressed = null;
    }

    static Touch TouchOn(Pointer pointer, Vector2 at)
    {
        if (pointer.Widget is not { } widget) return default;
        var here = widget.FromWindow(at);
        return new(here, here - widget.FromWindow(last), here - widget.FromWindow(began));
    }

    static Widget? PageOf(Widget? widget) => Above(widget, page => page.Covers);

    static Pointer? Nearest(Widget? hit, Func<Pointer, bool> fits) =>
        Above(hit, widget => widget.Pointer is { } pointer && fits(pointer))?.Pointer;

    static Widget? Above(Widget? widget, Func<Widget, bool> fits)
    {
        while (widget is not null && !fits(widget)) widget = widget.Parent;
        return widget;
    }
}
