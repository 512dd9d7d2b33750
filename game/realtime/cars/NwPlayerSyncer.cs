using Quarv.Wire;

namespace Quarv;

/// <summary>What only a car of a shared city says: whom its driver passes through.</summary>
public sealed class NwPlayerSyncer : CarVoice
{
    protected override void OnCreated()
    {
        base.OnCreated();
        view.On(CarCalls.Ignore, (sender, content) => CollisionPreventionSystem.Instance?.IgnorePlayerSendRPC(sender, content));
    }
}
