using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Names a control that shows only a drawing, when the mouse rests on it.</summary>
sealed class Hint(Phrase text) : Component
{
    const float Patience = 0.45f;

    Bubble? Shown { get => field.Live(); set; }

    protected override void OnCreated()
    {
        if (Object.Get<Pointer>() is not { } pointer) return;
        // A page that closes over a mouse at rest has not led it here.
        pointer.Entered += () => { if (Hand.Rests == 0) AfterReal(Patience, Show); };
        pointer.Left += Hide;
        pointer.Down += _ => Hide();
    }

    /// <summary>Whoever goes on by keys leaves the mouse where it was.</summary>
    protected override void OnFrame()
    {
        if (Hand.Struck || Hand.IsLooking) Hide();
    }

    protected override void OnDisabled() => Hide();

    void Show()
    {
        if (Object.GetAbove<Canvas>() is { } canvas && Object.Get<Widget>() is { } owner) Shown ??= canvas.Object.Put(new Bubble(owner, text));
    }

    void Hide()
    {
        Cancel(Show);
        Shown?.Object.Destroy();
    }

    sealed class Bubble : Widget
    {
        readonly Widget owner, above, below;

        public Bubble(Widget owner, Phrase text)
        {
            (this.owner, above, below) = (owner, Kit.Tooltip(text), Kit.Tooltip(text, below: true));
            Sealed = true;
            Contains(above, below);
        }

        protected override void Arrange(Box box)
        {
            var (place, size) = (owner.InWindow(), above.Wants(box.Size));
            bool isBelow = place.Y - size.Y < Space.S;
            float x = Math.Clamp(place.Centre.X - size.X / 2, Space.S, box.Right - size.X - Space.S);
            above.Place(new(x, place.Y - size.Y, size.X, size.Y));
            below.Place(new(x, place.Bottom, size.X, size.Y));
            (above.Opacity, below.Opacity) = (isBelow ? 0 : 1, isBelow ? 1 : 0);
        }
    }
}

public static partial class Kit
{
    public static Button Hinted(this Button button, Phrase text) => button.With(new Hint(text));
}
