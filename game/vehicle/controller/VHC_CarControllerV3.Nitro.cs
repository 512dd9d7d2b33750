using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    const int StepsWithoutGas = 120;

    public CarCustomizationTools? cct { get => field.Live(); set; }
    public CarBodyController? cbk { get => field.Live(); set; }
    public NosController? nosController { get => field.Live(); set; }

    /// <summary>Holds the flames.</summary>
    public SceneObject? eO { get => field.Live(); set; }

    public bool nosIsActive, autoH, autoH2;
    public float _extraTorqueFromNos;

    /// <summary>Physics steps with released gas while nitro runs.</summary>
    public int _gasInputZeroCount;

    /// <summary>Only cars with customization tools have nitro.</summary>
    public bool tK;

    float SpeedFromNos => cct?.carCustomization.currentCarName == "kseng" ? 180 : 80;

    /// <summary>km/h that it reaches without nitro.</summary>
    public float OwnTopSpeed => autoH ? maxspeed - SpeedFromNos : maxspeed;

    void NOS()
    {
        eO ??= FindFlames();
        nosSource ??= CreateNosSource();
        blowSource ??= CreateBlowSource();
        if (_gasInput >= 0.8f && useNos && nosAmount >= 0) Boost();
        else EndBoost();
    }

    void Boost()
    {
        if (!VhcSettings.useAutomaticGear) LevelLoader.Instance?.tG?.toOto();
        if (!autoH)
        {
            (autoH, autoH2) = (true, false);
            ShowFlames(true);
            maxspeed += SpeedFromNos;
        }
        nosAmount -= NoSConsumption * Clock.Step;
        nosSource!.Volume = Volumes.Street;
        if (!nosSource.Playing) nosSource.Play();
        nosController?.OnNosValueDecreased(nosAmount);
        if (nosIsActive) return;
        nosIsActive = true;
        _extraTorqueFromNos = engineTorque;
        engineTorque *= 2;
    }

    /// <summary>Nobody is at the wheel any more.</summary>
    public void EndNitro()
    {
        nosController?.DisableNos();
        useNos = false;
        if (nosSource is not null) EndBoost();
    }

    void EndBoost()
    {
        if (nosIsActive && !useNos)
        {
            engineTorque -= _extraTorqueFromNos;
            (nosIsActive, useNos, autoH2) = (false, false, true);
            nosController?.DisableNos();
        }
        if (useNos && !nosIsActive && _gasInput < 0.8f)
        {
            nosController?.DisableNos();
            autoH2 = true;
        }
        if (nosIsActive && _gasInput < 0.8f && ++_gasInputZeroCount >= StepsWithoutGas) (useNos, _gasInputZeroCount) = (false, 0);
        if (autoH && autoH2)
        {
            ShowFlames(false);
            maxspeed -= SpeedFromNos;
            autoH = false;
        }
        if (nosAmount <= 0) useNos = false;
        if (!nosSource!.Playing) return;
        nosSource.Stop();
        (blowSource!.Clip, blowSource.Volume) = (CarSounds.AnyOf(VhcSettings.blowoutClip), Volumes.Street);
        blowSource.Play();
    }

    /// <summary>They burn at the pipes that are told for the car.</summary>
    SceneObject? FindFlames()
    {
        cct ??= Object.Get<CarCustomizationTools>();
        cbk ??= Object.Get<CarBodyController>();
        if (cct is not { } tools || cbk is not { } body) return null;
        if (Assets.Load<Template>("Exhaust/0")?.Create(Object) is not { } flames) return null;
        if (flames.Get<ExtFireform>() is { } form)
        {
            form.transform1.LocalPosition = body.exOne;
            form.transform2.LocalPosition = body.exTwo == default ? new(-999) : body.exTwo;
            if (tools.carCustomization.currentCarName == "viper")
            {
                form.transform1.LocalRotation = Euler.ToRotation(new(0, 260, 0));
                form.transform2.LocalRotation = Euler.ToRotation(new(0, -260, 0));
            }
        }
        flames.Active = false;
        return flames;
    }

    /// <summary>Also of a car that somebody else drives.</summary>
    public void ShowFlames(bool burn)
    {
        if ((eO ??= FindFlames()) is not { } flames) return;
        if (burn) flames.Active = true;
        for (int i = 0; i < Math.Min(flames.Children.Count, 2); i++)
            foreach (var flame in flames.Children[i].All<Particles>(hiddenToo: true))
                flame.Emitting = burn && (i == 0 || cbk?.exTwo.Y != 0);
        if (!burn) flames.Active = false;
    }
}
