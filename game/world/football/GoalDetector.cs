using Quarv.Engine;

namespace Quarv;

/// <summary>Puts a ball that has left its pitch back on its spot. Each player has a ball of his own.</summary>
public class BallBorderCollider : Component
{
    public const string BallName = "Football-Ball";
    const float Away = 1;

    public required SceneObject Ball { get; init; }
    public required SceneObject BallRespawn { get; init; }

    protected override void OnTriggerEntered(Collider other)
    {
        if (!other.Trigger && other.Body?.Object is { Name: BallName }) Leave();
    }

    protected virtual void Leave() => Run(BallRespawner);

    protected async Routine BallRespawner()
    {
        Ball.Active = false;
        await Wait.Seconds(Away);
        Ball.Position = BallRespawn.Position;
        Ball.Active = true;
        Ball.Get<RigidBody>()?.Stop();
    }
}

/// <summary>Lies behind the line of one goal.</summary>
public sealed class GoalDetector : BallBorderCollider
{
    /// <summary>Where one hears it.</summary>
    public SoundSource? audio { get => field.Live(); init; }

    public Signal Scored = new();

    protected override void Leave()
    {
        // The last one still counts.
        if (Ball.Active) OnGoal();
    }

    public void OnGoal()
    {
        audio?.Volume = Volumes.Street;
        audio?.Play();
        Scored.Raise();
        Run(BallRespawner);
    }
}
