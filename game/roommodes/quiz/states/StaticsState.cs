using Quarv.Engine;

namespace Quarv;

/// <summary>How well the player knew the answers, as a bar that fills.</summary>
public sealed class StaticsState : State
{
    const float Waits = 0.5f, Fills = 3.6f;
    const int Good = 66, StepsBetweenTicks = 5;

    /// <summary>It is told once a match.</summary>
    public static bool opened { get; set; }

    /// <summary>Hundredths, as the bar shows them now.</summary>
    public float successRate { get; private set; }

    /// <summary>Seconds for one answer.</summary>
    public float averageTime => info.roundCount == 0 ? 0 : info.myTotalTime / info.roundCount;

    static int Rate => info.roundCount == 0 ? 0 : info.rightCount * 100 / info.roundCount;

    public void Opened(bool _opened) => opened = _opened;

    public override void Action()
    {
        Instance.tweenPlayerLeftPanel.Open();
        if (opened) return;
        info.StopSound(new(Instance.Mode?.mode == ModeType.Offline ? "QVSoundoffline-test" : "Test-muzik"));
        Run(SuccessRateIncrementerRoutine);
        Opened(true);
    }

    async Routine SuccessRateIncrementerRoutine()
    {
        successRate = 0;
        await Wait.RealSeconds(Waits);
        double began = Clock.RealTime;
        for (int ticks = 0; successRate < Rate; )
        {
            successRate = MathF.Min(Rate, Rate * (float)(Clock.RealTime - began) / Fills);
            if (successRate >= ticks * StepsBetweenTicks)
            {
                ticks++;
                info.PlaySound(new("QVSoundDriftSound", 0.5f));
            }
            await Wait.Frame;
        }
        info.PlaySound(new(Rate >= Good ? "QVSoundvictory" : "QVSoundgame-over"));
    }
}
