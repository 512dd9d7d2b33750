using Quarv.Engine;

namespace Quarv;

/// <summary>Tells a player who is banned for a time when that ends.</summary>
public sealed class BannedPanel : Component
{
    const int None = -1, Timed = 1;

    public SceneObject? notice { get => field.Live(); init; }
    public Label? timeText { get => field.Live(); init; }

    /// <summary>When the player may write again; none when he never may.</summary>
    public static DateTime? MutedUntil =>
        StoredDate.Read(ExternalDatabase.Instance.BanEndDate) is var end && end > DateTime.MinValue && end.Year < DateTime.MaxValue.Year ? end : null;

    /// <summary>In universal time.</summary>
    public DateTime BanEndDate
    {
        set
        {
            if (Database.Instance.BanType != Timed) return;
            timeText?.Text = value == DateTime.MaxValue ? (Phrase)"For good" : $"Until {Words.Date(value.ToLocalTime())}";
            notice?.Active = true;
        }
    }

    /// <summary>As it was told last time, until the account is loaded.</summary>
    protected override void OnStarted() => BanEndDate = MutedUntil?.ToUniversalTime() ?? DateTime.MaxValue;

    /// <summary>Once it is over he may write, and isn't told of it again.</summary>
    protected override void OnFrame()
    {
        if (Database.Instance.BanType == None || MutedUntil is not { } end || end.ToUniversalTime() > SafeDateTime.Running) return;
        // Whoever sets the clock of his machine ahead has not waited: the server is asked.
        if (SafeDateTime.Success && end.ToUniversalTime() > SafeDateTime.UtcNow) return;
        Database.Instance.BanType = None;
        notice?.Active = false;
    }
}
