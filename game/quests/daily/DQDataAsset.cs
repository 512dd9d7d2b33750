using Quarv.Engine;

namespace Quarv;

/// <summary>What a quest of the day asks for.</summary>
/// <param name="dailyQuestSubID">What is counted for it; features report it by this name.</param>
/// <param name="dailyQuestStepInfo">Where one does it.</param>
/// <param name="IsPossible">Whether this player can do it today; none when everybody can.</param>
public sealed record DailyQuestSubInfo(string dailyQuestSubID, int dailyQuestMaxStep, Phrase dailyQuestInfo, string dailyQuestStepInfo, Icon Icon,
    Func<bool>? IsPossible = null);

/// <summary>All quests that a day can bring, by their ids.</summary>
public sealed class DQDataAsset : DataAsset
{
    public const string Asset = "Data/DailyQuests";

    public IReadOnlyDictionary<string, DailyQuestSubInfo> DailyQuestInfo { get; init; } = new Dictionary<string, DailyQuestSubInfo>();
}
