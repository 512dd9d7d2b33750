using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What a car in a shared city says of itself beside its way: horn, sirens and light bar.</summary>
public sealed class NwPlayerSyncer : CarVoice
{
    bool burns;

    protected override void OnCreated()
    {
        base.OnCreated();
        view.On(CarCalls.Ignore, (sender, content) => CollisionPreventionSystem.Instance?.IgnorePlayerSendRPC(sender, content));
        view.On(CarCalls.Emote, (sender, content) =>
        {
            if (content is [string id] && !QVRealtimeChatManager.IsMuted(sender)) Object.GetBelow<EmoteSyncer>()?.SendEmotesToNetwork(id);
        });
        view.On(CarCalls.LightBar, (_, content) =>
        {
            if (content is [bool on] && Object.Get<CarCustomization>() is { } body) body.ShowLightBar(on, bought: body.realCakar is null);
        });
    }

    protected override void OnStarted()
    {
        if (!view.IsMine && view.Owner?.Get<string>("data") is { Length: > 0 } card && Utils.FromOthers<VxPlayerData>(card)?.carProperty is { } made)
            Object.Get<CarCustomization>()?.LoadOnline(made);
    }

    /// <summary>His nitro is told with his car's state.</summary>
    protected override void OnStep()
    {
        if (view.IsMine || Object.Get<VHC_CarControllerV3>() is not { } car || car.useNos == burns) return;
        burns = car.useNos;
        car.ShowFlames(burns);
    }

    /// <summary>Too many at once, and there are none for a while.</summary>
    public void SendEmoteRpc(string id)
    {
        if (EmoteSyncer.forceTime > EmoteSyncer.Most)
        {
            Log.Info("DisablingEMOTES");
            EmoteSyncer.DisableEmotes();
            return;
        }
        if (Object.GetBelow<EmoteSyncer>() is { CurrentEmote: null }) Say(CarCalls.Emote, id);
        EmoteSyncer.forceTime++;
    }

    public void SendSirenOpenCloseRpc(bool on) => Say(CarCalls.LightBar, on);
}
