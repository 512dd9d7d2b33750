using Quarv.Engine;

namespace Quarv;

/// The cash that lies about in a shared city.
public sealed class PickupItemManager : SingletonBehaviour<PickupItemManager>
{
    /// The master is to tell this player where everything lies.
    public Signal<int> StateWanted = new();

    public void SendStateToNewPlayer(int actorID) => StateWanted.Raise(actorID);
}
