using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A thrown snowball: it flies in an arc and bursts on whatever it meets.</summary>
public sealed class DestroySnow : Component
{
    const string Blueprint = "Blueprints/Snowball";
    const float Force = 24, Rise = 1.2f, Weight = 9.8f, interval = 4, Reach = 30, Aside = 0.85f, Heavy = 400;

    /// <summary>From the driver's window, so that it clears the car.</summary>
    static readonly Vector3 hand = new(0.2f, 0.75f, 1.2f);

    /// <summary>What is left of it, on the thing that it hit.</summary>
    public Action<Hit> Bursts { get; init; } = _ => { };

    RigidBody? Thrower { get => field.Live(); set; }
    Vector3 speed;

    /// <summary>At the nearest car ahead, or else flat over the road.</summary>
    public static void Throw(SceneObject car)
    {
        if (Assets.Load<Template>(Blueprint)?.Create(null).Get<DestroySnow>() is not { } ball) return;
        var pose = car.WorldPose;
        ball.Thrower = car.Get<RigidBody>();
        ball.Object.Position = pose.Outward(Pose.Identity with { Position = hand }).Position;
        ball.speed = Aim(ball.Object.Position, car.Forward, ball.Thrower) ?? (ball.Thrower?.Velocity ?? default) + car.Forward * Force + Vector3.UnitY * Rise;
        ball.After(interval, ball.Object.Destroy);
    }

    static Vector3? Aim(Vector3 from, Vector3 forward, RigidBody? thrower)
    {
        Vector3? aim = null;
        float nearest = Reach;
        foreach (var body in Physics.Bodies)
        {
            if (body == thrower || body.Mass < Heavy && body.Object.Get<VHC_CarControllerV3>() is null) continue;
            var to = body.Object.Position - from;
            float away = to.Length();
            if (away >= nearest || Vector3.Dot(to, forward) < Aside * away) continue;
            float seconds = away / Force;
            (nearest, aim) = (away, to / seconds + body.Velocity + Vector3.UnitY * (Weight * seconds / 2));
        }
        return aim;
    }

    protected override void OnStep()
    {
        speed.Y -= Weight * Clock.Step;
        var (from, to) = (Object.Position, Object.Position + speed * Clock.Step);
        if (!Physics.Line(from, to, out var hit, except: Thrower))
        {
            Object.Position = to;
            return;
        }
        if (ThisPlayer.Owns(hit.Collider)) Scenes.Find<SnowEffectController>()?.GotHit();
        Bursts(hit);
        Object.Destroy();
    }
}
