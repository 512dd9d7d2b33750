namespace Quarv;

/// <summary>Invitations to a quiz duel, as a pop-up over the menu.</summary>
public static class DuelRequestsManager
{
    public static void PopUpDuelRequest(GameRequestInfo inf) { }
}
