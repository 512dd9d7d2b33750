using Quarv.Engine;

namespace Quarv;

/// <summary>Invitations of friends into their rooms, as a pop-up over the menu.</summary>
public static class RJoinRequestManager
{
    public static void PopUpRequest(GameRequestInfo inf) { }

    public static void PopUpObrRequest(ObrRequestInfo info) { }
}

/// <summary>The free-ride lobby's list of invited friends.</summary>
public static class RLobbyFRPanelGrid
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}

/// <summary>The players in the own room.</summary>
public static class IngamePlayerList
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}
