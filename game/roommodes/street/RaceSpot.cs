using Quarv.Engine;

namespace Quarv;

/// <summary>A place in which one stops to race through the city.</summary>
/// <param name="number">The same in every game.</param>
public sealed class RaceSpot(int number) : MissionZone
{
    public int spotID => number;

    /// <summary>Where its car waits for the start.</summary>
    public required Pose Mark { get; init; }

    /// <summary>Who has it.</summary>
    public RoomPlayer? Taken { get; set; }
    public bool spotTaken => Taken is not null;

    protected override void OnStopped() => RacingSystem.Instance?.Take(this);
}
