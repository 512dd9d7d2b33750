using System.Numerics;

namespace Quarv.Content;

/// <summary>
/// What stands at a kerb is seen against what lies behind it: no post cuts a letter out of a shop's name or covers a bus shelter's
/// poster, no lantern grows out of a tub, no lamp out of a crown or a board over the road, and bicycles keep off trunks.
/// </summary>
static class Kerbside
{
    /// <summary>Metres on both sides of a name's middle that stay free, and how far off its shop ends.</summary>
    const float Before = 1.8f, ToWall = HouseStyle.ShopWidth / 2;

    const float Behind = 10, Farthest = 4, FromTrunk = 4.2f, FromPost = 1.6f, Tree = 2.2f, Side = 12;

    /// <summary>Metres along the kerb between a shelter and a post or bench, how far across that holds, and how far a post goes for it, at most.</summary>
    const float BesideShelter = 4, Deep = 2, FromShelter = 8, FarFromShelter = 13;

    /// <summary>The same where one arrives, the best first: from there a post would stand before the poster.</summary>
    static readonly float[] beforeShelter = [11, 8, BesideShelter];

    /// <summary>Between a bicycle and a trunk, a post and a café, and how far a stand goes for it.</summary>
    const float WheelToTrunk = 2, WheelToPost = 1.2f, ToCafe = 8, FromBicycles = 4.5f;

    /// <summary>
    /// Metres before a board over the road from where on a lamp stands clear of it, and how far a lamp goes for that. From farther behind
    /// its head looks out below.
    /// </summary>
    const float BeforeBoard = 5, BehindBoard = 15, FromBoard = 12;

    /// <summary>Metres along the kerb between a lamp and the next tree of its row, how far a tree goes for it, and where crowns must not reach out to the posts.</summary>
    const float FromCrown = 10, TreeMoves = 7, InSight = 16;

    /// <summary>From its trunk to the outermost leaves: past such a tree one sees the lamp behind it.</summary>
    const float Trimmed = 1.5f;

    /// <summary>Comes after all else has found its place, and touches nothing but posts, bicycles, benches beside shelters, tubs before lanterns, trees before lamps and posts beside lit roads.</summary>
    public static void Settle(PropList props, RoadNetwork network)
    {
        var layout = network.Layout;
        var names = props.Copies.Where(copy => copy.Model == HouseParts.ShopBoard).ToLookup(copy => Square(copy.Position));
        var shelters = props.Copies.Where(copy => StopThings.IsShelter(copy.Model)).ToLookup(copy => Square(copy.Position));
        Vector3[] lanterns = [.. props.Copies.Where(copy => copy.Model == StreetLights.Lantern).Select(copy => copy.Position)];
        Engine.Copy[] gantries = [.. props.Copies.Where(copy => copy.Model == StreetSigns.Gantry)];
        HashSet<int> gone = [];
        var things = Enumerable.Range(0, props.Copies.Count).Where(i => ((PropKind)props.Copies[i].Model).Size.Y > 0).ToLookup(i => Square(props.Copies[i].Position));
        for (int i = 0; i < props.Copies.Count; i++)
        {
            var post = props.Copies[i];
            // A shelter has its own bench.
            if (post.Model == StreetThings.Bench && IsAtShelter(post, BesideShelter)) gone.Add(i);
            if (post.Model == StreetThings.Tub && IsBeforeLantern(post)) gone.Add(i);
            if (post.Model == CycleThings.Stand && IsCrowded(post) && !Slide(i, FromBicycles, moved => !IsCrowded(moved))) gone.Add(i);
            if (!IsPost(i)) continue;
            KeepOffNames(i);
            foreach (float before in beforeShelter)
                if (!IsAtShelter(props.Copies[i], before) || Slide(i, FromShelter, moved => !IsAtShelter(moved, before) && !Array.Exists(Row(moved), Hides))) break;
            // Better before a name than in a roof, which has a lamp of its own.
            if (IsAtShelter(props.Copies[i], BesideShelter) && !Slide(i, FarFromShelter, moved => !IsAtShelter(moved, BesideShelter))) gone.Add(i);
            KeepOffBoards(i);
        }
        Dictionary<Vector3, int> pits = [];
        for (int i = 0; i < props.Copies.Count; i++)
            if (props.Copies[i].Model == StreetThings.TreePit) pits[props.Copies[i].Position] = i;
        HashSet<int> rows = [];
        for (int i = 0; i < props.Copies.Count; i++)
            if (!gone.Contains(i) && IsPost(i)) OpenCrowns(i);
        foreach (int i in rows) props.Copies[i] = Trees.Trim(props.Copies[i], Trimmed);
        int number = 0;
        props.Copies.RemoveAll(_ => gone.Contains(number++));
        ClearLitRoads(props);

        void KeepOffNames(int i)
        {
            var post = props.Copies[i];
            float[] row = Row(post);
            if (!Array.Exists(row, Hides)) return;
            foreach (float off in row.SelectMany(name => new[] { name - ToWall, name + ToWall }).Where(off => MathF.Abs(off) < Farthest).OrderBy(MathF.Abs))
                if (!Array.Exists(row, name => Hides(name - off)) && Move(i, off, _ => true)) return;
        }

        bool IsPost(int i) => props.Copies[i].Model == StreetLights.Street || props.Copies[i].Model == StreetLights.Avenue;

        // To where whoever comes has it before the board, or away.
        void KeepOffBoards(int i)
        {
            const float step = 0.5f;
            foreach (var gantry in gantries)
            {
                Vector2 ahead = Ahead(gantry), away = Flat(props.Copies[i].Position - gantry.Position);
                float behind = Vector2.Dot(away, ahead), aside = MathF.Abs(Vector2.Dot(away, new(ahead.Y, -ahead.X)));
                if (behind is < -BeforeBoard or > BehindBoard || aside > Deep) continue;
                for (float off = behind + BeforeBoard + 0.1f; off < behind + FromBoard; off += step)
                    if (Shift(i, -off * ahead, moved => !IsAtShelter(moved, BesideShelter) && !Array.Exists(Row(moved), Hides))) return;
                gone.Add(i);
                return;
            }
        }

        // Only its arm would look out of the leaves.
        void OpenCrowns(int i)
        {
            var post = props.Copies[i];
            Vector2 along = Along(post), towards = new(-along.Y, along.X);
            foreach (int k in Around(things, post.Position - InSight / 2 * new Vector3(along.X, 0, along.Y)).Union(Around(things, post.Position + InSight / 2 * new Vector3(along.X, 0, along.Y))).ToArray())
            {
                var tree = props.Copies[k];
                if (gone.Contains(k) || !((PropKind)tree.Model).HasCrown || MathF.Abs(tree.Position.Y - post.Position.Y) > Tree) continue;
                Vector2 away = Flat(tree.Position - post.Position);
                float off = Vector2.Dot(away, along), behind = -Vector2.Dot(away, towards);
                if (!pits.TryGetValue(tree.Position, out int pit))
                {
                    if (MathF.Abs(off) < InSight && behind > -1 && behind < Trees.Reach(tree)) gone.Add(k);
                    continue;
                }
                if (MathF.Abs(behind) > Deep) continue;
                rows.Add(k);
                if (MathF.Abs(off) >= FromCrown) continue;
                var foot = tree.Position;
                bool moves = false;
                for (float way = FromCrown - MathF.Abs(off) + 0.1f; way < TreeMoves && !moves; way += 0.5f) moves = Shift(k, MathF.CopySign(way, off) * along, HasRoomFor);
                if (moves) props.Copies[pit] = Moved(props.Copies[pit], props.Copies[k].Position - foot);
                else gone.UnionWith([k, pit]);
            }
        }

        bool HasRoomFor(Engine.Copy tree) => Around(things, tree.Position).All(i => gone.Contains(i)
            || (!IsPost(i) || Vector3.Distance(props.Copies[i].Position, tree.Position) > FromCrown - 0.2f)
            && (props.Copies[i].Model != CycleThings.Stand || Gap(props.Copies[i], tree) is var gap && MathF.Max(gap.X, gap.Y) > WheelToTrunk));

        // To the nearest free place along the kerb.
        bool Slide(int i, float farthest, Func<Engine.Copy, bool> fits)
        {
            const float step = 0.25f;
            for (float off = step; off <= farthest; off += step)
                if (Move(i, off, fits) || Move(i, -off, fits)) return true;
            return false;
        }

        bool Move(int i, float off, Func<Engine.Copy, bool> fits) => Shift(i, off * Along(props.Copies[i]), fits);

        bool Shift(int i, Vector2 way, Func<Engine.Copy, bool> fits)
        {
            var thing = props.Copies[i];
            Vector2 from = Flat(thing.Position), to = from + way;
            var moved = Moved(thing, new(way.X, layout.Ground(to) - layout.Ground(from), way.Y));
            if (!fits(moved) || !IsFree(moved, i)) return false;
            props.Copies[i] = moved;
            return true;
        }

        // Where along the kerb the names behind a post are.
        float[] Row(Engine.Copy post)
        {
            Vector2 along = Along(post), towards = new(-along.Y, along.X);
            return [.. Around(names, post.Position).Where(Faces).Select(name => Vector2.Dot(Flat(name.Position - post.Position), along))];

            bool Faces(Engine.Copy name)
            {
                float back = -Vector2.Dot(Flat(name.Position - post.Position), towards);
                return back is > 1 and < Behind && Vector2.Dot(Vector2.Normalize(new(name.Pose.M31, name.Pose.M33)), towards) < -0.8f;
            }
        }

        bool IsAtShelter(Engine.Copy thing, float before) => Around(shelters, thing.Position).Any(shelter => Gap(shelter, thing) is var gap && gap.Y < Deep
            && gap.X < (Vector2.Dot(Flat(thing.Position - shelter.Position), Along(shelter)) < 0 ? before : BesideShelter));

        // From the road a lantern on the square behind would seem to grow out of a tub at the kerb.
        bool IsBeforeLantern(Engine.Copy tub)
        {
            const float toRoad = 1.8f, near = 15, behind = 1;
            Vector2 at = Flat(tub.Position), along = Along(tub), towards = new(-along.Y, along.X);
            return network.IsRoad(at + toRoad * towards) && Array.Exists(lanterns, lantern =>
                Vector3.Distance(lantern, tub.Position) < near && Vector2.Dot(Flat(lantern) - at, towards) < -behind);
        }

        bool IsCrowded(Engine.Copy stand) => Around(things, stand.Position).Any(i => ((PropKind)props.Copies[i].Model).HasCrown
            && Gap(stand, props.Copies[i]) is var gap && MathF.Max(gap.X, gap.Y) < WheelToTrunk);

        static bool Hides(float off) => MathF.Abs(off) < Before;

        bool IsFree(Engine.Copy thing, int own)
        {
            const float feet = 0.85f;
            Vector3 size = ((PropKind)thing.Model).Size;
            bool isPost = thing.Model != CycleThings.Stand;
            Vector2 at = Flat(thing.Position), end = isPost ? default : size.X / 2 * Along(thing);
            return !IsTaken(at) && (isPost || !IsTaken(at - end) && !IsTaken(at + end))
                && !layout.Clearings.Any(place => place.IsBlockedBy(thing.Position, size))
                && !layout.Spots.Any(spot => Vector3.Distance(spot, thing.Position) < feet + size.X / 2)
                && Around(things, thing.Position).All(i => i == own || !PropList.Meets(thing, props.Copies[i])
                    && (isPost ? Vector2.Distance(Flat(props.Copies[i].Position), at) > Room((PropKind)props.Copies[i].Model) : HasRoom(thing, props.Copies[i])));
        }

        bool IsTaken(Vector2 p) => network.IsRoad(p) || layout.IsDrive(p);

        static bool HasRoom(Engine.Copy stand, Engine.Copy other) => other.Model == StreetThings.Cafe
            ? Vector3.Distance(stand.Position, other.Position) > ToCafe
            : ((PropKind)other.Model).Size.Y < Tree || Gap(stand, other) is var gap && MathF.Max(gap.X, gap.Y) > WheelToPost;

        static float Room(PropKind kind) => kind.HasCrown ? FromTrunk : kind.Size.Y > Tree && kind.Size.X < 1 ? FromPost : 0;
    }

    /// <summary>Where lamps light a road nobody needs posts that show its edge, and a lamp would seem to grow out of one.</summary>
    static void ClearLitRoads(PropList props)
    {
        // How far beyond a lamp its light leads on, how far the next one may be, and how far off their line a post still is beside that road.
        const float beyond = 15, next = 60, aside = 16;
        var lamps = props.Copies.Where(copy => copy.Model == StreetLights.Street || copy.Model == StreetLights.Avenue || copy.Model == StreetLights.Motorway)
            .Select(copy => copy.Position).ToLookup(Cell);
        props.Copies.RemoveAll(copy => (copy.Model == CountryThings.Reflector || copy.Model == CountryThings.SnowPole) && IsLit(copy.Position));

        bool IsLit(Vector3 post)
        {
            var (x, z) = Cell(post);
            Vector2[] near = [.. Enumerable.Range(0, 9).SelectMany(k => lamps[(x + k / 3 - 1, z + k % 3 - 1)]).Select(lamp => Flat(lamp - post)).Where(away => away.Length() < next)];
            return Array.Exists(near, one => one.Length() < beyond + aside / 2
                || Array.Exists(near, other => Vector2.Dot(one, other) < 0 && MathF.Abs(one.X * other.Y - one.Y * other.X) < aside * Vector2.Distance(one, other)));
        }

        static (int X, int Z) Cell(Vector3 p) => ((int)MathF.Floor(p.X / next), (int)MathF.Floor(p.Z / next));
    }

    /// <summary>From the road a board or tub right beside or behind a bench at the kerb would seem to be stuck in it: of two things that stand so, the lesser one goes. Lamps are cleared of boards only.</summary>
    public static void KeepApart(PropList props, Func<Vector2, bool> isRoad)
    {
        // Whoever drives looks past a thing aslant: the farther behind it the other one is, the farther aside it must be.
        const float beside = 0.3f, behind = 3.5f, toRoad = 2.2f;
        PropKind[] lamps = [StreetLights.Street, StreetLights.Avenue], boards = [StreetThings.Menu, StreetThings.Offers],
            kinds = [.. lamps, StreetThings.Bench, StreetThings.Mail, StreetThings.Cabinet, StreetThings.Bin, .. boards, StreetThings.Tub];
        int[] all = [.. Enumerable.Range(0, props.Copies.Count).Where(i => kinds.Contains(props.Copies[i].Model)).OrderBy(Rank).ThenBy(i => i)];
        var squares = all.ToLookup(i => Square(props.Copies[i].Position));
        HashSet<int> gone = [];
        foreach (int i in all)
            if (!gone.Contains(i) && isRoad(Flat(props.Copies[i].Position) + toRoad * Ahead(props.Copies[i])))
                gone.UnionWith(Around(squares, props.Copies[i].Position).Where(other => Rank(other) > Rank(i) && (Rank(i) >= lamps.Length || boards.Contains(props.Copies[other].Model))
                    && Gap(props.Copies[i], props.Copies[other]) is var gap && gap.Y < behind && gap.X < beside + 2 * MathF.Max(gap.Y, 0)));
        int number = 0;
        props.Copies.RemoveAll(_ => gone.Contains(number++));
        // A tree that went for a lamp may have left its pit behind, under a bench.
        var trees = props.Copies.Where(copy => ((PropKind)copy.Model).Size.Y > Tree).Select(copy => copy.Position).ToLookup(Square);
        props.Copies.RemoveAll(copy => copy.Model == StreetThings.TreePit && !Around(trees, copy.Position).Any(tree => Vector3.Distance(tree, copy.Position) < beside));

        int Rank(int i) => Array.IndexOf(kinds, props.Copies[i].Model);
    }

    /// <summary>Metres of air between two things, along the first one and across.</summary>
    static Vector2 Gap(Engine.Copy one, Engine.Copy other)
    {
        Vector3 away = other.Position - one.Position, room = (((PropKind)one.Model).Size + ((PropKind)other.Model).Size) / 2;
        if (MathF.Abs(away.Y) > Tree) return new(Side);
        Vector2 along = Along(one);
        return new(MathF.Abs(Vector2.Dot(Flat(away), along)) - room.X, MathF.Abs(Vector2.Dot(Flat(away), new(-along.Y, along.X))) - room.Z);
    }

    static Engine.Copy Moved(Engine.Copy thing, Vector3 way) => new(thing.Model, thing.Pose * Matrix4x4.CreateTranslation(way), thing.Stands.Tint, thing.Variant);

    static Vector2 Ahead(Engine.Copy thing) => Vector2.Normalize(new(thing.Pose.M31, thing.Pose.M33));

    static Vector2 Along(Engine.Copy thing) => Vector2.Normalize(new(thing.Pose.M33, -thing.Pose.M31));

    static Vector2 Flat(Vector3 p) => new(p.X, p.Z);

    static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / Side), (int)MathF.Floor(p.Z / Side));

    static IEnumerable<T> Around<T>(ILookup<(int X, int Z), T> squares, Vector3 place)
    {
        var (x, z) = Square(place);
        for (int k = 0; k < 9; k++)
            foreach (var thing in squares[(x + k / 3 - 1, z + k % 3 - 1)]) yield return thing;
    }
}
