using Quarv.Engine;

namespace Quarv;

/// Invitations of friends into their rooms, as a pop-up over the menu.
public static class RJoinRequestManager
{
    public static void PopUpRequest(GameRequestInfo inf) { }

    public static void PopUpObrRequest(ObrRequestInfo info) { }
}

/// The free-ride lobby's list of invited friends.
public static class RLobbyFRPanelGrid
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}

/// The players in the own room.
public static class IngamePlayerList
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}
