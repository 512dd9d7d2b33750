using Quarv.Engine;

namespace Quarv;

/// <summary>Lends the player a trailer while a mission runs. What comes next waits until it hangs; whoever pulls one of his own keeps that.</summary>
public sealed class MissionTrailerControl : Component
{
    /// <summary>The trailer hangs.</summary>
    public Signal TrailerConnected = new();

    /// <summary>Of its template.</summary>
    public required string TrailerName { get; init; }

    bool waits;

    protected override void OnEnabled()
    {
        var lender = DriverMissionSystem.Instance?.Object.Get<TrailerConnect>();
        lender?.TrailerName = TrailerName;
        DriverMissionSystem.TrailerConnectEvent.Raise(true);
        waits = true;
        // His own may stand where he has left it.
        DriverMissionSystem.Instance?.destination = lender?.trailerObject ?? ThisPlayer.Car?.Object.Get<TrailerConnect>()?.trailerObject;
    }

    protected override void OnFrame()
    {
        if (!waits || ThisPlayer.Car is not { attachedTrailer.attached: true }) return;
        waits = false;
        Recall(true);
        TrailerConnected.Raise();
    }

    protected override void OnDisabled()
    {
        waits = false;
        Recall(false);
        DriverMissionSystem.TrailerConnectEvent.Raise(false);
    }

    /// <summary>A car that is put back takes the trailer along, but only while it is lent.</summary>
    static void Recall(bool lent)
    {
        if (LevelLoader.Instance is not { } level) return;
        level.romorkBool = level.dmsBool = lent;
        level.dms = lent ? DriverMissionSystem.Instance : null;
        if (!lent) level.dmsContBool = false;
    }
}
