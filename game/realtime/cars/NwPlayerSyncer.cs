using Quarv.Wire;

namespace Quarv;

/// <summary>What only a car of a shared city says: its light bar, and whom its driver passes through.</summary>
public sealed class NwPlayerSyncer : CarVoice
{
    bool burns;

    protected override void OnCreated()
    {
        base.OnCreated();
        view.On(CarCalls.Ignore, (sender, content) => CollisionPreventionSystem.Instance?.IgnorePlayerSendRPC(sender, content));
        view.On(CarCalls.LightBar, (_, content) =>
        {
            if (content is [bool on] && Object.Get<CarCustomization>() is { } body) body.ShowLightBar(on, bought: body.realCakar is null);
        });
    }

    /// <summary>His nitro is told with his car's state.</summary>
    protected override void OnStep()
    {
        if (view.IsMine || Object.Get<VHC_CarControllerV3>() is not { } car || car.useNos == burns) return;
        burns = car.useNos;
        car.ShowFlames(burns);
    }

    public void SendSirenOpenCloseRpc(bool on) => Say(CarCalls.LightBar, on);
}
