using Quarv.Engine;

namespace Quarv;

/// The drag race of a room. While it runs nobody changes his controls.
public sealed class DragRaceTest : Component
{
    public static DragRaceTest? instance { get => field.Live(); private set; }

    public bool isPlaying;

    protected override void OnCreated() => instance = this;
}
