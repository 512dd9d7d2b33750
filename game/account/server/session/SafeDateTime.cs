using Quarv.Engine;

namespace Quarv;

/// <summary>The time that rewards and daily limits trust: the game server's, or else that of a public time server.</summary>
public static class SafeDateTime
{
    static readonly TimeSpan fresh = TimeSpan.FromSeconds(3);

    public static readonly DateTime timeOffset = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The last trusted time that was received; it does not run on by itself.</summary>
    public static DateTime ServerTime { get; private set; } = DateTime.UtcNow;
    public static DateTime lastUpdate { get; private set; }
    public static bool Success { get; private set; }

    /// <summary>When somebody last told the time, by this machine's clock. Asking alone doesn't count.</summary>
    public static DateTime LastAnswer { get; private set; }

    /// <summary>How far that clock is before this machine's own.</summary>
    static TimeSpan ahead;

    /// <summary>The trusted time by now, without asking for it again.</summary>
    public static DateTime Running => DateTime.UtcNow + ahead;

    public static DateTime UtcNow
    {
        get
        {
            if ((DateTime.UtcNow - lastUpdate).Duration() > fresh || !Success) UpdateTime();
            return ServerTime;
        }
    }

    public static async void UpdateTime()
    {
        lastUpdate = DateTime.UtcNow;
        try
        {
            if (await API.EmitGetServerTime().OrNone() is not { } reply) return;
            if (reply.Success) Trust(reply.time);
            else if (await NtpClock.Ask() is { } milliseconds) Trust(timeOffset.AddMilliseconds(milliseconds));
            else Success = false;
        }
        catch (Exception error)
        {
            Success = false;
            Log.Error("Asking for the time", error);
        }
    }

    /// <summary>Other replies bring the time along. One that tells none changes nothing.</summary>
    public static void Trust(DateTime time)
    {
        if (time == default) return;
        (ServerTime, Success, lastUpdate) = (time.ToUniversalTime(), true, DateTime.UtcNow);
        LastAnswer = lastUpdate;
        ahead = ServerTime - lastUpdate;
    }
}
