using Quarv.Engine;

namespace Quarv;

/// <summary>Counts a timed drive down from 3 and then the seconds up. The car stands still until it is ready.</summary>
public sealed class UITimer : Component
{
    const int From = 3;

    /// <summary>The time stops on the display when the car is this fast, in km/h.</summary>
    const float GoalSpeed = 100;

    /// <summary>km/h up to which a car stands.</summary>
    const float Standing = 1;

    public float currCountdownValue { get; private set; }
    public bool isReady { get; private set; }

    /// <summary>Seconds since the car has set off.</summary>
    public float elapsedTime { get; private set; }

    /// <summary>What it took to the goal. It stays while the clock goes on for whoever brakes.</summary>
    public float? Taken { get; private set; }

    double startTime;
    bool rolls;

    Label? mText { get => field.Live(); set; }
    VHC_DashboardInputs? inputs { get => field.Live(); set; }

    protected override void OnStarted() => (inputs, mText) = (Scenes.Find<VHC_DashboardInputs>(), Object.Get<Label>());

    public void OnStartCO() => Run(CountDown);

    public void OnReset() => (currCountdownValue, isReady, rolls, Taken) = (0, false, false, null);

    async Routine CountDown()
    {
        for (currCountdownValue = From; currCountdownValue > 0; currCountdownValue--)
        {
            Show($"{currCountdownValue}");
            await Wait.Seconds(1);
        }
        Show("READY");
        isReady = true;
    }

    protected override void OnFrame()
    {
        if (!rolls) startTime = Clock.Time;
        rolls |= isReady && inputs?.KMH > Standing;
        elapsedTime = (float)(Clock.Time - startTime);
        if (!rolls) return;
        if (inputs?.KMH < GoalSpeed) Show(Words.Number(elapsedTime, 2));
        else Taken ??= elapsedTime;
    }

    protected override void OnLateFrame() => Hold(!isReady);

    /// <summary>Who closes the timer drives on.</summary>
    protected override void OnDisabled() => Hold(false);

    /// <summary>One that he has left stays as it is parked.</summary>
    static void Hold(bool still)
    {
        if (!ThisPlayer.IsOut) ThisPlayer.Car?.Rigid.Kinematic = still;
    }

    void Show(string text)
    {
        if (mText is { } label) label.Text = text;
    }
}
