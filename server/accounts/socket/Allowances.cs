using Quarv.Wire;

namespace Quarv.Server;

/// <summary>One allowance for each sender. It stays when he connects anew.</summary>
sealed class Allowances<T>(double perSecond, double burst) where T : notnull
{
    const int Few = 10_000;

    readonly Dictionary<T, Allowance> all = [];
    int most = Few;

    public bool Take(T sender, double cost = 1)
    {
        lock (all) return Of(sender).Take(cost);
    }

    /// <summary>Takes it in any case and tells how long the sender has to wait for it.</summary>
    public TimeSpan Owe(T sender, double cost)
    {
        lock (all) return Of(sender).Owe(cost);
    }

    Allowance Of(T sender)
    {
        if (all.TryGetValue(sender, out var known)) return known;
        if (all.Count >= most)
        {
            // Whoever may ask for as much as ever needs no entry any more.
            foreach (var (other, allowance) in all)
                if (allowance.IsFull) all.Remove(other);
            most = Math.Max(Few, all.Count * 2);
        }
        return all[sender] = new(perSecond, burst);
    }
}
