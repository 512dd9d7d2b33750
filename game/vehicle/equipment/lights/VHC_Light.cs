using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>A lamp of a car that follows what the driver does.</summary>
public sealed partial class VHC_Light : Component
{
    public enum LightType { HeadLight, BrakeLight, ReverseLight, Indicator, ParkLight, GlowLight }

    /// <summary>The one light of a car that falls on the road.</summary>
    public const string RoadLight = "ReaLight";

    const float Pressed = 0.1f;

    public LightType lightType;

    /// <summary>Divides how bright the brake lamps get.</summary>
    public float inertia = 1, Kirici = 2;

    /// <summary>Lit as a parking lamp: steady at the front, dark at the back.</summary>
    public bool aEnable;

    /// <summary>This lamp is heard when it blinks.</summary>
    public bool indicat;

    /// <summary>What it shines with now; 1 is full.</summary>
    public float Intensity { get; private set; }

    VHC_CarControllerV3 car = null!;
    Light? beam { get => field.Live(); set; }
    Glow? shine { get => field.Live(); set; }
    IndicatorRelay? relay { get => field.Live(); set; }
    bool _parkLightFound, ready;
    IndicatorsOn _indicatorsOn;

    bool IsRoadLight => Object.Name == RoadLight;
    bool Beams => car.lowBeamHeadLightsOn || car.highBeamHeadLightsOn;
    float Side => Object.LocalPosition.X;
    bool IsInFront => Object.LocalPosition.Z > 0;

    protected override void OnStarted()
    {
        car = Object.GetAbove<VHC_CarControllerV3>()!;
        (beam, shine) = (Object.Get<Light>(), Object.Get<Glow>());
        _parkLightFound = car.Object.All<VHC_Light>(hiddenToo: true).TakeWhile(light => light.lightType != LightType.GlowLight)
            .Any(light => light.lightType == LightType.ParkLight);
        if (lightType == LightType.Indicator) relay = IndicatorRelay.Of(car);
        ready = true;
        if (IsRoadLight) ApplyNightRule();
    }

    protected override void OnEnabled() => Intensity = 0;

    protected override void OnFrame()
    {
        if (!ready) return;
        switch (lightType)
        {
            case LightType.HeadLight: HeadLight(); break;
            case LightType.BrakeLight:
                bool brakes = car._brakeInput >= Pressed;
                LightingBrake(brakes ? 1 : !_parkLightFound && car.lowBeamHeadLightsOn ? 0.25f : 0);
                break;
            case LightType.ReverseLight: Lighting(car.direction < 0 ? 1 : 0); break;
            case LightType.Indicator:
                _indicatorsOn = car.indicatorsOn;
                Indicators();
                break;
            case LightType.ParkLight: Lighting(Beams ? 1 : 0); break;
            case LightType.GlowLight: LightingGlow(Beams ? 1 : 0); break;
        }
        if (indicat) IndicatorsSound();
        shine?.Power = Intensity;
        beam?.Power = FallsOnRoad ? Intensity * (workshopSays is null ? Seen : 11) : 0;
    }

    void Approach(float wanted, float speed) => Intensity += (wanted - Intensity) * Math.Clamp(speed, 0, 1);

    public void Lighting(float input)
    {
        if (!aEnable) Approach(input, Clock.Delta * inertia * 20);
        else if (IsInFront) Approach(input, inertia * 20);
        else Approach(0, Clock.Delta * inertia * 20);
    }

    public void LightingBrake(float input) => Approach(input / Kirici, Clock.Delta * inertia * 20);
    public void LightingGlow(float input) => Approach(input, Clock.Delta * inertia * 10);

    public void Indicators()
    {
        aEnable = false;
        switch (_indicatorsOn)
        {
            case IndicatorsOn.Off when car.aPark:
                car.indicatorsOn = IndicatorsOn.American;
                goto case IndicatorsOn.American;
            case IndicatorsOn.American:
                (aEnable, car.indicatorTimer) = (true, 1);
                Lighting(1);
                break;
            case IndicatorsOn.Off:
                Lighting(0);
                car.indicatorTimer = 0;
                break;
            case IndicatorsOn.Right when Side < 0:
            case IndicatorsOn.Left when Side > 0:
                Lighting(0);
                break;
            default: Blink(); break;
        }
    }

    void Blink()
    {
        Lighting(car.indicatorTimer < 0.5f ? 1 : 0);
        if (car.indicatorTimer >= 1) car.indicatorTimer = 0;
    }

    /// <summary>Lets the blinking be heard until the indicators are off.</summary>
    public void VHC_Indicator() => indicat = true;

    public void IndicatorsSound()
    {
        if (_indicatorsOn == IndicatorsOn.Off) indicat = false;
        relay?.Set(_indicatorsOn is IndicatorsOn.Right or IndicatorsOn.Left or IndicatorsOn.All && car.indicatorTimer < 0.5f);
    }
}
