using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Works the interface as a player does, by pointer, wheel and keys, frame by frame.</summary>
public sealed class Robot(Action<InputFrame>? frame = null, int framesPerSecond = 60)
{
    readonly Action<InputFrame> frame = frame ?? Blind;
    Vector2 at = new(-1, -1);
    bool held, turning;

    public Func<KeyboardKey, bool>? Holding { get; set; }

    /// <summary>Saves what is seen now, beside the stage's last picture; nothing happens without a window.</summary>
    public Action<string> Picture { get; init; } = _ => { };

    /// <summary>Gives the window another size, in pixels.</summary>
    public Action<int, int> Resize { get; init; } = Canvas.SetWindow;

    /// <summary>Without a window: all but the drawing.</summary>
    static void Blind(InputFrame input)
    {
        Hand.Play(input);
        World.Frame();
        Canvas.FitAll();
    }

    public void Wait(float seconds = 0.6f)
    {
        for (int i = 0; i < seconds * framesPerSecond; i++) Frame();
    }

    public void Move(Vector2 to)
    {
        at = to;
        Frame();
    }

    public void Click(Widget widget) => Click(widget.InWindow().Centre);

    public void Click(Vector2 to)
    {
        Move(to);
        Hold(true);
        Hold(false);
    }

    public void Hold(bool down)
    {
        held = down;
        Frame();
    }

    public void Drag(Vector2 from, Vector2 by, bool letGo = true)
    {
        Move(from);
        Hold(true);
        for (int i = 1; i <= 12; i++) Move(from + by * i / 12);
        if (letGo) Hold(false);
    }

    /// <summary>Moves the mouse while it turns the view, in pixels a frame.</summary>
    public void Look(Vector2 step, float seconds)
    {
        for (int i = 0; i < seconds * framesPerSecond; i++) Frame(turned: step);
    }

    /// <summary>With the other button.</summary>
    public void Turn(Vector2 from, Vector2 by)
    {
        Move(from);
        turning = true;
        for (int i = 0; i <= 12; i++) Move(from + by * i / 12);
        turning = false;
    }

    public void Wheel(float notches) => Frame(notches);

    public void Type(string text)
    {
        foreach (char letter in text) Frame(typed: $"{letter}");
    }

    public void Press(params KeyboardKey[] keys)
    {
        foreach (var key in keys) Frame(key: key);
    }

    /// <summary>Down and up again, as for a key that drives.</summary>
    public void Strike(KeyboardKey key)
    {
        var others = Holding;
        Holding = held => held == key || others?.Invoke(held) == true;
        Frame(key: key);
        Frame();
        Holding = others;
        Frame();
    }

    void Frame(float wheel = 0, string typed = "", KeyboardKey? key = null, Vector2 turned = default) =>
        frame(new(at * Canvas.Scale, held, wheel, typed, key is { } pressed ? [new KeyPress(pressed)] : null, Holding, turning) { Turned = turned });

    /// <summary>The shown widget on the object of this name.</summary>
    public static T Find<T>(string name) where T : Widget =>
        Scenes.FindAll<T>().Find(widget => widget.Object.Name == name)
            ?? throw new InvalidOperationException($"No {typeof(T).Name} '{name}' is shown.");
}
