namespace Quarv;

/// <summary>Points of a slide run up in a chain; it is banked when the slide ends or the car hits something.</summary>
/// <param name="driftValueFlag">The drift value that a slide has to exceed.</param>
public sealed class DriftScore(float driftValueFlag = DriftScore.Usual)
{
    const float driftTimeFlag = 0.2f, carSpeedFlag = 20, driftPercentMultiple = 100, driftValueMultiple = 0.001f, driftTimerMultiple = 0.01f;

    /// <summary>A slide of a second or two in a town's bend has to count.</summary>
    public const float Usual = 0.25f;

    /// <summary>Banked points.</summary>
    public int Sum { get; private set; }

    /// <summary>Those of the slide that goes on.</summary>
    public int Chain { get; private set; }

    /// <summary>The last chain that was banked, and how many were.</summary>
    public int LastChain { get; private set; }
    public int Chains { get; private set; }

    /// <summary>Seconds that the slide has lasted.</summary>
    public float Lasts { get; private set; }

    /// <param name="drift">The drift value of a wheel.</param>
    /// <param name="speed">In km/h.</param>
    public void Step(float drift, float speed, bool forward, float seconds)
    {
        if (drift <= driftValueFlag || speed <= carSpeedFlag)
        {
            Bank();
            return;
        }
        Lasts += seconds;
        if (!forward) Chain = 0;
        else if (Lasts >= driftTimeFlag)
            Chain += (int)MathF.Round(drift * driftValueMultiple + Lasts * driftTimerMultiple * driftPercentMultiple);
    }

    public void Bank()
    {
        if (Chain > 0) (LastChain, Chains) = (Chain, Chains + 1);
        (Sum, Chain, Lasts) = (Sum + Chain, 0, 0);
    }
}
