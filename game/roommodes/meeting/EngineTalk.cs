using Quarv.Engine;

namespace Quarv;

/// <summary>Whoever has rolled in revs his engine, and the player's car answers.</summary>
public sealed class EngineTalk : Component
{
    const float Press = 0.28f, Rest = 0.45f, UntilItRuns = 1.2f;

    /// <summary>It runs while its driver waits for a race.</summary>
    VHC_CarControllerV3? Own { get => field.Live(); set; }

    public void Answer(VHC_CarControllerV3? guest, VHC_CarControllerV3? own)
    {
        if (own is not null && Own != own)
        {
            Own = own;
            own.externalController = true;
            own.StartEngine();
        }
        Run(Talk(guest, own));
    }

    static async Routine Talk(VHC_CarControllerV3? guest, VHC_CarControllerV3? own)
    {
        await Wait.Seconds(UntilItRuns);
        foreach (var car in (VHC_CarControllerV3?[])[guest, own, guest, own])
        {
            if (car.Live() is null) return;
            (car!.NGear, car.gasInput) = (true, 0.9f);
            await Wait.Seconds(Press);
            if (car.Live() is null) return;
            car.gasInput = 0;
            await Wait.Seconds(Rest);
        }
    }

    public void Hush()
    {
        if (Own is not { } own) return;
        (own.externalController, own.gasInput, own.NGear) = (false, 0, false);
        own.KillEngine();
        Own = null;
    }
}
