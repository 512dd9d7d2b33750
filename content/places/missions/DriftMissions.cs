using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Somebody stands beside his car and bets that one can't drift. Whoever takes it has a course for himself, with people at its bends.</summary>
sealed class DriftMissions : CityPlace
{
    const float Radius = 4, Bend = 60, Around = 14, Spacing = 3, Aside = 8.5f;

    /// <summary>Seconds and points by number: one who drives it cleanly has both.</summary>
    static readonly Dictionary<int, (float Seconds, int Points, Phrase Offer)> terms = new()
    {
        [0] = (95, 60, "\"Up to the inn, and no straight wheels in the hairpins. I will hear you from here.\""),
        [1] = (100, 70, "\"Down to the foot of the pass. Anybody can fall down a mountain, but can you slide?\""),
        [2] = (110, 70, "\"Over the inn and on to the high cross. The moon is the only one who has seen it done.\""),
        [3] = (60, 55, "\"Three corners between the containers. I say you take them like a bus.\""),
        [4] = (66, 70, "\"Round the stacks and back, always sideways. Nobody has done it today.\""),
        [5] = (76, 40, "\"Up to the lookout. The view is yours if you get there sideways.\""),
        [6] = (64, 55, "\"Along the coves to the harbour. Don't scare the gulls.\""),
        [7] = (76, 40, "\"Up to the lookout, by the light of the city. I will see your lamps dance.\""),
        [8] = (64, 55, "\"Along the coves in the dark. You hear the water before you see it.\""),
    };

    /// <summary>Steep hairpins are taken slowly, and a car that stands across them there has slid.</summary>
    const float Uphill = 0.1f;

    static readonly string[] givers = ["man_4", "woman_2"], watchers = ["man_1", "woman_3", "man_6", "woman_5", "man_2", "woman_1", "man_7"];

    public override ModeType[] Modes => FreeRides;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!DriverMissionSystem.Wanted || !map.Features.HasFlag(MapFeatures.Drift)) return;
        var home = root.AddChild("Drifts");
        home.Active = false;
        home.Add(new DriverDriftMissionSystem { driverDriftMissionList = [.. DriftCourse.In(map.Layout).Where(course => IsHere(course.Mission, root.Scene.Name))
            .GroupBy(course => course.Start).SelectMany((courses, i) => Build(home, map, [.. courses], i))] });
        home.Active = true;
    }

    /// <summary>By night the same roads have bets of their own.</summary>
    static bool IsHere(int mission, string scene) => terms.ContainsKey(mission) && mission switch
    {
        5 or 6 => scene == Constants.SFDay,
        7 or 8 => scene == Constants.SFNight,
        _ => true,
    };

    /// <summary>Whoever knows more than one course bets on another each time.</summary>
    static DriverDriftMissionInfo[] Build(SceneObject home, WorldMap map, DriftCourse[] courses, int index)
    {
        var start = Hidden(home, $"Start {courses[0].Mission}");
        start.WorldPose = courses[0].Start;
        DriverDriftMissionInfo[] missions = [.. courses.Select(course => Build(home, start, map, course))];
        int next = Random.Shared.Next(missions.Length);
        var ring = start.AddChild("Ring place");
        ring.WorldPose = courses[0].Start;
        MissionMarks.Ring(ring, new DriverDriftStartController { mission = () => missions[next++ % missions.Length] }, Icons.Slide, Colours.Accent, Radius);
        ring.Add(new MapMark(MissionType.drift));
        Person(start, courses[0].Giver, givers[index % givers.Length]);
        var own = start.AddChild("His car");
        own.WorldPose = map.Layout.Beside(courses[0].Giver, 2.6f, 0.5f);
        ParkedCar.Build(own, 3 + index);
        return missions;
    }

    static DriverDriftMissionInfo Build(SceneObject home, SceneObject start, WorldMap map, DriftCourse course)
    {
        SceneObject level = Hidden(home, $"Course {course.Mission}"), end = level.AddChild("Finish");
        var (seconds, points, offer) = terms[course.Mission];
        DriverDriftMissionInfo mission = new(course.Mission, seconds, points, offer) {
            missionStartObject = start, missionLevelObject = level, endObject = end, Course = course.Course,
            Slide = course.Mission is 5 or 7 ? Uphill : DriftScore.Usual };

        end.WorldPose = course.Finish.Pose;
        end.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(course.Finish.Width, 4, course.Finish.Length), Trigger = true });
        end.Add(new DriverDriftMissionFinishController());
        LevelShapes.AddGate(end, Colours.Accent);
        foreach (var (i, bend) in course.Course.Bends(Bend).Index()) Mark(level, map, course.Course, bend.From, bend.To, i);
        return mission;
    }

    /// <summary>Arrows through a bend, and people on its outside, where one sees most.</summary>
    static void Mark(SceneObject level, WorldMap map, Course course, float from, float to, int index)
    {
        var bend = level.AddChild("Bend");
        List<Vector2> path = [];
        for (float along = from - Around; along < to + Around; along += Spacing) path.Add(new(course.At(along).Position.X, course.At(along).Position.Z));
        GuideRibbon.Lay(bend, [.. path], at => map.Height(at.X, at.Y));

        var middle = course.At((from + to) / 2);
        Vector3 before = course.At(from - 4).Forward, after = course.At(to + 4).Forward, right = Vector3.Transform(Vector3.UnitX, middle.Rotation);
        float outside = Vector3.Cross(before, after).Y > 0 ? -1 : 1;
        for (int i = 0; i < 2; i++)
        {
            var at = middle.Position + right * (outside * Aside) + middle.Forward * (i * 1.6f - 0.8f);
            Person(bend, new(map.OnGround(new(at.X, at.Z)), Euler.Along(middle.Position - at), Vector3.One), watchers[(2 * index + i) % watchers.Length]);
        }
    }

    static void Person(SceneObject parent, Pose place, string who)
    {
        var person = parent.AddChild("Person");
        person.WorldPose = place;
        person.Add(new DriverMissionNPCLoader { loaderName = PeopleCatalogue.Known(who) });
    }

    static SceneObject Hidden(SceneObject parent, string name)
    {
        var place = parent.AddChild(name);
        place.Active = false;
        return place;
    }
}
