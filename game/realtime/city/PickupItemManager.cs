using Quarv.Engine;

namespace Quarv;

/// <summary>The cash that lies about in a shared city.</summary>
public sealed class PickupItemManager : SingletonBehaviour<PickupItemManager>
{
    /// <summary>The master is to tell this player where everything lies.</summary>
    public Signal<int> StateWanted = new();

    public void SendStateToNewPlayer(int actorID) => StateWanted.Raise(actorID);
}
