using Quarv.Engine;

namespace Quarv;

/// <summary>One button of the siren fan: 1 to 3 sound while they are held, 4 stays on until it is pressed again, 5 switches the light bar.</summary>
public sealed class Siren : Component
{
    public const int Latching = 4, LightBar = 5;

    public required int id { get; init; }

    public SoundSource? sirenAudio { get => field.Live(); private set; }

    /// <summary>The latching siren is on; it ends with its car.</summary>
    public bool loop5 { get => field && sirenAudio is not null; set; }

    /// <summary>Cleared between the release and the next frame.</summary>
    bool _pressed = true;

    static VHC_CarControllerV3? Car => ThisPlayer.Car;
    static CarVoice? Others => Rooms.Inside ? NetworkManager.Instance?.localCar?.Get<CarVoice>() : null;

    public bool IsLit => id == LightBar ? Car?.Object.Get<CarCustomization>()?.isCakarActive == true : loop5 || sirenAudio is { Playing: true };

    public void PointerDown()
    {
        if (id != Latching)
        {
            HornPlay();
            _pressed = true;
            if (id == LightBar) SwitchLightBar();
            return;
        }
        bool on = loop5 = !loop5;
        if (on) HornPlay();
        else HornStop();
    }

    public void PointerUp()
    {
        if (id != Latching) _pressed = false;
    }

    protected override void OnFrame()
    {
        if (_pressed) return;
        HornStop();
        _pressed = true;
    }

    protected override void OnDisabled()
    {
        if (id != Latching) HornStop();
    }

    public void HornPlay()
    {
        if (Others is { } syncer) syncer.SendSirenPlayRpc(id);
        sirenAudio = Car?.Object.Find(SirenSyncer.siren + id)?.Get<SoundSource>();
        if (Rooms.Inside || sirenAudio is not { } siren) return;
        (siren.Loops, siren.Volume) = (true, Volumes.Street);
        siren.Play();
    }

    public void HornStop()
    {
        if (Others is { } syncer) syncer.SendSirenStopRpc(id);
        else sirenAudio?.Stop();
    }

    public void sirenBackClose()
    {
        loop5 = false;
        HornStop();
    }

    static void SwitchLightBar()
    {
        if (Car?.Object.Get<CarCustomization>() is not { } body) return;
        bool bought = Database.Instance.CarCustomizationInfos.GetValueOrDefault(body.currentCarName) is { carPoliceLight: >= 0 };
        body.ShowLightBar(!body.isCakarActive && (bought || body.realCakar is not null), bought);
        Others?.SendSirenOpenCloseRpc(body.isCakarActive);
    }
}
