using Quarv.Engine;

namespace Quarv;

/// <summary>Opens one ring after the other, and runs the clock of a drive against the time.</summary>
public sealed class CheckpointController : Component
{
    const float TimeOfReset = 60;

    /// <summary>The last one is the finish.</summary>
    public Checkpoint[] Checkpoints = [];
    public int CheckpointIndex;

    /// <summary>Seconds that are left.</summary>
    public float LevelTime;

    /// <summary>The player has taken a ring, which gave so many seconds.</summary>
    public Signal<float> Passed = new();

    public StartPointScript startPointScript = null!;

    float timeOfStart;

    public Checkpoint? Current => CheckpointIndex < Checkpoints.Length ? Checkpoints[CheckpointIndex] : null;

    /// <summary>Where a stuck car goes on: at the last ring, looking at the next.</summary>
    public Pose Anchor
    {
        get
        {
            if (CheckpointIndex == 0) return startPointScript.Object.WorldPose;
            var last = Checkpoints[CheckpointIndex - 1].Object.WorldPose;
            var way = (Current?.Object.Position ?? last.Position + last.Forward) - last.Position;
            return last with { Rotation = way.Length() < 1 ? last.Rotation : Euler.Along(way with { Y = 0 }) };
        }
    }

    protected override void OnStarted()
    {
        timeOfStart = LevelTime;
        foreach (var ring in Checkpoints)
        {
            ring.State = CheckpointState.Closed;
            ring.Entered += other => Enter(ring, other);
        }
        Show();
    }

    void Enter(Checkpoint ring, Collider other)
    {
        if (ring == Current && !startPointScript.IsOver && ThisPlayer.Owns(other)) OpenNextCheckpoint();
    }

    public void OpenNextCheckpoint()
    {
        var ring = Checkpoints[CheckpointIndex++];
        ring.State = CheckpointState.Closed;
        LevelTime += Current is null ? 0 : ring.TimeGain;
        Passed.Raise(ring.TimeGain);
        if (Current is null) startPointScript.Win();
        else Show();
    }

    void Show()
    {
        Current?.State = CheckpointState.Open;
        if (CheckpointIndex + 1 < Checkpoints.Length) Checkpoints[CheckpointIndex + 1].State = CheckpointState.Next;
    }

    /// <summary>No ring on the way gives more.</summary>
    public void ResetTime() => LevelTime = Checkpoints.Length == 1 ? MathF.Max(TimeOfReset, timeOfStart) : TimeOfReset;

    protected override void OnFrame()
    {
        if (!startPointScript.IsTimeAttackLevel || startPointScript.IsOver || (LevelTime -= Clock.Delta) > 0) return;
        LevelTime = 0;
        startPointScript.Lose(Reason.timesup);
    }
}
