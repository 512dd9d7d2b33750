using Quarv.Engine;

namespace Quarv;

/// <summary>What friends are told of the player.</summary>
public static class PlayerStateSystem
{
    public static PlayerStatus PlayerStatus() => new()
    {
        state = Scenes.Active.Name == Constants.Menu ? PlayerState.MainMenu : Rooms.Inside ? PlayerState.OnlineGameplay : PlayerState.CareerMode,
        username = Database.Instance.Username,
    };
}
