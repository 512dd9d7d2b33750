namespace Quarv;

/// Invitations to a quiz duel, as a pop-up over the menu.
public static class DuelRequestsManager
{
    public static void PopUpDuelRequest(GameRequestInfo inf) { }
}
