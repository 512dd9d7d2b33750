using System.Numerics;

namespace Quarv.Content;

/// <summary>Where houses stand on both sides of a street, its lamps hang on ropes between them: no post stands before a shop or in a crown.</summary>
static class HungLamps
{
    const float Before = 12, Across = 32, Tall = 6.95f, Tied = 6.9f;

    /// <summary>Metres along the street: where a way opens between two houses, a rope goes to one of them.</summary>
    static readonly float[] aside = [0, 2.5f, -2.5f, 5, -5];

    public static void Hang(PropList props, IReadOnlyList<Solid> walls)
    {
        (Solid Wall, Vector2 Middle, float Reach)[] houses = [.. walls.Where(wall => wall.High - wall.Low > Tall).Select(wall =>
        {
            Vector2 low = wall.Outline.Aggregate(Vector2.Min), high = wall.Outline.Aggregate(Vector2.Max);
            return (wall, (low + high) / 2, Vector2.Distance(low, high) / 2);
        })];
        List<Vector2[]> around = [];
        for (int i = 0, posts = props.Copies.Count; i < posts; i++)
        {
            var post = props.Copies[i];
            if (post.Model != StreetLights.Street || post.Variant <= 0) continue;
            var foot = post.Position;
            Vector2 at = new(foot.X, foot.Z), towards = Vector2.Normalize(new(post.Pose.M31, post.Pose.M33)), middle = at + towards * post.Variant;
            around.Clear();
            foreach (var (wall, heart, reach) in houses)
                if (Vector2.Distance(heart, at) < reach + Across && wall.Low < foot.Y + 2 && wall.High > foot.Y + Tall) around.Add(wall.Outline);
            if (Tie(-towards * Before) is not { } near || Tie(towards * Across) is not { } far)
            {
                post.Variant = 0;
                props.Copies[i] = post;
                continue;
            }
            var lamp = new Vector3(middle.X, foot.Y, middle.Y);
            props.Copies[i] = new(StreetLights.Hung, Matrix4x4.CreateRotationY(MathF.Atan2(towards.X, towards.Y)) * Matrix4x4.CreateTranslation(lamp), Vector3.One);
            foreach (var end in (ReadOnlySpan<Vector2>)[near, far])
                props.Row(StreetLights.Rope, new(end.X, foot.Y + Tied, end.Y), lamp + StreetLights.Ring * Vector3.UnitY, Across);

            Vector2? Tie(Vector2 way) => aside.Select(off => Wall(at + off * new Vector2(towards.Y, -towards.X), way)).FirstOrDefault(end => end is not null);
        }

        Vector2? Wall(Vector2 from, Vector2 way)
        {
            float nearest = 1;
            bool met = false;
            foreach (var outline in around)
                for (int i = 0; i < outline.Length; i++)
                {
                    Vector2 a = outline[i], side = outline[(i + 1) % outline.Length] - a, to = a - from;
                    float turn = way.X * side.Y - way.Y * side.X;
                    if (MathF.Abs(turn) < 1e-4f) continue;
                    float along = (to.X * side.Y - to.Y * side.X) / turn, part = (to.X * way.Y - to.Y * way.X) / turn;
                    if (along < 0 || along > nearest || part is < 0 or > 1) continue;
                    (nearest, met) = (along, true);
                }
            return met ? from + way * nearest : null;
        }
    }
}
