using Quarv.Engine;

namespace Quarv;

/// <summary>What was done a moment ago and needs not be done again: after a while it may.</summary>
public sealed class Recently<T>(double seconds) where T : notnull
{
    readonly Dictionary<T, double> times = [];

    public bool Has(T what) => times.TryGetValue(what, out double time) && Clock.RealTime - time < seconds;
    public void Note(T what) => times[what] = Clock.RealTime;
    public void Forget(T what) => times.Remove(what);
}
