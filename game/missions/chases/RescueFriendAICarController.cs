using System.Numerics;

namespace Quarv;

/// <summary>On the police car that hunts whoever brings a friend to safety.</summary>
public sealed class RescueFriendAICarController : PoliceChaser
{
    public required RescueFriendMissionManager manager { get; init; }

    protected override void OnFrame()
    {
        // Nobody shakes them off by getting out.
        if (ThisPlayer.Car?.Object.Position is not { } player) return;
        float away = Vector3.Distance(Object.Position, player);
        KeepMoving(away);
        DistanceControl(away);
    }

    protected override void Show(float part, bool losing) => manager.Show(part, losing);
    protected override void End(bool escaped) => manager.MissionState(escaped);
}
