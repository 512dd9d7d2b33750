using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The long missions, and the badges that some of them make up.</summary>
sealed class MissionsPage : MenuPage
{
    const float RowHeight = 116;

    static GameMissionManager Missions => GameMissionManager.Instance;

    public MissionsPage() : this(new("Missions", "Badges"))
    {
    }

    MissionsPage(Choice view) : base("Missions", Column(Space.M,
        Row(Space.L, Tabs(view), Rest(),
            Strong("", Colours.TextSoft).Always(count => count.Text = $"{Missions.Completed} of {Missions.Missions.Count} done")).High(60),
        Pages(view, All(), Row(Space.L, [.. Missions.Badges.Select(badge => Badge(badge).Wide(0).Grow())]).Even()).Grow()))
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Missions.TellServer();
    }

    /// <summary>What waits for a press stands first, and what has paid last. The order stays for as long as one looks.</summary>
    static Widget All()
    {
        MissionInfo[] all = [.. Missions.Missions.OrderBy(mission => mission.IsCompleted).ThenByDescending(mission => mission.IsReached)];
        return Live(() => Canvas.Window.X > WidestList * 1.4f ? 2 : 1, columns => List(() => all, RowHeight, slot => Live(() => slot.Item, Entry), columns));
    }

    static Label Value(MissionInfo mission) => Strong("", Colours.TextSoft)
        .Always(value => value.Text = $"{Words.Number(mission.currentValue)}/{Words.Number(mission.maxValue)}");

    static float Part(MissionInfo mission) => (float)mission.currentValue / mission.maxValue;

    static Widget Entry(MissionInfo mission) => Reward(
        new ImageBox(mission.Picture, 84, 84),
        Row(Space.M, Strong(mission.missionText).Grow(),
            Value(mission)),
        () => Part(mission),
        Gold(mission.rewardCount),
        () => mission.IsCompleted ? Claim.Done : mission.IsReached ? Claim.Ready : Claim.Waits,
        () => Missions.CompleteMission(mission)).Named(mission.key);

    static Widget Badge(BadgeInfo badge) => Panel(
        Middle(new ImageBox(badge.Picture, 250, 250).Always(picture => picture.Opacity = badge.IsReached ? 1 : 0.35f)),
        Middle(Title(badge.badgeText)),
        Rest(),
        Column(Space.M, [.. badge.Missions.Select(Line)]),
        Rest(),
        Live(() => (badge.IsReached, badge.IsWorn), now => now.IsWorn ? Middle(Row(Space.S, Picture(Icons.Check, 30), Strong("You wear it")))
            : now.IsReached ? ActionButton("Wear it").Named("Wear").Does(() => Missions.TakeBadge(badge))
            : Middle(Small("All five, and it is yours"))).High(70)).Named(badge.badgeKey);

    static Widget Line(MissionInfo mission) => Live(() => mission.IsReached, reached => Row(Space.S,
        Picture(reached ? Icons.Check : Icons.Target, 30, reached ? Colours.Text : Colours.TextFaint),
        Small(mission.missionText, reached ? Colours.Text : Colours.TextSoft).Grow(),
        reached || mission.maxValue == 1 ? Gap() : Value(mission)));
}
