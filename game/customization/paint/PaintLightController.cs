using Quarv.Engine;

namespace Quarv;

/// <summary>While it is on, the lamps of the shown car light the floor before it: for the pages where it is painted.</summary>
public sealed class PaintLightController : Component
{
    protected override void OnEnabled() => Light(true);
    protected override void OnDisabled() => Light(false);

    static void Light(bool floor)
    {
        foreach (var lamp in ThisPlayer.Car?.Object.All<VHC_Light>(hiddenToo: true) ?? [])
            if (lamp.Object.Name == "ReaLight") lamp.QuaLightForWorkshop(floor);
    }
}
