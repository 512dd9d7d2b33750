using System.Globalization;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Whether the event of the week runs, and until when; the dot goes once the player has looked.</summary>
public sealed class TrafficModeEventController : SingletonBehaviour<TrafficModeEventController>
{
    const string Seen = "eventModeActive";
    const double Again = 60;

    double askedAt = double.MinValue;

    static Dictionary<string, string> Infos => ExternalDatabase.Instance.infosFromServer;

    public bool isActive { get; private set; }

    /// <summary>Its end while it runs, else its next beginning.</summary>
    public DateTime finishDate { get; private set; }

    public bool HasDot => isActive && Prefstore.GetString(Seen, "false") != "true";

    public TimeSpan Left => finishDate > SafeDateTime.Running ? finishDate - SafeDateTime.Running : default;

    protected override void OnStarted()
    {
        PlayerManager.UserDataReceived += startRemoteControl;
        startRemoteControl();
        Ask();
    }

    protected override void OnDestroyed()
    {
        PlayerManager.UserDataReceived -= startRemoteControl;
        base.OnDestroyed();
    }

    public void startRemoteControl()
    {
        (isActive, finishDate) = (Infos.GetValueOrDefault("event_status") == "1", GetFinishDate());
        if (!isActive) Prefstore.SetString(Seen, "false");
        ModeSwitcher.Instance?.OpenModeNotification();
    }

    /// <summary>The server writes it in its own time, wherever the player lives.</summary>
    static DateTime GetFinishDate() => DateTime.TryParse(Infos.GetValueOrDefault("event_time"), CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time) ? time : SafeDateTime.Running.AddDays(1);

    /// <summary>The event has begun or ended: the server says how it goes on, at most once a minute.</summary>
    protected override void OnFrame()
    {
        if (finishDate <= SafeDateTime.Running && Clock.RealTime - askedAt > Again) Ask();
    }

    async void Ask()
    {
        askedAt = Clock.RealTime;
        if (await API.EmitGetInfos().OrNone() is not { infos: { Count: > 0 } infos }) return;
        ExternalDatabase.Instance.infosFromServer = infos;
        startRemoteControl();
    }

    public void CloseModeNotification()
    {
        if (HasDot) Prefstore.SetString(Seen, "true");
        ModeSwitcher.Instance?.CloseModeNotification();
    }
}
