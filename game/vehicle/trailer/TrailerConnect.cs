using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// The hitch of a car that can pull a trailer.
public sealed class TrailerConnect : Component
{
    static readonly Vector3 behind = new(0, 0.45f, -6);

    public SceneObject? trailerObject { get => field.Live(); set; }

    public RigidBody? Body => trailerObject?.Get<RigidBody>();
    public Joint? Coupling => trailerObject?.GetBelow<Joint>(hiddenToo: true);

    /// Stands the trailer behind the car again.
    public void RecoveryTrailer()
    {
        var turn = Euler.ToRotation(new(0, Euler.From(Object.Rotation).Y, 0));
        Body?.Teleport(Object.Position + Vector3.Transform(behind, turn), turn);
    }
}
