using Quarv.Engine;

namespace Quarv;

/// Puts the player's car onto the map when a ride begins.
public sealed class PlayerSpawner : Component
{
    protected override void OnStarted()
    {
        string id = Database.Instance.CurrentCar;
        Template? template = Assets.Load<Template>(id) ?? Assets.Load<Template>("308");
        template?.Create(null, car =>
        {
            Pose start = StartOf(Scenes.Active);
            car.LocalPose = Pose.Identity with { Position = start.Position, Rotation = start.Rotation };
        });
    }

    /// A free place at the kerb.
    static Pose StartOf(Scene map) => Pose.Identity with { Position = new(0, 0.76f, 0) };
}
