using Quarv.Engine;

namespace Quarv;

/// <summary>Tells the quests of the day what the player has done.</summary>
public static class DQManager
{
    /// <summary>A sub-quest's id, and how much of it was done.</summary>
    public static Signal<string, int> DailyQuestSubEvent = new();

    public static void DailyQuestSubEventInvoke(string eventParamID, int count)
    {
        if (!Database.IsRewriting) DailyQuestSubEvent.Raise(eventParamID, count);
    }

    /// <summary>Runs the check of the day after the account was loaded.</summary>
    /// <param name="state">The server has renewed the quests.</param>
    public static void DailyQuestControl(bool state) { }
}
