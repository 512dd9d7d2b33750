using Quarv.Engine;

namespace Quarv;

/// <summary>
/// A car of a race through the traffic. Each game has a town of its own, so others' cars are only seen: they touch nothing and nobody.
/// </summary>
public sealed class OTDPlayerSyncer : CarVoice
{
    protected override void OnStarted()
    {
        base.OnStarted();
        if (!view.IsMine) CarControl(Object);
    }

    public static void CarControl(SceneObject car)
    {
        car.Get<VHC_RoomnetNetwork>()?.IsOnlyShown = true;
        car.Get<RigidBody>()?.Weightless = true;
        foreach (var part in car.All<Collider>(hiddenToo: true)) part.Enabled = false;
    }
}
