using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>Tells by the colour of its button whether the light bar of the player's car is on.</summary>
public sealed class plOnOff : Component
{
    /// <summary>Green or red.</summary>
    public Color plonofbut { get; private set; }

    public void colorChanger() =>
        plonofbut = ThisPlayer.Car?.Object.Get<CarCustomization>()?.isCakarActive == true
            ? new(0, 255, 0, 255) : new(255, 0, 0, 255);

    protected override void OnCreated() => colorChanger();
}
