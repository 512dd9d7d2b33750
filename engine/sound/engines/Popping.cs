namespace Quarv.Engine;

/// <summary>Fuel that burns late in the exhaust when the throttle closes at high revs.</summary>
sealed class Popping(float amount, uint seed)
{
    Noise noise = new(seed + 77);
    Lowpass lately, soft;
    float burst, wait;

    public float Next(float open, float high)
    {
        if (amount == 0) return 0;
        float released = lately.Next(open, 0.00003f) - open;
        wait -= 1f / Source.Rate;
        if (released > 0.25f && high > 0.35f && wait <= 0)
        {
            burst = amount * noise.Between(0.7f, 2.4f) * released;
            wait = noise.Between(0.03f, 0.22f);
        }
        burst = burst * 0.9955f + Fading.Least;
        return soft.Next(burst * (0.5f + 2 * noise.Next()), 0.4f) * 1.4f;
    }
}
