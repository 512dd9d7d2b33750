namespace Quarv.Engine;

/// <summary>
/// Closes in on the force that a tyre gives and gets. The more it is asked for, the less it would give, so both ends
/// draw together with every try; from the last step's force it takes two or three.
/// </summary>
struct ForceSearch(float most, float guess)
{
    const float Close = 2;

    float low = -most, high = most, before, gapBefore;
    int tries;

    public float Force { get; private set; } = Math.Clamp(guess, -most, most);

    /// <param name="given">What the tyre would push with while it is asked for <see cref="Force"/>.</param>
    /// <returns>Whether both are close enough.</returns>
    public bool Settles(float given)
    {
        float gap = given - Force;
        if (MathF.Abs(gap) < Close) return true;
        // It gives less for every newton more, so the answer lies no further away than the gap.
        if (gap > 0) (low, high) = (Force, MathF.Min(high, given));
        else (low, high) = (MathF.Max(low, given), Force);
        float next = tries == 0 ? Force + gap * 0.25f : Force - gap * (Force - before) / (gap - gapBefore);
        if (!(next > low && next < high) || tries % 3 == 2) next = (low + high) / 2;
        (before, gapBefore, Force) = (Force, gap, next);
        return ++tries > 11;
    }
}
