using System.Numerics;

namespace Quarv.Content;

/// <summary>Posts stand where two shops meet: before the middle of a front each would cut a letter out of its name.</summary>
static class LampPosts
{
    /// <summary>Metres on both sides of a name's middle that stay free, and how far off its shop ends.</summary>
    const float Before = 1.8f, ToWall = HouseStyle.ShopWidth / 2;

    const float Behind = 10, Farthest = 4, FromTrunk = 4.2f, FromPost = 1.6f, Tree = 2.2f, Side = 12;

    /// <summary>Comes after all else has found its place, and moves nothing but posts.</summary>
    public static void Settle(PropList props, RoadNetwork network)
    {
        var layout = network.Layout;
        var names = props.Copies.Where(copy => copy.Model == HouseParts.ShopBoard).ToLookup(copy => Square(copy.Position));
        if (names.Count == 0) return;
        var things = Enumerable.Range(0, props.Copies.Count).Where(i => ((PropKind)props.Copies[i].Model).Size.Y > 0).ToLookup(i => Square(props.Copies[i].Position));
        for (int i = 0; i < props.Copies.Count; i++)
        {
            var post = props.Copies[i];
            if (post.Model != StreetLights.Street && post.Model != StreetLights.Avenue) continue;
            Vector2 towards = Vector2.Normalize(new(post.Pose.M31, post.Pose.M33)), along = new(towards.Y, -towards.X);
            float[] row = [.. Around(names, post.Position).Where(Faces).Select(name => Vector2.Dot(Flat(name.Position - post.Position), along))];
            if (!Array.Exists(row, Hides)) continue;
            foreach (float off in row.SelectMany(name => new[] { name - ToWall, name + ToWall }).Where(off => MathF.Abs(off) < Farthest).OrderBy(MathF.Abs))
            {
                if (Array.Exists(row, name => Hides(name - off))) continue;
                Vector2 from = Flat(post.Position), to = from + off * along;
                var moved = new Engine.Copy(post.Model, post.Pose * Matrix4x4.CreateTranslation(off * along.X, layout.Ground(to) - layout.Ground(from), off * along.Y), Vector3.One, post.Variant);
                if (!IsFree(moved, i)) continue;
                props.Copies[i] = moved;
                break;
            }

            bool Faces(Engine.Copy name)
            {
                float back = -Vector2.Dot(Flat(name.Position - post.Position), towards);
                return back is > 1 and < Behind && Vector2.Dot(Vector2.Normalize(new(name.Pose.M31, name.Pose.M33)), towards) < -0.8f;
            }
        }

        static bool Hides(float off) => MathF.Abs(off) < Before;

        bool IsFree(Engine.Copy post, int own)
        {
            var at = Flat(post.Position);
            return !network.IsRoad(at) && !layout.IsDrive(at) && !layout.Clearings.Any(place => place.IsBlockedBy(post.Position, ((PropKind)post.Model).Size))
                && !layout.Spots.Any(spot => Vector3.DistanceSquared(spot, post.Position) < 1)
                && Around(things, post.Position).All(i => i == own || Vector2.Distance(Flat(props.Copies[i].Position), at) > Room((PropKind)props.Copies[i].Model) && !PropList.Meets(post, props.Copies[i]));
        }

        static float Room(PropKind kind) => kind.HasCrown ? FromTrunk : kind.Size.Y > Tree && kind.Size.X < 1 ? FromPost : 0;
    }

    static Vector2 Flat(Vector3 p) => new(p.X, p.Z);

    static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / Side), (int)MathF.Floor(p.Z / Side));

    static IEnumerable<T> Around<T>(ILookup<(int X, int Z), T> squares, Vector3 place)
    {
        var (x, z) = Square(place);
        for (int k = 0; k < 9; k++)
            foreach (var thing in squares[(x + k / 3 - 1, z + k % 3 - 1)]) yield return thing;
    }
}
