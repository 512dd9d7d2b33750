using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a level adds to the road.</summary>
static class LevelScene
{
    public static void AddTo(Scene scene)
    {
        scene.Add("TrafficRulesView").Add(new TrafficRulesView());
        scene.Add("TrafficRuleEventController").Add(new TrafficRuleEventController());
        scene.Add("SeatBeltCheck").Add(new SeatBeltCheck());
        scene.Add("Traffic Limit").Add(new TrafficLimit());
        scene.Add("Arrow").Add(new GuideArrow());
        scene.Add("Level Display").Put(new Canvas(Depth.Mode, new LevelDisplay().WhileDriving()));
        scene.Add("Level End").Put(new Canvas(Depth.Page, new LevelEnd()));
        scene.Add("Race Music").Add(new RaceMusic());
        scene.Add("OpenLevel").Add(new OpenLevel());
    }
}
