using Quarv.Engine;

namespace Quarv;

/// <summary>The menu before a shared ride.</summary>
public static class LobbyHandler
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}
