using Quarv.Engine;

namespace Quarv;

/// <summary>The players in the own room.</summary>
public static class IngamePlayerList
{
    public static Signal<ReplyInfo> OnReplyArrived = new();
}
