namespace Quarv;

public sealed class GameMissionSave
{
    public string missionKey = "";
    public int missionCurrentValue;
    public bool missionIsCompleted;
}

public sealed class DailyQuestDBInfo
{
    public string dailyQuestSubID = "";
    public int dailyQuestCurrentStep;
    public bool dailyQuestCompleted;
}
