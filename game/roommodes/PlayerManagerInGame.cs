namespace Quarv;

/// <summary>Whether the player of a shared city has his hands free for a race.</summary>
public static class PlayerManagerInGame
{
    const float FastestToRace = 80;

    /// <summary>He waits for an opponent elsewhere.</summary>
    public static bool isMods { get; set; }

    public static bool IsSlow => ThisPlayer.Car is not { speed: >= FastestToRace };

    /// <summary>Whoever has agreed is put onto his mark, however fast he is.</summary>
    public static bool IsAvailable => (ThisPlayer.IsFree || DragRaceTest.instance is { isPlaying: true }) && !ThisPlayer.IsOut && !isMods && OnlineCarSelectSystem.Instance is not { isBusyForDragRace: true };

    /// <summary>One race at a time in each room.</summary>
    public static bool IsReadyForDragRace() => IsAvailable && DragRaceTest.instance is not { IsTaken: true };
}
