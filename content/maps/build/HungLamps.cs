using System.Numerics;

namespace Quarv.Content;

/// <summary>Where houses stand on both sides of a street, its lamps hang on ropes between them: no post stands before a shop or in a crown.</summary>
static class HungLamps
{
    /// <summary>A house that stands farther behind the post hides behind its neighbour where the rope ends; under the eaves it has no room.</summary>
    const float Behind = 6, Across = 32, Tall = 6.95f, Tied = 6.9f, UnderEaves = 0.75f, FromCorner = 0.35f;

    /// <summary>Posts of both sides take turns. In one line over the middle that would be twice too many, and their light one grey sheet.</summary>
    const float Apart = 20;

    /// <summary>Metres along the street: where a way opens between two houses, a rope goes to one of them.</summary>
    static readonly float[] aside = [0, 2.5f, -2.5f, 5, -5];

    public static void Hang(PropList props, IReadOnlyList<Solid> walls)
    {
        (Solid Wall, Vector2 Middle, float Reach)[] houses = [.. walls.Where(wall => wall.High - wall.Low > Tall).Select(wall =>
        {
            Vector2 low = wall.Outline.Aggregate(Vector2.Min), high = wall.Outline.Aggregate(Vector2.Max);
            return (wall, (low + high) / 2, Vector2.Distance(low, high) / 2);
        })];
        List<Solid> around = [];
        List<Vector3> hung = [];
        HashSet<int> spare = [];
        for (int i = 0, posts = props.Copies.Count; i < posts; i++)
        {
            var post = props.Copies[i];
            if (post.Model != StreetLights.Street || post.Variant <= 0) continue;
            var foot = post.Position;
            Vector2 at = new(foot.X, foot.Z), towards = Vector2.Normalize(new(post.Pose.M31, post.Pose.M33)), middle = at + towards * post.Variant;
            around.Clear();
            foreach (var (wall, heart, reach) in houses)
                if (Vector2.Distance(heart, at) < reach + Across && wall.Low < foot.Y + 2 && wall.High > foot.Y + Tall) around.Add(wall);
            if (Tie(-towards * Behind) is not { } near || Tie(towards * (2 * post.Variant + Behind)) is not { } far)
            {
                post.Variant = 0;
                props.Copies[i] = post;
                continue;
            }
            var lamp = new Vector3(middle.X, foot.Y, middle.Y);
            if (hung.Exists(other => Vector3.Distance(other, lamp) < Apart))
            {
                spare.Add(i);
                continue;
            }
            hung.Add(lamp);
            props.Copies[i] = new(StreetLights.Hung, Matrix4x4.CreateRotationY(MathF.Atan2(towards.X, towards.Y)) * Matrix4x4.CreateTranslation(lamp), Vector3.One);
            foreach (var (end, outwards, top) in (ReadOnlySpan<(Vector2, Vector2, float)>)[near, far])
            {
                Vector3 ring = new(end.X, MathF.Min(foot.Y + Tied, top - UnderEaves), end.Y);
                props.Add(StreetLights.Bracket, ring, MathF.Atan2(-outwards.X, -outwards.Y));
                props.Row(StreetLights.Rope, ring + StreetLights.BracketDeep * new Vector3(outwards.X, 0, outwards.Y), lamp + StreetLights.Ring * Vector3.UnitY, Across);
            }

            (Vector2 End, Vector2 Outwards, float Top)? Tie(Vector2 way) =>
                aside.Select(off => Wall(at + off * new Vector2(towards.Y, -towards.X), way)).FirstOrDefault(end => end is not null);
        }

        int number = 0;
        props.Copies.RemoveAll(_ => spare.Contains(number++));

        (Vector2 End, Vector2 Outwards, float Top)? Wall(Vector2 from, Vector2 way)
        {
            float nearest = 1;
            (Vector2, Vector2, float)? met = null;
            foreach (var wall in around)
                for (int i = 0; i < wall.Outline.Length; i++)
                {
                    Vector2 a = wall.Outline[i], side = wall.Outline[(i + 1) % wall.Outline.Length] - a, to = a - from;
                    float turn = way.X * side.Y - way.Y * side.X;
                    if (MathF.Abs(turn) < 1e-4f) continue;
                    float along = (to.X * side.Y - to.Y * side.X) / turn, part = (to.X * way.Y - to.Y * way.X) / turn;
                    if (along < 0 || along > nearest || part is < 0 or > 1) continue;
                    nearest = along;
                    met = (a + side * Pier(part, side.Length(), wall.Windows), Vector2.Normalize(new(side.Y, -side.X)), wall.High);
                }
            // In the side of a house it would seem to end in the air.
            return met is var (_, outwards, _) && Vector2.Dot(outwards, Vector2.Normalize(way)) < -0.75f ? met : null;
        }
    }

    /// <summary>The place between two windows that is nearest, as part of a front.</summary>
    static float Pier(float part, float length, float window)
    {
        if (window == 0 || length < 2 * FromCorner) return part;
        float windows = MathF.Max(1, MathF.Round(length / window));
        return Math.Clamp(MathF.Round(part * windows) / windows, FromCorner / length, 1 - FromCorner / length);
    }
}
