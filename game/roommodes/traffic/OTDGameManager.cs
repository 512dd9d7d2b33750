using Quarv.Engine;

namespace Quarv;

/// <summary>Runs a drive of several players through the traffic, who are judged by the rules of the road.</summary>
public sealed class OTDGameManager : SingletonBehaviour<OTDGameManager>
{
    /// <summary>The player has so many points now.</summary>
    public Signal<int> ExpChanged = new();

    public void ExpEvent(int amount) => ExpChanged.Raise(amount);
}
