using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Where two of a shared city race in a straight line, once one has asked the other.</summary>
sealed class DragRaces : CityPlace
{
    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Races) || DragStrip.In(map.Layout) is not { } strip) return;
        var home = root.AddChild("Drag race");
        home.Active = false;
        var finish = home.AddChild("Finish");
        finish.WorldPose = strip.Finish.Pose;
        finish.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(strip.Finish.Width, 4, strip.Finish.Length), Trigger = true });
        finish.Add(new DragRaceFinishTrigger());
        LevelShapes.AddGate(finish, Colours.Accent);
        home.Add(new DragRaceTest { position1 = strip.First, position2 = strip.Second, finishObject = finish });
        home.Add(new DragStart { First = strip.First, Second = strip.Second });
        var start = home.AddChild("Start");
        start.WorldPose = strip.First;
        start.Add(new MapMark(MissionType.dragrace));
        home.Active = true;
    }
}
