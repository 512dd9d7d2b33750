using System.Diagnostics;

namespace Quarv.Wire;

/// <summary>How much one sender may still ask for: refills steadily and holds at most a burst.</summary>
public sealed class Allowance
{
    const double MostAdded = 8;

    readonly double perSecond, burst;
    double left;
    long last = Stopwatch.GetTimestamp();

    public Allowance(double perSecond, double burst) => (this.perSecond, this.burst, left) = (perSecond, burst, burst);

    public bool Take(double cost = 1)
    {
        Refill();
        if (left < cost) return false;
        left -= cost;
        return true;
    }

    /// <summary>Allows more than the usual burst, for what others made necessary. It stays until it is used.</summary>
    public void Add(double more)
    {
        Refill();
        left = Math.Min(burst * MostAdded, left + more);
    }

    /// <summary>Takes it in any case and tells how long the sender has to wait for it.</summary>
    public TimeSpan Owe(double cost = 1)
    {
        Refill();
        left -= cost;
        return left >= 0 ? TimeSpan.Zero : TimeSpan.FromSeconds(-left / perSecond);
    }

    /// <summary>Nothing was taken lately.</summary>
    public bool IsFull
    {
        get
        {
            Refill();
            return left >= burst;
        }
    }

    void Refill()
    {
        long now = Stopwatch.GetTimestamp();
        if (left < burst) left = Math.Min(burst, left + Stopwatch.GetElapsedTime(last, now).TotalSeconds * perSecond);
        last = now;
    }
}
