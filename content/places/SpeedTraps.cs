using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Cameras beside fast roads, in a shared city whose room wants police.</summary>
sealed class SpeedTraps : CityPlace
{
    const float High = 3, Seen = 260;

    static readonly Lazy<Shape> camera = new(() => Prop.ShapeOf(DrawCamera));

    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Career)) return;
        var home = root.AddChild("Police");
        home.Active = false;
        var traps = home.AddChild("Traps");
        foreach (var (line, _, waits) in map.Layout.SpeedTraps)
        {
            var trap = traps.AddChild("Trap");
            trap.WorldPose = line.Pose;
            trap.Add(new BoxCollider { Center = new(0, High / 2, 0), Size = new(line.Width, High, line.Length), Trigger = true });
            trap.Add(new OnlineDriverPoliceSpeedTriggerController { Waits = waits });
            trap.AddChild("Camera", new(line.Width / 2 + 1.3f, 0, 0)).Add(new Visible { Shape = camera.Value, Shadow = camera.Value, To = Seen });
        }
        home.Add(new OnlineDriverPolicePursuit { policeTriggerObject = traps });
        home.Active = true;
    }

    /// <summary>Looks back at those who come.</summary>
    static void DrawCamera(PropPen pen)
    {
        Facing grey = Facing.Plain(0x6A747C, 0.4f), yellow = Facing.Plain(0xF0B840, 0.3f), glass = Facing.Plain(0x10141C, 0.9f), lamp = Facing.Plain(0xFF4030, 0.2f, 1.5f);
        pen.Lathe(0, 0, 10, grey, (0.09f, 0), (0.07f, 2.1f));
        pen.Box(0, 2.1f, 0, 0.5f, 0.7f, 0.42f, yellow, bottom: true);
        pen.Box(0, 2.8f, -0.03f, 0.56f, 0.05f, 0.54f, grey, bottom: true);
        pen.Box(0, 2.42f, -0.22f, 0.3f, 0.26f, 0.04f, glass, bottom: true);
        pen.Box(0, 2.2f, -0.22f, 0.12f, 0.1f, 0.04f, lamp, bottom: true);
    }
}
