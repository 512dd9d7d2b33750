using Quarv.Engine;

namespace Quarv;

/// <summary>Waits a while for somebody, unless it is stopped before: run what <see cref="StartCounter"/> gives.</summary>
public class TimeCounter(TimeSpan duration)
{
    public TimeSpan duration { get; } = duration;

    /// <summary>Seconds that are left.</summary>
    public double currentTime { get; private set; } = duration.TotalSeconds;
    public bool stop { get; private set; }

    public virtual Routine StartCounter(Action? onTimesUp) => StartCounter(onTimesUp, null);

    /// <param name="txt">Shows minutes and seconds.</param>
    public virtual async Routine StartCounter(Action? onTimesUp, Label? txt)
    {
        stop = false;
        for (double startTime = Clock.RealTime; ; )
        {
            await Wait.Frame;
            if (stop) return;
            currentTime = duration.TotalSeconds - (Clock.RealTime - startTime);
            txt?.Text = Words.Time((float)Math.Max(0, currentTime));
            if (currentTime <= 0) break;
        }
        onTimesUp?.Invoke();
    }

    public virtual void StopCounter() => stop = true;
}
