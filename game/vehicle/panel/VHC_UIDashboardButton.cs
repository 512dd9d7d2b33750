using Quarv.Engine;

namespace Quarv;

/// <summary>One switch of the driving panel: says what a click does to the player's car, and whether it is on.</summary>
public sealed class VHC_UIDashboardButton : Component
{
    public enum ButtonType { Start, ABS, ESP, TCS, Headlights, LeftIndicator, RightIndicator, Gear, Low, Med, High, SH, GearUp, GearDown,
        HazardLights, SlowMo, American }

    const float SlowMotion = 0.2f;

    public ButtonType _buttonType;
    /// <summary>0 drive, 1 neutral, 2 reverse.</summary>
    public int gearDirection;
    public SceneObject? EmniyetKemeriButon { get => field.Live(); set; }
    public SceneObject? StopEngineButon { get => field.Live(); set; }
    public SoundSource? EmniyetSes { get => field.Live(); set; }

    /// <summary>The seat belt has been offered.</summary>
    public bool emniyetMi;

    /// <summary>The high beam is on because it is flashed.</summary>
    public bool selectorMi;

    static VHC_CarControllerV3? Car => ThisPlayer.Car;

    /// <summary>Whether the switch is lit.</summary>
    public bool IsOn => Car is { } car && _buttonType switch
    {
        ButtonType.Start => car.engineRunning,
        ButtonType.ABS => car.ABS,
        ButtonType.ESP => car.ESP,
        ButtonType.TCS => car.TCS,
        ButtonType.SH => car.steeringHelper,
        ButtonType.Headlights => car.lowBeamHeadLightsOn || car.highBeamHeadLightsOn,
        ButtonType.LeftIndicator => car.indicatorsOn is VHC_CarControllerV3.IndicatorsOn.Left or VHC_CarControllerV3.IndicatorsOn.All,
        ButtonType.RightIndicator => car.indicatorsOn is VHC_CarControllerV3.IndicatorsOn.Right or VHC_CarControllerV3.IndicatorsOn.All,
        ButtonType.HazardLights => car.indicatorsOn == VHC_CarControllerV3.IndicatorsOn.All,
        ButtonType.American => car.indicatorsOn == VHC_CarControllerV3.IndicatorsOn.American,
        ButtonType.SlowMo => Clock.Scale == SlowMotion,
        _ => false,
    };

    /// <summary>The same, blinking with the car's lamps.</summary>
    public bool IsLit => IsOn && (_buttonType is not (ButtonType.LeftIndicator or ButtonType.RightIndicator or ButtonType.HazardLights)
        || Car!.indicatorTimer < 0.5f);

    VHC_CarControllerV3? levered { get => field.Live(); set; }
    bool choseAlone;

    /// <summary>Where the lever of the car stands: 0 drive, 1 neutral, 2 reverse.</summary>
    public int LeverPlace => Car is not { } car ? 0 : levered == car && gearDirection != 0 ? gearDirection : car.NGear ? 1 : car.direction < 0 ? 2 : 0;

    protected override void OnStarted()
    {
        // One of them cancels the indicators after a bend.
        if (_buttonType == ButtonType.RightIndicator) LevelLoader.Instance?.rUDB = this;
    }

    public void OnClicked()
    {
        if (Car is not { } car) return;
        switch (_buttonType)
        {
            case ButtonType.Start: StartOrStop(car); break;
            case ButtonType.ABS: car.ABS = !car.ABS; break;
            case ButtonType.ESP: car.ESP = !car.ESP; break;
            case ButtonType.TCS: car.TCS = !car.TCS; break;
            case ButtonType.SH: car.steeringHelper = !car.steeringHelper; break;
            case ButtonType.Headlights: NextBeam(car); break;
            case ButtonType.LeftIndicator: Indicate(car, VHC_CarControllerV3.IndicatorsOn.Left); break;
            case ButtonType.RightIndicator: Indicate(car, VHC_CarControllerV3.IndicatorsOn.Right); break;
            case ButtonType.HazardLights: Indicate(car, VHC_CarControllerV3.IndicatorsOn.All); break;
            case ButtonType.American:
                car.aPark = car.indicatorsOn != VHC_CarControllerV3.IndicatorsOn.American;
                car.indicatorsOn = car.aPark ? VHC_CarControllerV3.IndicatorsOn.American : VHC_CarControllerV3.IndicatorsOn.Off;
                break;
            case ButtonType.Low: SetQuality(1); break;
            case ButtonType.Med: SetQuality(3); break;
            case ButtonType.High: SetQuality(5); break;
            // Some electric cars have no second gear, but a way out of reverse.
            case ButtonType.GearUp when (car.direction < 0 || car.currentGear < car.totalGears - 1) && !car.changingGear:
                car.ChangingGearControl(car.direction < 0 ? 0 : car.currentGear + 1);
                break;
            case ButtonType.GearDown when car.currentGear >= 1: car.ChangingGearControl(car.currentGear - 1); break;
            case ButtonType.GearDown: car.ShiftIntoReverse(); break;
            // The others' time goes on.
            case ButtonType.SlowMo when !Rooms.Inside: Clock.Scale = Clock.Scale == SlowMotion ? 1 : SlowMotion; break;
        }
    }

    static void SetQuality(int level)
    {
        Database.Instance.QualityLevel = level;
        LevelLoader.Instance?.SetQualityInGame(level);
    }

    void StartOrStop(VHC_CarControllerV3 car)
    {
        var performance = car.Object.Get<CarCustomizationPerformance>();
        if (car.engineRunning) performance?.SpeedometerOnOff(false);
        else if (StopEngineButon is not null)
        {
            After(2, StopAc);
            performance?.SpeedometerOnOff(true);
        }
        car.KillOrStartEngine();
        if (!emniyetMi) EmniyetAc();
    }

    static void NextBeam(VHC_CarControllerV3 car)
    {
        (car.lowBeamHeadLightsOn, car.highBeamHeadLightsOn) = (car.lowBeamHeadLightsOn, car.highBeamHeadLightsOn) switch
        {
            (_, true) => (false, false), (true, false) => (false, true), _ => (true, false),
        };
        car.Object.Get<MaterialLoader>()?.LightOp(car.highBeamHeadLightsOn);
    }

    void Indicate(VHC_CarControllerV3 car, VHC_CarControllerV3.IndicatorsOn side)
    {
        bool off = car.indicatorsOn == side;
        car.indicatorsOn = off ? VHC_CarControllerV3.IndicatorsOn.Off : side;
        // Hazard lights do not go out after a bend.
        car.direkSignal = off || side == VHC_CarControllerV3.IndicatorsOn.All ? 0 : 1;
        Indicators("");
    }

    /// <summary>Lets the car's indicators be heard.</summary>
    public void Indicators(string state)
    {
        foreach (var light in Car?.Object.All<VHC_Light>() ?? [])
            if (light.lightType == VHC_Light.LightType.Indicator)
                light.VHC_Indicator();
    }

    /// <summary>Takes any indicator back.</summary>
    public void SteerSignal()
    {
        if (Car is { } car) (car.indicatorsOn, car.direkSignal) = (VHC_CarControllerV3.IndicatorsOn.Off, 0);
    }

    public void FarKapa()
    {
        if (Car is { } car) car.lowBeamHeadLightsOn = car.highBeamHeadLightsOn = false;
    }

    public void Selector()
    {
        if (Car is { highBeamHeadLightsOn: false } car) car.highBeamHeadLightsOn = selectorMi = true;
    }

    public void SelectorOff()
    {
        if (selectorMi && Car is { } car) car.highBeamHeadLightsOn = selectorMi = false;
    }

    public void OtoGear() => VHC_Settings.Instance.useAutomaticGear = true;
    public void ManGear() => VHC_Settings.Instance.useAutomaticGear = false;

    /// <summary>Takes the lever's place, 0 to 1. Out of drive it alone chooses between forwards and back, and then the pedals do again.</summary>
    public void ChangeGear(float lever)
    {
        if (Car is not { } car) return;
        if (levered != car)
        {
            levered?.Stood -= Drive;
            (levered, gearDirection) = (car, 0);
            // Whoever is back on the road expects to drive on.
            car.Stood += Drive;
        }
        int position = (int)MathF.Ceiling(Math.Clamp(lever, 0, 1) * 2);
        if (position == gearDirection) return;
        if (gearDirection == 0) choseAlone = car.SemiAutomaticGear;
        gearDirection = position;
        car.SemiAutomaticGear = position != 0 || choseAlone;
        car.NGear = position == 1;
        if (position != 1) car.ChangingGearControl(position == 0 ? 0 : -1);
    }

    void Drive() => ChangeGear(0);

    public void ChangeEngineSoundVolume(float volume)
    {
        if (Car is not { } car) return;
        Prefstore.SetFloat(Volumes.EnginesKey, volume);
        car.SetEngineVolume(volume);
    }

    public void StartStopControlInGarage()
    {
        if (Car is not { } car) return;
        if (!car.engineRunning && StopEngineButon is not null) After(2, StopAc);
        car.KillOrStartEngine();
        if (!emniyetMi) EmniyetAc();
    }

    public void EmniyetAc()
    {
        if (EmniyetKemeriButon is not { } belt) return;
        belt.Active = true;
        if (belt.Get<Button>() is { } button) button.Interactable = true;
        if (EmniyetSes is { } sound) sound.Play();
        emniyetMi = true;
    }

    public void StopAc()
    {
        if (StopEngineButon is { } stop) stop.Active = true;
    }
}
