using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The button by a Christmas tree: it is there while the player is near, and rests after each show.</summary>
public sealed class NoelEventController : Component
{
    const float Rests = 4;

    /// <summary>Somebody has asked for the show; all trees give it.</summary>
    public static Signal playEvent = new();

    public SceneObject? EventButtonHolder { get => field.Live(); set; }
    public SoundSource? audioSource { get => field.Live(); set; }

    /// <summary>The button may be pressed.</summary>
    public bool IsReady { get; private set; } = true;

    protected override void OnCreated()
    {
        OnNoelTreeAreaEntered.OnEnteredNoelEventArea += EnterEventArea;
        OnNoelTreeAreaEntered.OnExitNoelEventArea += ExitEventArea;
        ExitEventArea();
    }

    protected override void OnDestroyed()
    {
        OnNoelTreeAreaEntered.OnEnteredNoelEventArea -= EnterEventArea;
        OnNoelTreeAreaEntered.OnExitNoelEventArea -= ExitEventArea;
    }

    void EnterEventArea() => EventButtonHolder?.Active = true;
    void ExitEventArea() => EventButtonHolder?.Active = false;

    public void PlayEvent()
    {
        if (!IsReady) return;
        IsReady = false;
        After(Rests, EventButtonTimer);
        audioSource?.Play();
        playEvent.Raise();
    }

    void EventButtonTimer() => IsReady = true;
}

/// <summary>The place round a Christmas tree, and what flies up there when it is asked to shine.</summary>
public sealed class OnNoelTreeAreaEntered : Component
{
    public static Signal OnEnteredNoelEventArea = new(), OnExitNoelEventArea = new();

    /// <summary>Begins the show anew.</summary>
    public required Action Shines { get; init; }

    /// <summary>Metres, in his car and on foot.</summary>
    public required float Near { get; init; }

    bool isNear;

    protected override void OnCreated() => NoelEventController.playEvent += Shines;
    protected override void OnDestroyed() => NoelEventController.playEvent -= Shines;

    protected override void OnStep()
    {
        bool was = isNear;
        isNear = ThisPlayer.Place is { } place && Vector3.Distance(place.Position, Object.Position) < Near;
        if (isNear != was) (isNear ? OnEnteredNoelEventArea : OnExitNoelEventArea).Raise();
    }
}
