using Quarv.Engine;

namespace Quarv;

/// A lamp of a car that follows what the driver does.
public sealed class VHC_Light : Component
{
    public enum LightType { HeadLight, BrakeLight, ReverseLight, Indicator, ParkLight, GlowLight }

    /// The one light of a car that falls on the road.
    public const string RoadLight = "ReaLight";

    public LightType lightType;
    public float inertia = 1, Kirici = 2;

    /// This lamp is heard when it blinks.
    public bool indicat;

    /// What it shines with now, 0 to 1 and more.
    public float Intensity { get; private set; }

    VHC_CarControllerV3 car = null!;
    Light? beam { get => field.Live(); set; }
    Glow? shine { get => field.Live(); set; }
    bool parkLightFound;

    protected override void OnStarted()
    {
        car = Object.GetAbove<VHC_CarControllerV3>()!;
        (beam, shine) = (Object.Get<Light>(), Object.Get<Glow>());
        parkLightFound = car.Object.All<VHC_Light>(hiddenToo: true).TakeWhile(light => light.lightType != LightType.GlowLight).Any(light => light.lightType == LightType.ParkLight);
    }

    protected override void OnFrame()
    {
        bool beams = car.lowBeamHeadLightsOn || car.highBeamHeadLightsOn, brakes = car._brakeInput >= 0.1f;
        float wanted = lightType switch
        {
            LightType.HeadLight => car.highBeamHeadLightsOn || beams && Object.Name == RoadLight ? 1 : 0,
            LightType.BrakeLight => (brakes ? 1 : !parkLightFound && car.lowBeamHeadLightsOn ? 0.25f : 0) / Kirici,
            LightType.ReverseLight => car.direction < 0 ? 1 : 0,
            LightType.Indicator => Blinks() ? 1 : 0,
            _ => beams ? 1 : 0,
        };
        Intensity += (wanted - Intensity) * Math.Clamp(Clock.Delta * inertia * 20, 0, 1);
        if (shine is { } glow) glow.Power = Intensity;
        if (beam is { } light) (light.Power, light.Reach) = (Intensity, car.highBeamHeadLightsOn ? 110 : 60);
    }

    bool Blinks()
    {
        float side = Object.LocalPosition.X;
        bool mine = car.indicatorsOn switch
        {
            VHC_CarControllerV3.IndicatorsOn.Off => false,
            VHC_CarControllerV3.IndicatorsOn.Right => side >= 0,
            VHC_CarControllerV3.IndicatorsOn.Left => side <= 0,
            _ => true,
        };
        if (car.indicatorTimer >= 1) car.indicatorTimer = 0;
        return mine && car.indicatorTimer < 0.5f;
    }

    public void VHC_Indicator() => indicat = true;
}
