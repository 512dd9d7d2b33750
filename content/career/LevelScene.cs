using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A level of the career.</summary>
sealed class LevelScene : RideMode
{
    /// <summary>Percent of an achievement: it takes twenty levels.</summary>
    const float EachLevel = 5;

    public override string Scene => "Gameplay";
    public override ModeType? Type => ModeType.Offline;

    /// <summary>It has a clock, or a task for the eye.</summary>
    public override bool IsMatch => true;

    public override void Build(Scene scene)
    {
        Gameplay.AddDriving(scene);
        scene.Add("TrafficRulesView").Add(new TrafficRulesView());
        scene.Add("TrafficRuleEventController").Add(new TrafficRuleEventController());
        scene.Add("SeatBeltCheck").Add(new SeatBeltCheck());
        scene.Add("Traffic Limit").Add(new TrafficLimit());
        scene.Add("Arrow").Add(new GuideArrow());
        scene.Add("Level Display").Put(new Canvas(Depth.Mode, new LevelDisplay().WhileDriving()));
        scene.Add("Level End").Put(new Canvas(Depth.Page, new LevelEnd()));
        scene.Add("Race Music").Add(new RaceMusic());
        scene.Add("OpenLevel").Add(new OpenLevel());
        if (CareerSeries.Of(LevelLaunch.Id)?.Series.Header != "pa") return;
        var feats = scene.Add("Achievements");
        feats.Add(new AchTracker_CarpmadanBitir { AchevementName = "NoScratch", IncreaseProgressWhenPassed = EachLevel });
        feats.Add(new AchTracker_Under30km { AchevementName = "SlowHand", IncreaseProgressWhenPassed = EachLevel });
    }

    public override Widget PauseRows(PauseMenu menu) => Column(Space.M,
        Button("Begin again", Icons.Restart).Named("Again").Does(() => menu.Leave(_ => OpenLevel.Instance?.Again())),
        OpenLevel.SkipCost is { } cost ? LevelLost.Skip(cost, () => menu.Leave(_ => OpenLevel.Instance?.SkipLevel())) : Gap());
}
