using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What today asks for, what it pays, and when the next quests come.</summary>
sealed class QuestsPage : MenuPage
{
    const float Day = 24 * 3600;

    static DQManager Quests => DQManager.Instance;

    public QuestsPage() : base("Daily quests",
        Middle(Live(() => string.Join(' ', Quests.DailyQuestInfos.Select(quest => quest.dailyQuestID)), All).Wide(1240)))
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Quests.isInit) DQTimeCounter.RefreshTime();
    }

    static Widget All(string ids) => ids == ""
        ? Empty(Icons.Clock, "Your day begins in a moment", "The game server knows what day it is. Its quests are here as soon as it answers.")
        : Column(Space.M, [Next(), .. Quests.DailyQuestInfos.Select(Row)]);

    static Widget Next() => Live(() => DQTimeCounter.Left > TimeSpan.Zero, waits => waits
        ? Build.Row(Space.M, Heading("Something for this evening").Grow(), Small("New quests in"),
            new Countdown(() => DQTimeCounter.Left.TotalSeconds, Day, CountdownLook.Clock))
        : Build.Row(Space.M, Heading("Something for this evening").Grow(),
            Small("New quests are waiting: they come with the next start of the game", Colours.Text)));

    static Widget Row(DailyQuest quest)
    {
        var asked = quest.dailyQuestSubIDSubInfos;
        return Reward(
            Card(new Pane(Colours.Accent.At(0.2f)), 16, 16, Picture(asked.Icon, 52)),
            Column(2, Build.Row(Space.M, Heading(asked.dailyQuestInfo).Grow(), Strong("").Always(steps => steps.Text =
                $"{Words.Number(quest.dailyQuestCurrentStep)}/{Words.Number(asked.dailyQuestMaxStep)}")), Small(asked.dailyQuestStepInfo)),
            () => (float)quest.dailyQuestCurrentStep / asked.dailyQuestMaxStep,
            Pay(quest.Price),
            () => quest.dailyQuestCompleted ? Claim.Done : quest.IsClaimReward() ? Claim.Ready : Claim.Waits,
            quest.ClaimButton).Named(quest.dailyQuestID);
    }

    static Widget Pay(DailyQuestPriceInfo price)
    {
        var money = price.dailyQuestIsGold ? Gold(price.dailyQuestPrice) : Cash(price.dailyQuestPrice);
        return price.dailyQuestReputationPoint == 0 ? money : Column(4, money, Build.Row(Space.XS,
            Picture(VXReputationSystem.Instance?.Own?.ReputationMiniIcon ?? Icons.Star, 22, Colours.TextSoft),
            Small($"+{price.dailyQuestReputationPoint}")));
    }
}
