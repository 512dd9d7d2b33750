using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The switches that let a car slide easily, and spin its wheels on the spot.</summary>
public sealed class @driftsystem : Component
{
    const float BurnoutSpeed = 5;

    static readonly Vector3 driftShift = new(0, 0, 0.45f);

    public bool driftMod, burnMod;
    VHC_CarControllerV3? tuned { get => field.Live(); set; }
    Vector3 baseCOM, driftCOM;

    static VHC_CarControllerV3? Car => ThisPlayer.Car;

    bool held;

    /// <summary>While the wheels spin on the spot the car slides in any case.</summary>
    public bool MayDrift => !burnMod && !held;
    /// <summary>Nobody nails himself to the deck of the arena.</summary>
    public bool MayBurn => Car is { speed: <= BurnoutSpeed } && OBRManager.Instance is null;

    protected override void OnCreated() => LevelLoader.CarRecovered += LetGo;
    protected override void OnDestroyed() => LevelLoader.CarRecovered -= LetGo;

    /// <summary>Another car has not been touched yet.</summary>
    protected override void OnFrame()
    {
        if ((driftMod || burnMod) && Car is { } car && car != tuned) driftMod = burnMod = false;
    }

    /// <summary>A car that was put back onto the road drives off at once.</summary>
    void LetGo()
    {
        if (burnMod) BurnModOnOff();
    }

    public void createConfig()
    {
        if (Car is not { } car) return;
        (baseCOM, tuned, driftMod, burnMod) = (car.COM.LocalPosition, car, false, false);
        driftCOM = baseCOM + driftShift;
        driftOnOff();
    }

    /// <summary>A mission wants the car to slide: it stays so until it lets go, and then has its aids back.</summary>
    public void Hold(bool slides)
    {
        held = false;
        if (Car is { } car && car == tuned ? driftMod != slides : slides) driftOnOff();
        if (!slides) driftMod = false;
        held = slides;
    }

    public void driftOnOff()
    {
        if (Car is not { } car || held) return;
        if (car != tuned)
        {
            createConfig();
            return;
        }
        driftMod = !driftMod;
        (car.ESP, car.steeringHelper) = (!driftMod, !driftMod);
        car.COM.LocalPosition = driftMod ? driftCOM : baseCOM;
    }

    public void BurnModOnOff()
    {
        if (Car is not { } car || !burnMod && !MayBurn) return;
        if (car != tuned) createConfig();
        if (car.Object.Get<MaterialLoader>() is not { } loader) return;
        burnMod = !burnMod;
        if (burnMod && !driftMod) driftOnOff();
        loader.SendBurn(!burnMod);
    }

    /// <summary>A drag race begins: nobody may be held back.</summary>
    public void DragRaceBurnOff()
    {
        if (Car is not { } car) return;
        LetGo();
        car.Rigid.Frozen = Axes.None;
    }
}
