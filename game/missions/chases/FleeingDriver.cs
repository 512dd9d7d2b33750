using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Drives as somebody does who is followed: he swerves while one is close, and honks at whoever is in his way.</summary>
public sealed class FleeingDriver : VHC_AICarController
{
    /// <summary>Metres within which he feels followed, and metres a second squared by which he swerves.</summary>
    const float Nervous = 60, Swerves = 1.5f;
    const float Swing = 1.4f, Wheelbase = 2.7f, FullLock = 0.6f, Fast = 14;

    /// <summary>Seconds between two times, and how much something ahead has to push him aside.</summary>
    const float Least = 4, Blocked = 0.3f;

    readonly SoundSource horn = new() { Near = 8, Far = 160 };
    double honked;

    protected override void OnCreated()
    {
        base.OnCreated();
        horn.Clip = Assets.Load<Clip>("Sounds/horn/sharp");
        Object.AddChild("Horn").Add(horn);
    }

    protected override float Steer(float steer)
    {
        float straight = base.Steer(steer), speed = carController.speed / 3.6f;
        bool followed = ThisPlayer.Position is { } player && Vector3.Distance(player, Object.Position) < Nervous;
        if (MathF.Abs(rayInput) > Blocked && Clock.Time - honked > Least) Honk();
        if (!followed || ZoneSpeed is not null || speed < Fast) return straight;
        return Math.Clamp(straight + Swerves * Wheelbase / (speed * speed * FullLock) * MathF.Sin((float)Clock.Time * Swing), -1, 1);
    }

    void Honk()
    {
        honked = Clock.Time;
        horn.Play();
    }
}
