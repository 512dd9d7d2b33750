using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Drives as somebody does who is followed: he swerves while one is close, takes it easier once nobody seems to follow, and honks at whoever
/// is in his way.
/// </summary>
public sealed class FleeingDriver : VHC_AICarController
{
    /// <summary>Metres within which he feels followed, and metres a second squared by which he swerves.</summary>
    const float Nervous = 60, Swerves = 1.5f;
    const float Swing = 1.4f, Wheelbase = 2.7f, FullLock = 0.6f, Fast = 14;

    /// <summary>Seconds between two times, and how much something ahead has to push him aside.</summary>
    const float Least = 4, Blocked = 0.3f;

    /// <summary>Metres from which on he feels safer and quite safe, and km/h that he drives then.</summary>
    const float Safer = 130, Eases = 65, Safe = 260, Strolls = 30;

    readonly SoundSource horn = new() { Near = 8, Far = 160 };
    double honked;

    protected override void OnCreated()
    {
        base.OnCreated();
        horn.Clip = Assets.Load<Clip>("Sounds/horn/sharp");
        Object.AddChild("Horn").Add(horn);
    }

    float Apart => ThisPlayer.Position is { } player ? Vector3.Distance(player, Object.Position) : float.MaxValue;

    /// <summary>km/h by which he leaves whoever follows behind at most.</summary>
    public float Faster { get; set; } = float.MaxValue;

    /// <summary>km/h that he goes for: whoever was held up by the traffic can still catch up.</summary>
    float Pace => MathF.Min(Apart < Safer ? Between(maximumSpeed, Eases, Nervous, Safer) : Between(Eases, Strolls, Safer, Safe),
        MathF.Max(Strolls, (ThisPlayer.Car?.speed ?? 0) + Faster));

    float Between(float near, float far, float from, float to) => float.Lerp(near, far, Math.Clamp((Apart - from) / (to - from), 0, 1));

    protected override float Gas(float steer) => carController.speed > Pace ? 0 : base.Gas(steer);
    protected override float Brake() => MathF.Max(base.Brake(), Math.Clamp((carController.speed - Pace) / 60, 0, 0.3f));

    protected override float Steer(float steer)
    {
        float straight = base.Steer(steer), speed = carController.speed / 3.6f;
        bool followed = Apart < Nervous;
        if (MathF.Abs(rayInput) > Blocked && Clock.Time - honked > Least) Honk();
        if (!followed || ZoneSpeed is not null || speed < Fast) return straight;
        return Math.Clamp(straight + Swerves * Wheelbase / (speed * speed * FullLock) * MathF.Sin((float)Clock.Time * Swing), -1, 1);
    }

    void Honk()
    {
        (honked, horn.Volume) = (Clock.Time, Volumes.Street);
        horn.Play();
    }
}
