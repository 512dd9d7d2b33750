using Quarv.Engine;

namespace Quarv;

/// Tells the quests of the day what the player has done.
public static class DQManager
{
    /// A sub-quest's id, and how much of it was done.
    public static Signal<string, int> DailyQuestSubEvent = new();

    public static void DailyQuestSubEventInvoke(string eventParamID, int count)
    {
        if (!Database.IsRewriting) DailyQuestSubEvent.Raise(eventParamID, count);
    }

    /// Runs the check of the day after the account was loaded.
    /// <param name="state">The server has renewed the quests.</param>
    public static void DailyQuestControl(bool state) { }
}
