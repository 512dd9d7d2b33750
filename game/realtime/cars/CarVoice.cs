using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Shows a car as its driver has made it, lets all players of a room hear its horn and sirens, see its light bar, its nitro and his emotes, and knows it as
/// one of theirs.
/// </summary>
public abstract class CarVoice : Component
{
    protected RoomView view = null!;
    PlayerInfo? player;
    bool burns;
    bool? flashes;

    /// <summary>On the sign, which goes along with a driver who walks.</summary>
    EmoteSyncer? emotes { get => field.Live(); set; }

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object)!;
        player = new(Object, view.Owner?.Name ?? "", view.Id);
        Players.All.Add(player);
        emotes = Object.GetBelow<EmoteSyncer>();
        view.On(CarCalls.SirenOn, (_, content) => Siren(content, plays: true));
        view.On(CarCalls.SirenOff, (_, content) => Siren(content, plays: false));
        view.On(CarCalls.LightBar, (_, content) =>
        {
            if (content is [bool on]) SwitchLightBar((flashes = on).Value);
        });
        view.On(CarCalls.Snowball, (_, _) => ThrowSnowball());
        view.On(CarCalls.Emote, (sender, content) =>
        {
            if (content is [string id] && !QVRealtimeChatManager.IsMuted(sender)) emotes?.SendEmotesToNetwork(id);
        });
    }

    protected override void OnStarted()
    {
        if (!view.IsMine && view.Owner?.Get<string>("data") is { Length: > 0 } card && Utils.FromOthers<VxPlayerData>(card)?.carProperty is { } made)
            Object.Get<CarCustomization>()?.LoadOnline(made);
        KeepLightBar();
    }

    /// <summary>Who came later has heard of its switch before he saw the car.</summary>
    protected void KeepLightBar()
    {
        if (flashes is { } on) SwitchLightBar(on);
    }

    void SwitchLightBar(bool on)
    {
        if (Object.Get<CarCustomization>() is { } body) body.ShowLightBar(on, bought: body.realCakar is null);
    }

    /// <summary>His nitro is told with his car's state.</summary>
    protected override void OnStep()
    {
        if (view.IsMine || Object.Get<VHC_CarControllerV3>() is not { } car || car.useNos == burns) return;
        burns = car.useNos;
        car.ShowFlames(burns);
    }

    protected override void OnDestroyed()
    {
        if (player is not null) Players.All.Remove(player);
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
        if (emotes is { CurrentEmote: null }) Say(CarCalls.Emote, id);
        EmoteSyncer.forceTime++;
    }

    public void SendSnowball() => Say(CarCalls.Snowball);
    public void SendHornPlayRpc() => Say(CarCalls.HornOn);
    public void SendHornStopRpc() => Say(CarCalls.HornOff);
    public void SendSirenPlayRpc(int sirenId) => Say(CarCalls.SirenOn, sirenId);
    public void SendSirenStopRpc(int sirenId) => Say(CarCalls.SirenOff, sirenId);
    public void SendSirenOpenCloseRpc(bool on) => Say(CarCalls.LightBar, on);

    protected void Say(RoomCall call, params object?[] content)
    {
        if (view.IsMine) view.Call(call, content);
    }

    /// <summary>However often somebody calls, a hand needs its time.</summary>
    void ThrowSnowball()
    {
        if (Clock.Time - thrown < 0.5f) return;
        thrown = Clock.Time;
        DestroySnow.Throw(Object);
    }

    double thrown = double.MinValue;

    /// <summary>Number 5 is the light bar, which has no sound.</summary>
    void Siren(object?[] content, bool plays)
    {
        if (content is not [int id and >= 1 and <= 4] || Object.Find(SirenSyncer.siren + id)?.Get<SoundSource>() is not { } source) return;
        source.Volume = Volumes.Street;
        if (plays) source.Play();
        else source.Stop();
    }
}

public static class SirenSyncer
{
    /// <summary>The sirens of a car are its children "Siren1" to "Siren4".</summary>
    public const string siren = "Siren";
}
