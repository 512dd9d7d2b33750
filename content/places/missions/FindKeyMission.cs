using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Somebody has lost a key. One looks for it in its quarter, and brings it back.</summary>
sealed class FindKeyMission() : MissionKind(DriverMissionType.FindKey, Icons.Key, 0xFFC545, 0, 1)
{
    const float Reach = 2.2f, Floats = 1.2f;

    static readonly string[] people = ["man_1", "woman_3", "man_6", "woman_1", "woman_5"];
    static readonly (string What, string Where)[] losses =
    [
        ("the key to the flat", "I had it when I got off the bus."), ("the key to the boat", "The wind took my coat, and the key with it."),
        ("the key to the shop", "We open in an hour, and the bread is inside."), ("my spare key", "I hid it so well that I can't find it."),
        ("the key to the bicycle", "I have walked home, and my feet won't go back."), ("the key to the piano", "The concert is tonight."),
    ];
    static readonly Lazy<Shape> shape = new(() => Prop.ShapeOf(DrawKey));

    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => FindKeyPlace.In(world);

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, 4), end = Hidden(root, "Back"), quarter = Hidden(root, "Quarter"), person = Person(root, people[index]);
        MissionMarks.Beacon(end, new DriverMissionCompletedController(), Icons.Flag, Colour, 4);
        SceneObject[] hidden = [.. Enumerable.Range(0, 4).Select(i => Hidden(quarter, $"Key {i}"))];
        var mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end, quarter, person), targets = hidden });
        quarter.Add(new SearchArea());
        MissionMarks.Light(quarter, Colour, 150, 250);
        quarter.Add(new DriverFindMissionRandomEndPoint { mission = mission });
        foreach (var place in hidden) Hide(place, mission);
        int turn = index;
        mission.Placed += () =>
        {
            person.Get<DriverMissionNPCLoader>()!.loaderName = people[++turn % people.Length];
            var (what, where) = losses[turn * 5 % losses.Length];
            mission.texts = new("Lost key", $"\"I have lost {(Phrase)what}. {(Phrase)where}\"", "The key is back where it belongs.",
                $"The key was lost near {StreetAt(mission.place!.Targets[0])}. Drive there", "It lies off the road somewhere near. Look about", "Found! Bring the key back");
        };
        return mission;
    }

    static void Hide(SceneObject place, DriverMission mission)
    {
        place.Add(new SphereCollider { Radius = Reach, Center = new(0, 1, 0), Trigger = true });
        var key = Hidden(place, "Key");
        key.LocalPosition = new(0, Floats, 0);
        key.Add(new Visible { Shape = shape.Value, Shadow = shape.Value, To = 250 });
        key.Add(new Turning());
        key.Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/mission/key"), Loops = true, PlaysAtStart = true, Near = 12, Far = 110 });
        key.AddChild("Shine").Add(new Sprite { Picture = MissionMarks.Shine, Size = new(4.5f), Colour = Colours.Hex(0xFFD070) });
        key.AddChild("Glint").Add(new Particles { Look = ParticleLook.Spark, Colour = Colours.Hex(0xFFE6A0), Rate = 9, Life = 0.9f, Speed = 0.7f, Spread = 180,
            SizeFrom = 0.12f, SizeTo = 0.02f, Box = new(0.5f, 0.6f, 0.5f) });
        place.Add(new DriverFindMissionEndController { mission = mission, key = key });
    }

    /// <summary>As large as a child, or nobody would see it from a car.</summary>
    static void DrawKey(PropPen pen)
    {
        var gold = Facing.Plain(0xFFB82E, 0.8f, 0.6f);
        const int around = 16;
        const float thick = 0.17f;
        Vector3 Bow(int i) => new(0.36f * MathF.Cos(i * MathF.Tau / around), 0.95f + 0.36f * MathF.Sin(i * MathF.Tau / around), 0);
        for (int i = 0; i < around; i++) pen.Bar(Bow(i), Bow(i + 1), thick, gold);
        pen.Bar(new(0, 0.6f, 0), new(0, -0.7f, 0), thick, gold);
        pen.Bar(new(0, -0.6f, 0), new(0.42f, -0.6f, 0), thick, gold);
        pen.Bar(new(0, -0.28f, 0), new(0.32f, -0.28f, 0), thick, gold);
    }
}

/// <summary>Turns and floats, as things do that want to be taken.</summary>
sealed class Turning : Component
{
    const float DegreesPerSecond = 80, Rise = 0.12f;

    float height;

    protected override void OnCreated() => height = Object.LocalPosition.Y;

    protected override void OnFrame() => Object.LocalPose = Object.LocalPose with
    {
        Position = Object.LocalPosition with { Y = height + Rise * MathF.Sin((float)Clock.Time * 2.2f) },
        Rotation = Euler.ToRotation(new(0, (float)Clock.Time * DegreesPerSecond % 360, 0)),
    };
}
