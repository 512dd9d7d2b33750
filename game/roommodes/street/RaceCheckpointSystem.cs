using Quarv.Engine;

namespace Quarv;

/// <summary>A route through the city: one ring is open, the next one is seen behind it, and the last one is the finish.</summary>
public sealed class RaceCheckpointSystem : Component
{
    public required IReadOnlyList<Checkpoint> raceCheckpoints { get; init; }
    public int currentIndex { get; private set; } = -1;

    public Checkpoint? Current => raceCheckpoints.ElementAtOrDefault(currentIndex);

    /// <summary>The one that the player has passed last.</summary>
    public Checkpoint? Last => raceCheckpoints.ElementAtOrDefault(currentIndex - 1);

    protected override void OnCreated()
    {
        foreach (var ring in raceCheckpoints) ring.Entered += other => { if (ThisPlayer.Owns(other)) Pass(ring); };
        Close();
    }

    public void Open()
    {
        Object.Active = true;
        Show(0);
    }

    public void Close()
    {
        Show(-1);
        Object.Active = false;
    }

    void Show(int index)
    {
        currentIndex = index;
        for (int i = 0; i < raceCheckpoints.Count; i++)
            raceCheckpoints[i].State = index < 0 || i < index || i > index + 1 ? CheckpointState.Closed : i == index ? CheckpointState.Open : CheckpointState.Next;
    }

    /// <summary>Only the open ring counts, so that nobody cuts the way short.</summary>
    public void Pass(Checkpoint ring)
    {
        if (ring != Current) return;
        if (currentIndex + 1 < raceCheckpoints.Count) Show(currentIndex + 1);
        else RacingSystem.Instance?.Arrive();
    }
}
