using Quarv.Engine;

namespace Quarv;

/// The drag race of a room. While it runs nobody changes his controls.
public sealed class DragRaceTest : Component
{
    public static DragRaceTest? instance { get => field.Live(); private set; }

    public bool isPlaying;

    /// Others may ask the player for a race.
    public bool dragRaceOptionsValue = true;

    protected override void OnCreated() => instance = this;
}
