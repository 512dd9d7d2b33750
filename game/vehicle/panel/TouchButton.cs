using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>A control of the driving panel that is pressed by hand or by its keys.</summary>
public sealed class TouchButton : Component
{
    public KeyboardKey[] Keys { get; init; } = [];

    /// <summary>The hand pushes it as far as it wants.</summary>
    public bool Gradual { get; init; }

    /// <summary>It stays where the hand has left it: with a mouse one can then steer.</summary>
    public bool Stays { get; init; }

    /// <summary>Seconds after which a mouse that rests was laid aside.</summary>
    const float Patience = 3;

    /// <summary>What pressed one last.</summary>
    static bool? isKeyed;

    /// <summary>Whether keys press the controls, and no hand goes for them. Who has pressed none yet has only clicked his way here.</summary>
    public static bool AreKeyed => Hand.IsLooking || Hand.Rests > Patience && (isKeyed != false || float.IsInfinity(Hand.Rests));

    /// <summary>Whether the player drives by hand.</summary>
    public static bool AreHandled => isKeyed == false;

    public Signal WentDown = new(), WentUp = new();

    /// <summary>How hard it is pressed, 0 to 1. It rises and falls in time.</summary>
    public float input;

    float kept;
    bool wasPressed;
    int followedAt = -1;
    Pointer pointer = null!;

    public bool Pressed => pointer.Held && !Gradual || HoldsKey;

    bool HoldsKey
    {
        get
        {
            foreach (var key in Keys)
                if (Hand.Holds(key))
                    return true;
            return false;
        }
    }

    /// <summary>Lets go of what the hand has left pressed.</summary>
    public void Release() => kept = 0;

    protected override void OnCreated()
    {
        pointer = Object.Get<Pointer>() ?? Object.Add(new Pointer { TakesDrags = Gradual });
        if (!Gradual) return;
        pointer.Down += touch => Push(touch.At);
        pointer.Dragged += touch => Push(touch.At);
    }

    void Push(Vector2 at)
    {
        var box = Object.Get<Widget>()!.Box;
        float part = (box.Bottom - at.Y) / box.H;
        kept = part < 0.12f ? 0 : Math.Clamp(part * 1.1f, 0, 1);
    }

    protected override void OnFrame() => Follow();

    /// <summary>Once a frame, whoever asks first.</summary>
    internal void Follow()
    {
        if (followedAt == Clock.Frame || !Enabled || !Object.Shown) return;
        followedAt = Clock.Frame;
        var settings = VHC_Settings.Instance;
        if (HoldsKey) isKeyed = true;
        else if (pointer.Held) isKeyed = false;
        if (HoldsKey || !Stays && !pointer.Held) kept = 0;
        if (Pressed != wasPressed)
        {
            wasPressed = !wasPressed;
            (wasPressed ? WentDown : WentUp).Raise();
        }
        float wanted = Pressed ? 1 : kept;
        input += Math.Clamp(wanted - input, -settings.UIButtonGravity * Clock.FrameDelta, settings.UIButtonSensitivity * Clock.FrameDelta);
    }

    /// <summary>Who gets out with it pressed has let go of it.</summary>
    protected override void OnDisabled()
    {
        input = kept = 0;
        if (!wasPressed) return;
        wasPressed = false;
        WentUp.Raise();
    }
}
