using Quarv.Engine;

namespace Quarv;

/// The menu before a shared ride.
public static class LobbyHandler
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}
