using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Tells how well a moment of a ride suits a picture: what is cut off by its edge seems to hang in the air.</summary>
sealed class Framing
{
    const float Wide = 16f / 9, Around = 400, Close = 45;

    /// <summary>The round map, in parts of a picture of 1280 x 720.</summary>
    const float MapAt = 115f / 1280, MapHalf = 88f / 1280, MapTop = 26f / 720, MapEnd = 202f / 720;

    /// <summary>The round dial, with a hand's breadth round it.</summary>
    const float DialFrom = 1080f / 1280, DialTop = 500f / 720;

    static readonly string[] trees = ["tree", "pine", "palm", "cypress", "spruce"];

    readonly (Vector3 Foot, float High, float Reach, float From)[] crowns;
    readonly (Vector3 Foot, Vector3 Head)[] lamps;
    readonly Vector3[] posts, lows;
    readonly (Vector3 First, Vector3 Last)[] names;

    public Framing(Vector3 middle)
    {
        Copy[] near = [.. Scenes.FindAll<Scenery>().Single().Model.Copies.Where(copy => copy.Model is PropKind && Vector3.Distance(copy.Position, middle) < Around)];
        crowns = [.. from copy in near
            where trees.Any(((PropKind)copy.Model).Name.Contains)
            let shape = copy.Model.Parts[0].Shape
            let size = copy.Pose.GetRow(1).Length()
            select (copy.Position, size * shape.High.Y, size * MathF.Max(shape.High.X, shape.High.Z), ((PropKind)copy.Model).Name.Contains("umbrella") ? 0.75f : 0.4f)];
        posts = [.. from copy in near where ((PropKind)copy.Model).Name == "reflector post" select copy.Position];
        lows = [.. from copy in near where ((PropKind)copy.Model).Name is "bin" or "cabinet" or "letter box" select copy.Position];
        names = [.. from copy in near where ((PropKind)copy.Model).Name == "shop board" let half = 0.45f * new Vector3(copy.Pose.M11, copy.Pose.M12, copy.Pose.M13) select (copy.Position - half, copy.Position + half)];
        lamps = [.. from copy in near
            where ((PropKind)copy.Model).Lamp is not null
            select (copy.Position, ((PropKind)copy.Model).LampAt(copy.Pose)!.Value.Position)];
    }

    /// <summary>0 when nothing is cut off; what stands largest in the picture counts most.</summary>
    public float Faults(Sight eye) => crowns.Sum(tree => Crown(eye, tree)) + lamps.Sum(lamp => Lamp(eye, lamp.Foot, lamp.Head)) + lamps.Sum(lamp => Name(eye, lamp.Foot)) + posts.Count(foot => IsUnderDial(eye, foot)) * 0.4f
        + Walkers.Count(at => IsAtDial(eye, at)) * 0.5f + Walkers.Count(at => IsBehindThing(eye, at)) * 0.4f + Stuck(eye) * 0.6f;

    static IEnumerable<Vector3> Walkers => Scenes.FindAll<FollowPath>().Select(walk => walk.Object.Position)
        .Concat(Scenes.FindAll<FollowPathRepeatly>().Select(walk => walk.Object.Position));

    /// <summary>Who walks there is cut off by the dial, or seems to stand on it.</summary>
    static bool IsAtDial(Sight eye, Vector3 foot)
    {
        var (low, away) = eye.Of(foot, Wide);
        if (away is < 1 or > Close) return false;
        float high = eye.Of(foot + 1.8f * Vector3.UnitY, Wide).Place.Y, half = 0.25f * (low.Y - high);
        return low.X + half > DialFrom && low.X - half < 1 && low.Y > DialTop && high < 1;
    }

    /// <summary>Who looks out from behind a bin seems to stand in it.</summary>
    bool IsBehindThing(Sight eye, Vector3 walker)
    {
        const float far = 30, shoulders = 0.5f;
        var (at, away) = eye.Of(walker, Wide);
        if (away is < 1 or > far || at.X is < 0 or > 1) return false;
        return lows.Any(low => eye.Of(low, Wide) is var (place, depth) && depth > 1 && depth < away
            && MathF.Abs(place.X - at.X) < MathF.Abs(eye.Of(low + shoulders * Vector3.Normalize(Vector3.Cross(low - eye.Eye, Vector3.UnitY)), Wide).Place.X - place.X));
    }

    /// <summary>How many cars look out from behind another one: from here, both seem to stand in each other.</summary>
    static int Stuck(Sight eye)
    {
        const float far = 60, little = 0.1f;
        (Vector2 Low, Vector2 High, float Away)[] cars = [.. from car in TrafficCar.All
            let away = eye.Of(car.Object.Position, Wide).Depth
            where away > car.Length && away < far
            let seen = Outline(eye, car)
            where seen.High.X > 0 && seen.Low.X < 1
            select (seen.Low, seen.High, away)];
        return cars.Count(car => cars.Any(other =>
        {
            if (other.Away >= car.Away) return false;
            var hidden = (Vector2.Min(car.High, other.High) - Vector2.Max(car.Low, other.Low)) / (car.High - car.Low);
            return hidden.Y > little && hidden.X > little && hidden.X < 1 - little;
        }));
    }

    static (Vector2 Low, Vector2 High) Outline(Sight eye, TrafficCar car)
    {
        const float tall = 1.4f;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (float ahead in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            foreach (float aside in (ReadOnlySpan<float>)[-0.5f, 0.5f])
                foreach (float up in (ReadOnlySpan<float>)[0, tall])
                {
                    var corner = car.Object.Position + ahead * car.Length * car.Object.Forward + aside * car.Width * car.Object.Right + (up - car.RootHeight) * Vector3.UnitY;
                    var at = eye.Of(corner, Wide).Place;
                    (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
                }
        return (low, high);
    }

    /// <summary>Leaves without a trunk, or a trunk without leaves.</summary>
    static float Crown(Sight eye, (Vector3 Foot, float High, float Reach, float From) tree)
    {
        var (foot, high, reach, from) = tree;
        if (Vector3.Distance(foot, eye.Eye) > Close) return 0;
        var (trunk, away) = eye.Of(foot + 0.3f * high * Vector3.UnitY, Wide);
        bool hasTrunk = away > 1 && trunk.X is > 0 and < 1 && trunk.Y > 0;
        if (hasTrunk && from > 0.5f && eye.Of(foot + 0.85f * high * Vector3.UnitY, Wide).Place.Y < 0) return 0.5f;
        // How much of the picture its leaves cover, found at points all over the crown.
        float covered = 0;
        if (!hasTrunk && Vector3.Distance(foot, eye.Eye) < ClearSight.Near) return 0; // The game takes it out.
        for (float x = -0.8f; x < 1; x += 0.4f)
            for (float z = -0.8f; z < 1; z += 0.4f)
                foreach (float up in (ReadOnlySpan<float>)[from, (from + 0.9f) / 2, 0.9f])
                    if (x * x + z * z < 1 && eye.Of(foot + new Vector3(reach * x, up * high, reach * z), Wide) is { Depth: > 1.5f, Place: { X: > -0.02f and < 1.02f, Y: > -0.03f } } point)
                        covered += 0.3f * reach * reach / (point.Depth * point.Depth);
        return hasTrunk ? covered == 0 ? 0.5f : 0 : covered;
    }

    /// <summary>Behind the map a post makes a sign of it, and its lamp hangs in the sky.</summary>
    static float Lamp(Sight eye, Vector3 foot, Vector3 head)
    {
        var (post, away) = eye.Of(foot, Wide);
        // Those over the street hang in the sky when the picture ends above them.
        if (away is > 2 and < Close && eye.Of(head, Wide).Place is { X: > 0.2f and < 0.98f, Y: > -0.05f and < 0.05f }) return 0.5f;
        if (away is < 2 or > 2 * Close || MathF.Abs(post.X - MapAt) > MapHalf || post.Y < MapEnd) return 0;
        return eye.Of(head, Wide).Place.Y < MapEnd ? 0.6f : 0;
    }

    /// <summary>The name of a shop loses a letter; the larger it is, the more one sees it.</summary>
    float Name(Sight eye, Vector3 foot)
    {
        var (post, away) = eye.Of(foot, Wide);
        if (away is < 1 or > Close || post.X is < 0 or > 1) return 0;
        float worst = 0;
        foreach (var (first, last) in names)
        {
            if (Vector3.DistanceSquared(first, foot) > Close * Close) continue;
            var (from, depth) = eye.Of(first, Wide);
            var (to, end) = eye.Of(last, Wide);
            if (depth > away && end > away && (from.X - post.X) * (to.X - post.X) < 0) worst = MathF.Max(worst, 6 * MathF.Abs(to.X - from.X));
        }
        return worst;
    }

    /// <summary>The dial would be a sign on it.</summary>
    static bool IsUnderDial(Sight eye, Vector3 foot) => eye.Of(foot, Wide) is { Depth: > 1, Place: { X: > 0.84f and < 1, Y: > 0.72f } };
}
