using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What a car in a shared city says of itself beside its way: horn, sirens and light bar.</summary>
public sealed class NwPlayerSyncer : CarVoice
{
    protected override void OnCreated()
    {
        base.OnCreated();
        view.On(CarCalls.Ignore, (sender, content) => CollisionPreventionSystem.Instance?.IgnorePlayerSendRPC(sender, content));
        view.On(CarCalls.LightBar, (_, content) =>
        {
            if (content is [bool on] && Object.Get<CarCustomization>() is { } body) body.ShowLightBar(on, bought: body.realCakar is null);
        });
    }

    protected override void OnStarted()
    {
        if (!view.IsMine && view.Owner?.Get<string>("data") is { Length: > 0 } card && Utils.FromJson<VxPlayerData>(card)?.carProperty is { } made)
            Object.Get<CarCustomization>()?.LoadOnline(made);
    }

    public void SendSirenOpenCloseRpc(bool on) => Say(CarCalls.LightBar, on);
}
