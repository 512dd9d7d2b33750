using Quarv.Engine;

namespace Quarv;

/// <summary>What the gauges show of the player's car: those of the driving panel, and the needles in the car itself.</summary>
public sealed class VHC_DashboardInputs : Component
{
    const float QuestSpeed = 400;

    public DashBaglantiRPM? rpmBag { get => field.Live(); set; }
    public DashBaglantiKMH? kmhBag { get => field.Live(); set; }
    public SceneObject? RPMNeedleIN { get => field.Live(); set; }
    public SceneObject? KMHNeedleIN { get => field.Live(); set; }

    public float RPM, KMH, MAXKMH = 1, direction = 1, Gear;
    public bool changingGear, NGear, ABS, ESP, Park, Headlights;
    public VHC_CarControllerV3.IndicatorsOn indicators;

    /// <summary>Share of the arc that is lit, and the needles' degrees.</summary>
    public float RPMSPEED, RPMNeedleRotation, RPMNeedleRotationIN, KMHNeedleRotation, KMHNeedleRotationIN;
    bool isDailyQuestSpeedEvent;

    protected override void OnFrame()
    {
        if (VHC_Settings.Instance.uiType == VHC_Settings.UIType.None)
        {
            Object.Active = Enabled = false;
            return;
        }
        GetValues();
    }

    public void GetValues()
    {
        if (ThisPlayer.Car is not { canControl: true, externalController: false } car) return;
        (RPM, KMH, MAXKMH, direction, Gear) = (car.engineRPM, car.speed, car.maxspeed, car.direction, car.currentGear);
        (changingGear, NGear, ABS, ESP, Park) = (car.changingGear, car.NGear, car.ABSAct, car.ESPAct, car.handbrakeInput > 0.1f);
        (Headlights, indicators) = (car.lowBeamHeadLightsOn || car.highBeamHeadLightsOn, car.indicatorsOn);
        RPMSPEED = KMH / MAXKMH * 0.63f;
        RPMNeedleRotation = -RPM / 30;
        KMHNeedleRotation = -KMH * (VHC_Settings.Instance.units == VHC_Settings.Units.MPH ? 0.62f : 1);
        if (rpmBag is { } rpm) Turn(RPMNeedleIN, RPMNeedleRotationIN = -RPM / rpm.RPMGostergeHassasiyet);
        if (kmhBag is { } kmh) Turn(KMHNeedleIN, KMHNeedleRotationIN = KMHNeedleRotation / kmh.KMHGostergeHassasiyet);
        if (isDailyQuestSpeedEvent || KMH < QuestSpeed) return;
        isDailyQuestSpeedEvent = true;
        DQManager.DailyQuestSubEventInvoke(DQSub.Reach400, 1);
    }

    static void Turn(SceneObject? needle, float degrees)
    {
        if (needle is not null) needle.LocalRotation = Euler.ToRotation(new(0, 0, degrees));
    }

    /// <summary>Takes over the needles of a car's own gauges.</summary>
    public void NeedleKur(SceneObject car)
    {
        (rpmBag, kmhBag) = (car.GetBelow<DashBaglantiRPM>(hiddenToo: true), car.GetBelow<DashBaglantiKMH>(hiddenToo: true));
        (RPMNeedleIN, KMHNeedleIN) = (rpmBag?.Object, kmhBag?.Object);
    }

    public void NeedleKurMultiPlayer(SceneObject car) =>
        NeedleKur(ModeManager.Played == ModeManager.Traffic ? car : Scenes.FindObject(car.Name) ?? car);
}
