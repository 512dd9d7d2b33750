using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// What a car in a shared city says of itself beside its way: horn, sirens and light bar.
public sealed class NwPlayerSyncer : Component
{
    RoomView view = null!;
    PlayerInfo? player;

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object)!;
        player = new(Object, view.Owner?.Name ?? "", view.Id);
        Players.All.Add(player);
        view.On(CarCalls.SirenOn, (_, content) => Siren(content, plays: true));
        view.On(CarCalls.SirenOff, (_, content) => Siren(content, plays: false));
        view.On(CarCalls.LightBar, (_, content) =>
        {
            if (content is [bool on] && Object.Get<CarCustomization>() is { } body) body.ShowLightBar(on, bought: body.realCakar is null);
        });
    }

    protected override void OnStarted()
    {
        if (!view.IsMine && view.Owner?.Get<string>("data") is { Length: > 0 } card && Utils.FromJson<VxPlayerData>(card)?.carProperty is { } made) Object.Get<CarCustomization>()?.LoadOnline(made);
    }

    protected override void OnDestroyed()
    {
        if (player is not null) Players.All.Remove(player);
    }

    public void SendHornPlayRpc() => Say(CarCalls.HornOn);
    public void SendHornStopRpc() => Say(CarCalls.HornOff);
    public void SendSirenPlayRpc(int sirenId) => Say(CarCalls.SirenOn, sirenId);
    public void SendSirenStopRpc(int sirenId) => Say(CarCalls.SirenOff, sirenId);
    public void SendSirenOpenCloseRpc(bool on) => Say(CarCalls.LightBar, on);

    void Say(RoomCall call, params object?[] content)
    {
        if (view.IsMine) view.Call(call, content);
    }

    /// Number 5 is the light bar, which has no sound.
    void Siren(object?[] content, bool plays)
    {
        if (content is not [int id and >= 1 and <= 4] || Object.Find(SirenSyncer.siren + id)?.Get<SoundSource>() is not { } source) return;
        source.Volume = Prefstore.GetFloat("EnviromentSoundLevel", 1);
        if (plays) source.Play();
        else source.Stop();
    }
}

public static class SirenSyncer
{
    /// The sirens of a car are its children "Siren1" to "Siren4".
    public const string siren = "Siren";
}
