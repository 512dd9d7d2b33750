using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>The arrows on the dashboard that blink with the indicators.</summary>
public sealed class SignalArrows : Component
{
    public required SceneObject sag { get; init; }
    public required SceneObject sol { get; init; }

    VHC_CarControllerV3 carController = null!;
    float time;

    protected override void OnCreated() => carController = Object.GetAbove<VHC_CarControllerV3>()!;

    protected override void OnFrame()
    {
        time += 2 * Clock.Delta;
        var state = carController.indicatorsOn;
        bool dark = (int)time % 2 == 1;
        if (state == IndicatorsOn.American && !dark) return;
        Show(sag, !dark && state is IndicatorsOn.Right or IndicatorsOn.All);
        Show(sol, !dark && state is IndicatorsOn.Left or IndicatorsOn.All);
    }

    static void Show(SceneObject arrow, bool shown)
    {
        if (arrow.Active != shown) arrow.Active = shown;
    }
}
