using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The things that a world sets down, in order: drawing, hardness and light follow from this one list.</summary>
public sealed class PropList
{
    /// <summary>So far from a trunk a sign is clear of the crown.</summary>
    public const float FromTrunk = 3.4f;

    public List<Copy> Copies { get; } = [];

    /// <summary>From the given one on, all that is not set down on the pavement is part of a house.</summary>
    public void Hang(int first, float street)
    {
        const float least = 3.6f;
        foreach (ref var copy in CollectionsMarshal.AsSpan(Copies)[first..])
            if (copy.Position.Y - street is > least and var high) copy.Hangs = high;
    }

    /// <summary>Removes what would stand in these places.</summary>
    public void Clear(IEnumerable<Clearing> places)
    {
        var near = Near(places, place => place.Pose.Position);
        Copies.RemoveAll(copy => Array.Exists(near, place => place.IsBlockedBy(copy.Position, ((PropKind)copy.Model).Size)));
    }

    /// <summary>Most parts of a world are small and far from all but a few places.</summary>
    T[] Near<T>(IEnumerable<T> places, Func<T, Vector3> at)
    {
        if (Copies.Count == 0) return [];
        var slack = new Vector3(40);
        Vector3 low = Copies.Select(copy => copy.Position).Aggregate(Vector3.Min) - slack,
            high = Copies.Select(copy => copy.Position).Aggregate(Vector3.Max) + slack;
        return [.. places.Where(place => Vector3.Clamp(at(place), low, high) == at(place))];
    }

    /// <summary>Removes what would stand where somebody needs room for his feet.</summary>
    public void Free(IReadOnlyList<Vector3> spots)
    {
        var near = Near(spots, spot => spot);
        const float room = 0.45f, level = 3;
        if (near.Length > 0) Copies.RemoveAll(copy =>
        {
            var size = ((PropKind)copy.Model).Size;
            if (size.Y == 0) return false;
            float reach = size.X + size.Z + room;
            foreach (var spot in near)
            {
                var away = spot - copy.Position;
                if (MathF.Abs(away.X) > reach || MathF.Abs(away.Z) > reach || MathF.Abs(away.Y) > level) continue;
                var forward = Vector2.Normalize(new(copy.Pose.M31, copy.Pose.M33));
                float ahead = away.X * forward.X + away.Z * forward.Y, aside = away.X * forward.Y - away.Z * forward.X;
                if (MathF.Abs(aside) < size.X / 2 + room && MathF.Abs(ahead) < size.Z / 2 + room) return true;
            }
            return false;
        });
    }

    /// <summary>Removes what grows where something stands only in winter.</summary>
    public void ClearSnowmen(WorldPlan plan)
    {
        const float room = 2.5f;
        foreach (var place in plan.Anchors.Where(place => place.Kind == "Snowman"))
            Copies.RemoveAll(copy => Vector2.Distance(new(copy.Position.X, copy.Position.Z), place.Position)
                < room + MathF.Min(((PropKind)copy.Model).Size.X, room) / 2);
    }

    /// <summary>Removes what grows among those who park on a meadow.</summary>
    public void ClearMeadows(WorldPlan plan)
    {
        const float beside = 3, crown = 5;
        foreach (var row in plan.Bays.Where(row => !row.IsMarked))
        {
            var (sin, cos) = MathF.SinCos(row.Heading * MathF.PI / 180);
            Vector2 along = new(cos, -sin), middle = row.First + along * (row.Count * row.Size.X / 2);
            Copies.RemoveAll(copy =>
            {
                if (copy.Model is not PropKind kind || !kind.HasCrown && kind is not { IsSoft: true, Yields: Plant }) return false;
                var away = new Vector2(copy.Position.X, copy.Position.Z) - middle;
                float room = beside + (kind.HasCrown ? crown : 0);
                return MathF.Abs(Vector2.Dot(away, along)) < row.Count * row.Size.X / 2 + room && MathF.Abs(away.X * sin + away.Y * cos) < row.Size.Y / 2 + room;
            });
        }
    }

    /// <summary>Removes what grows, what fences it in, and lamps, where people live and drive to their doors.</summary>
    public void ClearYards(IEnumerable<(Vector2 At, float Room)> yards)
    {
        var near = Near(yards, yard => new(yard.At.X, Copies[0].Position.Y, yard.At.Y));
        if (near.Length > 0) Copies.RemoveAll(copy => copy.Model is PropKind kind && (kind.HasCrown || kind.IsSoft || kind.Yields > 0 || kind.RowEnd is not null || kind == CountryThings.Bale || kind == StreetLights.Street)
            && Array.Exists(near, yard => Vector2.Distance(new(copy.Position.X, copy.Position.Z), yard.At) < yard.Room + (kind.HasCrown || kind is { IsSoft: true, Yields: <= Plant } ? 1.5f : 0)));
    }

    /// <summary>Removes what grows where one looks out over the whole land.</summary>
    public void ClearLookout(Vector2 place)
    {
        const float room = 45;
        Copies.RemoveAll(copy => copy.Model is PropKind kind && (kind.HasCrown || kind is { IsSoft: true, Yields: Plant }) && Vector2.Distance(new(copy.Position.X, copy.Position.Z), place) < room);
    }

    /// <summary>Parts of a world know nothing of each other: takes away what stands in a wall, and of two things in one place the lesser one.</summary>
    /// <param name="ground">How high the land lies: on roofs others have looked after it.</param>
    public void Untangle(IReadOnlyList<Solid> walls, Func<Vector2, float> ground)
    {
        const float side = 12, level = 1.5f;
        const float besideLamp = 5.2f, besideSign = 2.7f, besideLogs = 10.5f;
        HashSet<int> gone = [];
        HashSet<Vector3> pits = [.. Copies.Where(copy => copy.Model == StreetThings.TreePit).Select(copy => copy.Position)];
        var squares = Enumerable.Range(0, Copies.Count).Where(i => Kind(i).Size.Y > 0).ToLookup(i => Square(Copies[i].Position));
        foreach (var wall in walls)
        {
            Vector2 low = wall.Outline.Aggregate(Vector2.Min), high = wall.Outline.Aggregate(Vector2.Max);
            var (x0, z0) = Square(new(low.X, 0, low.Y));
            var (x1, z1) = Square(new(high.X, 0, high.Y));
            for (int x = x0; x <= x1; x++)
                for (int z = z0; z <= z1; z++)
                    foreach (int i in squares[(x, z)])
                    {
                        var foot = Copies[i].Position;
                        Vector2 at = new(foot.X, foot.Z);
                        if (Kind(i).Yields is > 0 and not (>= Small and < Plant) && foot.Y + 0.5f > wall.Low && foot.Y + 0.5f < wall.High && MathF.Abs(foot.Y - ground(at)) < level
                            && Lines.Encloses([wall.Outline], at)) gone.Add(i);
                    }
        }
        // Where something needs room, and in a fence, no tree stands either.
        foreach (int i in squares.SelectMany(square => square).Where(i => Kind(i) is { Yields: 0, Free.Y: > 0 } or { RowEnd: not null }))
            gone.UnionWith(Near(i).Where(other => Kind(other) is { Yields: > 0, RowEnd: null } kind && (Kind(i).Yields == 0 || kind.Size.Y > Tree) && Meets(Copies[other], Copies[i])));
        // Nor over a pile of logs: boughs would hang into it, and hide it from the road.
        foreach (int i in squares.SelectMany(square => square).Where(i => Kind(i) == CountryThings.Logs))
            gone.UnionWith(Near(i).Where(other => Kind(other).HasCrown && Vector3.Distance(Copies[other].Position, Copies[i].Position) < besideLogs));
        // No lamp burns within leaves, and neither lamp nor tree stands where one comes upon the name of a theatre.
        foreach (var copy in Copies)
            if (((PropKind)copy.Model).LampAt(copy.Pose) is { } lamp)
                foreach (int i in Around(copy.Position))
                    if (Kind(i).Yields > 0 && Hides(Copies[i], lamp.Position)) gone.Add(i);
        // Nor does a crown of the same row hide the whole lamp from whoever comes.
        foreach (var post in Copies)
            if (post.Model == StreetLights.Street || post.Model == StreetLights.Avenue)
                gone.UnionWith(Around(post.Position).Where(i => Kind(i).Yields > 0 && pits.Contains(Copies[i].Position) && Vector3.Distance(Copies[i].Position, post.Position) < besideLamp));
        // A sign stands free of trunks.
        foreach (var sign in Copies)
            if (StreetSigns.Is((PropKind)sign.Model))
                gone.UnionWith(Around(sign.Position).Where(i => pits.Contains(Copies[i].Position) && Kind(i).Size.Y > Tree && Vector3.Distance(Copies[i].Position, sign.Position) < besideSign));
        foreach (var name in Copies)
            if (name.Model == NeonThings.Marquee)
                gone.UnionWith(Around(name.Position).Where(i => (Kind(i).Lamp is not null || Kind(i).Size.Y > Tree) && StandsBefore(name, Copies[i].Position, Kind(i).Lamp is null ? 9 : 4)));
        // A row of street trees opens before a café: trunks would seem to stand among its chairs.
        const float terrace = 5.5f;
        const float parked = 8;
        foreach (int i in squares.SelectMany(square => square).Where(i => Kind(i) == StreetThings.Cafe))
        {
            gone.UnionWith(Near(i).Where(other => pits.Contains(Copies[other].Position) && Vector3.Distance(Copies[other].Position, Copies[i].Position) < terrace));
            // And seen from the road, bicycles before its guests would be one tangle with them.
            gone.UnionWith(Near(i).Where(other => Kind(other) == CycleThings.Stand && Vector3.Distance(Copies[other].Position, Copies[i].Position) < parked));
        }
        // Grass would grow out of the face of a wall.
        var rows = Copies.Where(copy => copy.Model == Fences.BendWall || copy.Model == Fences.DryWall).ToLookup(copy => Square(copy.Position));
        for (int i = 0; i < Copies.Count && rows.Count > 0; i++)
            if (Kind(i) == CountryThings.Tuft && Enumerable.Range(0, 9).Any(k => rows[(Square(Copies[i].Position).X + k / 3 - 1, Square(Copies[i].Position).Z + k % 3 - 1)]
                .Any(wall => GrowsIn(wall, Copies[i].Position)))) gone.Add(i);
        foreach (int i in squares.SelectMany(square => square).Where(i => Kind(i).Yields >= Movable).OrderBy(i => Kind(i).Yields).ThenBy(i => i))
            if (!gone.Contains(i) && Near(i).Any(other => !gone.Contains(other) && (Kind(other).Yields, other).CompareTo((Kind(i).Yields, i)) < 0
                && Kind(other).Yields < Plant && Meets(Copies[i], Copies[other]))) gone.Add(i);
        for (int i = 0; i < Copies.Count; i++)
            if (Copies[i].Model == HouseParts.Awning && Around(Copies[i].Position).Any(other =>
                Kind(other) == StreetThings.Cafe && !gone.Contains(other) && Pierces(Copies[other], Copies[i]))) gone.Add(i);
        int number = 0;
        Copies.RemoveAll(_ => gone.Contains(number++));
        // Each tree in a pavement has a pit, and no pit is without its tree.
        HashSet<Vector3> feet = [.. Copies.Where(copy => ((PropKind)copy.Model).Size.Y > Tree).Select(copy => copy.Position)];
        Copies.RemoveAll(copy => copy.Model == StreetThings.TreePit && !feet.Contains(copy.Position));

        PropKind Kind(int i) => (PropKind)Copies[i].Model;
        static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / side), (int)MathF.Floor(p.Z / side));
        IEnumerable<int> Near(int i) => Around(Copies[i].Position).Where(other => other != i);
        IEnumerable<int> Around(Vector3 place)
        {
            var (x, z) = Square(place);
            for (int k = 0; k < 9; k++)
                foreach (int other in squares[(x + k / 3 - 1, z + k % 3 - 1)]) yield return other;
        }
    }

    /// <summary>Seen by whoever drives towards it on the near lane.</summary>
    /// <param name="past">Metres beyond the middle of the name; a crown hides more than a post.</param>
    static bool StandsBefore(Copy name, Vector3 post, float past)
    {
        Vector3 away = post - name.Position, right = Vector3.Normalize(new(name.Pose.M31, 0, name.Pose.M33));
        return Vector3.Dot(away, new(-right.Z, 0, right.X)) is > -13 and var along && along < past && Vector3.Dot(away, right) is > -9 and < 0;
    }

    static bool GrowsIn(Copy wall, Vector3 tuft)
    {
        const float blades = 0.55f;
        Vector2 away = new(tuft.X - wall.Position.X, tuft.Z - wall.Position.Z), along = new(wall.Pose.M31, wall.Pose.M33);
        float length = along.Length(), ahead = Vector2.Dot(away, along / length), aside = Vector2.Dot(away, new Vector2(along.Y, -along.X) / length);
        return MathF.Abs(aside) < blades && MathF.Abs(ahead) < length / 2 + blades;
    }

    /// <summary>Between two sunshades, and between flowers and the post or table beside them, one sees through, and no awning is stuck in a tree. Comes last, so that nothing else moves for it.</summary>
    public void Spread()
    {
        const float side = 6;
        HashSet<int> gone = [];
        static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / side), (int)MathF.Floor(p.Z / side));
        var squares = Enumerable.Range(0, Copies.Count).Where(i => Copies[i].Model == StreetThings.Cafe || IsPost((PropKind)Copies[i].Model)).ToLookup(i => Square(Copies[i].Position));
        for (int i = 0; i < Copies.Count; i++)
            if (Copies[i].Model == StreetThings.Cafe || Copies[i].Model == StreetThings.Tub || Copies[i].Model == StreetThings.Hydrant)
            {
                var (x, z) = Square(Copies[i].Position);
                if (Enumerable.Range(0, 9).Any(k => squares[(x + k / 3 - 1, z + k % 3 - 1)].Any(other => !gone.Contains(other) && Crowds(Copies[i], Copies[other], i > other)))) gone.Add(i);
            }
        // Scraps of an awning would look out of the leaves of a tree.
        var trees = Copies.Where(copy => ((PropKind)copy.Model).HasCrown).ToLookup(copy => Square(copy.Position));
        for (int i = 0; i < Copies.Count; i++)
            if (Copies[i].Model == HouseParts.Awning && Square(Copies[i].Position) is var (atX, atZ)
                && Enumerable.Range(0, 25).Any(k => trees[(atX + k / 5 - 2, atZ + k % 5 - 2)].Any(tree => HangsInto(tree, Copies[i])))) gone.Add(i);
        // Nor does one hang where people wait: its cloth and their roof would run into each other.
        var shelters = Copies.Where(copy => StopThings.IsShelter(copy.Model)).ToLookup(copy => Square(copy.Position));
        for (int i = 0; i < Copies.Count && shelters.Count > 0; i++)
            if (Copies[i].Model == HouseParts.Awning && Square(Copies[i].Position) is var (atX, atZ)
                && Enumerable.Range(0, 25).Any(k => shelters[(atX + k / 5 - 2, atZ + k % 5 - 2)].Any(shelter => StopThings.IsBefore(shelter, Copies[i])))) gone.Add(i);
        int number = 0;
        Copies.RemoveAll(_ => gone.Contains(number++));
    }

    static bool IsPost(PropKind kind) => kind.Size is { X: > 0 and < 0.5f, Z: < 0.5f, Y: > Tree } && !kind.HasCrown;

    /// <summary>Whether a table stands too near to one that was there before it, or a tub to a table or a post.</summary>
    static bool Crowds(Copy thing, Copy other, bool isLater)
    {
        const float between = 0.5f, besidePost = 0.75f, besideLantern = 2.5f, besideCafe = 6, inLine = 5;
        PropKind kind = (PropKind)thing.Model, beside = (PropKind)other.Model;
        var away = other.Position - thing.Position;
        if (MathF.Abs(away.Y) > Tree) return false;
        float room = kind == StreetThings.Cafe ? isLater && beside == kind ? kind.Veil!.Value.High.X * 2 + between : 0
            // From the road a lantern or a guest would seem to grow out of it.
            : kind == StreetThings.Hydrant && beside.Lamp is not null ? inLine : beside == StreetThings.Cafe ? besideCafe : beside == StreetLights.Lantern ? besideLantern : IsPost(beside) ? (kind.Size.X * thing.Pose.M22 + beside.Size.X) / 2 + besidePost : 0;
        return new Vector2(away.X, away.Z).Length() < room;
    }

    /// <summary>Whether a sunshade sticks into an awning.</summary>
    public static bool Pierces(Copy shade, Copy awning)
    {
        const float half = 1.05f, deep = 1.5f, high = 4;
        Vector3 away = shade.Position - awning.Position, along = new(awning.Pose.M11, awning.Pose.M12, awning.Pose.M13),
            inwards = Vector3.Normalize(new(awning.Pose.M31, 0, awning.Pose.M33));
        return MathF.Abs(away.Y) < high && MathF.Abs(Vector3.Dot(away, Vector3.Normalize(along))) < along.Length() / 2 + half && -Vector3.Dot(away, inwards) is > 0 and < deep + half;
    }

    /// <summary>Whether leaves of a tree touch an awning.</summary>
    public static bool HangsInto(Copy tree, Copy awning)
    {
        const float air = 0.25f, deep = 1.5f, low = -0.9f, high = 0.2f;
        float wide = new Vector3(awning.Pose.M11, awning.Pose.M12, awning.Pose.M13).Length(), aside = 0.5f + air / wide;
        if (new Vector2(tree.Position.X - awning.Position.X, tree.Position.Z - awning.Position.Z).Length() > 1.5f * Trees.Reach(tree) + wide / 2 + deep + air
            || !Matrix4x4.Invert(awning.Pose, out var back)) return false;
        var pose = tree.Pose * back;
        foreach (var part in ((PropKind)tree.Model).Parts)
            if (part is { Matter: Matter.Leaves, From: <= 30, To: > 30 })
                foreach (var corner in part.Shape.Corners)
                    if (Vector3.Transform(corner.Position, pose) is var at && MathF.Abs(at.X) < aside && at.Y > low - air && at.Y < high + air && at.Z > -deep - air && at.Z < 0) return true;
        return false;
    }

    /// <summary>Whether a lamp burns within the leaves of a tree.</summary>
    public static bool Hides(Copy tree, Vector3 lamp)
    {
        const float close = 0.9f, widest = 6;
        var kind = (PropKind)tree.Model;
        if (kind.Size.Y < Tree || new Vector2(lamp.X - tree.Position.X, lamp.Z - tree.Position.Z).LengthSquared() > widest * widest) return false;
        Matrix4x4.Invert(tree.Pose, out var back);
        var at = Vector3.Transform(lamp, back);
        float near = close * new Vector3(back.M11, back.M12, back.M13).Length();
        foreach (var part in kind.Parts)
            if (part is { Matter: Matter.Leaves, From: <= 30, To: > 30 } && Vector3.Clamp(at, part.Shape.Low, part.Shape.High) == at)
                foreach (var corner in part.Shape.Corners)
                    if (Vector3.DistanceSquared(corner.Position, at) < near * near) return true;
        return false;
    }

    /// <summary>From where on a thing yields to others, not only to walls; what is so small that it may stand in an arcade; and what grows in company.</summary>
    const int Movable = 3, Small = 5, Plant = 8;

    /// <summary>Hardly anything else that yields is so high.</summary>
    const float Tree = 2.2f;

    /// <summary>Whether two things stand in each other; they may touch.</summary>
    public static bool Meets(Copy one, Copy other)
    {
        const float touch = 0.1f;
        Vector3 own = RoomOf((PropKind)one.Model, (PropKind)other.Model), size = RoomOf((PropKind)other.Model, (PropKind)one.Model), away = other.Position - one.Position;
        if (MathF.Abs(away.Y) > MathF.Min(own.Y, size.Y)) return false;
        Vector2 Side(in Matrix4x4 pose, float half) => half * new Vector2(pose.M11, pose.M13);
        Vector2 Front(in Matrix4x4 pose, float half) => half * new Vector2(pose.M31, pose.M33);
        ReadOnlySpan<Vector2> edges = [Side(one.Pose, own.X / 2), Front(one.Pose, own.Z / 2), Side(other.Pose, size.X / 2), Front(other.Pose, size.Z / 2)];
        foreach (var edge in edges)
        {
            var way = Vector2.Normalize(edge);
            float reach = -touch;
            foreach (var half in edges) reach += MathF.Abs(Vector2.Dot(half, way));
            if (MathF.Abs(Vector2.Dot(new(away.X, away.Z), way)) > reach) return false;
        }
        return true;
    }

    /// <summary>What needs room takes it from all that is less; a sunshade and its chairs need it between trees and lamps, too.</summary>
    static Vector3 RoomOf(PropKind kind, PropKind beside)
    {
        const float chairs = 1.5f, fence = 0.15f;
        if (kind.Free.Y > 0 && beside.Yields > kind.Yields && beside.Size.X > fence) return Vector3.Max(kind.Size, kind.Free);
        if (kind.Yields < Movable || beside.Yields >= Movable || kind.Veil is not { } shade || beside.Size.Y < shade.Low.Y) return kind.Size;
        return Vector3.Max(kind.Size, shade.High - shade.Low) + (beside.Size.X > 0.25f ? new Vector3(chairs, 0, chairs) : default);
    }

    /// <summary>Puts a post where a row ends, also one that something else has left a gap in, and a gate into short gaps.</summary>
    public void CloseRows(Func<Vector2, bool> isRoad)
    {
        const float meets = 0.4f, widest = 9.5f;
        Copy[] pieces = [.. Copies.Where(copy => ((PropKind)copy.Model).RowEnd is not null)];
        var starts = pieces.Select(piece => Vector3.Transform(new(0, 0, -0.5f), piece.Pose)).ToLookup(start => Cell(start, 0, 0));
        foreach (var piece in pieces)
        {
            var end = Vector3.Transform(new(0, 0, 0.5f), piece.Pose);
            bool goesOn = false;
            for (int i = 0; i < 9 && !goesOn; i++)
                foreach (var start in starts[Cell(end, i / 3 - 1, i % 3 - 1)]) goesOn |= Vector3.DistanceSquared(start, end) < meets * meets;
            if (goesOn) continue;
            Copies.Add(new(((PropKind)piece.Model).RowEnd!, Matrix4x4.CreateRotationY(MathF.Atan2(piece.Pose.M31, piece.Pose.M33)) * Matrix4x4.CreateTranslation(end), Vector3.One));
            if (((PropKind)piece.Model).RowGate is { } gate && GoesOn(piece, end) is { } next) this.Row(gate, end, next, widest);
        }

        // The nearest piece ahead in the same line.
        Vector3? GoesOn(Copy piece, Vector3 end)
        {
            Vector2 ahead = Vector2.Normalize(new(piece.Pose.M31, piece.Pose.M33));
            (Vector3 Start, float Off) next = (default, widest);
            for (int x = -9; x <= 9; x++)
                for (int z = -9; z <= 9; z++)
                    foreach (var start in starts[Cell(end, x, z)])
                    {
                        Vector2 way = new(start.X - end.X, start.Z - end.Z);
                        float off = way.Length();
                        if (off > 1 && off < next.Off && Vector2.Dot(way, ahead) > 0.94f * off && MathF.Abs(start.Y - end.Y) < 1.5f) next = (start, off);
                    }
            if (next.Off >= widest) return null;
            for (float part = 0.1f; part < 1; part += 0.2f)
                if (Vector3.Lerp(end, next.Start, part) is var p && isRoad(new(p.X, p.Z))) return null;
            return next.Start;
        }

        static (int, int) Cell(Vector3 p, int x, int z) => ((int)MathF.Floor(p.X) + x, (int)MathF.Floor(p.Z) + z);
    }

    public void Add(PropKind kind, Vector3 foot, float heading = 0, float size = 1, int tint = 0xFFFFFF, float variant = 0) =>
        Add(kind, foot, heading, new Vector3(size), tint, variant);

    public void Add(PropKind kind, Vector3 foot, float heading, Vector3 size, int tint = 0xFFFFFF, float variant = 0) =>
        Add(kind, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(heading) * Matrix4x4.CreateTranslation(foot), tint, variant);

    public void Add(PropKind kind, Matrix4x4 pose, int tint = 0xFFFFFF, float variant = 0) =>
        Copies.Add(new(kind, pose, Facing.Light(tint), variant));
}
