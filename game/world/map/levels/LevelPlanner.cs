using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Turns the rows of levels into places.</summary>
/// <param name="isLong">For a car that doesn't fit between two parked ones: it stops where it gets in, and the level parks nobody beside it.</param>
sealed class LevelPlanner(WorldLayout world, bool isLong)
{
    const float FirstStop = 60;

    /// <param name="Apart">Metres to the next one beside it.</param>
    /// <param name="FreeSides">Of two; only counted for long cars.</param>
    readonly record struct Room(string Kind, Pose Pose, float Apart, bool OnStreet, int FreeSides = 2);

    /// <summary>Where nobody has parked. How far one is off is told along the axes, so that bays must lie along them.</summary>
    readonly Room[] rooms =
    [
        .. from bay in world.KerbBays where !bay.Taken && IsOnAxis(bay.Pose)
           let sides = isLong ? world.FreeSides(bay) : 2 where sides > 0 select new Room("kerb", bay.Pose, RoadSizes.Bay, true, sides),
        .. from bay in world.ParkingBays where !bay.Taken select new Room(bay.Kind, bay.Pose, bay.Size.X, false),
    ];

    /// <summary>None if no road leads through its junctions, or a bay that it asks for isn't there.</summary>
    public LevelPlaces? Lay(Level level) => world.Courses.Through(level.Via) is not { } course ? null
        : level.Rings > 0 ? WithRings(new(level, course)) : WithStops(new(level, course));

    LevelPlaces WithRings(LevelPlaces places)
    {
        const float beforeJunction = 8, byRings = 0.7f;
        var (level, course) = places;
        float[] along = [.. Enumerable.Range(1, level.Rings).Select(i => Straight(course, (course.Length - beforeJunction) * i / level.Rings))];
        float[] needs = [.. LevelClock.Race(course, along).Select(seconds => seconds * level.Time)];
        int gain = (int)(needs[^1] * byRings / along.Length);
        return places with
        {
            Rings = [.. along.Select(course.At).Select(InMiddle)],
            TimeGain = gain,
            Time = InFives(needs.Select((need, i) => need - i * gain).Max()),
        };
    }

    /// <summary>Between both edges of the lanes that lead this way, clear of the trees beside them.</summary>
    Pose InMiddle(Pose lane)
    {
        const float onRoad = 12;
        Vector2 at = new(lane.Position.X, lane.Position.Z), forward = new(lane.Forward.X, lane.Forward.Z);
        var (strip, (away, along)) = world.Strips.Select(strip => (strip, Near: Lines.Nearest(strip.Path, at)))
            .Where(pair => MathF.Abs(Vector2.Dot(pair.strip.At(pair.Near.Along, 0).Forward, forward)) > 0.9f).MinBy(pair => pair.Near.Away);
        int way = Vector2.Dot(strip.At(along, 0).Forward, forward) > 0 ? 1 : -1;
        return away > onRoad ? lane : world.PoseOn(strip, along, (strip.Lane(0, way) + strip.Lane(strip.Lanes(way) - 1, way)) / 2, way);
    }

    /// <summary>The last place before this one at which nobody turns.</summary>
    static float Straight(Course course, float at)
    {
        const float near = 10, farthest = 60, bends = 0.998f;
        for (float back = 0; back < farthest; back += 4)
            if (Vector3.Dot(course.At(at - back - near).Forward, course.At(at - back + near).Forward) > bends) return at - back;
        return at;
    }

    LevelPlaces? WithStops(LevelPlaces places)
    {
        var (level, course) = places;
        var chosen = level.Stops.All(kind => kind == "kerb") ? Kerbs(course, level.Stops.Length) : Bays(level, course);
        return chosen is null ? null : places with
        {
            Stops = [.. chosen.Select(room => LevelStop.In(room.Kind, room.Pose, level.Skill))],
            ParkedCars = [.. chosen.SelectMany(room => Neighbours(room, level.Skill)).Except(chosen).Select(room => room.Pose).Distinct()],
            Time = InFives(LevelClock.Town(course, chosen.Count) * level.Time),
        };
    }

    /// <summary>So many of those that one passes, evenly; wide roads have none.</summary>
    List<Room>? Kerbs(Course course, int count)
    {
        var passed = Passed(course, 2);
        // Where few have both sides free, one has to do, and a short way has one stop less.
        if (isLong && passed.Count < count) count = Math.Min(count, (passed = Passed(course, 1)).Count);
        return passed.Count < count ? null : [.. Enumerable.Range(1, count).Select(i => passed[(passed.Count * i - 1) / count])];
    }

    List<Room> Passed(Course course, int freeSides)
    {
        List<Room> passed = [];
        for (float along = FirstStop; along <= course.Length; along += RoadSizes.Bay)
            if (course.At(along) is var lane && rooms.FirstOrDefault(room => room.OnStreet && room.FreeSides >= freeSides && IsBeside(room, lane) && IsApart(room, passed))
                is { Kind: not null } kerb) passed.Add(kerb);
        return passed;
    }

    List<Room>? Bays(Level level, Course course)
    {
        const float every = 10;
        List<Room> chosen = [];
        for (float from = FirstStop; chosen.Count < level.Stops.Length;)
        {
            float due = course.Length * (chosen.Count + 1) / level.Stops.Length;
            var passed = Enumerable.Range(0, (int)(course.Length / every) + 1).Select(i => i * every)
                .Where(along => along >= MathF.Min(from, course.Length - every));
            if (Find(level, passed.Select(along => (along, course.At(along))), due, chosen) is not var (room, at)) return null;
            chosen.Add(room);
            from = at;
        }
        return chosen;
    }

    /// <summary>A free room of the next kind beside the way, as near as can be to where it is due; each level takes another one.</summary>
    (Room Room, float Along)? Find(Level level, IEnumerable<(float Along, Pose Lane)> way, float due, List<Room> chosen)
    {
        const float detour = 4, besideParked = 300;
        const int shuffle = 18;
        string kind = level.Stops[chosen.Count];
        // A bus can't turn in there.
        if (isLong && kind is "alley" or "deck") kind = "lot";
        int luck = level.Id.Sum(letter => letter) + chosen.Count * 5;
        (Room, float)? found = null;
        float least = float.MaxValue;
        foreach (var (along, lane) in way)
            for (int i = 0; i < rooms.Length; i++)
            {
                var room = rooms[i];
                if (room.Kind != kind || room.OnStreet && !IsBeside(room, lane)) continue;
                float away = Vector3.Distance(room.Pose.Position, lane.Position);
                float cost = away * detour + MathF.Abs(along - due) + (i + luck) * 7 % shuffle + (2 - room.FreeSides) * besideParked;
                if (cost < least && IsApart(room, chosen)) (least, found) = (cost, (room, along));
            }
        return found;
    }

    static bool IsApart(Room room, List<Room> others) => others.TrueForAll(other => Vector3.Distance(other.Pose.Position, room.Pose.Position) > 25);

    /// <summary>On one's own side of the street.</summary>
    static bool IsBeside(Room kerb, Pose lane) =>
        Vector3.Distance(kerb.Pose.Position, lane.Position) < 4.5f && Vector3.Dot(kerb.Pose.Forward, lane.Forward) > 0.9f;

    /// <summary>Who stands right and left of it, or before and behind; the easiest levels leave both sides free.</summary>
    IEnumerable<Room> Neighbours(Room room, float skill)
    {
        const float oneSide = 0.25f, bothSides = 0.55f, more = 0.3f;
        if (isLong || !BayRow.Fills(room.Kind) || skill < oneSide) return [];
        return rooms.Where(other => other != room && other.OnStreet == room.OnStreet
            && Vector3.Distance(other.Pose.Position, room.Pose.Position) < room.Apart + more).Take(skill < bothSides ? 1 : 2);
    }

    static bool IsOnAxis(Pose pose) => MathF.Min(MathF.Abs(pose.Forward.X), MathF.Abs(pose.Forward.Z)) < 0.001f;

    static int InFives(float seconds) => 5 * (int)MathF.Ceiling(seconds / 5);
}
