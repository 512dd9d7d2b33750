using Quarv.Engine;

namespace Quarv;

/// <summary>The drag race of a room. While it runs nobody changes his controls.</summary>
public sealed class DragRaceTest : Component
{
    public static DragRaceTest? instance { get => field.Live(); private set; }

    public bool isPlaying;

    /// <summary>Others may ask the player for a race.</summary>
    public bool dragRaceOptionsValue = true;

    protected override void OnCreated() => instance = this;
}
