using Quarv.Engine;

namespace Quarv;

/// <summary>Tells a player who is banned for a time when that ends.</summary>
public sealed class BannedPanel : Component
{
    const int Timed = 1;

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

    protected override void OnStarted()
    {
        if (Database.Instance.BanType == Timed) notice?.Active = true;
    }
}
