using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>
/// A page of the menu that keeps the hall in view. The car stands in the middle of the <see cref="FreePart"/> among its content,
/// and hears the hand wherever no panel lies.
/// </summary>
/// <param name="marks">Lie over what stands in the hall, below all panels.</param>
/// <param name="shaded">How far down the shade behind the title is full; as much again it fades. What stands tall in the hall wants little.</param>
public abstract class HallPage(string title, Widget content, Widget? marks = null, float shaded = 190)
    : MenuPage(title, Overlay(new HallView(), marks ?? Gap(), Shade(shaded)), content)
{
    /// <summary>Keeps title and tabs readable before a bright wall.</summary>
    static Drawing Shade(float high) => new(0, 0, (painter, box) =>
    {
        painter.Fill(box with { H = high }, 0, Colours.Night.At(0.86f), Colours.Night.At(0.66f));
        painter.Fill(box with { Y = high, H = high }, 0, Colours.Night.At(0.66f), Colours.Night.At(0));
    });

    /// <summary>Whether one is open, also under another page.</summary>
    public static bool IsOpen => MenuRotationController.Instance?.openObjects.Any(page => page.Get<HallPage>() is not null) == true;

    public override bool MayClose => !IsChanging;

    /// <summary>On the way to another hall or another car.</summary>
    static bool IsChanging => GarageManager.Instance is { IsChanging: true } or { carUIManager.IsChanging: true };

    /// <summary>For what stands in the player's garage, and not in the hall that he comes from.</summary>
    /// <param name="then">What needs the camera there.</param>
    protected async Routine GoHome(Action? then = null)
    {
        GarageManager.Instance?.carUIManager?.ModeControl(CarPlatformType.Menu);
        while (IsChanging) await Wait.Frame;
        then?.Invoke();
    }
}

/// <summary>Lies behind the panels: drags turn the car, the wheel brings it near, clicks open it.</summary>
public sealed class HallView : Widget
{
    public HallView()
    {
        Name = "Hall";
        Pointer hand = new() { TakesDrags = true, TakesWheel = true };
        hand.Dragged += touch =>
        {
            Camera?.Turn(touch.Step);
            WasTurned = true;
        };
        hand.Wheeled += notches => Camera?.Approach(notches);
        hand.Clicked += touch =>
        {
            if (Camera?.Sight is not { } sight) return;
            var way = sight.Through(touch.At / Canvas.Window, Canvas.Window.X / Canvas.Window.Y);
            if (GarageManager.Instance?.currentCar?.Get<DoorSet>()?.Touch(sight.Eye, way) != true)
                Scenes.Find<MyGarageTouchControl>()?.Touch(sight.Eye, way);
        };
        this.With(hand);
    }

    /// <summary>Nobody has to tell him how any more.</summary>
    public static bool WasTurned { get; private set; }

    static MenuCamera? Camera => GarageManager.Instance?.currentCamera?.Get<MenuCamera>();
}

/// <summary>The part of a page that no panel covers.</summary>
public sealed class FreePart : Widget
{
    public FreePart() => this.Grow();

    public override bool Gives => true;
    public override bool GivesHeight => true;

    protected override void OnFrame()
    {
        var place = InWindow();
        if (place is { W: > 0, H: > 0 })
            MenuCamera.Free = new(place.X / Canvas.Window.X, place.Y / Canvas.Window.Y, place.W / Canvas.Window.X, place.H / Canvas.Window.Y);
    }
}
