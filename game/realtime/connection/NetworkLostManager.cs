using Quarv.Engine;

namespace Quarv;

/// <summary>Tells once when the game server is out of reach, and once when it is back, wherever the player is.</summary>
public sealed class NetworkLostManager : PersistentSingleton<NetworkLostManager>
{
    /// <summary>When the copy of the game that runs the services closes, another one takes over meanwhile.</summary>
    const float Patience = 3;

    float counter;
    bool wasThere, told;

    /// <summary>True when the connection is lost.</summary>
    public Action<bool>? noConnectionPopup { get; set; }

    protected override void OnFrame()
    {
        bool isThere = AuthenticationRoomnet.NetworkOn;
        wasThere |= isThere;
        counter = isThere ? 0 : counter + Clock.RealDelta;
        if (!wasThere || told == counter > Patience) return;
        told = !told;
        noConnectionPopup?.Invoke(told);
    }
}
