namespace Quarv;

/// <summary>A way into a free ride: the others see the player's whole card there.</summary>
public abstract class FreerideLobby : Lobby
{
    public override void SetPlayerProperties() => Client.SetMe(VxPlayerData.Card());
}
