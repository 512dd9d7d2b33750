using Quarv.Engine;

namespace Quarv;

/// Tells the quests of the day what the player has done.
public static class DQManager
{
    /// A sub-quest's id, and how much of it was done.
    public static Signal<string, int> DailyQuestSubEvent = new();

    public static void DailyQuestSubEventInvoke(string eventParamID, int count) => DailyQuestSubEvent.Raise(eventParamID, count);
}
