namespace Quarv;

/// <summary>How long it is until the server has new quests. It stops at zero: they come with the next start.</summary>
public static class DQTimeCounter
{
    static readonly TimeSpan drift = TimeSpan.FromMinutes(1);

    static DateTime ends;

    public static TimeSpan Left => ends > DateTime.UtcNow ? ends - DateTime.UtcNow : TimeSpan.Zero;

    public static void Begin(float dailyCounter) => ends = DateTime.UtcNow.AddSeconds(dailyCounter);

    public static async void RefreshTime()
    {
        // After midnight the server speaks of the quests after the next ones.
        if (await API.EmitGetDQRefreshTime().OrNone() is { Success: true } reply && TimeSpan.FromSeconds(reply.dailyQuestCounter) < Left + drift)
            Begin(reply.dailyQuestCounter);
    }
}
