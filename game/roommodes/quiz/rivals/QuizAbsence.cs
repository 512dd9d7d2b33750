using Quarv.Engine;

namespace Quarv;

/// <summary>Ends the match of whoever has lost the other one, or has put the window away for long.</summary>
public sealed class QuizAbsence : Component
{
    const float Patience = 15;

    float away;

    /// <summary>True for who was away, false for who has lost the connection.</summary>
    public Signal<bool> Over = new();

    StateController Match => Object.Get<StateController>()!;

    void OnDisconnected(string why)
    {
        // A bot needs no connection, and what is decided stays.
        if (!QuizPlayerDataSo.isBot && Match.Get<EndState>().Result is null) End(false);
    }

    void End(bool wasAway)
    {
        Enabled = false;
        Match.StopWholeTickers();
        StateController.Info.onStopAllSounds.Raise();
        if (Rooms.Inside) Rooms.Leave();
        Over.Raise(wasAway);
    }

    protected override void OnCreated() => RoomSession.Current?.Disconnected += OnDisconnected;

    protected override void OnFrame()
    {
        away = World.IsMinimised ? away + Clock.RealDelta : 0;
        if (away >= Patience && Match.Get<EndState>().Result is null) End(true);
    }
}
