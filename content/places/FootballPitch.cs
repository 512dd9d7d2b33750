/*
 * Builds a playable football pitch wherever the map's layout has a field, if the map has the
 * Football feature. AddPitch joins the parts: one ball, a fixed spot that marks where the ball
 * belongs, two goals, four borders around the field and the helper that knows the places of the
 * cars. Goals and borders get the same ball and spot, so the ball must exist before them. A goal's
 * detector raises Scored, and the handler in AddPitch raises that pitch's score and shows it. The
 * shapes are drawn once in code and shared by the pitches.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What moves and counts on a football pitch: its ball, its goals, and the line that gives the ball back. The field belongs to the map.</summary>
sealed class FootballPitch : CityPlace
{
    public const float Length = FootballField.Length, Width = FootballField.Width;
    /// <summary>
    /// The goal's colliders and its drawn shape both use these sizes, so they change together.
    /// GoalDeep and Outside also set how far out the borders lie.
    /// </summary>
    const float BallRadius = 1.5f, GoalWide = 12, GoalHigh = 4, GoalDeep = 5, Post = 0.3f, Seen = 400, Outside = 8;

    /// <summary>
    /// The order is a rule: index 0 stands at negative Z, index 1 at positive Z, and the toast in
    /// AddPitch writes Red before Blue by hand. The count must stay two, since the opponent is
    /// found as 1 - i.
    /// </summary>
    static readonly (string Name, int Colour)[] sides = [("Red", 0xE2483A), ("Blue", 0x2F7FD0)];

    static readonly Lazy<Shape> ball = new(() => Prop.ShapeOf(DrawBall));
    /// <summary>
    /// Reads sides as the class is initialised, and static fields are set in the order of the text,
    /// so sides has to stay above it.
    /// </summary>
    static readonly Lazy<Shape>[] goals = [.. sides.Select(side => new Lazy<Shape>(() => Prop.ShapeOf(pen => DrawGoal(pen, side.Colour))))];
    static readonly Surface leather = new("Leather", 0.7f, 0.72f);

    public override ModeType[] Modes => FreeRides;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Football)) return;
        foreach (var field in FootballField.In(map.Layout)) AddPitch(root, field.Middle);
    }

    /// <param name="pose">Of its middle; the goals stand before and behind it.</param>
    public static void AddPitch(SceneObject root, Pose pose)
    {
        var pitch = root.AddChild("Football");
        // Off until the parts hold their references to ball and spot; switched on as the last
        // step.
        pitch.Active = false;
        pitch.WorldPose = pose;
        // At 1.55 the ball starts 0.05 clear of the pitch's plane instead of touching it. The spot
        // is an object of its own, so it stays put while the ball rolls away.
        var spot = pitch.AddChild("Spot", new(0, BallRadius + 0.05f, 0));
        var ball = AddBall(pitch, spot.LocalPosition);
        // Both handlers below capture this one array, so a pitch counts for itself and starts from
        // 0 : 0 when it is built.
        int[] score = [0, 0];
        for (int i = 0; i < sides.Length; i++)
        {
            // A ball in one side's goal is a point for the other: in Red's goal (i = 0) it raises
            // score[1], and the toast reads "Red 0 : 1 Blue" in Blue's colour. The copy inside the
            // loop matters, because the handlers run later, when a captured i would be 2 for both.
            int other = 1 - i;
            AddGoal(pitch, i, ball, spot).Scored += () =>
            {
                score[other]++;
                Scenes.Find<Toasts>()?.Show(Icons.Target, "Goal!", $"Red {score[0]} : {score[1]} Blue", Colours.Hex(sides[other].Colour));
            };
        }
        // x and z pick the edge, wide and deep the size of its strip. The 40 extra makes
        // neighbouring strips overlap at the corners, so there is no gap to roll through.
        foreach (var (x, z, wide, deep) in new[] { (0, 1, Width + 40, Outside), (0, -1, Width + 40, Outside), (1, 0, Outside, Length + 40), (-1, 0, Outside, Length + 40) })
        {
            // Behind a goal the strip's middle lies 13 beyond the line and its near face 9, which
            // leaves 4 behind a net that ends at 5. Along the sides the near face is 4 outside the
            // field.
            var border = pitch.AddChild("Border", new(x * (Width / 2 + Outside), 0, z * (Length / 2 + GoalDeep + Outside)));
            // Reaches from 5 below the pitch to 45 above it, so that high balls meet it too. As a
            // trigger it notices the ball without stopping it.
            border.Add(new BoxCollider { Center = new(0, 20, 0), Size = new(wide, 50, deep), Trigger = true });
            border.Add(new BallBorderCollider { Ball = ball, BallRespawn = spot });
        }
        var cars = FootballField.On(pose).Cars;
        pitch.Add(new FootballCarsHelper { pointS1 = cars[0], pointS2 = cars[1] });
        pitch.Active = true;
    }

    static SceneObject AddBall(SceneObject pitch, Vector3 spot)
    {
        var place = pitch.AddChild(BallBorderCollider.BallName, spot);
        // Here ball is the static shape; in AddPitch a local of the same name hides it and means
        // the object.
        place.Add(new Visible { Shape = ball.Value, Shadow = ball.Value, To = Seen });
        place.Add(new SphereCollider { Radius = BallRadius, Surface = leather });
        // The goal's walls are only 0.3 thick, which a fast ball could skip between two physics
        // steps; Continuous is there for that.
        place.Add(new RigidBody { Mass = 45, Drag = 0.18f, TurnDrag = 0.4f, Continuous = true });
        return place;
    }

    /// <summary>It counts when the whole ball is behind the line. The net holds it.</summary>
    static GoalDetector AddGoal(SceneObject pitch, int side, SceneObject ball, SceneObject spot)
    {
        var goal = pitch.AddChild($"{sides[side].Name} Goal", new(0, 0, (side * 2 - 1) * Length / 2));
        // The goal is built with its mouth at local Z 0 and its depth towards +Z. Turning the one
        // at the negative end by half a circle makes its net, too, point away from the field.
        goal.LocalRotation = Euler.ToRotation(new(0, side == 0 ? 180 : 0, 0));
        goal.Add(new Visible { Shape = goals[side].Value, Shadow = goals[side].Value, To = Seen });
        Wall(new(0, GoalHigh / 2, GoalDeep), new(GoalWide, GoalHigh, Post));
        Wall(new(0, GoalHigh, GoalDeep / 2), new(GoalWide, Post, GoalDeep));
        foreach (int edge in (ReadOnlySpan<int>)[-1, 1]) Wall(new(edge * GoalWide / 2, GoalHigh / 2, GoalDeep / 2), new(Post, GoalHigh, GoalDeep));
        var inside = goal.AddChild("Inside");
        // Spans local Z 3.4 to 4.8, just short of the back wall. A ball of radius 1.5 first
        // touches it with its centre at 1.9 and its rear at 0.4, so already wholly over the line.
        // Change BallRadius or GoalDeep and this has to be worked out again.
        inside.Add(new BoxCollider { Center = new(0, GoalHigh / 2, GoalDeep - 0.9f), Size = new(GoalWide - 1, GoalHigh, 1.4f), Trigger = true });
        return inside.Add(new GoalDetector { Ball = ball, BallRespawn = spot,
            audio = inside.Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/place/goal"), Near = 40, Far = 400 }) });

        // Solid boxes in the goal's own frame; the mouth gets none, so the ball can enter.
        void Wall(Vector3 at, Vector3 size) => goal.Add(new BoxCollider { Center = at, Size = size });
    }

    /// <summary>
    /// Drawn in the same frame as the walls of AddGoal: mouth at Z 0, back at GoalDeep.
    /// </summary>
    static void DrawGoal(PropPen pen, int colour)
    {
        Facing white = Facing.Plain(0xF4F4F0, 0.4f), paint = Facing.Plain(colour, 0.4f), net = Facing.Plain(0xDDE4E8, 0.1f);
        float side = GoalWide / 2;
        foreach (int edge in (ReadOnlySpan<int>)[-1, 1])
        {
            // The lower 40% of a post, 1.6 of 4, wears the side's colour, and the white part
            // begins exactly where it ends.
            pen.Box(edge * side, 0, 0, Post, GoalHigh * 0.4f, Post, paint);
            pen.Box(edge * side, GoalHigh * 0.4f, 0, Post, GoalHigh * 0.6f, Post, white);
            pen.Bar(new(edge * side, GoalHigh, GoalDeep), new(edge * side, 0, GoalDeep), 0.12f, white);
            pen.Bar(new(edge * side, GoalHigh, 0), new(edge * side, GoalHigh, GoalDeep), 0.12f, white);
        }
        pen.Box(0, GoalHigh - Post / 2, 0, GoalWide + Post, Post, Post, white, bottom: true);
        pen.Bar(new(-side, GoalHigh, GoalDeep), new(side, GoalHigh, GoalDeep), 0.12f, white);
        // The threads start one mesh in, as the bars already frame the edges; in depth they lie at
        // 0.8, 1.6 and so on to 4.8. The three loops together cross back, roof and sides in both
        // directions.
        const float mesh = 0.8f, thread = 0.035f;
        for (float x = -side + mesh; x < side; x += mesh)
        {
            pen.Bar(new(x, 0, GoalDeep), new(x, GoalHigh, GoalDeep), thread, net);
            pen.Bar(new(x, GoalHigh, 0), new(x, GoalHigh, GoalDeep), thread, net);
        }
        for (float y = mesh; y < GoalHigh; y += mesh)
        {
            pen.Bar(new(-side, y, GoalDeep), new(side, y, GoalDeep), thread, net);
            foreach (int edge in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(edge * side, y, 0), new(edge * side, y, GoalDeep), thread, net);
        }
        for (float z = mesh; z < GoalDeep; z += mesh)
        {
            pen.Bar(new(-side, GoalHigh, z), new(side, GoalHigh, z), thread, net);
            foreach (int edge in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(edge * side, 0, z), new(edge * side, GoalHigh, z), thread, net);
        }
    }

    /// <summary>Twelve dark fives and twenty white sixes, blown up to a ball.</summary>
    static void DrawBall(PropPen pen)
    {
        const int fine = 5;
        Facing white = Facing.Plain(0xF6F5F0, 0.5f), dark = Facing.Plain(0x1C2432, 0.5f);
        // The twelve corners of an icosahedron: (0, ±1, ±golden) and its two rotations through the
        // axes. Neighbours are then exactly 2 apart.
        float golden = (1 + MathF.Sqrt(5)) / 2;
        Vector3[] corners = [.. from axis in Enumerable.Range(0, 3) from a in (int[])[-1, 1] from b in (int[])[-1, 1]
            select axis switch { 0 => new Vector3(0, a, b * golden), 1 => new(a, b * golden, 0), _ => new(b * golden, 0, a) }];
        // The next nearest corners are about 3.24 apart, so 2.01 only allows for rounding.
        bool Meet(Vector3 a, Vector3 b) => a != b && Vector3.Distance(a, b) < 2.01f;
        for (int i = 0; i < corners.Length; i++)
            for (int j = 0; j < corners.Length; j++)
                for (int k = 0; k < corners.Length; k++)
                {
                    Vector3 a = corners[i], b = corners[j], c = corners[k];
                    // Of the six orders of a face's corners, the cross product keeps the three
                    // that wind outwards. Each face thus comes up three times, once with each
                    // corner as a, which makes 60 passes for 20 faces.
                    if (!Meet(a, b) || !Meet(b, c) || !Meet(c, a) || Vector3.Dot(Vector3.Cross(b - a, c - a), a) < 0) continue;
                    // This corner's third of the face: the tip is dark, the rest white.
                    Vector3 heart = (a + b + c) / 3, left = Vector3.Lerp(a, b, 1 / 3f), right = Vector3.Lerp(a, c, 1 / 3f);
                    // Five faces meet at a corner, and their five tips form one dark pentagon.
                    Fill(a, left, right, dark);
                    Fill(heart, right, left, white);
                    // Two of the six white triangles around the heart are filled per pass, so
                    // three passes close the hexagon.
                    Fill(heart, left, Vector3.Lerp(a, b, 2 / 3f), white);
                }

        void Fill(Vector3 a, Vector3 b, Vector3 c, Facing s)
        {
            // Takes a point on the flat triangle and pushes it out to the radius, which rounds the
            // ball. Edges shared by two triangles get the same points.
            Vector3 At(int u, int v) => Vector3.Normalize(a + (b - a) * (u / (float)fine) + (c - a) * (v / (float)fine)) * BallRadius;
            for (int u = 0; u < fine; u++)
                for (int v = 0; v < fine - u; v++)
                {
                    pen.Triangle(At(u, v), At(u + 1, v), At(u, v + 1), s);
                    // The second half of each little square; along the slanted edge it would lie
                    // outside the triangle, so it is left out. With fine = 5 that gives 15 + 10 =
                    // 25 pieces.
                    if (u + v < fine - 1) pen.Triangle(At(u + 1, v), At(u + 1, v + 1), At(u, v + 1), s);
                }
        }
    }
}
