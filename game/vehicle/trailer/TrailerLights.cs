using System.Numerics;
using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>The rear lamps of a trailer. They say what the car before it does.</summary>
public sealed class TrailerLights : Component
{
    const float Pressed = 0.1f, Tail = 0.35f, Eases = 20;

    /// <summary>The lamps of both sides in the body, and what they shine with while it brakes.</summary>
    public required Visible body { get; init; }
    public int brakeRow;
    public Vector3 braking;

    /// <summary>Left, and right.</summary>
    public required (Glow Brake, Glow Blinker)[] sides { get; init; }

    VHC_TruckTrailer? trailer { get => field.Live(); set; }
    float red;

    protected override void OnStarted() => trailer = Object.GetAbove<VHC_TruckTrailer>();

    protected override void OnFrame()
    {
        var car = trailer is { attached: true } ? trailer.carController : null;
        float wanted = car is null ? 0 : car._brakeInput >= Pressed ? 1 : car.lowBeamHeadLightsOn ? Tail : 0;
        float before = red;
        red += (wanted - red) * Math.Clamp(Clock.Delta * Eases, 0, 1);
        if (MathF.Abs(red - before) > 1e-4f) body.Finishes?.Glow(brakeRow, braking * red);
        for (int side = 0; side < sides.Length; side++)
        {
            bool blinks = car is { indicatorTimer: < 0.5f }
                && (car.indicatorsOn == IndicatorsOn.All || car.indicatorsOn == (side == 0 ? IndicatorsOn.Left : IndicatorsOn.Right));
            (sides[side].Brake.Power, sides[side].Blinker.Power) = (red, blinks ? 1 : 0);
        }
    }
}
