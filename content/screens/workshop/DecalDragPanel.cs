using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>
/// Lies over the car while a decal is in the hand. A click sticks it to the car; then drags move it, the wheel changes its size, and the other
/// button or Shift turns it.
/// </summary>
sealed class DecalDragPanel : Widget
{
    const float DegreesPerStep = 0.5f, Notch = 1.08f;

    readonly Pointer hand = new() { TakesDrags = true, TakesWheel = true };
    Vector2 last;

    public DecalDragPanel()
    {
        Name = "DragPanel";
        hand.Clicked += touch => Place(touch.At);
        hand.Dragged += touch => Drag(touch);
        hand.DragEnded += _ => Editor?.EndSwipe();
        hand.Wheeled += notches =>
        {
            if (Editor is { decal: not null } editor) editor.ChangeColliderSize(editor.Size * MathF.Pow(Notch, notches));
            else Camera?.Approach(notches);
        };
        this.With(hand);
    }

    static CarDecalController? Editor => CarDecalController.Instance;
    static MenuCamera? Camera => GarageManager.Instance?.currentCamera?.Get<MenuCamera>();

    static (Vector3 Eye, Vector3 Way, Vector3 Up)? Through(Vector2 at) => Camera?.Sight is not { } sight ? null
        : (sight.Eye, sight.Through(at / Canvas.Window, Canvas.Window.X / Canvas.Window.Y), sight.Up);

    static void Place(Vector2 at)
    {
        if (Through(at) is not { } sight || Editor is not { decal: null } editor) return;
        if (editor.ShootHitscan(sight.Eye, sight.Way, sight.Up)) Cues.Heard(Cue.Move);
        else Scenes.Find<Toasts>()?.Show(Icons.Decal, "Nothing sticks there", "Click the paint of the car", Colours.Text);
    }

    static void Drag(Touch touch)
    {
        if (Editor is not { decal: not null } editor) Camera?.Turn(touch.Step);
        else if (Hand.HoldsOnPage(KeyboardKey.LeftShift)) editor.RotateAmount(editor.Turned - touch.Step.X * DegreesPerStep);
        else if (Through(touch.At) is { } sight) editor.Swipe(sight.Eye, sight.Way);
    }

    protected override void OnFrame()
    {
        Camera?.IsDecalActive = Editor?.decal is not null;
        if (Hand.IsTurning && hand.Over) Editor?.RotateAmount(Editor.Turned - (Hand.At - last).X * DegreesPerStep);
        last = Hand.At;
    }

    protected override void OnDisabled()
    {
        Camera?.IsDecalActive = false;
        base.OnDisabled();
    }
}
