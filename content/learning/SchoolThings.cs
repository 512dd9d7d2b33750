using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the driving school puts onto the road: a sign, a light, and lines that judge.</summary>
static class SchoolThings
{
    const float Beside = 1.2f, Lamp = 0.3f;

    static readonly int[] lamps = [0xFF3B25, 0xFFB020, 0x35E07A];
    static readonly float[] seconds = [5, 1.5f, 9];

    static readonly Lazy<Shape> pole = new(() => Prop.ShapeOf(DrawPole)), post = new(() => Prop.ShapeOf(DrawPost));
    static readonly Lazy<Pixels> limit = new(() => Pixels.Paint(256, 256, canvas => SignFace.Draw(canvas, TrafficSign.Limit50)));
    static readonly Lazy<Shape>[] lights = [.. lamps.Select((colour, i) => new Lazy<Shape>(() => Prop.ShapeOf(pen => DrawLamp(pen, i, colour))))];

    public static void Build(SceneObject section, int lesson, TutorialStep step)
    {
        var light = lesson == 4 ? AddLight(section, step) : null;
        foreach (var (zone, pose) in step.Zones)
        {
            var line = section.AddChild($"{zone}");
            line.LocalPose = pose;
            line.Layer = Layers.Number("Ignore Raycast");
            line.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(30, 5, 2), Trigger = true });
            line.Add(Judge(zone, light));
            if (zone != TutorialZone.SpeedLimit) continue;
            AddThing(section, pose, pole.Value).AddChild("Sign", new(0, 2.6f, -0.06f))
                .Add(new Sprite { Picture = limit.Value, Size = new(0.9f), FacesCamera = false });
        }
    }

    static Component Judge(TutorialZone zone, TutorialLightControl? light) => zone switch
    {
        TutorialZone.SpeedLimit => new SpeedLimitRuleTutorial(),
        TutorialZone.EndOfLimit => new EndLimitTutorial(),
        TutorialZone.LanesMissed => new DoubleLaneTutorialControl(),
        TutorialZone.AfterTurn => new TutorialTurnControl(),
        TutorialZone.BeforeLight => new TutorialTrafficlLightEnter(light!),
        _ => new TutorialTrafficlLightExit(light!),
    };

    static SceneObject AddThing(SceneObject section, Pose pose, Shape shape)
    {
        var thing = section.AddChild("Thing");
        var right = Vector3.Transform(Vector3.UnitX, pose.Rotation);
        thing.LocalPose = pose with { Position = pose.Position + right * (RoadSizes.Lane(RoadKind.Avenue) / 2 + Beside) };
        thing.Add(new Visible { Shape = shape, Shadow = shape });
        return thing;
    }

    /// <summary>It stands a car's length before the line at which it judges.</summary>
    static TutorialLightControl AddLight(SceneObject section, TutorialStep step)
    {
        var line = step.Zones.First(zone => zone.Zone == TutorialZone.AfterLight).Pose;
        var stand = AddThing(section, line with { Position = line.Position - line.Forward * 3 }, post.Value);
        return stand.Add(new TutorialLightControl
        {
            lightTimers = seconds,
            lights = [.. lights.Select((shape, i) =>
            {
                var lamp = stand.AddChild($"Lamp {i}");
                lamp.Add(new Visible { Shape = shape.Value });
                return lamp;
            })],
        });
    }

    static void DrawPost(PropPen pen)
    {
        Facing dark = Facing.Plain(0x3A4046, 0.15f), black = Facing.Plain(0x1B1D1F);
        pen.Lathe(0, 0, 7, dark, (0.09f, 0), (0.07f, 2.4f));
        pen.Box(0, 2.3f, 0, 0.42f, 1.2f, 0.26f, black, bottom: true);
        for (int i = 0; i < lamps.Length; i++) pen.Box(0, LampHeight(i) + Lamp, -0.2f, 0.34f, 0.02f, 0.18f, black, bottom: true);
    }

    static float LampHeight(int lamp) => 3.14f - 0.37f * lamp;

    static void DrawLamp(PropPen pen, int lamp, int colour) =>
        pen.Box(0, LampHeight(lamp), -0.15f, Lamp, Lamp, 0.05f, Facing.Plain(colour, 0, 1), bottom: true);

    static void DrawPole(PropPen pen) => pen.Lathe(0, 0, 6, Facing.Plain(0x8E9498, 0.2f), (0.04f, 0), (0.04f, 3));
}
