using System.Numerics;

namespace Quarv.Engine;

/// <summary>Content that is longer than its place: dragged, thrown, or moved by the wheel, and cut at its ends.</summary>
public sealed class ScrollView : Widget
{
    const float Throw = 0.22f, Forgets = 30;

    public Signal Scrolled = new();

    readonly bool across;
    readonly Widget content;
    readonly Pointer pointer = new() { TakesDrags = true, TakesWheel = true };
    Glide offset;
    float target, speed, pulled, hiddenBefore;
    bool dragged;

    public ScrollView(bool across, Widget content) : base(content)
    {
        (this.across, this.content) = (across, content);
        Accompany(pointer);
        pointer.DragBegan += _ => dragged = true;
        pointer.Dragged += touch => Drag(Along(touch.Step));
        pointer.DragEnded += _ => LetGo();
        pointer.Wheeled += notches => MoveTo(target - notches * Notch);
    }

    /// <summary>Comes to rest at multiples of this, for pages.</summary>
    public float Snap { get; set; }

    /// <summary>Something else tells where one is.</summary>
    public bool HasBar { get; init; } = true;

    /// <summary>How far a notch of the wheel moves it.</summary>
    public float Notch { get; init; } = 110;

    /// <summary>How far the content may be seen beyond its ends: a strip as wide as the screen runs out at the window's edge.</summary>
    public float Bleed { get; set; }

    /// <summary>Follows its end as long as one looks at the end: for lists whose newest entry comes last.</summary>
    public bool StaysAtEnd { get; init; }

    public bool IsAtEnd => target >= Hidden - 1;

    /// <summary>The hand lies on it, also while it rests.</summary>
    public bool IsHeld => pointer.Held;

    /// <summary>Units of the content that lie before the view.</summary>
    public float Offset => offset.Value;

    /// <summary>0 at the beginning, 1 at the end.</summary>
    public float Position
    {
        get => Hidden > 0 ? Offset / Hidden : 0;
        set => Jump(value * Hidden);
    }

    public override bool Gives => true;
    public override bool GivesHeight => !across;
    protected override bool Cuts => true;

    float View => Along(Box.Size);
    float Hidden => MathF.Max(0, Along(content.Box.Size) - View);

    public void MoveTo(float place)
    {
        if (Snap > 0) place = MathF.Round(place / Snap) * Snap;
        target = Math.Clamp(place, 0, Hidden);
    }

    public void Jump(float place)
    {
        target = Math.Clamp(place, 0, Hidden);
        offset.Jump(target);
        Shift();
    }

    /// <summary>Part of the content before the view went away; what one looks at keeps its place.</summary>
    internal void Lose(float length)
    {
        if (length <= 0 || IsAtEnd) return;
        target = MathF.Max(0, target - length);
        offset.Jump(MathF.Max(0, Offset - length));
    }

    /// <summary>Moves a part of the content into view.</summary>
    public void Reveal(Widget part)
    {
        var (place, view) = (part.InWindow(), InWindow());
        var (before, after) = (Along(new(view.X - place.X, view.Y - place.Y)), Along(new(place.Right - view.Right, place.Bottom - view.Bottom)));
        if (before > 0) MoveTo(Offset - before - Space.M);
        else if (after > 0) MoveTo(Offset + after + Space.M);
    }

    void Drag(float step)
    {
        pulled += step;
        Jump(Offset - step);
    }

    /// <summary>In every picture of a drag, as the hand may rest.</summary>
    void FeelSpeed()
    {
        speed += (pulled / MathF.Max(0.001f, Clock.RealDelta) - speed) * (1 - MathF.Exp(-Forgets * Clock.RealDelta));
        pulled = 0;
    }

    void LetGo()
    {
        dragged = false;
        MoveTo(Offset - speed * Throw);
        (speed, pulled) = (0, 0);
    }

    protected override Vector2 Measure(Vector2 room) => Vector2.Min(content.Wants(Endless(room)), room);

    protected override void Arrange(Box box)
    {
        var size = content.Wants(Endless(box.Size));
        bool follows = StaysAtEnd && target >= hiddenBefore - 1;
        content.Place(across ? new(box.X, box.Y, size.X, box.H) : new(box.X, box.Y, box.W, size.Y));
        if (target > Hidden || follows) Jump(Hidden);
        else Shift();
        hiddenBefore = Hidden;
    }

    protected override void OnFrame()
    {
        if (dragged) FeelSpeed();
        if (dragged || MathF.Abs(target - Offset) < 0.05f) return;
        offset.Follow(target, Pace.Move, Clock.RealDelta);
        if (MathF.Abs(target - Offset) < 0.3f) offset.Jump(target);
        Shift();
    }

    void Shift()
    {
        content.Moved = across ? new(-Offset, 0) : new(0, -Offset);
        (content as IWindowed)?.ShowPart(Offset, Offset + View);
        Scrolled.Raise();
    }

    /// <summary>Only its bar.</summary>
    internal override Box LitBox
    {
        get
        {
            var seen = InWindow();
            return across ? new(seen.X, seen.Bottom + 4, seen.W, 7) : new(seen.Right + 2, seen.Y, 7, seen.H);
        }
    }

    protected override void Draw(Painter painter)
    {
        // Marks and shadows beside the items are not cut.
        using (painter.Clip(across ? Box.Inset(-2 - Bleed, -12) : Box.Inset(-12, -6 - Bleed))) DrawParts(painter);
        if (Hidden <= 0 || !HasBar) return;
        float length = MathF.Max(44, View * View / (View + Hidden));
        float at = (View - length) * Position;
        painter.Fill(across ? new(Box.X + at, Box.Bottom + 5, length, 5) : new(Box.Right + 3, Box.Y + at, 5, length), Corner.Round,
            Colours.White.At(pointer.Over || dragged ? 0.5f : 0.25f));
    }

    Vector2 Endless(Vector2 room) => across ? room with { X = 1e6f } : room with { Y = 1e6f };
    float Along(Vector2 size) => across ? size.X : size.Y;
}

/// <summary>Content that needs to know which part of it is in view.</summary>
interface IWindowed
{
    void ShowPart(float from, float to);
}
