using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the player leave his car and walk.</summary>
public sealed class DriverMovementSystem : Component
{
    public static DriverMovementSystem? instance { get => field.Live(); private set; }

    /// <summary>Whether the button that lets him out can be pressed.</summary>
    public bool CanExit { get; private set; }

    protected override void OnCreated() => instance = this;

    /// <param name="state">The car stands on the ground and is slow enough.</param>
    public void MyCarGroundSpeedControl(bool state) => CanExit = state && DragRaceTest.instance is not { isPlaying: true };
}
