namespace Quarv.Tests;

/// <summary>How bad a pretended network is: seconds one way, seconds more or less, and the share that gets lost.</summary>
public sealed class Losses(double delay = 0, double jitter = 0, double loss = 0, int seed = 1)
{
    readonly Random random = new(seed);

    public bool Loses() => random.NextDouble() < loss;

    public double Delay() => Math.Max(0, delay + jitter * (random.NextDouble() * 2 - 1));
}
