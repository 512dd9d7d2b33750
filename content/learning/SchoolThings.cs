using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the driving school puts onto the road: a sign, a light, and lines that judge.</summary>
static class SchoolThings
{
    const float Beside = 1.2f;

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

    /// <summary>How high the case of the light begins, and how much larger it is than others: a learner shall see nothing else.</summary>
    const float CaseFrom = 2.3f, CaseSize = 1.3f;

    static void DrawPost(PropPen pen)
    {
        Facing mast = Facing.Plain(0x626A70, 0.15f, 0.1f);
        pen.Lathe(0, 0, 12, mast, (0.22f, -0.03f), (0.22f, 0.05f), (0.12f, 0.08f), (0.10f, 0.5f), (0.07f, 0.55f), (0.07f, 2.4f));
        StreetSigns.Head(pen.Moved(new(0, CaseFrom, 0)), CaseSize, near: true, dark: true);
    }

    static void DrawLamp(PropPen pen, int lamp, int colour) => StreetSigns.Lens(pen.Moved(new(0, CaseFrom, 0)), lamps.Length - 1 - lamp, CaseSize, Facing.Plain(colour, 0, 1));

    static void DrawPole(PropPen pen) => pen.Lathe(0, 0, 6, Facing.Plain(0x8E9498, 0.2f), (0.04f, 0), (0.04f, 3));
}
