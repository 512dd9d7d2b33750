namespace Quarv.Managers;

/// Keeps the save here and the one on the game server alike.
public static class PlayerManager
{
    public static void SaveUserData() { }
}
