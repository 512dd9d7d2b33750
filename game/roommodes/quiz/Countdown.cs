/*
 * Times an answer by the real clock, frame by frame, and shares the seconds passed through
 * CurrentGameInfo. A start needs a StopCountdown after it, even when time has run out, for that
 * step adds the seconds to myTotalTime and ends the looping sound. The second timer shares nothing
 * and raises only its own signal.
 */
using Quarv.Engine;

namespace Quarv.Rounds;

/// <summary>The time to answer. It hurries the player up, and adds what he has used of it to the time of the match.</summary>
public sealed class Countdown : Component
{
    const int HurryAfter = 6;

    static readonly AudioSourceInfo hurry = new("QVSoundhurry-up", 0.7f, loop: true);

    bool soundChecker;

    public float defaultStartCountdownVal { get; init; } = QuizMatch.Seconds;
    public float timeLeft { get; private set; }
    public bool Runs { get; private set; }

    static CurrentGameInfo info => CurrentGameInfo.Instance!;

    public void StartCountdown()
    {
        StopRoutines();
        Run(StartCountdownRout);
    }

    public void StopCountdown()
    {
        StopRoutines();
        // Runs stays true when time runs out by itself, so a later stop still counts the full
        // time; a second stop adds nothing.
        if (!Runs) return;
        Runs = false;
        info.myTotalTime += info.countdownVal;
        if (soundChecker) info.StopSound(hurry);
    }

    async Routine StartCountdownRout()
    {
        (timeLeft, info.countdownVal, soundChecker, Runs) = (defaultStartCountdownVal, 0, false, true);
        for (double began = Clock.RealTime; timeLeft > 0; )
        {
            await Wait.Frame;
            // Capped, so with 15 seconds a late frame at 15.2 gives 15 passed and exactly 0 left,
            // which ends the loop.
            info.countdownVal = (float)Math.Min(Clock.RealTime - began, defaultStartCountdownVal);
            timeLeft = defaultStartCountdownVal - info.countdownVal;
            CheckForSound(info.countdownVal);
        }
        info.onTimesUp.Raise();
    }

    void CheckForSound(float passed)
    {
        if (soundChecker || passed <= HurryAfter) return;
        soundChecker = true;
        info.PlaySound(hurry);
    }

    protected override void OnStarted() => info.myTotalTime = 0;
}

/// <summary>Time that runs out for anything else: whoever starts it says what follows.</summary>
public sealed class DeafultLinearTimer : Component
{
    public Signal onEnd = new();

    public float defaultStartCountdownVal { get; init; } = QuizMatch.Seconds;
    public float timeLeft { get; private set; }

    public void StartCountdown()
    {
        StopCountdown();
        Run(StartCountdownRout);
    }

    public void StopCountdown() => StopRoutines();

    async Routine StartCountdownRout()
    {
        // The last frame may take timeLeft a little below 0. A stop leaves it where it was and
        // raises nothing.
        for (timeLeft = defaultStartCountdownVal; timeLeft > 0; timeLeft -= Clock.RealDelta) await Wait.Frame;
        onEnd.Raise();
    }
}
