using Quarv.Engine;

namespace Quarv;

/// <summary>A speed trap: whoever races past it is hunted.</summary>
public sealed class OnlineDriverPoliceSpeedTriggerController : Component
{
    /// <summary>km/h. The sign asks for much less.</summary>
    public int maxSpeed = 120;

    /// <summary>Where the interceptor has waited.</summary>
    public required Pose Waits { get; init; }

    protected override void OnTriggerEntered(Collider other)
    {
        if (!ThisPlayer.Owns(other) || ThisPlayer.Car is not { } car || car.speed <= maxSpeed) return;
        if (Database.Instance.IsPolice) OnlineDriverPolicePursuit.Instance?.PolicePursuitStart(Waits);
        else Log.Info("Hız sınırı aşıldı.Polis Kovalama Ayarı Kapalı Olduğundan Araç Kovalama Sistemi Başlatılmayacak! " + car.Object.Name);
    }
}
