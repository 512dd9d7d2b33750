using Quarv.Engine;

namespace Quarv;

/// <summary>Shows what only works now and then for as long as its colour is chosen: smoke rises, flames burn, lamps shine.</summary>
public sealed class PartPreview(CustomColorTypes part) : Component
{
    const float Flames = 0.9f;

    VHC_CarControllerV3? car { get => field.Live(); set; }
    RunningRoutine flames;

    protected override void OnEnabled()
    {
        car = CarCustomizationMarketManager.Car?.Object.Get<VHC_CarControllerV3>();
        Show(true);
    }

    protected override void OnDisabled() => Show(false);

    void Show(bool on)
    {
        if (car is not { } shown) return;
        switch (part)
        {
            case CustomColorTypes.CTTire:
                // A car that is driven lets its wheels smoke as they slip.
                shown.Enabled = !on;
                foreach (var wheel in shown.Object.All<VHC_WheelCollider>(hiddenToo: true)) wheel.Smoke(on);
                break;
            case CustomColorTypes.CTlight:
                shown.highBeamHeadLightsOn = on;
                break;
            case CustomColorTypes.CTExhaust:
                flames.Stop();
                if (on) flames = After(0.3f, Burn, Flames);
                break;
        }
    }

    void Burn()
    {
        if (car?.Object.Get<CarCustomizationTools>() is { currentCarExhaust: >= 0 and var pipe } tools) tools.BurnExh(pipe);
    }
}
