using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The street behind all controls: a drag over it looks round. In photo mode the wheel zooms.</summary>
sealed class ViewHand : Widget
{
    public ViewHand(Action? click = null)
    {
        Name = "Drag";
        var pointer = new Pointer { TakesDrags = true, TakesWheel = true };
        pointer.Dragged += touch => Look(touch.Step * Canvas.Scale);
        pointer.Wheeled += notches => (Framing?.photoModeCameraSliderController ?? Posing?.cameraSlider)?.Wheel(notches);
        if (click is not null) pointer.Clicked += _ => click();
        this.With(pointer);
    }

    static PhotoModeSystem? Framing => PhotoModeSystem.Instance is { isPhotoMode: true } system ? system : null;

    static CharacterPhotoModeSystem? Posing => CharacterPhotoModeSystem.Instance is { isCharacterPhotoMode: true } system ? system : null;

    static void Look(Vector2 step)
    {
        if (Framing is { } system) system.Turn(step);
        else if (Posing is { } person) person.Turn(step);
        else VHC_SceneManager.Instance?.activePlayerCamera?.OnDrag(step);
    }
}
