using System.Numerics;

namespace Quarv;

/// <summary>
/// On the police's interceptor in every game of the room. Its owner keeps it moving; whoever is hunted measures for himself how it stands.
/// </summary>
public sealed class OnlineDriverAIController : PoliceChaser
{
    bool isDistanceControl;

    static OnlineDriverPolicePursuit? Pursuit => OnlineDriverPolicePursuit.Instance;

    protected override void OnStarted()
    {
        base.OnStarted();
        Pursuit?.AICarComponent(this);
    }

    protected override void OnFrame()
    {
        if (Rooms.Owns(Object) && Object.Get<VHC_AICarController>()?.targetChase is { } prey) KeepMoving(Vector3.Distance(Object.Position, prey.Position));
        bool hunts = Pursuit is { IsHunted: true } pursuit && pursuit.aiCar == this;
        if (hunts && !isDistanceControl) BeginAgain();
        isDistanceControl = hunts;
        // Nobody shakes it off by getting out.
        if (hunts && ThisPlayer.Car?.Object.Position is { } player) DistanceControl(Vector3.Distance(Object.Position, player));
    }

    protected override void Show(float part, bool losing) => Pursuit?.SliderControl(part, losing);
    protected override void End(bool escaped) => Pursuit?.EndForMe(escaped);
}
